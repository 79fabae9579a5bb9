import type { Node } from '#engine';
import { AiaCom } from '#m/act/AiaCom';
import { ACTION_DIRECT, ACTION_RES_TYPE } from '#m/cfg/actorKinds';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { taskRow } from '#s/com/actCom/taskRow';
import type { ActTaskItem } from '#s/com/v/ActTaskItem';
import { ActM } from '#s/m/activy/ActM';
import { CountActTaskN } from '#s/m/activy/CountActTaskN';
import { leaveEnded } from '#s/m/activy/leaveEnded';
import type { ActHead } from '#s/m/newAct/com/v/ActHead';
import type { ActTaskList } from '#s/m/newAct/com/v/ActTaskList';
import { OpnActM } from '#s/m/newAct/opnAct/OpnActM';
import type { OpTab } from '#s/m/newAct/opnHpy/v/OpTab';
import { SevDayM } from '../SevDayM';

/** The seven days: each opens its own tasks, and all together earn the big gift. */
export class SevDay extends WinBig {
  static Show(actId: number, day = 0): void {
    UIMgr.I.showWindowFrameBig<SevDay>({ prefabName: 'p/m/newAct/sevDay/SevDay' }, 0, actId, day);
  }

  head!: ActHead;
  showcase!: Node;
  gift!: ActTaskItem;
  days: OpTab[] = [];
  tasks!: ActTaskList;

  private actId = 0;
  private day = 0;
  private figure = 0;

  override init([, actId = 0, day = 0]: [tab?: number, actId?: number, day?: number]): void {
    this.actId = actId;
    this.tasks.source = (id) => OpnActM.I.taskItemList(id).map((task) => taskRow(task));
    for (const tab of this.days) tab.onPick = (id) => this.choose(id);
    this.addEach([EId.On_Task_Change, EId.On_Count_Task], this.drawGift);
    this.addE(EId.On_ActivityTimeChange, this.onTimes);
    CountActTaskN.I.C2SGetActTask(actId);
    this.head.show(actId);
    const open = SevDayM.I.childActCfg(actId).filter(({ Id }) => ActM.I().isOpenById(Id));
    this.choose(open.find(({ Id }) => Id === day)?.Id ?? open[open.length - 1]?.Id ?? 0);
    this.drawGift();
  }

  private choose(day: number): void {
    this.day = day;
    for (const [at, { Id, Name }] of SevDayM.I.childActCfg(this.actId).entries())
      this.days[at]?.initTab(Id, Name, Id === day);
    if (day) this.tasks.show(day);
  }

  private drawGift(): void {
    const task = SevDayM.I.bigGift(this.actId);
    this.gift.node.active = Boolean(task);
    if (task) this.gift.setData(taskRow(task));
    const figure = SevDayM.I.gAnmiId(this.actId);
    if (!figure || figure === this.figure) return;
    this.figure = figure;
    this.showcase.clearChildren();
    this.showcase.addChild(new AiaCom(figure, ACTION_RES_TYPE.PET, ACTION_DIRECT.SHOW));
  }

  private onTimes(): void {
    if (ActM.I().isOpenById(this.actId)) this.choose(this.day);
    else leaveEnded(this);
  }
}
