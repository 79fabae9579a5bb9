/*
 * Shows the book of the player's level beside the points and tasks of one period. The two halves
 * are drawn apart: level messages lead to showLevel, task changes and upUI lead to showPeriod.
 * showPeriod stores the tiers and tasks of the period in fields, which the tier nodes, the list
 * rows and claim then read by index. Claiming and levelling up only send requests.
 */
import { Label, type Node, type RichText, type Sprite } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { setSprite } from '#m/uts/sprites';
import type { BgItem } from '#s/com/item/BgItem';
import { BarText } from '#s/com/PrgBase';
import type { PrgPro } from '#s/com/PrgPro';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import type { GA } from '#s/m/guide/events';
import { GuideM } from '#s/m/guide/GuideM';
import { TaskNet } from '#s/m/task/TaskNet';
import { TaskState } from '#s/m/task/TaskType';
import { loopOn } from '#s/uts/loopingSheet';
import { DailyFn, DailyTab } from '../../ids';
import { type PointTier, type PracticeRow, PraM } from '../../PraM';
import { PraN } from '../../PraN';
import { Daily } from '../Daily';
import { pointGuideAt } from '../pages';
import { PraItm } from './PraItm';
import { TgsTip } from './TgsTip';

const WEEK = 1;
const BOOK_FRAME_RATE = 11;

/** The heavenly book, with the points and tasks of the day or the week. */
export class Practi extends CmpBse {
  Bt_L!: Node;
  Bt_R!: Node;
  TS_N!: Label;
  TS_XX!: Node;
  /** Its parent is shown only with it. */
  TS_JS!: RichText;
  ZLND!: ZhanLiNode;
  TS_L!: Label;
  TS_Pro!: PrgPro;
  BT_SJ!: Node;
  ymj!: Node;
  HYD_Sp!: Sprite;
  HYD_Cot!: Label;
  HYD_Des!: Label;
  HYD_pro: PrgPro[] = [];
  HYD_PrL: Node[] = [];
  prizes: BgItem[] = [];
  scroll_list!: List;

  /** 0 the day, 1 the week. */
  type = -1;
  private datas: PracticeRow[] = [];
  private tiers: PointTier[] = [];

  override onLoad(): void {
    this.addEach([EId.On_XL_LEVEL_DAT, EId.On_XL_LEVEL_UP], this.showLevel);
    this.addE(EId.On_Task_Change, this.showPeriod);
    for (const [index, tier] of this.HYD_PrL.entries()) UIMgr.I.clk(tier.need('click'), () => this.claim(index), this);
    // Level data that is already held is drawn at once; the request that follows brings it up to
    // date.
    if (PraN.I.lvDat) this.showLevel();
    PraN.I.getUpDat();
  }

  override start(): void {
    pointGuideAt(this.Do());
  }

  /**
   * Scrolls to the top only when the period changes, so drawing the same one again keeps the
   * player's place. As type starts at -1, the first call always counts as a change.
   */
  upUI(period: number): void {
    const isOther = this.type !== period;
    this.type = period;
    this.showPeriod();
    if (isOther) this.scroll_list.scrollTo(0, 0);
  }

  /**
   * The steps for the guide that is running: for trade the way to the activities tab, for practice
   * the level-up button and then the way back. Other guides get an empty list. The daily window
   * may be absent, so its buttons are read with care for that.
   */
  Do(): GA[] {
    const frame = Daily.I?.winframe;
    if (GuideM.I.funcId === DailyFn.trade) return [{ Node: frame?.btns[DailyTab.activities], tips: '活动' }];
    if (GuideM.I.funcId !== DailyFn.practice) return [];
    return [
      { Node: this.BT_SJ, ren: 1, tips: '升级' },
      { Node: frame?.btn_back, tips: '返回', NCom: true },
    ];
  }

  showOwnBook(): void {
    this.showBook(PraM.I.level);
  }

  showNextBook(): void {
    const next = PraM.I.nextLook();
    if (next) this.showBook(next.Level);
  }

  levelUp(): void {
    if (PraM.I.canLevelUp()) PraN.I.levelUp();
    else MsgToast.ShowWithColor('修炼经验不足');
  }

