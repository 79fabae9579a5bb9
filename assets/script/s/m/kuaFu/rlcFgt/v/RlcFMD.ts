import type { Label, RichText } from '#engine';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { WinSm } from '#m/ui/WinSm';

interface Terms {
  tip?: string;
  min: number;
  max: number;
  entrustId: number;
}

/** Chooses how many times a commission is offered. */
export class RlcFMD extends WinSm {
  declare static readonly I: RlcFMD | null;

  static Show(terms: Terms, onConfirm: (chooser: RlcFMD) => void): void {
    const btnConfirm = { text: '确定', func: () => RlcFMD.I && onConfirm(RlcFMD.I) };
    const frame = { title: '发布委托', btnType: MsgBoxBtnType.Close_Cancel_Confirm, btnConfirm };
    UIMgr.I.showWindowFrameSmall<RlcFMD>({ prefabName: 'p/m/kuafu/rlcFgt/RlcFMD', ...frame }, terms);
  }

  tip!: RichText;
  count!: Label;

  private terms!: Terms;
  private times = 0;

  get currTms(): number {
    return this.times;
  }

  get entrustId(): number {
    return this.terms.entrustId;
  }

  override onShow([terms]: [Terms]): void {
    this.terms = terms;
    if (terms.tip) this.tip.string = terms.tip;
    this.choose(terms.min);
  }

  minus(): void {
    if (this.times > this.terms.min) this.choose(this.times - 1);
    else MsgToast.Show('已达到可用次数最小值');
  }

  plus(): void {
    if (this.times < this.terms.max) this.choose(this.times + 1);
    else MsgToast.Show('已达到可用次数上限');
  }

  private choose(times: number): void {
    this.times = times;
    this.count.string = String(times);
  }
}
