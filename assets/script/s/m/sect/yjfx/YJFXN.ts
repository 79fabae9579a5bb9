import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { NetBse } from '#m/ui/NetBse';
import { Views } from '#m/ui/Views';
import { single } from '#m/uts/single';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import { GameRunTime } from '#s/reg/GameRunTime';
import type * as proto from '#types/proto';
import { ProtoId as P } from '#types/proto';
import { YJFXM } from './YJFXM';

/** The messages of the sword race. */
export class YJFXN extends NetBse {
  static get I(): YJFXN {
    return single(YJFXN);
  }

  override init(): void {
    const bus = E.I;
    this.hearDone(P.S2CYJFXEnter_ID, this.onEntered);
    this.hearDone(P.S2CYJFXLeave_ID, this.onLeft);
    this.hear(P.S2CYJFXStage_ID, this.onStage);
    this.hear(P.S2CYJFXDengJianInfo_ID, this.onSignUp);
    this.hear(P.S2CYJFXMatch_ID, this.onMatch);
    this.hear(P.S2CYJFXBoss_ID, (boss) => YJFXM.I.matchBoss?.setData(boss));
    this.hear(P.S2CYJFXComplete_ID, (sect) => bus.onE(EId.On_YJFX_Complete, sect));
    this.hear(P.S2CYJFXUseItem_ID, (use) => !use.Tag && bus.onE(EId.On_YJFX_UseItem, use));
    this.hear(P.S2CYJFXItem_ID, this.onProps);
    this.hear(P.S2CYJFXRank_ID, this.onRanking);
    this.hear(P.S2CYJFXYunGongInfo_ID, (info) => bus.onE(EId.On_YJFX_YGInfo, info));
  }

  enter(): void {
    this.ask(P.C2SYJFXEnter_ID, {}, P.S2CYJFXEnter_ID);
  }

  /** The first flag says whether the race is over. The way out is the same. */
  leave(_isOver: boolean, toRanking: boolean): void {
    const done = () => toRanking && Views.YjRank.show();
    this.ask(P.C2SYJFXLeave_ID, {}, P.S2CYJFXLeave_ID, { done });
  }

  dengJian(): void {
    this.ask(P.C2SYJFXDengJian_ID, {}, P.S2CYJFXDengJian_ID);
  }

  /** A count of 0 uses up all that are held. */
  useItem(ItemId: number, Num: number, SectId: number): void {
    this.ask(P.C2SYJFXUseItem_ID, { ItemId, Num, SectId }, P.S2CYJFXUseItem_ID);
  }

  getRank(): void {
    NetMgr.I.sendMessage(P.C2SYJFXRank_ID, {});
  }

  getYGInfo(): void {
    NetMgr.I.sendMessage(P.C2SYJFXYunGongInfo_ID, {});
  }

  yunGong(): void {
    this.ask(P.C2SYJFXYunGong_ID, {}, P.S2CYJFXYunGong_ID);
  }

  private onEntered(): void {
    this.setInside(true);
    GameRunTime.I.ClearAll();
    Views.Yjfx.Show();
  }

  private onLeft(): void {
    this.setInside(false);
    Views.Yjfx.I?.colse();
  }

  /** The race calls only those who are not there. */
  private setInside(isInside: boolean): void {
    YJFXM.I.isInside = isInside;
    RDM.I.recheck(RId.Sect_YJFX_Tab);
    E.I.onE(EId.On_RedDot_State_Change);
  }

  private onStage(stage: proto.S2CYJFXStage): void {
    YJFXM.I.setStage(stage);
    E.I.onE(EId.On_YJFX_Stage);
  }

  private onSignUp(info: proto.S2CYJFXDengJianInfo): void {
    YJFXM.I.dengJianInfo = info;
    E.I.onE(EId.On_YJFX_DJInfo);
  }

  private onMatch(match: proto.S2CYJFXMatch): void {
    YJFXM.I.setMatch(match);
    E.I.onE(EId.On_YJFX_Match);
  }

  private onProps({ Items }: proto.S2CYJFXItem): void {
    YJFXM.I.itemMap = Object.fromEntries(Items.map(({ ItemId, ItemNum }) => [ItemId, { N: ItemNum }]));
    E.I.onE(EId.On_YJFX_uptBag);
  }

  private onRanking(ranking: proto.S2CYJFXRank): void {
    YJFXM.I.rankData = ranking;
    E.I.onE(EId.On_YJFX_Rank, ranking.RankData);
  }
}
