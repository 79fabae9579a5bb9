import type { Label, Sprite } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { showPlayer } from '#s/m/player/info/showPlayer';
import { showHeadOf } from '#s/uts/portraits';
import type { ZSShow } from '#types/proto';

const [OTHER, OWN] = ['#ffffff', '#ffd877'];

/** A place at the edge of the upper bracket. The own one has the portrait too. */
export class ZSSeat extends CmpBse {
  NodeHead!: Sprite;
  LabNL!: Label;

  private userId = 0;

  show(userId: number, show: ZSShow | null): void {
    const isOwn = userId === RoleM.I.userID;
    this.userId = userId;
    this.LabNL.string = show ? `${show.AreaName}.\n${show.Name}` : '虚位以待';
    this.LabNL.node.color = isOwn ? OWN : OTHER;
    this.NodeHead.node.active = isOwn;
    if (isOwn) showHeadOf(this.NodeHead, show?.Head ?? 0);
  }

  openCard(): void {
    showPlayer(this.userId, 'zszz');
  }
}
