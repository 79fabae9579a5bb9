import type { Skill } from '#types/proto';
import { WedSkill } from '../../ids';
import { tokenSkillStep } from '../../steps';
import { MarSkillCell } from '../com/MarSkillCell';

/** A token's skill on the grade view. Its mark says that it can be activated. */
export class MTSkIt extends MarSkillCell {
  setData(skill: Skill, tokenId: number): void {
    const step = tokenSkillStep(tokenId, skill);
    this.skillId = skill.I;
    this.type = WedSkill.token;
    this.draw(step);
    this.n_noAct.active = !skill.L && step.isReady;
  }
}
