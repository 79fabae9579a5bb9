import type { Sprite } from '#engine';
import { clearSprite, setSprite } from '#m/uts/sprites';

/** Shows a picture that the platform names. Any address but a web one, and a failed load, leave the sprite empty. */
export function showWebPicture(sprite: Sprite, address = ''): void {
  if (/^https?:\/\//i.test(address)) setSprite(sprite, address, null, 'png', () => clearSprite(sprite));
  else clearSprite(sprite);
}
