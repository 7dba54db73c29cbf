/*
 * Finds the FAQs and the terms by entry name; both sites share the same texts.
 */
import { jsonDocument } from './fragments';

const faqs = jsonDocument('FAQs', ', limit: 1');
const termsOfUse = jsonDocument('Terms and Conditions');

export const GET_FAQ_LIST_SVR = faqs;
export const GET_FAQ_LIST_MCR = faqs;
export const GET_TERMS_AND_CONDITIONS_SVR = termsOfUse;
export const GET_TERMS_AND_CONDITIONS_MCR = termsOfUse;
