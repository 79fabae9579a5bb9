import type { Model } from '../solid/Model';
import { light, material } from '../solid/material';
import { ellipsoid, tube } from '../solid/mesh';
import { add, cross, line, mul, type Side, step, UP, unit, type Vec } from '../solid/vector';
import { hasEyesShut, type Mood } from './motion';

export interface BeadEye {
  /** On the figure's left; the other is mirrored. */
  at: Vec;
  radius: number;
  colour: string;
  /** Width of the pupil as a share of the eye. */
  pupil: number;
}

/** An eye that stands out from a head at the origin, for birds and serpents. */
export function addBeadEye(head: Model, { at, radius, colour, pupil }: BeadEye, side: Side, mood: Mood): void {
  const centre: Vec = [side * at[0], at[1], at[2]];
  const out = unit([side * 0.72, 0.05, 0.7]);
  if (hasEyesShut(mood)) {
    const middle = step(centre, out, radius * 0.6);
    for (const slope of [-1, 1]) {
      const arm = mul(step(unit(cross(UP, out)), UP, slope), radius * 0.8);
      head.add(
        tube(line(step(middle, arm, -1), add(middle, arm)), radius * 0.2, { along: 2 }),
        light('#2a1020'),
        undefined,
        1,
      );
    }
    return;
  }
  head.add(ellipsoid(centre, radius), material(colour, { glow: 0.6, rim: 0, line: 0.8 }));
  head.add(
    ellipsoid(step(centre, out, radius * (1.08 - pupil)), [radius * pupil, radius * 0.8, radius * pupil]),
    light('#2a1020'),
  );
  head.add(ellipsoid(step(step(centre, out, radius * 0.92), UP, radius * 0.42), radius * 0.26), light('#fff'));
}
