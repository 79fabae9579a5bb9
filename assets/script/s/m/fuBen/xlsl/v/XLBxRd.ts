import type { Node } from '#engine';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { showEntries } from '#s/com/item/itemLists';
import { OfferState } from '../ids';
import { XLSLN } from '../XLSLN';

/** The box of a checkpoint. */
export class XLBxRd extends WinSm<WinFS1> {
  static Show(items: string, state: OfferState, cpId: number): void {
    UIMgr.I.showWinFSmall1<XLBxRd>({ prefabName: 'p/m/fuBen/xlsl/XLBxRd', title: '关卡宝箱' }, items, state, cpId);
  }

  svCnt!: Node;
  getBtn!: Node;
  tipLab!: Node;
  hadGet!: Node;

  private cpId = 0;

  override onShow([items, state, cpId]: [string, OfferState, number]): void {
    this.cpId = cpId;
    showEntries(this.svCnt, items, { needName: true });
    this.tipLab.active = state === OfferState.notYet;
    this.getBtn.active = state === OfferState.open;
    this.hadGet.active = state === OfferState.had;
  }

  take(): void {
    XLSLN.I.openBox(this.cpId);
    this.colse();
  }
}
