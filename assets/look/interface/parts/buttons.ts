/*
 * Draws buttons, their signs and small arrows as sprites, from outlines, materials and tables of
 * tones and sizes. `button` works from back to front: a dark backing, then gradients and curls
 * within the outline, then the seam and a metal rim. The round and step buttons lay a raised sign
 * over a raised body. Later layers go over earlier ones, so the order of calls matters.
 */
import {
  ALL,
  begonia,
  box,
  circle,
  cloud,
  downward,
  faint,
  INK,
  line,
  type MaterialName,
  move,
  outward,
  type Paint,
  rim,
  ring,
  type Shape,
  Sprite,
} from '../paint';

/**
 * `body` runs from top to foot and needs four colours. `shine` and `seam` go through `faint`, so
 * they must be written as #rrggbb.
 */
export const BUTTON_TONES = {
  amber: { body: ['#ffe795', '#fbc04f', '#ee9422', '#d8761a'], shine: '#fff6c8', seam: '#8f4a12' },
  jade: { body: ['#b4efd6', '#62c6ad', '#2f9c8b', '#1f7f76'], shine: '#e9fff2', seam: '#0f4f4c' },
  red: { body: ['#ffa183', '#ea5b43', '#c53428', '#a3231e'], shine: '#ffe3d0', seam: '#641111' },
  paper: { body: ['#fffdf2', '#f8ecca', '#ead3a0', '#dfc288'], shine: '#ffffff', seam: '#8f4a12' },
  off: { body: ['#d9d3c4', '#bdb5a4', '#a1998a', '#928a7c'], shine: '#f2efe6', seam: '#463e32' },
};

export const BUTTON_SIZES = {
  l: { width: 236, height: 76, corner: 10, wide: 4 },
  m: { width: 176, height: 62, corner: 9, wide: 4 },
  s: { width: 120, height: 46, corner: 7, wide: 3 },
};

export type ButtonTone = keyof typeof BUTTON_TONES;
export type ButtonSize = keyof typeof BUTTON_SIZES;

export function button(tone: ButtonTone, size: ButtonSize, pressed = false): Sprite {
  const { width, height, corner, wide } = BUTTON_SIZES[size];
  const { body, shine, seam } = BUTTON_TONES[tone];
  const sprite = new Sprite(width, height, 10).sliced(Math.round(height * 0.9), 0);
  const edge = (inset: number, scoop = corner) => begonia(width, height, scoop, inset);
  const face = height - 2 * wide;
  const light = (opacity: number) => faint(shine, opacity);
  const bellyLight: Paint = (pen) => {
    // Squashes the round light to an ellipse centred just below the face: for l at y 4 + 68 * 1.05
    // = 75.4, reaching 118 to each side but only 118 * 0.42 = 49.6 upwards.
    pen.transform(1, 0, 0, 0.42, width / 2, wide + face * 1.05);
    return outward(0, 0, 0, width / 2, [light(0.55), light(0)])(pen);
  };
  const curls = [
    cloud(height * 0.36, height * 0.66, height * 0.3, 1),
    cloud(width - height * 0.36, height * 0.66, height * 0.3, -1),
  ];

  if (!pressed) sprite.fill(edge(0), INK, { colour: 'rgba(52,22,6,.55)', blur: 6, drop: 4 });
  sprite.within(edge(wide - 1, corner - 1), () => {
    // The bare colours at the ends fall at 0 / 3 and 3 / 3, so only the middle two need places.
    sprite.fill(ALL, downward(wide, wide + face, [body[0], [0.38, body[1]], [0.78, body[2]], body[3]]));
    sprite.fill(ALL, bellyLight);
    if (size !== 's') sprite.fill(curls, light(tone === 'off' ? 0.25 : 0.6));
    sprite.fill(ALL, downward(wide, wide + face * 0.4, [light(0.95), [0.1, light(0.55)], [0.5, light(0.2)], light(0)]));
    sprite.stroke(edge(wide + 2.2, corner - 1.5), 1.5, light(0.75));
    // Leaves only this callback; the seam and rim below are still drawn.
    if (!pressed) return;
    sprite.fill(ALL, 'rgba(90,34,4,.26)');
    // For m this line is centred at inset 1 and is 4 wide, so it ends at inset 3, where the
    // outline given to `within` runs; its blur carries the dark further in.
    sprite.stroke(edge(wide - 3), 4, 'rgba(80,30,6,.9)', { colour: 'rgba(60,20,2,.9)', blur: 9 });
  });
  // The seam has the inset and corner that `rim` takes for its inner outline by default, so it
  // follows the rim's inner edge; change them together.
  return sprite.stroke(edge(wide, corner - 1.5), 1.4, faint(seam, 0.85)).solid(rim(width, height, corner, wide), {
    ...(tone === 'off' ? { material: 'silver', ink: '#5b5346' } : { material: 'gold' }),
    bevel: wide / 2,
    glow: pressed ? [-0.12, -0.16] : [0.08, -0.1],
  });
}

