import type { Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { markTab } from '#s/m/daily/v/pages';
import type { ActNte } from './ActNte';

/** The calendar tab of the daily window: today, or the week. */
export class ActNtP extends CmpBse {
  btn_tab: Node[] = [];
  list!: ActNte;

  override start(): void {
    for (const [tab, button] of this.btn_tab.entries()) UIMgr.I.clk(button, () => this.showTab(tab), this);
    this.showTab(0);
  }

  /** It keeps its tab, but the clock has gone on while it was hidden. */
  upUi(): void {
    this.list.upUi(this.list.type);
  }

  private showTab(tab: number): void {
    markTab(this.btn_tab, tab);
    this.list.upUi(tab);
    this.list.ListV.scrollTo(0, 0);
  }
}
