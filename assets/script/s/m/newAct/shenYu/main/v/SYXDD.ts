import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { canClick } from '#m/uts/callGuards';
import { TimeSpanFormat } from '#m/uts/durations';
import { SetGrey, setSprite } from '#m/uts/sprites';
import { askUnlessTicked, setUnasked } from '#s/com/unasked';
import { canPay } from '#s/m/bag/costs';
import type { PurchaseType, XingDonItem } from '../../ActionPoints';
import { ShenYM } from '../../ShenYM';
import { ShenYN } from '../../ShenYN';
import { TaskGuide } from '../../SYConfig';
import { SYTaskM } from '../../syGuide/SYTaskM';
import { SYXDDI } from './SYXDDI';

const PURCHASES: readonly PurchaseType[] = [1, 2];
const INGOTS = 2;
const QUESTION = 'SYXDD';
const TOO_FEW = 10050;
const THROTTLE_SECONDS = 1;

/** Where action points come from: the clock, two purchases a day, and items. */
export class SYXDD extends CmpBse {
  btnClose!: Node;
  points!: Label;
  singleTime!: Label;
  allTime!: Label;
  list!: List;
  /** For both kinds of purchase. */
  amounts: Label[] = [];
  left: Label[] = [];
  prices: Label[] = [];
  coins: Sprite[] = [];
  soldOut: Node[] = [];
  buttons: Node[] = [];

  private xdInfo: readonly XingDonItem[] = [];

  override start(): void {
    UIMgr.I.clk(this.btnClose, this.colse, this);
    SYTaskM.I.guideBindBtn(TaskGuide.Xdz_close, this.btnClose);
    for (const type of PURCHASES) {
      UIMgr.I.clk(this.buttons[type - 1], () => this.buy(type), this);
      this.addE(RoleM.I.getAttrEId(`ShenYuGodActionBuy_Type${type}`), this.updtBuyXdz);
    }
    this.addE(EId.On_SYMap_UpdateStrength, this.onUpdateStrength);
    this.addE(EId.On_SYBag_Item_Change, this.fillList);
    this.addE(EId.On_SYMap_Exit, this.colse);
    this.fillList();
    this.onUpdateStrength();
  }

  override uptPerS(): void {
    this.recoverAllTime();
    this.recoverSingleTime();
  }

  private onUpdateStrength(): void {
    const { points } = ShenYM.I;
    this.points.string = `${points.getStrength()}/${points.getMaxStrength()}`;
    this.updtBuyXdz();
    this.uptPerS();
  }

  private fillList(): void {
    this.xdInfo = ShenYM.I.points.gXingDonInfo();
    this.list.numItems = this.xdInfo.length;
  }

  renderItem(row: Node, index: number): void {
    row.need('', SYXDDI).setDt(this.xdInfo[index]);
  }

  updtBuyXdz(): void {
    const { points } = ShenYM.I;
    for (const type of PURCHASES) {
      const index = type - 1;
      const left = points.purchasesLeft(type);
      this.amounts[index].string = `本次购买可恢复${points.gBuyXDZGetTiLi(type)}点行动值`;
      this.left[index].string = `${left}/${points.gBuyXDZMaxNum(type)}`;
      this.left[index].node.color = left ? this.color_g : this.color_r;
      this.prices[index].string = points.gDailyNum(type);
      setSprite(this.coins[index], `i/m/bag/itIcon/${points.gBuyXHCoin(type)}_h`);
      this.soldOut[index].active = !left;
      this.prices[index].node.active = this.coins[index].node.active = left > 0;
      SetGrey(this.buttons[index], !left);
    }
  }

  private buy(type: PurchaseType): void {
    const { points } = ShenYM.I;
    const coin = points.gBuyXHCoin(type);
    const price = points.gDailyNum(type);
    if (!points.gisHaveNum(type)) MsgToast.Show('今日购买次数不足');
    else if (!canPay({ id: coin, num: price })) {
      if (coin === INGOTS) MsgToast.Show('元宝不足，无法兑换');
      else MsgToast.ShowWithColor(Config.I.getMsgC(TOO_FEW, Config.I.Cfg_Item_Data[coin]?.Name ?? ''));
    } else if (!canClick(`SYXDDBUY${type}`, THROTTLE_SECONDS)) {
      if (type === 1) this.confirm(`${price}${Config.I.GetCfgItemName(coin)}`);
      else ShenYN.I.c_C2SShenYuGodAction(type);
    }
  }

  private confirm(price: string): void {
    const text = `是否花费<color=#ff3e40>${price}</c>购买行动值`;
    const send = () => ShenYN.I.c_C2SShenYuGodAction(1);
    const forget = { func: () => setUnasked(QUESTION, false) };
    askUnlessTicked({ key: QUESTION, text, yes: '购买', btnCancel: forget, btnClose: forget }, send);
  }

  /** Each step brings several points. */
  recoverAllTime(): void {
    const { points, getSYServerTime } = ShenYM.I;
    const missing = points.getMaxStrength() - points.getServerStrength();
    const steps = Math.ceil(missing / Math.max(1, points.gXddRecoverValue() + points.getExtraActBuff()));
    const left = steps * points.gXddRecoverInterval() + points.getLastRecoverTime() - getSYServerTime();
    this.allTime.string = TimeSpanFormat(missing > 0 ? Math.max(0, left) : 0, 'H:i:s');
  }

  recoverSingleTime(): void {
    const { points, getSYServerTime } = ShenYM.I;
    const interval = points.gXddRecoverInterval();
    const isFull = points.getStrength() >= points.getMaxStrength();
    const since = interval ? (getSYServerTime() - points.getLastRecoverTime()) % interval : 0;
    this.singleTime.string = TimeSpanFormat(isFull ? 0 : interval - since, 'H:i:s');
  }
}
