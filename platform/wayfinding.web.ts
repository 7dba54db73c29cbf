/*
 * Stands in for the indoor map in a browser, with an alert naming the place.
 */
import { showAlert } from './alert';
import type { Wayfinding } from './wayfinding.types';

export const WayfindingModule: Wayfinding = {
  toggleWayfinding: (request) =>
    showAlert('Wayfinding', `The map of ${JSON.parse(request).locationName} is shown here on a phone.`),
};
