import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { CmpBse } from '#m/ui/CmpBse';
import type { RankEntry } from '../rankEntries';
import { RankRow } from './RankRow';

/** The places of a ranking below its podium, or all of them. */
export class RankList extends CmpBse {
  list!: List;
  noNode!: Node;

  private byPlace = new Map<number, RankEntry>();
  private first = 1;

  /** `from`: the first place listed. `upTo`: places up to this one are listed even while nobody holds them. */
  show(entries: readonly RankEntry[], { from = 1, upTo = 0 } = {}): void {
    this.byPlace = new Map(entries.map((entry) => [entry.place, entry]));
    this.first = from;
    const rows = Math.max(0, Math.max(upTo, ...this.byPlace.keys()) - from + 1);
    this.noNode.active = rows === 0;
    this.list.numItems = rows;
    if (rows) this.list.scrollTo(0, 0);
  }

  renderRow(item: Node, index: number): void {
    item.need('', RankRow).show(this.first + index, this.byPlace.get(this.first + index));
  }
}
