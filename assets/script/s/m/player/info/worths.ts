/** Fight values over any player's records. */
import { Config, rowsOf } from '#m/cfg/Config';
import type { Attribute } from '#s/com/attr/AttrModel';
import { getUnit } from '#s/com/attr/attrKinds';
import type { Owner } from '#s/com/item/ItemDataDetail';
import { BagM } from '#s/m/bag/BagM';
import { wrapItem } from '#s/m/bag/ItemData_C';
import { WORN } from '#s/m/bag/itemKinds';
import type { WZTZM } from '#s/m/role/WZTZ/WZTZM';
import { attrOf } from '#s/m/swordH/rows';
import { getEquipRoleFightValue, getEquipSouls, type SoulOwner } from '#s/m/swordH/rules';
import type { ItemData } from '#types/proto';

export const soulAttrs = (owner: SoulOwner): Attribute[] => getEquipSouls(owner).flatMap((soul) => attrOf(soul) ?? []);

/** What the inlaid souls add by raising the role's equipment. */
export const raisedGearValue = (owner: SoulOwner) =>
  getEquipSouls(owner).reduce(
    (sum, { itemData }) => sum + getEquipRoleFightValue(owner, itemData.IId, itemData.Lev || 1),
    0,
  );

/** A percentage raises the plain values of its own kind, unless the kind is counted in hundredths of a percent. */
export function soulFightValue(owner: SoulOwner): number {
  const entries = soulAttrs(owner).flatMap(({ attrs }) => attrs);
  let total = raisedGearValue(owner);
  for (const kind of new Set(entries.map(({ attrType }) => attrType))) {
    const weight = Config.I.Cfg_Attr_Relation_Data[kind]?.FightValue ?? 0;
    const ofKind = entries.filter(({ attrType }) => attrType === kind);
    const sum = (percent: boolean) =>
      ofKind.reduce((all, { isPer, value }) => all + (!isPer === !percent ? value : 0), 0);
    const isRate = getUnit(ofKind[0].key).str_unit !== '';
    total += weight * (isRate ? sum(false) + sum(true) * 100 : sum(false) * (1 + sum(true) / 100));
  }
  return Math.floor(total);
}

/** Of the pieces that are worn. */
export const gearFightValue = (gear: readonly ItemData[], owner: Owner) =>
  gear.reduce((sum, item) => sum + (item.Pos === WORN ? BagM.I.gEqpFV(wrapItem(item), owner) : 0), 0);

export function kingFightValue(kings: WZTZM): number {
  const sets = rowsOf(Config.I.Cfg_King_Suit_Data).flatMap(({ Id }) =>
    kings.gInfo(Id)
      ? [kings.gEquipAttr(Id), kings.gSuitLvAttr(Id), kings.gCollectAttr(Id), kings.gLifeAttr(Id), kings.gWingAttr(Id)]
      : [],
  );
  return sets.reduce((sum, { fightValue }) => sum + fightValue, 0);
}
