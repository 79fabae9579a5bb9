import { isLadder } from '#m/battle/play/Series';
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { Config } from '#m/cfg/Config';
import { MapCfg } from '#m/cfg/MapCfg';
import { GmMgr } from '#m/mgr/GmMgr';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { single } from '#m/uts/single';
import { TaskQueue, type TimerHandle } from '#m/uts/TaskQueue';
import { Tool } from '#m/uts/Tool';
import { type OwnFight, OwnFights } from '#s/com/fights/OwnFights';
import { ActivityId } from '#s/m/activy/kinds';
import type { FuncType } from '#s/m/grade/FuncType';
import { BatRtN } from '#s/m/result/BatRtN';
import { Outcome } from '#s/m/result/kinds';
import * as proto from '#types/proto';
import { croTTiN } from './croTTiN';
import { BOTH_TEAMS_FROM, LadderState } from './ids';
import { emptyTeam, getTabIdx, isVacant, WAR_TABS } from './teams';
import { candidates, type WarUnitDt } from './units';

export { WarUnitType } from '#s/m/player/info/ids';
export { getFuncId, getTabIdx } from './teams';

/** A place that stays empty although a unit is free for it; all zero when there is none. */
export interface OpenPlace {
  Team: number;
  UnitType: number;
  Pos: number;
  IntId: number;
  StrId: string;
}

export const LADDER_FIGHT: OwnFight = { kinds: [BATTLE_TYPE.TianTi_Dan, BATTLE_TYPE.TianTi_Shuang] };
const HIDING_DELAY_MS = 1000;
/** Every place has one. */
const prizeRow = (rank: number) =>
  Config.I.Cfg_TTRankPrize_Data.find(({ RankMin, RankMax }) => rank >= RankMin && rank <= RankMax);

/** The cross-server ladder: its season, the two teams, and the results of its fights. */
export class croTTiM extends ModBse {
  static get I(): croTTiM {
    return single(croTTiM);
  }

  actStateInfo: proto.S2CTTStateInfo | null = null;
  PanelInfo: proto.S2CTTPanelInfo | null = null;
  /** The season's notice is to come again. */
  showTianTiAD = true;
  isADOpen = false;
  isEndOpen = false;
  TeamBattle1: readonly proto.TTBattleSet[] = [];
  TeamBattle2: readonly proto.TTBattleSet[] = [];
  curMineRank = 0;
  /** The player is not asked about empty places any more. */
  TTi_Tip = false;
  /** A stored fight is playing. */
  isReport = false;
  tianTiFightInfo: proto.S2CTTFight | null = null;
  /** A change of the teams was asked for. */
  saveTeamData = false;
  /** Until then no other opponents can be asked for. */
  CDTime = 0;
  /** What the lobby was told last. */
  black_act_event: typeof EId.On_Act_AddBlackActId | typeof EId.On_Act_RemoveBlackActId | 0 = 0;

  private hiding: TimerHandle | null = null;

  override init(): void {
    this.addE(EId.On_FightResult_Close, this.fgtEnd);
    // No result follows a replay.
    this.addE(EId.On_FIGHT_REAL_END, (_, fight) => this.isReport && this.fgtEnd(fight));
  }

  override onDrop(): void {
    TaskQueue.I.clearTimeout(this.hiding);
  }

  fgtEnd(report?: { T: number } | null): void {
    if (report && !isLadder(report.T)) return;
    this.isReport = false;
  }

  // The season

  get isRunning(): boolean {
    return this.actStateInfo?.State === LadderState.running;
  }

  setState(state: proto.S2CTTStateInfo): void {
    this.actStateInfo = state;
    E.I.onE(EId.On_TianTi_StateInfo, state);
    TaskQueue.I.clearTimeout(this.hiding);
    if (this.isRunning) this.showEntrance(EId.On_Act_RemoveBlackActId);
    else {
      Tool.I.log('================:==活动关闭或未开启');
      this.hiding = TaskQueue.I.setTimeout(() => this.showEntrance(EId.On_Act_AddBlackActId), HIDING_DELAY_MS);
    }
    if (!this.PanelInfo) croTTiN.I.CSTTPanelInfo();
  }

  /** Tells it again, for a lobby that is built later. */
  blackActEvent(): void {
    if (this.black_act_event) E.I.onE(this.black_act_event, ActivityId.TianTiAct);
  }

