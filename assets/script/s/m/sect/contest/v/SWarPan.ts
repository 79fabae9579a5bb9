import { EId } from '#m/net/EId';
import { RId } from '#s/m/redDot/RId';
import { SectWindow } from '#s/m/sect/v/SectWindow';
import { SectFn } from '../../ids';
import { SectM } from '../../SectM';

const STAGE = 0;
const FIRST_RANKING = 1;
const RANKING = 2;

/** The contest for the master's seat. Its ranking has one tab for a sect without a master, and one for a sect with. */
export class SWarPan extends SectWindow {
  protected readonly pages = ['p/m/sect/SWarUI', 'p/m/sect/SWRank', 'p/m/sect/SWRank'].map((prefabName) => ({
    prefabName,
    opensWith: SectFn.contest,
    badge: RId.Sect_Sign_Fight,
  }));

  override init(args: [tab?: number]): void {
    super.init(args);
    this.addEach(
      [EId.On_Sect_StateChange, EId.On_SectInfo, EId.On_ActivityKuaFuIconChange, EId.On_Sect_TimeSam],
      this.setBtn,
    );
  }

  override checkBtnDisplay(tab: number): boolean {
    const { SectInfo, contest } = SectM.I;
    if (tab === STAGE) return true;
    if (!contest.actIsStart()) return false;
    return SectInfo?.Leader ? tab === RANKING && Boolean(contest.TStamp?.FirstOverTime) : tab === FIRST_RANKING;
  }

  private setBtn(): void {
    for (const tab of [FIRST_RANKING, RANKING]) this.winframe.showTab(tab, this.checkBtnDisplay(tab));
  }
}
