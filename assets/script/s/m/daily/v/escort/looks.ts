/** How goddesses and their escorts are drawn and named. */
import { escapeRichText, type Node, type Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import type { ItemCount } from '#m/uts/itemTexts';
import { setSprite } from '#m/uts/sprites';
import { WorldStrFormat } from '#m/uts/texts';
import { loopOn } from '#s/uts/loopingSheet';
import { ViewBlock } from '#s/uts/ViewBlock';
import type { RobbedRecord } from '#types/proto';
import { REVENGE_FACTOR } from '../../ids';

export const PICTURES = 'i/m/daily/dlyAct/shenNv/';
const FRAME_RATE = 11;

/**
 * An id without a config row leaves the holder as it was.
 */
export function showGoddess(holder: Node, id: number): void {
  const row = Config.I.Cfg_WestBoss_Data[id];
  if (row) loopOn(holder, `e/shenNv/${row.Img}`, FRAME_RATE);
}

/**
 * A missing tier or tier 0 hides the badge and loads no picture; tier 2 takes the picture that
 * ends in _2.
 */
export function showBlessing(badge: Sprite, tier = 0): void {
  badge.node.active = tier > 0;
  if (tier) setSprite(badge, `${PICTURES}img_shennv_nvwaqifu_${tier}`);
}

/**
 * Renames the fields to the IId and N that the item list expects, and leaves out names and levels.
 */
export function showGoods(holder: Node, goods: readonly ItemCount[]): void {
  ViewBlock.ShowItemList(
    holder,
    goods.map(({ id, num }) => ({ IId: id, N: num })),
    { needName: false, needLevel: false },
  );
}

/**
 * What a revenge would bring: each lost amount times REVENGE_FACTOR, without rounding.
 */
export const revengeGoods = ({ Prize }: RobbedRecord) =>
  Prize.map(({ ItemId, ItemNum }) => ({ id: ItemId, num: ItemNum * REVENGE_FACTOR }));

export const fullName = ({ World, N }: { World: string; N: string }) => WorldStrFormat(World) + N;
/**
 * For rich text only: a player's name may contain characters that would otherwise be read as
 * markup. Plain labels take fullName.
 */
export const richName = (who: { World: string; N: string }) => escapeRichText(fullName(who));