  /** The server announces a season, or its end. */
  openNotice({ State, Top }: proto.S2CTTNotice): void {
    const isEnd = Top.length > 0;
    if (isEnd ? this.isEndOpen : this.isADOpen || !State) return;
    if (isEnd) this.isEndOpen = true;
    else this.isADOpen = true;
    UIMgr.I.createUi({
      prefabName: `p/m/newAct/crosTTi/${isEnd ? 'TTiEndRnk' : 'TTiAD'}`,
      parent: GmMgr.I.defaultUI,
      callFunc: (node) => {
        if (isEnd) Views.TTiEndRnk.of(node)?.updateUI(Top);
        else if (State) Views.TTiAD.of(node)?.updateUI(State);
      },
    });
  }

  // Fights

  setFightInfo(reply: proto.S2CTTFight): void {
    this.tianTiFightInfo = reply;
    const last = reply.Report.at(-1);
    if (!last) return;
    for (const report of reply.Report) E.I.onE(EId.On_FIGHT_RECEIVE_PROTO, report);
    BatRtN.I.curPrizeReport = isLadder(last.T) ? this.resultOf(reply, last) : null;
  }

  replay(reports: readonly proto.S2CBattlefieldReport[]): void {
    if (!reports.length) return;
    // While a map loads, it is ended without being shown.
    this.isReport = MapCfg.I.isLoadMapComplete;
    BatRtN.I.curPrizeReport = null;
    OwnFights.I.watch(LADDER_FIGHT, reports);
  }

  // The teams

  setBattleTeam({ team1, team2 }: proto.S2CTTTeamBattleList): void {
    this.TeamBattle1 = team1.length ? team1 : emptyTeam(1);
    this.TeamBattle2 = team2.length ? team2 : emptyTeam(2);
  }

  getZZhanList(type: FuncType, belong = 0): WarUnitDt[] {
    return candidates(type, belong, [this.TeamBattle1, this.TeamBattle2]);
  }

  /** The last place of a team that a free unit could fill. */
  judgeTeamInfo(team: readonly proto.TTBattleSet[]): OpenPlace {
    const found = this.fillable(team).at(-1);
    if (!found) return { Team: 0, UnitType: 0, Pos: 0, IntId: 0, StrId: '' };
    const { place, unit } = found;
    const { Team, UnitType } = place;
    return { Team, UnitType, Pos: unit.PetInfo ? 0 : place.Pos, IntId: unit.Id, StrId: unit.PetInfo?.Id ?? '' };
  }

  judgeTeamUnitType(team: readonly proto.TTBattleSet[]): number[] {
    return this.fillable(team).map(({ tab }) => tab);
  }

  /** For a challenge from that place, over the teams that will fight. */
  getTeamHaveNoSetInfo(rank: number): OpenPlace {
    const first = this.judgeTeamInfo(this.TeamBattle1);
    return first.Team || !rank || rank > BOTH_TEAMS_FROM ? first : this.judgeTeamInfo(this.TeamBattle2);
  }

  // The token box

  /** The tokens of a minute. */
  getBoxPrizeByRank(rank: number): number {
    return prizeRow(rank)?.MinuteToken ?? 0;
  }

  getPrize_D(): string {
    return '分钟';
  }

  private showEntrance(event: Exclude<croTTiM['black_act_event'], 0>): void {
    this.black_act_event = event;
    this.blackActEvent();
  }

  private resultOf(reply: proto.S2CTTFight, { T, Idx }: proto.S2CBattlefieldReport): proto.S2CPrizeReport {
    this.isReport = false;
    const { HistoryRank, HistoryRankTop, NowRank, RankTop, Token, IsWin, Prize } = reply;
    const { ItemId = 0, ItemNum = 0 } = Token ?? {};
    const items = Token && ItemId && ItemNum > 0 ? [...Prize, Token] : Prize;
    return new proto.Msg.S2CPrizeReport({
      FBType: T,
      Idx,
      Type: IsWin > 0 ? Outcome.win : Outcome.loss,
      Items: items.map((item) => new proto.Msg.ItemData({ IId: item.ItemId, N: item.ItemNum })),
      Data: [HistoryRank, HistoryRankTop, NowRank, RankTop, ItemId, ItemNum],
    });
  }

  private fillable(team: readonly proto.TTBattleSet[]) {
    const free = WAR_TABS.map((): WarUnitDt | null | undefined => undefined);
    return team.filter(isVacant).flatMap((place) => {
      const tab = getTabIdx(place.UnitType, place.Pos);
      const { func, belong } = WAR_TABS[tab] ?? {};
      if (!func) return [];
      free[tab] ??= this.getZZhanList(func, belong).find(({ Team }) => !Team) ?? null;
      const unit = free[tab];
      return unit ? [{ place, tab, unit }] : [];
    });
  }
}
