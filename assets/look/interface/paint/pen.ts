/*
 * Turns shape data into fills and strokes on a canvas context. Gradients are described first and
 * built only when a pen is handed over, since the context itself has to create them. `trace` picks
 * its step by the key a shape has and calls itself for nested shapes, drawing in the style its
 * caller set.
 */
import { Path2D, type SKRSContext2D } from '@napi-rs/canvas';
import { placed, type Stops } from './colour';
import type { Move, Shape } from './shapes';

export type Pen = SKRSContext2D;

type Gradient = ReturnType<Pen['createLinearGradient']>;

/** A gradient or pattern yet to be made for a pen. */
type Blend = (pen: Pen) => Pen['fillStyle'];

export type Paint = string | Blend;

/** Shadows fall straight down; without a drop this is a glow. */
export interface Shadow {
  colour: string;
  blur: number;
  drop?: number;
}

function withStops(gradient: Gradient, stops: Stops): Gradient {
  for (const [at, colour] of placed(stops)) gradient.addColorStop(at, colour);
  return gradient;
}

export function downward(top: number, foot: number, stops: Stops): Blend {
  return (pen) => withStops(pen.createLinearGradient(0, top, 0, foot), stops);
}

export function sideways(from: number, to: number, stops: Stops): Blend {
  return (pen) => withStops(pen.createLinearGradient(from, 0, to, 0), stops);
}

export function outward(x: number, y: number, inner: number, outer: number, stops: Stops): Blend {
  return (pen) => withStops(pen.createRadialGradient(x, y, inner, x, y, outer), stops);
}

export function wheel(x: number, y: number, stops: Stops): Blend {
  return (pen) => withStops(pen.createConicGradient(-1.2, x, y), stops);
}

export function applyMove(pen: Pen, { x = 0, y = 0, turn = 0, scale = 1, mirror }: Move): void {
  // Canvas applies the last call to a point first, so this order scales, then turns, then shifts.
  // A mirror flips x before the turn.
  pen.translate(x, y);
  pen.rotate(turn);
  pen.scale(mirror ? -scale : scale, scale);
}

/** Paints a shape in the pen's present style. A cut also rubs out what was under it. */
export function trace(pen: Pen, shape: Shape): void {
  // Saved at each level so that a move or a cut inside one part doesn't reach the next.
  pen.save();
  if (typeof shape === 'string') {
    pen.fill(new Path2D(shape));
  } else if ('line' in shape) {
    pen.lineWidth = shape.width;
    pen.lineJoin = shape.sharp ? 'miter' : 'round';
    pen.lineCap = shape.sharp ? 'butt' : 'round';
    pen.stroke(new Path2D(shape.line));
  } else if ('whole' in shape) {
    trace(pen, shape.whole);
    // The nested call inherits this mode, so the second shape removes paint in place of adding it;
    // it must come after the whole.
    pen.globalCompositeOperation = 'destination-out';
    trace(pen, shape.without);
  } else if ('moved' in shape) {
    applyMove(pen, shape.by);
    trace(pen, shape.moved);
  } else {
    for (const part of shape) trace(pen, part);
  }
  pen.restore();
}
