import { Label, type Node } from '#engine';
import { UtilsCC } from '#m/uts/UtilsCC';

/** Fills a holder, whose first child is the pattern, with names and values. */
export function showLines(holder: Node, lines: readonly (readonly [name: string, value: string])[]): void {
  UtilsCC.I.ensureListableChildren(holder, lines.length);
  for (const [index, [name, value]] of lines.entries()) {
    holder.children[index].need('tName', Label).string = name;
    holder.children[index].need('tAttr', Label).string = value;
  }
}
