/*
 * Reads colours, converts them to and from hue, saturation and lightness, and derives the shade
 * and outline tones that `material` falls back on. Text and triples alike go through `rgb`, which
 * remembers parsed text in a shared map. `shadeOf` picks a tinted grey by hue and multiplies the
 * colour by it, and `inkOf` builds on that by shading twice.
 */
import { clamp, ease } from './scalar';
import { mix, mul } from './vector';

/** Each from 0 to 1. */
export type Rgb = readonly [red: number, green: number, blue: number];
/** "#rgb", "#rrggbb" or the three values. */
export type Colour = string | Rgb;

const parsed = new Map<string, Rgb>();

/**
 * Triples come back unchanged and unclamped. Parsed ones are shared between callers, so they must
 * not be altered.
 */
export function rgb(colour: Colour): Rgb {
  if (typeof colour !== 'string') return colour;
  let value = parsed.get(colour);
  if (!value) {
    const digits = colour.length === 4 ? colour.slice(1).replace(/./g, '$&$&') : colour.slice(1);
    const n = Number.parseInt(digits, 16);
    value = [(n >> 16) / 255, ((n >> 8) & 255) / 255, (n & 255) / 255];
    parsed.set(colour, value);
  }
  return value;
}

export const blend = (a: Colour, b: Colour, t: number): Rgb => mix(rgb(a), rgb(b), t);

export function css(colour: Colour, alpha = 1): string {
  const bytes = rgb(colour).map((value) => Math.round(clamp(value) * 255));
  return `rgba(${bytes.join(',')},${clamp(alpha).toFixed(3)})`;
}

export function toHsl(colour: Colour): [hue: number, saturation: number, lightness: number] {
  const [r, g, b] = rgb(colour);
  const most = Math.max(r, g, b);
  const chroma = most - Math.min(r, g, b);
  const lightness = most - chroma / 2;
  if (chroma < 1e-6) return [0, 0, lightness];
  // Adding 6 before the remainder keeps reds that lean to blue positive: [1, 0, 0.5] gives 5.5, a
  // hue of 330.
  const sector = most === r ? ((g - b) / chroma + 6) % 6 : most === g ? (b - r) / chroma + 2 : (r - g) / chroma + 4;
  return [sector * 60, clamp(chroma / (1 - Math.abs(2 * lightness - 1) + 1e-6)), lightness];
}

export function fromHsl(hue: number, saturation: number, lightness: number): Rgb {
  const swing = clamp(saturation) * Math.min(lightness, 1 - lightness);
  const channel = (offset: number) => {
    const k = (offset + hue / 30 + 12) % 12;
    return lightness - swing * clamp(Math.min(k - 3, 9 - k), -1, 1);
  };
  return [channel(0), channel(8), channel(4)];
}

/** By hue. Multiplying by a tinted grey keeps shades natural; darkening in hue and saturation makes them glare. */
const SHADE_GREYS: readonly (readonly [hue: number, grey: Rgb])[] = [
  [0, [0.75, 0.5, 0.6]],
  [28, [0.78, 0.55, 0.52]],
  [52, [0.78, 0.6, 0.46]],
  [95, [0.6, 0.68, 0.56]],
  [150, [0.5, 0.7, 0.7]],
  [200, [0.56, 0.66, 0.84]],
  [235, [0.62, 0.62, 0.86]],
  [275, [0.66, 0.56, 0.82]],
  [325, [0.74, 0.52, 0.72]],
  [360, [0.75, 0.5, 0.6]],
];
const SHADE_OF_WHITE: Rgb = [0.74, 0.77, 0.92];
const SHADE_OF_BLACK: Rgb = [0.66, 0.66, 0.8];
const PLUM: Rgb = [0.15, 0.09, 0.16];

/** The colour on the side away from the light. */
export function shadeOf(colour: Colour, depth = 1): Rgb {
  const base = rgb(colour);
  const [hue, , lightness] = toHsl(base);
  // Skipping row 0 ensures that a row before the match exists, and the closing 360 row repeats the
  // first so that reds join up. Hue 40 falls halfway between the rows 28 and 52.
  const next = SHADE_GREYS.findIndex(([limit], i) => i > 0 && hue <= limit);
  const [[from, greyFrom], [to, greyTo]] = [SHADE_GREYS[next - 1], SHADE_GREYS[next]];
  const tinted = mix(greyFrom, greyTo, (hue - from) / (to - from));
  const colourful = ease(0.02, 0.34, Math.max(...base) - Math.min(...base));
  const grey = mix([1, 1, 1], mix(lightness > 0.45 ? SHADE_OF_WHITE : SHADE_OF_BLACK, tinted, colourful), depth);
  return [base[0] * grey[0], base[1] * grey[1], base[2] * grey[2]];
}

/** The colour of the outline, which is never black. */
export function inkOf(colour: Colour): Rgb {
  const dark = shadeOf(shadeOf(colour));
  // Lightness above 0.3 is scaled down to it, so 0.5 is multiplied by 0.6, while darker tones keep
  // theirs. The even mix with `PLUM` then keeps even black from staying black.
  return mix(mul(dark, 0.3 / Math.max(toHsl(dark)[2], 0.3)), PLUM, 0.5);
}
