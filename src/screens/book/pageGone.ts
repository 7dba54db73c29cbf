/** In place of a page that editors have taken off while a card, or a favourite, still leads to it. */
export const PAGE_GONE = 'This page is no longer available.';
