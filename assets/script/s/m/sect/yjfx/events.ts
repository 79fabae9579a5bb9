import type * as proto from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_YJFX_Stage: [];
    On_YJFX_DJInfo: [];
    On_YJFX_Match: [];
    On_YJFX_Complete: [sect: proto.S2CYJFXComplete];
    On_YJFX_UseItem: [use: proto.S2CYJFXUseItem];
    On_YJFX_uptBag: [];
    On_YJFX_Rank: [ranking: proto.ShowYJFXSectRankData[]];
    On_YJFX_YGInfo: [channelling: proto.S2CYJFXYunGongInfo];
  }
}
