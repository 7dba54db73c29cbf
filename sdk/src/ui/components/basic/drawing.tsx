import { type SvgProps, SvgXml } from 'react-native-svg';

/** Makes a component of an SVG document. Its props override the document's, and `fill` colours unstyled shapes. */
export const drawing = (attributes: string, shapes: string) => {
  const xml = `<svg xmlns="http://www.w3.org/2000/svg" ${attributes}>${shapes}</svg>`;
  return (props: SvgProps) => <SvgXml {...props} xml={xml} />;
};
