import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId as P, type S2CSectHonorMandate } from '#types/proto';
import { HourFMM } from './HourFMM';

/** The messages of the two honours. */
export class HourFMN extends NetBse {
  static get I(): HourFMN {
    return single(HourFMN);
  }

  override init(): void {
    this.hear(P.S2CGetSectHonorPlayer_ID, (reply) => {
      HourFMM.I.playerArr = reply.Players;
      E.I.onE(EId.On_C2SGetSectHonorPlayer, reply);
    });
    this.hearDone(P.S2CSectHonorPraise_ID, EId.On_S2CSectHonorPraise);
    this.hear(P.S2CSectHonorMandate_ID, EId.On_S2CSectHonorMandate);
    this.hear(P.S2CSectHonorMandatePlayerList_ID, EId.On_S2CSectHonorMandatePlayerList);
    this.hear(P.S2CSectHonorGetPrize_ID, EId.On_S2CSectHonorGetPrize);
    this.hear(P.S2CGetSectWarLastWinLeader_ID, EId.On_S2CSectHonSCInfo);
    this.hearDone(P.S2CPraiseSectWarLastWinLeader_ID, EId.On_S2CSectSCPraise);
  }

  c_GetPlayer(): void {
    this.send(P.C2SGetSectHonorPlayer_ID);
  }

  c_Praise(Pos: number): void {
    this.ask(P.C2SSectHonorPraise_ID, { Pos });
  }

  /** The position is marked at once; the next list of the holders corrects it. User 0 clears it. */
  c_Mandate(Pos: number, UserId: number): void {
    const done = (reply: S2CSectHonorMandate) => reply.Pos && reply.UserId && MsgToast.Show('授权成功');
    HourFMM.I.uptPosSta(Pos, Pos && !UserId ? 0 : 1);
    this.ask(P.C2SSectHonorMandate_ID, { Pos, UserId }, { done, refused: () => this.c_GetPlayer() });
  }

  c_MandateList(): void {
    this.send(P.C2SSectHonorMandatePlayerList_ID);
  }

  c_GetRwd(): void {
    this.ask(P.C2SSectHonorGetPrize_ID);
  }

  c_GetHSC(): void {
    this.send(P.C2SGetSectWarLastWinLeader_ID);
  }

  c_ScPraise(): void {
    this.ask(P.C2SPraiseSectWarLastWinLeader_ID);
  }
}
