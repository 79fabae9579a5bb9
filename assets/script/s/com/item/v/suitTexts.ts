import { Config } from '#m/cfg/Config';
import { stringOutput } from '#m/uts/texts';
import { Attribute, AttrModel } from '#s/com/attr/AttrModel';
import { inUnits } from '#s/com/attr/attrKinds';
import type { EquipJingLian } from '#types/proto';

const INACTIVE = '#ab9495';
const PIECES_PER_TIER = 2;

const mergedByKey = (set: Attribute) => new Attribute().add(set, true).attrs;

/** One green line for each attribute. */
export function greenLines({ attrs }: { attrs: readonly { name: string; value: number | string }[] }): string {
  return attrs.map(({ name, value }) => `<color=#46FF69>${name}:${value}</c>`).join('<br/>');
}

/** The tiers of the companion's suit; those for which it wears too few pieces are grey. */
export function companionSuitText(tiers: readonly { Count: number; Attr: Attribute }[], worn: number): string {
  const lines = tiers.map(({ Count, Attr }, tier) => {
    const parts = [`${Count}件属性`, ...mergedByKey(Attr).map(({ name, showValue }) => ` ${name}:${showValue}`)];
    const isActive = PIECES_PER_TIER * (tier + 1) <= worn;
    return parts.map((part) => (isActive ? part : stringOutput(part, INACTIVE))).join('');
  });
  return lines.join('\n');
}

export function refinementText({ CurLevel, EquipSuitInfos }: EquipJingLian): string {
  const bonus = Config.I.Cfg_Equip_Suit_Upgrade_Key_Data[CurLevel]?.AttrPercent ?? 0;
  const suits = EquipSuitInfos.toSorted((a, b) => a.SuitNum - b.SuitNum);
  const rows = suits.flatMap(({ SuitId }) => Config.I.Cfg_Equip_Suit_Attr_SuitId_Data[SuitId] ?? []);
  const lines = rows.map(({ EquipNum, AttrId }) => {
    const raised = mergedByKey(AttrModel.GetAttribute(AttrId)).map(
      ({ key, name, value }) => `${name}:${inUnits(key, value + Math.floor((value * bonus) / 10_000))}`,
    );
    return [`${EquipNum}件属性`, ...raised].join(' ');
  });
  return lines.join('\n');
}
