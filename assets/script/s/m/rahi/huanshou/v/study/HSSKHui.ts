/*
 * Lists skill books one per row and sends the picked ones back for recovery. The quality toggles
 * decide both what is listed and what is picked, while a tap on a row flips that row alone. The
 * rows in books hold the picks, and the button and the request both count from them. A recovery
 * event clears the filter and the picks, whereas a bag change rebuilds the rows and keeps the
 * picks.
 */
import type { Node, Toggle } from '#engine';
import type { List } from '#m/cmp/List';
import { Link } from '#m/mgr/Link';
import { EId } from '#m/net/EId';
import { setTap } from '#m/ui/cells';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { WinSm } from '#m/ui/WinSm';
import { SetGrey } from '#m/uts/sprites';
import { BgItem } from '#s/com/item/BgItem';
import { DungeonFn } from '#s/m/fuBen/ids';
import { HSM } from '../../HSM';
import { HSN } from '../../HSN';

export const LOWEST_BOOK = 3;

/** Hands skill books back, picked one by one or by quality. */
export class HSSKHui extends WinSm {
  static Show(): void {
    UIMgr.I.showWinFSmall1<HSSKHui>({ prefabName: 'p/m/rahi/huanShou/com/HSSKHui', title: '选择领域' });
  }

  list!: List;
  nEmpty!: Node;
  recoverButton!: Node;
  /** One for each quality, from the lowest. */
  toggles: Toggle[] = [];

  private books: { itemId: number; isPicked: boolean }[] = [];

  override onShow(): void {
    this.addE(EId.On_HSSkillRecove, this.reset);
    this.addE(EId.On_Bag_Item_Change, this.relist);
    this.reset();
  }

  renderBook(cell: Node, index: number): void {
    const book = this.books[index];
    cell.name = `single${index}`;
    BgItem.of(cell)?.fill({ IId: book.itemId, N: 1 }, { needLink: false, needLevel: false });
    cell.need('picked').active = book.isPicked;
    setTap(cell, () => {
      // Flips the pick on the row object itself, so redrawing this one cell and the button is
      // enough.
      book.isPicked = !book.isPicked;
      this.list.updateItem(index);
      this.drawButton();
    });
  }

  onFilter(): void {
    const isFiltered = this.toggles.some(({ isChecked }) => isChecked);
    // With a quality ticked, all the rows listed start picked. With none ticked, all books are
    // listed and none is picked.
    this.show(() => isFiltered);
  }

  onRecover(): void {
    const counts = this.countPicked();
    if (counts.size === 0) MsgToast.Show('请选择要回收的领域技能');
    else HSN.I.r_SkillRecove([...counts].map(([A, B]) => ({ A, B })));
  }

  onShop(): void {
    Link.I.To(DungeonFn.forestShop);
    this.colse();
  }

  private show(picks: (itemId: number) => boolean): void {
    // Maps a toggle's position to a quality: the first stands for 3 and the third for 5. The
    // toggles must therefore be in rising order without gaps.
    const qualities = this.toggles.flatMap(({ isChecked }, at) => (isChecked ? LOWEST_BOOK + at : []));
    this.books = HSM.I.gAllStudyBookByNum()
      .filter(({ quality }) => qualities.length === 0 || qualities.includes(quality))
      .map(({ itemId }) => ({ itemId, isPicked: picks(itemId) }));
    this.list.numItems = this.books.length;
    this.nEmpty.active = this.books.length === 0;
    this.drawButton();
  }

  private drawButton(): void {
    SetGrey(this.recoverButton, this.countPicked().size === 0);
  }

  private countPicked(): Map<number, number> {
    const counts = new Map<number, number>();
    // A row is a single copy, so two picked rows of the same item give a count of 2.
    for (const { itemId, isPicked } of this.books) if (isPicked) counts.set(itemId, (counts.get(itemId) ?? 0) + 1);
    return counts;
  }

  /** The bag has changed. What has come since is not picked by itself. */
  private relist(): void {
    // Must be counted before show, which replaces the rows. If two copies of an item were picked
    // and three rows come back, the first two are picked again and the third is not.
    const left = this.countPicked();
    this.show((itemId) => {
      const count = left.get(itemId) ?? 0;
      left.set(itemId, count - 1);
      return count > 0;
    });
  }

  private reset(): void {
    for (const toggle of this.toggles) toggle.isChecked = false;
    this.onFilter();
  }
}
