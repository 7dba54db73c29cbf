import { present, type RichText, type RichTextNode } from './entries';

type Reading = {
  /** The separator between paragraphs. */
  join: string;
  /** Which texts of a link are read; none when absent. */
  links?: 'all' | 'first';
  /** Of each paragraph only the first piece is read. */
  firstPieceOnly?: boolean;
  skipLineBreaks?: boolean;
  trimParagraphs?: boolean;
  keepEmptyParagraphs?: boolean;
};

/** The text of the top-level paragraphs. Lists and embedded entries give none. */
export function readRichText(field: RichText | null | undefined, reading: Reading): string {
  const readPiece = ({ nodeType, value = '', content }: RichTextNode): string => {
    if (nodeType === 'text') return reading.skipLineBreaks && value === '\n' ? '' : value;
    if (nodeType !== 'hyperlink' || !reading.links) return '';
    const texts = present(content).map((child) => child.value ?? '');
    return reading.links === 'first' ? (texts[0] ?? '') : texts.join('');
  };
  const paragraphs = present(field?.json?.content).map(({ content }) => {
    const pieces = reading.firstPieceOnly ? present(content).slice(0, 1) : present(content);
    const text = pieces.map(readPiece).join('');
    return reading.trimParagraphs ? text.trim() : text;
  });
  return (reading.keepEmptyParagraphs ? paragraphs : paragraphs.filter(Boolean)).join(reading.join);
}

/** A card's excerpt of a long text, without the final full stop. */
export const firstTwoSentences = (text: string) => text.split('.').slice(0, 2).join('.');
