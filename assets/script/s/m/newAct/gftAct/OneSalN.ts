import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId } from '#types/proto';
import { OneSalM } from './OneSalM';

/** The requests of the day gifts and of the SVIP gifts. */
export class OneSalN extends NetBse {
  static get I(): OneSalN {
    return single(OneSalN);
  }

  override init(): void {
    this.hear(ProtoId.S2CGetActGiftNewList_ID, ({ Aid, List }) => OneSalM.I.sData(Aid, List));
    this.hearDone(ProtoId.S2CActGiftNewReceive_ID, ({ Aid }) => E.I.onE(EId.On_OneSec_Getted, Aid));
  }

  CActGiftNewList(Aid: number): void {
    this.send(ProtoId.C2SGetActGiftNewList_ID, { Aid });
  }

  CGiftRec(Aid: number, Gid: number): void {
    this.ask(ProtoId.C2SActGiftNewReceive_ID, { Aid, Gid }, { quiet: true });
  }
}
