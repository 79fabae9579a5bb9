import { Config } from '#m/cfg/Config';
import { rowsOf } from '#m/cfg/table';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ShenYM } from './ShenYM';
import { SYFBStage, SYStage, ZNPage } from './stages';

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
    return { Item: String(Config.I.Cfg_ShenyuCfg_Data.GuideBook?.CfgValue ?? '').split(';')[page - 1] ?? '' };
  }

  gZNPrizState = (page: ZNPage) => this.taken.has(page);
  gEveryPageRedP = (page: ZNPage) => this.isReached(page) && !this.taken.has(page);

  /** A page can be claimed once the season has come to what it tells of. */
  isReached(page: ZNPage): boolean {
    const stage = ShenYM.I.gDetialState();
    if (page === ZNPage.WY) return stage >= SYStage.WY;
    if (page === ZNPage.NY) return stage >= SYStage.NY;
    const dungeon = ShenYM.I.getSYFBStage();
    if (page === ZNPage.GQ) return stage >= SYStage.NY || [SYFBStage.GQ, SYFBStage.GQ_OVER].includes(dungeon);
    return stage >= SYStage.SY_OVER || [SYFBStage.TG, SYFBStage.TG_OVER].includes(dungeon);
  }
}
