import type * as proto from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    /** Bosses or boxes have changed. */
    On_MiJingBossInfo: [];
    On_MiJingFocus: [];
    On_MiJingJoined: [];
    On_MiJingDamageRank: [];
    On_MiJingAutoFight: [];
    On_MiJingBoxInfo: [box: proto.MiJingBox];
    /** `HBCurAward` has more. */
    On_MiJingAward: [];
    /** The player gives up staying at a kick-out. */
    On_BossMJOutScene: [];
  }
}
