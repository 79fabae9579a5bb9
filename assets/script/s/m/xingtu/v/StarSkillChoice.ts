import { GmMgr } from '#m/mgr/GmMgr';
import { UIMgr } from '#m/ui/UIMgr';
import { XTN } from '../XTN';
import { type ListedSkill, StarSkillList } from './StarSkillList';

/** Chooses the one star skill that a kind uses. */
export class StarSkillChoice extends StarSkillList {
  static Show(type: number): void {
    UIMgr.I.showPrefab('p/m/xingtu/StarSkillChoice', GmMgr.I.topUI, (node) =>
      node.need('', StarSkillChoice).setKind(type),
    );
  }

  protected offerOf({ level, isChosen }: ListedSkill) {
    if (level === 0 || isChosen) return { words: isChosen ? '使用中' : '未学会', canTap: false };
    return { words: '选用', canTap: true };
  }

  protected take({ posCfg, skillId }: ListedSkill): void {
    XTN.I.sltSkill(this.type, posCfg.StarMapId, skillId, () => this.isValid && this.colse());
  }
}
