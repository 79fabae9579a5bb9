import type { Node } from '#engine';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import type { ExtraSlot } from '#s/com/actCom/records';
import { BgItem } from '#s/com/item/BgItem';
import { ActM } from '#s/m/activy/ActM';

declare module '#engine/scene/Node' {
  interface Node {
    /** On the parent of a prize slot: the item chosen there. */
    _selId?: number;
  }
}

const FIXED = 2;

/** A prize slot for which the player picks one reward of a group. */
export class ActSelBtn extends CmpBse {
  priNode!: Node;
  chageBtn!: Node;
  defNode!: Node;

  /** The prize group of a task's slot; the item of an extra slot. */
  proId = 0;
  taskId = 0;
  order = 0;
  selId: number | undefined;
  changeState = 0;
  exMsg: ExtraSlot | null = null;

  override onLoad(): void {
    this.addE(EId.On_TaskChoosePrize, this.taskItem);
  }

  /** An extra slot that is not chosen yet has a negative id. */
  initUi(id: number, taskId: number, order: number, changeState: number, exMsg: ExtraSlot | null = null): void {
    this.proId = Math.abs(id);
    this.taskId = taskId;
    this.order = order;
    this.changeState = changeState;
    this.exMsg = exMsg;
    if (exMsg) {
      this.uptUi(id < 0, Boolean(exMsg.isGain));
      return;
    }
    const choice = ActM.I().gTaskChoosePrize(taskId, order);
    this.defNode.active = !choice;
    this.priNode.active = Boolean(choice);
    this.chageBtn.active = Boolean(choice) && changeState !== FIXED;
    this.showPrize(choice?.Prize?.ItemId, choice?.Prize?.ItemNum);
  }

  uptUi(notChosen: boolean, gained: boolean): void {
    this.defNode.active = notChosen && !gained;
    this.priNode.active = true;
    this.chageBtn.active = (this.exMsg?.GroupId ?? 0) < 0 && !gained && !this.defNode.active;
    this.showPrize(this.proId, this.exMsg?.itemNum);
  }

  taskItem(taskId: number): void {
    if (taskId !== this.taskId || ActM.I().gTaskChoosePrize(taskId, this.order)?.Order !== this.order) return;
    this.initUi(this.proId, taskId, this.order, this.changeState);
  }

  choose(): void {
    Views.ActSelRw.Show(this.proId, this.taskId, this.order, this.selId, this.exMsg);
  }

  private showPrize(IId: number | undefined, N = 0): void {
    BgItem.fillSlot(this.priNode, IId ? { IId, N } : null, { needName: false, needLevel: false });
    this.selId = IId;
    if (this.node.parent) this.node.parent._selId = IId;
  }
}
