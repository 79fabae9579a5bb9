import { Component, type EventHandler, isValid, type Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from './CmpBse';
import { Heralds } from './Heralds';
import { currentWish, fulfil, stand, type Wish } from './wishes';

/** On the veil of a popup or dialog: that does not lie over a window that the player has asked for since. */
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
      if (dialog.isLifted) stand(dialog.popup, GmMgr.I.defaultUI, { order: dialog.order, clears: 0 });
      dialog.isLifted = false;
    }
  }

  /** A window has opened. If the player has asked for it, closes what lay over the windows when he did. */
  static makeWay({ clears }: Wish = currentWish()): void {
    for (const popup of GivesWay.popups)
      if (popup.order <= clears && isValid(popup.node) && popup.node.activeInHierarchy) popup.close();
  }

  /** Does what may take pages off the screen. The popups and dialogs that the player has opened from one go with it. */
  static takeAlong(isPage: (node: Node) => boolean, work: () => void): void {
    const { defaultUI, topUI } = GmMgr.I;
    const opened = [defaultUI, topUI]
      .flatMap((layer) => layer.getComponentsInChildren(GivesWay))
      .map((popup) => ({ popup, page: popup.from.find((node) => node.activeInHierarchy && isPage(node)) }));
    work();
    for (const { popup, page } of opened) if (page && !page.activeInHierarchy && isValid(popup.node)) popup.close();
  }

  /** The player's own way out, for one that does more than `colse`. */
  leave: EventHandler | null = null;
  isLifted = false;
  private order = 0;
  private from: readonly Node[] = [];

  override onLoad(): void {
    const { order, from = [] } = currentWish();
    this.order = order;
    this.from = from;
  }

  /** What stands on the layer. */
  private get popup(): Node {
    let { node } = this;
    while (node.parent && node.parent !== GmMgr.I.topUI) node = node.parent;
    return node;
  }

  private close(): void {
    if (Heralds.I.postpone(this.popup)) return;
    // What its end leads back to has not been asked for: it stands behind the new window.
    fulfil({ order: this.order, clears: 0 }, () => {
      if (this.leave) this.leave.emit();
      else viewAround(this.node)?.colse();
    });
  }
}

function viewAround(node: Node | null): CmpBse | null {
  return node && (node.getComponent(CmpBse) ?? viewAround(node.parent));
}
