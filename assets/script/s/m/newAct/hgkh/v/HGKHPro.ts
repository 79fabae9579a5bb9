import type { Label, Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { String2Item } from '#m/uts/itemTexts';
import type { ScoreReward } from '#s/com/actCom/ActComM';
import { BgItem } from '#s/com/item/BgItem';
import { TaskState } from '#s/m/task/TaskType';
import { RushN } from '#s/m/xinFCB/RushN';

/** A reward on the way of a score. */
export class HGKHPro extends CmpBse {
  txtPro!: Label;
  itemBox!: Node;
  hadGot!: Node;
  redDot!: Node;

  private data: ScoreReward | null = null;

  setData(data: ScoreReward): void {
    this.data = data;
    const { id, num } = String2Item(data.itemList);
    this.txtPro.string = String(data.target ?? 0);
    BgItem.fillSlot(this.itemBox, { IId: id, N: num }, { needName: false, needLevel: false });
    this.hadGot.active = data.state === TaskState.Claimed;
    this.redDot.active = data.state === TaskState.Done;
  }

  tap(): void {
    const { state, itemList = '', rewardCallParam } = this.data ?? {};
    if (state === TaskState.Done && rewardCallParam)
      RushN.I.CSReCActReachR(rewardCallParam.actId, rewardCallParam.id, rewardCallParam.type);
    else if (state === TaskState.Running && itemList) Views.RwdPev.Show(-1, itemList);
  }
}
