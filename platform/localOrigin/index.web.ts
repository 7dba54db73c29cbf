/** The browser app is served by the sandbox itself. */
export const localOrigin = () => location.origin;
