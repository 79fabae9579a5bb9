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
  return new Sprite(330, 330, 6)
    .solid('M165 0L219 76L191 68L195 100L135 100L139 68L111 76Z', { material: 'gold', bevel: 6, shadow: [5, 4] })
    .solid('M165 15L200 63L181 58L184 100L146 100L149 58L130 63Z', { material, bevel: 12, faceted: true })
    .solid(circle(165, 165, 90), { material: 'gold', bevel: 10, shadow: [6, 4] })
    .solid(circle(165, 165, 78), { material, bevel: 34 });
}
