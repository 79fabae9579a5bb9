/*
 * Draws one skill into its cell, marks it as exclusive or inactive, and lets a tap open the
 * skill's tip. Leaving out the skill id, or passing 0, gives an empty slot with quality 0.
 */
import type { Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { setTap } from '#m/ui/cells';
import { Views } from '#m/ui/Views';
import type { SkItem } from '#s/com/v/SkItem';
import type { HSData } from '#types/proto';
import { HSSkillType } from '../../../ids';
import { HSM } from '../../HSM';

interface Extras {
  /** Lets the tip say how the skill rises. */
  beast?: HSData;
  isInactive?: boolean;
  /** Opens no tip. */
  isMute?: boolean;
}

/** An illusion beast's skill in its cell, or an empty slot. */
export class HSskIm extends CmpBse {
  cell!: SkItem;
  nExclusive!: Node;
  nInactive!: Node;
  nEffect!: Node;

  init(type: HSSkillType, skillId = 0, level = 0, { beast, isInactive = false, isMute }: Extras = {}): void {
    const { skillName, Quality } = HSM.I.gJHSkillInfo(skillId, level);
    const Icon = Config.I.Cfg_Skill_Data[skillId]?.SkillIconID ?? 0;
    this.cell.fill({ Name: skillName, Icon, Level: level, Quality: skillId ? Quality : 0, Active: !isInactive });
    this.nExclusive.active = type === HSSkillType.exclusive;
    this.nInactive.active = isInactive;
    // For an empty or mute cell the expression is falsy, so setTap gets no handler. The tip draws
    // its own cell as mute, which keeps it from opening a further tip.
    setTap(this.node, skillId && !isMute && (() => Views.HsSktp.Show(type, skillId, level, beast)));
  }
}
