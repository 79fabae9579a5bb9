import { Config, type Keyed, rowsOf } from '#m/cfg/Config';
import type { ItemCount } from '#m/uts/itemTexts';
import { single } from '#m/uts/single';
import { Attribute, AttrModel } from '#s/com/attr/AttrModel';
import { canPay } from '#s/m/bag/costs';
import type { IntAttr } from '#types/proto';
import { BuffM } from '../BuffM';
import { costOf } from '../costs';
import type { SkillRecord } from '../SkillM';

/** Until it is learnt its level is 0, and its text that of level 1. */
export interface TalentRecord extends SkillRecord {
  Active: boolean;
  /** It can be learnt or raised now. */
  Bred: boolean;
  /** The role's talent level is below `NeedLevel`. */
  Lock: boolean;
  NeedLevel: number;
  /** Absent at the top level. */
  next?: { Desc: string; cost: ItemCount };
}

/** The talents. Their levels together are the talent level, which gives attributes and opens further talents. */
export class TaletM {
  static get I(): TaletM {
    return single(TaletM);
  }

  private levels: Keyed<number> = {};

  setTalents(talents: readonly IntAttr[]): void {
    this.levels = Object.fromEntries(talents.map(({ k, v }) => [k, v]));
  }

  get currLv(): number {
    return rowsOf(this.levels).reduce((sum, level) => sum + level, 0);
  }

  attrVal(level: number): Attribute {
    return level ? AttrModel.GetAttributeTimes(Config.I.Cfg_Config_Data.TalentAttrId ?? 0, level) : new Attribute();
  }

  /** What the talent level and the single talents give. */
  get fightValue(): number {
    const setOf = ([id, level = 0]: [string, number?]) => Config.I.Cfg_Increase_Data[id]?.[level]?.AttrId ?? 0;
    const sets = Object.entries(this.levels).map((talent) => AttrModel.GetAttribute(setOf(talent)));
    return Attribute.Sum([this.attrVal(this.currLv), ...sets]).fightValue;
  }

  get talents(): TalentRecord[] {
    return rowsOf(Config.I.Cfg_RoleTalent).flatMap(({ Id }) => this.talent(Id) ?? []);
  }

  talent(id: number): TalentRecord | undefined {
    const row = Config.I.Cfg_RoleTalent[id];
    const Level = this.levels[id] ?? 0;
    const record = BuffM.I.describe(id, Math.max(Level, 1));
    if (!row || !record) return undefined;
    const above = BuffM.I.describe(id, Level + 1);
    const next = above && { Desc: above.Desc, cost: costOf(row.Cost, Level + 1) };
    const Lock = this.currLv < row.NeedLevel;
    const Bred = !Lock && canPay(next?.cost);
    return { ...record, Level, Active: Level > 0, Lock, Bred, NeedLevel: row.NeedLevel, next };
  }
}
