/** The round head of a figure, for lists and frames. */
import { createCanvas } from '@napi-rs/canvas';
import type { Head } from './beast/motion';
import type { Moment } from './moments';
import { viewOf } from './render/camera';
import { render } from './render/render';
import { SHARPNESS } from './sheets';
import { blend, type Colour } from './solid/colour';
import type { Model } from './solid/Model';
import { fill, inside, oval, radial } from './solid/pen';
import { rotate } from './solid/vector';

/**
 * Paints the head of a model into a round picture. The whole model is rendered once, optionally
 * flattened to one colour, and pasted into a shaded disc so that the head's centre falls on the
 * disc's centre. One camera serves both the shot and the projection of the head, which keeps the
 * two in line.
 */
export interface Sitter {
  model: Model;
  head: Head;
  yaw: number;
}

const HEAD_PIXELS = 96 * SHARPNESS;
/** The picture's radius in head radii. */
const ROOM = 1.45;
export const SITTING: Moment = { act: 'show', t: 0, facing: 'show', riding: false };

/** With `silhouette`, only the outline is shown, in that colour. */
export function portrait({ model, head, yaw }: Sitter, backdrop: Colour, silhouette?: string) {
  const middle = HEAD_PIXELS / 2;
  const camera = { yaw, pitch: 6, scale: middle / (head.radius * ROOM), samples: 2 };
  const shot = render(model, camera);
  // The source-in mode keeps the shot's transparency and replaces its colours, so this has to
  // happen before the shot meets the disc.
  if (silhouette) {
    const brush = shot.canvas.getContext('2d');
    brush.globalCompositeOperation = 'source-in';
    brush.fillStyle = silhouette;
    brush.fillRect(0, 0, shot.canvas.width, shot.canvas.height);
  }
  // Canvas y grows downwards while the model's y grows upwards, so the paste below subtracts x but
  // adds y.
  const [x, y] = rotate(viewOf(camera), head.at);
  const canvas = createCanvas(HEAD_PIXELS, HEAD_PIXELS);
  const pen = canvas.getContext('2d');
  const disc = oval(middle, middle, middle);
  fill(pen, disc, radial(pen, middle, middle * 0.8, middle * 1.2, [0.2, blend(backdrop, '#fff', 0.7)], [1, backdrop]));
  inside(pen, disc, () =>
    pen.drawImage(
      shot.canvas,
      Math.round(middle - x * camera.scale) + shot.left,
      Math.round(middle + y * camera.scale) + shot.top,
    ),
  );
  return canvas;
}
