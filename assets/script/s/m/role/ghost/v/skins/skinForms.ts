/*
 * Turns the skill rows of the current companion into cells for a skin page. The rows are narrowed
 * to one owner, moved to the skin's form of the skill, and joined with the player's record for
 * level and state. The caller decides through the open callback which window a tap leads to.
 */
import { Config } from '#m/cfg/Config';
import { MsgToast } from '#m/ui/MsgToast';
import type { ShownSkill } from '#s/com/v/SkinSkills';
import { GradeM } from '#s/m/grade/GradeM';
import { SkillM } from '#s/m/skill/SkillM';
import type { SInfo } from '#s/m/skin/SInfo';
import { GhostM } from '../../GhostM';
import { SKIN_FORM, type SkillOwner } from '../../ids';
import { skillRows } from '../../rows';

type Open = (companion: ReturnType<GradeM['gGUpDataZV']>, index: number) => void;

/** The current companion's skills, or its weapon's, in the form that the skin gives them. */
export function skinForms(owner: SkillOwner, skin: SInfo, open: Open): ShownSkill[] {
  const record = GhostM.I.currZVNData();
  const { ObjId, Unlock } = record.Zorvan;
  const refuse = () => MsgToast.Show(`请先激活${Config.I.Cfg_Zorvan_Data[ObjId]?.Name}`);
  const rows = skillRows(ObjId).filter(({ IsSelf }) => IsSelf === owner);
  // The index counts the owner's rows before those without a skin form are dropped, so a gap
  // doesn't shift the later ones.
  return rows.flatMap((row, index) => {
    const skill = Config.I.Cfg_Skill_Data[row.SkillId + SKIN_FORM[owner].offset];
    if (!skill) return [];
    // Without a record, or at level 0, the cell is inactive and describes level 1.
    const own = GhostM.I.skillRecord(row);
    return {
      cell: {
        Id: skill.SkillId,
        Name: skill.SkillName,
        Icon: skill.SkillIconID,
        Active: Boolean(Unlock && own?.Unlock && skin.act),
        Lock: !Unlock,
      },
      desc: SkillM.I.gDescZV(skill.SkillId, own?.Level || 1),
      open: () => (Unlock ? open(GradeM.I.gGUpDataZV(record), index) : refuse()),
    };
  });
}
