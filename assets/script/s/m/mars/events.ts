export interface MaterialChoice {
  type: 1;
  /** "id:count|id:count", by rising id. */
  s_selItems: string;
  /** The places of the chosen candidates. */
  s_selInxLi: number[];
}

declare module '#m/net/EId' {
  interface Events {
    /** A node of the star chart was tapped; from 1. */
    On_WarriorGoldChaStarSel: [node: number];
    /** The materials of a star-change node were confirmed. */
    On_WarriorGoldChaItemSel: [choice: MaterialChoice];
  }
}
