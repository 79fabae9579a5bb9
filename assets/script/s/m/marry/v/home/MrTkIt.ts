import type { Label, Node, ProgressBar, Sprite } from '#engine';
import { Link } from '#m/mgr/Link';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';
import { ShopM } from '#s/m/shop/ShopM';
import { TaskData } from '#s/m/task/TaskData';
import { TaskNet } from '#s/m/task/TaskNet';
import { TaskState } from '#s/m/task/TaskType';
import type { WeddingTask } from '#types/proto';
import type { WedTaskEntry, WedTaskRow } from '../../MarryM';
import { MTkRwd } from './MTkRwd';

const CHESTS: Partial<Record<number, number>> = { 202: 2010, 203: 2011 };
const PLAIN_CHEST = 2009;
const RECHARGE = 405;

/** A task that both partners advance. */
export class MrTkIt extends CmpBse {
  icon!: Sprite;
  taskName!: Label;
  bar!: ProgressBar;
  progress!: Label;
  own!: Label;
  partner!: Label;
  /** By `TaskState`: go, claim, done. */
  marks: Node[] = [];

  private taskData!: WedTaskRow;

  setData({ reward }: WedTaskEntry, shares?: WeddingTask): void {
    const { Count = 0, State = TaskState.Running } = TaskData.I.GetTaskByIdType(reward.Type, reward.Id) ?? {};
    this.taskData = reward;
    setSprite(this.icon, `i/m/bag/itIcon/${CHESTS[reward.ItemId] ?? PLAIN_CHEST}`);
    this.taskName.string = reward.Name;
    this.own.string = shares?.My ?? '';
    this.partner.string = shares?.Partner ?? '';
    this.progress.string = `${Count}/${reward.TargetCount}`;
    this.bar.progress = Math.min(1, Count / (reward.TargetCount || 1));
    for (const [at, mark] of this.marks.entries()) mark.active = at === State;
  }

  showPrize(): void {
    MTkRwd.Show(this.taskData.Prize);
  }

  go(): void {
    if (this.taskData.Cmd === RECHARGE) ShopM.I.goToCharge();
    else Link.I.To(this.taskData.Cmd);
  }

  claim(): void {
    TaskNet.I.C2SGetTaskPrize(this.taskData.Id, this.taskData.Type);
  }
}
