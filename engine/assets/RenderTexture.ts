import type { Rect } from '../core/geometry';
import { createSurface } from '../core/surface';
import { Texture } from './Texture';

/** A texture that other textures are drawn into. Its pixels lie outside the graphics context and survive its loss. */
export class RenderTexture extends Texture {
  private readonly surface: CanvasRenderingContext2D | null;

  constructor(width: number, height: number, scale = 1) {
    super(width, height, scale);
    this.surface = createSurface(width, height);
    this.source = this.surface?.canvas ?? null;
  }

  /** Copies a texture, or a part of it, pixel for pixel to (x, y), counted from the top left. */
  drawTextureAt(texture: Texture, x: number, y: number, part?: Rect): void {
    if (!texture.source) return;
    const { width, height } = part ?? texture;
    this.surface?.clearRect(x, y, width, height);
    this.surface?.drawImage(texture.source, part?.x ?? 0, part?.y ?? 0, width, height, x, y, width, height);
    this.gpu?.refresh();
  }

  clear(): void {
    this.surface?.clearRect(0, 0, this.width, this.height);
    this.gpu?.refresh();
  }
}
