import { REDUX_ACTION_TYPES as ACTION } from '../constants/actionTypes';

export type FaqSection = {
  enable: boolean;
  label: string;
  navigation: string;
  title: string;
  faq: { enable: boolean; question: string; answer: string; isOpen: boolean }[];
};

type FaqState = { faq: FaqSection[] };

type FaqAction = {
  type: typeof ACTION.LIST_FAQ;
  /** An empty array, or an object without `faq`, empties the sections. */
  payload: { faq?: FaqSection[] | null } | never[] | null;
};

const initialState = (): FaqState => ({ faq: [] });

export function faqReducer(state = initialState(), action: FaqAction): FaqState {
  if (action.type !== ACTION.LIST_FAQ) return state;
  const sections = action.payload && 'faq' in action.payload ? action.payload.faq : null;
  return { faq: Array.isArray(sections) ? sections : [] };
}
