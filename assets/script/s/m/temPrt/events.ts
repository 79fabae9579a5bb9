/**
 * Adds the event for a changed line-up, which carries no data.
 */
export {};

declare module '#m/net/EId' {
  interface Events {
    On_TeamUnit_Change: [];
  }
}
