import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import type { Outcomes } from '#m/ui/OpenRequests';
import { single } from '#m/uts/single';
import { ActComN } from '#s/com/actCom/ActComN';
import { CountActTaskN } from '#s/m/activy/CountActTaskN';
import { placesUpTo } from '#s/m/activy/rankPrizes';
import {
  ProtoId,
  type S2CActTurntabDraw,
  type S2CGetActRankData,
  type S2CTabGearPrizeState,
  type S2CTurnTabGearPrize,
} from '#types/proto';
import { EndOf } from './ids';
import { RushM } from './RushM';

/** The requests of the ranking rushes. Other activities use its rankings, shop lists and score rewards too. */
export class RushN extends NetBse {
  static get I(): RushN {
    return single(RushN);
  }

  override init(): void {
    const bus = E.I;
    this.hearDone(ProtoId.S2CGetActRankData_ID, (reply) => this.onRank(reply));
    this.hear(ProtoId.S2CActScore_ID, EId.On_S2CActScore);
    this.hearDone(ProtoId.S2CGetActReachInfo_ID, EId.On_ActReachInfo);
    this.hearDone(ProtoId.S2CReceiveActReachReward_ID, EId.On_S2CReceiveActReachReward);
    this.hearDone(ProtoId.S2CActTurntabDraw_ID, EId.On_S2CActTurntabDraw);
    this.hearDone(ProtoId.S2CGetTurntabDrawLog_ID, EId.On_S2CGetTurntabDrawLog);
    this.hearDone(ProtoId.S2CTabGearPrizeState_ID, (reply) => this.onGears(reply));
    this.hearDone(ProtoId.S2CTurnTabGearPrize_ID, EId.On_S2CTurnTabGearPrize);
    this.hear(ProtoId.S2CActRankEnd_ID, (end) => RushM.I.sEndDat(end));
    this.hearDone(ProtoId.S2CGetActRankEndData_ID, (reply) => RushM.I.sEndDat2(reply));
    this.addE(EId.On_Discount_Suc, (reply) => bus.onE(EId.On_ActShopBuy, reply));
  }

  CActRank(ActId: number): void {
    const SimpleDataRank = placesUpTo(RushM.I.longListLength(ActId));
    this.send(ProtoId.C2SGetActRankData_ID, { ActId, FullDataRank: [1], SimpleDataRank });
  }

  /** `On_ActShopData` follows. */
  CActShop(actId: number): void {
    RushM.I.offerActId = actId;
    ActComN.I.C2SGetActShopList(actId);
  }

  CActTask(actId: number): void {
    CountActTaskN.I.C2SGetActTask(actId);
  }

  /** The score and the claimed score rewards come as `On_ActReachInfo`. */
  CActReachInfo(ActId: number): void {
    this.send(ProtoId.C2SGetActReachInfo_ID, { ActId });
  }

  CSReCActReachR(ActId: number, Id: number, Type: number): void {
    const outcomes = { quiet: true };
    this.ask(ProtoId.C2SReceiveActReachReward_ID, { ActId, Id, Type }, outcomes);
  }

  cHideRed(actId: number): void {
    ActComN.I.cHideRed(actId);
  }

  /** `Type` 1 is one draw, 2 ten. */
  draw(ActId: number, Type: number, outcomes?: Outcomes<S2CActTurntabDraw>): boolean {
    return this.ask(ProtoId.C2SActTurntabDraw_ID, { ActId, Type }, outcomes);
  }

  gLog(ActId: number, IsSelf: number): void {
    this.send(ProtoId.C2SGeTurntabDrawLog_ID, { ActId, IsSelf });
  }

  gTabGeN(ActId: number): void {
    this.send(ProtoId.C2STabGearPrizeState_ID, { ActId });
  }

  gGPrice(ActId: number, Id: number, outcomes?: Outcomes<S2CTurnTabGearPrize>): boolean {
    return this.ask(ProtoId.C2STurnTabGearPrize_ID, { ActId, Id }, outcomes);
  }

  /** A rush by fight value that ended while the player was away comes as `On_ActRushEnd`. */
  CEndData(): void {
    this.send(ProtoId.C2SActRankEnd_ID, { Type: EndOf.fightValueRush });
  }

  /** Likewise one by score. */
  CEndData2(): void {
    this.send(ProtoId.C2SActRankEnd_ID, { Type: EndOf.scoreRush });
  }

  GetActRankEndData(): void {
    this.ask(ProtoId.C2SGetActRankEndData_ID);
  }

  private onRank(reply: S2CGetActRankData): void {
    // A board that asks for short records only must not take the leader's figure from the lobby.
    const [leader] = RushM.I.rData.get(reply.ActId)?.FullDataRank ?? [];
    if (leader && !reply.FullDataRank.length && leader.Id === reply.SimpleDataRank[0]?.Id)
      reply.FullDataRank = [leader];
    RushM.I.rData.set(reply.ActId, reply);
    E.I.onE(EId.On_Act_Rank, reply);
  }

  private onGears(reply: S2CTabGearPrizeState): void {
    RushM.I.gears.set(reply.ActId, reply);
    E.I.onE(EId.On_S2CTabGearPrizeState, reply);
  }
}
