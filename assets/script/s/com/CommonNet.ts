import { BtlCfg } from '#m/cfg/BtlCfg';
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { comeBack } from '#m/ui/comeBack';
import { Views } from '#m/ui/Views';
import { single } from '#m/uts/single';
import { backToRun } from '#s/com/fights/backToRun';
import { BatRtL } from '#s/m/result/BatRtL';
import { GameRunTime } from '#s/reg/GameRunTime';
import { ProtoId, type S2CAttrInfo } from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    /** Listeners pick their report by its `Key`. */
    On_S2CAttrInfo: [report: S2CAttrInfo];
  }
}

/** What all features share with the server: attribute reports, and what is said about the next fight. */
export class CommonNet {
  static get I(): CommonNet {
    return single(CommonNet);
  }

  /** The next fight closes all windows when it starts. */
  fightNeedCloseAll = false;
  /** The activity of the last activity fight. */
  lastActid = 0;
  /** Of the last fight that was no monster of the field. */
  lastFightType = 0;
  /** The way back to the matches or fights that the running fight has interrupted. */
  private resume?: () => void;

  init(): void {
    E.I.addE(EId.On_FIGHT_STAR, this.clearScreen, this);
    E.I.addE(EId.On_FIGHT_STAR, this.noteKind, this);
    E.I.addE(EId.On_FightResult_Close, this.goOn, this);
    E.I.hear(ProtoId.S2CAttrInfo_ID, (report) => E.I.onE(EId.On_S2CAttrInfo, report), this);
  }

  gAttrInfo(Key: string[]): void {
    NetMgr.I.sendMessage(ProtoId.C2SAttrInfo_ID, { Key });
  }

  private noteKind({ T }: { T: number }): void {
    if (T !== BATTLE_TYPE.STAGE_MONSTER) this.lastFightType = T;
  }

  private clearScreen(): void {
    // The tournament's window closes itself for any fight.
    if (this.fightNeedCloseAll || Views.Zszz.I) this.resume ??= backToRun();
    if (!this.fightNeedCloseAll) return;
    this.fightNeedCloseAll = false;
    GameRunTime.I.ClearAll();
  }

  private goOn(): void {
    const { resume } = this;
    // The single fights of a run may still be waiting for a result that never comes.
    if (!resume || BtlCfg.I.isFight || BatRtL.I.isResultOpen) return;
    this.resume = undefined;
    comeBack(resume);
  }
}
