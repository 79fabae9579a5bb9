import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId } from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    /** The role's `XunBao_Jump` has arrived. */
    On_SKIP_Ani: [];
  }
}

/** The setting with which every draw skips its animation. The server keeps it. */
export class SkpAN extends NetBse {
  static get I(): SkpAN {
    return single(SkpAN);
  }

  override init(): void {
    this.addE(RoleM.I.getAttrEId('XunBao_Jump'), () => E.I.onE(EId.On_SKIP_Ani));
  }

  /** Asks the server to flip the setting. */
  C2SActXunBaoJump(): void {
    this.send(ProtoId.C2SActXunBaoJump_ID);
  }
}
