/*
 * Reduces a text to its bare words: markup is parsed and its strings joined in order, other text
 * is returned as it is.
 */
import { type HtmlNode, parseHtml } from './parseHtml';
import { getText, isTextHtml, type TypographyText } from './typographyText';

const wordsOf = (node: HtmlNode): string =>
  typeof node === 'string' ? node : node.children.map(wordsOf).join('');

/** What `VTypography` shows, without the markup. */
export const plainText = (text: TypographyText = '') =>
  isTextHtml(text) ? parseHtml(getText(text)).map(wordsOf).join('') : getText(text);
