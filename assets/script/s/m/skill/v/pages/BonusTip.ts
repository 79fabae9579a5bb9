import { type Node, RichText } from '#engine';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { ConvertNum } from '#m/uts/numbers';
import { inBrown, inGreen } from '#m/uts/tints';
import { UtilsCC } from '#m/uts/UtilsCC';

/** Base of the tips that sum up what a page gives. */
export class BonusTip extends WinSm<WinFS1> {
  lines!: Node;
  nothing!: Node;

  protected list(attrs: readonly { name?: string; value: number }[]): void {
    UtilsCC.I.ensureListableChildren(this.lines, attrs.length);
    for (const [index, { name = '', value }] of attrs.entries()) {
      const text = `${inBrown(name)}${inGreen(`+${ConvertNum(value)}`)}`;
      this.lines.children[index].need('text', RichText).string = text;
    }
    this.lines.active = attrs.length > 0;
    this.nothing.active = attrs.length === 0;
  }
}
