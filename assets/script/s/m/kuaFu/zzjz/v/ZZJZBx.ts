import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { setSprite } from '#m/uts/sprites';
import type { ActTaskItemData } from '#s/com/actCom/records';
import { TaskNet } from '#s/m/task/TaskNet';
import { TaskState } from '#s/m/task/TaskType';
import { emptyHolder, loopOn } from '#s/uts/loopingSheet';
import { ART } from '../ids';

/** A star chest of the nine provinces. */
export class ZZJZBx extends CmpBse {
  box!: Sprite;
  starLab!: Label;
  red!: Node;
  glow!: Node;

  private chest?: ActTaskItemData;

  /** `param1` and `param2` are the id and the type of its task. */
  initBox(chest: ActTaskItemData): void {
    this.chest = chest;
    setSprite(this.box, `${ART}bx_0${chest.state > TaskState.Done ? 2 : 1}`);
    this.starLab.string = String(chest.target);
    this.red.active = chest.state === TaskState.Done;
    if (this.red.active) loopOn(this.glow, 'e/com/ui_8069');
    else emptyHolder(this.glow);
  }

  open(): void {
    const { chest } = this;
    if (chest?.state === TaskState.Done) TaskNet.I.C2SGetTaskPrize(Number(chest.param1), Number(chest.param2), 1);
    else if (chest) Views.RwdPev.Show(-1, chest.itemList);
  }
}
