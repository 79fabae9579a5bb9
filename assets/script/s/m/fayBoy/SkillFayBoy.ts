import { Config } from '#m/cfg/Config';
import { type Attribute, AttrModel } from '#s/com/attr/AttrModel';
import { BuffM } from '#s/m/skill/BuffM';
import { SkillM } from '#s/m/skill/SkillM';

/** The effect of a skill that is not held. */
export const NONE = '无';

/** A skill, an increase or a line of attributes, as the skill cells show it. */
export class SkillFayBoy {
  id = 0;
  type = 0;
  skType = 0;
  icon = 0;
  name = '';
  q = 0;
  Desc = NONE;
  /** Empty at the top. */
  NDesc = '';
  bOpen = false;
  lv = 0;
  maxLv = 0;
  /** The level, stage or star that opens the next level, and the same in words. */
  openLv = 0;
  nLimtDesc = '';
  attr?: Attribute;
  nAttr?: Attribute;
  fv = 0;
  /** The toy master's slot. */
  part = 0;
  /** For the lock texts of other features: a star chart's node, and a unit of their own. */
  lv2 = 0;
  suffix = '';

  constructor(fields: Partial<SkillFayBoy> = {}) {
    Object.assign(this, fields);
  }
}

/** What skills and increases have in common. `look` is undefined for one without a row. */
export interface Effect {
  look(id: number, level: number): Pick<SkillFayBoy, 'id' | 'icon' | 'name' | 'q'> | undefined;
  text(id: number, level: number): string;
}

export const SKILL: Effect = {
  look(id, level) {
    const row = Config.I.Cfg_Skill_Data[id];
    return row && { id, icon: row.SkillIconID, name: row.SkillName, q: SkillM.I.gSkDt(id, level)?.Quality ?? 0 };
  },
  text: (id, level) => (id > 0 && level > 0 ? SkillM.I.gDesc(id, level) : NONE),
};

export const INCREASE: Effect = {
  look(id, level) {
    const row = Config.I.Cfg_Increase_Data[id]?.[Math.max(level, 1)];
    return row && { id, icon: row.Icon, name: row.Name, q: row.Quality };
  },
  text: (id, level) => (id > 0 && level > 0 ? BuffM.I.incDesc(id, level) : NONE),
};

/** For paper. */
export const attrLines = (set: Attribute | undefined) => AttrModel.GetColorStr(set, 1, '\n', '#8d4a2c', '#12a710');
