import { Config, rowsOf } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { num2Word } from '#m/uts/numbers';
import { single } from '#m/uts/single';
import { type Attribute, AttrModel } from '#s/com/attr/AttrModel';
import { TaskState } from '#s/m/task/TaskType';
import { STEPS_PER_GROUP } from './ids';
import { statesOf } from './lines';

/** The steps of ascension, which come in groups of six. */
export class FlyUpM {
  static get I(): FlyUpM {
    return single(FlyUpM);
  }

  get MaxFlyUp(): number {
    return rowsOf(Config.I.Cfg_FeiSheng_Data).at(-1)?.Id ?? 0;
  }

  /** The step reached; 0 before the first. */
  get step(): number {
    return RoleM.I.d.FeiShengId;
  }

  /** The step to take next, or the last. */
  get target(): number {
    return Math.min(this.step + 1, this.MaxFlyUp);
  }

  get targetIndex(): number {
    return (this.target - 1) % STEPS_PER_GROUP;
  }

  gIsFlyMax(): boolean {
    return this.step >= this.MaxFlyUp;
  }

  /** The step behind a toggle of the target's group. */
  stepAt(index: number): number {
    return this.target - this.targetIndex + index;
  }

  gRTask(step: number) {
    return rowsOf(Config.I.Cfg_FeiShengTask_Data).filter(({ FeiShengId }) => FeiShengId === step);
  }

  gStageRTask(index: number) {
    return this.gRTask(this.stepAt(index));
  }

  /** Before the first ascension, the first row. */
  gCurAllCfg() {
    return Config.I.Cfg_FeiSheng_Data[this.step || 1];
  }

  gCRCfg(): Attribute | undefined {
    return this.setOf(this.step || 1);
  }

  gNCCfg(): Attribute | undefined {
    return this.setOf(this.step + 1);
  }

  setOf(step: number): Attribute | undefined {
    const row = Config.I.Cfg_FeiSheng_Data[step];
    return row && AttrModel.GetAttribute(row.AttrId);
  }

  tostr(value: number): string {
    return num2Word(value);
  }

  /** "一阶三重". */
  stageText(step: number): string {
    const row = Config.I.Cfg_FeiSheng_Data[step];
    return row ? `${this.tostr(row.Stage)}阶${this.tostr(row.Level)}重` : '';
  }

  /** Whether a prize waits under a toggle; with `ofStep`, whether all prizes of a step are claimed. */
  gCTskRed(index: number, ofStep = 0): boolean {
    if (ofStep) return statesOf(this.gRTask(index)).every((state) => state === TaskState.Claimed);
    return this.stepAt(index) > this.step && statesOf(this.gStageRTask(index)).includes(TaskState.Done);
  }

  gRmdFtRed(step: number): number {
    return Config.I.Cfg_FeiSheng_Data[step]?.FightValue ?? 0;
  }

  get canAscend(): boolean {
    return !this.gIsFlyMax() && RoleM.I.d.FightValue >= this.gRmdFtRed(this.target) && this.gCTskRed(this.target, 1);
  }

  /** The first king suit that this step or a later one unlocks. */
  suitFrom(step: number) {
    return rowsOf(Config.I.Cfg_King_Suit_Data).find(({ FeiShengId }) => FeiShengId >= step);
  }
}
