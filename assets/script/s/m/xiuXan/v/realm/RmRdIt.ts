import type { Label, Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { toDateFormat } from '#m/uts/durations';
import { String2Items } from '#m/uts/itemTexts';
import { Now } from '#m/uts/serverClock';
import { DAY } from '#m/uts/timeUnits';
import type { BgItem } from '#s/com/item/BgItem';
import { ViewBlock } from '#s/uts/ViewBlock';
import type { RealmPrize } from '#types/proto';
import { LimitPrizeState, PERIODS_PER_ORDER, PrizeState } from '../../ids';
import { RealM } from '../../RealM';
import { RealN } from '../../RealN';
import { offer, writeIn } from '../showing';

/** The prize of one order, with the extra prize for completing it in time. */
export class RmRdIt extends CmpBse {
  sp_lv!: Label;
  lbl_cTme!: Label;
  lbl_tips!: Label;
  nde_dly!: Node;
  nde_limit!: Node;
  limitCell!: BgItem;
  btn_rec!: Node;
  nde_nor!: Node;

  private record: RealmPrize | null = null;

  updateUi(record: RealmPrize): void {
    const row = RealM.I.getLevInfo(PERIODS_PER_ORDER * record.RealmLevel);
    const order = row && RealM.I.getOrderInfo(row.RealmLevel);
    if (!row || !order) return;
    const [limited] = String2Items(order.LimitPrize);
    this.record = record;
    writeIn(RealM.I.getFontPath(order.RealmQuality), this.sp_lv, `${row.RealmName}期`);
    this.lbl_tips.string = `【${row.RealmName}期·圆满】可领取`;
    this.lbl_tips.node.active = record.PrizeState === PrizeState.Locked;
    this.nde_nor.active = record.PrizeState === PrizeState.Claimed;
    offer(this.btn_rec, record.PrizeState === PrizeState.Claimable);
    ViewBlock.ShowItems(this.nde_dly, order.Prize);
    this.limitCell.fill(limited && { IId: limited.id, N: limited.num }, { needName: false });
    this.uptPerS();
  }

  override uptPerS(): void {
    if (!this.record) return;
    const { LimitPrizeState: state, LimitPrizeExpireTimestamp: end } = this.record;
    const left = end - Now();
    this.nde_limit.active = state === LimitPrizeState.Earned || left > 0;
    this.lbl_cTme.node.active = state === LimitPrizeState.Running && left > 0;
    this.lbl_cTme.string = left > DAY ? `${Math.floor(left / DAY)}天` : toDateFormat(end, 'H:i:s');
  }

  claim(): void {
    if (this.record) RealN.I.CSGRTPrize(this.record.RealmLevel);
  }
}
