import type { Rect, Size, Vec2 } from '../core/geometry';
import type { QuadPatch } from '../graphics/patches';
import { Asset } from './Asset';
import type { Edges, PictureMeta, SheetFrame } from './formats';
import type { Texture } from './Texture';

const NO_EDGES: Edges = [0, 0, 0, 0];

/** A rectangle of a texture, with all that is needed to lay it out: trimming, nine-slice borders, overhang. */
export class SpriteFrame extends Asset {
  /** Pixels of the texture, y down. */
  readonly rect: Rect;
  /** Top-left corner of `rect` within the untrimmed picture, in pixels of the texture. */
  corner: Vec2 = { x: 0, y: 0 };
  /** Of the untrimmed picture, in pixels of the texture. */
  originalSize: Size;
  /** Pixels of the texture per design pixel. */
  scale: number;
  /** See `PictureMeta`. */
  inset = NO_EDGES;
  overhang = NO_EDGES;
  /** Id of the sheet that the frame belongs to. */
  atlasId = '';
  /** Resource path of the picture or sheet. */
  textureFilename = '';
  /** @internal Kept by `centredPatches`. */
  centred: readonly QuadPatch[] | null = null;

  constructor(
    readonly texture: Texture,
    rect?: Rect,
    meta?: PictureMeta,
  ) {
    super();
    this.rect = rect ?? { x: 0, y: 0, width: texture.width, height: texture.height };
    this.originalSize = { width: this.rect.width, height: this.rect.height };
    this.scale = meta?.scale ?? texture.scale;
    this.inset = meta?.inset ?? NO_EDGES;
    this.overhang = meta?.overhang ?? NO_EDGES;
  }

  static fromSheet(texture: Texture, { name, rect, corner, size }: SheetFrame, scale = 1): SpriteFrame {
    const frame = new SpriteFrame(texture, { x: rect[0], y: rect[1], width: rect[2], height: rect[3] }, { scale });
    frame.name = name;
    frame.corner = { x: corner[0], y: corner[1] };
    frame.originalSize = { width: size[0], height: size[1] };
    return frame;
  }

  /** The box by which the untrimmed picture is laid out, in design pixels. */
  get width(): number {
    return this.originalSize.width / this.scale - this.overhang[0] - this.overhang[2];
  }

  get height(): number {
    return this.originalSize.height / this.scale - this.overhang[1] - this.overhang[3];
  }

  /** The same box of the trimmed picture. */
  get trimmedWidth(): number {
    return this.rect.width / this.scale - this.overhang[0] - this.overhang[2];
  }

  get trimmedHeight(): number {
    return this.rect.height / this.scale - this.overhang[1] - this.overhang[3];
  }

  /** The same picture at another place, as after packing. The copy has no id. */
  copyAt(texture: Texture, x: number, y: number): SpriteFrame {
    const copy = new SpriteFrame(texture, { ...this.rect, x, y }, this);
    copy.name = this.name;
    copy.corner = this.corner;
    copy.originalSize = this.originalSize;
    copy.textureFilename = this.textureFilename;
    return copy;
  }
}
