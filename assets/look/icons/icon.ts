import type { MaterialName } from '#look/interface/paint/materials';
import type { Finish } from '#look/interface/paint/Sprite';
import { line, type Path, type Shape } from '#look/interface/paint/shapes';

export type { MaterialName };

/** One part of a thing, in a box of 100 x 100. */
export type Piece = readonly [shape: Shape, material: MaterialName, bevel: number, finish?: Partial<Finish>];

/** A thing of the house: three to ten pieces, from back to front. */
export interface Thing {
  pieces: readonly Piece[];
  turn?: number;
  zoom?: number;
}

/** A shape of the icon set. Its separate parts take the materials in turn, the largest first. */
export interface Glyph {
  glyph: string;
  materials: readonly MaterialName[];
}

export type Icon = Thing | Glyph;

export const thing = (...pieces: Piece[]): Thing => ({ pieces });
export const tilted = (turn: number, ...pieces: Piece[]): Thing => ({ pieces, turn });
export const glyph = (name: string, ...materials: MaterialName[]): Glyph => ({ glyph: name, materials });

/** The finish of a gem or a blade. */
export const FACETED = { faceted: true, soften: 0.8 } as const;

/** A line let into a surface: no ink round it and no shadow. */
export function inlay(path: Path, width: number, material: MaterialName): Piece {
  return [line(path, width), material, 1.2, { line: 0, shadow: undefined }];
}
