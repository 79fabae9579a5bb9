import type { S2CHeroSkillInfo } from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    /** Without an id the whole list is new. */
    On_Hero_Data: [heroId?: number];
    On_Hero_Id_Change: [heroId: number];
    /** Of the hero window, and of the alien beasts' too. */
    On_Hero_Tab_Change: [tab: number];
    /** The battle array or the group skill of a bond. */
    On_Hero_Bond_Data: [bondId: number];
    On_Hero_SaintSkillLev: [reply: S2CHeroSkillInfo];
    /** The player wants to have so many weapons. */
    On_Hero_SaintSltBoundId: [count: number];
  }
}
