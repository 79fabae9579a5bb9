import { Config } from '#m/cfg/Config';
import { getQualityName } from '#m/uts/colors';
import { getRainBowStrQ } from '#m/uts/rainbow';
import { HeroM } from '../../HeroM';
import { HeroN } from '../../HeroN';
import { HeroTab } from '../../ids';
import { nextStar } from '../../rules';
import { setOfRow } from '../sets';
import { HeroStep, type Step } from './HeroStep';

const titleOf = ({ Quality, Star }: { Quality: number; Star: number }) =>
  getRainBowStrQ(`【${getQualityName(Quality)}品${Star}星】`, Quality);

/** The star page. After the last star of a quality the hero rises to the next. */
export class HroStr extends HeroStep {
  protected readonly tab = HeroTab.star;

  protected step(): Step {
    const rank = { Quality: HeroM.I.gQuality(this.heroId), Star: this.hero?.Star ?? 1 };
    const next = nextStar(Config.I, rank);
    const now = { currAttr: setOfRow(Config.I.Cfg_HeroStar[`${rank.Quality}_${rank.Star}`]), curTitle: titleOf(rank) };
    if (!next) return now;
    return {
      ...now,
      nextAttr: setOfRow(next),
      nextTitle: titleOf(next),
      cost: `${HeroM.I.gHeroCfg(this.heroId)?.UnLockItem}:${next.NeedNum}`,
      note: next.Quality > rank.Quality ? '本次升星将提升品质与主动技能等级' : '升星可永久提升属性',
    };
  }

  protected send(): void {
    HeroN.I.cStarUp(this.heroId);
  }
}
