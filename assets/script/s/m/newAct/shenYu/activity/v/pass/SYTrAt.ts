import type { Label, Node } from '#engine';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { TimeLimitS } from '#m/uts/durations';
import { ShowItems } from '#s/com/item/itemLists';
import { payFor, yuanOf } from '#s/m/exChag/payFor';
import { SYActCfg } from '../../SYActCfg';
import { SYActM } from '../../SYActM';

/** Sells the season's pass. It closes with the purchase, and with the season. */
export class SYTrAt extends CmpBse {
  prizes!: Node;
  price!: Label;
  timeBlock!: Node;
  time!: Label;

  override onLoad(): void {
    this.addE(EId.On_SYAct_Pass_BuyTimesResult, this.colse);
    this.price.string = `${yuanOf(SYActCfg.pass?.GoodsId ?? 0) ?? 0}元`;
    ShowItems(this.prizes, SYActCfg.getPassShowReward());
    this.uptPerS();
  }

  override uptPerS(): void {
    const left = SYActM.I.secondsLeft;
    this.timeBlock.active = left !== undefined;
    if (left === undefined) return;
    this.time.string = TimeLimitS(left);
    if (left <= 0) this.colse();
  }

  buy(): void {
    payFor(SYActCfg.pass?.GoodsId ?? 0);
  }
}
