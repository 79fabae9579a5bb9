import { Asset } from './Asset';
import type { BitmapFontData } from './formats';
import type { SpriteFrame } from './SpriteFrame';

/** Letters that are pictures: a glyph table and the frame that holds the glyphs. */
export class BitmapFont extends Asset {
  constructor(
    readonly config: BitmapFontData,
    readonly spriteFrame: SpriteFrame,
  ) {
    super();
  }
}
