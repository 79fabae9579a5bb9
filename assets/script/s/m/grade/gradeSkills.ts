/** The skill slots of an advancement line and of a spirit companion. */
import { Config, type Row, rowsOf } from '#m/cfg/Config';
import { String2Item } from '#m/uts/itemTexts';
import { AttrModel } from '#s/com/attr/AttrModel';
import { GhostM } from '#s/m/role/ghost/GhostM';
import type { UserGrade } from '#types/proto';
import { SKILL_SLOTS } from './lines';
import type { CompanionRecord, CompanionSkill, SkillData } from './records';

const OPENS_WITHOUT_ROW = 10;
const OWN_SKILL = 1;
const WEAPON_SLOT = 5;

const rowOf = (type: number, slot: number, level: number) => Config.I.Cfg_SkillGrade_Data[`${type}_${slot}_${level}`];

export function topSkillLevel(type: number, slot: number): number {
  let level = 0;
  while (rowOf(type, slot, level + 1)) level++;
  return level;
}

/** Indexed by slot. */
export function openLevels(type: number): number[] {
  return [0, ...SKILL_SLOTS.map((slot) => rowOf(type, slot, 1)?.OpenLevel ?? 0)];
}

export function lineSkills(type: number, record: UserGrade): SkillData[] {
  return SKILL_SLOTS.flatMap((part) => {
    const lv = record[`SK${part}`];
    const row = rowOf(type, part, Math.max(lv, 1));
    const maxLv = topSkillLevel(type, part);
    const next = rowOf(type, part, Math.min(maxLv, lv + 1));
    if (!row || !next) return [];
    const cost = String2Item(next.NeedItem.split('|')[0]);
    return {
      icon: row.IconID,
      name: row.SkillName,
      part,
      skillID: 0,
      lv,
      maxLv,
      openLv: openLevels(type)[part] || OPENS_WITHOUT_ROW,
      nItem: cost.id,
      nNum: cost.num,
      attr: lv ? AttrModel.GetAttribute(row.AttrId) : null,
      nAttr: lv < maxLv ? AttrModel.GetAttribute(next.AttrId) : null,
    };
  });
}

type CompanionRow = Row<'Cfg_Zorvan_Skill_Data'>;

const companionRows = (objId: number) => rowsOf(Config.I.Cfg_Zorvan_Skill_Data).filter((row) => row.ObjId === objId);

function companionSlot(
  part: number,
  row: CompanionRow | undefined,
  state: { skillId: number | undefined; lv: number; own: CompanionSkill | undefined },
): SkillData[] {
  const skill = Config.I.Cfg_Skill_Data[state.skillId ?? 0];
  if (!row || !skill) return [];
  const { lv } = state;
  const attrAt = (level: number) => {
    const base = AttrModel.GetAttribute(row.AttrBase);
    return level > 1 ? base.add(AttrModel.GetAttribute(row.AttrLevel).mul(level - 1)) : base;
  };
  const cost = state.own?.Unlock
    ? { nItem: row.ItemId, nNum: row.ItemNum + row.ItemNumInc * lv }
    : { nItem: row.UnlockItem, nNum: row.UnlockItemNum };
  return [
    {
      icon: skill.SkillIconID,
      name: skill.SkillName,
      part,
      skillID: skill.SkillId,
      lv,
      maxLv: row.MaxLevel,
      openLv: 0,
      ...cost,
      attr: lv ? attrAt(lv) : null,
      nAttr: !lv || lv < row.MaxLevel ? attrAt(lv + 1) : null,
    },
  ];
}

/** The levels are the record's; what is unlocked or replaced is read from the owner's current companion. */
export function companionSkills(objId: number, record?: CompanionRecord | null, owner = GhostM.I): SkillData[] {
  const rows = companionRows(objId);
  const slotRows = rows.filter((row) => row.IsSelf === OWN_SKILL);
  return SKILL_SLOTS.flatMap((part) => {
    const own = owner.currZVNData().Skills[part - 1];
    const lv = record?.Skills.findLast((skill) => skill.Part % WEAPON_SLOT === part)?.Level ?? 0;
    return companionSlot(part, slotRows[part - 1], { skillId: own?.ZVSkillId || rows[part - 1]?.SkillId, lv, own });
  });
}

export function companionWeaponSkill(objId: number, record?: CompanionRecord | null, owner = GhostM.I): SkillData[] {
  const row: CompanionRow | undefined = companionRows(objId)[WEAPON_SLOT - 1];
  const skill = record?.LWSkill?.[0];
  const own = owner.currZVNData().LWSkill[0];
  return companionSlot(WEAPON_SLOT, row, { skillId: skill?.ZVSkillId || row?.SkillId, lv: skill?.Level ?? 0, own });
}
