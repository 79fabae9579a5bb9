import { Button, type Label, type Node, type Sprite } from '#engine';
import type { List } from '#m/cmp/List';
import { Link } from '#m/mgr/Link';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgBox } from '#m/ui/MsgBox';
import { showSources } from '#m/ui/showSources';
import { Now } from '#m/uts/serverClock';
import { SetGrey, setSprite } from '#m/uts/sprites';
import { inRed } from '#m/uts/tints';
import { UIUtils } from '#m/uts/UIUtils';
import type { BgItem } from '#s/com/item/BgItem';
import { setItemIcon } from '#s/com/item/itemIcon';
import { ShowItems } from '#s/com/item/itemLists';
import type { TimeDw } from '#s/com/TimeDw';
import { PriceTag } from '#s/com/v/PriceTag';
import { ensure } from '#s/m/bag/costs';
import { FUNCTION } from '#s/m/main/functionIds';
import { ShopN } from '#s/m/shop/ShopN';
import { RushN } from '#s/m/xinFCB/RushN';
import { ZERO, ZeroState } from '../kinds';
import { ZeroGfM, type ZeroGoods } from '../ZeroGfM';
import { ZeroGfN } from '../ZeroGfN';
import { ZroGIt } from './ZroGIt';

/** How many gifts the strip shows at once. */
const IN_VIEW = 4;

/** Gifts whose price comes back some days later. */
export class ZeroGf extends CmpBse {
  list!: List;
  advert!: Sprite;
  price!: Label;
  priceIcon!: Sprite;
  day!: Label;
  rewards!: Node;
  refund!: BgItem;
  tipBox!: Node;
  tip!: Label;
  countdown!: TimeDw;
  buyBtn!: Node;
  buyText!: Label;
  dot!: Node;
  condition!: Label;
  claimed!: Node;

  listD: ZeroGoods[] = [];
  private _actId = 0;
  private chosenId = 0;
  private firstShown = 0;

  get curDt(): ZeroGoods | undefined {
    return this.listD.find(({ Gid }) => Gid === this.chosenId) ?? this.listD[0];
  }

  override start(): void {
    const changes = [
      EId.On_ActShopData,
      EId.On_ZeroGf_Data,
      EId.On_ActShopBuy,
      EId.On_ZeroGf_Get,
      EId.On_Recharge_Callback,
      EId.On_Game_ServerAge,
    ];
    const askShop = () => RushN.I.CActShop(ZERO.shop);
    this.addEach(changes, this.refresh);
    this.addEach([EId.On_Discount_Suc, RoleM.I.getAttrEId('VipLevel')], askShop);
    this.addE(EId.On_ZeroGf_Sel, this.select);
    askShop();
    ZeroGfN.I.cZrePln(this._actId);
  }

  stData(actId: number): void {
    this._actId = actId;
  }

  renderGoods(item: Node, index: number): void {
    const goods = this.listD[index];
    item.need('', ZroGIt).stData(goods, goods === this.curDt);
  }

  scrollLeft(): void {
    this.scrollBy(-IN_VIEW);
  }

  scrollRight(): void {
    this.scrollBy(IN_VIEW);
  }

  press(): void {
    const goods = this.curDt;
    if (goods?.zState === ZeroState.locked) askToRise(goods.lmtDesc);
    if (goods?.zState === ZeroState.due) ZeroGfN.I.cZreMon(this._actId, goods.Gid);
    if (goods?.zState !== ZeroState.buyable) return;
    if (ensure({ id: goods.cItem, num: goods.cNum }, showSources)) ShopN.I.CActBuy(goods.Gid);
  }

  private scrollBy(count: number): void {
    const last = Math.max(0, this.listD.length - IN_VIEW);
    this.firstShown = Math.min(Math.max(this.firstShown + count, 0), last);
    this.list.scrollTo(this.firstShown);
  }

  private select({ Gid }: ZeroGoods): void {
    this.chosenId = Gid;
    this.refresh();
  }

  private refresh(): void {
    this.listD = ZeroGfM.I.gGoods(ZERO.shop);
    this.list.numItems = this.listD.length;
    const goods = this.curDt;
    if (!goods) return;
    this.refD(goods);
    this.uiD(goods);
  }

  private refD({ cNum, cItem, retunDay, adName, items }: ZeroGoods): void {
    PriceTag.Show(this.price, cItem, cNum);
    setItemIcon(this.priceIcon, cItem, true);
    this.day.string = String(retunDay);
    if (adName) setSprite(this.advert, `i/m/newAct/zroBuy/${adName}`);
    ShowItems(this.rewards, items);
    this.refund.fill({ IId: cItem, N: cNum }, { needName: false });
  }

  private uiD({ zState, lmtDesc, retunDay, GetDay }: ZeroGoods): void {
    const isBought = zState === ZeroState.waiting || zState === ZeroState.due;
    this.buyBtn.active = zState !== ZeroState.refunded;
    this.claimed.active = zState === ZeroState.refunded;
    this.buyText.string = isBought ? '领 取' : '立即抢购';
    this.dot.active = zState === ZeroState.due;
    this.buyBtn.need('', Button).interactable = zState !== ZeroState.waiting;
    SetGrey(this.buyBtn, zState === ZeroState.waiting);
    UIUtils.shwBtnEff(this.buyBtn, zState === ZeroState.buyable || zState === ZeroState.due);
    this.condition.string = zState === ZeroState.locked ? lmtDesc : '';
    this.tipBox.active = zState <= ZeroState.waiting;
    this.countdown.timeLb = this.tip;
    if (zState === ZeroState.waiting) this.countdown.stTime(Now(), GetDay);
    else this.countdown.stopTime(`购买后第${retunDay + 1}天登录可以领取`);
  }
}

function askToRise(condition: string): void {
  MsgBox.Ask(`该礼包需要达到${inRed(condition)}\n是否前往提升？`, () => Link.I.To(FUNCTION.vip), { cross: true });
}
