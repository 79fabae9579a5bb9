import { ALL, begonia, box, downward, inCorners, move, outward, rim, Sprite, type Stops } from '../paint';
import { paper } from './grounds';

/** The gold rail of a window with a square spiral in each corner; the middle is clear. */
export function windowFrame(): Sprite {
  const side = 116;
  const frame = new Sprite(side, side, 12).sliced(36);
  const edge = (inset: number) => begonia(side, side, 9, inset);
  const shade = () => frame.stroke(edge(-3), 9, 'rgba(150,96,40,.9)', { colour: 'rgba(120,70,24,.75)', blur: 16 });
  const spiral = { line: 'M19.5 0H0V19.5M19.5 0V5.46H5.46V19.5H0', width: 3.2, sharp: true };
  return frame
    .within(edge(2), shade)
    .within(edge(2), shade)
    .stroke(edge(13), 1, '#c4924c')
    .stroke(edge(14), 1, 'rgba(255,252,236,.8)')
    .solid(rim(side, side, 9, 6, 7), { material: 'gold', bevel: 3, line: 1.6, shadow: [7, 3], glow: [0.06, -0.1] })
    .solid(inCorners(move(spiral, { x: 9.5, y: 9.5 }), side, side), {
      material: 'gold',
      bevel: 1.7,
      line: 1.2,
      ink: '#7a461c',
      shadow: [2, 1],
    });
}

/** The window frame with its paper. */
export function panel(width: number, height: number): Sprite {
  const sheet = begonia(width, height, 10, 1);
  const light: Stops = [
    [0, 'rgba(255,252,240,.65)'],
    [0.7, 'rgba(255,250,232,.1)'],
    [1, 'rgba(214,170,104,.22)'],
  ];
  const sprite = new Sprite(width, height, 12).sliced(36);
  // The finest grain would not survive stretching, and it would triple the file.
  return sprite
    .blended({ filter: 'blur(3px)' }, () => sprite.fill(begonia(width, height, 10, 4), paper().tiled))
    .fill(sheet, outward(width / 2, height * 0.42, 0, Math.max(width, height) * 0.62, light))
    .put(windowFrame(), 0, 0, width, height);
}

const CARDS = {
  light: { face: ['#fffaec', '#f8ebcb'], line: '#cda468', shine: 'rgba(255,255,255,.95)' },
  deep: { face: ['#e2cb9b', '#ecdab0'], line: '#b98f55', shine: 'rgba(255,248,225,.45)' },
};

/** A list row when light, a well for cells or rules when deep. */
export function card(tone: keyof typeof CARDS): Sprite {
  const side = 62;
  const { face, line, shine } = CARDS[tone];
  const edge = (inset: number) => begonia(side, side, 5, inset);
  const sprite = new Sprite(side, side, 5)
    .sliced(17)
    .fill(edge(0), face[0], { colour: 'rgba(110,66,26,.42)', blur: 4, drop: 2 })
    .fill(edge(0), downward(0, side, face))
    .stroke(edge(0), 1.4, line)
    .stroke(edge(1.4), 1, shine);
  return tone === 'light' ? sprite.stroke(edge(4), 1, 'rgba(205,164,104,.45)') : sprite;
}

/** A dark see-through plate for words over a picture. */
export function darkPlate(): Sprite {
  const edge = begonia(58, 34, 6);
  return new Sprite(58, 34, 3)
    .sliced(13)
    .fill(edge, downward(0, 34, ['rgba(9,32,41,.8)', 'rgba(16,52,60,.62)']))
    .stroke(edge, 2.2, 'rgba(20,12,8,.65)')
    .stroke(edge, 1.1, downward(-3, 37, ['#f1d48a', '#a8742f']));
}

/** A gold rim for any picture. */
export function pictureFrame(): Sprite {
  const side = 78;
  const frame = new Sprite(side, side, 6).sliced(22);
  const shade = { colour: 'rgba(20,10,4,.8)', blur: 10 };
  return frame
    .within(begonia(side, side, 8, 1), () => frame.stroke(begonia(side, side, 8, -4), 8, 'rgba(40,20,8,.8)', shade))
    .solid(rim(side, side, 8, 4), { material: 'gold', bevel: 2, line: 1.4, shadow: [2, 1] });
}

/** The sunken ground of a field to type in. */
export function field(): Sprite {
  const [width, height] = [64, 48];
  const edge = begonia(width, height, 6);
  const well = new Sprite(width, height, 3).sliced(18);
  const shade = { colour: 'rgba(110,62,20,.75)', blur: 7, drop: 2 };
  return well
    .fill(move(edge, { y: 1.5 }), 'rgba(255,252,240,.95)')
    .fill(edge, downward(0, height, ['#dcc493', '#efe0ba']))
    .within(edge, () => well.stroke(begonia(width, height, 6, -2.5), 4, '#8a5a2a', shade))
    .stroke(edge, 1.5, '#a9763a');
}

/** The ground of one row of figures. */
export function strip(): Sprite {
  return new Sprite(36, 36).sliced(8).fill(box(0, 0, 36, 36, 5), 'rgba(214,178,112,.42)');
}

/** A small red label, as for a chat channel. */
export function tag(): Sprite {
  const edge = box(0, 0, 44, 24, 5);
  const label = new Sprite(44, 24, 1).sliced(8);
  return label.within(edge, () => label.fill(ALL, downward(0, 24, ['#e05a3e', '#b02f22']))).stroke(edge, 1, '#6a1110');
}
