/** The sitting, soaring and burning things of the cultivation pages. */
import { flame, lotus, sash, cloud as vapour, type Wheel, wheel } from '#look/figures/ornament/marvels';
import type { Look } from '#look/figures/person/Look';
import { dressed } from '#look/figures/person/person';
import { AT_REST, type Pose } from '#look/figures/person/rig';
import { centred, render } from '#look/figures/render/render';
import { SHARPNESS, storeFrames } from '#look/figures/sheets';
import type { Model } from '#look/figures/solid/Model';
import { bitmapFont } from '#look/fonts/digits.recipe';
import {
  box,
  circle,
  cloud,
  downward,
  ellipse,
  faint,
  line,
  move,
  outward,
  pair,
  Sprite,
} from '#look/interface/paint/index';
import type { Ink } from '#look/interface/parts/words';
import { maker } from '#look/make/Work';
import { picture } from '#look/workshop/index';

/**
 * The spread comes first so the fields below override the rest pose, and any field not listed
 * keeps its resting value. The hands mirror each other in x, right at -6 and left at 6. The feet
 * have swapped sides, right at 3.2 and left at -3.2, which crosses the legs; the left one is also
 * 0.6 further in y and 1.5 in z, so the two do not share one spot.
 */
const MEDITATING: Pose = {
  ...AT_REST,
  seated: true,
  root: [0, -17, 0],
  rightFoot: [3.2, 16, 9],
  leftFoot: [-3.2, 16.6, 10.5],
  rightToes: [50, 24, 0],
  leftToes: [50, -24, 0],
  rightKnee: [-1, -0.15, 0.5],
  leftKnee: [1, -0.15, 0.5],
  rightHand: [-6, -16, 8],
  leftHand: [6, -16, 8],
  leftHandOpen: true,
  hairWind: [0, 1, -2],
  expression: 'closed',
};

/**
 * Here the two sides differ: the left foot is shifted by 7 in y and -5 in z while the right one
 * keeps y at 0. The two winds have the same sign on each axis, so cloth and hair stream the same
 * way.
 */
const SOARING: Pose = {
  ...AT_REST,
  head: [-6, 0, 3],
  rightHand: [-14, 6, 6],
  rightElbow: [-1, -0.6, -0.4],
  leftHand: [13, -12, 3],
  leftHandOpen: true,
  rightFoot: [-3, 0, 1],
  leftFoot: [3, 7, -5],
  leftToes: [50, 16, 0],
  wind: [5, 1, -4],
  hairWind: [7, 2, -4],
  expression: 'smile',
};

/**
 * The scale is multiplied by SHARPNESS, so the canvas holds more pixels than the size asked for.
 * Soaring has to hand the same factor to picture.
 */
const shoot = (model: Model, scale: number, yaw = 0) =>
  render(model, { yaw, pitch: 12, scale: scale * SHARPNESS, samples: 2 });

/**
 * Meditating passes a halo and spirit does not, so both share one seat and one pose.
 */
function seated(look: Look, petals: string, halo?: Wheel): Model {
  // The figure is lowered by 10 before the lotus joins it. Placing after the lotus was added would
  // move both, and the flower would leave the origin.
  const whole = dressed(look, MEDITATING, true)
    .placed({ at: [0, -10, 0] })
    .with(lotus(petals, 28));
  return halo ? whole.with(wheel(halo, 0).placed({ at: [0, 52, -16] })) : whole;
}

/** On a lotus, which is the middle of the sheet. */
export const meditating = maker((path, look: Look, petals: string, halo: Wheel) =>
  storeFrames(path, centred([shoot(seated(look, petals, halo), 2.5)])),
);

/** The same as a spirit of one colour. */
export const spirit = maker((path, look: Look, colour: string) => {
  // Rendered normally first, with the lotus already in the spirit's colour, then recoloured pixel
  // by pixel below.
  const shot = shoot(seated(look, colour), 2.2);
  const { width, height } = shot.canvas;
  const pen = shot.canvas.getContext('2d');
  const pixels = pen.getImageData(0, 0, width, height);
  // The colour must be written as # and six hex digits: '#ffb030' gives 255, 176, 48. A
  // three-digit form would leave the last channel without digits and yield NaN.
  const tone = [1, 3, 5].map((at) => Number.parseInt(colour.slice(at, at + 2), 16));
  // Four bytes make a pixel. The fourth, its opacity, is not touched, so the outline stays as
  // rendered.
  for (let at = 0; at < pixels.data.length; at += 4) {
    // Brightness from 0 to 1, as 765 is three times 255. It is taken before the channels are
    // overwritten, since all three need the old value.
    const light = (pixels.data[at] + pixels.data[at + 1] + pixels.data[at + 2]) / 765;
    tone.forEach((value, channel) => {
      // Black becomes 45% of the tone and white stays white. A channel of 200 at brightness 0.5
      // gives 200 * 0.725 + 55 * 0.25, about 159.
      pixels.data[at + channel] = value * (0.45 + 0.55 * light) + (255 - value) * light ** 2;
    });
  }
  // The pixels were a copy, so they must be put back before the canvas goes on to be centred and
  // stored.
  pen.putImageData(pixels, 0, 0);
  return storeFrames(path, centred([shot]));
});

