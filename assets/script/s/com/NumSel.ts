import { Label, type Node } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';

const BIG_STEP = 10;
const REPORTS_LIMIT = 1;

/** The number selector: how many to buy, use or exchange. A layout may leave out any of its buttons. */
export class NumSel extends CmpBse {
  LabelNum!: Label;
  btnSubmit: Node | null = null;
  btnPreview: Node | null = null;
  btnMin: Node | null = null;
  btnMax: Node | null = null;
  btnLess: Node | null = null;
  btnPlus: Node | null = null;
  btnLess10: Node | null = null;
  btnPlus10: Node | null = null;

  minNum = 1;
  maxNum = 100;
  plusOnceNum = 1;
  /** 1: a step beyond the maximum raises `On_SendGoodsLimit`. */
  callBackType = 0;
  /** Kept for the owner, as the next. */
  eventID = 0;
  itemNum = 0;
  onSubmit: ((count: number) => void) | null = null;
  onPreview: (() => void) | null = null;

  get count(): number {
    return Number.parseInt(this.LabelNum.string, 10) || 0;
  }

  override onLoad(): void {
    const actions: [Node | null, () => void][] = [
      [this.btnSubmit, () => this.onSubmit?.(this.count)],
      [this.btnPreview, () => this.onPreview?.()],
      [this.btnMin, () => this.EventCallback(this.show(this.minNum))],
      [this.btnMax, () => this.EventCallback(this.show(this.maxNum))],
      [this.btnLess, () => this.EventCallback(this.lower(this.plusOnceNum))],
      [this.btnPlus, () => this.stepUp()],
      [this.btnLess10, () => this.lower(BIG_STEP)],
      [this.btnPlus10, () => this.raise(BIG_STEP)],
    ];
    for (const [button, action] of actions) if (button) UIMgr.I.clk(button, action, this);
  }

  SetData(
    onSubmit: ((count: number) => void) | null,
    initial: number,
    minNum: number,
    maxNum: number,
    plusOnceNum = 1,
    callBackType = 0,
    eventID = 0,
    itemNum = 0,
  ): void {
    this.onSubmit = onSubmit;
    this.minNum = minNum;
    this.maxNum = maxNum;
    this.plusOnceNum = plusOnceNum;
    this.callBackType = callBackType;
    this.eventID = eventID;
    this.itemNum = itemNum;
    this.show(initial);
  }

  /** From 1 to the most, beginning with 1. */
  upTo(most: number): void {
    this.SetData(null, 1, 1, Math.max(1, most));
  }

  /** There is more or less of it now. What was chosen stays chosen as far as it can. */
  limitTo(most: number): void {
    this.maxNum = Math.max(this.minNum, most);
    this.show(Math.min(this.count, this.maxNum));
  }

  setPreviewBtn(caption: string, onPreview: (() => void) | null): void {
    this.onPreview = onPreview;
    if (!caption || !this.btnPreview) return;
    this.btnPreview.active = true;
    this.btnPreview.need('Label', Label).string = caption;
  }

  /** For a derived selector: the number after any button but those of ten. */
  EventCallback(_count: number): void {}

  private stepUp(): void {
    if (this.count >= this.maxNum && this.callBackType === REPORTS_LIMIT) E.I.onE(EId.On_SendGoodsLimit, { limit: 1 });
    this.EventCallback(this.raise(this.plusOnceNum));
  }

  private raise(step: number): number {
    return this.show(Math.min(this.count + step, this.maxNum));
  }

  private lower(step: number): number {
    return this.show(Math.max(this.count - step, this.minNum));
  }

  private show(count: number): number {
    this.LabelNum.string = String(count);
    return count;
  }
}
