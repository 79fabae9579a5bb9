import type { Sprite } from '#engine';
import { setSprite } from '#m/uts/sprites';
import { SectM } from '../../SectM';

export function showFamilyBadge(sprite: Sprite, symbolId: number): void {
  const symbol = SectM.I.family.getFamZH()[symbolId];
  sprite.node.active = Boolean(symbol);
  if (symbol) setSprite(sprite, `i/m/sect/${symbol.PicPath}`);
}
