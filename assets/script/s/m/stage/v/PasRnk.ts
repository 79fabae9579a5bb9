import { Color, type Label, type Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';
import { WorldStrFormat } from '#m/uts/texts';
import type { SimpleRank } from '#types/proto';

const NAME_COLORS = ['#EBC356', '#fda0ff', '#6ce1fc'];
const UNITS = ['关', '层'];

/** One of the first three places in the ranking of a stage line or a tower. */
export class PasRnk extends CmpBse {
  rankSp!: Sprite;
  nameLb!: Label;
  lvLb!: Label;

  /** `unit` 0 counts stages, 1 floors. */
  stData(entry: Omit<SimpleRank, 'Id'> | null | undefined, rank: number, unit = 0): void {
    const place = entry?.R ?? rank;
    setSprite(this.rankSp, `i/com/g/paiming${place}`);
    this.nameLb.string = entry ? WorldStrFormat(entry.World) + entry.Name : '虚位以待';
    this.nameLb.node.color = Color.from(NAME_COLORS[place - 1] ?? '#ffffff');
    this.lvLb.string = entry ? `第${entry.SortValue}${UNITS[unit]}` : '';
  }
}
