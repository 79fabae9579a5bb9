import type { Label, Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { ConvertNum } from '#m/uts/numbers';
import type { RHead } from '#s/com/RHead';
import { showPlayer } from '#s/m/player/info/showPlayer';
import type { ZSShow } from '#types/proto';

/** A player of the tournament with head, name and fight power, or an empty place. A tap opens the card. */
export class ZSTopIt extends CmpBse {
  head!: RHead;
  LabName!: Label;
  NodeBat!: Label;
  SpNull!: Node;

  private userId = 0;

  show(userId = 0, show?: ZSShow | null): void {
    this.userId = show ? userId : 0;
    this.SpNull.active = !show;
    this.head.HdOtherS(show?.Head ?? 0, show?.HeadFrame ?? 0);
    this.LabName.string = show ? `${show.AreaName}.${show.Name}` : '虚位以待';
    this.NodeBat.string = show ? `战力 ${ConvertNum(show.Power)}` : '';
  }

  openCard(): void {
    showPlayer(this.userId, 'zszz');
  }
}
