import type { Node } from '#engine';

/** A tick box that its view sets: the mark is the child "checkmark". */
export function tick(box: Node, on: boolean): void {
  box.need('checkmark').active = on;
}

export const isTicked = (box: Node) => box.need('checkmark').active;
