import type { Label } from '#engine';
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { UIMgr } from '#m/ui/UIMgr';
import { WinSm } from '#m/ui/WinSm';
import { OwnFights } from '#s/com/fights/OwnFights';
import { HostingAnswer, SetM } from '#s/m/set/SetM';
import type { S2CWeddingInsInvite } from '#types/proto';
import { WedAnswer } from '../../ids';
import { MarryN } from '../../MarryN';

const SECONDS = 5;

/** The partner's invitation into the instance. Left alone, it accepts itself. */
export class FBInvt extends WinSm {
  static Show(invitation: S2CWeddingInsInvite): void {
    const options = { title: '仙缘副本', btnType: MsgBoxBtnType.Click_Cancel_Confirm, confClose: false };
    UIMgr.I.showWindowFrameSmall<FBInvt>({ prefabName: 'p/m/marry/FBInvt', ...options }, invitation);
  }

  words!: Label;
  countdown!: Label;

  override onShow([{ Nick }]: [S2CWeddingInsInvite]): void {
    let left = SECONDS;
    this.words.string = `伴侣${Nick}\n邀你携手挑战仙缘副本`;
    this.countdown.string = left;
    this.every(1000, () => {
      if (left < 1) this.answer(WedAnswer.yes);
      else this.countdown.string = left--;
    });
  }

  override onCancel(): void {
    this.answer(WedAnswer.no);
  }

  override onConfirm(): void {
    SetM.I.stopAutoHelper((answer) => answer !== HostingAnswer.Declined && this.isValid && this.answer(WedAnswer.yes));
  }

  private answer(answer: WedAnswer): void {
    const own = { kinds: BATTLE_TYPE.Marry_FB };
    if (answer === WedAnswer.yes) OwnFights.I.expect(own);
    MarryN.I.CSWedInsIntivAck(answer, { refused: () => OwnFights.I.callOff(own) });
    this.colse();
  }
}
