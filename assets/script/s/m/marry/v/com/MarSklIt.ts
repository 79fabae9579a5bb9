import type { Node } from '#engine';
import { Views } from '#m/ui/Views';
import { UtilsCC } from '#m/uts/UtilsCC';
import type { WedSkill } from '../../ids';
import { skillStep, skillsOf } from '../../steps';
import { MarSkillCell } from './MarSkillCell';

/** A skill of the ring, or any skill inside the skill popup. */
export class MarSklIt extends MarSkillCell {
  /** Fills a row whose first child is such a cell. */
  static fillRow(row: Node, type: WedSkill, isTips = false): MarSklIt[] {
    const skills = skillsOf(type);
    UtilsCC.I.ensureListableChildren(row, skills.length);
    return skills.map(({ I, L }, at) => {
      const cell = row.children[at].need('', MarSklIt);
      cell.setData(L, I, type, isTips);
      return cell;
    });
  }

  private isTips = false;

  setData(level: number, skillId: number, type: WedSkill, isTips: boolean): void {
    this.skillId = skillId;
    this.type = type;
    this.isTips = isTips;
    this.draw(skillStep(type, { I: skillId, L: level }));
  }

  override choose(): void {
    if (this.isTips) Views.MSkill.I?.changeSele(this.skillId);
    else super.choose();
  }
}
