import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { num2Word } from '#m/uts/numbers';
import { setSprite } from '#m/uts/sprites';
import { ActComM } from '#s/com/actCom/ActComM';
import { ActComN } from '#s/com/actCom/ActComN';
import { ShowItems } from '#s/com/item/itemLists';
import { showOnlyEffect } from '#s/com/v/oneEffect';
import { payFor } from '#s/m/exChag/payFor';
import { InvestDayState } from '../../kinds';
import { TZJHM } from '../../TZJHM';

const FOLDER = 'i/m/newAct/zxsy/';
const NAMED_DAYS = 10;
const GROUNDS = ['img_chaozhitz', 'img_shehuatz', 'img_zunxiangtz'];

/** A tier of the investment plan: its price, and what it pays day by day. */
export class InvestItem extends CmpBse {
  ground!: Sprite;
  prizeSp!: Sprite;
  tierName!: Label;
  discount!: Label;
  /** Takes a tap on a card at the side. */
  side!: Node;
  /** The list price and the price, while the tier is not bought. */
  SpOri!: Node;
  listPrice!: Label;
  price!: Label;
  dayTitle!: Label;
  rewards!: Node;
  BtnLL!: Node;
  BtnRR!: Node;
  RedDotL!: Node;
  RedDotR!: Node;
  buyBtn!: Node;
  claimBtn!: Node;
  claimDot!: Node;
  claimFx!: Node;
  got!: Node;

  toFront = () => {};

  private _actId = 0;
  private tier = 0;
  private _isMid = false;
  /** From 0. */
  private _curDay = 0;

  private get state(): InvestDayState {
    return TZJHM.I.stateOf(this._actId, this.tier, this._curDay);
  }

  init(actId: number, tier: number, index: number, isMid: boolean): void {
    this._actId = actId;
    this.tier = tier;
    this._isMid = isMid;
    this._curDay = TZJHM.I.todayOf(actId);
    const pictures = ActComM.I.gActTabPageCfg(actId)?.Desc1.split('|') ?? [];
    setSprite(this.ground, FOLDER + GROUNDS[index]);
    if (pictures[index]) setSprite(this.prizeSp, FOLDER + pictures[index]);
    const { CostNum = 0, Price = 0 } = TZJHM.I.rowOf(actId, tier) ?? {};
    this.tierName.string = ['超值投资', '奢华投资', '尊享投资'][index];
    this.discount.string = Price ? `${num2Word(Math.ceil((10 * CostNum) / Price))}折秒杀` : '';
    this.listPrice.string = `原价${Price}元`;
    this.price.string = `${CostNum}元`;
    showOnlyEffect(this.claimFx, 'e/com/ui_8073');
    this.upState();
  }

  setMid(isMid: boolean): void {
    this._isMid = isMid;
    this.upState();
  }

  upState(): void {
    const model = TZJHM.I;
    const { state, tier, _actId: actId, _curDay: day } = this;
    const isBought = state !== InvestDayState.UnReach;
    this.side.active = !this._isMid;
    this.SpOri.active = !isBought;
    this.dayTitle.string = day < NAMED_DAYS ? `第${num2Word(day + 1)}天奖励` : '每日奖励';
    ShowItems(this.rewards, model.rewardOf(actId, tier, day));
    this.BtnLL.active = this._isMid && day > 0;
    this.BtnRR.active = this._isMid && day < model.daysOf(actId) - 1;
    this.RedDotL.active = model.isDue(actId, tier, 0, day);
    this.RedDotR.active = model.isDue(actId, tier, day + 1);
    this.buyBtn.active = !isBought;
    this.claimBtn.active = isBought && state !== InvestDayState.Got;
    this.claimDot.active = this.claimFx.active = state === InvestDayState.CanGet;
    this.got.active = state === InvestDayState.Got;
  }

  comeToFront(): void {
    this.toFront();
  }

  dayBefore(): void {
    this.turnTo(this._curDay - 1);
  }

  dayAfter(): void {
    this.turnTo(this._curDay + 1);
  }

  buy(): void {
    payFor(this.tier);
  }

  claim(): void {
    if (this.state === InvestDayState.Unshow) MsgToast.Show('当前天数不足，暂无法领取');
    else ActComN.I.C2SReceiveWishGift(this._actId, this.tier, this._curDay + 1);
  }

  private turnTo(day: number): void {
    this._curDay = day;
    this.upState();
  }
}
