/*
 * Maps a site code and then a route key to the text of a GraphQL document. `getQuery` does both
 * lookups in that order and throws at the first that finds nothing, so a caller gets a non-empty
 * string or an error.
 */
import {
  GET_DINING_DATA_MCR,
  GET_DINING_DATA_SVR,
  GET_DINING_DETAILS_DATA_MCR,
  GET_DINING_DETAILS_DATA_SVR,
} from './queries/dining';
import { GET_DATA_FOR_DEEPLINK, GET_HOME_PAGE_MCR, GET_HOME_PAGE_SVR } from './queries/home';

/**
 * The `undefined` makes the compiler demand a check after a lookup, since any string is accepted
 * as a key.
 */
type Documents = { [routeKey: string]: string | undefined };

/**
 * A key missing under one site code still compiles and shows up as an error from `getQuery` at run
 * time.
 */
const queries: { [siteCode: string]: Documents | undefined } = {
  SVR: {
    HOME: GET_HOME_PAGE_SVR,
    DEEP_LINK: GET_DATA_FOR_DEEPLINK,
    DINING: GET_DINING_DATA_SVR,
    DINING_DETAILS: GET_DINING_DETAILS_DATA_SVR,
  },
  MCR: {
    HOME: GET_HOME_PAGE_MCR,
    DEEP_LINK: GET_DATA_FOR_DEEPLINK,
    DINING: GET_DINING_DATA_MCR,
    DINING_DETAILS: GET_DINING_DETAILS_DATA_MCR,
  },
};

/** The document that reads a content of a property. The key is the route's `key` text, not its name. */
export function getQuery(siteCode: string, key: string): string {
  const documents = queries[siteCode];
  if (!documents) throw new Error(`No queries found for site code: ${siteCode}`);
  const document = documents[key];
  // An empty document counts as missing too.
  if (!document) throw new Error(`No query found for type: ${key} and site code: ${siteCode}`);
  return document;
}
