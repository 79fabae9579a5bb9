import type { Label, Node, Sprite } from '#engine';
import type { Row } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { String2Item } from '#m/uts/itemTexts';
import { setSprite } from '#m/uts/sprites';
import { BgItem } from '#s/com/item/BgItem';
import { TaskState } from '#s/m/task/TaskType';

export type StepRow = Row<'Cfg_ActReachReward'>;

const BOX = 'i/com/g/img_ditubaoxiang';

/** A reward on the way of a score: an item, or the box of a camp. */
export class VoteStep extends CmpBse {
  item: Node | null = null;
  box: Sprite | null = null;
  score!: Label;
  got!: Node;
  due!: Node;
  dot!: Node;

  onTap: (() => void) | null = null;

  show({ Score, Items }: StepRow, state: TaskState, unit: string): void {
    this.score.string = `${Score}${unit}`;
    this.got.active = state === TaskState.Claimed;
    this.due.active = this.dot.active = state === TaskState.Done;
    if (this.box) setSprite(this.box, state === TaskState.Claimed ? `${BOX}2` : BOX);
    const { id, num } = String2Item(Items);
    if (this.item) BgItem.fillSlot(this.item, { IId: id, N: num }, { needName: false, needLevel: false });
  }

  tap(): void {
    this.onTap?.();
  }
}
