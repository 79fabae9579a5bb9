/**
 * Adds the choice of a title to the shared events; the empty export makes this a module, so the
 * declaration extends EId.
 */
export {};

declare module '#m/net/EId' {
  interface Events {
    On_TitleItemSelect: [titleId: number];
  }
}
