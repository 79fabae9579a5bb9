/** Faces of four-legged animals, painted flat for a head of radius 10. */
import { blend, shadeOf } from '../solid/colour';
import { Decal } from '../solid/Decal';
import { fill, inside, onBothSides, oval, type Pen, path, radial, shifted, stroke, vertical } from '../solid/pen';
import { remembered } from '../solid/scalar';
import type { Mood } from './motion';

export const MUZZLE_REACH = 14;
const LINE = '#2a1620';

/** The figure's left half of each marking. */
const MARKINGS = {
  cheeks: 'M 0 -3 Q 5 -1.6 9.8 -2.2 Q 8 -8.6 3 -9.8 L 0 -10.2 Z',
  brows: 'M 3 4.4 Q 5.4 6.4 7.8 4.6 Q 5.4 5 3 4.4 Z',
  flame: 'M 0 9.4 Q 1.8 6.6 0 4 Z',
  liner: 'M 7.6 3.6 Q 10.4 5.4 12.4 8 Q 9 5.6 7.2 4.6 Z',
  blush: 'M 6.4 -3.4 Q 8.4 -2 10.2 -3.6 Q 8.4 -6 6.4 -3.4 Z',
  eyePatches: 'M 2.4 2.6 Q 5 5 7.8 2.2 Q 9.6 -2.4 6.6 -3.6 Q 2.6 -3.6 2.4 2.6 Z',
  tiger: `M 0 9.6 H 2.8 V 8.6 H .6 V 7.6 H 2.2 V 6.6 H .6 V 5.6 H 2.9 V 4.5 H 0 Z M 9.6 2.6 Q 12.5 2 13.5 .5 Q 11.8 .9 9.8 1.4 Z
    M 9.8 -1 Q 12.6 -1.8 13.5 -3.4 Q 11.6 -2.6 9.8 -2.2 Z M 6 8.6 Q 8.6 8 10 6.2 Q 8 6.8 5.6 7.4 Z`,
};

const EYES = {
  angry: { x: 4.8, y: 1, width: 2.35, height: 2.2 },
  cute: { x: 5.2, y: 0.1, width: 3, height: 3.7 },
  small: { x: 4.8, y: 0.1, width: 2.1, height: 2.6 },
};

export interface Muzzle {
  eye: string;
  eyes: keyof typeof EYES;
  slit?: boolean;
  glow?: string;
  fangs?: boolean;
  /** The colour of each marking, painted in this order. */
  markings?: Partial<Record<keyof typeof MARKINGS, string>>;
}

export const muzzleDecal = remembered((muzzle: Muzzle, mood: Mood) =>
  Decal.centred(768, MUZZLE_REACH, (pen) => {
    for (const [marking, colour] of Object.entries(muzzle.markings ?? {})) {
      onBothSides(pen, () => fill(pen, MARKINGS[marking as keyof typeof MARKINGS], colour));
    }
    onBothSides(pen, (side) => shifted(pen, EYES[muzzle.eyes], () => drawEye(pen, muzzle, mood, side)));
    shifted(pen, { y: muzzle.eyes === 'angry' ? -6.6 : -6.1 }, () => drawMouth(pen, muzzle, mood));
  }),
);

function drawEye(pen: Pen, { eye, eyes, slit, glow, markings }: Muzzle, mood: Mood, side: number): void {
  if (mood === 'hurt' || mood === 'out') {
    const shut = mood === 'hurt' ? 'M 2.2 1.8 L -1.8 0 L 2 -1.6' : 'M -1.8 -1.8 L 1.8 1.8 M -1.8 1.8 L 1.8 -1.8';
    stroke(pen, shut, markings?.eyePatches ? '#fff' : LINE, 0.95);
    return;
  }
  const { width: w, height: h } = EYES[eyes];
  const angry = eyes === 'angry';
  const [corner, frown] = angry ? [-0.6, -1.1] : [-0.2, 0];
  const opening = path`M ${-w} ${corner} Q ${-w * 0.5} ${h + frown} ${w * 0.35} ${h} Q ${w * 1.05} ${h * 0.8} ${w * 1.05} .2
    Q ${w * 0.9} ${-h} 0 ${-h} Q ${-w * 0.9} ${-h * 0.95} ${-w} ${corner} Z`;
  if (glow) fill(pen, oval(0, 0, w * 2.1), radial(pen, 0, 0, w * 2.1, [0, glow, 0.9], [1, glow, 0]));
  inside(pen, opening, () => {
    fill(pen, opening, vertical(pen, h, -h, [0, shadeOf(eye)], [0.5, eye], [1, blend(eye, '#ffffd9', 0.6)]));
    fill(pen, oval(-0.15, 0, w * (slit ? 0.22 : 0.56), h * (slit ? 0.85 : 0.62)), '#1d1220');
    fill(
      pen,
      `${oval(-side * w * 0.32, h * 0.38, w * 0.3, h * 0.24)} ${oval(side * w * 0.3, -h * 0.42, w * 0.13)}`,
      '#fff',
    );
  });
  stroke(pen, opening, LINE, angry ? 0.55 : 0.32);
  const outer = angry
    ? path`${w * 1.2} ${h * 0.85} ${w * 1.5} ${h * 0.9}`
    : path`${w * 1.05} ${h * 0.85} ${w * 1.1} .4`;
  const lid = path`M ${-w * 1.1} ${corner} Q ${-w * 0.5} ${h + frown + 0.3} ${w * 0.4} ${h + 0.3}`;
  stroke(pen, `${lid} Q ${outer}`, LINE, angry ? 0.95 : 0.7);
}

function drawMouth(pen: Pen, { fangs }: Muzzle, mood: Mood): void {
  if (mood === 'roaring' || mood === 'hurt') fill(pen, 'M -3 1 Q 0 2 3 1 Q 2.6 -3 0 -3 Q -2.6 -3 -3 1', '#7c2430');
  else stroke(pen, 'M -2.8 .3 Q -1.4 -.9 0 .2 Q 1.4 -.9 2.8 .3', '#4a2028', 0.45);
  if (!fangs) return;
  onBothSides(pen, () => {
    fill(pen, 'M 1.5 .2 L 2.5 .3 L 2 -2.2 Z', '#fff');
    stroke(pen, 'M 1.5 .2 L 2.5 .3 L 2 -2.2 Z', '#4a2028', 0.22);
  });
}
