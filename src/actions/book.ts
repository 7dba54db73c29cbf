/*
 * Reads the lists of the Book tab and the page of a single product from the content system into
 * the store. For a product, findTeaserCard first looks for the card that leads to the page,
 * detailsQuery picks the query from the product's kind and the property, and readDetails merges
 * page and card. fetchBookDetails wraps these steps and also returns an outcome, so that callers
 * can tell a missing page from a failed read. The property is looked up at each call, because the
 * guest can switch it.
 */
import { TimedOut } from '../../platform/http';
import { AppConstants } from '../app/constants/AppConstants';
import { LOG_TYPE, sendNewRelicLog } from '../app/log/NewRelicLogger';
import type { BookDetails } from '../app/records/book';
import type { ContentCta, ContentProduct } from '../app/records/content';
import type { PropertySettings } from '../app/records/settings';
import { creatorOf } from '../app/store/commonActions';
import type { AppThunk } from '../app/store/store';
import { API_URL_ROUTES } from '../config/apiRoutes';
import { fetchContent, queryContent, queryPage } from '../content/fetchContent';
import { type ContentEntry, itemsOf } from '../content/shared/entries';
import { setAnalyticsAction } from '../utils/analytics';
import { getSiteCode } from '../utils/site';
import { formatContentfulSlug, pageSlugOf } from '../utils/url';
import { contentAction } from './requestAction';

const { PROPERTY, REDUX_ACTION_TYPES: types } = AppConstants;

/**
 * These texts also identify the error: isInvalid compares an error's message with INVALID_SLUG to
 * decide whether the content is missing or the read failed.
 */
const ERROR_TYPE = { INVALID_SLUG: 'Invalid_Slug', TRANSFORMER_ERROR: 'Error transforming data' };

export const setBookDateDiningValue = creatorOf(types.BOOK_DATE_DINING_STATUS);
export const updateLastActiveBookTab = creatorOf(types.LAST_ACTIVE_BOOK_TAB);
const updateDiningAction = creatorOf(types.DINING_RESPONSE_STATUS);
const updateShowsAction = creatorOf(types.SHOWS_RESPONSE_STATUS);
const updateBookDetailsAction = creatorOf(types.BOOK_DETAILS_RESPONSE_STATUS);
const updateBookDetailsDeepLinkError = creatorOf(types.BOOK_DETAILS_DEEPLINK_ERROR);
export const updateDiningAvails = creatorOf(types.DINING_AVAILS_RESPONSE_STATUS);
export const updateDiningBooking = creatorOf(types.BOOK_DINING_BOOKING);
export const updateCancelBooking = creatorOf(types.BOOK_DINING_CANCEL_BOOKING);

const isSVR = () => getSiteCode() === PROPERTY.SVR.SiteCode;

/** Reads both lists of the Book tab. */
export const fetchBook =
  (settingsList: PropertySettings[]): AppThunk<Promise<void>> =>
  async (dispatch) => {
    // The two reads run side by side, and each handles its own failure, so one list can be stored
    // while the other ends as null.
    await Promise.all([
      dispatch(fetchDining(settingsList)),
      dispatch(isSVR() ? fetchShows() : fetchExperiences()),
    ]);
  };

/** The list has one entry for each property of the settings, all with the restaurants of the current one. */
const fetchDining = (settingsList: PropertySettings[]) =>
  contentAction({
    service: 'fetchDining',
    read: () => fetchContent(API_URL_ROUTES.DINING.key),
    // One answer serves the whole list: two settings give [record, record] with the same object
    // twice, and no settings give an empty list.
    onAnswer: (record) => updateDiningAction(settingsList.map(() => record)),
    // Null means that the read failed, which an empty list would not show.
    onFailure: () => updateDiningAction(null),
  });

const fetchShows = () =>
  contentAction({
    service: 'fetchShow',
    read: () => fetchContent(API_URL_ROUTES.SHOW.key),
    onAnswer: updateShowsAction,
    onFailure: () => updateShowsAction(null),
  });

/**
 * Fills the same field as fetchShows, so readers of that field get whichever list belongs to the
 * current property.
 */
const fetchExperiences = () =>
  contentAction({
    service: 'fetchExperiences',
    read: () => fetchContent(API_URL_ROUTES.EXPERIENCES.key),
    onAnswer: updateShowsAction,
    onFailure: () => updateShowsAction(null),
  });