/** Lies under a button that is urgent. */
export function buttonGlow(): Sprite {
  // Filled twice because overlaid glows build up: two layers at half opacity give 0.75.
  const [edge, glow] = [begonia(120, 76, 9, 3), { colour: '#ffce50', blur: 22 }];
  return new Sprite(120, 76, 28).sliced(30).fill(edge, glow.colour, glow).fill(edge, glow.colour, glow);
}

/** Signs for a round button of radius 24 about the origin. */
const SIGNS = {
  close: { material: 'red', sign: line('M-7.7 -7.7L7.7 7.7M7.7 -7.7L-7.7 7.7', 5.8) },
  plus: { material: 'jade', sign: line('M-9.2 0H9.2M0 -9.2V9.2', 5.8) },
  minus: { material: 'jade', sign: line('M-9.2 0H9.2', 5.8) },
  back: { material: 'teal', sign: line('M1.5 -8.8L-7.3 0L1.5 8.8M-6 0H9.6', 5.8) },
  help: { material: 'teal', sign: [line('M-6 -5.5C-6 -13 7 -13 6.4 -5.4C6 -1 0 -1.5 0 3', 4.6), circle(0, 10.4, 2.9)] },
} satisfies Record<string, { material: MaterialName; sign: Shape }>;

/**
 * A radius of 36 scales the sign by 1.5, its line width included. From radius 12 up the gold ring
 * is at least 3 wide and so covers the edge of the body, which is inset by 3.
 */
export function roundButton(kind: keyof typeof SIGNS, radius = 24): Sprite {
  const { material, sign } = SIGNS[kind];
  const disc = (inset: number) => circle(radius, radius, radius - inset);
  return new Sprite(2 * radius, 2 * radius, 8)
    .fill(disc(0), INK, { colour: 'rgba(30,10,4,.6)', blur: 6, drop: 3 })
    .solid(disc(3), { material, bevel: radius * 0.7, rise: 0.5, line: 0, glow: [0.06, -0.1] })
    .solid(ring(radius, radius, radius, radius - Math.min(4.5, radius / 4)), {
      material: 'gold',
      bevel: 2.4,
      line: 1.4,
    })
    .solid(move(sign, { x: radius, y: radius, scale: radius / 24 }), {
      material: 'paper',
      bevel: 1.6,
      line: 1.4,
      ink: kind === 'close' ? '#6a1110' : '#0d3a3d',
      shadow: [2, 1],
    });
}

export function stepButton(kind: 'minus' | 'plus'): Sprite {
  // Both bars centre on 22, 22, the middle of the square; a minus gets an empty list, which draws
  // nothing.
  const sign = [box(11, 19, 22, 6), kind === 'plus' ? box(19, 11, 6, 22) : []];
  return new Sprite(44, 44, 6)
    .solid(begonia(44, 44, 6), { material: 'amber', bevel: 4, line: 1.6, shadow: [4, 2] })
    .solid(sign, { material: 'paper', bevel: 1.5, ink: '#7c3408' });
}

/** Points right. */
export function arrow(): Sprite {
  const gold = { material: 'gold', bevel: 7, faceted: true, line: 1.6, shadow: [4, 2] } as const;
  return new Sprite(30, 44, 6).solid('M2 2L28 22L2 42L9 22Z', gold);
}

/** Beside a figure that would grow or shrink. */
export function trendArrow(way: 'up' | 'down'): Sprite {
  const up = 'M6 19V10H1L10 1L19 10H14V19Z';
  const finish = { bevel: 2.5, line: 0.8, glow: [0.08, -0.1] } as const;
  const sprite = new Sprite(20, 20, 2);
  if (way === 'up') return sprite.solid(up, { ...finish, material: 'green', ink: '#0d5a14' });
  // A half turn about the origin sends the tip from 10, 1 to -10, -1; the shift by 20 brings it to
  // 10, 19.
  return sprite.solid(move(up, { x: 20, y: 20, turn: Math.PI }), { ...finish, material: 'red', ink: '#6a1110' });
}
