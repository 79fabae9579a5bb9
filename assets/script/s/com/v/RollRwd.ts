import { Node, type Vec2 } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { String2Items } from '#m/uts/itemTexts';
import { BgItem } from '#s/com/item/BgItem';

/** Only the first two move. */
export enum RollRwdDir {
  ToTop,
  ToBottom,
  ToLeft,
  ToRight,
}

const STEPS: Partial<Record<RollRwdDir, number>> = { [RollRwdDir.ToTop]: 1, [RollRwdDir.ToBottom]: -1 };

/** A column of cells that rolls without end, a pixel a frame. */
export class RollRwd extends CmpBse {
  ViewNd!: Node;
  itemBox!: Node;

  private direction = RollRwdDir.ToTop;
  private cell: Vec2 = { x: 0, y: 0 };
  /** The window's height when the cells were last placed. */
  private linedUpFor = 0;

  init(direction: RollRwdDir, cellSize: Vec2): void {
    this.direction = direction;
    this.cell = cellSize;
    if (STEPS[direction]) this.itemBox.anchorY = 1;
  }

  setData(list: string): void {
    const items = String2Items(list);
    for (const spare of this.itemBox.children.slice(items.length)) spare.destroy();
    while (this.itemBox.childrenCount < items.length) this.itemBox.addChild(new Node('slot'));
    items.forEach(({ id, num }, index) => {
      BgItem.fillSlot(this.itemBox.children[index], { IId: id, N: num }, { needName: false });
    });
    this.lineUp();
  }

  setChildren(nodes: readonly Node[]): void {
    for (const node of nodes) {
      node.active = true;
      node.parent = this.itemBox;
    }
    this.lineUp();
  }

  override update(): void {
    // A tall screen stretches the window after the first cells have come.
    if (this.linedUpFor !== this.ViewNd.height) this.lineUp();
    const step = STEPS[this.direction];
    const length = this.itemBox.height;
    if (!step || length <= this.ViewNd.height) return;
    const half = this.cell.y / 2;
    for (const cell of this.itemBox.children) {
      cell.y += step;
      const hasLeft = step > 0 ? cell.y > half : cell.y < -half - this.ViewNd.height;
      // By the column's whole length, so that the pitch stays the same however often a cell comes round.
      if (hasLeft) cell.y -= step * length;
    }
  }

  private lineUp(): void {
    const { x: width, y: height } = this.cell;
    this.linedUpFor = this.ViewNd.height;
    if (STEPS[this.direction]) this.itemBox.y = this.ViewNd.height / 2;
    this.itemBox.children.forEach((cell, index) => {
      const along = (index + 0.5) * height;
      cell.setContentSize(width, height);
      cell.setPosition(0, this.direction === RollRwdDir.ToBottom ? along - this.ViewNd.height : -along);
    });
    this.itemBox.height = this.itemBox.childrenCount * height;
  }
}
