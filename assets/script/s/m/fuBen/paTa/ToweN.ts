import { MapCfg } from '#m/cfg/MapCfg';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { comeBack } from '#m/ui/comeBack';
import { NetBse } from '#m/ui/NetBse';
import { Views } from '#m/ui/Views';
import { single } from '#m/uts/single';
import { RankN, RankType } from '#s/m/rank/RankN';
import { SetM } from '#s/m/set/SetM';
import { SetN } from '#s/m/set/SetN';
import { GameRunTime } from '#s/reg/GameRunTime';
import { ProtoId, type S2CAllRank, type S2CTowerEnter } from '#types/proto';
import { DungeonFn, RUN_WAITS_MS } from '../ids';
import { ToweM } from './ToweM';
import { isTower, TOWERTYPE } from './towers';

const PLACES = Array.from({ length: 10 }, (_, index) => index + 1);
const ENDS_THE_RUN = { refused: () => ToweM.I.sendLeaveS(true), withinMs: RUN_WAITS_MS };

/** The messages of the towers. */
export class ToweN extends NetBse {
  static get I(): ToweN {
    return single(ToweN);
  }

  /** The rankings that are due, in the order in which they were asked for. */
  private readonly rankings: { param: number; raise(reply: S2CAllRank): void }[] = [];

  override init(): void {
    this.hear(ProtoId.S2CTowerEnter_ID, this.entered);
    this.hearDone(ProtoId.S2CTowerFight_ID, (reply) => {
      ToweM.I.Fitend = reply;
    });
    this.relay(ProtoId.S2CTowerNextLayer_ID, EId.On_Tower_NexLayer);
    this.hearDone(ProtoId.S2CTowerLeave_ID, () => this.left());
    this.hearDone(ProtoId.S2CSwordTowerDayPrize_ID, () => this.claimed());
    this.hear(ProtoId.S2CAllRank_ID, this.ranked);
  }

  CSTowerEnter(MapId: number, Auto = false): void {
    const refused = () => Auto && SetN.I.s_helpNext();
    this.ask(ProtoId.C2STowerEnter_ID, { MapId, Auto }, { refused });
  }

  /** Over a slow line the server knows of a team's fight first. `kept`: the boss is to be challenged behind that. */
  CSTowerFight(MapId: number, kept: () => void): void {
    const refused = () => (RoleM.I.isFighting ? kept() : ENDS_THE_RUN.refused());
    this.ask(ProtoId.C2STowerFight_ID, { MapId }, { ...ENDS_THE_RUN, refused });
  }

  CSTowerNextLayer(MapId: number): void {
    this.ask(ProtoId.C2STowerNextLayer_ID, { MapId }, ENDS_THE_RUN);
  }

  CSTowerLeave(ended: boolean): void {
    // The divine domain is entered without leaving the tower.
    const isThere = isTower(MapCfg.I.currentMap?.MapId ?? 0);
    const goOn = () => {
      if (SetM.I.AutoHelperState) SetN.I.s_helpNext();
      else if (isThere) comeBack(() => Views.FuBen.Show(DungeonFn.tower));
    };
    this.ask(ProtoId.C2STowerLeave_ID, {}, { done: () => ended && goOn() });
  }

  CSGetJHDayPrize(): void {
    this.ask(ProtoId.C2SSwordTowerDayPrize_ID);
  }

  getRank(type: TOWERTYPE): void {
    this.askRanking(type, PLACES.slice(0, 3), (reply) => E.I.onE(EId.On_TX_Rank, reply));
  }

  C2SAllRank(type: TOWERTYPE): void {
    this.askRanking(type, PLACES, (reply) => E.I.onE(EId.On_TowerAll_Rank, reply));
  }

  private askRanking(type: TOWERTYPE, places: number[], raise: (reply: S2CAllRank) => void): void {
    const param = ToweM.I.getTowerCfg(type)?.RankAttr ?? 0;
    this.rankings.push({ param, raise });
    RankN.I.C2SAllRank(RankType.Attr, param, [], places);
  }

  /** A reply serves all who wait for that tower, the last request's being the last to come. */
  private ranked(reply: S2CAllRank): void {
    const due = reply.Type === RankType.Attr ? this.rankings.filter(({ param }) => param === reply.Param) : [];
    if (due.length) this.rankings.splice(this.rankings.indexOf(due[0]), 1);
    for (const { raise } of due) raise(reply);
  }

  private entered({ Tag, MapId }: S2CTowerEnter): void {
    if (Tag || !isTower(MapId)) return;
    ToweM.I.setRun(MapId);
    ToweM.I.wanted = MapId;
    if (MapId === TOWERTYPE.TIANXIAN) E.I.onE(EId.On_TianXian_Join);
    GameRunTime.I.ClearAll();
  }

  private left(): void {
    E.I.onE(EId.On_Tower_Leave);
    ToweM.I.setRun(0);
  }

  private claimed(): void {
    RoleM.I.d.SwordSoulTowerDayGetPrize = 1;
    E.I.onE(EId.On_JianHun_DayPrize);
  }
}
