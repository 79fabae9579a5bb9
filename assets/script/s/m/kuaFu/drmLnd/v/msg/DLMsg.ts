import { Label, type RichText } from '#engine';
import type { MsgBoxBtnType } from '#m/ui/MbBtn';
import { UIMgr } from '#m/ui/UIMgr';
import { WinSm } from '#m/ui/WinSm';
import { Now } from '#m/uts/serverClock';

export interface TimedAnswers {
  btnType: MsgBoxBtnType;
  /** Its buttons refuse and accept, and the next invitation takes its place. */
  isInvitation?: boolean;
  confirm(): void;
  /** Also when the time is up. */
  cancel(): void;
  /** However the box has gone. */
  closed?(): void;
}

const TICK_MS = 250;

/** A question that cancels itself when its time is up. */
export class DLMsg extends WinSm {
  /** `text` is rich text. */
  static Show(text: string, seconds: number, answers: TimedAnswers): void {
    const options = {
      prefabName: 'p/m/kuafu/drmLnd/com/DLMsg',
      title: '提示',
      btnType: answers.btnType,
      btnCancel: { func: answers.cancel },
      btnConfirm: { text: answers.isInvitation ? '接受' : '确定', func: answers.confirm },
    };
    UIMgr.I.showWindowFrameSmall<DLMsg>(options, text, seconds, answers);
  }

  tip!: RichText;

  private answers: TimedAnswers | null = null;

  override onShow([text, seconds, answers]: [string, number, TimedAnswers]): void {
    this.answers = answers;
    this.tip.string = text;
    const closesAt = Now() + seconds;
    const count = () => {
      this.WFS.cancelBtnNode.need('Label', Label).string =
        `${answers.isInvitation ? '拒绝' : '取消'}(${closesAt - Now()})`;
      if (closesAt <= Now()) this.WFS.onCancel();
    };
    count();
    this.every(TICK_MS, count);
  }

  giveWay(): void {
    if (this.answers?.isInvitation) this.colse();
  }

  override onDestroy(): void {
    this.answers?.closed?.();
  }
}
