import { escapeRichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { rowsOf } from '#m/cfg/table';
import type { Row } from '#m/cfg/tables/index';
import { ModBse } from '#m/ui/ModBse';
import { single } from '#m/uts/single';

/** The `Effect_Type` of an active skill. */
export const ACTIVE_SKILL = 1;

type SkillLevel = Row<'Cfg_SkillData_Data'>;
export type SkillIds = string | readonly string[];

export interface SkillRecord {
  Cfg_Skill: Row<'Cfg_Skill_Data'>;
  Cfg_SkillData: SkillLevel;
}

export interface BuffRecord {
  Cfg_Buff: Row<'Cfg_Buff_Data'>;
  Cfg_BuffEffect: Row<'Cfg_BuffEffect_Data'> | undefined;
}

/** The configuration browser's lookups. A search text is a whole id or a part of a name. */
export class CfgModM extends ModBse {
  static get I(): CfgModM {
    return single(CfgModM);
  }

  getSkillByPet(text: string): string[] {
    const pets = rowsOf(Config.I.Cfg_Pet2_D).filter(({ PetId, Name }) => matches(text, PetId, Name));
    return idsIn(pets.map((pet) => pet.BaseSkillId));
  }

  getSkillBySkin(text: string): string[] {
    const skins = rowsOf(Config.I.Cfg_Skin_Data).filter(({ Id, Name }) => matches(text, Id, Name));
    const grades = skins.flatMap(({ Id }) => rowsOf(Config.I.Cfg_SkinGradeSkill_Data[Id] ?? {}));
    return idsIn(grades.flatMap((stars) => rowsOf(stars)).flatMap((row) => [row.ActiveSkillIds, row.PassiveSkills]));
  }

  getSkillBySkill(name: string): string[] {
    const skills = rowsOf(Config.I.Cfg_Skill_Data).filter(({ SkillName }) => SkillName.includes(name));
    return skills.map(({ SkillId }) => String(SkillId));
  }

  getBuffByEffect(text: string): string[] {
    const { Cfg_Buff_Data, Cfg_BuffEffect_Data } = Config.I;
    return rowsOf(Cfg_Buff_Data)
      .filter(({ BuffEffect }) => matches(text, BuffEffect, Cfg_BuffEffect_Data[BuffEffect]?.Name))
      .map(({ BuffId }) => String(BuffId));
  }

  getBuffByBuffId(id: string): string[] {
    return Config.I.Cfg_Buff_Data[Number(id)] ? [id] : [];
  }

  /** One record for each level of each skill. */
  getAllSkillInfo(ids: SkillIds): SkillRecord[] {
    const levels = rowsOf(Config.I.Cfg_SkillData_Data);
    return [ids].flat().flatMap((id) => {
      const Cfg_Skill = Config.I.Cfg_Skill_Data[Number(id)];
      if (!Cfg_Skill) return [];
      const own = levels.filter(({ SkillId }) => SkillId === Cfg_Skill.SkillId);
      return own.map((Cfg_SkillData) => ({ Cfg_Skill, Cfg_SkillData }));
    });
  }

  getBuffInfoByBuffId(ids: readonly string[]): BuffRecord[] {
    return ids.flatMap((id) => {
      const Cfg_Buff = Config.I.Cfg_Buff_Data[Number(id)];
      return Cfg_Buff ? [{ Cfg_Buff, Cfg_BuffEffect: Config.I.Cfg_BuffEffect_Data[Cfg_Buff.BuffEffect] }] : [];
    });
  }

  /** Fills "{1}" to "{4}". A place without a value stays as it is, so that the gap in the table shows. */
  skDeP(row: SkillLevel, template: string, level: number): string {
    const values =
      row.Effect_Type === ACTIVE_SKILL
        ? [row.Param1, row.Param2, row.Param3, row.Param4].map((ranges) => valueAt(ranges, level))
        : row.Cparam.split('|');
    return template.replace(/\{([1-4])\}/g, (place, number) => escapeRichText(values[number - 1] || place));
  }
}

function matches(text: string, id: number, name = ''): boolean {
  return /^\d+$/.test(text) ? Number(text) === id : name.includes(text);
}

/** The ids in lists such as "101|102" or "101:1|102:3", each once. */
function idsIn(lists: string[]): string[] {
  const ids = lists.flatMap((list) => list.split('|')).map((entry) => entry.split(':')[0]);
  return [...new Set(ids)].filter((id) => Number(id) > 0);
}

/** Ranges read "first level:last level:value[:step per level]", joined by "|". A bare number holds for all levels. */
function valueAt(ranges: string, level: number): string {
  if (!ranges.includes(':')) return ranges;
  for (const range of ranges.split('|')) {
    const [first, last, value, step = 0] = range.split(':').map(Number);
    if (level >= first && level <= last) return String(Number((value + (level - 1) * step).toFixed(4)));
  }
  return '';
}
