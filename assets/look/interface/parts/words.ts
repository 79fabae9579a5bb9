import {
  ALL,
  begonia,
  box,
  circle,
  cloud,
  curl,
  downward,
  faint,
  type Lettering,
  type MaterialName,
  move,
  outward,
  pair,
  ruyi,
  type Shadow,
  Sprite,
  type Stops,
  sideways,
  star,
  titleLetters,
} from '../paint';
import { MEDAL_TONES, type MedalTone } from './medallions';

/** Letters that must be read over anything: their colours from top to foot, and their edge. */
export const INKS = {
  gold: { colour: ['#ffffff', '#fff0b8', '#ffc03c'], edge: '#5a1408' },
  fire: { colour: ['#fffbe0', '#ffd25c', '#f5701e'], edge: '#5a0f08' },
  red: { colour: ['#ffe4d4', '#ff6a4c', '#d6221e'], edge: '#40080a' },
  green: { colour: ['#f6ffe0', '#9bf06a', '#2fae3c'], edge: '#0c3316' },
  blue: { colour: ['#f4fdff', '#8fd8ff', '#3a8ee8'], edge: '#0c2058' },
  purple: { colour: ['#fff4ff', '#dca8ff', '#9a52e0'], edge: '#2a0d54' },
  white: { colour: ['#ffffff', '#fffaf0', '#e4dcc8'], edge: '#2b1408' },
  grey: { colour: ['#f4f8fa', '#c2d0d6', '#8496a0'], edge: '#1d2730' },
} satisfies Record<string, { colour: Stops; edge: string }>;

export type Ink = keyof typeof INKS;

export function inked(ink: Ink, face: Lettering['face'], size: number): Lettering {
  return { face, size, colour: INKS[ink].colour, edge: [INKS[ink].edge, 1 + size * 0.045], align: 'center' };
}

export function widthOf(text: string, style: Lettering): number {
  return Math.ceil(new Sprite(1, 1).measure(text, style));
}

/** A word in brush letters, as it rises over a fighter or heads a result. */
export function word(text: string, ink: Ink, size = 44): Sprite {
  const style = inked(ink, 'brush', size);
  const sprite = new Sprite(widthOf(text, style), Math.round(size * 1.1), Math.ceil(size * 0.2));
  const shadow = { colour: 'rgba(20,8,4,.6)', blur: size * 0.08, drop: size * 0.05 };
  return sprite.text(text, sprite.width / 2, sprite.height / 2, style, shadow);
}

/** Lines of verse in pale brush letters, over a picture. */
export function verse(lines: string[], size = 30): Sprite {
  const style = inked('white', 'brush', size);
  const pitch = Math.round(size * 1.4);
  const sprite = new Sprite(Math.max(...lines.map((text) => widthOf(text, style))), pitch * lines.length, 4);
  for (const [row, text] of lines.entries()) sprite.text(text, sprite.width / 2, (row + 0.5) * pitch, style);
  return sprite;
}

/** A band of colour that fades at both ends, behind a caption. */
export function swash(tone: MedalTone, width = 400, height = 90): Sprite {
  const [light, middle, deep] = MEDAL_TONES[tone];
  const band = new Sprite(width, height);
  const clouds = pair(cloud(width * 0.2, height * 0.6, height * 0.34, 1), width / 2);
  return band
    .fill(box(0, 4, width, height - 8), downward(0, height, [deep, middle, deep]))
    .fill(clouds, faint(light, 0.4))
    .fill([box(0, 3, width, 2), box(0, height - 5, width, 2)], '#f3cf7c')
    .blended({ mode: 'destination-in' }, () =>
      band.fill(ALL, sideways(0, width, ['#0000', '#000e', '#000e', '#000e', '#0000'])),
    );
}

/** A title worn over the head: its words on a band between two wings of cloud. */
export function wornTitle(text: string, tone: MedalTone, metal: MaterialName): Sprite {
  const style = titleLetters(26, tone === 'red' ? 'red' : 'teal');
  const [width, height] = [widthOf(text, style) + 84, 44];
  const [, middle, deep] = MEDAL_TONES[tone];
  const wing = 'M34 14C22 16 10 12 2 4C2 14 6 20 12 23C8 24 6 24 4 24C8 31 14 33 20 33C20 37 28 40 34 38Z';
  const finish = { material: metal, line: 1.2, shadow: [2, 1] } as const;
  const plate = (inset: number) => move(begonia(width - 56, 34, 5, inset), { x: 28, y: 8 });
  return new Sprite(width, height, 6)
    .solid(pair(wing, width / 2), { ...finish, bevel: 4 })
    .solid(ruyi(width / 2, 6, 18, 2.6), { ...finish, bevel: 1.3 })
    .solid(plate(0), { ...finish, bevel: 1.5 })
    .fill(plate(2.4), downward(8, 42, [middle, deep]))
    .text(text, width / 2, 25, style);
}

/** A character on a gem, as the grade of a pet or a place in a ranking. */
export function emblem(sign: string, material: MaterialName, size = 52): Sprite {
  const r = size / 2;
  return new Sprite(size, size, 6)
    .solid(star(r, r, r, r * 0.84, 8), { material: 'gold', bevel: size * 0.06, shadow: [3, 2] })
    .solid(circle(r, r, r * 0.72), { material, bevel: size * 0.2, rise: 0.6, line: 1 })
    .text(sign, r, r - size * 0.02, inked('white', 'serif', Math.round(size * 0.48)));
}

/** The game's name in gilt brush over a sun and clouds, with its motto below. */
export function logo(name: string, motto: string): Sprite {
  const [width, height] = [520, 260];
  const sprite = new Sprite(width, height, 10);
  const letters: Lettering = { face: 'brush', size: 124, colour: ['#ffffff', '#ffeaa6', '#f5ae3c'], align: 'center' };
  const gold = { material: 'gold', bevel: 2.4, line: 1.6, shadow: [4, 2] } as const;
  const puffs = [
    circle(158, 184, 29),
    circle(114, 192, 22),
    circle(196, 198, 18),
    'M16 200Q60 204 92 188L200 216H100Q44 216 16 200Z',
  ];
  const eachLetter = (style: Lettering, shadow?: Shadow) => {
    for (const [index, letter] of [...name].entries()) {
      const x = width / 2 + (index - ([...name].length - 1) / 2) * 116;
      sprite.text(letter, x, index % 2 ? 122 : 106, style, shadow);
    }
  };
  sprite
    .fill(ALL, outward(260, 120, 70, 140, ['#fff2c8b0', '#fff2c800']))
    .solid(circle(260, 114, 106), gold)
    .fill(circle(260, 114, 100), outward(260, 80, 10, 140, ['#ea5b43', '#9c241d']))
    .stroke(circle(260, 114, 93), 1.2, '#f3cf7c99')
    .solid(pair(puffs, 260), { material: 'white', bevel: 12, line: 2, ink: '#c4924c', shadow: [4, 2] })
    .fill(pair([curl(158, 186, 17, 2.6, 1.3, 3, 1.6), curl(114, 194, 12, 2.6, 1.2, 2.6, 1.4)], 260), '#54a79d');
  eachLetter({ ...letters, edge: ['#e3b252', 10] }, { colour: 'rgba(7,24,32,.7)', blur: 8, drop: 5 });
  eachLetter({ ...letters, edge: ['#0e323c', 7.5] });
  return sprite.centre(swash('teal', 400, 44), 260, 232).text(motto, 260, 232, { ...titleLetters(26), spacing: 4 });
}
