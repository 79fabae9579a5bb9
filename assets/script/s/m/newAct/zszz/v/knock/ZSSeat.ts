import type { Label, Sprite } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { showPlayer } from '#s/m/player/info/showPlayer';
import { showHeadOf } from '#s/uts/portraits';
import type { ZSShow } from '#types/proto';

const OTHER = '#ffffff';
const OWN = '#ffd877';
export const OWN_HEAD = 32;

/** A place at the edge of the upper bracket. The own one has the portrait too. */
export class ZSSeat extends CmpBse {
  NodeHead!: Sprite;
  LabNL!: Label;

  private userId = 0;
  /** Of the name's box while no portrait stands beside it. */
  private nameWidth = 0;

  override onLoad(): void {
    this.nameWidth = this.LabNL.node.width;
  }

  show(userId: number, show: ZSShow | null): void {
    const isOwn = userId === RoleM.I.userID;
    this.userId = userId;
    this.LabNL.string = show ? `${show.AreaName}.\n${show.Name}` : '虚位以待';
    this.LabNL.node.color = isOwn ? OWN : OTHER;
    this.NodeHead.node.active = isOwn;
    this.LabNL.node.width = this.nameWidth - (isOwn ? OWN_HEAD : 0);
    if (isOwn) showHeadOf(this.NodeHead, show?.Head ?? 0);
  }

  openCard(): void {
    showPlayer(this.userId, 'zszz');
  }
}
