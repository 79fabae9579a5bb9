import type { Label } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { CashType } from '#s/m/pt/ids';
import { LHBM } from '#s/m/pt/LHBM';
import { LHBN } from '#s/m/pt/LHBN';

/** Confirms an exchange. */
export class LhbDOK extends CmpBse<{ tierId: number; lines: string[] }> {
  static show(tierId: number, type: CashType, amount: string, cost: number, balance: number): void {
    const lines = [
      type === CashType.jade ? '游戏直充' : '微信提现',
      amount,
      String(cost),
      `${LHBM.I.rmbFormat(balance)}元`,
    ];
    UIMgr.I.openPanel('p/m/pt/lhb/LhbDOK', GmMgr.I.tipsUI, { createData: { tierId, lines } });
  }

  values: Label[] = [];

  override start(): void {
    for (const [index, label] of this.values.entries()) label.string = this.createData?.lines[index] ?? '';
  }

  confirm(): void {
    if (!this.createData?.tierId) return;
    LHBN.I.exchange(this.createData.tierId);
    this.colse();
  }
}
