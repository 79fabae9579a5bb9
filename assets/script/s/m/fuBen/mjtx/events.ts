import type { Vec2 } from '#engine';
import type * as msg from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_YJFB_AllData: [];
    On_YJFB_Move: [reply: msg.S2CYJFBGuanQiaMove];
    On_YJFB_RandEvent: [cell: msg.YJFBGrid];
    On_YJFB_Sweep: [];
    On_YJFB_GetOut: [];
    On_YJFB_Pass: [reply: msg.S2CYJFBFirstPass];
    On_YJFB_GridData: [];
    /** With 1 no search is made. */
    On_YJFB_AutoFind: [flag: number];
    On_YJFB_MoveStep: [cell: Vec2];
    On_Select_YJ_FB: [chapterId: number];
  }
}
