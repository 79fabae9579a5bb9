import type { Node } from '#engine';
import { E } from '#m/net/E';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { MsgBox } from '#m/ui/MsgBox';
import { Views } from '#m/ui/Views';
import { ProtoId, type S2CInvestigationInfo } from '#types/proto';
import { QUESTIONNAIRE_RULES } from '../ids';
import { Answer } from './Answer';
import { Ask } from './Ask';
import { AskN } from './AskN';

/** Starts or resumes the questionnaire, and shows when it is through. */
export class Answer_FZP extends CmpBse {
  ask!: Node;
  helpBtn!: Node;
  private type = 0;

  override start(): void {
    AskN.I.C2SInvestigationInfo();
    E.I.hear(ProtoId.S2CInvestigationInfo_ID, this.onInfo, this);
  }

  showRules(): void {
    Views.Resume.ShowId(QUESTIONNAIRE_RULES, '玩法说明');
  }

  begin(): void {
    Ask.Show(this.type);
  }

  private onInfo({ Tag, IsEnd, IsDone, IsReward, IsContinue, Type }: S2CInvestigationInfo): void {
    if (Tag) return;
    this.type = Type;
    if (IsEnd) {
      const btnConfirm = { text: '确定', func: () => Answer.I?.colse() };
      MsgBox.ShowWithColor('本期活动已结束', { btnType: MsgBoxBtnType.Click_Confirm, btnConfirm });
    }
    this.ask.active = !IsDone;
    this.node.need('finish').active = IsDone;
    this.node.need('tiplabel').active = IsDone && IsReward;
    if (!IsDone && IsContinue) this.begin();
  }
}
