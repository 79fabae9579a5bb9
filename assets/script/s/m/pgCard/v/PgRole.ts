import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { ActM } from '#s/m/activy/ActM';
import { CountActTaskN } from '#s/m/activy/CountActTaskN';
import { CURRENCY } from '#s/m/shop/ids';
import { TaskData } from '#s/m/task/TaskData';
import { TaskState, TaskType } from '#s/m/task/TaskType';
import { TitleIcon } from '#s/uts/TitleIcon';
import type { ActTaskInfo } from '#types/proto';
import { CARD_KIND, PgType } from '../ids';
import { PgM } from '../PgM';
import { CardPage } from './CardPage';
import { LifCIt } from './LifCIt';
import { PrfCIt } from './PrfCIt';

const growthActivity = () => ActM.I().getTypeActivitys(CARD_KIND.growth)[0];
const isClaimed = ({ Id }: ActTaskInfo) =>
  Number(TaskData.I.GetTaskByIdType(TaskType.TaskType_Activity, Id)?.State === TaskState.Claimed);

/** The life card's page, with the growth rewards. */
export class PgRole extends CardPage {
  title!: Node;
  cell!: Node;
  list!: List;

  protected readonly pgType = PgType.LifeCard;
  private tasks: ActTaskInfo[] = [];

  override start(): void {
    super.start();
    TitleIcon.setTitle(PgM.I.getLiftGH(), this.title, true);
    this.addEach([EId.On_Count_Task, EId.On_Task_Change], this.showGrowth);
    if (growthActivity()) CountActTaskN.I.C2SGetActTask(growthActivity());
  }

  upUi(): void {
    const model = PgM.I;
    const isOwned = Boolean(model.getIsLCard());
    const isGained = isOwned && Boolean(model.getLifePrizeT());
    this.showOffer(model.getLBuyPrize(), isOwned);
    this.cell.need('', PrfCIt).upUi({
      pgType: this.pgType,
      day: 0,
      id: CURRENCY.jade,
      num: model.getLifeXYNum(),
      isCanGain: isOwned && !isGained,
      noCanGain: false,
      isGained,
    });
    this.showGrowth();
  }

  renderTask(item: Node, index: number): void {
    item.need('', LifCIt).SetReturnCommon(this.tasks[index]);
  }

  private showGrowth(): void {
    const tasks = CountActTaskN.I.GetTaskByActId(growthActivity()) ?? [];
    this.tasks = tasks.toSorted((a, b) => isClaimed(a) - isClaimed(b) || a.Target - b.Target);
    this.list.numItems = tasks.length;
  }
}
