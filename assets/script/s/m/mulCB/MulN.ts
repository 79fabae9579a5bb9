import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { placesUpTo } from '#s/m/activy/rankPrizes';
import { ProtoId, type S2CActRushRankGive } from '#types/proto';
import { MulM } from './MulM';

const PLACES = 20;

/** The requests of the gift rankings. */
export class MulN extends NetBse {
  static get I(): MulN {
    return single(MulN);
  }

  private logActId = 0;

  override init(): void {
    const bus = E.I;
    this.hearDone(ProtoId.S2CActGetReceiveUserList_ID, EId.On_ReceiveUserList);
    this.hearDone(ProtoId.S2CActRushRankGive_ID, (reply) => this.onGiven(reply));
    this.hearDone(ProtoId.S2CActGetGiveLogList_ID, (reply) => bus.onE(EId.On_MulActGiveLogLi, reply));
    this.hearDone(ProtoId.S2CSearchPlayer_ID, EId.On_MSearchPlayer);
  }

  s_ActRank(ActId: number): void {
    this.send(ProtoId.C2SGetActRankData_ID, {
      ActId,
      FullDataRank: [1],
      SimpleDataRank: placesUpTo(PLACES),
    });
  }

  s_ReceiveList(ActId: number, isRefresh: boolean): void {
    this.ask(ProtoId.C2SActGetReceiveUserList_ID, { ActId, isRefresh });
  }

  s_RushRGive(ActId: number, recevieUserId: number, giveCount: number): void {
    this.ask(ProtoId.C2SActRushRankGive_ID, { ActId, recevieUserId, giveCount }, { quiet: true });
  }

  s_gGiveLog(ActId: number): void {
    this.logActId = ActId;
    this.send(ProtoId.C2SActGetGiveLogList_ID, { ActId });
  }

  s_srchUser(Nick: string): void {
    this.ask(ProtoId.C2SSearchPlayer_ID, { Nick }, { quiet: true });
  }

  private onGiven(reply: S2CActRushRankGive): void {
    if (MulM.I.LogActive) this.s_gGiveLog(this.logActId);
    MsgToast.Show('赠送成功');
    E.I.onE(EId.On_MulActGiveRush, reply);
  }
}
