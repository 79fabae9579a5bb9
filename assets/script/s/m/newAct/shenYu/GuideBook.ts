import { Config } from '#m/cfg/Config';
import { rowsOf } from '#m/cfg/table';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { isPageReached } from './rules';
import { ShenYM } from './ShenYM';
import type { ZNPage } from './stages';

/** The guide book: which pages the season has reached, and which rewards were claimed. */
export class GuideBook {
  private readonly taken = new Set<ZNPage>();

  setClaimed(pages: readonly ZNPage[]): void {
    this.taken.clear();
    for (const page of pages) this.taken.add(page);
    E.I.onE(EId.On_ShenYu_Help_Reward);
  }

  claimed(page: ZNPage): void {
    this.taken.add(page);
    E.I.onE(EId.On_ShenYu_Help_Reward);
  }

  /** The entries of a page. */
  gZNMax = (page: ZNPage) => this.entries(page).length;
  entries = (page: ZNPage) => rowsOf(Config.I.Cfg_SY_GuideBook_Data).filter(({ Page }) => Page === page);

  gZNPriz(page: ZNPage): { Item: string } {
    return { Item: Config.I.Cfg_ShenyuCfg_Data.GuideBook?.CfgValue.split(';')[page - 1] ?? '' };
  }

  gZNPrizState = (page: ZNPage) => this.taken.has(page);
  gEveryPageRedP = (page: ZNPage) => this.isReached(page) && !this.taken.has(page);

  /** A page can be claimed once the season has come to what it tells of. */
  isReached = (page: ZNPage) => isPageReached(page, ShenYM.I.gDetialState(), ShenYM.I.getSYFBStage());
}
