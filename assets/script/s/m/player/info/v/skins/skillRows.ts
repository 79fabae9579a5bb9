/** The skill rows that a partner's page and the skin window both show. */
import { Label, type Node } from '#engine';
import { Config, rowsOf } from '#m/cfg/Config';
import { showEach } from '#m/ui/cells';
import { formSkills } from '#s/m/fairy/skills';
import type { FSkItm } from '#s/m/fairy/v/tips/FSkItm';
import { skillCells } from '#s/m/fairy/v/window/skillCells';
import type { LockUnit, SkillCellKind } from '#s/m/fayBoy/ids';
import type { SkillFayBoy } from '#s/m/fayBoy/SkillFayBoy';
import { FyBySk } from '#s/m/fayBoy/v/com/FyBySk';
import { MarSkl } from '#s/m/mars/v/com/MarSkl';
import type { SInfo } from '#s/m/skin/SInfo';
import type { SkinsExtData } from '#types/proto';
import { PInfoM } from '../../PInfoM';

/** Each that is not learnt names the quality that unlocks it. */
export function showMergedSkills(row: Node, skin?: SInfo): void {
  const record = PInfoM.I.HTFormList;
  const skills = formSkills(record);
  const unlocked = Config.I.Cfg_PetAMerge_Data[record?.Id ?? 0]?.SkillCount ?? 0;
  for (const [at, cell] of skillCells(row, skills.length).entries()) {
    showLimtColor(cell, at);
    cell.upSkinExtData(skin?.cGoldUp ? skin.goldCInfo : null);
    cell.upUi(PInfoM.I.setSkillInfoTXHT(skills[at], record?.Id), at < unlocked);
  }
}

function showLimtColor(cell: FSkItm, position: number): void {
  const form = rowsOf(Config.I.Cfg_PetAMerge_Data).find(({ SkillCount }) => SkillCount > position);
  cell.needActiveLevel = form?.Quality ?? 0;
}

export function showWarGodSkills(row: Node, skin?: SInfo): void {
  const skills = skin ? PInfoM.I.gSSkillMars(skin.id, skin.cGoldUp, skin.goldCInfo) : [];
  showEach(row, skills, (slot, skill) => {
    slot.need('MarSkl', MarSkl).upUi(skill, true, skin?.goldCInfo);
    slot.need('skillName', Label).string = skill.name;
  });
}

export interface BoySkill {
  skill: SkillFayBoy;
  kind: SkillCellKind;
  unit: LockUnit;
  potential?: SkinsExtData;
}

export function showBoySkills(row: Node, skills: readonly BoySkill[]): void {
  showEach(row, skills, (node, { skill, kind, unit, potential }) => {
    const cell = node.need('', FyBySk);
    cell.stType(kind, unit);
    cell.stData(skill, true, true, potential);
  });
}
