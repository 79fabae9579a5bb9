/** Sheets of a thing that hovers in its light, and of swords that circle. */
import { type Effect, framesOf, looping } from '#look/effects/Effect';
import { beam, glow } from '#look/effects/light';
import { SHARPNESS } from '#look/figures/sheets';
import { oval, type Pen } from '#look/figures/solid/pen';
import type { Sprite } from '#look/interface/paint/Sprite';
import { drawSubject, type Subject } from '#look/make/subject';
import { maker } from '#look/make/Work';
import { sheet } from '#look/workshop/index';

const TURN = 2 * Math.PI;
const ZOOM = 0.45;

function stored(path: string, effect: Effect, count: number) {
  const frames = framesOf({ ...effect, frames: count }, ZOOM).map((image, index) => ({ name: String(index), image }));
  return sheet(path, frames, { scale: SHARPNESS * ZOOM, dither: 0, quality: 50 });
}

function lay(pen: Pen, { canvas }: Sprite, side: number, y: number, angle = 0, tilt = 0): void {
  pen.save();
  pen.globalCompositeOperation = 'source-over';
  pen.rotate(angle);
  pen.translate(0, y);
  pen.rotate(tilt);
  pen.drawImage(canvas, -side / 2, -side / 2, side, side);
  pen.restore();
}

export const hovering = maker(async (path, subject: Subject, colour: string) => {
  const thing = await drawSubject(subject, 150);
  const paint = (pen: Pen, t: number) => {
    glow(pen, [0, 0], 92, colour, 0.8 + 0.2 * Math.sin(t * TURN));
    lay(pen, thing, 156, 2 * Math.sin(t * TURN));
  };
  return stored(path, looping(paint), 3);
});

/** The subject points to the upper right. A loop turns the ring by one sword. */
export const circlingSwords = maker(async (path, sword: Subject, count: number, colour: string) => {
  const blade = await drawSubject(sword, 90);
  const paint = (pen: Pen, t: number) => {
    glow(pen, [0, 0], 46, colour, 1);
    for (const radius of [40, 104]) beam(pen, oval(0, 0, radius), colour, 2, 0.9);
    for (let at = 0; at < count; at++) lay(pen, blade, 92, -86, ((at + t) * TURN) / count, -TURN / 8);
  };
  return stored(path, looping(paint), count > 4 ? 3 : 5);
});
