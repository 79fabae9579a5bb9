import { Component, type EventHandler, instantiate, Layout, type Node, type Prefab, ScrollView } from '#engine';
import { keepTemplate } from '#m/cmp/listParts';

/** A list of items of differing size, one for each entry. For long lists of equal items there is `List`. */
export class ScrollViewMult<Entry = unknown> extends Component {
  /** Called with an item, its entry and the entry's index. */
  renderEvent: EventHandler<[item: Node, entry: Entry, index: number]> | null = null;

  /**
   * Shows the entries in place of those shown before.
   *
   * @param _options `layoutList` names the layouts of an item that decide its size; all of them are brought up to date
   */
  setTemplateItem(template: Prefab | Node, entries: readonly Entry[], _options?: { layoutList?: string[] }): void {
    const { content, horizontal } = this.node.need('', ScrollView);
    if (!content) return;
    const source = 'parent' in template ? keepTemplate(template, this.node, content) : template;
    content.clearChildren();
    // A layout goes on placing the items when a text inside them changes its size later.
    if (!content.$Layout) content.addComponent(Layout).type = horizontal ? 'horizontal' : 'vertical';
    entries.forEach((entry, index) => {
      const item = instantiate(source);
      item.active = true;
      content.addChild(item);
      this.renderEvent?.emit(item, entry, index);
    });
    Layout.updateTree(content);
  }

  scroll_to_end(): void {
    const scrollView = this.node.need('', ScrollView);
    if (scrollView.content) Layout.updateTree(scrollView.content);
    scrollView.scrollToOffset(scrollView.getMaxScrollOffset());
  }
}
