/** Turns a model into a picture, in software. */
import { type Canvas, createCanvas } from '@napi-rs/canvas';
import type { Model } from '../solid/Model';
import { vecAt } from '../solid/mesh';
import { clamp, ease, lerp } from '../solid/scalar';
import { dot, inverse, rotate, type Vec } from '../solid/vector';
import { type Camera, viewOf } from './camera';
import { Film } from './Film';
import { ink } from './inking';
import { shade } from './shading';

/** A picture just large enough for what it shows. */
export interface Shot {
  canvas: Canvas;
  /** The canvas's top left corner, in pixels from the ground point. */
  left: number;
  top: number;
}

export interface RenderOptions {
  /** Hides and shades the model but is not seen itself, so that the picture can lie on top of that one's. */
  behind?: Model;
  /** Only the points of figure space for which this holds stay in the picture. */
  keep?: (point: Vec) => boolean;
}

/** Free units round the model: the passes read and ink this far beyond it without looking for the film's edge. */
const MARGIN = 3.5;
/** Small pictures want a little more colour and contrast. */
const SATURATION = 1.14;
const CONTRAST = 0.22;

export function render(model: Model, camera: Camera, { behind, keep }: RenderOptions = {}): Shot {
  const { scale, samples = 3 } = camera;
  const { left, top, width, height } = frameOf(model, camera);
  const view = viewOf(camera);
  const film = new Film(width * samples, height * samples, -left * samples, -top * samples, scale * samples, view);
  const lineWeight = clamp(1.06 - 0.13 * scale, 0.56, 1);

  if (behind) film.expose(behind.parts);
  const solid = model.parts.filter((part) => part.material.alpha >= 1);
  film.expose(solid);
  shade(film);
  ink(film, lineWeight, 1);
  for (const [alpha, parts] of sheerLayers(model)) {
    film.expose(parts);
    shade(film);
    ink(film, lineWeight, Math.min(1, alpha * 1.3));
  }
  if (keep) erase(film, keep);
  return { canvas: develop(film, samples), left, top };
}

/** Parts that let light through are laid over the rest, those of one material together. */
function sheerLayers({ parts }: Model) {
  const sheer = parts.filter((part) => part.material.alpha < 1);
  return [...new Set(sheer.map((part) => part.material))].map(
    (material) => [material.alpha, sheer.filter((part) => part.material === material)] as const,
  );
}

function frameOf(model: Model, camera: Camera) {
  const view = viewOf(camera);
  const extent = (axis: Vec) => {
    let [low, high] = [Infinity, -Infinity];
    for (const { mesh } of model.parts) {
      for (let corner = 0; corner < mesh.points.length / 3; corner++) {
        const position = dot(axis, vecAt(mesh.points, corner));
        low = Math.min(low, position);
        high = Math.max(high, position);
      }
    }
    if (!Number.isFinite(high - low)) throw new Error('The model is empty or has a point that is not a number');
    return [Math.floor((low - MARGIN) * camera.scale) - 2, Math.ceil((high + MARGIN) * camera.scale) + 2];
  };
  const [left, right] = extent(vecAt(view, 0));
  const [lowest, highest] = extent(vecAt(view, 1));
  return { left, top: -highest, width: right - left, height: highest - lowest };
}

function erase(film: Film, keep: (point: Vec) => boolean): void {
  const { width, density, depth, partAt, colours } = film;
  const toFigure = inverse(film.view);
  // Outlines lie just outside their part, so a sample stays if one this near does.
  const reach = Math.ceil(density * 0.8);
  const kept = (sample: number) => {
    if (!partAt[sample]) return false;
    const x = ((sample % width) - film.originX) / density;
    const y = (film.originY - Math.floor(sample / width)) / density;
    return keep(rotate(toFigure, [x, y, depth[sample]]));
  };
  const offsets = [0, reach, -reach, reach * width, -reach * width];
  for (let sample = 0; sample < depth.length; sample++) {
    if (colours[sample * 4 + 3] === 0 || offsets.some((offset) => kept(sample + offset))) continue;
    colours.fill(0, sample * 4, sample * 4 + 4);
  }
}

function develop({ width: filmWidth, height: filmHeight, colours }: Film, samples: number): Canvas {
  const canvas = createCanvas(filmWidth / samples, filmHeight / samples);
  const pen = canvas.getContext('2d');
  const image = pen.createImageData(canvas.width, canvas.height);
  const { width, height, data } = image;
  const sum = new Float64Array(4);
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) {
      sum.fill(0);
      for (let row = 0; row < samples; row++) {
        const first = ((y * samples + row) * filmWidth + x * samples) * 4;
        for (let i = 0; i < samples * 4; i++) sum[i & 3] += colours[first + i];
      }
      if (sum[3] === 0) continue;
      const pixel = (y * width + x) * 4;
      const grey = sum[0] * 0.3 + sum[1] * 0.55 + sum[2] * 0.15;
      for (let k = 0; k < 3; k++) {
        const value = clamp(lerp(grey, sum[k], SATURATION) / sum[3]);
        data[pixel + k] = lerp(value, ease(0, 1, value), CONTRAST) * 255;
      }
      data[pixel + 3] = (sum[3] / samples ** 2) * 255;
    }
  }
  pen.putImageData(image, 0, 0);
  return canvas;
}

/** The shots on canvases of one size, each with the ground point in the very middle. */
export function centred(shots: readonly Shot[]): Canvas[] {
  const halfWidth = Math.max(...shots.flatMap(({ canvas, left }) => [-left, left + canvas.width]));
  const halfHeight = Math.max(...shots.flatMap(({ canvas, top }) => [-top, top + canvas.height]));
  return shots.map(({ canvas, left, top }) => {
    const frame = createCanvas(halfWidth * 2, halfHeight * 2);
    frame.getContext('2d').drawImage(canvas, halfWidth + left, halfHeight + top);
    return frame;
  });
}
