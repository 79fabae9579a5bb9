import type { Label, Node, Sprite } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { ConvertNum } from '#m/uts/numbers';
import { GoodsState } from '#s/com/giftPk/ActGoods';
import { setItemIcon } from '#s/com/item/itemIcon';
import { ActTaskItem } from '#s/com/v/ActTaskItem';
import { BagM } from '#s/m/bag/BagM';
import { TaskState } from '#s/m/task/TaskType';
import type { S2CTheme2TreasuryState } from '#types/proto';
import { ZDBKIt } from './ZDBKIt';
import { type ActZDBKTask, ZDM } from './ZDM';
import { ZDN } from './ZDN';

/** The treasury of the eggs: goods for shards of shell, and prizes for many blows. */
export class ZDBK extends WinSm<WinFS1> {
  static Show(actId: number): void {
    const size = { width: 700, height: 980 };
    UIMgr.I.showWinFSmall1<ZDBK>({ prefabName: 'p/m/newAct/zdkh/ZDBK', size, title: '砸蛋宝库' }, actId);
  }

  tasks!: List;
  goods!: List;
  currency!: Sprite;
  purse!: Label;

  private actId = 0;
  private state: S2CTheme2TreasuryState | null = null;
  private shownTasks: ActZDBKTask[] = [];

  override onShow([actId]: [actId: number]): void {
    this.actId = actId;
    const ask = () => ZDN.I.s_treasury(actId);
    this.addE(EId.On_ActTheme2Treasury, this.onState);
    this.addEach([EId.On_Discount_Suc, EId.On_ActTheme2PrizeCB], ask);
    this.addEach([EId.On_Task_Change, EId.On_Bag_Item_Change], this.draw);
    ask();
  }

  renderTask(item: Node, index: number): void {
    const task = this.shownTasks[index];
    item.need('', ActTaskItem).setData({
      title: task.name,
      itemList: task.Prize,
      curr: task.count,
      target: task.maxCount,
      state: task.state,
      reddot: task.state === TaskState.Done,
      rewardCall: () => ZDN.I.getBkPrize(task),
    });
  }

  renderGoods(item: Node, index: number): void {
    const { Id: Gid, ItemStr: items, CostItemId: cItem, CostItemNum: cNum } = ZDM.I.gZDBKData(this.actId)[index];
    const { T: tTimes = 0, Bt: bTimes = 0 } = this.state?.Goods.find((goods) => goods.Gid === Gid) ?? {};
    const state = tTimes && bTimes >= tTimes ? GoodsState.SoldOut : GoodsState.Buyable;
    item.need('', ZDBKIt).init({ Gid, items, cItem, cNum, bTimes, tTimes, state });
  }

  private onState(state: S2CTheme2TreasuryState): void {
    if (state.ActId !== this.actId) return;
    this.state = state;
    this.draw();
  }

  private draw(): void {
    const goods = ZDM.I.gZDBKData(this.actId);
    const cost = goods[0]?.CostItemId ?? 0;
    this.shownTasks = (this.state?.TaskTypes ?? []).flatMap((type) => ZDM.I.gZDBKTaskData(type) ?? []);
    this.tasks.numItems = this.shownTasks.length;
    this.goods.numItems = this.state ? goods.length : 0;
    setItemIcon(this.currency, cost, true);
    this.purse.string = ConvertNum(BagM.I.getNumByIId(cost));
  }
}
