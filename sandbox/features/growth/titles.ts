/** Titles are skins with a table of their own, so the requests of the skins come here for them. */

import { TitleFn } from '#s/m/role/title/ids';
import { isOpen, type Player, pay, raise, setAttrs, TAG, tables } from '#sandbox/services';
import { SKIN_TAG } from '#table/skin';
import { giveSkins, ownedSkin, ownedSkins, setting, tellSkins } from './ownedSkins';

export const isTitle = (skinId: number) => tables.Cfg_SkinTitle[skinId] !== undefined;

export const ownedTitles = (player: Player) => ownedSkins(player).filter(({ Id }) => isTitle(Id));

/** The attribute names the picture, and its last digit says whether that moves. */
function showWorn(player: Player): void {
  const worn = ownedTitles(player).find(({ W }) => W);
  const row = worn && tables.Cfg_SkinTitle[worn.Id];
  const moves = row?.Dynamic && worn && worn.L >= row.Level;
  // The last digit is 1 for a moving picture and 0 for a still one. A `Dynamic` of 7 at a
  // sufficient star gives 71, an `AnimId` of 12 gives 120, and no worn title gives 0.
  setAttrs(player, { Show_Role_Title: moves ? row.Dynamic * 10 + 1 : Number(row?.AnimId ?? 0) * 10 });
}

export function unlockTitle(player: Player, titleId: number): number {
  const IId = tables.Cfg_SkinTitle[titleId]?.UnlockItem;
  if (!isOpen(player, TitleFn.titles)) return TAG.closed;
  if (!IId || ownedSkin(player, titleId)) return TAG.failed;
  const tag = pay(player, { IId, N: 1 });
  if (!tag) giveSkins(player, [titleId]);
  return tag;
}

export function raiseTitle(player: Player, titleId: number): number {
  const row = tables.Cfg_SkinTitle[titleId];
  const owned = ownedSkin(player, titleId);
  if (!row || !owned) return SKIN_TAG.notOwned;
  const tag = raise(player, owned, 'L', {
    // Returning undefined ends the climb, either at the star limit or for a title that cannot be
    // raised at all.
    step: (level) => (row.CanLevelUp && row.UnlockItem && level < setting('SkinLevel_Title') ? row : undefined),
    cost: ({ UnlockItem }) => ({ IId: UnlockItem, N: 1 }),
  });
  if (tag) return tag;
  tellSkins(player, [owned]);
  // The new star may be the one from which the picture moves, so a worn title is shown afresh.
  if (owned.W) showWorn(player);
  return TAG.done;
}

export function dressTitle(player: Player, titleId: number, isWorn: boolean): number {
  const owned = ownedSkin(player, titleId);
  if (!owned) return SKIN_TAG.notOwned;
  if (!isWorn && !owned.W) return TAG.failed;
  // The comparison is by object, so `owned` must be the very record in the list. All other titles
  // lose the flag, which leaves one worn at most.
  for (const title of ownedTitles(player)) title.W = Number(isWorn && title === owned);
  tellSkins(player, ownedTitles(player));
  // This reads the flags, so it has to follow the loop that sets them.
  showWorn(player);
  return TAG.done;
}
