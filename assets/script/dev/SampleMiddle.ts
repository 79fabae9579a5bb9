import { type Node, RichText } from '#engine';
import type { ScrollViewMult } from '#m/com/ScrollViewMult';
import { WinMi } from '#m/ui/WinMi';

/** A sample middle window: a log of lines of differing height. */
export class SampleMiddle extends WinMi {
  log!: ScrollViewMult<string>;
  line!: Node;

  override onShow([lines]: [string[]]): void {
    this.log.setTemplateItem(this.line, lines);
  }

  renderLine(line: Node, text: string): void {
    line.need('text', RichText).string = text;
  }
}
