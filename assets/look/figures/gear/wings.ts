/** Wings are fans of feathers in two or three rows, for birds and for people. */
import type { Skeleton } from '../person/rig';
import { Model } from '../solid/Model';
import { type Finish, material, type Paint } from '../solid/material';
import { grid, type Mesh, tube } from '../solid/mesh';
import { ease, lerp, TAU } from '../solid/scalar';
import { add, cross, FORWARD, rotate, SIDES, type Side, step, unit, type Vec } from '../solid/vector';

export interface Wings {
  /** From the longest feathers to the shortest: the colour at the root and at the tip. */
  rows: readonly (readonly [root: string, tip: string])[];
  /** Of the feathers in the first row. */
  count: number;
  length: number;
  halfWidth: number;
  /** Radians from the level at which the innermost and the outermost feather point. */
  fan: readonly [inner: number, outer: number];
  /** Length of the bone, how steeply it rises and how far it sweeps back. */
  span: number;
  rise: number;
  sweep: number;
  bone?: string;
  edge?: string;
  /** Where along a feather the tip colour begins. */
  fadeFrom?: number;
  /** How far feathers curl backwards, and sideways. */
  curl?: number;
  bend?: number;
  blades?: boolean;
  finish?: Pick<Finish, 'glow' | 'gloss' | 'alpha'>;
}

/** Marks: the way across from −1 to 1, and the way along. */
function feather(root: Vec, direction: Vec, length: number, halfWidth: number, side: Side, wings: Wings): Mesh {
  const { curl = 0.12, bend = 0.06, blades } = wings;
  const aside = unit(cross(direction, FORWARD));
  const normal = unit(cross(aside, direction));
  const outline = (v: number) =>
    blades
      ? Math.min(1 - v * 0.35, (1 - v) * 6.8)
      : Math.sin((0.12 + v * 0.88) * Math.PI * 0.998) ** 0.62 * (1 - v * 0.12);
  return grid(4, 12, (u, v) => {
    const x = u * 2 - 1;
    const onQuill = step(root, direction, v * length);
    const flat = step(onQuill, aside, x * halfWidth * outline(v) - side * bend * v * v * length);
    return [...step(flat, normal, (1 - x * x) * 0.35 - v * v * curl * length), x, v, 0];
  });
}

/** Both wings, `gap` to each side of the origin; `beat` runs from −1 (down) to 1 (up). */
export function pairOfWings(wings: Wings, gap: number, beat: number): Model {
  const { rows, span, rise, sweep, fan, edge, fadeFrom = 0.35 } = wings;
  const model = new Model();
  const plumage = rows.map(([root, tip]) => {
    const paint: Paint = (dab, x, v) => {
      dab.mix(tip, ease(fadeFrom, 0.95, v));
      if (Math.abs(x) < 0.07 && v < 0.9) dab.multiply(0.85);
      if (edge && Math.abs(x) > 0.78) dab.set(edge);
    };
    return material(root, {
      twoSided: true,
      jump: 0.8,
      shadowed: 0.5,
      occluded: 0.7,
      line: 0.9,
      paint,
      ...wings.finish,
    });
  });
  for (const side of SIDES) {
    const bone = (t: number): Vec => [
      side * (gap + t * span * 0.95),
      Math.sin(t * 1.9) * span * rise + beat * t * 9,
      -sweep * span * t * 0.75 - 1.2,
    ];
    plumage.forEach((colours, row) => {
      const short = row / (rows.length - 1);
      const count = Math.round(wings.count * (1 - short * 0.12));
      for (let i = 0; i < count; i++) {
        const t = i / (count - 1);
        const angle = lerp(fan[0], fan[1], t ** 0.9) + beat * 0.35 * t;
        const length =
          wings.length * lerp(0.55, 1, Math.sin((Math.min(1, t * 1.12) * Math.PI) / 2)) * (1 - short * 0.36);
        const halfWidth = wings.halfWidth * (1 + 0.15 * Math.sin(t * 3)) * (1 - short * 0.1);
        const root = add(bone(lerp(0.04, 1, t)), [0, 0, row + i * 0.1]);
        const direction = unit([side * Math.cos(angle), Math.sin(angle), -sweep * 0.75]);
        model.add(feather(root, direction, length, halfWidth, side, wings), colours);
      }
    });
    const arm = tube(
      (t) => add(bone(t), [0, 0.6, rows.length]),
      (t) => 2.2 * (1 - t * 0.55),
      { along: 16 },
    );
    model.add(arm, material(wings.bone ?? rows[rows.length - 1][0], { rim: 0.6, metal: wings.bone ? 0.8 : 0 }));
  }
  return model;
}

/** A person's wings, between the shoulder blades. */
export function wingsOn({ waist, chestTurn, pose }: Skeleton, wings: Wings): Model {
  const at = add(waist, rotate(chestTurn, [0, 9, -6.5]));
  return pairOfWings(wings, 2, Math.sin(pose.phase * TAU) * 0.5).placed({ at, turn: chestTurn });
}
