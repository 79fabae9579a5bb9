import type { Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';
import { KingM } from '../KingM';
import type { KingLevel } from '../levels';

/** A level of the king contest as emblem, tier and numeral. */
export class LevelMark extends CmpBse {
  icon!: Sprite;
  tier!: Sprite;
  numeral!: Sprite;

  show(level: KingLevel | undefined): void {
    if (!level) return;
    setSprite(this.icon, `i/m/arena/wzzb/i_${level.Rank}`);
    setSprite(this.tier, `i/m/arena/wzzb/font_lv_${level.Rank}`);
    setSprite(this.numeral, `i/m/arena/wzzb/lv_${level.RankNum}`);
  }

  showStars(total: number): void {
    this.show(KingM.I.getKingRank(total).cfg);
  }
}
