/**
 * Default English texts for the primary-device prompts; a service's `copies` option replaces them
 * one by one.
 */
export const AccessManagementCopiesENCopies = {
  primaryDeviceErrorTitle: 'Not Primary Device',
  primaryDeviceErrorMessage: 'Can not use mobile key on non-primary device',
  newDeviceAlertTitle: 'New Device',
  newDeviceAlertText: 'Do you want to choose this device as your primary?',
  cancelText: 'No',
  confirmText: 'Yes',
};
