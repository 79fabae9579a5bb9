/** The skins that a player owns, for every feature that reads or gives them. */
import type { Row } from '#m/cfg/Config';
import { SkinFn } from '#s/m/skin/ids';
import { type Player, tables, userData } from '#sandbox/services';
import { ProtoId } from '#types/proto';

export interface Owned {
  Id: number;
  L: number;
  W: number;
}

export const setting = (name: string) => Number(tables.Cfg_Config_Data[name]) || 0;

export function ownedSkins(player: Player): Owned[] {
  userData(player).Skins ??= [];
  return userData(player).Skins as Owned[];
}

export const ownedSkin = (player: Player, skinId: number) => ownedSkins(player).find(({ Id }) => Id === skinId);

export function ownedRows(player: Player, type: number): Row<'Cfg_Skin_Data'>[] {
  return ownedSkins(player).flatMap(({ Id }) => {
    const row = tables.Cfg_Skin_Data[Id];
    return row?.Type === type ? row : [];
  });
}

/** What the owned skins of a type add to its cap of mind pills. */
export const pillCapOfSkins = (player: Player, type: number) =>
  ownedRows(player, type).reduce((cap, { Prize }) => cap + Prize, 0);

/** How many more of each attribute pill the stars of the role's skins allow. */
export const pillsOfStars = (player: Player) =>
  setting('SkinDrugAdd') *
  ownedSkins(player).reduce((sum, { Id, L }) => sum + (tables.Cfg_Skin_Data[Id]?.Type === SkinFn.fashion ? L : 0), 0);

export function tellSkins(player: Player, Skins: Owned[]): void {
  player.send(ProtoId.S2CSkinChange_ID, { Skins });
}

/** Gives those that the player lacks, at one star. */
export function giveSkins(player: Player, skinIds: readonly number[]): void {
  const fresh = skinIds.filter((id) => !ownedSkin(player, id)).map((Id) => ({ Id, L: 1, W: 0 }));
  ownedSkins(player).push(...fresh);
  tellSkins(player, fresh);
}
