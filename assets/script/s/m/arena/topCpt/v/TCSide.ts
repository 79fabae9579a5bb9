import type { Label } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { ConvertNum } from '#m/uts/numbers';
import { WorldStrFormat } from '#m/uts/texts';
import type { RHead } from '#s/com/RHead';
import type { NBAPlayer } from '#types/proto';

/** One of the two in a pair of the peak contest. */
export class TCSide extends CmpBse {
  head!: RHead;
  nick!: Label;
  power!: Label;
  state!: Label;

  show({ World, Nick, FV, Head, HeadFrame }: Pick<NBAPlayer, 'World' | 'Nick' | 'FV' | 'Head' | 'HeadFrame'>): void {
    this.head.HdOtherS(Head, HeadFrame);
    this.nick.string = WorldStrFormat(World) + Nick;
    this.power.string = `战力 ${ConvertNum(FV)}`;
  }
}
