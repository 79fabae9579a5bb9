import { Config } from '#m/cfg/Config';
import { UIMgr } from '#m/ui/UIMgr';
import { String2Item } from '#m/uts/itemTexts';
import { SkillM } from '#s/m/skill/SkillM';
import { HeroM } from '../../HeroM';
import { HeroN } from '../../HeroN';
import { HeroMn } from '../HeroMn';
import { setOfRow } from '../sets';
import { type RaisedSkill, SkillRaise } from './SkillRaise';

/** The special skill of a battle array. */
export class HroBAT extends SkillRaise {
  static Show(bondId = HeroMn.viewedBond): void {
    UIMgr.I.showWinFSmall1<HroBAT>({ prefabName: 'p/m/hero/HroBAT', title: '战阵特技' }, bondId);
  }

  private bondId = 0;

  override onShow([bondId]: [number]): void {
    this.bondId = bondId;
    this.begin();
  }

  protected skill(): RaisedSkill | undefined {
    const array = HeroM.I.arrays.get(this.bondId);
    const level = array?.SpeSkill?.L ?? 0;
    const [now, next] = [level, level + 1].map((each) => Config.I.Cfg_BondSkilLevelUp[`${this.bondId}_${each}`]);
    const skill = Config.I.Cfg_Skill_Data[(now ?? next)?.SkillId ?? 0];
    if (!skill) return undefined;
    return {
      name: skill.SkillName,
      icon: skill.SkillIconID,
      level,
      now: setOfRow(now),
      next: setOfRow(next),
      cost: next && String2Item(next.ItemData),
      bar: array?.Lev ? undefined : '战阵激活后可学习',
      textAt: (each) => SkillM.I.gDesc(skill.SkillId, each),
    };
  }

  protected send(): void {
    HeroN.I.cBondSkillUp(this.bondId);
  }
}
