/*
 * Draws a skill's icon, level and badge from a `SkillStep`, and opens the skill's dialog when
 * chosen. `choose` relies on `skillId` and `type`, which `draw` does not set, so they must be
 * filled in separately.
 */
import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { setState } from '#m/uts/sprites';
import { SkillIcon } from '#s/uts/SkillIcon';
import { WedSkill } from '../../ids';
import type { SkillStep } from '../../steps';
import { openDialog } from './helpers';

const TITLES = { [WedSkill.common]: '通用技能', [WedSkill.exclusive]: '专属技能', [WedSkill.token]: '升阶技能' };

/** Base of the cells of ring skills and token skills. */
export class MarSkillCell extends CmpBse {
  s_ig!: Sprite;
  s_icon!: Sprite;
  lbl_Lv!: Label;
  n_noAct!: Node;
  n_red!: Node;
  n_sel!: Node;

  skillId = 0;
  type = WedSkill.common;

  choose(): void {
    openDialog('MSkill', TITLES[this.type], this.skillId, this.type);
  }

  protected draw({ icon, level, isReady }: SkillStep): void {
    SkillIcon.I.setSprite(icon, this.s_icon);
    // Level 0 means not activated: both sprites switch state, the level text is blank and
    // `n_noAct` shows.
    for (const sprite of [this.s_ig, this.s_icon]) setState(sprite, !level);
    this.lbl_Lv.string = level ? `Lv.${level}` : '';
    this.n_noAct.active = !level;
    this.n_red.active = isReady;
  }
}
