import type { Label, Node } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { ConvertNum } from '#m/uts/numbers';
import type { RHead } from '#s/com/RHead';
import { showPlayer } from '#s/m/player/info/showPlayer';
import type { ZSShow } from '#types/proto';

/** A player of the tournament with head, name and fight power, or an empty place. A tap opens the card. */
export class ZSTopIt extends CmpBse {
  head!: RHead;
  LabName!: Label;
  /** Left out where there is no room for the power. */
  NodeBat: Label | null = null;
  SpNull!: Node;
  /** Of the names of others, and of the own one. */
  ink = '#fef4df';
  ownInk = '#ffd877';

  private userId = 0;

  show(userId = 0, show?: ZSShow | null, vacancy = '虚位以待'): void {
    this.userId = show ? userId : 0;
    this.SpNull.active = !show;
    this.head.HdOtherS(show?.Head ?? 0, show?.HeadFrame ?? 0);
    this.LabName.string = show ? `${show.AreaName}.${show.Name}` : vacancy;
    this.LabName.node.color = show && userId === RoleM.I.userID ? this.ownInk : this.ink;
    if (!this.NodeBat) return;
    this.NodeBat.node.active = Boolean(show);
    this.NodeBat.string = show ? `战力 ${ConvertNum(show.Power)}` : '';
  }

  openCard(): void {
    if (this.userId) showPlayer(this.userId, 'zszz');
  }
}
