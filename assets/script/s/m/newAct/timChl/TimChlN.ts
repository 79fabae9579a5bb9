import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { comeBack } from '#m/ui/comeBack';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { CommonNet } from '#s/com/CommonNet';
import { ActM } from '#s/m/activy/ActM';
import { openActivity } from '#s/m/activy/EntranceByType';
import type { S2CBattlefieldReport } from '#types/proto';
import { CHALLENGE_KIND } from './ids';

/** Leads back to the challenge when one of its fights is over. */
export class TimChlN extends NetBse {
  static get I(): TimChlN {
    return single(TimChlN);
  }

  override init(): void {
    E.I.addE(EId.On_FightResult_Close, this.comeBack, this);
  }

  /** The window has set `lastActid` even where no fight followed, so the report tells whose fight it was. */
  private comeBack(report?: S2CBattlefieldReport | null): void {
    const { lastActid } = CommonNet.I;
    if (report?.T !== BATTLE_TYPE.Act_Challenge || ActM.I().gActTypeById(lastActid) !== CHALLENGE_KIND) return;
    CommonNet.I.lastActid = 0;
    comeBack(() => openActivity(lastActid));
  }
}
