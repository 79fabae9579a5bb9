import type { Label, Node } from '#engine';
import { WinSm } from '#m/ui/WinSm';
import { RewardM } from '#s/com/model/RewardM';
import { ViewBlock } from '#s/uts/ViewBlock';
import type { KingPlace } from '#types/proto';
import { KingM } from '../KingM';
import type { KingLevel } from '../levels';
import type { LevelMark } from './LevelMark';

/** What a place of the king contest's ranking earns: daily by its level, and at the week's end by its place. */
export class WZRkRd extends WinSm {
  level!: LevelMark;
  daily!: Node;
  weekly!: Node;
  weeklyText!: Label;

  override onShow([{ Sort }, level]: [KingPlace, KingLevel?]): void {
    const prize = KingM.I.gRankPrize(Sort);
    this.level.show(level);
    this.weeklyText.string = prize ? `第${Sort}名周结算奖励` : '该名次没有周结算奖励';
    ViewBlock.ShowItems(this.daily, RewardM.I.gReward(level?.DayPrize));
    ViewBlock.ShowItems(this.weekly, prize);
  }
}
