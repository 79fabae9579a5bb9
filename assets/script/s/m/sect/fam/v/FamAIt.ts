import type { Label } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { ConvertNum } from '#m/uts/numbers';
import type { RHead } from '#s/com/RHead';
import { ClaN } from '#s/m/claWar/ClaN';
import { showPlayer } from '#s/m/player/info/showPlayer';
import type { FamilyApplication } from '#types/proto';
import { ApplyAnswer } from '../../ids';
import { SectN } from '../../SectN';
import { fullName } from '../../texts';

/** One application: of kind 0 to the family, of any other to the clan-war team. */
export class FamAIt extends CmpBse {
  s_icon!: RHead;
  l_name!: Label;
  l_FV!: Label;
  userId = 0;
  type = 0;

  setData(
    applicant: Pick<FamilyApplication, 'Id' | 'World' | 'Nick' | 'Head' | 'HeadFrame' | 'FV'>,
    kind: number,
  ): void {
    this.userId = applicant.Id;
    this.type = kind;
    this.s_icon.HdOtherS(applicant.Head, applicant.HeadFrame);
    this.l_name.string = fullName(applicant);
    this.l_FV.string = `战力 ${ConvertNum(applicant.FV)}`;
  }

  openCard(): void {
    showPlayer(this.userId);
  }

  accept(): void {
    this.answer(ApplyAnswer.accept);
  }

  refuse(): void {
    this.answer(ApplyAnswer.refuse);
  }

  private answer(answer: ApplyAnswer): void {
    if (this.type) ClaN.I.AgreeJoinFT(this.userId, answer);
    else SectN.I.CSAgreJoin(this.userId, answer);
  }
}
