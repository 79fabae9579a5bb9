import type { RoleParts } from '#m/cfg/CfgPse';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { dateFormat } from '#m/uts/calendar';
import { Now } from '#m/uts/serverClock';
import type * as Msg from '#types/proto';
import { ContestStage, DUEL_ROUNDS } from '../ids';
import type { SectM } from '../SectM';

/** The contest for the master's seat. */
export class Contest {
  TStamp: Msg.S2CSectActTime | null = null;
  CandiInfo: RoleM | null = null;
  CandiSkin: RoleParts | null = null;
  duel: Msg.SectFightReport[] = [];
  _s2cJobRank: Msg.S2CSectJobRank | null = null;

  constructor(private readonly sect: SectM) {}

  /** The two stage times and the present minute, as numbers that compare as times of day. */
  getTimeN(): { FT: number; ST: number; NT: number } {
    const { SectFirstStageEndTime = '', SectSecondStageStartTime = '' } = Config.I.Cfg_Config_Data;
    const clock = (text: string | number) => Number(String(text).replaceAll(':', ''));
    return {
      FT: clock(SectFirstStageEndTime),
      ST: clock(SectSecondStageStartTime),
      NT: clock(dateFormat(Now(), 'H:i:00')),
    };
  }

  actIsStart(): boolean {
    const { StartTime = 0, OverTime = 0 } = this.TStamp ?? {};
    return StartTime > 0 && StartTime <= Now() && Now() < OverTime;
  }

  get stage(): ContestStage {
    if (!this.actIsStart()) return ContestStage.waiting;
    const end = this.TStamp?.FirstOverTime;
    return end && Now() >= end ? ContestStage.defence : ContestStage.first;
  }

  /** Null until all rounds are in. */
  get duelWinner(): 'master' | 'candidate' | null {
    if (this.duel.length < DUEL_ROUNDS) return null;
    return this.duel.filter(({ Win }) => Win !== 1).length > 1 ? 'candidate' : 'master';
  }

  /** The player stands in the duel, and a round is still to be fought. */
  get mayDuel(): boolean {
    const isSide = this.CandiInfo !== null && (this.sect.isMaster || this.CandiInfo.userID === RoleM.I.d.UserId);
    return isSide && this.stage === ContestStage.defence && !this.duelWinner;
  }

  /** Today's worship, or the master's tribute, is still to be had. */
  get mayPayRespects(): boolean {
    const { SectTribute, SectWorship } = RoleM.I.d;
    return (
      Boolean(this.sect.SectInfo?.Leader) && !this.actIsStart() && !(this.sect.isMaster ? SectTribute : SectWorship)
    );
  }

  getLeadFightB(): string {
    return String(Config.I.Cfg_Config_Sect_Data.SectFightLimit ?? '');
  }

  getShouLS(): string {
    return dateFormat(this.TStamp?.SecondStartTime ?? 0, 'H:i');
  }

  getShouLE(): string {
    return dateFormat(this.TStamp?.OverTime ?? 0, 'H:i');
  }

  gJRank() {
    return this._s2cJobRank;
  }
}
