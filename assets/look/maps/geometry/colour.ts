/*
 * Turns either form of colour into channels from 0 to 1 and mixes them channel by channel. A
 * triple passes through `rgb` untouched, so `blend` takes any pairing.
 */
import { mix, type Vec3, vec3 } from './math';

/** "#rrggbb", or red, green and blue from 0 to 1. */
export type Colour = string | Vec3;

export const WHITE = '#ffffff';

export function rgb(colour: Colour): Vec3 {
  if (typeof colour !== 'string') return colour;
  const value = Number.parseInt(colour.slice(1), 16);
  return [((value >> 16) & 255) / 255, ((value >> 8) & 255) / 255, (value & 255) / 255];
}

export function blend(from: Colour, to: Colour, t: number): Vec3 {
  const a = rgb(from);
  const b = rgb(to);
  return vec3((channel) => mix(a[channel], b[channel], t));
}
