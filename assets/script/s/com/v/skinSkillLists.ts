/** The skills of line and partner skins, as the skill row shows them. */
import { Config } from '#m/cfg/Config';
import { Views } from '#m/ui/Views';
import { gSkinSkill, gSSkillDrgn } from '#s/m/grade/gradeSkins';
import type { SkinSkillItem } from '#s/m/grade/records';
import type { SInfo } from '#s/m/skin/SInfo';
import { AttrModel } from '../attr/AttrModel';
import type { ShownSkill } from './SkinSkills';

export const NEEDS_SKIN = '激活该皮肤后生效';
const ACTIVE_SKILL = 1;

export function fightSkill(skin: SInfo, skill: SkinSkillItem, Quality = skin.q): ShownSkill {
  const TypeS = (skill.skillType ?? Config.I.Cfg_Skill_Data[skill.id]?.SkillType) === ACTIVE_SKILL;
  const look = { Quality, TypeS, Active: skin.act, isShowHS: Boolean(skin.goldCInfo?.Status) };
  return {
    cell: { Id: skill.id, Icon: skill.icon, Name: skill.name, ...look },
    desc: skill.desc,
    condition: NEEDS_SKIN,
  };
}

/** A war god's tip also lists the stages of his star change. */
export function warGodSkill(skin: SInfo, skill: SkinSkillItem): ShownSkill {
  return { ...fightSkill(skin, skill), open: () => Views.MrSkTp.Show(skill, skin.goldCInfo) };
}

export const dragonSkills = (skin: SInfo) => gSSkillDrgn(skin.id).map((skill) => fightSkill(skin, skill));

/** Those that give attributes and rise with the skin's stars. */
export function starSkills(skin: SInfo): ShownSkill[] {
  return gSkinSkill(skin.id).map((skill) => {
    const { attr, nAttr, openLv } = skill;
    const effect = AttrModel.GetColorStr(attr ?? nAttr, 1, '  ', '#8d4a2c', '#12a710');
    return {
      cell: { Icon: skill.icon, Name: skill.name, Quality: skin.q, Level: attr ? skill.star : 0, Lock: !attr },
      desc: attr ? effect : `<color=#ff3e40>${openLv}星开启</c>  ${effect}`,
      condition: `${openLv}星开启`,
      open: () => Views.DeSTip.Show(skill),
    };
  });
}
