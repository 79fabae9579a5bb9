import { instantiate, type Label, type Node, type Prefab } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { ConvertNum } from '#m/uts/numbers';
import { BatRtL } from '#s/m/result/BatRtL';
import { ViewBlock } from '#s/uts/ViewBlock';
import type { S2CPrizeReport } from '#types/proto';

/** The result of a fight with a boss that many share: the damage, its rank, and the rewards. */
export class BatRnk extends CmpBse {
  static Show(prefab: Prefab, report: S2CPrizeReport): void {
    const node = instantiate(prefab);
    BatRtL.I.finishWith(node, report);
    GmMgr.I.SetParent(node, GmMgr.I.topUI);
    node.need('', BatRnk).init3(report);
  }

  /** This fight's damage, the rank, all damage. */
  figures: Label[] = [];
  rewards!: Node;
  nothing!: Node;
  btnLbl!: Label;

  private timeNum = 5;

  init3({ Data: [damage = 0, rank = 0, total = damage], Items }: S2CPrizeReport): void {
    [ConvertNum(damage), rank ? `第${rank}名` : '未上榜', ConvertNum(total)].forEach((text, index) => {
      this.figures[index].string = text;
    });
    this.nothing.active = Items.length === 0;
    ViewBlock.ShowItemList(this.rewards, Items, { needName: true });
    this.count();
    this.schedule(this.count, 1);
  }

  private count(): void {
    this.btnLbl.string = `确定(${this.timeNum})`;
    if (this.timeNum-- <= 0) this.colse();
  }
}
