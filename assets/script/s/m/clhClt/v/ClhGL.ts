import { type Node, RichText } from '#engine';
import type { List } from '#m/cmp/List';
import { Link } from '#m/mgr/Link';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { showEach } from '#m/ui/cells';
import { metOrNot } from '#m/uts/tints';
import { ShowItems } from '#s/com/item/itemLists';
import { TaskState } from '#s/m/task/TaskType';
import { ClhM, type GroupEntry } from '../ClhM';
import { ClhN } from '../ClhN';
import { GLItem } from './GLItem';

/** The five groups of keepsakes, each with a reward for all its pieces. */
export class ClhGL extends CmpBse {
  list!: List;
  oneKeyBtn!: Node;

  private groups: GroupEntry[] = [];

  private get due(): number[] {
    return this.groups.filter(({ state }) => state === TaskState.Done).map(({ actID }) => actID);
  }

  override onLoad(): void {
    this.addEach([EId.On_Task_Change, EId.On_Activity_Update, EId.ON_GL_OK, EId.ON_GL_PRIZ], this.follow);
    this.follow();
  }

  renderGroup(item: Node, index: number): void {
    const group = this.groups[index];
    const row = item.need('', GLItem);
    item.name = `group${group.actID}`;
    // The last name and count are those of the whole group.
    const last = group.name.length - 1;
    row.title.string = group.name[last];
    showEach(row.pieces, group.name.slice(0, last), (piece, name, at) => {
      const [count, target] = group.desc[at];
      const progress = metOrNot(`${Math.min(count, target)}/${target}`, count >= target);
      piece.need('', RichText).string = `${name}  ${progress}`;
    });
    ShowItems(row.prizes, group.result);
    row.get.active = group.state === TaskState.Done;
    row.got.active = group.state === TaskState.Claimed;
    row.go.active = group.state === TaskState.Running;
    row.onGo = () => Link.I.To(group.link[0]);
    row.onGet = () => ClhN.I.getPrize(group);
  }

  claimAll(): void {
    const [first, ...others] = this.due;
    if (first) ClhN.I.oneKey(first, ...others);
  }

  private follow(): void {
    ClhM.I.uptActId(ClhM.I.runningGroups);
    ClhM.I.getGL(0);
    this.groups = ClhM.I.GLDAT.filter((group) => group !== undefined);
    this.draw();
  }

  private draw(): void {
    this.list.numItems = this.groups.length;
    this.oneKeyBtn.active = this.due.length > 0;
  }
}
