import type { Label, Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { ShowItemList } from '#s/com/item/itemLists';
import { SYSWM } from '../../SYSWM';

/** What the next god position brings. */
export class SWTip extends CmpBse {
  static Show(): void {
    UIMgr.I.showPrefab('p/m/newAct/shenYu/v/SWTip', GmMgr.I.topUI);
  }

  lab_grad!: Label;
  lab_xingd!: Label;
  lab_shenwlv!: Label;
  reward!: Node;

  override start(): void {
    this.showInfo();
  }

  showInfo(): void {
    const { curname, nexname, nexxingd, nexaltlimit, nexpri } = SYSWM.I.gShenWeiInfo();
    this.lab_grad.string = SYSWM.I.ismaxSWLv() ? `当前神位:${curname}` : `下一神位:${nexname}`;
    this.lab_xingd.string = `行动值上限：${nexxingd}`;
    this.lab_shenwlv.string = `可祈祷神坛等级上限：${nexaltlimit}`;
    ShowItemList(
      this.reward,
      nexpri.slice(0, 1).map(({ id, num }) => ({ IId: id, N: num })),
    );
  }
}
