/*
 * Turns a piece of HTML into a tree of strings and styled elements. `parseHtml` strips comments,
 * scripts and style sheets, then walks the tags and text runs in order with a stack of open
 * elements. `styleOf` reduces a tag and its attributes to a few checked styles, and `decode`
 * resolves entities in the text.
 */
import type { TextStyle } from 'react-native';

export type HtmlElement = { tag: string; style: TextStyle; children: HtmlNode[] };
export type HtmlNode = HtmlElement | string;

/**
 * A map, unlike a plain object, finds nothing for inherited names such as "constructor".
 */
const ENTITIES = new Map(
  Object.entries({ amp: '&', lt: '<', gt: '>', quot: '"', apos: "'", nbsp: '\u00a0' }),
);
const TAG_STYLES = new Map<string, TextStyle>([
  ['b', { fontWeight: 'bold' }],
  ['strong', { fontWeight: 'bold' }],
  ['i', { fontStyle: 'italic' }],
  ['em', { fontStyle: 'italic' }],
]);

/**
 * A script or style block that is never closed is removed up to the end of the input.
 */
const UNSEEN = /<!--[\s\S]*?-->|<(script|style)\b[\s\S]*?(<\/\1\s*>|$)/gi;
/**
 * Quoted attribute values may contain ">". A "<" that starts no tag counts as text, so "1 < 2"
 * comes through whole.
 */
const TAG_OR_TEXT = /<(\/?)([a-z][a-z0-9]*)\b((?:"[^"]*"|'[^']*'|[^'">])*)>|([^<]+|<)/gi;

const decode = (text: string) =>
  text.replace(/&(?:#(\d+)|#x([\da-f]+)|(\w+));/gi, (entity, decimal, hex, name) => {
    if (name) return ENTITIES.get(name) ?? entity;
    // `String.fromCodePoint` throws above 0x10ffff, so larger numbers become the replacement
    // character.
    const code = decimal ? Number(decimal) : Number.parseInt(hex, 16);
    return code <= 0x10ffff ? String.fromCodePoint(code) : '\ufffd';
  });

function inlineRules(attributes: string) {
  const [, , rules = ''] = /\bstyle\s*=\s*(["'])(.*?)\1/is.exec(attributes) ?? [];
  const pairs = rules.split(';').map((rule) => rule.split(':').map((part) => part.trim().toLowerCase()));
  return Object.fromEntries(pairs) as Record<string, string | undefined>;
}

/**
 * Takes bare numbers and px only; another unit, such as "2em", gives 0, which the caller treats as
 * not set.
 */
const pixels = (value = '') => (/^-?\d+(\.\d+)?(px)?$/.test(value) ? Number.parseFloat(value) : 0);

/** Only style values that React Native supports get through: others can crash a native text view. */
function styleOf(tag: string, attributes: string): TextStyle {
  const rules = inlineRules(attributes);
  const { color, 'font-weight': fontWeight = '', 'text-align': textAlign = '' } = rules;
  const fontSize = pixels(rules['font-size']);
  // An offset from the bottom is one from the top with its sign turned: "bottom: 20px" gives -20.
  const top = rules.position === 'relative' ? pixels(rules.top) || -pixels(rules.bottom) : 0;
  return {
    ...TAG_STYLES.get(tag),
    ...(color && { color }),
    ...(fontSize > 0 && { fontSize }),
    ...(/^(normal|bold|[1-9]00)$/.test(fontWeight) && { fontWeight }),
    ...(/^(left|right|center|justify)$/.test(textAlign) && { textAlign }),
    ...(top !== 0 && { top }),
  } as TextStyle;
}

/** Returns text and styles only. Nothing else of the markup survives, so none of it can run. */
export function parseHtml(html: string): HtmlNode[] {
  const root: HtmlElement = { tag: '', style: {}, children: [] };
  const open = [root];
  for (const [, isClosing, name = '', attributes, text] of html.replace(UNSEEN, '').matchAll(TAG_OR_TEXT)) {
    const { children } = open[open.length - 1];
    const tag = name.toLowerCase();
    // White space is collapsed before decoding, so spaces and breaks written as entities survive.
    if (text) children.push(decode(text.replace(/[ \t\r\n]+/g, ' ')));
    else if (tag === 'br') children.push('\n');
    else if (isClosing) {
      const depth = open.map((element) => element.tag).lastIndexOf(tag);
      // Closes the element and whatever is still open inside it: for `<p><b>x</p>` the depth is 1
      // and only the root remains. An end tag without a start gives -1 and is ignored, and the
      // root is never closed.
      if (depth > 0) open.length = depth;
    } else if (!attributes.endsWith('/')) {
      const element = { tag, style: styleOf(tag, attributes), children: [] };
      children.push(element);
      open.push(element);
    }
  }
  return root.children;
}
