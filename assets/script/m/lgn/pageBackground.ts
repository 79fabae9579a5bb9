import { loader, type Sprite, type SpriteFrame } from '#engine';
import { setSprite } from '#m/uts/sprites';
import { PAGE_BACKGROUND } from '#page/hashedNames';
import { page } from '#page/page';

declare module '#page/page' {
  interface PageGlobals {
    /** The picture that the page showed while the engine loaded. */
    __bgSpriteFrame__?: SpriteFrame;
  }
}

/**
 * Goes on showing the page's own picture, so that the hand-over to the engine is not seen. No layout names that
 * picture: it would then stay loaded for as long as the root.
 */
export function showPageBackground(sprite: Sprite | null): void {
  try {
    if (sprite && page.__bgSpriteFrame__) sprite.spriteFrame = page.__bgSpriteFrame__;
    else setSprite(sprite, PAGE_BACKGROUND, null, 'jpg');
  } catch (error) {
    console.error('the page background cannot be shown:', error);
  }
}

/** The game covers the picture. Released, it takes graphics memory only while a restart shows it again. */
export function hidePageBackground(sprite: Sprite | null): void {
  if (sprite) sprite.spriteFrame = null;
  if (page.__bgSpriteFrame__) loader.release(page.__bgSpriteFrame__.id);
}