  renderTask(item: Node, index: number): void {
    item.need('', PraItm).setD(this.datas[index]);
  }

  /**
   * Draws either the player's own book or the one of the next look. The own book offers the right
   * arrow if a further look exists; another book offers the left arrow back and names the level
   * that unlocks it.
   */
  private showBook(level: number): void {
    const book = PraM.I.getBookList()[level];
    if (!book) {
      MsgToast.ShowWithColor('配置不存在');
      return;
    }
    const isOwn = level === PraM.I.level;
    this.TS_N.string = book.Desc;
    loopOn(this.TS_XX, `e/practi/ui_${book.GodBookId}`, BOOK_FRAME_RATE);
    this.Bt_L.active = !isOwn;
    this.Bt_R.active = isOwn && Boolean(PraM.I.nextLook());
    if (this.TS_JS.node.parent) this.TS_JS.node.parent.active = !isOwn;
    this.TS_JS.string = `<color=#ffffff>修炼等级</c><color=#ff4242>${book.Level}</c><color=#ffffff>级解锁天书新形象</c>`;
  }

  /**
   * Goes back to the player's own book, even if the next look was open. Without a following row
   * the highest level is reached: the level-up button gives way to ymj. The dot on the button
   * needs at least the Exp of the current row.
   */
  private showLevel(): void {
    const { level, exp } = PraM.I;
    const [book, next] = PraM.I.getBookFV(level);
    this.showOwnBook();
    if (!book) return;
    this.TS_L.string = `Lv.${level}`;
    this.TS_Pro.setNewData(exp, book.Exp);
    this.BT_SJ.active = Boolean(next);
    this.ymj.active = !next;
    this.BT_SJ.need('img_hongdian').active = exp >= book.Exp;
    this.ZLND.show(book.FV, () => TgsTip.Show(level));
  }

  private showPeriod(): void {
    const ofWeek = this.type === WEEK;
    this.tiers = ofWeek ? PraM.I.getWExp() : PraM.I.getDExp();
    setSprite(this.HYD_Sp, `i/m/daily/practi/word_huoyuedu${ofWeek ? 2 : 1}`);
    this.HYD_Des.string = ofWeek ? '每周日0点更新' : '每日0点更新';
    // The points are read from the first tier; without tiers 0 is shown.
    this.HYD_Cot.string = String(this.tiers[0]?.Cur ?? 0);
    for (const index of this.HYD_PrL.keys()) this.showTier(index);
    // The tasks are stored before the count is set, because renderTask reads them by index.
    this.datas = PraM.I.getTasks(ofWeek);
    this.scroll_list.numItems = this.datas.length;
  }

  /**
   * Each bar covers only the stretch from the previous tier's Max to its own. With tiers at 30 and
   * 60 and 45 points, the second bar stands at 15 of 30; with 20 points it would be -10 and is
   * held at 0. Nodes without a tier are hidden together with their bars.
   */
  private showTier(index: number): void {
    const node = this.HYD_PrL[index];
    const tier = this.tiers[index];
    node.active = this.HYD_pro[index].node.active = Boolean(tier);
    if (!tier) return;
    const floor = this.tiers[index - 1]?.Max ?? 0;
    this.HYD_pro[index].setNewData(Math.max(0, tier.Cur - floor), tier.Max - floor, BarText.None);
    this.prizes[index].fill({ IId: tier.Goods.Id, N: tier.GNum }, { needName: false });
    node.need('LabelProgress', Label).string = String(tier.Max);
    // The click area exists only while the prize can be claimed, so claim is reached only for a
    // tier that is there and done.
    node.need('click').active = node.need('img_hongdian').active = tier.State === TaskState.Done;
    node.need('SpriteGain').active = tier.State === TaskState.Claimed;
  }

  /**
   * Changes nothing on screen; the tier is redrawn with the next On_Task_Change.
   */
  private claim(index: number): void {
    TaskNet.I.C2SGetTaskPrize(this.tiers[index].TaskID, this.tiers[index].TaskTyp);
  }
}
