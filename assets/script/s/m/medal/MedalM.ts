import { Config, type Row, rowsOf } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { numbersOf } from '#m/uts/itemTexts';
import { StringFormat } from '#m/uts/placeholders';
import { single } from '#m/uts/single';
import { Attribute, AttrModel } from '#s/com/attr/AttrModel';
import { TaskData } from '#s/m/task/TaskData';
import { TaskState } from '#s/m/task/TaskType';
import { MedalState } from './ids';
import { isTaskOpen, starsOf } from './rules';

type MedalRow = Row<'Cfg_Medal'>;

export interface MedalRecord extends Pick<MedalRow, 'Id' | 'IconName' | 'FontName' | 'DescName' | 'Desc'> {
  State: MedalState;
}

export interface HonourRecord extends MedalRecord {
  Attr: Attribute;
}

export interface StarRecord extends HonourRecord {
  Star: number;
  /** With one more star; empty at the last. */
  AddAttr: Attribute;
  CurrCount: number;
  TargetCount: number;
}

export interface MedalTaskRecord extends MedalRecord {
  MedalId: number;
  Prize: string;
  CurrCount: number;
  TargetCount: number;
}

const TASK_STATES = {
  [TaskState.Running]: MedalState.Running,
  [TaskState.Done]: MedalState.Ready,
  [TaskState.Claimed]: MedalState.Done,
};
const TASK_ORDER = [MedalState.Ready, MedalState.Running, MedalState.Locked, MedalState.Done];

const rows = () => rowsOf(Config.I.Cfg_Medal);

/** The medals: honours, which a task brings, and star medals, which rise with a count. */
export class MedalM {
  static get I(): MedalM {
    return single(MedalM);
  }

  gData(medalId: number) {
    const row = Config.I.Cfg_Medal[medalId];
    if (!row) return undefined;
    const { Name, IconName, FromId } = row;
    return { Name, IconName, FromId, Desc: this.descOf(row), Attr: this.attrOf(row, Math.max(1, this.starsOf(row))) };
  }

  owns(medalId: number): boolean {
    const row = Config.I.Cfg_Medal[medalId];
    return row !== undefined && this.starsOf(row) > 0;
  }

  get ownedCount(): number {
    return rows().filter(({ Id }) => this.owns(Id)).length;
  }

  get total(): Attribute {
    return Attribute.Sum(rows().map((row) => this.attrOf(row, this.starsOf(row))));
  }

  /** The owned ones first. */
  get honours(): HonourRecord[] {
    return rows()
      .filter(({ Targets }) => !Targets)
      .map((row) => ({
        ...row,
        State: this.owns(row.Id) ? MedalState.Running : MedalState.Locked,
        Attr: this.attrOf(row, 1),
      }))
      .sort((a, b) => b.State - a.State);
  }

  get stars(): StarRecord[] {
    return rows()
      .filter(({ Targets }) => Targets)
      .map((row) => {
        const Star = this.starsOf(row);
        const isFull = Star === numbersOf(row.Targets).length;
        const reached = isFull ? MedalState.Done : MedalState.Ready;
        return {
          ...row,
          Star,
          State: Star > 0 ? reached : MedalState.Locked,
          Desc: this.descOf(row),
          Attr: this.attrOf(row, Math.max(Star, 1)),
          AddAttr: isFull ? new Attribute() : this.attrOf(row, Star + 1),
          CurrCount: this.countOf(row),
          TargetCount: this.targetOf(row),
        };
      });
  }

  /** What can be claimed comes first, what has been claimed last. */
  get tasks(): MedalTaskRecord[] {
    return rowsOf(Config.I.Cfg_MedalTask)
      .flatMap(({ Id, Type, MedalId, PreId, Desc, Prize, Param }) => {
        const medal = Config.I.Cfg_Medal[MedalId];
        if (!medal) return [];
        const { State = TaskState.Running, Count = 0 } = TaskData.I.GetTaskByIdType(Type, Id) ?? {};
        const isLocked = !isTaskOpen(Config.I, { PreId }, (id) => this.owns(id));
        const progress = {
          State: isLocked ? MedalState.Locked : TASK_STATES[State],
          CurrCount: Count,
          TargetCount: Param,
        };
        return { ...medal, Id, MedalId, Desc, Prize, ...progress };
      })
      .sort((a, b) => TASK_ORDER.indexOf(a.State) - TASK_ORDER.indexOf(b.State));
  }

  /** Its task is still locked. */
  isSecret(medalId: number): boolean {
    return this.tasks.some(({ MedalId, State }) => MedalId === medalId && State === MedalState.Locked);
  }

  canClaim(): boolean {
    return this.tasks[0]?.State === MedalState.Ready;
  }

  private countOf({ Id }: MedalRow): number {
    return RoleM.I._MedalInfo.find(({ id }) => id === Id)?.num ?? 0;
  }

  private starsOf(row: MedalRow): number {
    return starsOf(row, this.countOf(row));
  }

  /** The count that the next star asks for; at the top, that of the last. */
  private targetOf(row: MedalRow): number {
    const targets = numbersOf(row.Targets);
    return targets[this.starsOf(row)] ?? targets.at(-1) ?? 0;
  }

  private descOf(row: MedalRow): string {
    return StringFormat(row.Desc, this.targetOf(row));
  }

  private attrOf({ AttrId }: MedalRow, stars: number): Attribute {
    return AttrModel.GetAttributeTimes(AttrId, stars);
  }
}
