import type { Label, Node, RichText, Sprite } from '#engine';
import { Config, rowsOf } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { SkillM } from '#s/m/skill/SkillM';
import { SkillIcon } from '#s/uts/SkillIcon';
import type { SkinsExtData } from '#types/proto';
import { FayBoyM } from '../../FayBoyM';
import { POTENTIAL_PASSIVE } from '../../ids';
import { showSteps } from './potentialSteps';

/** The tip of a potential skill: its plain effect, and what each step of the potential makes of it. */
export class FySkTp extends CmpBse {
  static Show(skillId: number, record: SkinsExtData | undefined, level = 1, type = 1): void {
    const fill = (node: Node) => node.need('', FySkTp).initUI(skillId, record, level, type);
    UIMgr.I.showPrefab('p/m/fayBoy/FySkTp', GmMgr.I.topUI, fill);
  }

  sName!: Label;
  icon!: Sprite;
  iconbor!: Sprite;
  defaulSkill!: RichText;
  skillLayout!: Node;

  initUI(skillId: number, record: SkinsExtData | undefined, level: number, type: number): void {
    const skill = Config.I.Cfg_Skill_Data[skillId];
    if (!skill) return;
    this.sName.string = skill.SkillName;
    SkillIcon.I.sSkillIconWithBor(skillId, this.icon, this.iconbor);
    showSteps(this.skillLayout, record ? FayBoyM.I.gExtSkilList(record, skillId, type) : []);
    const isPassive = type === POTENTIAL_PASSIVE;
    const base = isPassive
      ? undefined
      : rowsOf(Config.I.Cfg_Partner_QN_Skill).find((row) => row.SkinExtSKill === skillId);
    this.defaulSkill.node.active = isPassive || Boolean(Config.I.Cfg_SkillData3_Data[skillId]);
    // A skill that is not learnt yet has no values at level 0.
    this.defaulSkill.string = SkillM.I.gDesc(base?.Id ?? skillId, Math.max(level, 1));
  }
}
