import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId, type S2CDoCake } from '#types/proto';

/** The requests of the anniversary cake. Every reply is passed on, whatever its `Tag`. */
export class ZNDGN extends NetBse {
  static get I(): ZNDGN {
    return single(ZNDGN);
  }

  protected override readonly isQuiet = true;

  override init(): void {
    this.hear(ProtoId.S2CBirthday_ID, EId.On_S2CBirthday);
    this.hear(ProtoId.S2CDoCake_ID, this.onUsed);
    this.hear(ProtoId.S2CReceiveAllCake_ID, EId.S2CReceiveAllCake_ID);
  }

  getInfo(ActId: number): void {
    this.send(ProtoId.C2SBirthday_ID, { ActId });
  }

  /** Item 0 uses all that the player holds. */
  doCake(ActId: number, ItemId: number, Auto = 0): void {
    this.ask(ProtoId.C2SDoCake_ID, { ActId, ItemId, Auto }, { repeats: true });
  }

  getAllRwd(ActId: number): void {
    this.ask(ProtoId.C2SReceiveAllCake_ID, { ActId });
  }

  private onUsed(reply: S2CDoCake): void {
    if (!reply.Tag) MsgToast.Show(reply.ItemId ? '使用道具成功！' : '批量使用道具成功！');
    E.I.onE(EId.S2CDoCake_ID, reply);
  }
}
