import { CmpBse } from '#m/ui/CmpBse';
import { SkillIcon } from '#s/uts/SkillIcon';
import { WedSkill } from '../../ids';
import { MarryM } from '../../MarryM';
import { skillsOf } from '../../steps';
import type { MSItem } from './MSItem';

/** A panel of four ring skills, of which exactly one is selected. */
export class MRSk extends CmpBse {
  cells: MSItem[] = [];

  override start(): void {
    const skills = skillsOf(WedSkill.common);
    this.cells.forEach((cell, at) => {
      cell.onChoose = () => this.select(at);
      cell.upLv(skills.at(at)?.L ?? 0);
      if (at in skills) SkillIcon.I.setSprite(MarryM.I.getSkillIcon(skills[at].I), cell.icon);
    });
    this.select(0);
  }

  private select(chosen: number): void {
    for (const [at, cell] of this.cells.entries()) cell.frame.active = at === chosen;
  }
}
