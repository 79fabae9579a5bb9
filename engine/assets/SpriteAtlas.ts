import { Asset } from './Asset';
import type { SpriteFrame } from './SpriteFrame';
import type { Texture } from './Texture';

/** A sheet: the frames of one texture, in playing order. */
export class SpriteAtlas extends Asset {
  constructor(
    readonly texture: Texture,
    private readonly frames: readonly SpriteFrame[],
  ) {
    super();
  }

  getSpriteFrames(): readonly SpriteFrame[] {
    return this.frames;
  }

  getSpriteFrame(name: string): SpriteFrame | null {
    return this.frames.find((frame) => frame.name === name) ?? null;
  }
}
