import type { Label, Node, Sprite } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { showSources } from '#m/ui/showSources';
import { String2Items } from '#m/uts/itemTexts';
import { Now } from '#m/uts/serverClock';
import { SetGrey, setSprite } from '#m/uts/sprites';
import { UIUtils } from '#m/uts/UIUtils';
import { ActComN } from '#s/com/actCom/ActComN';
import type { TaskItem } from '#s/com/actCom/records';
import { type ActGoods, GoodsState } from '#s/com/giftPk/ActGoods';
import { GiftPkM } from '#s/com/giftPk/GiftPkM';
import { setItemIcon } from '#s/com/item/itemIcon';
import { ShowItems } from '#s/com/item/itemLists';
import { PriceTag } from '#s/com/v/PriceTag';
import { ActM } from '#s/m/activy/ActM';
import { CountActTaskN } from '#s/m/activy/CountActTaskN';
import { ensure } from '#s/m/bag/costs';
import { ringGears } from '#s/m/marry/rules';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import { OpnActM } from '#s/m/newAct/opnAct/OpnActM';
import { ShopN } from '#s/m/shop/ShopN';
import { TaskNet } from '#s/m/task/TaskNet';
import { TaskState } from '#s/m/task/TaskType';
import { RushN } from '#s/m/xinFCB/RushN';
import { MarriageAct } from '../ids';
import { ResInfM } from './ResInfM';
import type { RingTab } from './RingTab';

const { firstRing, secondRing, rechargedRing } = MarriageAct;
const SOLD = [firstRing, secondRing];
const PACKS: readonly { actId: number; title: string; picture: string }[] = [
  { actId: firstRing, title: '情比金坚礼包', picture: 'huangjin' },
  { actId: secondRing, title: '挚爱一生礼包', picture: 'zuanshi' },
  { actId: rechargedRing, title: '永恒之恋礼包', picture: 'yongheng' },
];
const RING_SCALE = 0.8;

/** It has ended, or isn't listed any more. */
const isOver = (actId: number) => {
  const { ActId, EndTime, ActIsClosed } = ActM.I().getAcvitityData(actId);
  return !ActId || ActIsClosed || (EndTime > 0 && Now() >= EndTime);
};

/** The three ring gifts: two for jade, and one that recharges earn. */
export class MaryGf extends BaseActivity {
  rings: RingTab[] = [];
  titleDes!: Sprite;
  titleLb!: Label;
  ani_1!: Node;
  ani_2!: Node;
  PrzCnt!: Node;
  Price!: Node;
  GiftCost!: Sprite;
  GiftCount!: Label;
  GiftNowCost!: Sprite;
  GiftNowCostCount!: Label;
  task!: Node;
  taskC!: Label;
  TCount!: Label;
  BT_GM!: Node;
  BT_Lb!: Label;
  waits!: Node;
  No!: Node;

  private chosen: number = firstRing;
  private showcase = '';

  override onLoad(): void {
    for (const [at, ring] of this.rings.entries()) ring.onPick = () => this.choose(PACKS[at].actId);
    this.addE(EId.On_Discount_Suc, this.ask);
    this.addE(EId.On_ActShopData, this.onGoods);
    this.addEach([EId.On_Count_Task, EId.On_Task_Change], this.draw);
    this.addE(EId.On_ActivityTimeChange, this.onTimes);
  }

  override Show(actId: number): void {
    super.Show(actId);
    this.onTimes();
  }

  override start(): void {
    this.ask();
    if (ActM.I().getAcvitityData(rechargedRing).ActId) CountActTaskN.I.C2SGetActTask(rechargedRing);
    else if (this.head?.countdown?.node.parent) {
      this.head.countdown.node.parent.active = false;
      this.head.countdown = null;
    }
    for (const id of SOLD) ActComN.I.cHideRed(id);
  }

  override uptPerS(): void {
    if (this.rings[2].node.active && isOver(rechargedRing)) this.onTimes();
  }

  act(): void {
    const { goods, reward } = this;
    if (reward?.State === TaskState.Running) UIUtils.RechargeMsgBox('累计充值金额');
    else if (reward) TaskNet.I.C2SGetTaskPrize(reward.Id, reward.Type);
    else if (goods && ensure({ id: goods.cItem, num: goods.cNum }, showSources)) ShopN.I.CActBuy(goods.Gid);
  }

