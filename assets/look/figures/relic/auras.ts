/** What is laid over a figure and takes no part in its poses, so that it must fit one who stands, runs or rides. */
import { forged, type Weapon } from '../gear/weapons';
import { type Charms, orbit, sash, type Wheel, wheel } from '../ornament/marvels';
import { around } from '../ornament/shapes';
import { Model } from '../solid/Model';
import { material } from '../solid/material';
import { ellipsoid } from '../solid/mesh';
import { TAU, times } from '../solid/scalar';
import { rotation } from '../solid/vector';

export interface Aura {
  /** Behind the shoulders. */
  wheels?: readonly Wheel[];
  sash?: string;
  /** Each with the radius and the height of its circle. */
  orbits?: readonly (readonly [Charms, radius: number, y: number])[];
  /** Point down, in a circle. */
  swords?: { sword: Weapon; count: number };
}

export function aura({ wheels = [], orbits = [], swords, sash: silk }: Aura, t: number): Model {
  const phase = t * TAU;
  const blades = times(swords?.count ?? 0, (i) => {
    const turns = (i + t) / swords!.count;
    const at = around(turns, 42, 62 + Math.sin(turns * TAU * 2) * 4);
    return forged(swords!.sword).placed({ at, turn: rotation(0, -0.5, Math.PI), scale: 0.72 });
  });
  return new Model().with(
    ...wheels.map((entry, i) => wheel(entry, i % 2 ? TAU - phase : phase).placed({ at: [0, 84, -22 - i * 2] })),
    ...orbits.map(([charms, radius, y]) => orbit(charms, radius, phase).placed({ at: [0, y, 0] })),
    ...(silk ? [sash(silk, 36, phase).placed({ at: [0, 56, -18] })] : []),
    ...blades,
  );
}

/** Stands for the wearer of an aura that lies on top: what passes behind it is left out. */
export function wearer(height: number): Model {
  const model = new Model();
  model.add(ellipsoid([0, height / 2, 0], [height * 0.16, height * 0.56, height * 0.16]), material('#000'));
  return model;
}
