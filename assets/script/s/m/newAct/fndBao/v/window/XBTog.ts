import type { Label, Node, Toggle } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { RedDot } from '#s/m/redDot/RedDot';

/** The tab of one treasure hunt. */
export class XBTog extends CmpBse {
  toggle!: Toggle;
  lab1!: Label;
  lab2!: Label;
  tag!: Node;

  actId = 0;
  private onCheck = (_actId: number) => {};

  init(actId: number, name: string, onCheck: (actId: number) => void): void {
    this.actId = actId;
    this.onCheck = onCheck;
    this.lab1.string = this.lab2.string = name;
    this.node.name = `hunt${actId}`;
  }

  check(): void {
    if (this.toggle.isChecked) this.onCheck(this.actId);
    else this.toggle.isChecked = true;
  }

  changed(): void {
    if (this.toggle.isChecked) this.onCheck(this.actId);
  }

  addRed(badge: number): void {
    RedDot.Add(badge, this.node, { x: 58, y: 20 });
  }

  /** Above 0 its rewards are doubled. */
  showTag(type: number): void {
    this.tag.active = type > 0;
  }
}
