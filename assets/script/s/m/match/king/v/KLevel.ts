import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { WinMi } from '#m/ui/WinMi';
import { KingM } from '../KingM';
import type { KingLevel } from '../levels';
import { KLItem } from './KLItem';

/** The daily prizes of the king contest's levels. */
export class KLevel extends WinMi {
  list!: List;

  private levels: KingLevel[] = [];

  override start(): void {
    this.levels = KingM.I.getLvGift();
    this.list.numItems = this.levels.length;
  }

  renderRow(item: Node, index: number): void {
    item.need('', KLItem).upt(this.levels[index]);
  }
}
