import { WinSm } from '#m/ui/WinSm';
import type { AucGoods } from '#types/proto';
import { LotState } from '../ids';

export type Answer = (question: LotQuestion) => void;

/** Base of the two questions about a lot: to bid, and to buy it at once. */
export abstract class LotQuestion extends WinSm {
  /** As it stood when the question was asked. */
  protected currPrice = 0;
  protected answer: Answer = () => {};

  /** 1: somebody has bid more since. 2: it is sold. */
  overdue(goods: Pick<AucGoods, 'Bid' | 'State'> | undefined): 0 | 1 | 2 {
    if (!goods) return 0;
    if (goods.Bid > this.currPrice) return 1;
    return goods.State === LotState.sold ? 2 : 0;
  }

  override onConfirm(): void {
    this.answer(this);
    this.colse();
  }
}
