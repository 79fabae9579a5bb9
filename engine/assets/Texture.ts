import { census } from '../core/census';
import { hooks } from '../hooks';
import { Asset } from './Asset';

/**
 * Image elements are preferred for files: the browser keeps only their compressed bytes, which is all that is needed
 * to bring a picture back after a lost graphics context.
 */
export type TextureSource = HTMLImageElement | HTMLCanvasElement | ImageBitmap;

/** A picture in graphics memory. It is uploaded when it is first drawn; without a screen it is only a size. */
export class Texture extends Asset {
  /** Never changed by its maker after `fill`: it is uploaded late, and again after a lost graphics context. */
  source: TextureSource | null = null;
  /** For a picture made at the screen's density, which would blur between two pixels. */
  snapsToPixels = false;
  /** Present while it stands in, blank, for a picture that is late: who must draw again when that comes. */
  awaitedBy: Set<{ repaint(): void }> | null = null;
  /** @internal Set by the renderer while it holds a copy. */
  gpu: { readonly hasGreyCopies: boolean; refresh(): void; release(): void } | null = null;

  /** @param scale pixels per design pixel */
  constructor(
    public width = 0,
    public height = 0,
    public scale = 1,
  ) {
    super();
    census.textures++;
  }

  static from(source: TextureSource, scale = 1): Texture {
    const texture = new Texture(0, 0, scale);
    if (hooks.extTexture2D) hooks.extTexture2D(source, texture);
    else texture.fill(source);
    return texture;
  }

  fill(source: TextureSource): void {
    this.source = source;
    this.width = source.width;
    this.height = source.height;
  }

  /** Frees the graphics memory now, or as soon as the last node stops showing it: nothing ever turns black. */
  override destroy(): void {
    if (!this.isValid) return;
    super.destroy();
    census.textures--;
    this.gpu?.release();
  }
}
