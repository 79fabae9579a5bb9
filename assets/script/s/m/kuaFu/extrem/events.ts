import type * as proto from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_S2CJXSCInterval: [signUp: proto.S2CJXSCSignUpInterval];
    On_S2CJXSCSkinChange: [reply: proto.S2CJXSCSkinChange];
    On_S2CJXSCLeave: [reply: proto.S2CJXSCLeaveScene];
    On_S2CJXSCOpenBox: [reply: proto.S2CJXSCOpenBox];
    On_S2CJXSCKeyNum: [keys: proto.S2CJXSCKeyNum];
    On_S2CJXSCMyScore: [score: proto.S2CJXSCMyScore];
    On_S2CJXSCStageChange: [stage: proto.S2CJXSCStageChange];
    /** A head of the nearby list was tapped. */
    On_Nearby_Fight: [targetId: number];
    On_Join_Jxsc: [];
    /** The role has been admitted to another cross-server event. */
    On_AKFJoin: [];
  }
}
