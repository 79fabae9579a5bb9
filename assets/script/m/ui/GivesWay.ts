import { Component, isValid, type Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from './CmpBse';

/** On a popup or dialog that the player can always just close: it does not lie over the window that a jump opens. */
export class GivesWay extends Component {
  /** The layer for a new dialog: before the popup that the player has just tapped, if there is one. */
  static get front(): Node {
    const { topUI, defaultUI } = GmMgr.I;
    return topUI.children.some((popup) => popup.active && popup.getComponent(GivesWay)) ? topUI : defaultUI;
  }

  /** Runs a jump. If a feature has opened, what lay over the windows until then is closed. */
  static jump(go: () => boolean): boolean {
    const popups = GmMgr.I.topUI.getComponentsInChildren(GivesWay);
    const opened = go();
    if (opened) for (const { node } of popups) if (isValid(node)) node.getComponent(CmpBse)?.colse();
    return opened;
  }
}
