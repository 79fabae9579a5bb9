import { E } from '#m/net/E';
import { EId, type EventId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { MsgToast } from '#m/ui/MsgToast';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { type MessageId, ProtoId as P } from '#types/proto';
import { HourFMM } from './HourFMM';

/** The messages of the two honours. */
export class HourFMN extends NetBse {
  static get I(): HourFMN {
    return single(HourFMN);
  }

  override init(): void {
    this.relay(
      P.S2CGetSectHonorPlayer_ID,
      EId.On_C2SGetSectHonorPlayer,
      ({ Players }) => (HourFMM.I.playerArr = Players),
    );
    this.relay(P.S2CSectHonorPraise_ID, EId.On_S2CSectHonorPraise, ({ Tag }) => !Tag);
    this.relay(P.S2CSectHonorMandate_ID, EId.On_S2CSectHonorMandate);
    this.relay(P.S2CSectHonorMandatePlayerList_ID, EId.On_S2CSectHonorMandatePlayerList);
    this.relay(P.S2CSectHonorGetPrize_ID, EId.On_S2CSectHonorGetPrize);
    this.relay(P.S2CGetSectWarLastWinLeader_ID, EId.On_S2CSectHonSCInfo);
    this.relay(P.S2CPraiseSectWarLastWinLeader_ID, EId.On_S2CSectSCPraise, ({ Tag }) => !Tag);
  }

  c_GetPlayer(): void {
    NetMgr.I.sendMessage(P.C2SGetSectHonorPlayer_ID, {});
  }

  c_Praise(Pos: number): void {
    this.ask(P.C2SSectHonorPraise_ID, { Pos }, P.S2CSectHonorPraise_ID);
  }

  /** The position is marked at once; the next list of the holders corrects it. User 0 clears it. */
  c_Mandate(Pos: number, UserId: number): void {
    const done = () => Pos && UserId && MsgToast.Show('授权成功');
    HourFMM.I.uptPosSta(Pos, Pos && !UserId ? 0 : 1);
    this.ask(P.C2SSectHonorMandate_ID, { Pos, UserId }, P.S2CSectHonorMandate_ID, { done });
  }

  c_MandateList(): void {
    NetMgr.I.sendMessage(P.C2SSectHonorMandatePlayerList_ID, {});
  }

  c_GetRwd(): void {
    this.ask(P.C2SSectHonorGetPrize_ID, {}, P.S2CSectHonorGetPrize_ID);
  }

  c_GetHSC(): void {
    NetMgr.I.sendMessage(P.C2SGetSectWarLastWinLeader_ID, {});
  }

  c_ScPraise(): void {
    this.ask(P.C2SPraiseSectWarLastWinLeader_ID, {}, P.S2CPraiseSectWarLastWinLeader_ID);
  }

  /** `take` runs first, and keeps the reply back by answering false. */
  private relay<M>(id: MessageId<M>, event: EventId<[NoInfer<M>]>, take?: (reply: NoInfer<M>) => unknown): void {
    this.hear(id, (reply: M) => take?.(reply) === false || E.I.onE(event, reply));
  }
}
