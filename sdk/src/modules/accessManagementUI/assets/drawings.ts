/*
 * Three SVG pictures, each handed to `drawing` as two strings: the size attributes and the markup
 * inside. In each, the `viewBox` equals the width and height, so one unit in the markup is one
 * unit of the picture's stated size.
 */
import { drawing } from '../../../ui/components/basic/drawing';

/**
 * Shapes paint in the order they are written, so the discs have to stay sorted from back to front.
 * The faint shadow is centred 3 units lower than the pale disc over it and shows mostly
 * underneath: it reaches down to 178, the disc to 174.
 */
export const DefaultDigitalKeyImage = drawing(
  'width="186" height="186" viewBox="0 0 186 186"',
  `<defs>
     <linearGradient id="keyRing" x1="0" y1="0" x2="0" y2="1">
       <stop offset="0" stop-color="#CFD2D4"/><stop offset="1" stop-color="#E4E4E4"/>
     </linearGradient>
     <linearGradient id="keySheen" x1="0" y1="0" x2="0.6" y2="1">
       <stop offset="0" stop-color="#fff" stop-opacity="0.22"/><stop offset="0.7" stop-color="#fff" stop-opacity="0"/>
     </linearGradient>
   </defs>
   <circle cx="93" cy="93" r="93" fill="url(#keyRing)"/>
   <circle cx="93" cy="96" r="82" fill="#000" fill-opacity="0.08"/>
   <circle cx="93" cy="93" r="81" fill="#FAFAFA"/>
   <circle cx="93" cy="93" r="69" fill="#040404"/>
   <circle cx="93" cy="93" r="69" fill="url(#keySheen)"/>
   <g fill="none" stroke="#fff" stroke-width="8" stroke-linecap="round" stroke-linejoin="round">
     <circle cx="67" cy="93" r="15"/><path d="M83 93h51V78M117 93V81"/>
   </g>`,
);

/**
 * The path in the clipped group runs out to x = -2, past the circle's left edge at 1, so the clip
 * cuts it off at the ring.
 */
export const LockerOpening = drawing(
  'width="72" height="72" viewBox="0 0 72 72"',
  `<defs><clipPath id="readerCircle"><circle cx="36" cy="36" r="35"/></clipPath></defs>
   <g fill="#fff" stroke="#12121D" stroke-width="2" stroke-linecap="round" stroke-linejoin="round">
     <circle cx="36" cy="36" r="35"/>
     <rect x="33" y="16" width="23" height="38" rx="6"/>
     <circle cx="44.5" cy="28" r="4"/><path d="M44.5 32v13M44.5 40h3.5M44.5 44h3.5"/>
     <g clip-path="url(#readerCircle)">
       <path d="M17 32l15 7q3 1.5 1.7 4.5L21 71L-2 60l14-26q1.7-3.3 5-2zM20.5 38l5 2.3"/>
     </g>
   </g>`,
);

/**
 * The ring has the same centre, radius and stroke width as the one in `LockerOpening`, so it stays
 * in place if one picture replaces the other.
 */
export const LockerOpened = drawing(
  'width="72" height="72" viewBox="0 0 72 72"',
  `<g fill="none" stroke="#518313" stroke-width="2" stroke-linecap="round" stroke-linejoin="round">
     <circle cx="36" cy="36" r="35"/><path d="M21 37l10 10l20-21"/>
   </g>`,
);
