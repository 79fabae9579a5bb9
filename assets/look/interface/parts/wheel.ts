import { around, circle, type MaterialName, ring, Sprite } from '../paint';

export const SIDE = 600;
export const MIDDLE = SIDE / 2;

export function wheelRim(slots: number, material: MaterialName): Sprite {
  const rim = new Sprite(SIDE, SIDE, 12)
    .solid(ring(MIDDLE, MIDDLE, 298, 262), { material, bevel: 14, shadow: [8, 4] })
    .solid(ring(MIDDLE, MIDDLE, 300, 292), { material: 'gold', bevel: 4 })
    .solid(ring(MIDDLE, MIDDLE, 266, 258), { material: 'gold', bevel: 4 });
  const studs = around(MIDDLE, MIDDLE, 2 * slots, () => 279).map(([x, y]) => circle(x, y, 8));
  return rim.solid(studs, { material: 'gold', bevel: 8 });
}

/** The hub, with the pointer on top. */
export function wheelHub(material: MaterialName): Sprite {
  return new Sprite(290, 290, 6)
    .solid('M145 0L175 72L115 72Z', { material: 'gold', bevel: 12, faceted: true, shadow: [4, 3] })
    .solid(circle(145, 145, 90), { material: 'gold', bevel: 10, shadow: [6, 4] })
    .solid(circle(145, 145, 78), { material, bevel: 34 });
}
