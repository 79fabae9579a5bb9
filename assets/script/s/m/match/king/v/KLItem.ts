import type { Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { RewardM } from '#s/com/model/RewardM';
import { ViewBlock } from '#s/uts/ViewBlock';
import type { KingLevel } from '../levels';
import type { LevelMark } from './LevelMark';

/** A level of the king contest and its daily prize. */
export class KLItem extends CmpBse {
  level!: LevelMark;
  items!: Node;

  upt(level: KingLevel): void {
    this.level.show(level);
    ViewBlock.ShowItems(this.items, RewardM.I.gReward(level.DayPrize));
  }
}
