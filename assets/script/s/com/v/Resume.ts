/*
 * Opens a popup over the top layer and sizes it to what it shows, either a text or a node from the
 * caller. Both ways go through `open`, which creates the popup and sets its title, and end in
 * `fit`, which needs the content in place to know its height.
 */
import type { Label, Node, ScrollView, Size } from '#engine';
import { Config } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { destroyFading, fadeIn, popIn } from '#m/ui/windowMotion';
import type { RichTextClick } from '../RichTextClick';

const TITLE = '玩法说明';
const SIZE: Size = { width: 570, height: 500 };
/** What the frame needs round its content, both sides together. */
export const RULES_MARGIN: Size = { width: 88, height: 130 };
const TALLEST_FRAME = 1000;
const SCROLL_HEIGHT = 800;

/**
 * The popup reaches the caller only through `fill`, because `createUi` hands the node over in a
 * callback.
 */
function open(title: string, fill: (popup: Resume) => void): void {
  UIMgr.I.createUi({
    prefabName: 'p/com/Resume',
    parent: GmMgr.I.topUI,
    callFunc(node) {
      const popup = node.getOrAddComponent(Resume);
      popup.title.string = title;
      fill(popup);
    },
  });
}

/** The rules popup behind a help button. It grows with its text, and a very long one scrolls. */
export class Resume extends CmpBse {
  static Show(text: string, title = TITLE, size = SIZE): void {
    open(title, (popup) => {
      const { node } = popup.content;
      // The width limit comes before the text, so that the height passed to `fit` is that of the
      // wrapped lines. The default width leaves 570 - 88 = 482.
      if (node.$RichText) node.$RichText.maxWidth = size.width - RULES_MARGIN.width;
      // Table cells cannot hold a line break.
      popup.content.string(text.replaceAll('\\n', '\n'));
      popup.fit(size, node.height);
    });
  }

  /**
   * A title or size left out arrives in `Show` as undefined and so takes the default there.
   */
  static ShowId(messageId: number, title?: string, size?: Size): void {
    Resume.Show(Config.I.getMsgC(messageId), title, size);
  }

  static ShowNode(node: Node, title = TITLE, size = SIZE): void {
    open(title, (popup) => {
      // The popup's own text gives way to the node, whose height alone goes into `fit`.
      popup.content.node.active = false;
      popup.LabelTip.addChild(node);
      popup.fit(size, node.height);
    });
  }

  title!: Label;
  content!: RichTextClick;
  node_size!: Node;
  bg!: Node;
  closebtn!: Node;
  contentScroll!: ScrollView;
  /** Lines up the text, or the node that stands for it. */
  LabelTip!: Node;

  override onLoad(): void {
    UIMgr.I.clk(this.bg, this.colse, this);
    UIMgr.I.clk(this.closebtn, this.colse, this);
    this.addE(EId.On_ItemLinkToScene, this.colse);
    fadeIn(this.node);
    popIn(this.node_size);
  }

  override colse(): void {
    destroyFading(this.node, this.node_size);
  }

  /**
   * `size.height` is a minimum. With the default 500, content of 300 needs only 430 and the frame
   * stays at 500; content of 900 needs 1030, which is over 1000, so the frame becomes 930 and
   * scrolls.
   */
  private fit({ width, height }: Size, contentHeight: number): void {
    const needed = Math.max(height, contentHeight + RULES_MARGIN.height);
    const scrolls = needed > TALLEST_FRAME;
    this.node_size.setContentSize(width, scrolls ? SCROLL_HEIGHT + RULES_MARGIN.height : needed);
    // Reads the height set just above, so the order matters: a frame of 500 gives (500 - 130) / 2
    // = 185.
    this.LabelTip.y = (this.node_size.height - RULES_MARGIN.height) / 2;
    this.contentScroll.enabled = scrolls;
  }
}
