export const SERIF_FONT = "Georgia, 'Times New Roman', serif";
