import type { Node, Vec2 } from '#engine';

/** A control for the newcomer's guide to point at. */
export interface GA {
  Node: Node | null | undefined;
  tips?: string;
  /** Its tap is the deed that the guide teaches. */
  ren?: number;
  /** Its tap ends the guide. */
  NCom?: boolean | number;
  /** From the control's middle to where the pointer rests. */
  offset?: Vec2;
  /** Views may give these. The guide has one look, never holds the player, and puts its tip where there is room. */
  type?: number;
  direct?: number;
  shape?: number;
  force?: boolean | number;
  nSecond?: boolean | number;
}

declare module '#m/net/EId' {
  interface Events {
    /** A view's anchors for the running guide; those of `then` follow. */
    On_XSYD: [anchors: GA[], then?: GA[]];
    On_Guide_Hide: [];
    On_Guide_Show: [];
    /** What the guide pointed at has been folded away. */
    On_Guide_Change: [tips: string];
    On_Guide_End: [];
  }
}
