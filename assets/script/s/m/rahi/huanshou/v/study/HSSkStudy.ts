/*
 * Shows a beast's skill slots and the skill books that can be learnt from, and sends the requests
 * to learn, lock and unlock. Show sets the beast id, and draw rebuilds the slots and the list from
 * the model. The choice of book is kept by its id, not by its row, so it survives a rebuilt list.
 * When a learnt skill is reported, an effect plays on its slot and the choice is dropped.
 */
import { Label, type Node, type RichText, type Toggle } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { GmMgr } from '#m/mgr/GmMgr';
import { EId } from '#m/net/EId';
import { setTap, showEach } from '#m/ui/cells';
import { MsgToast } from '#m/ui/MsgToast';
import { sayLacking } from '#m/ui/showSources';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { setState } from '#m/uts/sprites';
import { BgItem } from '#s/com/item/BgItem';
import { BagInf } from '#s/m/bag/BagInf';
import { BagM } from '#s/m/bag/BagM';
import { ensure } from '#s/m/bag/costs';
import type { HSData } from '#types/proto';
import { HSSkillType, RAHI_RULES } from '../../../ids';
import { RahiPage } from '../../../v/RahiPage';
import type { Kind } from '../../figures';
import { HSM } from '../../HSM';
import { HSN } from '../../HSN';
import { lockedCount } from '../../rules';
import { HSskIm } from '../com/HSskIm';
import { HSSKHui, LOWEST_BOOK } from './HSSKHui';

const CHOOSE_FIRST = '请先点击选择要学习的领域技能';
const KNOWN = '此技能已经学过';

/** The panel on which an illusion beast learns domain skills from books, and keeps some by locking them. */
export class HSSkStudy extends RahiPage {
  static Show(beastId: number): void {
    UIMgr.I.showPrefab('p/m/rahi/huanShou/HSSkStudy', GmMgr.I.defaultUI, (node) =>
      Object.assign(node.need('', HSSkStudy), { beastId }),
    );
  }

  nSlots!: Node;
  rLock!: RichText;
  list!: List;
  nEmpty!: Node;
  bDetail!: Node;

  beastId = 0;

  protected readonly follows = [EId.On_HSData, EId.On_Bag_Item_Change];
  private books: HSM['books'] = [];
  /** 0 lists all books, the others one quality each. */
  private tab = 0;
  private bookId = '';

  private get beast(): HSData | undefined {
    return HSM.I.gHSDataById(this.beastId);
  }

  override onLoad(): void {
    this.addE(EId.On_HSSkillStudy, this.celebrate);
  }

  renderList(cell: Node, index: number): void {
    const { id, itemId, num } = this.books[index];
    // Without a beast this is undefined, so the books are marked as known and a tap just shows the
    // message.
    const isNew = this.beast && HSM.I.sHSIsCanStudy(this.beast, itemId);
    cell.name = `book${itemId}`;
    BgItem.of(cell)?.fill({ IId: itemId, N: num }, { needLink: false, needLevel: false });
    cell.need('picked').active = id === this.bookId;
    cell.need('known').active = !isNew;
    setTap(cell, () => (isNew ? this.choose(id) : MsgToast.Show(KNOWN)));
  }

  onTab({ node }: Toggle): void {
    this.tab = Number(node.name);
    this.choose('');
  }

  onStudy(): void {
    const { beast } = this;
    // Looks only through the books now listed, so a choice that has left the list counts as no
    // choice.
    const book = this.books.find(({ id }) => id === this.bookId);
    const kind = beast && HSM.I.gHSCfg(beast.IId);
    if (!beast || !kind) return;
    const { id, num } = HSM.I.gSkillLockCost(kind);
    if (!book) MsgToast.Show(CHOOSE_FIRST);
    else if (!HSM.I.sHSIsCanStudy(beast, book.itemId)) MsgToast.Show(KNOWN);
    else if (ensure({ id, num: num * lockedCount(beast) }, sayLacking)) HSN.I.s_SkillStudy(beast.Id, book.itemId);
  }

