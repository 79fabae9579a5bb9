import { isValid, type Node } from '#engine';
import { Config, type Row } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Game } from '#m/sdk/Game';
import { CmpBse } from '#m/ui/CmpBse';
import { showSources } from '#m/ui/showSources';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { ConvertNum, convertNeed } from '#m/uts/numbers';
import { NowS } from '#m/uts/serverClock';
import { SetGrey, setSprite } from '#m/uts/sprites';
import { setItemIcon } from '#s/com/item/itemIcon';
import { PriceTag } from '#s/com/v/PriceTag';
import { ActivityId, HUNT_GUIDE } from '#s/m/activy/kinds';
import { BagM, held } from '#s/m/bag/BagM';
import { canPay } from '#s/m/bag/costs';
import { DragonM } from '#s/m/dragon/DragonM';
import type { GA } from '#s/m/guide/events';
import { GuideM } from '#s/m/guide/GuideM';
import type { S2CGetActXunBaoData, S2CGetActXunBaoInfo } from '#types/proto';
import { drawCost } from '../../drawCost';
import { DRAWS } from '../../kinds';
import { XBActM } from '../../XBActM';
import { XBActN } from '../../XBActN';
import type { DrawButton } from './DrawButton';

type Prices = Pick<Row<'Cfg_ActXunBao'>, 'OneTimeItemId' | 'GoldType' | 'GoodsPrice'>;
type Offer = Prices & Partial<Pick<S2CGetActXunBaoInfo, 'TenTimeDiscount' | 'FiftyTimeDiscount'>>;

/** By button; the kinds of draw count them from 1. */
const ONE = 0;
const TEN = 1;
const FIFTY = 2;
const WITH_CURRENCY = 1;
const GUIDED_HUNT = 502;

/** The buttons for one, ten and fifty draws. A tap draws, pays with currency, or leads the player to buy. */
export class FdXBtn extends CmpBse {
  buttons: DrawButton[] = [];

  actId = 0;
  costItemId = 0;
  costItemNum = 0;
  /** For a page whose own data tell the free draws. */
  ownCounter: (() => number | undefined) | null = null;
  /** The pay mode of a plain draw. */
  drawType = 0;
  /** Currency stands in for draw items, at once. The button names the price. */
  hideGoldCost = false;
  /** The first badge also counts draw items. */
  showRedDot1ByItem = false;
  /** Of the first button, while a draw is free. */
  freeName = '';
  destroyCall: (() => void) | null = null;

  private offer: Offer = { OneTimeItemId: 0, GoldType: 0, GoodsPrice: 0 };
  private _clkTime = 500;
  private _filter: ((kind: number) => boolean) | null = null;
  private _xbCfg: Prices | null = null;
  private clsNode: Node | null = null;
  private verb = '';
  private counted = 0;
  private ownLabels: readonly string[] = [];

  get freeTimes(): number {
    return this.ownCounter?.() ?? this.counted;
  }

  get hadFreeTime(): boolean {
    return this.freeTimes > 0;
  }

  override start(): void {
    this.buttons.forEach(({ button }, index) => {
      UIMgr.I.clk(button.node, () => this.onTap(index), this);
    });
    const guide = GuideM.I;
    if (guide.funcId === HUNT_GUIDE && !guide.getTaskS() && this.actId === GUIDED_HUNT) E.I.onE(EId.On_XSYD, this.Do());
  }

  override onDestroy(): void {
    this.destroyCall?.();
  }

  /** `filter` is asked before every draw, and tells the player itself why it refuses. */
  init(actId: number, filter: ((kind: number) => boolean) | null = null): void {
    this.actId = actId;
    this._filter = filter;
    this.addE(EId.On_S2CGetActXunBaoData, this.uptDt1);
    this.addE(EId.On_S2CGetScoreXunBaoData, this.uptDt1);
    this.addE(EId.On_S2CGetActXunBaoInfo, this.onInfo);
    this.addE(EId.On_Bag_Item_Change, this.uptNum);
    XBActN.I.xb_c_data(actId);
    const info = XBActM.I.getXBInfo(actId);
    if (info) this.initItem(info);
    else console.log('没有找到配置', actId);
    this.uptNum();
  }

  initItem(offer: Offer): void {
    this.offer = offer;
    this.costItemId = offer.OneTimeItemId;
    this.buttons.forEach(({ sale, saleText, moneyIcon }, index) => {
      sale.active = this.discountOf(index) > 0;
      saleText.string = `${this.discountOf(index)}折`;
      if (offer.GoldType > 0) setItemIcon(moneyIcon, offer.GoldType, true);
    });
    this.uptNum();
  }

  uptDt1({ ActId, FreeTimes }: Pick<S2CGetActXunBaoData, 'ActId' | 'FreeTimes'>): void {
    if (ActId !== this.actId) return;
    this.counted = FreeTimes;
    this.uptNum();
  }

  uptNum(): void {
    const held = this.costItemId ? BagM.I.getNumByIId(this.costItemId) : 0;
    this.costItemNum = held;
    const countsItems = this.showRedDot1ByItem || this.actId === ActivityId.DrgWsh;
    this.buttons.forEach((piece, index) => {
      const { need, price } = drawCost(this.offer, index + 1);
      const isFree = this.freeTimes >= need;
      const isLit = index !== FIFTY && this.freeTimes >= DRAWS[index + 1];
      const freeName = index === ONE && this.hadFreeTime && this.freeName;
      piece.caption.string = freeName || this.ownLabels[index] || this.labelOf(index);
      piece.dot.active = !piece.isGrey && (isLit || (held >= need && (index !== ONE || countsItems)));
      piece.cost.active = this.costItemId > 0 && !piece.hidesCost && (index !== ONE || !isFree);
      if (this.costItemId) setItemIcon(piece.itemIcon, this.costItemId, true);
      piece.itemCount.string = `${ConvertNum(held)}/${need}`;
      piece.itemCount.node.color = held >= need ? '#39ff47' : '#ff3e40';
      const isPriced = this.offer.GoldType > 0 && held < need && !isFree;
      piece.moneyIcon.node.active = piece.moneyCount.node.active = piece.desc.node.active = isPriced;
      PriceTag.Show(piece.moneyCount, this.offer.GoldType, price, convertNeed(price));
    });
  }

