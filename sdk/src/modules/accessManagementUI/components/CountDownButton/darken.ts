import { processColor } from 'react-native';

/** Lowers the colour's HSL lightness (0 to 1) by `amount`. A string that is not a colour is returned unchanged. */
export function darken(color: string, amount: number) {
  const argb = processColor(color);
  if (typeof argb !== 'number') return color;
  const channels = [16, 8, 0].map((shift) => ((argb >>> shift) & 0xff) / 255);
  const lightness = (Math.max(...channels) + Math.min(...channels)) / 2;
  const darker = Math.max(0, lightness - amount);
  // Hue and saturation stay when each channel keeps its share of the room that the lightness leaves.
  const room = (level: number) => Math.min(level, 1 - level);
  const factor = room(lightness) && room(darker) / room(lightness);
  const bytes = channels.map((channel) => Math.round((darker + (channel - lightness) * factor) * 255));
  return `#${bytes.map((byte) => byte.toString(16).padStart(2, '0')).join('')}`;
}