/** The card that leads to a page tells what kind of product the page is about. */
async function findTeaserCard(slug: string): Promise<ContentEntry> {
  // Cards are looked up by a slug with a leading slash, unlike most page queries below.
  const variables = { slug: `/${formatContentfulSlug(slug)}` };
  const cards = itemsOf((await queryContent(API_URL_ROUTES.DEEP_LINK.key, variables)).mlTeaserCardCollection);
  const whole = cards.filter(({ productType, title }) => productType && title);
  // Several cards can lead to one page. A card with type, title and category wins, because the
  // category holds the phone number and the menu. Next comes one with type and title, and last the
  // first card of any sort, so an incomplete card still beats none.
  const card = whole.find(({ productCategory }) => productCategory) ?? whole[0] ?? cards[0];
  if (!card) throw new Error(ERROR_TYPE.INVALID_SLUG);
  return card;
}

/** The route key and the slugs with which a product's page is queried. */
function detailsQuery(slug: string, productType: string) {
  const { SHOW_DETAILS, EXPERIENCES_DETAILS, EXPERIENCE_LIST_DETAILS, DINING_DETAILS } = API_URL_ROUTES;
  const pageSlug = pageSlugOf(slug);
  // Both slugs are equal here, which tells readDetails that there is no second slug to try.
  const bySlug = ({ key }: { key: string }) => ({ key, variables: { slug: pageSlug, pageSlug } });
  switch (productType) {
    case 'show':
    case 'shows':
      // Show pages at MCR are asked for with a leading slash. The two slugs then differ, so
      // readDetails can try again without it.
      return isSVR()
        ? bySlug(SHOW_DETAILS)
        : {
            key: EXPERIENCES_DETAILS.key,
            variables: { slug: `/${pageSlug}`, pageSlug },
          };
    case 'experiences':
    case 'experience':
    case 'venue':
      // The query's name need not match the kind: venues at MCR use the dining query, and so does
      // the casino at SVR below.
      return bySlug(isSVR() ? EXPERIENCE_LIST_DETAILS : DINING_DETAILS);
    case 'transportation':
      return bySlug(API_URL_ROUTES.TRANSPORTATION_DETAILS);
    case 'casino':
      return bySlug(isSVR() ? DINING_DETAILS : API_URL_ROUTES.CASINO_DETAILS);
    case 'dining':
    case 'amenities':
    case 'rooms-offers':
    case 'shop':
    case 'shops':
    case 'other casino':
      return bySlug(DINING_DETAILS);
    default: {
      // Keeps the last part of the path, so old/harbor-and-hearth gives harbor-and-hearth. Without
      // a slash lastIndexOf returns -1 and the slice starts at 0, which keeps the whole slug.
      const name = pageSlug.slice(pageSlug.lastIndexOf('/') + 1);
      return {
        key: DINING_DETAILS.key,
        variables: { slug: `dining-and-nightlife/dining/${name}`, pageSlug },
      };
    }
  }
}

type Product = Partial<ContentProduct> & { isFromDeepLink?: boolean; isFromFavorites?: boolean };

async function readDetails(
  slug: string,
  { product_type, isFromDeepLink = false, isFromFavorites = false }: Product,
  card: ContentEntry | undefined,
): Promise<BookDetails> {
  // The first type that is set wins, normally the product's own. For a favorite saved as Show
  // whose card says Dining, the reversed order gives "dining". Inside this function the name hides
  // the module's `types`.
  const types = [product_type, card?.productType];
  // A favourite may be older than its card's type.
  const productType = ((isFromFavorites ? types.reverse() : types).find(Boolean) ?? '').toLowerCase();
  const { key, variables } = detailsQuery(slug, productType);
  let answer = await queryPage(key, variables);
  // What is of no known type need not be a restaurant.
  if (!answer.items && variables.slug !== variables.pageSlug) {
    // The slug is changed in place because the result below reports variables.slug, which must be
    // the one that found the page.
    variables.slug = variables.pageSlug;
    answer = await queryPage(key, variables);
  }
  // Otherwise a page that does not exist would come out as an empty one.
  if (!answer.items) throw new Error(ERROR_TYPE.INVALID_SLUG);
  // A page that was found but yields nothing gets another error than a missing one, so it is not
  // reported as gone.
  const page = (await answer.transform()) as Partial<BookDetails> | null;
  if (!page) throw new Error(ERROR_TYPE.TRANSFORMER_ERROR);

  const category = card?.productCategory;
  // Takes the first button with "menu" anywhere in its title, in any letter case, such as "View
  // Menu" or "Bar Menu".
  const menuButton = page.mobile_ctas?.find(({ title }) => title.toLowerCase().includes('menu'));
  const menu = category?.menu;
  // The button is compared by identity, so the category's menu replaces a target in `ctas` only
  // where that list shares the object with `mobile_ctas`. The button is copied, which leaves the
  // transformed page unchanged.
  const withMenu = (cta: ContentCta) => (menu && cta === menuButton ? { ...cta, target: menu } : cta);
  const ownId = isFromDeepLink ? formatContentfulSlug(slug) : slug;
  // The page is spread first so that the fields after it win. The card goes before the page for
  // the phone number and the short description, but the page's own product type goes before the
  // one asked for. A favorite, or a product with a category, keeps the slug it was asked for as
  // its id.
  return {
    ...page,
    slug: variables.slug,
    sitecore_id: category || isFromFavorites ? ownId : page.sitecore_id || ownId,
    mobile_ctas: page.mobile_ctas?.map(withMenu),
    ctas: page.ctas?.map(withMenu),
    phone_number: category?.phoneNumber || page.phone_number,
    isFromDeepLink,
    isFromFavorites,
    product_type: page.product_type || product_type || productType,
    short_description: card?.shortDescription || page.short_description || '',
  };
}

