import { isValid, type Node } from '#engine';
import { UIMgr } from '#m/ui/UIMgr';
import { GainNews } from '#s/com/notice/GainNews';
import { Reward1, type RewardEntry } from './Reward1';

/** The buttons with which the player draws again. */
export interface DrawAgainBar {
  destroyCall: (() => void) | null;
  /** The bar closes that node when it sends the player off to buy. */
  setCloseNode(node: Node): void;
  uptUI?(): void;
}

/** The reward popup of a draw, with a draw bar in place of its confirm button. Further results refill it. */
export class DrawResult<Bar extends DrawAgainBar> {
  onClosed: (() => void) | null = null;

  private popup: Reward1 | null = null;
  private bar: Bar | null = null;
  /** Fills a popup that is on its way with the newest result. */
  private awaited: ((popup: Reward1, bar: Bar) => void) | null = null;

  /** `setUp` finds the view on a new node of the layout `barPath`, and gives it its activity. */
  constructor(
    private readonly barPath: string,
    private readonly setUp: (node: Node) => Bar,
  ) {}

  get isOpen(): boolean {
    return isValid(this.popup);
  }

  show(rewards: readonly RewardEntry[], shown?: (popup: Reward1, bar: Bar) => void): void {
    const fill = (popup: Reward1, bar: Bar) => {
      popup.sData(rewards, true);
      shown?.(popup, bar);
    };
    // Only a popup that is new lists its goods itself.
    if (this.isOpen) GainNews.I.list(rewards.map(({ Itemid: IId, Itemnum: N }) => ({ IId, N })));
    if (isValid(this.popup) && this.bar) {
      this.bar.uptUI?.();
      fill(this.popup, this.bar);
      return;
    }
    const isComing = this.isOpen;
    this.awaited = fill;
    if (!isComing) Reward1.Show(rewards, true, (popup) => this.adopt(popup));
  }

  close(): void {
    this.awaited = null;
    if (isValid(this.popup)) this.popup.node.destroy();
  }

  private adopt(popup: Reward1): void {
    if (!this.awaited || this.isOpen) {
      popup.node.destroy();
      return;
    }
    this.popup = popup;
    this.bar = null;
    popup.bConf.active = false;
    popup.nodXun.active = true;
    const callFunc = (node: Node) => {
      const bar = this.setUp(node);
      this.bar = bar;
      bar.setCloseNode(popup.node);
      bar.destroyCall = () => this.onClosed?.();
      this.awaited?.(popup, bar);
    };
    UIMgr.I.createUi({ prefabName: this.barPath, parent: popup.nodXun, callFunc });
  }
}
