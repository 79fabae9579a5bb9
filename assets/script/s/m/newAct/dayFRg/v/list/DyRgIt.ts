import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';
import { ShowItems } from '#s/com/item/itemLists';
import { GradUI } from '#s/m/grade/GradUI';
import { ShopM } from '#s/m/shop/ShopM';
import { TaskNet } from '#s/m/task/TaskNet';
import { TaskState, TaskType } from '#s/m/task/TaskType';
import type { DayRgInfo } from '../../DayRrgM';

const THEMES = ['amber', 'red', 'jade'];

/** One tier of the day's recharges, with the figure that goes with it. */
export class DyRgIt extends CmpBse {
  figure!: Node;
  title!: Label;
  items!: Node;
  payBtn!: Node;
  getBtn!: Node;
  getFace!: Sprite;
  got!: Node;

  private info: DayRgInfo | null = null;
  private shown = '';

  stData(info: DayRgInfo): void {
    this.info = info;
    this.title.string = info.name;
    ShowItems(this.items, info.itemPz);
    this.payBtn.active = info.state === TaskState.Running;
    this.getBtn.active = info.state === TaskState.Done;
    this.got.active = info.state === TaskState.Claimed;
    const theme = THEMES.includes(info.btnThm) ? info.btnThm : THEMES[0];
    setSprite(this.getFace, `i/com/kit/button-${theme}-m-up`);
    const look = `${info.aniT}/${info.aniId}`;
    if (look === this.shown) return;
    this.shown = look;
    GradUI.getAvatar(this.figure, Number(info.aniT), info.aniId, { isOne: true });
    this.figure.scale = info.scaleN;
    this.figure.y = info.offY - 72;
  }

  recharge(): void {
    ShopM.I.goToCharge();
  }

  claim(): void {
    if (this.info) TaskNet.I.C2SGetTaskPrize(this.info.id, TaskType.TaskType_Activity);
  }
}
