/*
 * Makes two kinds of vapour, falling water with spray and a heaped cloud, as props without a foot.
 * Both add soft cloud balls at seeded random places. The waterfall's seed is fixed, so its spray
 * changes only with its size, while a cloud takes its seed from the caller.
 */
import { WHITE } from '../geometry/colour';
import { Mesh } from '../geometry/Mesh';
import { add, jitter, seededRandom, TAU, times, type Vec3 } from '../geometry/math';
import type { Model } from './Model';

export function waterfall({ width = 120, height = 160 }): Model {
  const mesh = new Mesh();
  const random = seededRandom(3);
  const brink = 0.15;
  const sheet = (u: number, v: number): Vec3 => {
    // The first 0.15 of v carries the water forward to the brink, and the rest drops it. At v 1
    // the height is -4.5, so the sheet ends below ground and its lower edge is hidden.
    const run = Math.min(1, v / brink);
    const fall = Math.max(0, (v - brink) / (1 - brink));
    return [
      (u - 0.5) * width * (1 + 0.08 * fall),
      height + 1.5 - 4 * run * run - (height + 2) * fall,
      105 * run + 10 * fall + 5 * Math.sin(u * 9) - 95,
    ];
  };
  mesh.surface(sheet, WHITE, { steps: [12, 14], material: 'waterfall', pattern: [width, height], facing: [0, 0.3, 1] });
  for (let spray = 0; spray < 34; spray++) {
    const at: Vec3 = [jitter(random, width * 1.14), 2 + random() * 6, 18 + random() * 26];
    mesh.ball(at, [9 + random() * 13, 5 + random() * 7, 8 + random() * 8], 9, '#f6ffff', 'cloud');
  }
  return { mesh, role: 'prop' };
}

export function cloud({ seed = 1 }): Model {
  const mesh = new Mesh();
  const random = seededRandom(seed);
  const billow = (at: Vec3, radius: number, sides: number, rings: number) =>
    mesh.ball(at, [radius * 1.12, radius * 0.82, radius], sides, WHITE, 'cloud', rings);
  const heaps = times(6, (i) => {
    const angle = i * 1.2 + random();
    const reach = i ? 46 + random() * 30 : 0;
    const at: Vec3 = [Math.cos(angle) * reach * 1.6, -reach * 0.22, Math.sin(angle) * reach * 0.8];
    return { at, radius: i ? 34 + random() * 12 : 54 };
  });
  for (const { at, radius } of heaps) billow(at, radius, 14, 8);
  // Smaller puffs go to the heaps in turn, on their upper half only, since up runs from 0.05 to
  // 0.9. The higher a puff sits, the nearer it moves to the heap's axis.
  for (let i = 0; i < 22; i++) {
    const { at, radius } = heaps[i % heaps.length];
    const [angle, up] = [random() * TAU, 0.05 + random() * 0.85];
    const out = Math.sqrt(1 - up * up * 0.9) * radius;
    const offset: Vec3 = [Math.cos(angle) * out * 1.05, up * radius * 0.62, Math.sin(angle) * out * 0.85];
    billow(add(at, offset), radius * (0.34 + random() * 0.24), 10, 6);
  }
  return { mesh, role: 'prop' };
}
