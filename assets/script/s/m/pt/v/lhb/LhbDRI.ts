import type { Label } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { dateFormat } from '#m/uts/calendar';
import { CashType } from '#s/m/pt/ids';
import type { CpsRPRecord } from '#types/proto';

const STATES: Partial<Record<number, [text: string, color: string]>> = {
  1: ['已结账', '#12a710'],
  2: ['提现失败', '#ff3e40'],
};

/** An exchange record. */
export class LhbDRI extends CmpBse {
  timeLb!: Label;
  amountLb!: Label;
  costLb!: Label;
  stateLb!: Label;

  setData({ Timestamp, Type, Add, Cost, Status }: CpsRPRecord): void {
    const [text, color] = STATES[Status] ?? ['审核中', '#0295e9'];
    this.timeLb.string = dateFormat(Timestamp, 'Y/m/d H:i:s');
    this.amountLb.string = Add + (Type === CashType.jade ? '仙玉' : '现金');
    this.costLb.string = `-${Cost}`;
    this.stateLb.string = text;
    this.stateLb.node.color = color;
  }
}
