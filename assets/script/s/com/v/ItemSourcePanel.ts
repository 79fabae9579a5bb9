import { isValid, type Label, type Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { showDarkRainBow } from '#m/uts/rainbow';
import type { TimerHandle } from '#m/uts/TaskQueue';
import type { BgItem } from '../item/BgItem';
import { BARE } from '../item/cellOptions';
import { ShowSourceItemMulti } from '../item/sourceLinks';

type OnJump = (() => void) | null;

const ON_PAPER = 2;

/** "获取材料": an item and the places where it can be had. There is one at a time. */
export class ItemSourcePanel extends WinSm<WinFS1> {
  private static instance: ItemSourcePanel | null = null;

  /** `onJump` runs when a source has opened its feature. */
  static Show(itemId: number, _flag = true, onJump: OnJump = null, description = '', title = '获取材料'): void {
    const open = ItemSourcePanel.instance;
    if (isValid(open)) {
      open.setTit(title);
      open.onShow([itemId, onJump, description]);
      return;
    }
    // Dialogs on the top layer send the player here too.
    const frame = { prefabName: 'p/com/ItemSourcePanel', title, uiLayer: GmMgr.I.topUI };
    UIMgr.I.showWinFSmall1<ItemSourcePanel>(frame, itemId, onJump, description);
  }

  cell!: BgItem;
  txtItemName!: Label;
  txtDesc!: Label;
  nodeSource!: Node;

  private shownItem = 0;
  private onJump: OnJump = null;
  private leaving: TimerHandle | null = null;

  override onLoad(): void {
    // A jump of its own raises this too, and may yet be refused.
    this.addE(EId.On_HideFirstPannel, () => (this.leaving = this.after(0, this.colse)));
  }

  override onShow([itemId, onJump = null, description = '']: [number, OnJump?, string?]): void {
    const earlier = ItemSourcePanel.instance;
    if (earlier !== this && isValid(earlier)) earlier.colse();
    ItemSourcePanel.instance = this;
    const { Name = '', Quality = 0, Description = '' } = Config.I.GetCfgItem(itemId) ?? {};
    this.onJump = onJump;
    this.insetParentTop();
    this.txtDesc.string = description || Description.replace(/<[^>]*>/g, '');
    this.cell.fill({ IId: itemId }, { ...BARE, jumpLink: false });
    showDarkRainBow(Name, this.txtItemName, Quality);
    if (itemId === this.shownItem) return;
    this.shownItem = itemId;
    this.nodeSource.clearChildren();
    ShowSourceItemMulti(itemId, this.nodeSource, (opened) => this.followed(opened), ON_PAPER);
  }

  override colse(): void {
    if (ItemSourcePanel.instance === this) ItemSourcePanel.instance = null;
    super.colse();
  }

  private followed(opened: boolean): void {
    this.cancel(this.leaving);
    if (!opened) return;
    this.onJump?.();
    this.colse();
  }
}
