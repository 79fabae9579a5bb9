import type { Label, Node, Sprite } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { String2Item } from '#m/uts/itemTexts';
import { convertNeed } from '#m/uts/numbers';
import { setSprite } from '#m/uts/sprites';
import { setItemIcon } from '#s/com/item/itemIcon';
import { PriceTag } from '#s/com/v/PriceTag';
import { yuanOf } from '#s/m/exChag/payFor';
import type { FuDaiState } from '#types/proto';
import { type BagRow, isDayFull, isLifeFull } from '../../YHFDM';
import { YHFDTp } from './YHFDTp';

/** A lucky bag on the stall: its picture, its price, and how many may still be bought. */
export class YHFDIt extends CmpBse {
  bagSp!: Sprite;
  nameLab!: Label;
  limitLab!: Label;
  costSp!: Sprite;
  costLab!: Label;

  costItemId = 0;
  costItemNum = 0;

  private fdDt: FuDaiState | null = null;
  private fdCfg: BagRow | null = null;

  override onLoad(): void {
    UIMgr.I.clk(this.node, this.open, this);
  }

  setData(state: FuDaiState, row: BagRow): void {
    this.fdDt = state;
    const { DayLimit, LifeLimit } = row;
    const left = DayLimit ? DayLimit - state.DayTimes : LifeLimit - state.LifeTimes;
    this.limitLab.string = DayLimit || LifeLimit ? `${DayLimit ? '今日' : '本期'}可购${Math.max(0, left)}次` : '不限购';
    if (this.fdCfg?.Id === row.Id && this.fdCfg.ActId === row.ActId) return;
    this.fdCfg = row;
    this.nameLab.string = row.Name;
    setSprite(this.bagSp, `i/m/newAct/dqd/${row.Pic}`);
    const isItem = row.CostItems.indexOf(':') > 0;
    const { id, num } = isItem ? String2Item(row.CostItems) : { id: 0, num: 0 };
    this.costItemId = id;
    this.costItemNum = num;
    this.costSp.node.active = isItem;
    if (isItem) setItemIcon(this.costSp, id, true);
    const money = row.GoodsId ? `${yuanOf(row.GoodsId) ?? 0}元` : '';
    PriceTag.Show(this.costLab, id, num, isItem ? convertNeed(num) : money);
  }

  private open(): void {
    const { fdDt, fdCfg, costItemId, costItemNum } = this;
    if (!fdDt || !fdCfg) return;
    if (isDayFull(fdCfg, fdDt)) MsgToast.Show('单日购买次数已到上限');
    else if (isLifeFull(fdCfg, fdDt)) MsgToast.Show('终生购买次数已到上限');
    else {
      const callFunc = (node: Node) => node.need('', YHFDTp).setData(fdDt, fdCfg, costItemId, costItemNum);
      UIMgr.I.createUi({ prefabName: 'p/m/newAct/dqd/YHFDTp', parent: GmMgr.I.defaultUI, callFunc });
    }
  }
}
