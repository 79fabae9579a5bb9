import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { Link } from '#m/mgr/Link';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import { gtVpNl } from '#m/uts/gameTexts';
import { String2Items } from '#m/uts/itemTexts';
import { UIUtils } from '#m/uts/UIUtils';
import type { TaskItem } from '#s/com/actCom/records';
import { setItemIcon } from '#s/com/item/itemIcon';
import { ActTaskItem } from '#s/com/v/ActTaskItem';
import { PriceTag } from '#s/com/v/PriceTag';
import { CountActTaskN } from '#s/m/activy/CountActTaskN';
import { ensure } from '#s/m/bag/costs';
import { payFor } from '#s/m/exChag/payFor';
import { FUNCTION } from '#s/m/main/functionIds';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import { OpnActM } from '#s/m/newAct/opnAct/OpnActM';
import { CURRENCY } from '#s/m/shop/ids';
import { TaskNet } from '#s/m/task/TaskNet';
import { TaskState } from '#s/m/task/TaskType';
import { VipM } from '#s/m/vip/VipM';

/** An investment: one stake, after which the activity's tasks pay out. */
export class MulRtn extends BaseActivity {
  SV!: List;
  investBtn!: Node;
  investedBtn!: Node;
  Limit!: Label;
  ItmNd!: Node;
  ItmSP!: Sprite;
  ItmCost!: Label;
  /** The multiple, the stake, and the rebates in jade and in ingots. */
  XDouble!: Label;
  XMoney!: Label;
  XFlXY!: Label;
  XFlYB!: Label;

  private tasks: TaskItem[] = [];

  private get isInvested(): boolean {
    return Boolean(CountActTaskN.I.InvestDataMap[this.actId]);
  }

  override Show(actId: number): void {
    super.Show(actId);
    this.addEach([EId.On_Invest_Task, EId.On_BuyInvest_Task], this.draw);
    this.addE(EId.On_Task_Change, this.followTasks);
    this.addE(EId.On_RoleAttr_Change, this.limlts);
    this.askInvestment();
    this.draw();
  }

  override start(): void {
    this.askInvestment();
  }

  limlts(): void {
    const row = Config.I.Cfg_ActInvest_Data[this.actId];
    if (!row) return;
    const { NeedVipLevel, UseYuan, NeedItemId, NeedItemNum, Times, RebateItems } = row;
    const { N, L } = gtVpNl(NeedVipLevel);
    this.Limit.string = RoleM.I.d.VipLevel >= NeedVipLevel ? '' : `${N}${L}可投资`;
    this.investBtn.active = this.ItmNd.active = !this.isInvested;
    this.investedBtn.active = this.isInvested;
    UIUtils.shwBtnEff(this.investBtn, !this.isInvested);
    this.ItmSP.node.active = !UseYuan;
    if (!UseYuan) setItemIcon(this.ItmSP, NeedItemId, true);
    PriceTag.Show(this.ItmCost, UseYuan ? 0 : NeedItemId, NeedItemNum, `${NeedItemNum}${UseYuan ? '元' : ''}`);
    this.XDouble.string = `${Times}倍`;
    this.XMoney.string = `${NeedItemNum}${UseYuan ? '元' : Config.I.GetCfgItemName(NeedItemId)}`;
    const rebate = (itemId: number) =>
      String2Items(RebateItems).reduce((sum, { id, num }) => sum + (id === itemId ? num : 0), 0);
    const ingots = rebate(CURRENCY.ingot);
    const isForIngots = !UseYuan && NeedItemId === CURRENCY.ingot;
    this.XFlYB.node.active = UseYuan ? ingots > 0 : isForIngots;
    this.XFlYB.string = `${ingots}元宝`;
    this.XFlXY.node.active = !isForIngots;
    this.XFlXY.string = `${this.XFlYB.node.active ? '+' : ''}${rebate(CURRENCY.jade)}仙玉`;
  }

  invest(): void {
    const row = Config.I.Cfg_ActInvest_Data[this.actId];
    if (!row || this.isInvested) return;
    if (RoleM.I.d.VipLevel < row.NeedVipLevel) offerVip(row.NeedVipLevel);
    else if (row.UseYuan) payFor(this.actId);
    else if (ensure({ id: row.NeedItemId, num: row.NeedItemNum }, showSources))
      CountActTaskN.I.C2SBuyInvest(this.actId, { quiet: false });
  }

  taskS(): void {
    this.tasks = OpnActM.I.taskItemList(this.actId);
    this.SV.numItems = this.tasks.length;
  }

  onRenderList(item: Node, index: number): void {
    const { Id, Type, Desc, Prize, State, TargetCount, CurrCount, FunId } = this.tasks[index];
    const row = item.need('', ActTaskItem);
    row.setData({
      title: Desc,
      itemList: Prize,
      state: State,
      funcId: FunId,
      target: TargetCount,
      curr: CurrCount,
      reddot: this.isInvested && State === TaskState.Done,
      isBarred: !this.isInvested,
      rewardCall: () => this.onAward(Id, Type),
    });
  }

  private onAward(taskId: number, type: number): void {
    if (this.isInvested) TaskNet.I.C2SGetTaskPrize(taskId, type);
    else MsgToast.Show('尚未投资，投资后可领取');
  }

  private askInvestment(): void {
    CountActTaskN.I.C2SGetInvestInfo(this.actId);
  }

  private followTasks(): void {
    if (CountActTaskN.I.GetTaskByActId(this.actId)) this.taskS();
    else this.askInvestment();
  }

  private draw(): void {
    this.limlts();
    this.taskS();
  }
}

function offerVip(needed: number): void {
  const { N, L } = gtVpNl(needed);
  const func = () => VipM.I.gIsMaxLv(RoleM.I.d.VipLevel) || Link.I.To(FUNCTION.vip);
  MsgBox.Ask(`<color=#8d5d2c>未达到${N}${L},是否前往提升${N}？</c>`, func);
}
