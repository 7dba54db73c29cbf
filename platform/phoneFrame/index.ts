/** On phones the app fills the whole window. */
export const showInPhoneFrame = () => false;
