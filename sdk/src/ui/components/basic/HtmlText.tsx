import { createElement, type ReactNode, useMemo } from 'react';
import { type StyleProp, Text, type TextStyle, View } from 'react-native';
import { type HtmlNode, parseHtml } from './parseHtml';

const PARAGRAPH_GAP = 8;

const isBlock = (node: HtmlNode): boolean =>
  typeof node !== 'string' && (node.tag === 'p' || node.tag === 'div' || node.children.some(isBlock));

const inline = (node: HtmlNode): ReactNode =>
  typeof node === 'string' ? node : createElement(Text, { style: node.style }, ...node.children.map(inline));

/** Only an outer `Text` can be aligned or moved, so an element that fills its line passes its style to the line. */
function line(nodes: HtmlNode[], style: StyleProp<TextStyle>): ReactNode {
  const shown = nodes.filter((node) => node !== ' ');
  const [first] = shown;
  if (shown.length === 0) return null;
  if (shown.length === 1 && typeof first !== 'string') return line(first.children, [style, first.style]);
  const content = nodes.slice(nodes.indexOf(first), nodes.lastIndexOf(shown[shown.length - 1]) + 1);
  return createElement(Text, { style }, ...content.map(inline));
}

function blocks(nodes: HtmlNode[], style: StyleProp<TextStyle>): ReactNode[] {
  const position = nodes.findIndex(isBlock);
  const block = nodes[position];
  if (typeof block !== 'object') return [line(nodes, style)];
  return [
    line(nodes.slice(0, position), style),
    ...blocks(block.children, [style, block.style]),
    ...blocks(nodes.slice(position + 1), style),
  ];
}

type Props = { html: string; contentWidth: number; defaultStyle?: StyleProp<TextStyle> };

export function HtmlText({ html, contentWidth, defaultStyle }: Props) {
  const nodes = useMemo(() => parseHtml(html), [html]);
  // By default Android renders text in the grey or the white of the system theme.
  const content = blocks(nodes, [{ color: '#000' }, defaultStyle]);
  return createElement(View, { style: { maxWidth: contentWidth, gap: PARAGRAPH_GAP } }, ...content);
}
