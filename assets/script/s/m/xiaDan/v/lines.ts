import { Label, type Node } from '#engine';
import { showEach } from '#m/ui/cells';

/** Fills a holder, whose first child is the pattern, with names and values. */
export function showLines(holder: Node, lines: readonly (readonly [name: string, value: string])[]): void {
  showEach(holder, lines, (cell, [name, value]) => {
    cell.need('tName', Label).string = name;
    cell.need('tAttr', Label).string = value;
  });
}
