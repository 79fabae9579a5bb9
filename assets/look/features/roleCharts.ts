/** The drawings of the role window that no list of icons has. */
import {
  box,
  circle,
  downward,
  faint,
  line,
  move,
  outward,
  pair,
  Sprite,
  sideways,
  star,
} from '#look/interface/paint/index';
import { MEDAL_TONES, type MedalTone } from '#look/interface/parts/medallions';

const GOLD = '#ffe2a0';

/** The eight trigrams between rings of light, to turn slowly behind a figure. */
export function trigramWheel(): Sprite {
  const [sprite, middle] = [new Sprite(440, 440, 8), 220];
  const shine = { colour: '#ffbe4a', blur: 6 };
  // The last two digits of each colour are its opacity, so the light grows from nothing at radius
  // 130 to its strongest at the rim.
  sprite.fill(circle(middle, middle, 214), outward(middle, middle, 130, 214, ['#fff0c000', '#fff0c018', '#ffd87750']));
  for (const [radius, width] of [
    [214, 3],
    [206, 1],
    [162, 1],
    [156, 2],
  ])
    sprite.stroke(circle(middle, middle, radius), width, GOLD, shine);
  // The three low bits of the number choose the bars, which yields all eight combinations once.
  // Number 5, binary 101, has its first and third bars whole and the second broken.
  for (let trigram = 0; trigram < 8; trigram++) {
    const bars = [0, 1, 2].flatMap((bar) => {
      // Coordinates are relative to the centre of the wheel. The bars start at -198, -187 and -176
      // and are 6 high, which keeps them between the rings of radius 206 and 162. Bit 0 is the
      // outermost bar.
      const y = -198 + bar * 11;
      // A broken bar is two pieces of 22 with a gap of 8, so it spans the same 52 as a whole one.
      return (trigram >> bar) & 1 ? [box(-26, y, 52, 6, 1)] : [box(-26, y, 22, 6, 1), box(4, y, 22, 6, 1)];
    });
    // One unit is an eighth of a circle. The stars use half units and so stand midway between
    // neighbouring trigrams.
    const place = (turn: number) => ({ x: middle, y: middle, turn: (turn * Math.PI) / 4 });
    sprite
      .fill(move(bars, place(trigram)), GOLD, shine)
      .fill(move(star(0, -184, 10, 3, 4), place(trigram + 0.5)), GOLD, shine);
  }
  return sprite;
}

/**
 * One side of the body, from neck to crossed legs. It reaches x = 211, one past the axis at 210,
 * so the two halves overlap instead of meeting in a seam.
 */
const HALF_BODY =
  'M211 108H197Q197 130 176 137Q140 143 131 176L108 252Q100 284 80 316Q66 334 80 341Q96 345 112 322Q138 290 147 256' +
  'L158 216Q170 262 161 304Q150 330 112 340Q62 350 52 374Q46 402 92 408Q150 414 211 404Z';

/** A figure in meditation, of glowing jade. */
export function bodyChart(tone: MedalTone): Sprite {
  const [light, middle, deep] = MEDAL_TONES[tone];
  // Everything is centred on x = 210, the value also given to `pair`. Moving the figure means
  // changing all of these together with the path above.
  const body = [pair(HALF_BODY, 210), circle(210, 80, 35), circle(210, 36, 15), box(180, 33, 60, 5, 2)];
  const folds = [
    line('M186 134L210 196L234 134M210 196V296M162 304Q210 320 258 304', 2),
    pair(line('M104 362Q160 356 210 378Q236 392 262 404', 2), 210),
  ];
  // The first fill lays down the glow, the second covers the body with the darker gradient, and
  // the folds come last so that they stay visible.
  return new Sprite(420, 440, 16)
    .fill(body, light, { colour: light, blur: 18 })
    .fill(body, downward(20, 410, [middle, deep]))
    .fill(folds, faint(light, 0.45));
}

/**
 * A strip that is brightest along its middle and fades to full transparency at its upper and lower
 * edges.
 */
export function meridian(): Sprite {
  return new Sprite(64, 12).fill(
    box(0, 0, 64, 12),
    downward(0, 12, ['#ffb02000', '#ffc84890', '#fffbe0', '#ffc84890', '#ffb02000']),
  );
}

/**
 * Both states have the same size and the same discs, so one can replace the other without a shift.
 * Only the lit one has a halo, painted first so that it lies behind the discs.
 */
export function point(isLit: boolean): Sprite {
  const sprite = new Sprite(34, 34, 16);
  if (isLit) sprite.fill(circle(17, 17, 33), outward(17, 17, 10, 33, ['#ffe28ae0', '#ffb02000']));
  return sprite
    .solid(circle(17, 17, 16), { material: isLit ? 'gold' : 'silver', bevel: 2.5, shadow: [2, 1] })
    .solid(circle(17, 17, 11), { material: isLit ? 'amber' : 'ink', bevel: 9, line: 1 });
}

/** A band that fades at both ends. */
export function band(colour: string, width: number, height: number): Sprite {
  // Five stops, with the opacity at `most` in the middle three and zero at the two ends. Fill and
  // edge lines share it, so they fade out together.
  const fading = (paint: string, most: number) =>
    sideways(
      0,
      width,
      [0, most, most, most, 0].map((opacity) => faint(paint, opacity)),
    );
  return new Sprite(width, height)
    .fill(box(0, 0, width, height), fading(colour, 0.88))
    .fill([box(0, 0, width, 1.5), box(0, height - 1.5, width, 1.5)], fading('#f3cf7c', 1));
}

/** A line of brush writing on paper. */
export function motto(text: string, colour: string, size = 22): Sprite {
  const style = { face: 'brush', size, colour, align: 'center' } as const;
  // The width must be known before the real sprite can be made, so a throwaway one does the
  // measuring. It has to use the same style as the drawing, and rounding up keeps a fraction of a
  // pixel from being cut off.
  const width = Math.ceil(new Sprite(1, 1).measure(text, style));
  return new Sprite(width, size + 6, 3).text(text, width / 2, size / 2 + 3, style);
}
