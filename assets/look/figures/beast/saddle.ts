/*
 * Bends a flat grid into an arch over an animal's back and adds it to the model as embroidered
 * fabric. `surface` supplies the shape together with cloth coordinates, and `placement` then moves
 * the finished mesh.
 */
import { cloth } from '../person/cloth';
import type { Model } from '../solid/Model';
import { grid, placed } from '../solid/mesh';
import { lerp } from '../solid/scalar';
import type { Placement } from '../solid/vector';

export interface Saddlecloth {
  colour: string;
  hem: string;
}

/** Lays an embroidered cloth over a back of this radius, whose middle is at `placement`. */
export function addSaddlecloth(model: Model, colours: Saddlecloth, radius: number, placement: Placement): void {
  const [width, length] = [32, 15];
  const surface = (u: number, v: number) => {
    // 1.75 radians is about 100 degrees, so both sides hang just past the widest part of the back.
    const angle = lerp(-1.75, 1.75, u);
    const out = radius * (1.1 + 0.02 * Math.cos(angle * 9));
    const point = [Math.sin(angle) * out, Math.cos(angle) * out * 0.98 - 0.4, (v - 0.5) * length];
    // The last two values are distances to the nearest edge, zero at the hem.
    return [...point, v * length, Math.min(u, 1 - u) * width, Math.min(v, 1 - v) * length];
  };
  const embroidery = { motif: 'cloud', colour: '#f0c050', size: 5, rows: 2 } as const;
  const fabric = cloth({ ...colours, trim: '#f0c050', line: '#fff0b8', trimWidth: 1.7, embroidery }, width / 2);
  model.add(placed(grid(30, 14, surface, { flip: true }), placement), fabric, undefined, 1.2);
}
