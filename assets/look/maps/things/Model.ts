import type { Mesh } from '../geometry/Mesh';

/**
 * - `floor` can be walked on
 * - `tall` covers the figures behind it
 * - `prop` stands and throws a shadow
 * - `low` is only painted
 */
export type Role = 'floor' | 'tall' | 'prop' | 'low';

/** A rectangle on the ground, by its middle. */
export interface Plot {
  x?: number;
  width: number;
  depth: number;
}

/** The ground on which nobody can stand. */
export type Footprint = { radius: number } | Plot[];

/** The light that a thing gives in a mood with lamps. */
export interface Glow {
  colour: string;
  reach: number;
  height: number;
  strength: number;
}

/** One shape of a thing. Its front looks along +z. */
export interface Model {
  mesh: Mesh;
  role: Role;
  foot?: Footprint;
  /** Its usual size against a figure: doors must let one in. */
  scale?: number;
  glow?: Glow;
  /** Takes on the stone colour of the mood. */
  ofStone?: boolean;
  /** Gets a planter where it stands on masonry. */
  needsSoil?: boolean;
  shedsPetals?: boolean;
}

/** A kind of plant or rock: each one placed takes one of a few shapes by chance. */
export interface Species {
  shapes: number;
  grow(seed: number): Model;
}
