/** Phones draw in one go: iOS removes the splash screen as soon as anything is mounted. */
export const drawInSlices = (change: () => void) => change();
