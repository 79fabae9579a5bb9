import type { Sprite, SpriteFrame } from '#engine';
import { Config } from '#m/cfg/Config';
import { ResMgr } from '#m/mgr/ResMgr';
import { getBorderImg } from '#m/uts/pictures';
import { lasting } from '#m/uts/single';
import { setSprite } from '#m/uts/sprites';

export enum SkillIconType {
  default = 0,
  GangSkill = 1,
}

const FOLDERS = {
  [SkillIconType.default]: 'i/m/sklIcn/sklIcn/',
  [SkillIconType.GangSkill]: 'i/m/sklIcn/secIcn/',
};
const PLAIN_BORDER = 'i/com/b/zbbg_bai';

/** Shows the icons of skills and sect skills, and their quality borders. */
export class SkillIcon {
  static get I(): SkillIcon {
    return lasting(SkillIcon);
  }

  setSprite(iconId: number | string, sprite: Sprite | null, _suffix = '', type = SkillIconType.default): void {
    setSprite(sprite, FOLDERS[type] + iconId);
  }

  getSpriteOfGangSkill(iconId: number | string, onLoaded: (frame: SpriteFrame) => void): void {
    ResMgr.I.getSpriteFrame(FOLDERS[SkillIconType.GangSkill] + iconId, onLoaded);
  }

  /** An unknown skill changes nothing, as for the next. */
  setSpriteBySId(skillId: number, sprite: Sprite | null): void {
    const skill = Config.I.Cfg_Skill_Data[skillId];
    if (skill) this.setSprite(skill.SkillIconID, sprite);
  }

  sSkillIconWithBor(skillId: number, icon: Sprite | null, border: Sprite | null): void {
    if (!Config.I.Cfg_Skill_Data[skillId]) return;
    const quality = Config.I.Cfg_SkillData3_Data[skillId]?.Quality;
    setSprite(border, quality ? getBorderImg(quality) : PLAIN_BORDER);
    this.setSpriteBySId(skillId, icon);
  }
}
