import type { Label, Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { ActM } from '#s/m/activy/ActM';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';

/** The button of one activity inside another: a theme, a day. */
export class OpTab extends CmpBse {
  chosen!: Node;
  caption!: Label;
  lock!: Node;

  onPick: ((actId: number) => void) | null = null;
  private actId = 0;

  initTab(actId: number, name: string, isChosen: boolean): void {
    if (this.actId !== actId) RedDot.Add(RId.ActBase + actId, this.node);
    this.actId = actId;
    this.node.active = true;
    this.caption.string = name;
    this.chosen.active = isChosen;
    this.lock.active = !ActM.I().isOpenById(actId);
  }

  pick(): void {
    if (this.lock.active) MsgToast.Show('活动暂未开启!');
    else if (!this.chosen.active) this.onPick?.(this.actId);
  }
}
