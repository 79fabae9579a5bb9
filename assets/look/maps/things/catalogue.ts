import type { Point } from '../geometry/camera';
import type { Vec3 } from '../geometry/math';
import * as buildings from './buildings';
import type { Model, Species } from './Model';
import * as market from './market';
import * as masonry from './masonry';
import { ROCKS } from './rocks';
import * as ruins from './ruins';
import * as shrine from './shrine';
import { TREES } from './trees';
import { UNDERGROWTH } from './undergrowth';
import * as vapour from './vapour';

const GROWN = { ...TREES, ...UNDERGROWTH, ...ROCKS };
const BUILT = { ...buildings, ...masonry, ...market, ...shrine, ...ruins, ...vapour };

export type GrownKind = keyof typeof GROWN;
type BuiltKind = keyof typeof BUILT;
export type Kind = GrownKind | BuiltKind;
type ShapeOf<K extends Kind> = K extends BuiltKind
  ? Parameters<(typeof BUILT)[K]> extends [infer Shape]
    ? Shape
    : unknown
  : unknown;

export interface Placement {
  /** In degrees. Fronts look best at 0, 45 or -45, where they catch the light. */
  turn?: number;
  /** Against its usual size; three numbers stretch the bare model along each axis. */
  size?: number | Vec3;
  /** The height on which it stands, when that is not the ground's. */
  level?: number;
  /** Closes no cells. */
  passable?: boolean;
  tint?: Vec3;
}

export interface Thing extends Placement {
  kind: Kind;
  at: Point;
  /** What its builder is given. */
  shape: object;
}

/** A thing for a plan. The options say how it stands and, for built things, what the builder of that name takes. */
export function thing<K extends Kind>(kind: K, at: Point, options?: Placement & ShapeOf<K>): Thing {
  const { turn, size, level, passable, tint, ...shape }: Placement = options ?? {};
  return { kind, at, turn, size, level, passable, tint, shape };
}

export const isGrown = (kind: Kind): kind is GrownKind => kind in GROWN;
export const speciesOf = (kind: GrownKind): Species => GROWN[kind];
export const build = (kind: BuiltKind, shape: object) => (BUILT[kind] as (shape: object) => Model)(shape);
