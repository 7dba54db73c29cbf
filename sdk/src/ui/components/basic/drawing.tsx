import { type SvgProps, SvgXml } from 'react-native-svg';

/** A component for an SVG document. Its properties win over the document's, and `fill` colours bare shapes. */
export const drawing = (attributes: string, shapes: string) => {
  const xml = `<svg xmlns="http://www.w3.org/2000/svg" ${attributes}>${shapes}</svg>`;
  return (props: SvgProps) => <SvgXml {...props} xml={xml} />;
};
