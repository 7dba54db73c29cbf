/** Phones draw the app over their whole window. */
export const showInPhoneFrame = () => false;
