export const WELCOME_TO = 'Welcome to';
export const SELECT_DESTINATION = 'Select your destination';
export const SOLMERE_VELMORA = 'Solmere Velmora';
export const SOLMERE_MARIVEL_VELMORA = 'Solmere and Marivel Velmora';
export const MARIVEL_CASTAMER = 'Marivel Castamer';

export const CHANGE_LOCATION_MODAL = {
  title: 'Change Resort Location?',
  doneText: 'Change to _locationChanged',
  cancelText: 'Stay on _currentLocation',
  message:
    'Your app is currently set to _currentLocation, but the link you opened is exclusive to _locationChanged.\n\nTo ensure the best experience, would you like to change your location to _locationChanged?',
} as const;
