/*
 * Reads the shops, the transportation page and the experiences of the current property from the
 * content system. Each action hands `contentAction` a `read` and an `onAnswer` that puts the
 * result into the store. Shops and transportation go through `fetchContent`, while the experiences
 * run the query and the transformer themselves.
 */
import { AppConstants } from '../app/constants/AppConstants';
import { creatorOf } from '../app/store/commonActions';
import { API_URL_ROUTES } from '../config/apiRoutes';
import { ContentfulDataTransformer } from '../content/ContentfulDataTransformer';
import { getContentClient } from '../content/client';
import { fetchContent } from '../content/fetchContent';
import { getQuery } from '../content/registry';
import type { ContentData } from '../content/shared/entries';
import { getSiteCode } from '../utils/site';
import { contentAction } from './requestAction';

const { REDUX_ACTION_TYPES: types } = AppConstants;

const updateShopsStatusAction = creatorOf(types.SHOP_LIST_ACTION);
const updateTransportationAction = creatorOf(types.TRANSPORTATION_ACTION);
const updateExperiencesStatusAction = creatorOf(types.EXPERIENCE_LIST_ACTION);

export const fetchShopList = () =>
  contentAction({
    service: 'fetchShopData',
    // If the page is null, `shop_list` is undefined and nothing is thrown here.
    read: async () => ({ shop_list: (await fetchContent(API_URL_ROUTES.SHOP.key))?.shop_list }),
    onAnswer: updateShopsStatusAction,
  });

export const fetchTransportationData = () =>
  contentAction({
    service: 'fetchTransportationData',
    read: async () => ({ record: await fetchContent(API_URL_ROUTES.TRANSPORTATION.key) }),
    onAnswer: ({ record }) => updateTransportationAction(record),
  });

/** An answer without data is a page without experiences. */
async function readExperienceList() {
  const { key } = API_URL_ROUTES.EXPERIENCE_LIST;
  // Read once, before the request, so that client, query and transformer work for the same
  // property even if the guest changes it meanwhile.
  const siteCode = getSiteCode();
  const { data } = await getContentClient(siteCode).query<ContentData>({ query: getQuery(siteCode, key) });
  const record = new ContentfulDataTransformer(data, key, siteCode).transform();
  // An empty array passes, as it is truthy. Only a record without the list counts as a failure.
  if (!record?.products_by_category) throw new Error('Invalid data structure after transformation');
  return record;
}

export const fetchExperienceList = () =>
  contentAction({
    service: 'fetchExperiencesList',
    read: readExperienceList,
    onAnswer: updateExperiencesStatusAction,
    // Clears the list held so far. The other two reads pass no such step.
    onFailure: () => updateExperiencesStatusAction(null),
  });
