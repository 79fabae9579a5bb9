import { Config } from '#m/cfg/Config';
import { str2Array } from '#m/uts/itemTexts';
import { decimalAdjustSub, decimals } from '#m/uts/numbers';
import { lasting } from '#m/uts/single';
import { OwnedFairies } from '#s/m/fairy/OwnedFairies';
import { FuncType } from '#s/m/grade/FuncType';
import { OwnedPets } from '#s/m/pet/OwnedPets';
import { roleSkinFightValue } from '#s/m/skin/skinRows';
import type { IntAttr } from '#types/proto';
import { Attr, Attribute, attrNameOf, calcFightValue } from './Attribute';
import { AttrName, attrKey, attrTypeOf, getUnit } from './attrKinds';
import * as texts from './attrTexts';

export { Attr, Attribute, AttrNum } from './Attribute';
export { AttrName } from './attrKinds';

/** A line whose value is ready for display and must not be scaled again. */
export type ShownAttr = Pick<Attr, 'key' | 'name' | 'attrType'> & { value: number | string };

/** By type: the line, and what that fraction of the raised fight value comes to. */
const EXTRA_BONUSES: Record<number, [line: string, worth: (ratio: number) => number | undefined] | undefined> = {
  1200: ['主角时装基础属性额外加成{0}%', (ratio) => roleSkinFightValue(ratio)],
  1201: ['天仙基础属性额外加成{0}%', (ratio) => OwnedFairies.I.getBaseFightValue(ratio)],
  1202: ['出战宠物总战力加成{0}%', (ratio) => OwnedPets.I.fightingValue(ratio)],
};
const SET_PART = 1;
const INCREASE_PART = 2;

function amountsOf(fields: object, isAttr: (key: string) => boolean): Attr[] {
  const amounts = Object.entries(fields).filter(([key, value]) => value && isAttr(key));
  return amounts.map(([key, value]) => Attr.of(key, Number(value)));
}

function asBonusLine(entry: Attr): Attr {
  const { num_unit, str_unit } = getUnit(entry.key);
  return new Attr({ ...entry, name: `${entry.name}+{0}${str_unit}`, value: entry.value / num_unit, isPer: true });
}

function featureSet(setId: number): Attribute {
  const set = AttrModel.GetAttribute(setId);
  const row = Config.I.Cfg_Attribute_Data[setId];
  if (row?.GradeType === FuncType.RoleEquip) {
    set.attrs.push(new Attr({ name: '角色装备基础属性+{0}%', value: row.GradeAdd / 100, isPer: true }));
  }
  const isBonus = (type: number) => (type >= 19 && type <= 22) || Attribute.checkIsPercent(type);
  set.attrs = set.attrs.map((entry) => (isBonus(entry.attrType) ? asBonusLine(entry) : entry));
  return set;
}

/** Turns attribute data into sets and texts. Every set that it hands out is new, and the caller's to change. */
export class AttrModel {
  static get I(): AttrModel {
    return lasting(AttrModel);
  }

  static readonly getUnit = getUnit;
  static readonly GetColorStr = texts.GetColorStr;
  static readonly GetColorStr1 = texts.GetColorStr1;
  static readonly GetColorStr2 = texts.GetColorStr2;
  static readonly GetColorStr3 = texts.GetColorStr3;
  static readonly GetStr = texts.GetStr;
  static readonly GetSpecialStr = texts.GetSpecialStr;

  /** An id without a row gives an empty set. */
  static GetAttribute(setId: number | string): Attribute {
    const row = Config.I.Cfg_Attribute_Data[setId];
    if (!row) return new Attribute();
    const attrs = amountsOf(row.Attrs, (key) => attrTypeOf(key) > 0).sort((a, b) => a.attrType - b.attrType);
    return new Attribute({ id: row.Id, fightValue: row.FightValue, gradeAdd: row.GradeAdd, attrs });
  }

  static GetAttributeTimes(setId: number | string, times: number): Attribute {
    const set = AttrModel.GetAttribute(setId);
    set.fightValue = decimalAdjustSub(set.fightValue * times, 0);
    for (const entry of set.attrs) entry.value = decimalAdjustSub(entry.value * times, 0);
    return set;
  }

  /** The lines that raise the base attributes of skins, fairies or pets. */
  static GetExtraAttr(setId: number | string, times = 1): Attribute {
    const set = new Attribute();
    for (const { a: type, b: value } of str2Array(Config.I.Cfg_Attribute_Data[setId]?.Attrs.ExtraAttr)) {
      const [name, worth] = EXTRA_BONUSES[type] ?? [];
      if (!worth) continue;
      set.attrs.push(new Attr({ name, value: decimals((value / 100) * times, 2), isPer: true }));
      set.fightValue += worth((value / 10_000) * times) ?? 0;
    }
    return set;
  }

  static GetAttrPet(petAttrId: number | string): Attribute {
    const row = Config.I.Cfg_Attr_Pet_Data[petAttrId];
    return new Attribute(row && { fightValue: row.FightValue, attrs: amountsOf(row, (key) => key in AttrName) });
  }

  static GetAttrDragonSoul(setId: number | string): { fightValue: number; attrs: ShownAttr[] } {
    const { fightValue, attrs } = AttrModel.GetAttribute(setId);
    const shown = ({ key, name, attrType, value }: Attr): ShownAttr => {
      const percentType = Config.I.Cfg_Attr_Relation_Data[attrType]?.PercentType;
      const amount = percentType ? value / 100 : value;
      return { key, name, attrType, value: percentType === 1 ? `${decimalAdjustSub(amount, 4)}%` : Math.floor(amount) };
    };
    return { fightValue, attrs: attrs.map(shown) };
  }

  static GetAttrByFeatureId(featureId: number | string): Attribute {
    const merged = new Attribute();
    for (const { ObjType, ObjId, ObjLevel } of Config.I.Cfg_Feature_Data[featureId] ?? []) {
      if (ObjType !== SET_PART && ObjType !== INCREASE_PART) continue;
      const part = ObjType === SET_PART ? featureSet(ObjId) : AttrModel.GetIncreaseDesc(ObjId, ObjLevel);
      merged.fightValue += part.fightValue;
      merged.gradeAdd += part.gradeAdd;
      merged.attrs.push(...part.attrs);
    }
    return merged;
  }

  /** A bonus that grows by level: its attributes, and its own line of text. */
  static GetIncreaseDesc(id: number, level: number): Attribute {
    const row = Config.I.Cfg_Increase_Data[id]?.[level];
    const set = AttrModel.GetAttribute(row?.AttrId ?? 0);
    if (row?.Desc) set.attrs.push(new Attr({ name: row.Desc, value: row.Value, isPer: true }));
    return set;
  }

  /** Reads "type:percent|type:percent": by how much each attribute is raised. */
  static GetAttrByAttrAdd(text: string): Attr[] {
    return str2Array(text).map(({ a: type, b: value }) => {
      const key = attrKey(type);
      return new Attr({ key, name: `${attrNameOf(key)}+{0}%`, value, isPer: true });
    });
  }

  static GetAttrSwordSoul(itemId: number): Attribute {
    return AttrModel.GetAttribute(Config.I.GetCfgItem(itemId)?.AttrId ?? 0);
  }

  /** The set of a list that the server has sent. */
  SetAttribute(amounts: readonly IntAttr[]): Attribute {
    const attrs = amounts.map(({ k, v }) => Attr.of(attrKey(k), v));
    return new Attribute({ attrs, fightValue: calcFightValue(amounts) });
  }

  readonly calcFightValue = calcFightValue;
}
