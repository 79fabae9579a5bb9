import type { Label, Node, RichText } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { inGreen, metOrNot } from '#m/uts/tints';
import { LogKind, OddsKind } from '#s/m/newAct/com/kinds';
import { CURRENCY } from '#s/m/shop/ids';
import { GEAR_RULES } from '../kinds';
import { SmlRcgM } from '../SmlRcgM';
import { SmlRcgN } from '../SmlRcgN';
import { RechargeDraw } from './RechargeDraw';

const REST_MS = 600;
const WHOLE = 100;

/** Every gear that the day's recharges reach turns the wheel once, for a share of that gear's rebate. */
export class RcgGearTurn extends RechargeDraw {
  lbl_itms: Label[] = [];
  lbl_desc!: Label;
  lbl_count!: RichText;
  lbl_cBase!: RichText;
  redOne!: Node;

  private curGear = 0;
  private drawTimes = 0;

  override onLoad(): void {
    this.addE(EId.On_GetRechargeGearData, this.initUi);
    this.addE(EId.On_RechargeGearDraw, this.onTurn);
  }

  override Show(actId: number): void {
    if (this.head) this.head.onRules = () => Views.Resume.ShowId(GEAR_RULES);
    super.Show(actId);
  }

  turn(): void {
    if (this.isDrawing) return;
    if (this.drawTimes > 0) this.begin((refused) => SmlRcgN.I.CSRechargeGDraw(this.actId, refused));
    else this.offerRecharge();
  }

  showOdds(): void {
    Views.PrbPev.Show(this.curGear || 1, OddsKind.rechargeGear, this.actId);
  }

  showOwnLog(): void {
    Views.FndLog.Show('我的记录', this.actId, LogKind.rechargeGear);
  }

  protected ask(): void {
    SmlRcgN.I.CSGetRechargeGearD(this.actId);
  }

  protected forget(): void {
    SmlRcgM.I.setRGearDraw(null);
    this.light?.clear();
  }

  private initUi(): void {
    const data = SmlRcgM.I.getGetRGeardata();
    // The slots of a wheel that turns must stay those of its gear.
    if (data?.ActId !== this.actId || this.isDrawing) return;
    const reached = data.ReturnDetail;
    const most = SmlRcgM.I.getGearMax(this.actId);
    const unused = reached.findIndex(({ Have }) => !Have);
    this.curGear = unused >= 0 ? unused + 1 : Math.min(reached.length + 1, most);
    this.drawTimes = reached.filter(({ Have }) => !Have).length;

    const slots = SmlRcgM.I.getRebateGTurnInfo(this.curGear || 1, this.actId).sort((a, b) => a.ShowPos - b.ShowPos);
    if (slots.length === this.lbl_itms.length)
      for (const [at, label] of this.lbl_itms.entries()) label.string = `${slots[at].Multiple / WHOLE}%`;

    const gear = SmlRcgM.I.getRebateGear(this.curGear, this.actId);
    const unit = gear?.ItemId === CURRENCY.jade ? '仙玉' : '元宝';
    if (gear) this.lbl_cBase.string = `当前返利基数:${inGreen(`${gear.Basic}${unit}`)}`;
    const paid = RoleM.I.d.RechargeToday;
    const missing = (SmlRcgM.I.getRebateGear(reached.length + 1, this.actId)?.Amount ?? 0) - paid;
    this.lbl_desc.string =
      reached.length < most ? `${paid > 0 ? '继续' : ''}充值${missing}元获得1次抽奖次数` : '今日获得抽奖次数已满';
    this.lbl_count.string = `剩余次数:${metOrNot(this.drawTimes, this.drawTimes > 0)}次`;
    this.redOne.active = this.drawTimes > 0;
    this.tellLog(data.RechargeGearLog);
  }

  private onTurn(): void {
    const drawn = SmlRcgM.I.getRGearDraw();
    if (drawn?.ActId !== this.actId || !this.isDrawing) return;
    const slots = SmlRcgM.I.getRebateGTurnInfo(this.curGear || 1, this.actId);
    const won = slots.findLast(({ Multiple }) => Multiple === drawn.Multi);
    const prizes = drawn.ItemNum ? [{ Itemid: drawn.ItemNum.ItemId, Itemnum: drawn.ItemNum.ItemNum }] : [];
    this.turnTo((won?.ShowPos ?? 0) - 1, prizes, REST_MS);
  }
}
