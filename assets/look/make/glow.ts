/*
 * Turns a named form of light into a stored sheet of frames. The form picks an effect, either one
 * of the painters here or an imported one, and `looping` binds it to its size and colour. The
 * frames are then drawn at a reduced zoom if the box is large, and packed under their index as
 * name.
 */
import { type Effect, framesOf, looping } from '#look/effects/Effect';
import { beam, glow as light, motes, onGround } from '#look/effects/light';
import { glint, runningLight, sunburst, swirl } from '#look/effects/shimmers';
import { SHARPNESS } from '#look/figures/sheets';
import { oval, type Pen, shifted } from '#look/figures/solid/pen';
import { sheet } from '#look/workshop/index';
import { maker } from './Work';

type Size = [width: number, height: number];

function breathing(pen: Pen, t: number, radius: number, colour: string): void {
  const breath = Math.sin(t * 2 * Math.PI);
  light(pen, [0, 0], radius * (0.92 + 0.08 * breath), colour, 0.8 + 0.2 * breath);
}

function rising(pen: Pen, t: number, [width, height]: Size, colour: string): void {
  shifted(pen, { y: height / 2 }, () => motes(pen, t, [width / 2, height], colour, Math.ceil(width / 10)));
}

function ripples(pen: Pen, t: number, radius: number, colour: string): void {
  onGround(pen, () => {
    light(pen, [0, 0], radius, colour, 0.7);
    // Two rings half a life apart. While `t` runs from 0 to 1 the first ages to 0.5, where the
    // second began, and the second reaches 1, where the sine is 0 as at birth, so the loop closes
    // without a jump.
    for (const age of [t / 2, t / 2 + 0.5])
      beam(pen, oval(0, 0, radius * (0.3 + 0.7 * age)), colour, 3, Math.sin(age * Math.PI));
  });
  motes(pen, t, [radius * 0.7, radius * 1.2], colour, 9);
}

const FORMS = {
  rays: (colour, [width]) => looping(sunburst, width / 2, colour),
  halo: (colour, [width]) => looping(breathing, width / 2, colour),
  ring: (colour, [width]) => looping(swirl, width / 2, colour),
  frame: (colour, size) => looping(runningLight, size, 10, colour),
  glint: (colour, size) => looping(glint, size, colour),
  motes: (colour, size) => looping(rising, size, colour),
  ground: (colour, [width]) => looping(ripples, width / 2, colour),
} satisfies Record<string, (colour: string, size: Size) => Effect>;

/** Light is soft, so a large one is stored with no more pixels than one of this area. */
const FINEST_AREA = 130 * 130;

/** A sheet of eight frames that loop, centred on a box of this size. */
export const glow = maker(
  (path, form: keyof typeof FORMS, colour: string, width: number = 100, height: number = width) => {
    // A box of 100 by 100 keeps zoom 1; one of 260 by 260 gets 0.5. The sheet's scale below must
    // carry the same factor as the frames.
    const zoom = Math.min(1, Math.sqrt(FINEST_AREA / (width * height)));
    const frames = framesOf(FORMS[form](colour, [width, height]), zoom).map((image, index) => ({
      name: String(index),
      image,
    }));
    return sheet(path, frames, { scale: SHARPNESS * zoom, dither: 0.7, quality: 80 });
  },
);