  private get goods(): ActGoods | undefined {
    return GiftPkM.I.gGoods(this.chosen)[0];
  }

  private get reward(): TaskItem | undefined {
    return this.chosen === rechargedRing ? OpnActM.I.taskItemList(rechargedRing)[0] : undefined;
  }

  private ask(): void {
    for (const id of SOLD) RushN.I.CActShop(id);
  }

  private choose(actId: number): void {
    if (actId === this.chosen) return;
    this.chosen = actId;
    this.draw();
  }

  /** They lead from the gift for recharges to what is on sale, as does its end. */
  private onGoods(): void {
    if (this.chosen === rechargedRing) this.chosen = firstRing;
    this.draw();
  }

  private onTimes(): void {
    const third = this.rings[2].node;
    this.head?.show(rechargedRing);
    // It does not come back: its tasks are asked for at the start alone.
    if (third.active && isOver(rechargedRing)) {
      third.active = false;
      ActComN.I.cHideRed(rechargedRing);
    }
    if (third.active) this.draw();
    else this.onGoods();
  }

  private draw(): void {
    this.drawTabs();
    const { title, picture } = PACKS.find(({ actId }) => actId === this.chosen) ?? PACKS[0];
    this.titleLb.string = title;
    setSprite(this.titleDes, `i/m/newAct/mayAct/maryGf/img_hunjiezi_${picture}`);
    const { goods, reward } = this;
    const isGone = reward ? reward.State === TaskState.Claimed : goods?.state === GoodsState.SoldOut;
    const [now, gone] = this.chosen === rechargedRing ? ['立即领取', '已领取'] : ['立即购买', '已卖完'];
    this.BT_Lb.string = isGone ? gone : now;
    SetGrey(this.BT_GM, Boolean(isGone));
    this.No.active = Boolean(isGone);
    this.waits.active = reward?.State === TaskState.Done;
    this.Price.active = Boolean(goods);
    this.task.active = Boolean(reward);
    if (goods) {
      for (const icon of [this.GiftCost, this.GiftNowCost]) setItemIcon(icon, goods.cItem, true);
      this.GiftCount.string = `×${goods.Price}`;
      PriceTag.Show(this.GiftNowCostCount, goods.cItem, goods.cNum, `×${goods.cNum}`);
    }
    if (reward) {
      this.taskC.string = `${reward.CurrCount}元`;
      this.TCount.string = `${reward.TargetCount}元`;
    }
    this.drawPrizes(reward?.Prize ?? goods?.items ?? '');
  }

  private drawTabs(): void {
    for (const [at, ring] of this.rings.entries()) ring.chosen.active = PACKS[at].actId === this.chosen;
    for (const [at, id] of SOLD.entries()) {
      const goods = GiftPkM.I.gGoods(id)[0];
      if (goods) this.rings[at].show(String(goods.cNum), goods.cItem);
    }
    const task = OpnActM.I.taskItemList(rechargedRing)[0];
    if (task) this.rings[2].show(`累充${task.TargetCount}元`, 0, task.State === TaskState.Done);
  }

  /** A package shows what lies in it, and its best thing above; any other gift shows its ring. */
  private drawPrizes(list: string): void {
    const prizes = String2Items(list);
    const contents = (id: number) => Config.I.GetCfgItem(id)?.Contain || '';
    const cells = prizes.map(({ id, num }) => contents(id) || `${id}:${num}`).join('|');
    ShowItems(this.PrzCnt, cells);
    if (this.showcase === list) return;
    this.showcase = list;
    for (const area of [this.ani_1, this.ani_2]) area.clearChildren();
    const parcel = prizes.map(({ id }) => contents(id)).find(Boolean);
    const ring = ringGears().find(({ ItemId }) => ItemId === prizes[0]?.id);
    if (parcel) {
      const pack = PACKS.findIndex(({ actId }) => actId === this.chosen) + 1;
      ResInfM.init(this.ani_2, String2Items(parcel)[0]?.id ?? 0, pack);
    } else if (ring)
      AiaCfg.I.showEffect(`e/marry/ui_${ring.AnimId}`, this.ani_1, 'loop', (node) => node.setScale(RING_SCALE));
  }
}
