import { type Node, ScrollView } from '#engine';
import type { List } from '#m/cmp/List';
import { CmpBse } from '#m/ui/CmpBse';
import type { ChtRec } from '../../kinds';
import { ChtItm } from './ChtItm';
import { SysItm } from './SysItm';

/** So near the end, the player counts as following the talk. */
const NEAR_END = 40;

/** A list of chat records that follows the newest, unless the player reads older ones. */
export class ChtLines extends CmpBse {
  list!: List;
  btn_Bottom!: Node;
  empty!: Node;

  /** A copy: the model's list drops its oldest records under the rows. */
  private records: readonly ChtRec[] = [];

  private get scroller(): ScrollView {
    return this.list.node.need('', ScrollView);
  }

  private get isNearEnd(): boolean {
    return this.scroller.getMaxScrollOffset().y - this.scroller.getScrollOffset().y <= NEAR_END;
  }

  override start(): void {
    this.list.node.on('scroll-ended', this.notePlace, this);
    this.list.node.on('scroll-to-bottom', this.notePlace, this);
  }

  open(records: readonly ChtRec[]): void {
    this.fill(records);
    this.toNewest();
  }

  refresh(records: readonly ChtRec[]): void {
    const follows = this.isNearEnd && !this.scroller.isScrolling();
    const dropped = this.records.indexOf(records[0]);
    this.fill(records);
    if (follows) this.toNewest();
    else if (dropped > 0) this.moveUp(dropped);
  }

  toNewest(): void {
    this.btn_Bottom.active = false;
    this.scroller.stopAutoScroll();
    this.list.scrollTo(Math.max(0, this.records.length - 1), 0);
  }

  render(item: Node, index: number): void {
    (item.getComponent(ChtItm) ?? item.need('', SysItm)).setData(this.records[index]);
  }

  private fill(records: readonly ChtRec[]): void {
    this.records = [...records];
    this.list.numItems = records.length;
    this.empty.active = !records.length;
  }

  /** A full channel has dropped its oldest lines: what is being read stays where it is, also under a finger. */
  private moveUp(lines: number): void {
    const { list } = this;
    const height = lines * (list._calcItemPos(0).y - list._calcItemPos(1).y);
    list.content.y -= Math.min(height, this.scroller.getScrollOffset().y);
  }

  private notePlace(): void {
    this.btn_Bottom.active = !this.isNearEnd;
  }
}
