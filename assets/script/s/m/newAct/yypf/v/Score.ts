import type { EditBox, Label, Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { EId } from '#m/net/EId';
import { iOSSDK } from '#m/sdk/iOSSDK';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { ActM } from '#s/m/activy/ActM';
import { RatingOp } from '../ids';
import { ScoreN } from '../ScoreN';

/** Asks the player to rate the app, or for feedback. */
export class Score extends CmpBse<string> {
  declare static readonly I: Score | null;

  /** While it is open, nothing happens. */
  static Show(text = ''): void {
    if (Score.I) return;
    ActM.I().isAppScore = true;
    UIMgr.I.openPanel('p/m/newAct/yypf/Score', GmMgr.I.popOverUI, {
      createData: text,
      once: true,
    });
  }

  question!: Node;
  title!: Label;
  form!: Node;
  text!: EditBox;

  override start(): void {
    this.addE(EId.On_FeedBack, this.feedBack);
    if (this.createData) this.title.string = this.createData;
    this.showForm(false);
  }

  override colse(): void {
    UIMgr.I.closePrefab(this);
  }

  rate(): void {
    ScoreN.I.report(RatingOp.rate);
    iOSSDK.I.sendScore();
    this.colse();
  }

  later(): void {
    ScoreN.I.report(RatingOp.later);
    this.colse();
  }

  write(): void {
    this.showForm(true);
  }

  goBack(): void {
    this.showForm(false);
  }

  send(): void {
    const text = this.text.string;
    if (text) ScoreN.I.report(RatingOp.feedback, text);
    else MsgToast.Show('反馈内容不能为空');
  }

  private showForm(isWriting: boolean): void {
    this.question.active = !isWriting;
    this.form.active = isWriting;
  }

  private feedBack(): void {
    MsgToast.Show('反馈成功');
    this.colse();
  }
}
