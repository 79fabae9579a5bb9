import { Config } from '#m/cfg/Config';
import { UIMgr } from '#m/ui/UIMgr';
import { AttrModel } from '#s/com/attr/AttrModel';
import { SkillM } from '#s/m/skill/SkillM';
import type { SkinsExtData } from '#types/proto';
import { passiveCost } from '../../chances';
import { HeroM } from '../../HeroM';
import { HeroN } from '../../HeroN';
import { type RaisedSkill, SkillRaise } from './SkillRaise';

type Opening = [heroId: number, part: number, saint?: SkinsExtData];

/** A hero's passive skill. */
export class HroSkl extends SkillRaise {
  static Show(...opening: Opening): void {
    UIMgr.I.showWinFSmall1<HroSkl>({ prefabName: 'p/m/hero/HroSkl', title: '被动技能' }, ...opening);
  }

  private opening: Opening = [0, 0];

  private get slot() {
    return Config.I.Cfg_HeroSkill[this.opening[0]]?.[this.opening[1]];
  }

  override onShow(opening: Opening): void {
    this.opening = opening;
    this.begin();
  }

  protected skill(): RaisedSkill | undefined {
    if (!this.slot) return undefined;
    const { HeroId, SkillId, SkillName, IconID, AttrId, NeedHeroLevel } = this.slot;
    const hero = HeroM.I.gHero(HeroId);
    const level = HeroM.I.gPSkillLv(HeroId, SkillId);
    const tooLow = hero && hero.Lev < NeedHeroLevel ? `英雄达到${NeedHeroLevel}级开启` : undefined;
    return {
      name: SkillName,
      icon: IconID,
      level,
      cost: passiveCost(this.slot),
      bar: hero ? tooLow : '英雄未激活',
      now: level ? AttrModel.GetAttribute(AttrId + level - 1) : undefined,
      next: AttrModel.GetAttribute(AttrId + level),
      textAt: (each) => SkillM.I.gDesc(SkillId, each, HeroM.I.gSaintSkAdd(this.opening[2], SkillId)),
    };
  }

  protected send(): void {
    if (this.slot) HeroN.I.cSkillUp(this.slot.HeroId, this.slot.SkillId);
  }
}
