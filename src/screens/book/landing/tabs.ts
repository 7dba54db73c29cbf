/*
 * Decides which Book tabs are shown and which one to open. Route parameters are reduced to a hint
 * word, which is matched to a tab without regard to case; with no match the last active index is
 * used.
 */
import type { BookSectionEntry } from '../../../app/records/settings';
import type { BookRoutes } from '../../../app/routes/book';

export type BookTab = { key: string; label: string };

export const visibleTabsOf = (sections: BookSectionEntry[] | null | undefined): BookTab[] =>
  (sections ?? [])
    .filter(({ isVisible, is_visible }) => isVisible || is_visible)
    .map(({ id, label }) => ({ key: id, label }));

/**
 * An `extra` that is empty or not a string is passed over in favor of `tab`.
 */
export const hintOf = (params: BookRoutes['Book']) =>
  (typeof params?.extra === 'string' && params.extra) || params?.tab || '';

/**
 * Looked up by tab id in lower case. An id without an entry, such as `spa`, answers only to
 * itself.
 */
const hintWords = new Map([
  ['shows', ['show', 'shows', 'entertainment']],
  ['dining', ['dining', 'restaurant']],
  ['rooms', ['rooms', 'room', 'book']],
  ['experiences', ['experiences', 'experience']],
]);

/** The index of the tab that `hint` names, or else the last active index, clamped to the existing tabs. */
export function getBookTabindex(tabs: BookTab[], hint: string, lastActive: number) {
  const hinted = tabs
    .map(({ key }) => key.toLowerCase())
    .findIndex((id) => (hintWords.get(id) ?? [id]).includes(hint.toLowerCase()));
  // The outer `max` gives 0 for an empty list, where the last index would be -1.
  return hinted >= 0 ? hinted : Math.max(0, Math.min(lastActive, tabs.length - 1));
}
