/**
 * Merges the friend events and their arguments into `Events`; the empty export makes this a
 * module, so the declaration augments instead of replacing.
 */
export {};

declare module '#m/net/EId' {
  interface Events {
    On_Guanzhu_Chg: [];
    On_TJfriend_Chg: [];
    On_AddNewEnemy: [userId: number];
    On_DelNewEnemy: [userId: number];
  }
}
