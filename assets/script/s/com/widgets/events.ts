export {};

declare module '#m/net/EId' {
  interface Events {
    /** An activity's corner mark may have come or gone. */
    On_CorenrMark_Change: [];
    /** The player wants more than a number selector allows. */
    On_SendGoodsLimit: [reason: { limit: number }];
    /** The player has declined the purchase that would have kept him in a boss scene. */
    On_BossOutScene: [];
    /** Asks the boss features to go back to the field map. */
    On_AutoGameBackMap: [];
    /** A jump from an item's sources enters a scene: popups close. */
    On_ItemLinkToScene: [];
    /** A skin was tapped in the list of a skin-extension page. */
    On_SkExtHedItemClk: [index: number];
    On_ExitCurrScene: [instanceType: number];
  }
}
