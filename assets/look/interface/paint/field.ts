import { type Canvas, createCanvas } from '@napi-rs/canvas';
import { clamp, type Rgb } from './colour';

/** One number for each pixel. */
export interface Field {
  width: number;
  height: number;
  values: Float32Array;
}

const FAR = 1e9;

export function mapField(field: Field, change: (value: number, at: number) => number): Field {
  return { ...field, values: field.values.map(change) };
}

/** How much of each pixel is painted, from 0 to 1. */
export function coverOf(canvas: Canvas): Field {
  const { width, height, data } = canvas.getContext('2d').getImageData(0, 0, canvas.width, canvas.height);
  return { width, height, values: new Float32Array(width * height).map((_, at) => data[at * 4 + 3] / 255) };
}

/** A picture with the field as its opacity. */
export function paintField({ width, height, values }: Field, colourAt: (at: number) => Rgb): Canvas {
  const canvas = createCanvas(width, height);
  const image = canvas.getContext('2d').createImageData(width, height);
  const { data } = image;
  for (let at = 0; at < values.length; at++) {
    if (values[at] <= 0) continue;
    data.set(colourAt(at), at * 4);
    data[at * 4 + 3] = values[at] * 255;
  }
  canvas.getContext('2d').putImageData(image, 0, 0);
  return canvas;
}

/** For each pixel on the given side of a shape's edge, how many pixels away the other side is. */
export function distances(cover: Field, side: 'inside' | 'outside'): Field {
  const start = mapField(cover, (value) => (value >= 0.5 === (side === 'inside') ? FAR : 0));
  return mapField(alongBothAxes(start, lowestParabolas), Math.sqrt);
}

/** Two rounds of a box blur. */
export function blur(field: Field, radius: number): Field {
  const reach = Math.round(radius);
  if (reach < 1) return field;
  const average = (line: Float32Array) =>
    line.map((_, at) => {
      let sum = 0;
      for (let step = -reach; step <= reach; step++) sum += line[clamp(at + step, 0, line.length - 1)];
      return sum / (2 * reach + 1);
    });
  return alongBothAxes(field, (line) => average(average(line)));
}

/** The shape, wider on all sides by so many pixels. */
export function grow(cover: Field, pixels: number): Field {
  const away = distances(cover, 'outside').values;
  return mapField(cover, (value, at) => Math.max(value, clamp(pixels - away[at] + 0.5 + (away[at] < 1 ? value : 0))));
}

function alongBothAxes({ width, height, values }: Field, filter: (line: Float32Array) => Float32Array): Field {
  const result = new Float32Array(values.length);
  const column = new Float32Array(height);
  for (let x = 0; x < width; x++) {
    for (let y = 0; y < height; y++) column[y] = values[y * width + x];
    const filtered = filter(column);
    for (let y = 0; y < height; y++) result[y * width + x] = filtered[y];
  }
  for (let y = 0; y < height; y++) result.set(filter(result.subarray(y * width, (y + 1) * width)), y * width);
  return { width, height, values: result };
}

/** The exact squared distance along one line: the lower envelope of a parabola on every pixel. */
function lowestParabolas(line: Float32Array): Float32Array {
  const [owners, borders] = [[0], [-Infinity]];
  const crossing = (a: number, b: number) => (line[a] + a * a - line[b] - b * b) / (2 * (a - b));
  for (let at = 1; at < line.length; at++) {
    while (crossing(at, owners[owners.length - 1]) <= borders[borders.length - 1]) {
      owners.pop();
      borders.pop();
    }
    borders.push(crossing(at, owners[owners.length - 1]));
    owners.push(at);
  }
  let current = 0;
  return line.map((_, at) => {
    while (current + 1 < borders.length && borders[current + 1] < at) current++;
    return (at - owners[current]) ** 2 + line[owners[current]];
  });
}
