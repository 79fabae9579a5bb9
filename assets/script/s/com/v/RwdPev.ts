/*
 * Opens a small window with the items behind an id or a text list. `Show` hands its arguments to
 * `UIMgr`, `onShow` takes them as one array, and `init` resolves them into item cells and an
 * optional tip.
 */
import type { Node, RichText } from '#engine';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { type ItemCount, String2Items } from '#m/uts/itemTexts';
import { BgItem } from '#s/com/item/BgItem';
import { ShowItemList } from '#s/com/item/itemLists';

/** As the id: show the item list. */
const BY_LIST = -1;

/** The preview of rewards: an item list, what a gift item holds, or a drop. */
export class RwdPev extends WinSm<WinFS1> {
  static Show(id: number, list = '', idIsDrop = false, tip = '', uiLayer: Node | null = null): void {
    const size = { width: 650, height: tip ? 500 : 450 };
    UIMgr.I.showWinFSmall1<RwdPev>(
      { prefabName: 'p/com/RwdPev', title: '奖励展示', size, uiLayer },
      id,
      list,
      idIsDrop,
      tip,
    );
  }

  cells!: Node;
  tipFrame!: Node;
  tip!: RichText;

  override onShow(values: Parameters<RwdPev['init']>): void {
    this.init(...values);
  }

  init(id: number, list = '', idIsDrop = false, tip = ''): void {
    // The text list counts only when the id is -1; otherwise the id is a drop, or an item whose
    // drop is looked up first.
    const rewards = id === BY_LIST ? String2Items(list) : dropOf(idIsDrop ? id : BgItem.getDropIdByItemId(id));
    // Entries with id 0 get no cell.
    const items = rewards.filter((reward) => reward.id).map((reward) => ({ IId: reward.id, N: reward.num }));
    ShowItemList(this.cells, items, { needName: true });
    this.tip.string = tip;
    this.tipFrame.active = tip !== '';
  }
}

/**
 * A drop id of 0 is not looked up and gives an empty list.
 */
const dropOf = (dropId: number): ItemCount[] => (dropId ? BgItem.getDropByDropId(dropId) : []);
