/*
 * Switches between the escort and the trade run inside the activities tab. A tap or the daily
 * window calls `upUi`, which settles the page, stores it in `Daily.I.selIdx`, and updates the
 * buttons, title and content from there.
 */
import type { Node } from '#engine';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { LockMark } from '#s/com/LockMark';
import type { GA } from '#s/m/guide/events';
import { GuideM } from '#s/m/guide/GuideM';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { DailyFn, DailyPage, DailyTab } from '../ids';
import { Daily } from './Daily';
import { LazyPages, markTab, pointGuideAt } from './pages';

const TITLES = ['护送神女', '跑商'];
const BADGES = [RId.ShenNv_Page, RId.Trade_Tab];

/** The activities tab of the daily window: hosts the escort and the trade run. */
export class DlyAct extends CmpBse {
  Bt_SVs: Node[] = [];
  cnt_SVs: Node[] = [];

  private readonly pages = new LazyPages(['p/m/daily/dlyAct/shenNv/ShenNv', 'p/m/daily/trade/Trade']);

  override start(): void {
    for (const [page, button] of this.Bt_SVs.entries()) {
      RedDot.Add(BADGES[page], button);
      UIMgr.I.clk(button, () => this.upUi(page), this);
    }
    LockMark.Add(DailyFn.trade, this.Bt_SVs[DailyPage.trade]);
    pointGuideAt(this.Do());
  }

  upUi(asked: number): void {
    const window = Daily.I;
    if (!window) return;
    // Trade is taken only when `CalcLimit` allows it. Otherwise `selIdx` keeps its former page,
    // which is why the lines below use it and not `asked`.
    if (asked !== DailyPage.trade) window.selIdx = DailyPage.escort;
    else if (OpenLmtM.CalcLimit(DailyFn.trade)) window.selIdx = asked;
    markTab(this.Bt_SVs, window.selIdx);
    // The title belongs to the whole window, so it is left alone while another tab is in front.
    if (window.currIndex === DailyTab.activities) window.ChangeTitle(TITLES[window.selIdx]);
    this.pages.show(this.cnt_SVs, window.selIdx);
  }

  Do(): GA[] {
    return GuideM.I.funcId === DailyFn.trade ? [{ Node: this.Bt_SVs[DailyPage.trade], tips: '跑商' }] : [];
  }
}
