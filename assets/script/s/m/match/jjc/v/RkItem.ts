import type { Label, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';
import { WorldStrFormat } from '#m/uts/texts';
import { showPlace } from '#s/com/medals';
import type { SimpleRank } from '#types/proto';

/** A line of the arena's ranking. */
export class RkItem extends CmpBse {
  ground!: Sprite;
  medal!: Sprite;
  rank!: Label;
  nick!: Label;
  power!: Label;

  init(place: number): void {
    setSprite(this.ground, `i/com/g/phb_bg${place % 2 ? 1 : 2}`);
  }

  upt({ R, World, Name, Fv }: SimpleRank): void {
    showPlace(this.medal, this.rank, R, 'i/com/g/phb_bm_', `第${R}名`);
    this.nick.string = WorldStrFormat(World) + Name;
    this.power.string = String(Fv);
  }
}
