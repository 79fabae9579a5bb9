/** What every kind of skin asks of the tables and the role. The attribute model reads it, so it must not import the bag. */
import { Config, type Row } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { Attribute } from '#s/com/attr/Attribute';
import { AttrModel } from '#s/com/attr/AttrModel';
import { SkinFn } from './ids';
import { SKINTYPE } from './kinds';
import type { SInfo } from './SInfo';

/** A new list, in table order. */
export function skinsOfType(type: number): Row<'Cfg_Skin_Data'>[] {
  return (Config.I.Cfg_SkinIds_Type_Dict[type] ?? []).flatMap((id) => Config.I.Cfg_Skin_Data[id] ?? []);
}

/** 0 while not owned. */
export function starOf(skinId: number): number {
  return RoleM.I.gSkin(skinId)?.L ?? 0;
}

/** The fraction by which that many stars raise a skin's attributes. */
export function starGrowth(stars: number): number {
  return (stars * (Number(Config.I.Cfg_Config_Data.SkinUpAttrMulti) || 0)) / 10_000;
}

/** The multiplier of a role skin or an outfit's part. */
export const starFactor = (star: number) => 1 + starGrowth(star);

/** What an owned skin gives at a star. The first one adds nothing to a line's skin, nor to a part of an `HD` suit. */
export function attrOf({ Id, Type, AttrId }: Row<'Cfg_Skin_Data'>, star: number): Attribute {
  const isOfRole = Type === SkinFn.fashion || Type === SkinFn.outfit;
  const isFromFirst = isOfRole && Config.I._Cfg_SkinSuitId[Id]?.Type !== SKINTYPE.HD;
  return AttrModel.GetAttribute(AttrId).mul(starFactor(isFromFirst ? star : Math.max(0, star - 1)));
}

/** What the owned role skins give by their stars. */
export function roleSkinAttr(): Attribute {
  const owned = skinsOfType(SkinFn.fashion).filter(({ Id }) => RoleM.I.gSkin(Id));
  return Attribute.Sum(owned.map((row) => attrOf(row, starOf(row.Id))));
}

/** That fraction of its fight value. */
export function roleSkinFightValue(ratio: number): number {
  return Math.floor(roleSkinAttr().fightValue * ratio);
}

/** By how much one star of a role skin raises the limit of each attribute pill. */
export function pillsPerStar(): number {
  return Number(Config.I.Cfg_Config_Data.SkinDrugAdd) || 0;
}

/** By how much all of them do. */
export function pillsOfSkins(): number {
  return pillsPerStar() * skinsOfType(SkinFn.fashion).reduce((stars, { Id }) => stars + starOf(Id), 0);
}

/** The star cap of role skins and suit parts. */
export function topRoleStar(): number {
  return Number(Config.I.Cfg_Config_Data.SkinLevel_Role) || Number.POSITIVE_INFINITY;
}

/** In place: what can be activated, the worn skin, the owned, the rest; in each group the plainest first. */
export function skinSort(skins: SInfo[]): SInfo[] {
  const rank = ({ cAct, isCur, act }: SInfo) => 4 * Number(cAct) + 2 * Number(isCur) + Number(act);
  return skins.sort((a, b) => rank(b) - rank(a) || a.q - b.q || a.id - b.id);
}
