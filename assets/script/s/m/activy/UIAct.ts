import { EntryRow } from '#s/m/main/EntryRow';
import type { LobActArea } from './LobActArea';

/** The activity areas under the top bar. The medallions that features add stand in the second one. */
export class UIAct extends EntryRow {
  top!: LobActArea;
  second!: LobActArea;

  override onLoad(): void {
    this.content = this.second.content;
  }

  /** The second area follows the rows of the first, whose button keeps its place while it is folded. */
  override update(): void {
    const { top, second } = this;
    const least = top.btnOC.active ? top.btnOC.height : 0;
    second.node.y = top.node.y - Math.max(top.row.active ? top.content.height : 0, least);
  }
}
