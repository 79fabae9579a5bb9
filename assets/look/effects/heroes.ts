/** The lights of the heroes: the saint forms that float beside them, and the meteor of a group skill. */
import type { Pen } from '#look/figures/solid/pen';
import { beam, glow, twinkle } from './light';

const FORMS = [
  'M0 -52L6 -40L5 14L14 18L3 22L3 38L-3 38L-3 22L-14 18L-5 14L-6 -40Z',
  'M-4 -36H4V-28C18 -24 16 -6 8 -2C32 8 26 38 0 38C-26 38 -32 8 -8 -2C-16 -6 -18 -24 -4 -28Z',
  'M-24 -40H24V-12H3V40H-3V-12H-24Z',
];

/** The weapon of a bond in light, with a star round it for each grade. */
export function saintForm(pen: Pen, t: number, bond: number, grade: number, colour: string): void {
  glow(pen, [0, 0], 40 + 4 * grade, colour, 0.5 + 0.15 * Math.sin(2 * Math.PI * t));
  beam(pen, FORMS[bond - 1], colour, 2);
  for (let star = 0; star < grade; star++) {
    const angle = (2 * Math.PI * (t + star)) / grade;
    twinkle(pen, [32 * Math.cos(angle), 14 * Math.sin(angle)], 9, colour);
  }
}

/** It falls to the lower right. */
export function meteor(pen: Pen, t: number, radius: number, colour: string): void {
  for (let puff = 9; puff >= 0; puff--) {
    const back = puff && puff - 1 + t;
    const [x, y] = [-0.42 * radius * back, -0.26 * radius * back];
    glow(pen, [x, y], radius * (1.3 - back / 9), colour, 1 - back / 10);
  }
  glow(pen, [0, 0], radius * 0.7, '#fff2b0');
  twinkle(pen, [0, 0], radius, '#ffd25a', 1, (Math.PI / 2) * t);
}
