import type { Label } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { WorldStrFormat } from '#m/uts/texts';
import type { PlaceHead } from '#s/m/xinFCB/v/rank/PlaceHead';
import type { Receiver } from '../../records';

/** A player who can be made the receiver of a gift. */
export class MCBSIt extends CmpBse {
  portrait!: PlaceHead;
  nick!: Label;

  private user: Receiver | null = null;

  init(user: Receiver): void {
    this.user = user;
    this.portrait.show({ uId: user.UserId, head: user.Head, headFrame: user.HeadFrame });
    this.nick.string = WorldStrFormat(user.World) + user.Nick;
  }

  choose(): void {
    if (this.user) Views.MCBSed.I?.openReceivePan(this.user);
  }
}
