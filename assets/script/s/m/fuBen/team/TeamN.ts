import { BtlCfg } from '#m/cfg/BtlCfg';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ChainRequest } from '#s/com/ReportChain';
import { SetM } from '#s/m/set/SetM';
import { SetN } from '#s/m/set/SetN';
import {
  ProtoId,
  type S2CBattlefieldReport,
  type S2CTeamInstanceData,
  type S2CTeamInstanceMatching,
} from '#types/proto';
import { TEAM_KINDS } from '../ids';
import { TeamM } from './TeamM';

const hostingGoesOn = () => SetN.I.s_helpNext();

/** The messages of the team instance. */
export class TeamN extends NetBse {
  static get I(): TeamN {
    return single(TeamN);
  }

  protected override readonly isQuiet = true;

  /** The run's prize has come, and its result is still to be closed. */
  private isOver = false;

  override init(): void {
    this.hear(ProtoId.S2CTeamInstanceData_ID, this.onData);
    this.hear(ProtoId.S2CTeamInstanceGetReport_ID, (reply) => TeamM.I.wedFight(reply.Tag ? undefined : reply));
    this.hear(ProtoId.S2CAllRank_ID, EId.On_TeamInstanceRank);
    this.addE(EId.On_PrizeReport, this.onPrize);
    this.addE(EId.On_FightResult_Close, this.onResultClosed);
  }

  C2STeamInstanceMatching(InstanceType: number = TEAM_KINDS[0]): void {
    const request = { InstanceType };
    this.ask(ProtoId.C2STeamInstanceMatching_ID, request, {
      done: (matching) => E.I.onE(EId.On_S2CTeamInstanceMatching, matching),
      refused: hostingGoesOn,
    });
  }

  C2STeamInstanceStartFight({ InstanceType, Players }: S2CTeamInstanceMatching, onRefused?: () => void): void {
    const request = { InstanceType, UserIds: Players.map(({ UserId }) => UserId) };
    const refused = () => {
      onRefused?.();
      hostingGoesOn();
    };
    this.ask(ProtoId.C2STeamInstanceStartFight_ID, request, {
      refused,
      alsoBy: [ProtoId.S2CTeamInstanceGetReport_ID],
    });
  }

  C2STeamInstanceGetReport(InstanceType: number, Index = ChainRequest.next): void {
    const request = { InstanceType, Index };
    // A reply is at once followed by the next request, and a skip must get out whatever is under way.
    const isSent = this.ask(ProtoId.C2STeamInstanceGetReport_ID, request, {
      refused: () => TeamM.I.wedFight(),
    });
    if (!isSent) this.send(ProtoId.C2STeamInstanceGetReport_ID, request);
  }

  C2STeamInstanceBuyTimes(InstanceType: number): void {
    this.ask(ProtoId.C2STeamInstanceBuyTimes_ID, { InstanceType });
  }

  C2STeamInstanceSweep(InstanceType: number): void {
    this.ask(ProtoId.C2STeamInstanceSweep_ID, { InstanceType });
  }

  private onData(message: S2CTeamInstanceData): void {
    TeamM.I.setTeamInstanceData(message);
    E.I.onE(EId.On_S2CTeamInstanceData, message);
  }

  private onPrize({ FBType }: { FBType: number }): void {
    this.isOver ||= TEAM_KINDS.includes(FBType);
  }

  private onResultClosed(report?: S2CBattlefieldReport | null): void {
    if (report && !TEAM_KINDS.includes(report.T)) return;
    if (!this.isOver || TEAM_KINDS.includes(BtlCfg.I.fightType)) return;
    this.isOver = false;
    if (SetM.I.AutoHelperState) hostingGoesOn();
  }
}
