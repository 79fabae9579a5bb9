import type { Label, Node, RichText } from '#engine';
import { Color } from '#engine';
import { Link } from '#m/mgr/Link';
import { CmpBse } from '#m/ui/CmpBse';
import { ConvertNum } from '#m/uts/numbers';
import { inBrown } from '#m/uts/tints';
import type { TaskInfoItem } from '#s/m/task/TaskData';
import { GameRunTime } from '#s/reg/GameRunTime';

/** By state: running, claimed, done. */
const STATES = [
  { text: '未达成', color: '#ff3e40' },
  { text: '已领取', color: '#12a710' },
  { text: '已达成', color: '#12a710' },
];

/** One task of a season's stage. */
export class SYCptIt extends CmpBse {
  taskDesc!: RichText;
  lab_achive!: Label;
  lab_goto!: Node;

  taskid = 0;
  data: TaskInfoItem | null = null;

  setDt(data: TaskInfoItem): void {
    this.data = data;
    this.taskid = data.Id;
    const { text, color } = STATES[data.State] ?? STATES[0];
    const progress = `${ConvertNum(data.CurrCount)}/${ConvertNum(data.TargetCount)}`;
    this.taskDesc.string = `${inBrown(data.Desc)}<color=${color}>(${progress})</c>`;
    this.lab_achive.string = text;
    this.lab_achive.node.color = Color.from(color);
    this.lab_goto.active = data.State === 0 && data.FunId > 0;
    this.lab_achive.node.active = !this.lab_goto.active;
  }

  /** The windows close first, or the one that the task leads to would go with them. */
  go(): void {
    if (!this.data?.FunId) return;
    const target = this.data.FunId;
    GameRunTime.I.ClearAll();
    Link.I.To(target);
  }
}
