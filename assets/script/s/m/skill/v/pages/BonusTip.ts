import { type Node, RichText } from '#engine';
import { showEach } from '#m/ui/cells';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { ConvertNum } from '#m/uts/numbers';
import { inBrown, inGreen } from '#m/uts/tints';

/** Base of the tips that sum up what a page gives. */
export class BonusTip extends WinSm<WinFS1> {
  lines!: Node;
  nothing!: Node;

  protected list(attrs: readonly { name?: string; value: number }[]): void {
    showEach(this.lines, attrs, (cell, { name = '', value }) => {
      const text = `${inBrown(name)}${inGreen(`+${ConvertNum(value)}`)}`;
      cell.need('text', RichText).string = text;
    });
    this.lines.active = attrs.length > 0;
    this.nothing.active = attrs.length === 0;
  }
}