  onHelp(): void {
    Views.Resume.ShowId(RAHI_RULES.study);
  }

  onRecover(): void {
    HSSKHui.Show();
  }

  onDetail(): void {
    // The book may have left the bag while its id is still chosen, hence the two different
    // messages.
    const book = BagM.I.equipedHuanShouBook[this.bookId];
    if (book) BagInf.Show(book.itemData);
    else MsgToast.Show(this.bookId ? '技能书不存在' : CHOOSE_FIRST);
  }

  protected draw(): void {
    const { beast } = this;
    const kind = beast && HSM.I.gHSCfg(beast.IId);
    if (beast && kind) this.showBdSkill(beast, kind);
    // Tab 1 stands for the lowest quality: 3 + 1 - 1 = 3, and tab 2 gives 4. Tab 0 skips the test.
    this.books = HSM.I.books.filter(({ quality }) => !this.tab || quality === LOWEST_BOOK + this.tab - 1);
    this.list.numItems = this.books.length;
    this.nEmpty.active = this.books.length === 0;
    this.bDetail.active = Boolean(this.bookId);
  }

  private showBdSkill(beast: HSData, kind: Kind): void {
    const locked = lockedCount(beast);
    const most = HSM.I.gSkillLockMax(kind);
    // Makes as many slots as the kind can learn skills. Positions past the end of SkillStudy give
    // undefined, which is drawn as an empty slot.
    const slots = Array.from({ length: HSM.I.gHsMaxStudyCount(kind) }, (_, at) => beast.SkillStudy.at(at));
    showEach(this.nSlots, slots, (slot, skill, at) => {
      const { SkillId = 0, ZS = 0, Lock = 0 } = skill ?? {};
      const lock = slot.need('lock');
      // At the limit just the unlocked skills lose their tap. With 2 of 2 locked, those two can
      // still be unlocked to make room.
      const isSpent = !Lock && locked >= most;
      slot.name = `slot${at}`;
      slot.need('HSskIm', HSskIm).init(ZS ? HSSkillType.exclusive : HSSkillType.learnt, SkillId);
      slot.need('name', Label).string = Config.I.Cfg_Skill_Data[SkillId]?.SkillName ?? '未学习';
      slot.need('locked').active = Boolean(Lock && !ZS);
      // An empty slot has nothing to lock, and an exclusive skill shows neither the button nor the
      // locked mark.
      lock.active = Boolean(SkillId && !ZS);
      lock.need('Label', Label).string = Lock ? '解锁' : '锁定';
      setState(lock.$Sprite, isSpent);
      // Sends the opposite of the current state: 1 to lock and 0 to unlock. The slot itself is not
      // changed here.
      setTap(lock, !isSpent && (() => HSN.I.s_SkillLock(beast.Id, SkillId, Number(!Lock))));
    });
    const { id, num } = HSM.I.gSkillLockCost(kind);
    const red = (text: string) => `<color=#ff4242>${text}</c>`;
    this.rLock.string = `锁定${red(`${locked}/${most}个`)}技能，学习时消耗${red(`${num * locked}${Config.I.GetCfgItem(id)?.Name ?? ''}`)}`;
  }

  private choose(bookId: string): void {
    // The refresh brings the picked mark and the detail button in line with the new choice.
    this.bookId = bookId;
    this.refresh();
  }

  private celebrate(beastId: number, skillId: number): void {
    // Finds the skill's position in the beast's current data. The slots are built in the same
    // order, so that position also picks the child node. A result for another beast, or a skill
    // not in the data, is ignored.
    const at = this.beast?.SkillStudy.findIndex(({ SkillId }) => SkillId === skillId) ?? -1;
    if (beastId !== this.beastId || at < 0) return;
    AiaCfg.I.showEffect('e/com/ui_8009', this.nSlots.children[at].need('HSskIm', HSskIm).nEffect);
    this.choose('');
  }
}
