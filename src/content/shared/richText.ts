import { present, type RichText, type RichTextNode } from './entries';

type Reading = {
  /** The separator between paragraphs. */
  join: string;
  withoutLinks?: boolean;
  skipLineBreaks?: boolean;
  trimParagraphs?: boolean;
  keepEmptyParagraphs?: boolean;
};

const isList = ({ nodeType }: RichTextNode) => nodeType === 'unordered-list' || nodeType === 'ordered-list';

/** Bold words and links are nodes of their own within their paragraph. */
function wordsOf(node: RichTextNode, reading?: Reading): string {
  if (reading?.withoutLinks && node.nodeType === 'hyperlink') return '';
  if (reading?.skipLineBreaks && node.value === '\n') return '';
  const parts = present(node.content);
  // Quotes and tables hold paragraphs of their own.
  const separator = /^(paragraph|table)/.test(parts[0]?.nodeType ?? '') ? ' ' : '';
  return node.value ?? parts.map((part) => wordsOf(part, reading)).join(separator);
}

/** The text of each bullet of a list, and of the lists within it. */
const bulletsOf = (list: RichTextNode): string[] =>
  present(list.content).flatMap((item) => {
    const parts = present(item.content);
    const text = parts.filter((part) => !isList(part)).map((part) => wordsOf(part));
    return [text.join(' ').trim(), ...parts.filter(isList).flatMap(bulletsOf)].filter(Boolean);
  });

/** The bullets of all lists of a text. */
export const readBullets = (field: RichText | null | undefined): string[] =>
  present(field?.json?.content).filter(isList).flatMap(bulletsOf);

/** The text of a paragraph, or of a list with a line for each bullet. */
export const readBlock = (node: RichTextNode, reading?: Reading): string =>
  isList(node)
    ? bulletsOf(node)
        .map((bullet) => `• ${bullet}`)
        .join('\n')
    : wordsOf(node, reading);

/** The text of the paragraphs and lists. Embedded entries give none. */
export function readRichText(field: RichText | null | undefined, reading: Reading): string {
  const { join, trimParagraphs, keepEmptyParagraphs } = reading;
  const blocks = present(field?.json?.content)
    .map((node) => {
      const text = readBlock(node, reading);
      return { isList: isList(node), text: trimParagraphs ? text.trim() : text };
    })
    .filter(({ text }) => text || keepEmptyParagraphs);
  return blocks
    .flatMap((block, place) => {
      const needsLine = block.isList || (join === ' ' && blocks[place - 1]?.isList);
      return [place === 0 ? '' : needsLine ? '\n' : join, block.text];
    })
    .join('');
}

/** A card's excerpt of a long text, without the final full stop. */
export const firstTwoSentences = (text: string) => text.split('.').slice(0, 2).join('.');