export type FailureEvent = NonNullable<Parameters<typeof setAnalyticsAction>[0]> & { eventName?: string };

/** The content system has answered that it holds no card for the slug (`isUnknown`), or no page (`isGone`). */
type DetailsOutcome = { details: BookDetails | null; isUnknown: boolean; isGone: boolean };

/** Reads the page of a product. Nothing is stored once `isWanted` returns false. */
export const fetchBookDetails =
  (
    slug: string,
    product: Product = {},
    failureEvent?: FailureEvent,
    isWanted = () => true,
  ): AppThunk<Promise<DetailsOutcome>> =>
  async (dispatch) => {
    // Created anew for each call and filled in by the handlers below, so overlapping reads do not
    // mix their results.
    const outcome: DetailsOutcome = { details: null, isUnknown: false, isGone: false };
    const isInvalid = (error: unknown) => (error as Error).message === ERROR_TYPE.INVALID_SLUG;

    // Makes a missing card harmless: it returns undefined and the page is read without one. The
    // log entry is written even when the result is no longer wanted, but the error flag is not set
    // then.
    function reportMissingCard(error: unknown) {
      outcome.isUnknown = isInvalid(error);
      if (isWanted()) dispatch(updateBookDetailsDeepLinkError(true));
      const endpoint = `GraphQL Query for slug: ${slug}`;
      sendNewRelicLog(error, 'fetchProductTypeData', {}, endpoint, LOG_TYPE.SERVICE_ERROR);
      // The page itself would not come either, and the guest waits for it.
      if (error instanceof TimedOut) throw error;
      return undefined;
    }

    await dispatch(
      contentAction({
        service: 'fetchBookDetails',
        clear: updateBookDetailsDeepLinkError(false),
        // The card, the page, and the page under its other slug.
        queries: 3,
        // The card is awaited before readDetails starts, because its type can decide the query.
        // The catch covers the card alone, so an error from the page goes to onFailure.
        read: async () => readDetails(slug, product, await findTeaserCard(slug).catch(reportMissingCard)),
        // The caller gets the details in any case, while the store gets them only if they are
        // still wanted. Otherwise a late answer would replace the page opened since.
        onAnswer: (details) => {
          outcome.details = details;
          return isWanted() ? updateBookDetailsAction(details) : [];
        },
        // Sends the analytics event only if the caller gave one. Details stored earlier are not
        // emptied here.
        onFailure: (failure) => {
          outcome.isGone = isInvalid(failure);
          return () => failureEvent && setAnalyticsAction(failureEvent, failureEvent.eventName);
        },
      }),
    );
    return outcome;
  };

/** The next product's page starts without anything of the last one. */
export const clearBookDetails: AppThunk = (dispatch) => {
  // fetchBookDetails resets only the error flag when it starts, so without this the last product's
  // page, date and table availability would stay in the store until the next answer comes.
  dispatch(updateBookDetailsAction(null));
  dispatch(setBookDateDiningValue({ label: '' }));
  dispatch(updateDiningAvails(null));
  dispatch(updateDiningBooking(null));
};
