const glyph = (name: string, path: string) => ({ properties: { name }, icon: { paths: [path] } });

/** In the layout of an icon font's selection file: paths on a square grid of 1024 units. */
export const IconGlyphs = {
  IcoMoonType: 'selection',
  height: 1024,
  icons: [
    glyph(
      'phone',
      'M176 112h176l80 224l-112 88c56 120 160 224 280 280l88-112l224 80v176q0 64-64 64C440 912 112 584 112 176q0-64 64-64z',
    ),
    glyph('email', 'M80 192h864v56L512 540L80 248zM80 328l432 292l432-292v504H80z'),
    glyph('arrow-right', 'M432 96l64 64L160 512l336 352l-64 64L32 512z'),
  ],
};
