import type { Label, Node } from '#engine';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { UIMgr } from '#m/ui/UIMgr';
import { MARGINS } from '#m/ui/WinFSe';
import { WinSe } from '#m/ui/WinSe';
import { ShowItemList } from '#s/com/item/itemLists';
import type { ItemData } from '#types/proto';
import { BatM } from '../../BatM';

/** What the panels of arena and king contest share: a paper as long as its blocks, a row of rewards and a hint. */
export abstract class RankedPanel extends WinSe {
  static override readonly sealedAgainstLinks = true;

  protected static open(prefabName: string, isSucc: number, ...args: unknown[]): void {
    UIMgr.I.showWindowFrameSE<RankedPanel>({ prefabName, isSucc, btnType: MsgBoxBtnType.Close }, ...args);
  }

  /** The column of all blocks. */
  layout!: Node;
  /** The well of the rewards, and the row in it, which scrolls when it is too long. */
  rewards!: Node;
  gdsPnt!: Node;
  failTip!: Label;
  buttonText!: Label;

  private hasLeft = false;

  override onZheZhao(): void {
    if (this.hasLeft) return;
    this.hasLeft = true;
    this.unscheduleAllCallbacks();
    this.leave();
  }

  override onClose(): void {
    this.onZheZhao();
    this.colse();
  }

  protected abstract leave(): void;

  protected showRewards(items: readonly ItemData[], onCell?: (cell: Node, index: number) => void): void {
    ShowItemList(this.gdsPnt, items, { needName: true, needLevel: true }, onCell);
    this.gdsPnt.$Layout?.updateLayout();
    const scroll = this.rewards.$ScrollView;
    const content = scroll?.content;
    if (!scroll || !content?.$Layout) return;
    content.$Layout.paddingLeft = Math.max(
      content.$Layout.paddingRight,
      (content.parent!.width - this.gdsPnt.width) / 2,
    );
  }

  protected showHint(overRound: number): void {
    this.failTip.string = BatM.I.getFalDesc(overRound);
    this.failTip.node.active = this.failTip.string !== '';
  }

  /** The button counts from one below `seconds` down to `last`; a second later the panel closes. */
  protected countDown(text: string, seconds: number, last: number): void {
    let left = seconds;
    const tick = () => {
      if (--left < last) this.onClose();
      else this.buttonText.string = `${text}(${left}s)`;
    };
    this.schedule(tick, 1);
    tick();
  }

  protected fitFrame(titleAnimation: string): void {
    this.layout.$Layout?.updateLayout();
    this.layout.y = (MARGINS.bottom - MARGINS.top) / 2;
    this.WFS.hug(this.layout.height);
    if (titleAnimation) this.onSetTitleAni(`e/prefab/batRst/${titleAnimation}`);
  }
}
