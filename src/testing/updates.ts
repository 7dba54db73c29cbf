/** Requests and animations continue between a test's steps; this turns off React's `act` warnings for their updates. */
export const allowUpdatesBetweenSteps = () =>
  void Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
