/** What the tables alone say about the mecha. */
import { Config, rowsOf } from '#m/cfg/Config';
import { numbersOf, str2Array, str2ArrayEx } from '#m/uts/itemTexts';
import { WHOLE } from '#m/uts/numbers';
import { inGreen } from '#m/uts/tints';
import { Attr, Attribute, AttrModel } from '#s/com/attr/AttrModel';
import { EquipFuncId } from '#s/com/equip/kinds';
import type { HeldItem } from '#s/m/bag/BagM';
import type { EquipCore } from '#types/proto';
import { CoreBoost, FIRST_MECHA } from './ids';
import type { CoreRow, YJCoreAttr } from './records';

export const gYJEquip = (mechaId: number) => Config.I.Cfg_YanJia_Data[mechaId];
export const gYJArr = () => rowsOf(Config.I.Cfg_YanJia_Data);
export const gYJSuitList = () => rowsOf(Config.I.Cfg_YanJiaSuit_Data);
export const gYJSuitInfo = (type: number) => Config.I.Cfg_YanJiaSuit_Data[type];
export const gYJEquipId = (type: number) => gYJSuitInfo(type)?.Quality ?? FIRST_MECHA;
export const gSuitId = (itemId: number) => gYJSuitList().find((row) => numbersOf(row.SuitItemId).includes(itemId));
export const gSuitPUpLev = (type: number, level: number) => Config.I.Cfg_YanJiaSuit_Lev_Data[`${type}_${level}`];
export const gSuitPDaZ = (itemId: number) => Config.I.Cfg_YanJiaSuit_Forge_Data[itemId];
export const gYJCoreList = () => rowsOf(Config.I.Cfg_YanJiaCore_Data);
export const gYJCoreLevInfo = (id: number, level: number) => Config.I.Cfg_YanJiaCore_Leve_Data[`${id}_${level}`];
export const gYJCoreStarInfo = (id: number, star: number) => Config.I.Cfg_YanJiaCore_Star_Data[`${id}_${star}`];
export const gBHSkillUp = () => str2Array(Config.I.Cfg_Config_YanJia.SoldierSoulSkillUp);
export const gBHSkillId = () => Config.I.Cfg_Config_YanJia.SoldierSoulSkillId;
export const slotName = (slot: number) => Config.I.Cfg_EquipUnLock_D[`${EquipFuncId.YJXT}_0_${slot}`]?.Name ?? '';

export function gBHDanCfgData(id: number, level: number) {
  return Config.I.Cfg_YanJia_SoldierSoul_Data.find(({ Id, Lev }) => Id === id && Lev === level);
}

/** Unlike `mul`, it rounds nothing and keeps the set's own fight value in proportion. */
export function scaled({ attrs, fightValue }: Attribute, factor: number): Attribute {
  const entries = attrs.map((entry) => new Attr({ ...entry, value: Number((entry.value * factor).toFixed(4)) }));
  return new Attribute({ attrs: entries, fightValue: Number((fightValue * factor).toFixed(4)) });
}

/** Mode 1 adds what the ratio has beyond 1, mode 2 the ratio itself. */
export function addAttr(previous: Attribute, set: Attribute, ratio: number, mode: 1 | 2): Attribute {
  return scaled(set, mode === 1 ? ratio - 1 : ratio).add(previous, true);
}

export function gYJCoreAttr(row: CoreRow, core: EquipCore | null): YJCoreAttr {
  const core_attr = AttrModel.GetAttribute(row.BaseAttr);
  const ratio = (gYJCoreLevInfo(row.Id, core?.Lev ?? 1)?.AttrPerct ?? WHOLE) / WHOLE;
  const core_addattr = core && core.Lev > 1 ? scaled(core_attr, ratio - 1) : new Attribute();
  core_attr.fightValue *= ratio;
  return { core_attr, core_addattr };
}

export function pieceAttr(piece: HeldItem, type: number, level = piece.itemData.Lev): Attribute {
  const own = new Attribute({ attrs: piece.attr?.attrs, fightValue: piece.BaseFightValue });
  return scaled(own, (gSuitPUpLev(type, level)?.AttrPerct ?? WHOLE) / WHOLE);
}

export function gYJSuitAttr(pieces: readonly (HeldItem | null)[], type: number, count: number) {
  const base_A = AttrModel.GetAttribute(count === 6 ? (gYJSuitInfo(type)?.SuitAttr ?? 0) : 0);
  const more_A = new Attribute({ fightValue: base_A.fightValue });
  for (const piece of pieces) if (piece) more_A.add(pieceAttr(piece, type), true);
  return { FV: more_A.fightValue, base_A, more_A };
}

const BOOSTED: Record<number, string> = {
  [CoreBoost.mecha]: '偃甲基础属性',
  [CoreBoost.suits]: '套装激活属性',
  [CoreBoost.cores]: '核心激活属性',
};

/** A core that is not owned is described at its first star. */
export function gYJCoreSkillInfo(row: CoreRow, core: Pick<EquipCore, 'Star'> | null) {
  const star = gYJCoreStarInfo(row.Id, core?.Star || 1);
  const effects = str2Array(star?.AttrPect).map(({ a, b }) => BOOSTED[a] + inGreen(`+${(b - WHOLE) / 100}%`));
  if (star?.SuitSkillLev) effects.push(`套装技能等级${inGreen(`+${star.SuitSkillLev}`)}`);
  return { name: row.SkillName, desc: `装配后，${effects.join('，')}` };
}

/** An entry of a list reads "first level:last level:value:gain a level". */
export function ASKDesc(first: readonly string[], second: readonly string[], level: number) {
  const valueIn = (list: readonly string[]) => {
    const entry = str2ArrayEx(list.join('|')).find(([from, to]) => from <= level && level <= to);
    return entry ? entry[2] + (level - 1) * (entry[3] ?? 0) : 0;
  };
  return { aa: valueIn(first), bb: valueIn(second) };
}
