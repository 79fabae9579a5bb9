import type { Label, Node, Sprite } from '#engine';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { ConvertNum, convertNeed } from '#m/uts/numbers';
import { setSprite } from '#m/uts/sprites';
import { setItemIcon } from '#s/com/item/itemIcon';
import { ShowItems } from '#s/com/item/itemLists';
import { BagM } from '#s/m/bag/BagM';
import { yuanOf } from '#s/m/exChag/payFor';
import type { FuDaiState, S2CGetFuDaiData } from '#types/proto';
import { type BagRow, YHFDM } from '../../YHFDM';

/** What a lucky bag may hold, and its purchase. */
export class YHFDTp extends CmpBse {
  bagSp!: Sprite;
  nameLab!: Label;
  limitLab!: Label;
  cells!: Node;
  costSp!: Sprite;
  costLab!: Label;

  private args: [state: FuDaiState, row: BagRow, costItemId: number, costItemNum: number] | null = null;

  override onLoad(): void {
    this.addE(EId.S2CGetFuDaiData, this.onState);
    this.addE(EId.On_Bag_Item_Change, this.draw);
  }

  setData(...args: NonNullable<YHFDTp['args']>): void {
    this.args = args;
    const [, row, costItemId] = args;
    this.nameLab.string = row.Name;
    setSprite(this.bagSp, `i/m/newAct/dqd/${row.Pic}`);
    ShowItems(this.cells, YHFDM.I.getRwdStr(row));
    this.costSp.node.active = costItemId > 0;
    if (costItemId) setItemIcon(this.costSp, costItemId, true);
    this.draw();
  }

  buy(): void {
    if (this.args) YHFDM.I.buyFD(...this.args);
  }

  private onState({ ActId, Items }: S2CGetFuDaiData): void {
    const row = this.args?.[1];
    const state = Items.find(({ Id }) => Id === row?.Id);
    if (!this.args || row?.ActId !== ActId || !state) return;
    this.args[0] = state;
    this.draw();
  }

  private draw(): void {
    if (!this.args) return;
    const [{ DayTimes, LifeTimes }, { DayLimit, LifeLimit, GoodsId }, costItemId, costItemNum] = this.args;
    const limits = [DayLimit && `今日已购${DayTimes}/${DayLimit}`, LifeLimit && `本期已购${LifeTimes}/${LifeLimit}`];
    this.limitLab.string = limits.filter(Boolean).join('　') || '不限购';
    const held = BagM.I.getNumByIId(costItemId);
    this.costLab.string = costItemId ? `${ConvertNum(held)}/${convertNeed(costItemNum)}` : `${yuanOf(GoodsId) ?? 0}元`;
    this.costLab.node.color = !costItemId || held >= costItemNum ? '#7c3408' : this.color_r;
  }
}
