import { GlobalFonts } from '@napi-rs/canvas';
import { type Typeface, typefaceFile } from '#look/fonts/typefaces';
import type { Stops } from './colour';

export interface Lettering {
  face: Typeface;
  size: number;
  /** One colour, or a gradient from the top of the letters to their foot. */
  colour: string | Stops;
  edge?: readonly [colour: string, width: number];
  align?: 'left' | 'center' | 'right';
  spacing?: number;
}

export const BROWN = '#8d4a2c';
export const GILT: Stops = ['#fffdf0', '#ffe6a0', '#f3bf5a'];
export const FIERY: Stops = ['#fffbe0', '#ffd25c', '#f59a2a'];

/** Gilt brush letters, as on a title plate. */
export function titleLetters(size: number, ground: 'teal' | 'red' = 'teal'): Lettering {
  const edge = [ground === 'teal' ? '#0a2028' : '#4a0d0a', Math.max(1.6, size * 0.066)] as const;
  return { face: 'brush', size, colour: GILT, edge, align: 'center' };
}

export function fontOf({ face, size }: Lettering): string {
  const family = `look-${face}`;
  if (!GlobalFonts.has(family)) GlobalFonts.registerFromPath(typefaceFile(face), family);
  return `${size}px ${family}`;
}
