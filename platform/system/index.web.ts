import type { System, SystemName } from './types';

const place = 'platform.system';

/** In the browser the URL chooses the system ("?system=android"); the choice is kept until another is made. */
function chosen(): SystemName {
  const asked = new URLSearchParams(location.search).get('system');
  if (asked === 'ios' || asked === 'android') localStorage.setItem(place, asked);
  return localStorage.getItem(place) === 'android' ? 'android' : 'ios';
}

let known: SystemName | undefined;

export const systemName: System['systemName'] = () => {
  known ??= chosen();
  return known;
};
export const isIOS: System['isIOS'] = () => systemName() === 'ios';
export const isAndroid: System['isAndroid'] = () => systemName() === 'android';
