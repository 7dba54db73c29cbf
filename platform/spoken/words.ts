import { Children, isValidElement, type PropsWithChildren, type ReactNode } from 'react';

export const textOf = (node: ReactNode): string =>
  Children.toArray(node)
    .map((child) => (isValidElement<PropsWithChildren>(child) ? textOf(child.props.children) : child))
    .join('');

/** Returns the accessibility label, and the content as plain text unless it is the same as the label. */
export function labelAndWords(label: string | undefined, content: ReactNode) {
  const text = textOf(content).trim();
  const accessibilityLabel = label || text || undefined;
  const isSaid = !text || accessibilityLabel?.toLowerCase() === text.toLowerCase();
  return { accessibilityLabel, words: isSaid ? undefined : text };
}
