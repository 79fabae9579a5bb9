import type { Label, Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import type { ShowYJFXMatchData } from '#types/proto';
import { slideAcross } from './slideAcross';
import { YjRslt } from './YjRslt';

const SHOWN_SECONDS = 2;

/** The banner that tells how the race has ended for the own sect. */
export class YjEnd extends CmpBse {
  static show(own: ShowYJFXMatchData): void {
    const callFunc = (node: Node) => node.need('', YjEnd).begin(own);
    UIMgr.I.createUi({ prefabName: 'p/m/sect/yjfx/com/YjEnd', parent: GmMgr.I.topUI, callFunc });
  }

  endTxt!: Label;
  rankLab!: Label;
  aniNd!: Node;

  private begin(own: ShowYJFXMatchData): void {
    this.rankLab.string = own.Rank;
    this.endTxt.string = own.Complete ? '成功抵达终点，排名第' : '很遗憾未到终点，排名第';
    slideAcross(this.aniNd, SHOWN_SECONDS, () => {
      YjRslt.show(own);
      this.node.destroy();
    });
  }
}
