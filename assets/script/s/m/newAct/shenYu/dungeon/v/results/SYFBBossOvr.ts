import type { Node, RichText } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { createUi } from '#m/ui/createUi';
import { ConvertNum } from '#m/uts/numbers';
import { inLime } from '#m/uts/tints';
import { FbRankType } from '../../../SYConfig';
import { SYStage } from '../../../stages';
import { type SYBossOvrInfo, SYFBM } from '../../SYFBM';

const MEASURE: Record<FbRankType, string> = {
  [FbRankType.TotalHurt]: '对BOSS造成的总伤害 ',
  [FbRankType.OneHurt]: '对Boss单次最高伤害 ',
  [FbRankType.HurtTimes]: '对Boss总出手次数 ',
};

/** A boss is over: the own side's share beside the best. The settlement follows the last. */
export class SYFBBossOvr extends CmpBse {
  static Show(info: SYBossOvrInfo): void {
    const callFunc = (node: Node) => node.need('', SYFBBossOvr).init(info);
    createUi({ prefabName: 'p/m/newAct/shenYu/v/SYFBBossOvr', parent: GmMgr.I.topUI, callFunc });
  }

  aniBox!: Node;
  currLab!: RichText;
  firstLab!: RichText;
  myTmRkLab!: RichText;

  private isOvr = false;

  init({ type, MyNum, FirstTotalNum, MyRank, isOvr }: SYBossOvrInfo): void {
    createUi({ prefabName: 'e/prefab/batRst/BatWin', parent: this.aniBox });
    const unit = type === SYStage.NY ? '阵营' : '仙宗';
    const measure = MEASURE[SYFBM.I.boss.getBossRankType()];
    this.isOvr = isOvr;
    this.currLab.string = `您的${unit}${measure}${inLime(ConvertNum(MyNum))}`;
    this.firstLab.string = `排名第一${unit}${measure}${inLime(ConvertNum(FirstTotalNum))}`;
    this.myTmRkLab.string = `您的${unit}当前排名${inLime(MyRank)}`;
  }

  close(): void {
    if (this.isOvr) SYFBM.I.showSYAtSt();
    this.colse();
  }
}
