import { CanvasSource, ImageSource, Texture as PixiTexture, Rectangle, type TextureSource } from 'pixi.js';
import { takeDecoded } from '../assets/decodedAhead';
import type { TextureSource as Pixels, Texture } from '../assets/Texture';
import type { Rect, Size } from '../core/geometry';
import { createSurface } from '../core/surface';

/** With more than so many pixels on the card, of four bytes each, copies that nobody shows make room. */
const MOST_PIXELS = 24_000_000;
/** An animation soon shows again what it has just dropped. */
const SPARED_MS = 3000;

/** Bitmaps that stand in for their image elements until this frame has uploaded them. */
const borrowed: { source: ImageSource; bitmap: ImageBitmap; resource: Pixels }[] = [];

function upload(resource: Pixels): TextureSource {
  const options = { alphaMode: 'premultiply-alpha-on-upload', autoGarbageCollect: false, resolution: 1 } as const;
  if (resource instanceof HTMLCanvasElement) return new CanvasSource({ ...options, resource });
  const bitmap = takeDecoded(resource);
  const source = new ImageSource({ ...options, resource: bitmap ?? resource });
  if (bitmap) borrowed.push({ source, bitmap, resource });
  return source;
}

/** A grey copy of one frame batches like any picture, where a filter would cost a pass for each sprite. */
function greyCopy(pixels: Pixels, { x, y, width, height }: Rect): HTMLCanvasElement | null {
  const surface = createSurface(Math.ceil(width), Math.ceil(height));
  if (!surface) return null;
  surface.drawImage(pixels, -x, -y);
  const image = surface.getImageData(0, 0, surface.canvas.width, surface.canvas.height);
  const { data } = image;
  for (let at = 0; at < data.length; at += 4) {
    data[at] = data[at + 1] = data[at + 2] = 0.299 * data[at] + 0.587 * data[at + 1] + 0.114 * data[at + 2];
  }
  surface.putImageData(image, 0, 0);
  return surface.canvas;
}

/**
 * The renderer's copy of a texture. It goes when the texture is destroyed and no node shows it any more, or to make
 * room; a texture that is shown again after that gets a new one.
 */
export class GpuTexture {
  /** Those drawn into since the last frame, which uploads each of them once. */
  static readonly changed = new Set<GpuTexture>();

  /** Those that no node shows, with the time since when, the oldest first. */
  private static readonly idle = new Map<GpuTexture, number>();
  private static heldPixels = 0;

  readonly whole: PixiTexture;
  private readonly parts = new WeakMap<Rect, PixiTexture>();
  private readonly greys = new Map<Rect, PixiTexture>();
  private users = 0;
  private pixelCount = 0;

  private constructor(
    private readonly texture: Texture,
    private readonly pixels: Pixels,
  ) {
    this.whole = new PixiTexture({ source: upload(pixels) });
    this.count(texture);
  }

  static makeRoom(): void {
    const idleBefore = performance.now() - SPARED_MS;
    for (const [gpu, since] of GpuTexture.idle) {
      if (GpuTexture.heldPixels <= MOST_PIXELS || since > idleBefore) return;
      gpu.drop();
    }
  }

  /** Counts one more user. Null for a texture without pixels. */
  static take(texture: Texture): GpuTexture | null {
    if (!texture.source) return null;
    texture.gpu ??= new GpuTexture(texture, texture.source);
    const gpu = texture.gpu as GpuTexture;
    gpu.users++;
    GpuTexture.idle.delete(gpu);
    return gpu;
  }

  giveBack(): void {
    this.users--;
    if (this.users === 0) GpuTexture.idle.set(this, performance.now());
    this.release();
  }

  part(rect: Rect): PixiTexture {
    let part = this.parts.get(rect);
    if (!part) {
      const { x, y, width, height } = rect;
      const isWhole = width === this.whole.width && height === this.whole.height;
      part = isWhole
        ? this.whole
        : new PixiTexture({ source: this.whole.source, frame: new Rectangle(x, y, width, height) });
      this.parts.set(rect, part);
    }
    return part;
  }

  /** A texture of its own, whose top left is that of `rect`. */
  greyPart(rect: Rect): PixiTexture {
    let part = this.greys.get(rect);
    if (!part) {
      const copy = greyCopy(this.pixels, rect);
      if (!copy) return this.part(rect);
      part = new PixiTexture({ source: upload(copy) });
      this.greys.set(rect, part);
      this.count(copy);
    }
    return part;
  }

  get hasGreyCopies(): boolean {
    return this.greys.size > 0;
  }

  refresh(): void {
    GpuTexture.changed.add(this);
  }

  release(): void {
    if (this.users === 0 && !this.texture.isValid) this.drop();
  }

  private drop(): void {
    GpuTexture.changed.delete(this);
    GpuTexture.idle.delete(this);
    GpuTexture.heldPixels -= this.pixelCount;
    this.texture.gpu = null;
    retired.push(this.whole, ...this.greys.values());
  }

  private count({ width, height }: Size): void {
    this.pixelCount += width * height;
    GpuTexture.heldPixels += width * height;
  }
}

/** A window that closes leaves a hundred at once, which would hold up a frame. */
const DESTROYED_PER_FRAME = 12;

/** The last frame's draw calls still name these; they are destroyed once the next frame has replaced them. */
const retired: PixiTexture[] = [];

export function destroyRetiredTextures(): void {
  for (const { source, bitmap, resource } of borrowed.splice(0)) {
    source.resource = resource;
    bitmap.close();
  }
  for (const texture of retired.splice(0, DESTROYED_PER_FRAME)) texture.destroy(true);
}
