import type { Label, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { WorldStrFormat } from '#m/uts/texts';
import { showPlace } from '#s/com/medals';
import type { RHead } from '#s/com/RHead';
import { showPlayer } from '#s/m/player/info/showPlayer';
import type { NBAPlayer } from '#types/proto';

/** A champion in the hall of fame. */
export class TCMRIt extends CmpBse {
  medal!: Sprite;
  rank!: Label;
  head!: RHead;
  nick!: Label;
  power!: Label;
  times!: Label;

  private userId = 0;

  setData(row: NBAPlayer): void {
    this.userId = row.UserId;
    showPlace(this.medal, this.rank, row.Rank, 'i/com/g/paiming');
    this.head.HdOtherS(row.Head, row.HeadFrame);
    this.nick.string = WorldStrFormat(row.World) + row.Nick;
    this.power.string = `战力 ${row.FV}`;
    this.times.string = `${row.Times}次`;
  }

  openPlayer(): void {
    showPlayer(this.userId);
  }
}
