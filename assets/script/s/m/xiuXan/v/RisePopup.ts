import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { popIn } from '#m/ui/windowMotion';
import type { BaseAttrs } from '../lines';
import { writeGains, writeTotals } from './showing';

/** Base of the popups that celebrate a step: a figure, the new name, and three attributes with their gains. */
export class RisePopup extends CmpBse {
  bg!: Node;
  panel!: Node;
  titlSp!: Sprite;
  r_ani!: Node;
  l_JJName!: Label;
  l_GJ!: Label;
  l_FY!: Label;
  l_SM!: Label;
  l_GJZJ!: Label;
  l_FYZJ!: Label;
  l_SMZJ!: Label;

  override onLoad(): void {
    popIn(this.panel);
  }

  protected showAttrs(totals: BaseAttrs, before: BaseAttrs, after: BaseAttrs): void {
    writeTotals([this.l_GJ, this.l_FY, this.l_SM], totals);
    writeGains([this.l_GJZJ, this.l_FYZJ, this.l_SMZJ], before, after);
  }
}
