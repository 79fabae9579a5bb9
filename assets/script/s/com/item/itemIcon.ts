import type { Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { gtSkId } from '#m/uts/pictures';
import { setSprite } from '#m/uts/sprites';

/** Empty for an id without a row. The small picture goes with a line of text. */
export function itemIconPath(itemId: number | string, small = false): string {
  const row = Config.I.GetCfgItem(itemId);
  return row ? `i/m/bag/itIcon/${gtSkId(row.PicID)}${small ? '_h' : ''}` : '';
}

/** The sprite is blank until the picture is in: in a reused place the old one would be another item's. */
export function setItemIcon(sprite: Sprite, itemId: number | string, small = false): void {
  const path = itemIconPath(itemId, small);
  if (sprite.__p__ !== path) sprite.spriteFrame = null;
  sprite.enabled = path !== '';
  if (path) setSprite(sprite, path);
}
