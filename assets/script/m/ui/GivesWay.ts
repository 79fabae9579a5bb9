import { Component, isValid } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from './CmpBse';

/** On a popup or dialog that the player can always just close: it does not lie over the window that a jump opens. */
export class GivesWay extends Component {
  /** Whether a dialog of the windows' layer must be lifted before the popup that the player has just tapped. */
  static get coversWindows(): boolean {
    return GmMgr.I.topUI.children.some((popup) => popup.active && popup.getComponent(GivesWay));
  }

  /** A big window is about to open, and covers lifted dialogs like all others of its layer. */
  static lowerDialogs(): void {
    for (const dialog of GmMgr.I.topUI.getComponentsInChildren(GivesWay)) {
      if (dialog.isLifted) GmMgr.I.SetParent(dialog.node, GmMgr.I.defaultUI);
      dialog.isLifted = false;
    }
  }

  /** Runs a jump. If a feature has opened, what lay over the windows until then is closed. */
  static jump(go: () => boolean): boolean {
    const popups = GmMgr.I.topUI.getComponentsInChildren(GivesWay);
    const opened = go();
    if (opened) for (const { node } of popups) if (isValid(node)) node.getComponent(CmpBse)?.colse();
    return opened;
  }

  isLifted = false;
}
