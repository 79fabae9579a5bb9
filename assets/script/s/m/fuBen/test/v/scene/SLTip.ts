import type { Label, Node } from '#engine';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { TrialKind } from '../../../ids';
import { TestM } from '../../TestM';

/** Counts the kills of the run and what they are worth. A tap folds it into a tab. */
export class SLTip extends CmpBse {
  panel!: Node;
  info1!: Node;
  tipes!: Label;
  Lb_SH!: Label;
  Lb_SY!: Label;

  override onLoad(): void {
    this.addE(EId.On_KILL_DATA, this.redraw);
  }

  override onEnable(): void {
    this.redraw();
  }

  fold(): void {
    this.panel.active = !this.panel.active;
    this.info1.active = !this.panel.active;
  }

  private redraw(): void {
    const model = TestM.I;
    const kills = model.run?.Kills ?? 0;
    this.tipes.string = `当前${model.FBID === TrialKind.experience ? '经验' : '金币'}收益`;
    this.Lb_SH.string = String(kills);
    this.Lb_SY.string = String(model.getBleV(kills));
  }
}
