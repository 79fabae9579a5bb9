import { type Label, type Node, RichText } from '#engine';
import type { ScrollViewMult } from '#m/com/ScrollViewMult';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';

/** A list of lines of rich text. */
export class BJYSLg extends CmpBse {
  /** Escape what players have typed. */
  static Show(title: string, lines: readonly string[]): void {
    UIMgr.I.createUi({
      prefabName: 'p/m/newAct/bjys/BJYSLg',
      parent: GmMgr.I.topUI,
      callFunc(node) {
        const log = node.need('', BJYSLg);
        log.setTitle(title);
        log.setDt(lines);
      },
    });
  }

  title!: Label;
  list!: ScrollViewMult<string>;
  line!: Node;
  nothing!: Node;

  setTitle(text: string): void {
    this.title.string = text;
  }

  setDt(lines: readonly string[]): void {
    this.nothing.active = !lines.length;
    this.list.setTemplateItem(this.line, lines);
  }

  renderLine(item: Node, text: string): void {
    item.need('', RichText).string = text;
  }
}
