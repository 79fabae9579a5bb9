import { act, type Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { SetGrey } from '#m/uts/sprites';
import type { S2CPrizeReport } from '#types/proto';
import { KingM } from '../KingM';
import type { LevelMark } from './LevelMark';

const FEWEST = 3;
const CHANGE_AFTER_SECONDS = 0.7;

/** A level of the king contest with the stars that are lit in it. */
export class KStar extends CmpBse {
  level!: LevelMark;
  /** Of three, four and five stars. */
  groups: Node[] = [];

  /** On a result: the stars before the fight, and then those after it. */
  init({ Data }: S2CPrizeReport): void {
    const now = KingM.I.KingInfo?.KingRank ?? 0;
    const [before = now, after = now] = Data;
    this.show(before);
    this.after(CHANGE_AFTER_SECONDS * 1000, () => {
      this.show(after);
      this.level.icon.node.runAction(act.sequence(act.scaleTo(0.12, 1.2), act.scaleTo(0.2, 1)));
    });
  }

  show(total: number): void {
    const { cfg, star } = KingM.I.getKingRank(total);
    const shown = this.groups[(cfg?.ShowStar ?? FEWEST) - FEWEST] ?? this.groups[0];
    this.level.show(cfg);
    for (const group of this.groups) group.active = group === shown;
    for (const [index, node] of shown.children.entries()) SetGrey(node, index >= star);
  }
}
