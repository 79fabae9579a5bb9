import type { Label } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { WorldStrFormat } from '#m/uts/texts';
import type { BlockedUser } from '#types/proto';
import { ChtN } from '../../ChtN';
import { BlockType } from '../../kinds';

/** A blocked player, and the button that lifts the block. */
export class SocItm extends CmpBse {
  nick!: Label;

  private userId = 0;

  setda({ Uid, Nick, WorldName }: BlockedUser): void {
    this.userId = Uid;
    this.nick.string = WorldStrFormat(WorldName) + Nick;
  }

  lift(): void {
    ChtN.I.r_HatHnadle(this.userId, BlockType.lift);
  }
}
