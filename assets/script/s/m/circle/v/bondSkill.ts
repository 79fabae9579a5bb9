import { Config } from '#m/cfg/Config';
import { StringFormatArray } from '#m/uts/placeholders';
import { CirclM } from '../CirclM';

const FRAME_QUALITY = 5;

/** A circle's bond skill as a skill cell takes it, with its rich text. Before the bond it is that of the first stage. */
export function bondSkill(id: number) {
  const stage = CirclM.I.getFzStageById(id);
  const [skillId, level] = CirclM.I.gRzSkillId(id, stage || 1).split(':');
  const values = Config.I.Cfg_SkillData2_Data[`${skillId}_${level}`]?.Cparam.split('|') ?? [];
  const { SkillName = '', SkillDesc = '', SkillIconID = 0 } = Config.I.Cfg_Skill_Data[skillId] ?? {};
  const state = stage > 0 ? `(Lv.${level})` : '<color=#ff4242>(未激活)</c>';
  return {
    cell: {
      Name: SkillName,
      Icon: SkillIconID,
      Level: 0,
      Quality: FRAME_QUALITY,
      Active: stage > 0,
      Lock: stage === 0,
    },
    text: StringFormatArray(SkillDesc, ['', ...values]) + state,
  };
}
