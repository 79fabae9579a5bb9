/*
 * Puts a monster's head icon on a sprite; an unknown id leaves the sprite unchanged.
 */
import type { Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { setSprite } from '#m/uts/sprites';

export function showHead(sprite: Sprite, monsterId = 0): void {
  const monster = Config.I.Cfg_Monster_Data[monsterId];
  if (monster) setSprite(sprite, `i/m/pHdIcn/${monster.AnimId}`);
}
