/*
 * Checks for each space that the teaser cards found at any depth of its pages lead to one of its
 * own pages or to an address starting with http.
 */
import type { Entry } from './entries.ts';
import { spaces } from './spaces.ts';

const cardsIn = (value: unknown): Entry[] => {
  if (value === null || typeof value !== 'object') return [];
  const isCard = (value as Entry).__typename === 'MlTeaserCard';
  // The search stops at a card, so cards nested within another one are not collected.
  return isCard ? [value as Entry] : Object.values(value).flatMap(cardsIn);
};

it.each(Object.entries(spaces))('has a page behind every card of %s', (_id, { pages }) => {
  const slugs = new Set(pages.map(({ slug }) => `/${slug}`));
  const targets = cardsIn(pages).map(({ onClickImageUrl }) => String(onClickImageUrl));
  expect(targets.filter((target) => !target.startsWith('http') && !slugs.has(target))).toEqual([]);
});
