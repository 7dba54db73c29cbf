/** Phones scroll their lists by touch. */
export const enableMouseDrag = () => {};
