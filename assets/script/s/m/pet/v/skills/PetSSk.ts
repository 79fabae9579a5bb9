import type { Label, Node, Toggle } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { tipsBox } from '#s/com/pet/v/release';
import { skillMaxOf } from '#s/com/pet/v/skillSlots';
import { PetM } from '../../PetM';
import { PetN } from '../../PetN';
import { type BookStack, PSkilM } from '../../PSkilM';
import { SlSkIt } from './SlSkIt';

/** Teaches the viewed pet one of the books in the bag. */
export class PetSSk extends WinSm<WinFS1> {
  static Show(): void {
    UIMgr.I.showWinFSmall1<PetSSk>({ prefabName: 'p/m/pet/PetSSk', title: '学习技能' });
  }

  list!: List;
  /** All books, then one tab for each quality. */
  tabs: Toggle[] = [];
  empty!: Node;
  description!: Label;

  private books: BookStack[] = [];
  private chosenId = 0;

  private get curSelSkil(): BookStack | undefined {
    return this.books.find(({ iid }) => iid === this.chosenId);
  }

  override onShow(): void {
    this.tabs[PSkilM.I.oldSelIdx].isChecked = true;
    this.relist();
    this.addE(EId.On_Bag_Item_Change, () => this.relist());
    this.addE(EId.On_PetXueSuc, this.colse);
  }

  onTab({ node }: Toggle): void {
    PSkilM.I.oldSelIdx = Number(node.name);
    this.relist();
  }

  render(item: Node, index: number): void {
    const book = this.books[index];
    item.name = `book${book.iid}`;
    item.need('', SlSkIt).stData(book, book.iid === this.chosenId, () => {
      this.chosenId = book.iid;
      this.relist();
    });
  }

  getBooks(): void {
    const { oldSelIdx } = PSkilM.I;
    showSources(this.curSelSkil?.iid ?? (PSkilM.I.bSkByT(oldSelIdx - 1) ?? PSkilM.I.bAllSk())[0]);
  }

  learn(): void {
    const pet = PetM.I.viewed;
    const book = this.curSelSkil;
    if (!pet || !book || book.isXue) {
      MsgToast.ShowWithColor(book ? '宠物已学会该技能' : '请选择要学习的秘籍');
      return;
    }
    const send = () => PetN.I.C2SPet2SkillBook(pet.Id, book.iid);
    if (pet.S.length < skillMaxOf(pet)) send();
    else tipsBox('技能已满，将随机替换一个未锁定的技能，是否继续？', send);
  }

  private relist(): void {
    const skills = PSkilM.I;
    this.books = skills.oldSelIdx ? skills.gSkByTDJ(skills.oldSelIdx - 1) : skills.gAllSkDJ();
    this.chosenId = (this.curSelSkil ?? this.books[0])?.iid ?? 0;
    this.empty.active = !this.books.length;
    this.description.string = skills.gPtSkb(this.chosenId)?.Summary ?? '';
    this.list.numItems = this.books.length;
    this.list.updateAll();
  }
}
