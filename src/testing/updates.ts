/** Requests and animations go on between the steps of a test; React is told not to warn of what they draw. */
export const allowUpdatesBetweenSteps = () =>
  void Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
