/** A great sword that rides on clouds. */
import { forged, type Weapon } from '../gear/weapons';
import { blob, egg, melt } from '../solid/blob';
import { blend } from '../solid/colour';
import { Model } from '../solid/Model';
import { material } from '../solid/material';
import { placed } from '../solid/mesh';
import { ease, hash, remembered, TAU, times } from '../solid/scalar';
import { mul, rotation, type Vec, ZERO } from '../solid/vector';
import type { Animal, Motion } from './motion';

export interface FlyingSword {
  kind: 'flyingSword';
  size: number;
  sword: Weapon;
  /** Of the clouds' underside. */
  mist: string;
}

const CLOUDS: [at: Vec, radii: Vec][] = [
  [
    [-9, -7.6, -12],
    [17, 8, 15],
  ],
  [
    [10, -8.4, 4],
    [16, 7.5, 16],
  ],
  [
    [-6, -9, 20],
    [14, 6.5, 14],
  ],
  [
    [4, -8.4, -28],
    [12, 6.5, 12],
  ],
  [
    [-16, -9, 6],
    [9, 5, 9],
  ],
];

const cloudMesh = remembered(([width, height, depth]: Vec, seed: number) => {
  const puffs = times(9, (i) => {
    const [angle, size] = [(i / 9) * TAU + seed, 0.55 + 0.45 * hash(i + seed * 7)];
    const at: Vec = [
      Math.cos(angle) * width * 0.68,
      (hash(i * 3 + seed) - 0.35) * height * 0.5,
      Math.sin(angle) * depth * 0.68,
    ];
    return egg(at, [width * 0.4 * size + 1, height * 0.72 * size + 0.6, depth * 0.4 * size + 1]);
  });
  return blob(melt(1.2, ...puffs, egg(ZERO, mul([width, height * 0.86, depth], 0.72))), 1.1, ([x, y, z]) => [
    x,
    y / height,
    z,
  ]);
});

export function flyingSword({ sword, mist }: FlyingSword, { phase, run }: Motion): Animal {
  const model = forged(sword).placed({ at: [0, 0, -30], turn: rotation(Math.PI / 2), scale: 1.5 });
  const vapour = material('#fff', {
    shade: blend('#fff', mist, 0.75),
    ink: blend(mist, [0.2, 0.25, 0.5], 0.55),
    rim: 0.3,
    jump: 1.2,
    threshold: 0.25,
    line: 0.8,
    paint: (dab, _, y) => dab.mix(mist, ease(0.2, -0.9, y)),
  });
  const clouds = new Model();
  CLOUDS.forEach(([[x, y, z], radii], i) => {
    const at: Vec = [x, y + Math.sin(phase + i) * 0.6, z + run * (Math.cos(phase + i) * 2 - 5)];
    clouds.add(placed(cloudMesh(radii, i + 1), { at }), vapour);
  });
  return { head: { at: ZERO, radius: 40 }, model: model.with(clouds), saddle: [0, -2, 0] };
}