export const soaring = maker((path, look: Look) => {
  const model = dressed(look, SOARING, true)
    .with(sash('#ffd9a0', 30, 0.2))
    .with(vapour('#ffc878', 26).placed({ at: [0, -5, 0] }));
  return picture(path, shoot(model, 2.5, -14).canvas, { scale: SHARPNESS });
});

/**
 * The phase runs from 0 to 7/8 and stops short of 1, so the last frame does not repeat the first.
 */
export const burning = maker((path, colour: string) =>
  storeFrames(path, centred(Array.from({ length: 8 }, (_, frame) => shoot(flame(colour, 22, frame / 8), 2.4)))),
);

/**
 * A maker's function gets the path first while bitmapFont takes it last, hence the wrapper.
 */
export const lettering = maker((path, ink: Ink, signs: string) => bitmapFont({ ink, size: 36, signs }, path));

/**
 * Later layers cover earlier ones. The shaft runs from y 22 to 116, so its ends vanish under the
 * capital, which reaches 28, and the base, which begins at 108. The three slanting bands lie 22
 * apart.
 */
export function pillar(): Sprite {
  return new Sprite(56, 130, 6)
    .solid(box(14, 22, 28, 94, 3), { material: 'white', bevel: 9, shadow: [3, 2] })
    .fill(
      [0, 1, 2].map((turn) => line(`M15 ${56 + 22 * turn}Q28 ${54 + 22 * turn} 41 ${40 + 22 * turn}`, 3)),
      '#d9a441',
    )
    .solid([box(8, 108, 40, 10, 3), box(2, 117, 52, 13, 3)], { material: 'darkgold', bevel: 3 })
    .solid('M2 4H54Q52 24 36 28H20Q4 24 2 4Z', { material: 'gold', bevel: 5 });
}

/** The left half of a bank of clouds; its puffs overhang the right edge of the box. */
export function cloudBank(): Sprite {
  // The sky is filled only to x 200, but puffs go further: in row 5 the last one is centred at 218
  // with radius 46 and reaches 264.
  const sprite = new Sprite(240, 400, 30);
  sprite.fill(box(0, 0, 200, 400), downward(0, 400, ['#cfe4f4', '#fdf0d8']));
  for (let row = 0; row <= 12; row++) {
    for (let column = 0; column < 5; column++) {
      // Sizes go from 30 to 46 in steps of 4. Plain arithmetic replaces chance, so each build
      // paints the same bank: row 1, column 2 gives 29 % 5 = 4 and a radius of 46.
      const radius = 30 + ((row * 7 + column * 11) % 5) * 4;
      // Odd rows are shifted by 18 so the puffs do not stand in columns. Row 1, column 2 lands at
      // x 118, y 36.
      const [x, y] = [column * 50 + (row % 2) * 18, row * 34 + ((column * 13 + row * 5) % 17) - 12];
      sprite.fill(
        circle(x, y, radius),
        downward(y - radius, y + radius * 0.6, ['#ffffff', '#f4f0f0', row < 7 ? '#b9d2ec' : '#f0cfae']),
      );
      // The five columns give five different remainders, so each row gets exactly one golden curl:
      // column 0 in row 0, column 3 in row 1. Its direction alternates by row.
      if ((row * 2 + column) % 5 === 0)
        sprite.fill(cloud(x, y - radius / 2, 22, row % 2 ? 1 : -1), faint('#d9a441', 0.6));
    }
  }
  return sprite;
}

export function furnace(): Sprite {
  // Without the cast the array would be typed as number[], not as a pair.
  const shadow = [4, 3] as [number, number];
  // Paired shapes are mirrored about x 130, the middle of the 260 wide box. Legs and handles come
  // first so the belly hides their inner ends; the fire is painted inside the gold disc, and the
  // bars go over the fire.
  return new Sprite(260, 230, 10)
    .solid([pair('M70 160Q50 190 56 214Q40 218 42 228H78Q76 200 100 180Z', 130), box(116, 180, 28, 50, 8)], {
      material: 'darkgold',
      bevel: 7,
      shadow,
    })
    .solid(pair(line('M52 96Q12 92 14 56Q16 30 2 20', 13), 130), { material: 'gold', bevel: 5, shadow })
    .solid('M62 50H198Q236 90 222 136Q204 194 130 196Q56 194 38 136Q24 90 62 50Z', {
      material: 'teal',
      bevel: 34,
      shadow,
    })
    .solid([box(48, 34, 164, 20, 9), line('M42 84Q130 104 218 84', 7)], { material: 'gold', bevel: 4 })
    .fill(pair(cloud(72, 130, 24, 1), 130), '#f3cf7c')
    .solid(circle(130, 140, 33), { material: 'gold', bevel: 5 })
    .fill(circle(130, 140, 25), outward(130, 150, 2, 34, ['#fffbe0', '#ffb02a', '#b8200c']))
    .fill(
      [-11, 0, 11].map((x) => move(box(128, 117, 4, 46, 2), { x })),
      '#6a3410',
    )
    .fill(ellipse(130, 36, 72, 7), '#ffd25c', { colour: '#ff9a2a', blur: 14 });
}
