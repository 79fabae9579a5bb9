import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { WorldStrFormat } from '#m/uts/texts';
import { showPlace } from '#s/com/medals';
import { ViewBlock } from '#s/uts/ViewBlock';
import { GREEN } from '../../texts';
import type { RankRow } from '../FamCptM';
import { RankType } from '../ids';

/** One place of an arena ranking, with its reward. */
export class FmRkIt extends CmpBse {
  medal!: Sprite;
  place!: Label;
  holder!: Label;
  score!: Label;
  prizes!: Node;

  sData(row: RankRow, kind = 0, index = 0): void {
    const place = index + 1;
    const isFamily = kind === RankType.FAMILY;
    const holder = isFamily ? row.familyRankItm : row.playRankItm;
    const color = place === (isFamily ? row.famRank : row.myRank) ? GREEN : '#8D4A2C';
    showPlace(this.medal, this.place, place, 'i/com/g/img_jz_pm');
    this.holder.string = holder ? WorldStrFormat(holder.World) + holder.Name : '虚位以待';
    this.score.string = `积分 ${holder?.Score ?? 0}`;
    for (const { node } of [this.place, this.holder, this.score]) node.color = color;
    ViewBlock.ShowItems(this.prizes, row.reward[0][Number(isFamily)]);
  }
}
