import { GmMgr } from '#m/mgr/GmMgr';
import { UIMgr } from '#m/ui/UIMgr';
import { STARTYPE } from '../ids';
import { type ListedSkill, StarSkillList } from './StarSkillList';
import { StrCPn } from './StrCPn';

/** The skills of the super star system; each leads to its position. */
export class StrSkill extends StarSkillList {
  static Show(): void {
    UIMgr.I.showPrefab('p/m/xingtu/StrSkill', GmMgr.I.topUI, (node) =>
      node.need('', StrSkill).setKind(STARTYPE.SUPSTAR),
    );
  }

  protected offerOf() {
    return { words: '前往', canTap: true };
  }

  protected take({ posCfg }: ListedSkill): void {
    this.colse();
    StrCPn.Show(0, posCfg.Pos);
  }
}
