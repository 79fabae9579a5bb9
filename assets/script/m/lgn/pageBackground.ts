import type { Sprite, SpriteFrame } from '#engine';
import { page } from '#page/page';

declare module '#page/page' {
  interface PageGlobals {
    /** The picture that the page showed while the engine loaded. */
    __bgSpriteFrame__?: SpriteFrame;
  }
}

/** Goes on showing the page's own picture, so that the hand-over to the engine is not seen. */
export function showPageBackground(sprite: Sprite | null): void {
  try {
    if (sprite && page.__bgSpriteFrame__) sprite.spriteFrame = page.__bgSpriteFrame__;
  } catch (error) {
    console.error('the page background cannot be shown:', error);
  }
}
