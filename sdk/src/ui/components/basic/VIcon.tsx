/*
 * Holds the icon set as ready-made SVG components and renders one of them by name. `VIconName` is
 * derived from the keys of the set, so a new entry can be used by name at once.
 */
import type { SvgProps } from 'react-native-svg';
import { drawing } from './drawing';

/**
 * A shape's own style wins over a `fill` passed in: the tick of `SuccessCircleIcon` stays white
 * while its circle takes the new colour. With `evenodd`, inner outlines cut holes, which is how
 * the sign inside `InfoIcon` shows.
 */
export const VIconSet = {
  CloseIcon: drawing(
    'viewBox="0 0 378.303 378.303"',
    `<polygon style="fill:#000" points="378.3,28.3 350,0 189.15,160.87 28.3,0 0,28.3 160.87,189.15 0,350
      28.3,378.3 189.15,217.44 350,378.3 378.3,350 217.44,189.15"/>`,
  ),
  InfoIcon: drawing(
    'viewBox="0 0 48 48"',
    '<path fill-rule="evenodd" d="M24 3a21 21 0 1 0 0 42a21 21 0 1 0 0-42zM21.5 21h5v15h-5zM21.5 12h5v5h-5z"/>',
  ),
  WarningIconOutlined: drawing(
    'viewBox="0 0 48 48"',
    `<path fill-rule="evenodd" d="M24 3a21 21 0 1 0 0 42a21 21 0 1 0 0-42zM24 6.5a17.5 17.5 0 1 0 0 35a17.5 17.5 0 1 0 0-35z"/>
     <rect x="22" y="13" width="4" height="14" rx="2"/><circle cx="24" cy="33" r="2.4"/>`,
  ),
  BackIcon: drawing(
    'viewBox="0 0 13 22" fill="#000000"',
    '<path d="M10 .5a1.5 1.5 0 0 1 2.1 2.1L3.7 11l8.4 8.4a1.5 1.5 0 0 1-2.1 2.1L.5 12a1.5 1.5 0 0 1 0-2z"/>',
  ),
  SuccessCircleIcon: drawing(
    'viewBox="0 0 21 24" fill="#000000"',
    `<circle cx="10.381" cy="11.864" r="10.381"/>
     <path d="M6 12.2l3 3l5.8-6.2" fill="none" stroke="#fff" stroke-width="1.48299" stroke-linecap="round" stroke-linejoin="round"/>`,
  ),
};

export type VIconName = keyof typeof VIconSet;

export function VIcon({ name, ...iconProps }: SvgProps & { name: VIconName }) {
  const Drawing = VIconSet[name];
  // A name that gets past the type check at run time draws nothing.
  return Drawing ? <Drawing {...iconProps} /> : null;
}

export default VIcon;
