/*
 * Draws a wheel as three square sprites that lie on one another. `face` lays down the wedges with
 * their ornaments, then the spokes over the seams, then the shading and a gold ring, so the order
 * of these steps decides what stays visible. `wheel` adds the rim and the hub and scales all three
 * by the same factor, which keeps them fitting together.
 */
import {
  ALL,
  around,
  circle,
  cloud,
  faint,
  type MaterialName,
  move,
  outward,
  placed,
  polygon,
  ring,
  Sprite,
  spriteFiles,
} from '#look/interface/paint/index';
import { MATERIALS } from '#look/interface/paint/materials';
import { MIDDLE, SIDE, wheelHub, wheelRim } from '#look/interface/parts/wheel';
import { maker } from './Work';

interface Wheel {
  /** Taken in turn. */
  wedges?: readonly MaterialName[];
  rim?: MaterialName;
  size?: number;
}

function face(slots: number, wedges: readonly MaterialName[]): Sprite {
  const disc = new Sprite(SIDE, SIDE);
  // Only the odd ones of 2 × slots points are kept, as they lie half a slot away from a slot's
  // centre. With 8 slots, 16 points leave 8 edges; slot 0 lies between edge 7, reached by
  // `at(-1)`, and edge 0.
  const edges = around(MIDDLE, MIDDLE, 2 * slots, () => SIDE).filter((_, index) => index % 2);
  disc.within(circle(MIDDLE, MIDDLE, 270), () => {
    // With two materials and 9 slots, slot 8 would repeat the first one beside slot 0 and becomes
    // jade; with 8 slots, slot 7 takes the second material as usual.
    for (const [slot, edge] of edges.entries()) {
      // The last wedge must not meet its own colour.
      const material = slot === slots - 1 && slot % wedges.length === 0 ? 'jade' : wedges[slot % wedges.length];
      const [deep, , body, light] = placed(MATERIALS[material].stops).map(([, colour]) => colour);
      const ornament = move(cloud(0, -244, Math.min(30, 260 / slots), 1), {
        x: MIDDLE,
        y: MIDDLE,
        turn: (2 * Math.PI * slot) / slots,
      });
      disc.fill(
        polygon([[MIDDLE, MIDDLE], edges.at(slot - 1)!, edge]),
        outward(MIDDLE, MIDDLE, 90, 270, [body, light, body]),
      );
      disc.fill(ornament, faint(deep, 0.2));
    }
    const spokes = edges.map(([x, y]) => `M${MIDDLE} ${MIDDLE}L${x} ${y}`).join('');
    disc.stroke(spokes, 6, '#8a4f1a').stroke(spokes, 3.5, '#f7d784');
    disc.fill(ALL, outward(MIDDLE, MIDDLE, 244, 270, ['#3a1c0c00', '#3a1c0c70']));
  });
  return disc.solid(ring(MIDDLE, MIDDLE, 116, 110), { material: 'gold', bevel: 3 });
}

/** The face, whose first slot is at the top, with "-rim" and "-hub" (the pointer). All three share their middle. */
export const wheel = maker(
  (path, slots: number, { wedges = ['amber', 'paper'], rim = 'red', size = SIDE }: Wheel = {}) => {
    // With two slots both edges would lie on one line with the middle, and a wedge would have no
    // area.
    if (slots < 3) throw new Error('a wheel has three slots or more');
    const parts = { '': face(slots, wedges), '-rim': wheelRim(slots, rim), '-hub': wheelHub(rim) };
    return Object.entries(parts).map(([ending, part]) => {
      const side = Math.round((part.width * size) / SIDE);
      return spriteFiles(path + ending, new Sprite(side, side, part.overhang).put(part, 0, 0, side, side), {
        scale: 1.25,
      });
    });
  },
);
