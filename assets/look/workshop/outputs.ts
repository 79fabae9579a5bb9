import sharp from 'sharp';
import type { PictureMeta, SheetData } from '#engine/assets/formats';
import { type Frame, pack } from './pack';
import { type Pixels, pixelsOf, type Raster } from './pixels';
import type { Output } from './recipe';

export interface Compression {
  /** `palette` (the default) for things with clear edges, `jpeg` for opaque paintings, `full` where a palette bands. */
  format?: 'palette' | 'jpeg' | 'full';
  /** 1 to 100. Below 100 a palette takes only as many colours as that needs, which is how to shrink its file. */
  quality?: number;
  /** Of a palette; only its bit depth follows this, so anything above 16 means 256. */
  colours?: number;
  /** Of a palette, 0 to 1: less makes smaller files and harder steps. */
  dither?: number;
}

function open(raster: Raster) {
  const { width, height, data } = pixelsOf(raster);
  return sharp(data, { raw: { width, height, channels: 4 } });
}

export function encode(raster: Raster, how: Compression = {}): Promise<Buffer> {
  const { format = 'palette', quality = format === 'jpeg' ? 82 : 100, colours = 256, dither = 0.6 } = how;
  if (format === 'jpeg') return open(raster).jpeg({ quality, mozjpeg: true }).toBuffer();
  if (format === 'full') return open(raster).png({ compressionLevel: 9, adaptiveFiltering: true }).toBuffer();
  return open(raster).png({ palette: true, quality, colours, dither, effort: 7, compressionLevel: 9 }).toBuffer();
}

/** Scales with a sharper filter than a canvas has. */
export async function resize(raster: Raster, width: number, height: number): Promise<Pixels> {
  return { width, height, data: await open(raster).resize(width, height, { fit: 'fill' }).raw().toBuffer() };
}

export function json(path: string, value: unknown): Output {
  return { file: `${path}.json`, data: `${JSON.stringify(value)}\n` };
}

/** A picture under a resource path, with a meta file when it has something to say. */
export async function picture(path: string, raster: Raster, options: PictureMeta & Compression = {}) {
  const { scale = 1, inset, overhang, format } = options;
  const meta: PictureMeta = {
    ...(scale !== 1 && { scale }),
    ...(inset?.some(Boolean) && { inset }),
    ...(overhang?.some(Boolean) && { overhang }),
  };
  const image: Output = { file: `${path}.${format === 'jpeg' ? 'jpg' : 'png'}`, data: await encode(raster, options) };
  return Object.keys(meta).length > 0 ? [image, json(`${path}.meta`, meta)] : [image];
}

/** Frames trimmed and packed into a sheet under a resource path. */
export async function sheet(path: string, frames: readonly Frame[], options: { scale?: number } & Compression = {}) {
  const { scale = 1, ...compression } = options;
  const packed = pack(frames);
  const data: SheetData = { ...(scale !== 1 && { scale }), frames: packed.frames };
  return [...(await picture(path, packed.image, compression)), json(`${path}.sheet`, data)];
}
