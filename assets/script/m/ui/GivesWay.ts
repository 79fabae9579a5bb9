import { Component, type EventHandler, isValid } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from './CmpBse';

/** On a popup or dialog, or its veil: it does not lie over what a jump or one of its own buttons opens. */
export class GivesWay extends Component {
  /** Whether a dialog of the windows' layer must be lifted before the popup that the player has just tapped. */
  static get coversWindows(): boolean {
    return GivesWay.popups.some(({ node }) => node.activeInHierarchy);
  }

  private static get popups(): GivesWay[] {
    return GmMgr.I.topUI.getComponentsInChildren(GivesWay);
  }

  /** A big window is about to open, and covers lifted dialogs like all others of its layer. */
  static lowerDialogs(): void {
    for (const dialog of GivesWay.popups) {
      if (dialog.isLifted) GmMgr.I.SetParent(dialog.node, GmMgr.I.defaultUI);
      dialog.isLifted = false;
    }
  }

  /** Runs a jump. If a feature has opened, what lay over the windows until then is closed. */
  static jump(go: () => boolean): boolean {
    const { popups } = GivesWay;
    const opened = go();
    if (opened) for (const popup of popups) if (isValid(popup.node)) popup.close();
    return opened;
  }

  /** The player's own way out, for one that does more than `colse`. */
  leave: EventHandler | null = null;
  isLifted = false;

  private close(): void {
    if (this.leave) this.leave.emit();
    else this.node.getComponent(CmpBse)?.colse();
  }
}
