import { Config } from '#m/cfg/Config';
import { ModBse } from '#m/ui/ModBse';
import { StringFormat } from '#m/uts/placeholders';
import { single } from '#m/uts/single';
import { BuyTmsTip } from '#s/com/item/BuyTmsTip';
import { ReportChain } from '#s/com/ReportChain';
import { LobbyPlugs } from '#s/m/main/LobbyPlugs';
import type { S2CTeamInstanceData, S2CTeamInstanceGetReport, TeamInstanceProgress } from '#types/proto';
import { TEAM_KINDS } from '../ids';
import { TeamN } from './TeamN';

const RECORD_TEXT = 10211;

/** The player's progress in each kind of team instance, and the chain of its fights. */
export class TeamM extends ModBse {
  static get I(): TeamM {
    return single(TeamM);
  }

  /** The kind that the ranking window shows. */
  rankType = 0;
  /** The kind that a jump has asked the page for. */
  wantedKind = 0;

  private readonly progress = new Map<number, TeamInstanceProgress>();
  private readonly stages = new WeakMap<object, number>();
  private readonly chain = new ReportChain(this, (kind, request) => TeamN.I.C2STeamInstanceGetReport(kind, request));

  override init(): void {
    for (const kind of TEAM_KINDS)
      LobbyPlugs.I.fights[kind] = (report) => {
        const stage = this.stages.get(report) ?? 0;
        return { cur_Stage: stage, floor: stage ? `第${stage}关` : '' };
      };
  }

  setTeamInstanceData({ Items }: S2CTeamInstanceData): void {
    for (const item of Items) this.progress.set(item.InstanceType, item);
  }

  getTeamInstanceData(kind: number): TeamInstanceProgress | undefined {
    return this.progress.get(kind);
  }

  limitIdOf(kind: number): number {
    return Config.I.Cfg_Instance_Team_Cfg_Data[kind]?.NewBuyTimes ?? 0;
  }

  timesLeft(kind: number): number {
    const free = Config.I.Cfg_LimitTimes_Data[this.limitIdOf(kind)]?.MaxTimes ?? 0;
    return free - (this.progress.get(kind)?.Times ?? 0);
  }

  getVIPBuyTimes(kind: number, vipLevel: number): number {
    return vipLevel > 0 ? BuyTmsTip.allowed(this.limitIdOf(kind), vipLevel) : 0;
  }

  getBuyNeed(kind: number, bought: number): { id: number; num: number } {
    const { itemType, itemNum } = Config.I.getBuyTmsCfg(this.limitIdOf(kind), bought + 1);
    return { id: itemType, num: itemNum };
  }

  recordText(rounds: number, stage: number): string {
    return stage ? StringFormat(Config.I.getMsgC(RECORD_TEXT), rounds, stage) : '暂无';
  }

  ownRecord(kind: number): string {
    const { MinRound = 0, MaxStage = 0 } = this.progress.get(kind) ?? {};
    return this.recordText(MinRound, MaxStage);
  }

  /** Without a reply the chain ends. */
  wedFight(reply?: S2CTeamInstanceGetReport): void {
    if (reply?.Report) this.stages.set(reply.Report, reply.Stage);
    this.chain.receive(reply?.Report);
  }
}
