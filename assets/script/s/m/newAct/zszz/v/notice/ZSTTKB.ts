import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { CmpBse } from '#m/ui/CmpBse';
import type { S2CZSReportNotice, ZSScoreRank } from '#types/proto';
import type { ZSTopIt } from '../ZSTopIt';
import { ZSTKBI } from './ZSTKBI';

const PLACES = 32;

/** Announces the qualifiers of a zone's score race. */
export class ZSTTKB extends CmpBse {
  nodeThree: ZSTopIt[] = [];
  sv!: List;

  private rankArr: ZSScoreRank[] = [];

  init({ PreRank }: S2CZSReportNotice): void {
    const places = Math.max(PLACES, PreRank.length);
    const vacant = { UserId: 0, Show: null, Score: 0, Win: 0 };
    const all = Array.from({ length: places }, (_, at) => PreRank[at] ?? { ...vacant, Sort: at + 1 });
    for (const [at, top] of this.nodeThree.entries()) top.show(all[at].UserId, all[at].Show);
    this.rankArr = all.slice(this.nodeThree.length);
    this.sv.numItems = this.rankArr.length;
  }

  renderRow(row: Node, index: number): void {
    row.need('', ZSTKBI).upJCUI(this.rankArr[index]);
  }
}
