/*
 * Adds the argument lists of the daily events to the `Events` interface of `#m/net/EId`, so that
 * an event's name fixes the types its listeners receive. The type-only import makes this file a
 * module, and because of that the block below merges with the existing declarations instead of
 * declaring the module anew.
 */
import type * as msg from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_XL_LEVEL_DAT: [reply: msg.S2CPlayerPractice];
    On_XL_LEVEL_UP: [reply: msg.S2CPracticeLevelUp];
    On_XL_RES_DAT: [reply: msg.S2CLastDayResourceRemain];
    On_XL_XL_DAT: [reply: msg.S2CLastDayPracticeRemain];
    On_FIND_RES_DAT: [reply: { Tag: number }];
    On_FIND_FRES_DAT: [reply: { Tag: number }];
    On_FIND_XL_DAT: [reply: { Tag: number }];
    On_FIND_FXL_DAT: [reply: { Tag: number }];

    On_S2CWestExp: [state: msg.S2CWestExp];
    On_S2CGetProtectPlayer: [];
    On_S2CNewProtectPlayer: [record: msg.EscortRecord];
    On_S2CEndProtectPlayer: [end: msg.S2CEndProtectPlayer];
    On_S2CQuickFinishWestExp: [];
    On_S2CWestPlayerPray: [blessing: msg.S2CWestPlayerPray];
    On_S2CGetRobbedList: [reply: msg.S2CGetRobbedList];
    On_S2CBeRob: [];

    On_Trade_Data_Change: [];
    On_Trade_Surprise: [text: string];
    On_Trade_End: [reward: msg.ItemInfo[]];
    /** A reward has begun or ceased to wait. */
    On_Trade_RTip: [];
  }
}
