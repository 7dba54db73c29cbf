let isOn = false;

/** Whether the remote log also gets requests and answers that went well. */
export const isDebugFeature = () => isOn;

export const setDebugFeature = (on: boolean) => {
  isOn = on;
};
