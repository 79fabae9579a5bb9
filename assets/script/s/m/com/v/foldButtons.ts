import type { Node } from '#engine';

/** Moves a side panel's two buttons to the sides that suit the right edge. Doing it again changes nothing. */
export function mirrorFoldButtons(fold: Node, unfold: Node): void {
  fold.x = -Math.abs(fold.x);
  unfold.x = Math.abs(unfold.x);
  fold.angle = unfold.need('BtnArrow').angle = 180;
}
