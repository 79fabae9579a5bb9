import { clamp, type Vec2 } from '../core/geometry';
import type { Node } from '../scene/Node';
import { ScrollView } from './ScrollView';

const TURN_SECONDS = 0.3;
/** Pixels a second at which a flick turns the page, however short it was. */
const FLICK_SPEED = 400;

/** A horizontal scroll view that comes to rest on whole pages, each as wide as its view port. */
export class PageView extends ScrollView {
  override horizontal = true;
  override vertical = false;
  private index = 0;

  getPages(): readonly Node[] {
    return this.content?.children ?? [];
  }

  getCurrentPageIndex(): number {
    return this.index;
  }

  addPage(page: Node): void {
    this.content?.addChild(page);
    this.arrange();
  }

  /** Raises "page-turning" when that is another page. */
  scrollToPage(index: number, seconds = TURN_SECONDS): void {
    const before = this.index;
    this.index = clamp(index, 0, Math.max(0, this.getPages().length - 1));
    this.scrollToOffset({ x: this.index * this.pageWidth, y: 0 }, seconds);
    if (this.index !== before) this.node.emit('page-turning', this);
  }

  override onLoad(): void {
    this.arrange();
  }

  protected override fling(velocity: Vec2): void {
    const place = this.offset.x / (this.pageWidth || 1);
    const snap = Math.abs(velocity.x) < FLICK_SPEED ? Math.round : velocity.x > 0 ? Math.ceil : Math.floor;
    this.scrollToPage(snap(place));
  }

  private get pageWidth(): number {
    return this.content?.parent?.width ?? 0;
  }

  private arrange(): void {
    const { content, pageWidth } = this;
    if (!content) return;
    content.width = content.childrenCount * pageWidth;
    content.children.forEach((page, index) => {
      page.x = (index + 0.5) * pageWidth - content.anchorX * content.width + (page.anchorX - 0.5) * page.width;
    });
  }
}
