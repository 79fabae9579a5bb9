/*
 * Fills activity widgets with rewards taken from the configuration of one activity and with
 * invented states. `start` runs once over whatever the layout has bound, and unbound parts stay
 * null or empty and are passed over. The task list is the one live piece: claiming a row records
 * its id, and `showTasks` then fetches the rows again.
 */
import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { ActComM, type ScoreReward } from '#s/com/actCom/ActComM';
import { ScrRwdtemData } from '#s/com/actCom/records';
import type { ActSelBtn } from '#s/com/v/ActSelBtn';
import type { ImShwY } from '#s/com/v/ImShwY';
import type { MLItem } from '#s/com/v/MLItem';
import type { QRCodeCmp } from '#s/com/v/QRCodeCmp';
import type { RollLog } from '#s/com/v/RollLog';
import type { RollRwd } from '#s/com/v/RollRwd';
import type { ScrollViewRecycle } from '#s/com/v/ScrollViewRecycle';
import { StageFn } from '#s/m/stage/ids';
import { TaskType } from '#s/m/task/TaskType';

const ACTIVITY = 104_300;
const SCORE = 320;
const NAMES = ['云游子', '青衣客', '白露', '沈听澜', '江上月', '顾长风', '林栖', '叶知秋'];

/** The pieces of activity pages, filled as a page would. Each of the two sheets binds its own share. */
export class ActivitySheet extends CmpBse {
  tasks: List | null = null;
  milestones: MLItem[] = [];
  columns: RollRwd[] = [];
  log: RollLog | null = null;
  requirements: ImShwY[] = [];
  choices: ActSelBtn[] = [];
  code: QRCodeCmp | null = null;
  rewards: ScrollViewRecycle | null = null;

  private readonly steps = ActComM.I.getCfg(ACTIVITY);
  private readonly claimed = [1];
  private rows: ScoreReward[] = [];

  override start(): void {
    // The first item of each step is left out, so `a|b|c` adds only `b` and `c`.
    const prizes = this.steps.flatMap(({ Items }) => Items.split('|').slice(1));
    // `parseInt` stops at the colon, so `2:100` gives the id 2.
    const idOf = (index: number) => Number.parseInt(prizes[index], 10);
    this.showTasks();
    this.milestones.forEach((cell, index) => {
      // There are states for four cells only; a fifth would get undefined.
      const State = [2, 1, 0, 0][index];
      const TargetCount = 5 * (index + 1);
      cell.upt({ Id: index, Type: TaskType.TaskType_Activity, State, TargetCount, Prize: prizes[index + 3] });
    });
    this.columns.forEach((column, direction) => {
      column.init(direction, { x: 110, y: 110 });
      column.setData(prizes.join('|'));
    });
    this.log?.init(this.log.node.height);
    this.log?.setData(NAMES.map((name) => `天赐洪福[<color=#12a710>${name}</c>]获得了<color=#f0801a>凤羽</c>`));
    // The counts run 1, 100000, 199999, which tries the label with short and long numbers.
    for (const [index, cell] of this.requirements.entries()) cell.stData(idOf(index + 5), index * 99_999 + 1);
    for (const [index, slot] of this.choices.entries())
      slot.initUi(index ? idOf(8) : -1, 0, 0, 0, { GroupId: -1, itemNum: 2 });
    this.code?.setContent('');
    const rewardCall = () => MsgToast.Show('已领取');
    this.rewards?.handleData(
      this.steps.map(({ Score, Items }, index) =>
        Object.assign(new ScrRwdtemData(), {
          title: '声望达到{0}',
          param1: Score,
          itemList: Items,
          state: index ? 1 : 2,
          rewardCall,
        }),
      ),
    );
  }

  renderTask(item: Node, index: number): void {
    const rewardCall = ({ id }: { id: number }) => {
      this.claimed.push(id);
      this.showTasks();
    };
    // Only the row with id 4 gets a destination. For the others this is false, and spreading false
    // adds nothing.
    const way = this.rows[index].rewardCallParam?.id === 4 && { funcId: StageFn.stage, goName: '' };
    // `rewardCall` comes last so that it replaces one that the row may carry.
    Views.ActTaskItem.of(item)?.setData({ ...this.rows[index], ...way, rewardCall });
  }

  private showTasks(): void {
    // The rows are replaced before the count is set, because `renderTask` looks them up by index.
    this.rows = ActComM.I.getDBReward(ACTIVITY, this.claimed, SCORE);
    if (this.tasks) this.tasks.numItems = this.rows.length;
  }
}
