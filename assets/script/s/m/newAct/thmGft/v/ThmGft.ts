import { Label, type Node, type Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { GmCfg } from '#m/cfg/GmCfg';
import { GmMgr } from '#m/mgr/GmMgr';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { setTap, showEach } from '#m/ui/cells';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { Now } from '#m/uts/serverClock';
import { UIUtils } from '#m/uts/UIUtils';
import { markCell, showEntries } from '#s/com/item/itemLists';
import type { TimeDw } from '#s/com/TimeDw';
import { showServerPicture } from '#s/m/activy/serverPicture';
import { payFor } from '#s/m/exChag/payFor';
import { PuhGM } from '#s/m/pushGf/PuhGM';
import type { TimeShopGood } from '#types/proto';
import { type Area3Gif, DEAREST_FOR_MONEY, DirectState, isFinished } from '../kinds';
import { ThmGM } from '../ThmGM';
import { ThmGN } from '../ThmGN';
import { setPrize } from './setPrize';
import { onShelf, SHELVES, type ShelfName, shelfState } from './shelves';

const LAYOUT = 'p/m/newAct/thmGft/ThmGft';
const PICTURES = 'i/m/newAct/gftAct/thmGft/';
const GROUNDS = 'i/com/prev/';
/** This ground serves with and without tabs. */
const ONE_FORM = 'zhaocaimao';
/** The third part of a reward. */
const OUT_OF_PRINT = 1;
const RARE = 'i/com/g/img_jueban';
const RARE_AT = { x: -15, y: 15 };
const GLOW = { scaleX: 1.2, scaleY: 1.1, y: 3 };
/** Up to three tabs take their line from the picture. More of them shrink, and lie on it. */
const TAB_LINE = { tabs: 3, height: 75 };
const PREVIEW_OF_ITEM = 1;
const TITLES_OF_A_NEW_GIFT = 3;

/** Sells one direct gift, and with it the others of its chain. Also sells the gifts of the two shelves. */
export class ThmGft extends CmpBse {
  static Show(giftId: number, shelf: ShelfName | null = null, record: TimeShopGood | null = null): void {
    const init = (node: Node) => node.need('', ThmGft).init(giftId, shelf, record);
    UIMgr.I.showPrefab(LAYOUT, GmMgr.I.defaultUI, init);
  }

  ground!: Sprite;
  picture!: Node;
  topFrame!: Sprite;
  bottomFrame!: Sprite;
  titles: Sprite[] = [];
  newMark!: Node;
  prize!: Sprite;
  holder!: Node;
  rewards!: Node;
  buyBtn!: Node;
  buyText!: Label;
  price!: Label;
  claimDot!: Node;
  bought!: Node;
  lockedTip!: Node;
  lockedText!: Label;
  tip!: Label;
  timeBox!: Node;
  time!: Label;
  countdown!: TimeDw;
  countBox!: Node;
  count!: Label;
  preview!: Node;
  tabs!: Node;

  GoodsId = 0;
  /** The gift for which it was opened. */
  DetailGid = 0;
  data: Area3Gif | null = null;

  private shelf: ShelfName | null = null;
  private record: TimeShopGood | null = null;
  private wholeHeight = 0;
  /** By gift, for those with an end. The server forgets those whose sale is over. */
  private readonly saleEnds = new Map<number, number>();

  /** A prize that is paid for can still be claimed. */
  private get isKept(): boolean {
    const { State = DirectState.locked } = this.data ?? {};
    return State === DirectState.paid || isFinished(State);
  }

  private get siblings(): Area3Gif[] {
    return this.shelf ? [] : (ThmGM.I.gSiblingActList(this.GoodsId) ?? []);
  }

  /** All before it are claimed. */
  private get isNext(): boolean {
    const { siblings } = this;
    const before = siblings[siblings.findIndex(({ GoodID }) => GoodID === this.GoodsId) - 1];
    return before !== undefined && isFinished(before.State);
  }

  override start(): void {
    this.addE(EId.On_S2CDirectGift, () => this.upUi());
    this.addE(EId.On_S2CGetDirectGiftPrize, () => this.shelf && SHELVES[this.shelf].ask());
    onShelf(this, (name, list) => name === this.shelf && this.upUi(list));
  }

  init(giftId: number, shelf: ShelfName | null, record: TimeShopGood | null): void {
    this.GoodsId = giftId;
    this.DetailGid = giftId;
    this.shelf = shelf;
    this.record = record;
    this.wholeHeight ||= this.picture.height;
    this.initBtnLi();
    this.initUi();
    this.upUi();
  }

  buy(): void {
    const { GoodID = 0, State = 0, CostNum = 0 } = this.data ?? {};
    if (State === DirectState.onSale) {
      if (this.costsDiamonds()) PuhGM.I.gGDBuyGift(GoodID, CostNum);
      else payFor(GoodID);
    } else if (State === DirectState.paid) {
      if (this.shelf) SHELVES[this.shelf].claim(GoodID);
      else ThmGN.I.C2SGetDirGP(GoodID);
    }
  }

  showPreview(): void {
    const [kind, id] = (this.data?.AnimationShow ?? '').split(':').map(Number);
    const item = kind === PREVIEW_OF_ITEM && Config.I.GetCfgItem(id);
    if (item) Views.ItmPv.Show(item);
  }

  showTimes(): void {
    if (this.data) Views.ActTmTip.Show(this.data.EndTime, this.data.OpenTime);
  }

  /** One that the server has not sent is known from the tables, and locked. */
  private findData(): Area3Gif | null {
    const gift = ThmGM.I.getArea3GData(this.GoodsId);
    if (!gift.GoodID) return null;
    if (!this.record) return gift;
    const { BuyTimes = 0, TotalTimes = 0 } = this.record;
    return { ...gift, State: shelfState(this.record), BuyTimes, TotalTimes };
  }

  private initBtnLi(): void {
    const { siblings, tabs } = this;
    tabs.active = siblings.length > 0;
    tabs.scale = Math.min(1, TAB_LINE.tabs / siblings.length);
    showEach(tabs, siblings, (tab, { GoodID, GoodName }) => {
      tab.name = `gift${GoodID}`;
      for (const label of [tab.need('off', Label), tab.need('on/text', Label)]) label.string = GoodName;
      setTap(tab, () => this.choose(GoodID));
    });
    const takesLine = siblings.length > 0 && siblings.length <= TAB_LINE.tabs;
    this.picture.height = this.wholeHeight - (takesLine ? TAB_LINE.height : 0);
    this.markTabs();
  }

  private markTabs(): void {
    for (const [at, { GoodID, State }] of this.siblings.entries()) {
      const tab = this.tabs.children[at];
      tab.need('on').active = GoodID === this.GoodsId;
      tab.need('red').active = State > DirectState.onSale && State < 10;
    }
  }

  private choose(giftId: number): void {
    if (giftId === this.GoodsId) return;
    this.GoodsId = giftId;
    this.markTabs();
    this.initUi();
    this.upUi();
  }

  private costsDiamonds(): boolean {
    return (this.data?.CostNum ?? 0) > DEAREST_FOR_MONEY && GmCfg.I.os_IOSPayOrTTGame;
  }

  private setTipCont(): void {
    const text = this.costsDiamonds() ? '消耗金钻可计入累计充值与VIP' : '充值可计入累计充值与VIP';
    this.tip.string = this.tabs.active ? `(${text})` : text;
  }

  /** All that stays while the gift is shown. */
  private initUi(): void {
    const data = this.findData();
    this.data = data;
    if (!data) return;
    this.setTipCont();
    if (!this.shelf && data.EndTime > 0 && data.EndTime <= Now() && !this.isKept) {
      this.colse();
      return;
    }
    this.showPictures(data);
    this.preview.active = data.AnimationShow !== '';
    const rewards = data.ItemStr.split('|').map((entry) => entry.split(':'));
    const items = rewards.map((parts) => parts.slice(0, 2).join(':')).join('|');
    showEntries(this.rewards, items, {}, (cell, _, at) =>
      markCell(cell, 'jueban', Number(rewards[at][2]) === OUT_OF_PRINT && RARE, RARE_AT),
    );
  }

  /** All that a purchase or a claim changes. The list is that of the shelf. */
  private upUi(list: readonly TimeShopGood[] = []): void {
    this.record = list.find(({ GoodID }) => GoodID === this.GoodsId) ?? this.record;
    this.data = this.findData();
    if (!this.data) return;
    const { State, CostNum, BuyTimes, TotalTimes, EndTime } = this.data;
    if (!this.shelf && EndTime > 0) this.countTo(EndTime);
    const saleEnd = this.saleEnds.get(this.GoodsId) ?? 0;
    const isPaid = State === DirectState.paid;
    this.markTabs();
    this.setTipCont();
    this.buyBtn.active = State >= DirectState.onSale && State <= DirectState.paid;
    this.buyText.string = isPaid ? '领取奖励' : '立即抢购';
    this.price.string = isPaid ? '' : `${CostNum}${this.costsDiamonds() ? '金钻' : '元'}`;
    this.claimDot.active = isPaid;
    this.bought.active = State === DirectState.claimed || isFinished(State);
    const isLocked = State === DirectState.locked;
    this.lockedTip.active = isLocked && !saleEnd;
    this.lockedText.string = this.isNext ? '明日解锁' : '领取前一份礼包后解锁';
    this.timeBox.active = !isPaid && !isLocked && saleEnd > Now();
    this.countBox.active = TotalTimes > 0;
    this.count.string = `${BuyTimes}/${TotalTimes}`;
    UIUtils.shwBtnEff(this.buyBtn, !isPaid, (glow) => {
      Object.assign(glow, GLOW);
      glow.setSiblingIndex(1);
    });
  }

  private countTo(end: number): void {
    this.saleEnds.set(this.GoodsId, end);
    if (end <= Now()) return;
    this.countdown.timeLb = this.time;
    this.countdown.timeFm = 'd天H时i分s秒';
    this.countdown.stTime(Now(), end, () => this.upUi());
  }

  private showPictures({ BgImg, AdvImg, PrizeShow }: Area3Gif): void {
    const [ground = '', top = '', bottom = ''] = BgImg.split('|');
    const hasForms = this.tabs.active && !ground.includes(ONE_FORM);
    showServerPicture(this.ground, GROUNDS, ground && hasForms ? `${ground}2` : ground);
    showServerPicture(this.topFrame, PICTURES, top);
    showServerPicture(this.bottomFrame, PICTURES, bottom);
    const names = AdvImg.split('|');
    for (const [at, title] of this.titles.entries()) showServerPicture(title, PICTURES, names[at] ?? '');
    this.newMark.active = names.length >= TITLES_OF_A_NEW_GIFT;
    const [resource, kind, scale, offsetY] = PrizeShow.split(':');
    this.holder.clearChildren();
    setPrize(this.prize, this.holder, resource, Number(kind), Number(scale) || 1, Number(offsetY) || 0);
  }
}
