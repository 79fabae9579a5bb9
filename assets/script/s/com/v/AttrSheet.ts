import { Label, Layout, type Node, type ScrollView } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { showEach } from '#m/ui/cells';
import { popIn } from '#m/ui/windowMotion';

/** Content from this height on scrolls, in a window that is lower, so that a cut line shows there is more. */
const SCROLLS_FROM = 650;
const SCROLL_HEIGHT = 600;

/** Base of the popups that list attributes in titled sections, on a paper as high as they need. */
export class AttrSheet extends CmpBse {
  panel!: Node;
  tTitle!: Label;
  scroll!: ScrollView;
  /** The column of sections. */
  nParent!: Node;

  override onLoad(): void {
    popIn(this.panel);
  }

  protected showSections(title: string, sections: readonly { title: string; text: string }[]): void {
    this.tTitle.string = title;
    showEach(this.nParent, sections, (section, { title, text }, index) => {
      for (const [name, words] of Object.entries({ tSubTitle: title, tAttr: text })) {
        section.need(name, Label).string = words;
        section.need(name).active = words !== '';
      }
      section.need('line').active = index < sections.length - 1;
    });
    Layout.updateTree(this.nParent);
    const height = this.nParent.height >= SCROLLS_FROM ? SCROLL_HEIGHT : this.nParent.height;
    this.scroll.node.height = this.scroll.node.need('view').height = height;
    this.scroll.scrollToTop();
    Layout.updateTree(this.panel);
  }
}
