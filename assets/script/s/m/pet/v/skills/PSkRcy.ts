import type { Node } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { SetGrey } from '#m/uts/sprites';
import type { ItemInfo } from '#types/proto';
import { PetN } from '../../PetN';
import { type BookUnit, PSkilM } from '../../PSkilM';
import { merged, yieldOfBooks } from '../../petReturns';
import { showReturns } from '../com/showReturns';
import { SkRyIt } from './SkRyIt';

/** Turns single copies of books into loose pages. */
export class PSkRcy extends WinSm<WinFS1> {
  static Show(): void {
    UIMgr.I.showWinFSmall1<PSkRcy>({ prefabName: 'p/m/pet/PSkRcy', title: '选择技能' });
  }

  list!: List;
  empty!: Node;
  returns!: Node;
  nothing!: Node;
  recycleButton!: Node;

  private books: BookUnit[] = [];
  private readonly chosen = new Set<string>();

  private get curSelSkil(): ItemInfo[] {
    const picked = this.books.filter(({ id }) => this.chosen.has(id));
    return merged(picked.map(({ iid }) => ({ ItemId: iid, ItemNum: 1 })));
  }

  override onShow(): void {
    this.relist();
    this.addE(EId.On_Bag_Item_Change, () => this.relist());
  }

  render(item: Node, index: number): void {
    const book = this.books[index];
    item.name = `copy${index}`;
    item.need('', SkRyIt).setDat(book, this.chosen.has(book.id), () => {
      if (!this.chosen.delete(book.id)) this.chosen.add(book.id);
      this.redraw();
    });
  }

  recycle(): void {
    const books = this.curSelSkil;
    if (books.length) PetN.I.C2SPet2SkillRecycle(books, () => this.isValid && this.colse());
    else MsgToast.ShowWithColor('请选择要回收的秘籍');
  }

  private relist(): void {
    this.books = PSkilM.I.gAllSk();
    this.empty.active = !this.books.length;
    this.list.numItems = this.books.length;
    this.redraw();
  }

  private redraw(): void {
    const books = this.curSelSkil;
    this.list.updateAll();
    this.nothing.active = !books.length;
    SetGrey(this.recycleButton, !books.length);
    showReturns(this.returns, yieldOfBooks(Config.I, books));
  }
}
