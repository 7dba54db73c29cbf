/*
 * Reads the FAQ document of the current property, brings its loosely filled categories into one
 * fixed shape, and both stores and returns the list. A failed or missing document is logged,
 * empties the stored list and is thrown on to the caller. The store is touched only while the
 * property for which the read began is still the current one.
 */
import { AppConstants } from '../app/constants/AppConstants';
import { LOG_TYPE, sendNewRelicLog } from '../app/log/NewRelicLogger';
import type { FaqSection } from '../app/reducers/faq';
import { creatorOf } from '../app/store/commonActions';
import type { AppThunk } from '../app/store/store';
import { API_URL_ROUTES } from '../config/apiRoutes';
import { fetchDocument } from '../content/fetchContent';
import { contentfulFixEscapedNewlines } from '../utils/escapedContent';
import { rememberOwner } from './guardedRead';

type Question = { enable?: unknown; question?: unknown; answer?: unknown };

/** A category as editors write it: every field may be missing or empty. */
type Category = {
  enable?: unknown;
  label?: string | null;
  navigation?: string | null;
  title?: string | null;
  faq?: Question[] | string | null;
};

export const faqDataList = creatorOf(AppConstants.REDUX_ACTION_TYPES.LIST_FAQ);

const isText = (value: unknown): value is string => typeof value === 'string' && value !== '';

/**
 * An entry without text for both question and answer yields an empty list, which flatMap removes
 * without a gap. Entries are destructured, so a null among them must be gone before this runs.
 */
const toSection = ({ enable, label, navigation, title, faq }: Category): FaqSection => ({
  enable: Boolean(enable),
  label: label || '',
  navigation: navigation || '',
  title: title || '',
  faq: (Array.isArray(faq) ? faq : []).flatMap(({ enable: isEnabled, question, answer }) =>
    isText(question) && isText(answer) ? { enable: Boolean(isEnabled), question, answer, isOpen: false } : [],
  ),
});

/** Reads the FAQ of the current property. A failure also reaches the caller. */
export const fetchFaqData = (): AppThunk<Promise<{ faq: FaqSection[] }>> => async (dispatch) => {
  // Taken before the first await; later it could capture a property chosen in the meantime.
  const isCurrent = rememberOwner('property');
  try {
    const categories = contentfulFixEscapedNewlines(
      await fetchDocument<Record<string, Category>>(API_URL_ROUTES.FAQ_CONTENT.key),
    );
    if (!categories) throw new Error('No questions found');
    const list = { faq: Object.values(categories).map(toSection) };
    if (isCurrent()) dispatch(faqDataList(list));
    return list;
  } catch (error) {
    sendNewRelicLog(error, 'fetchFAQList', {}, 'GraphQL Query', LOG_TYPE.GENERAL_ERROR);
    if (isCurrent()) dispatch(faqDataList([]));
    throw error;
  }
};