  /** After a result was shown. */
  uptUI(): void {
    XBActN.I.xb_c_data(this.actId);
    this.uptNum();
  }

  /** 1 one draw, 2 ten, 3 fifty. A page may put its own in its place. */
  draw(kind: number): void {
    if (this._filter && !this._filter(kind)) return;
    const send = (payMode: number) => XBActN.I.xb_c_draw(this.actId, kind, payMode);
    const { GoldType, GoodsPrice } = Config.I.Cfg_ActXunBao[this.actId] ?? this._xbCfg ?? this.offer;
    const { need, price } = drawCost({ ...this.offer, GoodsPrice }, kind);
    const missing = need - held(this.costItemId);
    if (missing <= 0 || this.freeTimes >= need) send(this.drawType);
    else if (Game.I.paymentsAreOff) return;
    else if (this.hideGoldCost && canPay({ id: GoldType, num: price })) send(this.drawType);
    else if (this.actId === ActivityId.DrgWsh) this.leave(() => DragonM.I.showCoinShop());
    else {
      const coins = { id: GoldType, num: missing * GoodsPrice };
      const agreed = () => (canPay(coins) ? void send(WITH_CURRENCY) : this.leave(() => showSources(GoldType)));
      Views.BuyTip1.Show('xunBaoAct', GoldType, coins.num, this.costItemId, missing, agreed);
    }
  }

  Do(): GA[] {
    return [{ Node: this.buttons[ONE].button.node, type: 1, ren: 1, NCom: true, tips: '点击寻宝' }];
  }

  // What pages configure

  /** It is destroyed when the player is sent elsewhere to buy. */
  setCloseNode(node: Node): void {
    this.clsNode = node;
  }

  setClkTime(ms: number): void {
    this._clkTime = ms;
  }

  /** For a hunt that `Cfg_ActXunBao` does not know. */
  setXBCfg(row: Prices): void {
    this._xbCfg = row;
    this.initItem({ ...this.offer, ...row });
  }

  setCostItemId(itemId: number): void {
    this.costItemId = itemId;
    this.uptNum();
  }

  getBtnName(): string {
    return this.verb || XBActM.I.getFndBtnN(this.actId);
  }

  setBtnName(verb: string): void {
    this.verb = verb;
    this.uptNum();
  }

  setBtnLabName(labels: readonly string[], colour?: string): void {
    this.ownLabels = labels;
    if (colour) for (const { caption } of this.buttons) caption.node.color = colour;
    this.uptNum();
  }

  setBtnWidth(width: number): void {
    for (const { button } of this.buttons) button.node.width = width;
  }

  setBtnSp(paths: readonly string[]): void {
    for (const [index, path] of paths.entries()) setSprite(this.buttons[index].button, path);
  }

  /** Two buttons, for one draw and for ten. */
  view1(): void {
    this.view2(-150, 150);
  }

  view2(leftX: number, rightX: number): void {
    this.buttons[ONE].node.x = leftX;
    this.buttons[TEN].node.x = rightX;
    this.buttons[FIFTY].node.active = false;
  }

  hideBtnCost(flags: readonly (boolean | number)[]): void {
    for (const [index, flag] of flags.entries()) this.buttons[index].hidesCost = Boolean(flag);
    this.uptNum();
  }

  hideBtnSale(): void {
    for (const { sale } of this.buttons) sale.active = false;
  }

  /** State 1 greys the button of that kind of draw. */
  setState(kind: number, state: number): void {
    const piece = this.buttons[kind - 1];
    piece.isGrey = state === 1;
    SetGrey(piece.button.node, piece.isGrey);
    this.uptNum();
  }

  setDesc(texts: readonly string[]): void {
    for (const [index, text] of texts.entries()) this.buttons[index].desc.string = text;
  }

  /** Until the next count. */
  setRedDot(flags: readonly (boolean | number)[]): void {
    for (const [index, flag] of flags.entries()) this.buttons[index].dot.active = !!flag && !this.buttons[index].isGrey;
  }

  private onInfo(info: S2CGetActXunBaoInfo): void {
    if (info.ActId === this.actId) this.initItem({ ...info, ...this._xbCfg });
  }

  private onTap(index: number): void {
    const piece = this.buttons[index];
    if (NowS() - piece.tappedAt < this._clkTime) return;
    piece.tappedAt = NowS();
    this.draw(index + 1);
  }

  private discountOf(index: number): number {
    return [0, this.offer.TenTimeDiscount, this.offer.FiftyTimeDiscount][index] ?? 0;
  }

  private labelOf(index: number): string {
    if (index !== FIFTY && this.freeTimes >= DRAWS[TEN + 1]) return index === ONE ? '免费抽奖' : '免费10连抽';
    return index === ONE && this.hadFreeTime ? `免费${this.getBtnName()}` : `${this.getBtnName()}${DRAWS[index + 1]}次`;
  }

  private leave(go: () => void): void {
    go();
    if (isValid(this.clsNode)) this.clsNode.destroy();
  }
}
