import type { Label, Node, ProgressBar } from '#engine';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import { SetGrey } from '#m/uts/sprites';
import { isPayable } from '#s/m/newAct/bjys/v/BJCostItem';
import type { CostItems } from '#s/m/newAct/bjys/v/CostItems';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import { RedDot } from '#s/m/redDot/RedDot';
import { ViewBlock } from '#s/uts/ViewBlock';
import type { S2CBirthday } from '#types/proto';
import { ZNDGM } from './ZNDGM';
import { ZNDGN } from './ZNDGN';

/** The anniversary cake: everything that is put on it brings the next gift nearer. */
export class ZNDG extends BaseActivity {
  bar!: ProgressBar;
  barTxt!: Label;
  scoreTxt!: Label;
  nextRwd!: Node;
  btnAll!: Node;
  btnBatch!: Node;
  uses!: CostItems;

  private data: S2CBirthday | null = null;

  override onLoad(): void {
    this.addE(EId.On_S2CBirthday, this.onInfo);
    this.addE(EId.On_Bag_Item_Change, this.drawButtons);
  }

  override Show(actId: number): void {
    super.Show(actId);
    if (this.data?.ActId !== actId) this.data = null;
    this.uses.fill(actId, '甜蜜值', (row) => {
      if (isPayable(row)) ZNDGN.I.doCake(actId, row.ItemId);
      else showSources(row.ItemId);
    });
    this.draw();
    ZNDGN.I.getInfo(actId);
  }

  useAll(): void {
    if (ZNDGM.I.autoMk(this.actId)) ZNDGN.I.doCake(this.actId, 0);
    else MsgToast.Show('暂无可使用的蛋糕材料');
  }

  claimAll(): void {
    if (this.waiting) ZNDGN.I.getAllRwd(this.actId);
    else MsgToast.Show('甜蜜值不足，暂无可领取的奖励');
  }

  private get waiting(): number {
    const { Score = 0, RewardId = [] } = this.data ?? {};
    return ZNDGM.I.getRwdNum(this.actId, Score, RewardId);
  }

  private onInfo(info: S2CBirthday): void {
    if (info.Tag || info.ActId !== this.actId) return;
    this.data = info;
    this.draw();
  }

  private draw(): void {
    const score = this.data?.Score ?? 0;
    const { min, max } = ZNDGM.I.getProVal(this.actId, score);
    this.bar.progress = max ? Math.min(1, min / max) : 0;
    this.barTxt.string = `${min}/${max}`;
    this.scoreTxt.string = String(score);
    ViewBlock.ShowItems(this.nextRwd, ZNDGM.I.getRwd(this.actId, score));
    this.drawButtons();
  }

  private drawButtons(): void {
    const chances = [
      [this.btnAll, this.waiting > 0],
      [this.btnBatch, ZNDGM.I.autoMk(this.actId)],
    ] as const;
    for (const [button, isDue] of chances) {
      SetGrey(button, !isDue);
      RedDot.add1(button, null, isDue);
    }
  }
}
