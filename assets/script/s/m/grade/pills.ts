/** The arithmetic of pills, which the advancement lines and the role skins share. */
import { Config, type Keyed } from '#m/cfg/Config';
import { AttrModel } from '#s/com/attr/AttrModel';
import { BagM } from '#s/m/bag/BagM';
import { skinsOfType } from '#s/m/skin/skinRows';
import { OWN_SKINS } from './gradeSkins';
import { PROGRESS_PER_USE } from './lines';
import type { PillInfo, PoolInfo } from './records';

/** The cap of a level that has no row, so that its bar never fills. */
const NEVER_FULL = 1_000_000_000;

export function pillInfo(itemId: number, eaten: number, list: PillInfo['list']): PillInfo {
  const iCfg = Config.I.GetCfgItem(itemId);
  return { iCfg, own: BagM.I.getNumByIId(itemId), attr: AttrModel.GetAttribute(iCfg?.AttrId ?? 0).mul(eaten), list };
}

/** The skins of a type that raise its pill cap, by rising id. */
export function capSkins(type: number, owner = OWN_SKINS): PillInfo['list'] {
  return skinsOfType(type)
    .filter(({ Prize }) => Prize > 0)
    .sort((a, b) => a.Id - b.Id)
    .map(({ Id, Name, Prize }) => ({ name: Name, max: Prize, unlock: Boolean(owner.skinOf(Id)) }));
}

export function capFromSkins(type: number, owner = OWN_SKINS): number {
  return capSkins(type, owner).reduce((cap, { max, unlock }) => cap + (unlock ? max : 0), 0);
}

/** `fills` is the level whose `Exp` is the cap. */
export function poolInfo(
  levels: Keyed<{ AttrId: number; Exp: number }>,
  { lv, exp, fills }: { lv: number; exp: number; fills: number },
  pill: { item: number; worth: number },
): PoolInfo {
  const attrAt = (level: number) => AttrModel.GetAttribute(levels[level]?.AttrId ?? 0);
  const max = Number(levels[fills]?.Exp ?? NEVER_FULL);
  const needed = Math.max(0, Math.ceil((max - exp) / (pill.worth || PROGRESS_PER_USE)));
  const useNum = Math.min(BagM.I.getNumByIId(pill.item), needed);
  return { lv, attr: attrAt(lv), nAttr: attrAt(lv + 1), exp, max, item: pill.item, needed, useNum };
}
