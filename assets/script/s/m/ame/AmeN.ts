import { E } from '#m/net/E';
import { NetMgr } from '#m/net/NetMgr';
import { MsgToast } from '#m/ui/MsgToast';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId } from '#types/proto';

/** The messages of putting equipment on. */
export class AmeN extends NetBse {
  static get I(): AmeN {
    return single(AmeN);
  }

  override init(): void {
    E.I.addNE(ProtoId.S2CWearOneEquip_ID, ({ Tag }) => Tag !== 0 && MsgToast.ShowMsgS(Tag), this);
  }

  C2SWearOneEqupReq(instanceIds: string[]): void {
    NetMgr.I.sendMessage(ProtoId.C2SWearOneEquip_ID, { ItemId: instanceIds });
  }
}
