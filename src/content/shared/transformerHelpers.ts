import {
  blocksOf,
  type ContentEntry,
  itemsOf,
  present,
  type RichText,
  type RichTextNode,
  richTextOf,
} from './entries';
import { named } from './named';
import { readBlock, readRichText } from './richText';

export const getDescriptionText = (field: RichText | null | undefined): string =>
  readRichText(field, { join: '\n' }).trim();

export function extractOperationalHours(blocks: ContentEntry[]): string {
  for (const block of blocks) {
    const inner = blocksOf(block);
    const facts = inner.flatMap(({ itemsCollection }) => itemsOf(itemsCollection));
    for (const { title, categoryTitle, description } of [...inner, ...facts]) {
      const isHours = title?.toLowerCase().includes('hours') || categoryTitle?.includes('HOURS');
      const hours = isHours && getDescriptionText(richTextOf(description));
      if (hours) return hours;
    }
  }
  return '';
}

export const extractDescription = named(
  'Error extracting description in transformer utils:',
  (field: RichText | null | undefined) => readRichText(field, { join: '\n\n', skipLineBreaks: true }),
);

/** A description anywhere on the page takes precedence over the blocks' own texts. */
export function getDescription(blocks: ContentEntry[]): string {
  const candidates = [
    ...blocks.flatMap((block) => blocksOf(block).map(({ description }) => richTextOf(description))),
    ...blocks.map(({ content }) => content),
    ...blocks.flatMap((block) => blocksOf(block).map(({ content }) => content)),
  ];
  try {
    for (const candidate of candidates) {
      const text = extractDescription(candidate);
      if (text) return text;
    }
  } catch (error) {
    console.error('Error getting description:', error);
  }
  return '';
}

/** Editors have pasted a second URL after some URLs: the first one counts. */
export function sanitizeUrl(url: string | null | undefined): string {
  const [first] = /https?:\/\/[^/]+\/\S+?(?=https?:\/\/)/i.exec(url ?? '') ?? [];
  return first ?? url ?? '';
}

export const extractMenuUrl = (buttons: ContentEntry[]): string =>
  sanitizeUrl(buttons.find(({ name }) => name?.toLowerCase().includes('menu'))?.href);

/** The number of the first telephone link that has a text, as printed there if it is. */
function findTelephone(node: RichTextNode | null | undefined): string {
  const [, number] = /^tel:(.+)/i.exec(node?.data?.uri ?? '') ?? [];
  if (node && number) {
    const text = readBlock(node);
    return /^[\d\s()+.-]*$/.test(text) ? text : number;
  }
  for (const child of present(node?.content)) {
    const telephone = findTelephone(child);
    if (telephone) return telephone;
  }
  return '';
}

const isText = ({ __typename }: ContentEntry) =>
  __typename === 'MlSubheadingSection' || __typename === 'MlEvent';

/**
 * What a page's sections hold up to its second text, which may be about another place. Above the pictures is at most a
 * notice.
 */
export function ownEntries(page: ContentEntry | null | undefined): ContentEntry[] {
  const blocks = blocksOf(page?.template);
  const below = blocks.findIndex(({ __typename }) => __typename?.startsWith('OrHero')) + 1;
  const sections = [...blocks.slice(below), ...blocks.slice(0, below)].map(blocksOf);
  const [, second] = sections.filter((inner) => inner.some(isText));
  return sections.slice(0, second && sections.indexOf(second)).flat();
}

export function findPhoneNumber(page: ContentEntry | null | undefined): string {
  const own = ownEntries(page);
  const facts = own.flatMap(({ itemsCollection }) => itemsOf(itemsCollection));
  const phones = facts.filter(({ title, categoryTitle }) => [title, categoryTitle].includes('TELEPHONE'));
  const numbers = [...phones, ...own].map(({ description }) => findTelephone(richTextOf(description)?.json));
  return numbers.find(Boolean) ?? '';
}

/** The URL behind the word "terms", where it is the first link of a container's text. */
export function extractTermsLink(container: ContentEntry | null | undefined): string {
  for (const { __typename, content } of blocksOf(container)) {
    const children = __typename === 'MlRichText' ? present(content?.json?.content)[0]?.content : [];
    const link = present(children).find(({ nodeType }) => nodeType === 'hyperlink');
    const text = link?.content?.[0]?.value ?? '';
    if (link?.data?.uri && text.toUpperCase().includes('TERMS')) return link.data.uri;
  }
  return '';
}
