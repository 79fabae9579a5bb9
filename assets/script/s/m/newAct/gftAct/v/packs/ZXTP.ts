import type { Label, Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { inGreen } from '#m/uts/tints';
import { ShowItems } from '#s/com/item/itemLists';
import { payFor, yuanOf } from '#s/m/exChag/payFor';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import { RushN } from '#s/m/xinFCB/RushN';
import { PackState } from '../../kinds';
import type { ReachList } from '../reach/ReachList';
import { type Cartoon, ZXTPM } from './ZXTPM';
import { ZXTPN } from './ZXTPN';

/** The page of the activity that sells one pack, with the rewards for what is recharged while it runs. */
export class ZXTP extends BaseActivity {
  figure!: Node;
  title!: Label;
  desc!: Label;
  bought!: Node;
  gift!: Node;
  btn!: Node;
  btnText!: Label;
  got!: Node;
  rewards!: ReachList;

  private cartoon: Cartoon | undefined;

  override Show(actId: number): void {
    super.Show(actId);
    this.addE(EId.On_Up_ZXTP_Info, this.draw);
    ZXTPN.I.listenerActId(actId);
    this.rewards.show(actId, `<color=#8d4a2c>活动期间累计充值${inGreen('{0}')}元</c>`);
    this.addE(EId.On_Recharge_Callback, this.askRewards);
    this.askRewards();
  }

  press(): void {
    const goods = ZXTPM.I.getActShopGood(this.actId);
    if (!goods) return;
    if (ZXTPM.I.getRewardState(this.actId) === PackState.buyable) payFor(goods.Gid);
    else ZXTPN.I.sendGetGift(this.actId, goods.Gid);
  }

  showFigure(): void {
    if (this.cartoon) ZXTPM.I.ShowInfo(this.cartoon);
  }

  private askRewards(): void {
    RushN.I.CActReachInfo(this.actId);
  }

  private draw(actId: number): void {
    const model = ZXTPM.I;
    const goods = model.getActShopGood(this.actId);
    if (actId !== this.actId || !goods) return;
    const row = Config.I.Cfg_ActShop_Data[goods.Gid];
    const card = model.getActGiftNewCfg(actId, goods.Gid);
    const state = model.getRewardState(actId);
    this.title.string = row?.Name ?? '';
    this.desc.string = card?.Des ?? '';
    ShowItems(this.bought, row?.ItemStr ?? '');
    ShowItems(this.gift, model.getRewardInfo1(actId));
    this.got.active = state === PackState.claimed;
    this.btn.active = !this.got.active;
    this.btnText.string = state === PackState.buyable ? `${yuanOf(goods.Gid) ?? ''}元抢购` : '领取';
    if (this.cartoon) return;
    [this.cartoon] = model.getCartoonInfo(card?.Cartoon);
    const figure = this.cartoon && model.getAinNode(this.cartoon.funcId, this.cartoon.animId);
    if (figure) this.figure.addChild(figure);
  }
}
