export {};

declare module '#m/net/EId' {
  interface Events {
    /** Every item information popup closes. */
    On_ItemTips_Close: [];
    /** A jump is about to open a feature: popups that would lie over it close. */
    On_HideFirstPannel: [];
    /** The loading screen of the divine domain has gone. */
  }
}
