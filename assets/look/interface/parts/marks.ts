import { begonia, box, circle, diamond, type Lettering, line, type MaterialName, Sprite, star } from '../paint';
import { widthOf } from './words';

/** The red dot on whatever wants a look, with a sign in it if one is given. */
export function badge(sign = '', radius = 11): Sprite {
  const red = { material: 'red', bevel: radius * 0.8, line: 1.6, ink: '#fff2d8', shadow: [3, 1.5] } as const;
  const letters: Lettering = { face: 'serif', size: 16, colour: '#fff', edge: ['#8e1410', 1], align: 'center' };
  return new Sprite(2 * radius, 2 * radius, 4)
    .solid(circle(radius, radius, radius), { ...red, glow: [0.08, -0.06] })
    .text(sign, radius, radius - 0.5, letters);
}

function facets(material: MaterialName, size: number) {
  const ink = material === 'silver' ? '#4a4440' : '#5a2206';
  return { material, bevel: size * 0.24, faceted: true, line: 1.3, ink, shadow: [2, 1], glow: [0.16, 0] } as const;
}

export function starMark(material: MaterialName, size = 26): Sprite {
  return new Sprite(size, size, 3).solid(star(size / 2, size * 0.53, size * 0.52, size * 0.25), facets(material, size));
}

export function gemMark(material: MaterialName, size = 26): Sprite {
  return new Sprite(size, size, 3).solid(diamond(size / 2, size / 2, size * 0.48), facets(material, size));
}

export function lock(): Sprite {
  return new Sprite(36, 40, 5)
    .solid(line('M9 20V12C9 0 27 0 27 12V20', 5), { material: 'silver', bevel: 2.5, shadow: [3, 1.5] })
    .solid(box(2, 16, 32, 23, 5), { material: 'gold', bevel: 5, shadow: [3, 1.5], glow: [0.12, -0.12] })
    .fill([circle(18, 25, 3.4), box(16.4, 25, 3.2, 9, 1)], '#4a230c');
}

/** The yellow line round the chosen cell; it has the cell's box. */
export function chosenMark(): Sprite {
  const edge = begonia(64, 64, 8, -4);
  const glow = { colour: '#fff2a0', blur: 10 };
  return new Sprite(64, 64, 18)
    .sliced(22)
    .stroke(edge, 4, '#ffe25a', glow)
    .stroke(edge, 4, '#ffe25a', glow)
    .stroke(edge, 1.4, '#fffdf0');
}

/** A word or two on a small lozenge, as a mark on a cell or a button. */
export function wordMark(word: string, material: MaterialName, size = 17): Sprite {
  const letters: Lettering = {
    face: 'serif',
    size,
    colour: '#fffdf0',
    edge: ['#3a1408', size * 0.09],
    align: 'center',
  };
  const [width, height] = [Math.round(widthOf(word, letters) + size * 0.8), Math.round(size * 1.55)];
  return new Sprite(width, height, 5)
    .solid(begonia(width, height, size * 0.2), { material: 'gold', bevel: 1.5, line: 1.2, shadow: [3, 1.5] })
    .solid(begonia(width, height, size * 0.16, 1.8), { material, bevel: 2.5, line: 0, glow: [0.02, -0.16] })
    .text(word, width / 2, height / 2, letters);
}

/** A word in a red seal, askew, as on something claimed or sold out. */
export function seal(word: string, colour = '#c8321f'): Sprite {
  const [width, height] = [28 * [...word].length + 24, 46];
  const sprite = new Sprite(width, height, 14);
  return sprite.moved({ x: -3, y: width * 0.09, turn: -0.18 }, () => {
    sprite.stroke(begonia(width, height, 5), 3, colour).stroke(begonia(width, height, 4, 4.5), 1, colour);
    sprite.text(word, width / 2, height / 2, { face: 'serif', size: 26, colour, align: 'center' });
  });
}
