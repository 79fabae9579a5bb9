import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';
import type { KingLevel } from '#s/m/match/king/levels';
import { ArenaM } from '../../ArenaM';

/** A level of the king contest in the first-generation windows. */
export class WZZBRW extends CmpBse {
  ground: Node | null = null;
  icon!: Sprite;
  plate!: Sprite;
  numeral!: Sprite;
  levelName!: Label;

  set(stars: number): void {
    const { cfg } = ArenaM.I.getKingRank(stars);
    if (cfg) this.set3(cfg);
  }

  set2(level: KingLevel): void {
    this.set3(level);
    if (this.ground) this.ground.active = level.Rank % 2 === 1;
  }

  set3({ Id, Rank, Name }: KingLevel): void {
    setSprite(this.icon, `i/m/arena/level/i_${Rank}`);
    setSprite(this.plate, `i/m/arena/level/b_${Rank}`);
    setSprite(this.numeral, `i/m/arena/level/${Id}`);
    this.levelName.string = Name;
  }
}
