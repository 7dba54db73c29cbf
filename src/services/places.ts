import { parseAnswer, readHttp } from '../../platform/http';
import { API_URL_ROUTES, HOST_TYPE } from '../config/apiRoutes';
import { getApiURL } from './getApiURL';

/** Address suggestions for the text typed so far. */
export type PlaceSuggestions = {
  status?: string;
  predictions?: {
    place_id?: string;
    description?: string;
    structured_formatting?: { main_text?: string };
    terms?: { value?: string }[];
  }[];
};

export type PlaceDetails = {
  status?: string;
  result?: { address_components?: { long_name: string; short_name: string; types: string[] }[] };
};

async function read<Answer>(url: string | undefined): Promise<Answer> {
  if (!url) throw new Error('The places service has no address');
  return parseAnswer((await readHttp({ url })).body);
}

export const getAddressAutoComplete = (countryCode: string, input: string, key: string) =>
  read<PlaceSuggestions>(
    getApiURL(HOST_TYPE.GOOGLE_MAPS_HOST, API_URL_ROUTES.ADDRESS_AUTOCOMPLETE, {
      input,
      key,
      components: `country:${countryCode}`,
    }),
  );

export const getAddressDetails = (placeid: string, key: string) =>
  read<PlaceDetails>(getApiURL(HOST_TYPE.GOOGLE_MAPS_HOST, API_URL_ROUTES.ADDRESS_DETAILS, { placeid, key }));
