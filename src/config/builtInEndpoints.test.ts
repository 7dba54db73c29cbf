/*
 * Checks that itinerary routes get the base URL of the requested site.
 */
import { builtInEndpoints } from './builtInEndpoints';

// The real settings are spread first, so only ITINERARY_API_URL changes; distinct hosts make a
// mix-up of sites visible.
jest.mock('#deployment', () => ({
  ...jest.requireActual('#deployment'),
  ITINERARY_API_URL: { SVR: 'https://svr.example', MCR: 'https://mcr.example' },
}));

it.each(['SVR', 'MCR'] as const)('sends the requests of %s to its own integration platform', (siteCode) => {
  const { PAID_PARKING, SITECORE_IDME_IDENTITY_VERIFICATION } = builtInEndpoints(siteCode);
  expect(PAID_PARKING).toBe(`https://${siteCode.toLowerCase()}.example/itinerary/v1.0/parkingticket`);
  expect(SITECORE_IDME_IDENTITY_VERIFICATION).toContain('http://localhost:8100/integration/api/idme');
});
