import type { ColorLike, Label, Node } from '#engine';
import { showPropColor } from '#m/uts/colors';
import { ConvertNum, convertNeed } from '#m/uts/numbers';

/** Has the node's label drawn again. */
export function refLbl(node: Node | null | undefined): void {
  const label = node?.$Label;
  if (!label) return;
  const text = label.string;
  label.string = text;
}

/** Writes "own/need", green when it is enough and red when it is not. */
export function showPropFont(label: Label, own: number, need: number): void {
  label.node.color = showPropColor(own, need);
  label.string = `${ConvertNum(own)}/${convertNeed(need)}`;
}

export const showNum = showPropFont;

/** Greys a label, or gives it its colour back: the one given, else the one it had. */
export function labGray(node: Node, grey: number | boolean = 0, color?: ColorLike): void {
  if (node.$Label) node.$Label.grey = Boolean(grey);
  if (!grey && color) node.color = color;
}
