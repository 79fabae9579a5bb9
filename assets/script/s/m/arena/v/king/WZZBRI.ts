import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { WorldStrFormat } from '#m/uts/texts';
import { showPlace } from '#s/com/medals';
import type { KingPlace } from '#types/proto';
import type { WZZBRW } from './WZZBRW';

/** A line of the first-generation rankings. */
export class WZZBRI extends CmpBse {
  ground!: Node;
  medal!: Sprite;
  rank!: Label;
  Node_none!: Node;
  Node_player!: Node;
  badge!: WZZBRW;
  nick!: Label;
  wins!: Label;

  set(entry: KingPlace | null | undefined, index = -1, zebra = false): void {
    const place = entry ? entry.Sort : index + 1;
    showPlace(this.medal, this.rank, place, 'i/m/arena/no', place > 0 ? String(place) : '未上榜');
    if (zebra && index >= 0) this.ground.active = index % 2 === 1;
    this.Node_none.active = !entry;
    this.Node_player.active = Boolean(entry);
    if (!entry) return;
    this.badge.set(entry.KingRank);
    this.nick.string = WorldStrFormat(entry.World) + entry.Nick;
    this.wins.string = `${entry.Win}场`;
  }
}
