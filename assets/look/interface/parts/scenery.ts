import { circle, cloud, cut, downward, ellipse, INK, line, move, outward, pair, Sprite } from '../paint';
import { randomFrom } from '../paint/noise';

/** A lotus throne on which a thing is shown. */
export function pedestal(): Sprite {
  const throne = new Sprite(280, 110, 4);
  const finish = { line: 1.4, ink: '#6a2a1c', shadow: [2, 1] } as const;
  const petal = (side: number, w: number, h: number, y: number) => {
    const half = (way: number) => [`${way * w * 0.8} ${-h * 0.3}`, `${way * w * 0.62} ${h * 0.34}`];
    const outline = `M0 ${-h * 0.62}C${half(1).join(' ')} 0 ${h * 0.4}C${half(-1).reverse().join(' ')} 0 ${-h * 0.62}Z`;
    return move(outline, { x: 140 + side * 112, y: y - Math.abs(side) * 10, turn: side * 0.72 });
  };
  throne.fill(ellipse(140, 80, 118, 12), 'rgba(70,40,20,.4)');
  for (const side of [-0.92, 0.92, -0.68, 0.68, -0.42, 0.42, -0.14, 0.14]) {
    throne.solid(petal(side, 30, 56, 62), { ...finish, material: 'pink', bevel: 8, glow: [0.1, -0.1] });
  }
  throne.solid(ellipse(140, 46, 88, 15), { ...finish, material: 'gold', bevel: 7 });
  throne.solid(ellipse(140, 44, 72, 10), { material: 'amber', bevel: 2, line: 0.8, ink: finish.ink, glow: [0.2, 0.1] });
  for (const side of [-0.8, 0.8, -0.54, 0.54, -0.27, 0.27, 0]) {
    throne.solid(petal(side, 32, 50, 76), { ...finish, material: 'pink', bevel: 9, glow: [0.22, -0.06] });
  }
  return throne.solid(ellipse(140, 93, 62, 8), { ...finish, material: 'gold', bevel: 4 });
}

/** A round stage of white stone on a lacquer drum; a figure stands in the middle of the box. */
export function dais(): Sprite {
  const [x, y] = [220, 60];
  const stage = new Sprite(2 * x, 2 * y, [16, 4, 16, 44]);
  const round = (share: number, lower = 0) => ellipse(x, y + lower, x * share, y * share);
  const drum = `M0 ${y}v24A${x} ${y} 0 0 0 ${2 * x} ${y + 24}v-24Z`;
  const gold = { material: 'gold', bevel: 2.5, line: 1.2 } as const;
  return stage
    .fill(round(1, 28), INK, { colour: 'rgba(30,14,6,.6)', blur: 10, drop: 4 })
    .solid(round(1, 28), gold)
    .solid(drum, { material: 'teal', bevel: 4, glow: [0.1, 0] })
    .fill(pair([cloud(170, 130, 16, 1), cloud(92, 120, 14, 1)], x), '#e3b252')
    .fill(round(0.99), downward(0, 2 * y, ['#d9cfb8', '#fbf5e4']))
    .fill(round(0.62), outward(x, y, 0, x * 0.62, ['#d9f3e4', '#8fcdb8']))
    .stroke(round(0.62) + round(0.68) + round(0.3), 1.6, '#c4924c')
    .solid(cut(round(1), round(0.94)), gold);
}

const WINGS = {
  up: {
    far: 'M-4 -2C-14 -30 -34 -46 -58 -54C-46 -34 -34 -12 -14 4Z',
    near: 'M14 -2C14 -32 2 -58 -24 -78C-26 -50 -24 -22 -10 4Z',
    tip: 'M-24 -78L-30 -50L-18 -46L-2 -58Z',
  },
  down: {
    far: 'M-4 0C-20 18 -36 30 -60 34C-44 16 -30 4 -14 -4Z',
    near: 'M14 0C4 26 -16 48 -46 58C-36 34 -24 12 -10 -4Z',
    tip: 'M-46 58L-34 28L-22 34L-20 54Z',
  },
};

/** A crane flying to the right, its body in the middle of the box. */
export function crane(beat: keyof typeof WINGS, scale = 0.54): Sprite {
  const { far, near, tip } = WINGS[beat];
  const [white, black] = ['#fffdf6', '#22303a'];
  const side = Math.round(170 * scale);
  const bird = new Sprite(side, side);
  return bird.moved({ x: side / 2, y: side / 2, scale }, () => {
    bird.fill(far, '#cfe0e2');
    bird.fill('M-34 6C-18 -6 10 -8 26 -2C40 -8 50 -14 62 -14C52 -8 42 2 28 6C8 14 -18 14 -34 6Z', white);
    bird.fill(['M-30 4C-42 4 -50 10 -56 16C-46 14 -36 14 -26 10Z', line('M-30 10L-64 18M-28 12L-60 23', 2)], black);
    bird.fill([near, line('M24 0Q44 -4 60 -14', 4.5)], white).within(near, () => bird.fill(tip, black));
    bird.fill(circle(61, -16.5, 3.4), '#e0402c').fill('M63 -16L82 -17L64 -11Z', '#c79a4a');
  });
}

export function petal(): Sprite {
  return new Sprite(14, 18).fill('M7 1C15 1 15 14 7 17C-1 14 -1 1 7 1Z', outward(7, 4, 0, 14, ['#ffe2e8', '#ffa8bd']));
}

/** A wide bank of cloud, thick in the middle and ragged all round, that can hide the screen. */
export function cloudBank(width = 800, height = 520): Sprite {
  const bank = new Sprite(width, height);
  const random = randomFrom(11);
  const puffs = Array.from({ length: 150 }, () => {
    const [angle, reach] = [random() * 2 * Math.PI, Math.sqrt(random())];
    const radius = height * (0.2 - 0.11 * reach + 0.03 * random());
    return {
      x: width * (0.5 + 0.4 * reach * Math.cos(angle)),
      y: height * (0.5 + 0.33 * reach * Math.sin(angle)),
      radius,
    };
  });
  for (const { x, y, radius } of puffs.sort((a, b) => a.y - b.y)) {
    const shade = outward(x, y + radius * 0.15, radius * 0.6, radius * 1.15, ['#bcd8de66', '#bcd8de00']);
    const light = outward(x, y - radius * 0.1, radius * 0.55, radius, ['#fffdf6', '#f4f9f4cc', '#f4f9f400']);
    bank.fill(circle(x, y, radius * 1.4), shade).fill(circle(x, y, radius * 1.2), light);
  }
  return bank;
}

/** Stands in for a picture that nobody has drawn yet: a small cloud spirit asleep. */
export function standIn(): Sprite {
  const body = [circle(20, 46, 15), circle(38, 34, 20), circle(59, 45, 17), ellipse(40, 52, 26, 12)];
  return new Sprite(80, 80)
    .solid(body, { material: 'white', bevel: 12, ink: '#3d5a66', shadow: [3, 2], glow: [0.14, -0.06] })
    .stroke('M26 43Q30 47 34 43M46 43Q50 47 54 43M37 51Q40 54 43 51', 1.8, '#3d5a66')
    .fill([ellipse(24, 51, 4.5, 2.8), ellipse(56, 51, 4.5, 2.8)], '#f5909a99');
}

/** Lies under a figure on the map. */
export function footShadow(): Sprite {
  const shadow = new Sprite(96, 44);
  return shadow.blended({ filter: 'blur(7px)' }, () => shadow.fill(ellipse(48, 22, 38, 13), '#10202866'));
}
