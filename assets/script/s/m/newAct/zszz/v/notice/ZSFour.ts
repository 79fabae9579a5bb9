import { CmpBse } from '#m/ui/CmpBse';
import type { S2CZSReportNotice } from '#types/proto';
import { ZszzTab } from '../../ids';
import { ZszzM } from '../../ZszzM';
import type { ZSTopIt } from '../ZSTopIt';
import { Zszz } from '../Zszz';

/** Announces the last four of a zone, as two matches. */
export class ZSFour extends CmpBse {
  /** Side A and side B, by match. */
  headNodel: ZSTopIt[] = [];
  headNoder: ZSTopIt[] = [];

  updateUI({ Fin4Rank }: S2CZSReportNotice): void {
    for (const [match, left] of this.headNodel.entries()) {
      const { AuserId, ShowA, BUserId, ShowB } = Fin4Rank[match] ?? {};
      left.show(AuserId, ShowA);
      this.headNoder[match].show(BUserId, ShowB);
    }
  }

  goto(): void {
    Zszz.Show(ZszzM.I.isSignUp ? ZszzTab.own : ZszzTab.zones);
    this.colse();
  }
}
