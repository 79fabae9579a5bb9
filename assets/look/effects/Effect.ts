import { type Canvas, createCanvas } from '@napi-rs/canvas';
import { centred, type Shot } from '#look/figures/render/render';
import { SHARPNESS } from '#look/figures/sheets';
import type { Pen } from '#look/figures/solid/pen';
import { times } from '#look/figures/solid/scalar';
import { pixelsOf, visibleBox } from '#look/workshop/index';

/** Paints the moment `t`, 0..1. Light is added to light. */
export type Painter<Args extends unknown[]> = (pen: Pen, t: number, ...args: Args) => void;

/** Plain data, so that the workshop sees when an entry of a list has changed. */
export interface Effect {
  paint(pen: Pen, t: number, ...args: unknown[]): void;
  args: unknown[];
  frames: number;
  loops: boolean;
}

export function once<Args extends unknown[]>(frames: number, paint: Painter<Args>, ...args: Args): Effect {
  return { paint: paint as Effect['paint'], args, frames, loops: false };
}

export function looping<Args extends unknown[]>(paint: Painter<Args>, ...args: Args): Effect {
  return { ...once(8, paint, ...args), loops: true };
}

/** Nothing is painted further than this from the origin, in design pixels. */
const REACH = 360;

/** Frames with the origin in their middle. */
export function framesOf({ paint, args, frames, loops }: Effect, zoom = 1): Canvas[] {
  const shots = times(frames, (frame) => {
    const middle = REACH * SHARPNESS;
    const canvas = createCanvas(middle * 2, middle * 2);
    const pen = canvas.getContext('2d');
    pen.setTransform(SHARPNESS * zoom, 0, 0, SHARPNESS * zoom, middle, middle);
    pen.lineCap = 'round';
    pen.lineJoin = 'round';
    pen.globalCompositeOperation = 'lighter';
    // What plays once has already begun in its first frame and is not quite gone in its last.
    paint(pen, loops ? frame / frames : (frame + 0.7) / (frames + 0.5), ...args);
    return trimmed(canvas);
  });
  return centred(shots);
}

function trimmed(whole: Canvas): Shot {
  const { x, y, width, height } = visibleBox(pixelsOf(whole));
  const middle = whole.width / 2;
  const canvas = createCanvas(width, height);
  canvas.getContext('2d').drawImage(whole, -x, -y);
  const empty = width * height === 1;
  return { canvas, left: empty ? 0 : x - middle, top: empty ? 0 : y - middle };
}
