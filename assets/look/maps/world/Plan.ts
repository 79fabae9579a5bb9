import type { Point } from '../geometry/camera';
import type { Vec2 } from '../geometry/math';
import type { WallStyle } from '../things/buildings';
import type { Thing } from '../things/catalogue';
import type { Mixture, Mood } from './moods';

/** An area, or a band along a line. It curves smoothly through its points unless it is `straight`. */
export type Shape = ({ outline: readonly Point[] } | { line: readonly Point[]; width: number }) & {
  straight?: boolean;
};

export type Paving = 'dirt' | 'stone' | 'brick';

export interface Wood {
  outline: readonly Point[];
  trees: Mixture;
  /** Least distance between trees. */
  gap?: number;
  undergrowth?: Mixture;
  /** Nobody can walk through it, except on a road. */
  thick?: boolean;
}

export interface Stairs {
  top: Point;
  bottom: Point;
  width: number;
}

/** The description from which a scene is drawn. The same plan always gives the same picture. */
export interface Plan {
  size: Vec2;
  seed: number;
  mood: Mood;
  /** There is no ground, only an abyss of haze: things stand at height 0 on plinths, and nothing grows by itself. */
  aloft?: boolean;
  /** How far the ground rises and falls. */
  swell?: number;
  /** The turn of the paving, in degrees. */
  grain?: number;
  /** How green the ledges of rocks are, from 0 to 1. */
  moss?: number;
  /** Square pixels of ground per try at a small plant: more is barer. */
  plantSpacing?: number;
  /** No lotus on the waters. */
  bareWater?: boolean;
  /** Later levels lie on earlier ones; their edges become cliffs. */
  levels?: (Shape & { height: number })[];
  /** `level` is the surface, 10 to 12 below the land. */
  waters?: (Shape & { level: number; depth?: number })[];
  /** `at` lies 20 below the cliff line, `level` is that of the lower water. */
  falls?: { at: Point; width: number; height: number; level: number }[];
  roads?: (Shape & { paving: Paving })[];
  stairs?: Stairs[];
  bridges?: { from: Point; to: Point; width: number; rise: number }[];
  things?: Thing[];
  /** A balustrade, unless it has a `wall` style. */
  barriers?: { from: Point; to: Point; wall?: WallStyle }[];
  woods?: Wood[];
  /** Single trees all over the map, where a noise from 0 to 1 lies above `threshold`. */
  grove?: { trees: Mixture; gap?: number; threshold?: number; undergrowth?: Mixture };
  /** Circles in which nothing grows by itself. */
  clearings?: { at: Point; radius: number }[];
}

/** A plan that can be walked. Its size is a multiple of 512. */
export interface MapPlan extends Plan {
  start: Point;
  /** The way along which field monsters are met; usually the points of the main road. */
  walk: readonly Point[];
}
