/*
 * Titles a layer's row and hangs its badge, turning the row's index from 0 into the layer's number
 * from 1: index 0 becomes layer 1.
 */
import type { Label, Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { num2Word } from '#m/uts/numbers';
import { RedDot } from '#s/m/redDot/RedDot';
import { layerBadge } from '../../realm/ids';

/** A layer in the secret realm's strip. */
export class BosFnL extends CmpBse {
  selectTitleANode!: Node;
  title!: Label;

  onTap = () => {};

  setData(index: number): void {
    this.title.string = `第${num2Word(index + 1)}层`;
    RedDot.Add(layerBadge(index + 1), this.node, { x: 52, y: 18 });
  }

  tapped(): void {
    this.onTap();
  }
}
