import { isValid, type Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { jsonList } from '#m/uts/records';
import { single } from '#m/uts/single';
import { TaskQueue } from '#m/uts/TaskQueue';
import type { SZTask } from '#types/proto';
import { ShenYM } from '../ShenYM';
import type { TaskGuide, TaskId } from '../SYConfig';
import { SYGuideAttr, stepFields } from './SYGuideAttr';
import { SYGuideM } from './SYGuideM';

const SETTLING_MS = 200;

/** The season's main task, and the buttons through which it leads. */
export class SYTaskM extends ModBse {
  static get I(): SYTaskM {
    return single(SYTaskM);
  }

  private readonly buttons = new Map<TaskGuide, { button: Node; parent?: Node }>();
  private tasks: readonly SZTask[] = [];
  private task_id = 0;
  private guide_id = 0;
  private next_guide_id = 0;

  setTaskData(tasks: readonly SZTask[]): void {
    this.tasks = tasks;
    this.task_id = tasks.at(-1)?.TaskId ?? 0;
    E.I.onE(EId.On_SY_UpdateMainTask);
  }

  getTaskId = () => this.tasks[0]?.TaskId;
  getTaskData = (at = 0): SZTask | undefined => this.tasks[at];
  getTask = (id = 0) => Config.I.Cfg_SY_LinkTask_Data[id || this.task_id];
  /** Views name it to the server as they were seen. */
  getTaskParam1 = () => Number(jsonList(this.getTask()?.Param)[0]) || 0;
  /** There is none, or its prize was claimed. */
  isNoneTask = () => (this.tasks[0]?.S ?? 1) === 1;
  isShowOnlyOneHand = () => this.getTask()?.Hand === 1;

  // The way through the buttons

  /** A view tells of a button to which a task may lead. */
  guideBindBtn(key: TaskGuide, button: Node, parent?: Node): void {
    this.buttons.set(key, { button, parent });
    TaskQueue.I.setTimeout(() => {
      if (this.checkNeedShowGuide([key])) this.showTaskGuide();
    }, SETTLING_MS);
  }

  getBindBtn = (key: TaskGuide) => this.buttons.get(key);
  getCurGuideId = () => this.guide_id;
  getNextGuideId = () => this.next_guide_id;

  clearNextGuideId(): void {
    this.next_guide_id = 0;
  }

  checkNeedShowGuide(keys: readonly TaskGuide[]): boolean {
    const wanted = Config.I.Cfg_SY_GuideLink_Data[this.next_guide_id]?.ButtonID;
    return this.next_guide_id > 0 && keys.includes(wanted as TaskGuide);
  }

  showTaskGuide(step = 0): void {
    if (!ShenYM.I.netStatus()) return;
    if (step) this.next_guide_id = step;
    E.I.onE(EId.On_SY_CheckTaskGuide);
    this.doAction(this.next_guide_id || (this.getTask()?.ClientFuncId ?? 0));
  }

  /** A step whose button is not there yet waits for it. */
  doAction(step: number): void {
    const bound = this.buttons.get(Config.I.Cfg_SY_GuideLink_Data[step]?.ButtonID as TaskGuide);
    if (!bound) return;
    if (!isValid(bound.button)) {
      console.warn(`指引id=${step},未绑定按钮，或者该按钮已被destroy`);
      return;
    }
    const record = this.getGuideData(step, bound.button, bound.parent);
    if (!record) return;
    this.guide_id = step;
    SYGuideM.I.show(record);
  }

  getGuideData(step: number, button: Node, parent?: Node): SYGuideAttr | null {
    const row = Config.I.Cfg_SY_GuideLink_Data[step];
    if (!row) return null;
    const fields = stepFields(row);
    const P_Node = fields.force ? null : (parent ?? button);
    return new SYGuideAttr().init({ ...fields, T_Node: button, P_Node, NCom: true, func: this.on_completed_event });
  }

  readonly on_completed_event = (): void => {
    const next = Config.I.Cfg_SY_GuideLink_Data[this.guide_id]?.NextID;
    if (next) this.showTaskGuide(next);
    else E.I.onE(EId.On_SY_CheckMainTaskGuide);
  };

  /** A window closes that ends such a task. */
  closeViewCheckMainTaskGuide(tasks: readonly TaskId[]): void {
    const task = Config.I.Cfg_SY_GuideLink_Data[this.guide_id]?.TaskId;
    if (tasks.includes(task as TaskId)) E.I.onE(EId.On_SY_CheckMainTaskGuide);
  }
}
