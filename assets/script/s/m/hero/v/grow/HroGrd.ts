import { Config } from '#m/cfg/Config';
import { HeroN } from '../../HeroN';
import { HeroTab } from '../../ids';
import { setOfRow } from '../sets';
import { HeroStep, type Step } from './HeroStep';

/** The grade page (进阶). */
export class HroGrd extends HeroStep {
  protected readonly tab = HeroTab.grade;

  protected step(): Step {
    const { Lev = 1, GradeLev = 0 } = this.hero ?? {};
    const [now, next] = [GradeLev, GradeLev + 1].map((grade) => Config.I.Cfg_HeroGrade[grade]);
    const [curTitle, nextTitle] = [GradeLev, GradeLev + 1].map((grade) => `<color=#F3F049>【${grade}阶】</c>`);
    return {
      currAttr: setOfRow(now),
      nextAttr: setOfRow(next),
      curTitle,
      nextTitle,
      unactiveTitle: nextTitle,
      ...(next && { cost: next.ItemData, note: `英雄达到${next.NeedLevel}级可进阶`, isBarred: Lev < next.NeedLevel }),
    };
  }

  protected send(): void {
    HeroN.I.cGradeUp(this.heroId);
  }
}
