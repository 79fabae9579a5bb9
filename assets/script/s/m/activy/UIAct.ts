import { EntryRow } from '#s/m/main/EntryRow';
import type { AreaCb } from './AreaCb';
import type { LobActArea } from './LobActArea';

/** Where the ranking rushes stand while the rows leave room, below the guests of the left column, and their way below the last row. */
const SIDE = { highest: -4, below: 70 };

/** The activity areas under the top bar. The medallions that features add stand in the second one. */
export class UIAct extends EntryRow {
  top!: LobActArea;
  second!: LobActArea;
  side!: AreaCb;

  override onLoad(): void {
    this.content = this.second.content;
  }

  /** Each area follows the rows of the one above. The first's button keeps its place while it is folded. */
  override update(): void {
    const { top, second } = this;
    const least = top.btnOC.active ? top.btnOC.height : 0;
    second.node.y = top.node.y - Math.max(top.row.active ? top.content.height : 0, least);
    const rows = second.row.active ? second.content.height : 0;
    this.side.node.y = Math.min(SIDE.highest, second.node.y - rows - SIDE.below);
  }
}
