import type { Canvas } from '@napi-rs/canvas';

/** Straight (not premultiplied) RGBA, row by row from the top. An `ImageData` is one. */
export interface Pixels {
  width: number;
  height: number;
  data: Uint8ClampedArray | Uint8Array;
}

export type Raster = Canvas | Pixels;

export interface Box {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Alpha up to this cannot be seen and is not worth its room on a sheet. */
const FAINT = 2;

export function pixelsOf(raster: Raster): Pixels {
  return 'getContext' in raster ? raster.getContext('2d').getImageData(0, 0, raster.width, raster.height) : raster;
}

export function blankPixels(width: number, height: number): Pixels {
  return { width, height, data: new Uint8ClampedArray(width * height * 4) };
}

export function copyPixels(from: Pixels, box: Box, to: Pixels, x: number, y: number): void {
  for (let row = 0; row < box.height; row++) {
    const start = ((box.y + row) * from.width + box.x) * 4;
    to.data.set(from.data.subarray(start, start + box.width * 4), ((y + row) * to.width + x) * 4);
  }
}

export function crop(raster: Raster, box: Box): Pixels {
  const part = blankPixels(box.width, box.height);
  copyPixels(pixelsOf(raster), box, part, 0, 0);
  return part;
}

/** The smallest box round everything visible; one pixel for an empty picture. */
export function visibleBox({ width, height, data }: Pixels): Box {
  let [left, top, right, bottom] = [width, height, -1, -1];
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) {
      if (data[(y * width + x) * 4 + 3] <= FAINT) continue;
      left = Math.min(left, x);
      right = Math.max(right, x);
      top = Math.min(top, y);
      bottom = y;
    }
  }
  if (right < 0) return { x: 0, y: 0, width: 1, height: 1 };
  return { x: left, y: top, width: right - left + 1, height: bottom - top + 1 };
}

export function trim(raster: Raster): Pixels {
  const pixels = pixelsOf(raster);
  return crop(pixels, visibleBox(pixels));
}
