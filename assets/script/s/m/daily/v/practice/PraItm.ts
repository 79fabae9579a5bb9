/*
 * Shows a practice task with its progress and its points, and leads to the place where it is done.
 * The button appears only for a LinkTo above 0.
 */
import { Color, type Label, type Node } from '#engine';
import { Link } from '#m/mgr/Link';
import { CmpBse } from '#m/ui/CmpBse';
import type { PracticeRow } from '../../PraM';

/** A practice task in its list. */
export class PraItm extends CmpBse {
  TaskN!: Label;
  TaskJU!: Label;
  TaskP!: Label;
  Bt_Go!: Node;

  private curD: PracticeRow | null = null;

  setD(row: PracticeRow): void {
    this.curD = row;
    this.TaskN.string = row.Name;
    this.TaskJU.string = row.Num;
    // A State of 0 takes color_r, any other takes color_g.
    this.TaskJU.node.color = Color.from(row.State ? this.color_g : this.color_r);
    this.Bt_Go.active = row.LinkTo > 0;
    this.TaskP.string = String(row.Prize);
  }

  go(): void {
    if (this.curD) Link.I.To(this.curD.LinkTo);
  }
}
