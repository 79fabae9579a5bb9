import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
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
    this.hearDone(P.S2CYJFXEnter_ID, this.onEntered);
    this.hearDone(P.S2CYJFXLeave_ID, this.onLeft);
    this.relay(P.S2CYJFXStage_ID, EId.On_YJFX_Stage, (stage) => YJFXM.I.setStage(stage));
    this.relay(P.S2CYJFXDengJianInfo_ID, EId.On_YJFX_DJInfo, (info) => (YJFXM.I.dengJianInfo = info));
    this.relay(P.S2CYJFXMatch_ID, EId.On_YJFX_Match, (match) => YJFXM.I.setMatch(match));
    this.hear(P.S2CYJFXBoss_ID, (boss) => YJFXM.I.setBoss(boss));
    this.hear(P.S2CYJFXComplete_ID, EId.On_YJFX_Complete);
    this.hearDone(P.S2CYJFXUseItem_ID, EId.On_YJFX_UseItem);
    this.relay(P.S2CYJFXItem_ID, EId.On_YJFX_uptBag, ({ Items }) => {
      YJFXM.I.itemMap = Object.fromEntries(Items.map(({ ItemId, ItemNum }) => [ItemId, { N: ItemNum }]));
    });
    this.hear(P.S2CYJFXRank_ID, this.onRanking);
    this.hear(P.S2CYJFXYunGongInfo_ID, EId.On_YJFX_YGInfo);
  }

  enter(): void {
    this.ask(P.C2SYJFXEnter_ID);
  }

  /** The first flag says whether the race is over. The way out is the same. */
  leave(_isOver: boolean, toRanking: boolean): void {
    const done = () => toRanking && Views.YjRank.show();
    this.ask(P.C2SYJFXLeave_ID, {}, { done });
  }

  dengJian(): void {
    this.ask(P.C2SYJFXDengJian_ID);
  }

  /** A count of 0 uses up all that are held. */
  useItem(ItemId: number, Num: number, SectId: number): void {
    this.ask(P.C2SYJFXUseItem_ID, { ItemId, Num, SectId });
  }

  getRank(): void {
    this.send(P.C2SYJFXRank_ID);
  }

  getYGInfo(): void {
    this.send(P.C2SYJFXYunGongInfo_ID);
  }

  yunGong(): void {
    this.ask(P.C2SYJFXYunGong_ID);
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

  private onRanking(ranking: proto.S2CYJFXRank): void {
    YJFXM.I.rankData = ranking;
    E.I.onE(EId.On_YJFX_Rank, ranking.RankData);
  }
}
