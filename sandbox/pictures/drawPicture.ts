/*
 * Turns a path into the bytes of a PNG drawn on the spot. The path is tried first as a flag, then
 * as a tab icon, and otherwise its words choose a scene from a table, with a fallback when no word
 * is known. Flags and scenes take their variation from a random stream created afresh for each
 * picture, so the order of requests has no influence on the result.
 */
import { crc32 } from 'node:zlib';
import { box, type Colour, createCanvas } from './canvas.ts';
import * as dishes from './dishes.ts';
import { floorPlan } from './floorPlan.ts';
import { icons } from './icons.ts';
import * as interiors from './interiors.ts';
import * as landscapes from './landscapes.ts';
import * as shops from './shops.ts';
import * as shows from './shows.ts';

/**
 * Later keys win, so an entry written out below replaces an export of the same name from the
 * spread modules. Those exports are keywords under their own names, but only lower-case ones can
 * match, because the words of a path are lower-cased first.
 */
const scenes: Record<string, landscapes.Scene> = {
  ...dishes,
  ...shops,
  ...shows,
  barbecue: dishes.steak,
  cocktail: interiors.bar,
  dining: interiors.diningRoom,
  restaurant: interiors.diningRoom,
  room: interiors.room,
  rooms: interiors.room,
  suite: interiors.room,
  bath: interiors.bath,
  fireplace: interiors.fireplace,
  lounge: interiors.livingRoom,
  plan: floorPlan,
  show: shows.stage,
  shows: shows.stage,
  shops: shops.shop,
  spa: interiors.spa,
  promotions: shows.casino,
  pool: landscapes.pool,
  sea: landscapes.waterside,
  river: landscapes.waterside,
  lake: landscapes.waterside,
  desert: landscapes.desert,
  forest: landscapes.forest,
  garden: landscapes.forest,
  golf: landscapes.golf,
  winter: landscapes.winter,
  mountain: landscapes.winter,
  stars: landscapes.stars,
  road: landscapes.road,
  transportation: landscapes.road,
  tower: landscapes.resortTower,
  resort: landscapes.resortTower,
};

/** Random numbers seeded by the name, so that a picture always looks the same. */
function randomOf(name: string): landscapes.Random {
  let state = crc32(name);
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    // The shift by zero makes the number unsigned, so the quotient starts at 0 and stays below 1.
    // Picking from a list by index relies on that upper bound.
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
}

/** Three stripes for each two letters. */
function drawFlag(country: string) {
  const { paint, right, toPng } = createCanvas(50, 38);
  // The seed is the captured name alone, in its own letter case, so the folder before "flags" does
  // not change the flag.
  const random = randomOf(country);
  const isUpright = random() < 0.5;
  const strong = (): Colour => [random() * 200, random() * 130, random() * 160];
  [strong(), [245, 245, 240] as const, strong()].forEach((colour, i) => {
    const [from, to] = [i / 3, (i + 1) / 3];
    paint(isUpright ? box(from * right, 0, to * right, 1) : box(0, from, right, to), colour);
  });
  return toPng();
}

function drawIcon(name: string, isSelected: boolean) {
  const canvas = createCanvas(96, 96);
  // A name without an icon paints nothing, and a PNG is still returned.
  icons[name]?.(canvas, isSelected ? [0, 111, 98] : [128, 128, 128]);
  return canvas.toPng();
}

/** A PNG of the scene that the path's keywords name. Folder names take precedence over the file name. */
export function drawPicture(path: string): Uint8Array {
  const country = /flags\/(\w+)\.png$/i.exec(path)?.[1];
  if (country) return drawFlag(country);
  const icon = /\/tabs\/(\w+)(-selected)?\.png$/.exec(path);
  if (icon) return drawIcon(icon[1], Boolean(icon[2]));

  // In each part the last word is the narrower one: "dining-steak".
  const words = path.split('/').flatMap((part) =>
    part
      .toLowerCase()
      .split(/[^a-z]+/)
      .reverse(),
  );
  const property = words.includes('mcr') ? 'sea' : 'resort';
  // "dining-steak.png" gives the words "png", "steak", "dining", so the steak is found before the
  // dining room. Object.hasOwn keeps out inherited names such as "constructor".
  const scene = scenes[words.find((word) => Object.hasOwn(scenes, word)) ?? property];
  // 16:9, the shape of the app's banners.
  const canvas = createCanvas(640, 360);
  // The whole path is the seed, so two paths with the same keyword get different variations of one
  // scene.
  scene(canvas, randomOf(path));
  return canvas.toPng();
}
