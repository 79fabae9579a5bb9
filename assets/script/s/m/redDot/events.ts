export {};

declare module '#m/net/EId' {
  interface Events {
    /** Badges may have changed: read them again. Raise it after setting states with `ChgSta`. */
    On_RedDot_State_Change: [];
    /** The server's state of an activity's badge, for that activity's `RedInitState`. */
    On_RedDot_Activity: [actId: number, state: number];
  }
}
