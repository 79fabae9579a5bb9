import { Config, type Row } from '#m/cfg/Config';
import { type Keyed, rowsOf } from '#m/cfg/table';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { String2Item } from '#m/uts/itemTexts';
import { single } from '#m/uts/single';
import { TaskData } from '#s/m/task/TaskData';
import { TaskState } from '#s/m/task/TaskType';
import { FindKind } from './ids';
import { PraN } from './PraN';

export type Book = Row<'Cfg_PracticeLevel_Data'>;

export interface PointTier {
  Cur: number;
  Max: number;
  Goods: { Id: number };
  GNum: number;
  State: TaskState;
  TaskID: number;
  TaskTyp: number;
}

export interface PracticeRow {
  Name: string;
  State: TaskState;
  Num: string;
  Prize: number;
  LinkTo: number;
}

export interface BookRate {
  FName: string;
  FRate: string;
  IsEnable: boolean;
  /** The next step; neither at the top. */
  NLevel?: number;
  NFRate?: string;
}

const percent = (rate = 0) => `+${rate / 100}%`;

/** The daily practice: the heavenly book, the points of the day and the week, and their tasks. */
export class PraM extends ModBse {
  static get I(): PraM {
    return single(PraM);
  }

  private readonly remains = new Map<FindKind, number>();
  private readonly seen = new Set<FindKind>();

  override init(): void {
    this.addE(EId.On_XL_RES_DAT, ({ List }) => this.noteRemains(FindKind.resources, List));
    this.addE(EId.On_XL_XL_DAT, ({ List }) => this.noteRemains(FindKind.practice, List));
  }

  get level(): number {
    return PraN.I.lvDat?.Data?.Level ?? 0;
  }

  get exp(): number {
    return PraN.I.lvDat?.Data?.CurExp ?? 0;
  }

  canLevelUp(): boolean {
    const [now, next] = this.getBookFV(this.level);
    return Boolean(next) && this.exp >= now.Exp;
  }

  getBookList(): Keyed<Book> {
    return Config.I.Cfg_PracticeLevel_Data;
  }

  /** The level and, below the top, the next. */
  getBookFV(level: number): Book[] {
    const books = this.getBookList();
    return books[level] ? [books[level], books[level + 1] ?? []].flat() : [];
  }

  /** The first level above the present one at which the book looks different. */
  nextLook(): Book | undefined {
    const look = this.getBookList()[this.level]?.GodBookId;
    return rowsOf(this.getBookList()).find(({ Level, GodBookId }) => Level > this.level && GodBookId !== look);
  }

  getFRate(): BookRate[] {
    return rowsOf(Config.I.Cfg_PracticeRate_Data).map((steps) => {
      const reached = steps.findLast(({ Level }) => Level <= this.level);
      const next = steps.find(({ Level }) => Level > this.level);
      return {
        FName: steps[0].Name,
        FRate: percent((reached ?? next)?.Rate),
        IsEnable: Boolean(reached),
        NLevel: next?.Level,
        NFRate: next && percent(next.Rate),
      };
    });
  }

  getDExp(): PointTier[] {
    return tiersOf(Config.I.Cfg_DayPracticePrize_Data);
  }

  getWExp(): PointTier[] {
    return tiersOf(Config.I.Cfg_WeekPracticePrize_Data);
  }

  /** Those that the role can do, the unfinished ones first. */
  getTasks(ofWeek: boolean): PracticeRow[] {
    return rowsOf(ofWeek ? Config.I.Cfg_WeekPracticeTask_Data : Config.I.Cfg_DayPracticeTask_Data)
      .filter(({ LinkTo }) => !OpenLmtM.getLimitMsg(LinkTo))
      .map(({ Id, Type, Param, Name, Prize, LinkTo }) => {
        const { State = TaskState.Running, Count = 0 } = TaskData.I.GetTaskByIdType(Type, Id) ?? {};
        return { Name, Prize, LinkTo, State, Num: `${Math.min(Count, Param)}/${Param}` };
      })
      .sort((a, b) => Math.sign(a.State) - Math.sign(b.State));
  }

  getFXL(taskId: number) {
    return Config.I.Cfg_DayPracticeTask_Data[taskId];
  }

  getFRes(id: number) {
    return Config.I.Cfg_ResourceFind_Data[id];
  }

  hasUnseen(kind: FindKind): boolean {
    return Boolean(this.remains.get(kind)) && !this.seen.has(kind);
  }

  markSeen(kind: FindKind): void {
    this.seen.add(kind);
  }

  /** A list only grows with a new day, which is news again. */
  private noteRemains(kind: FindKind, list: readonly { Times: number }[]): void {
    const times = list.reduce((sum, { Times }) => sum + Times, 0);
    if (times > (this.remains.get(kind) ?? 0)) this.seen.delete(kind);
    this.remains.set(kind, times);
  }
}

function tiersOf(table: Keyed<Row<'Cfg_DayPracticePrize_Data'>>): PointTier[] {
  const rows = rowsOf(table).sort((a, b) => a.Param - b.Param);
  const tasks = rows.map(({ Type, Id }) => TaskData.I.GetTaskByIdType(Type, Id));
  // A tier's own count stops at its threshold.
  const Cur = Math.max(0, ...tasks.map((task) => task?.Count ?? 0));
  return rows.map(({ Id, Type, Param, Prize }, index) => {
    const { id, num } = String2Item(Prize);
    const State = tasks[index]?.State ?? TaskState.Running;
    return { Cur, Max: Param, Goods: { Id: id }, GNum: num, State, TaskID: Id, TaskTyp: Type };
  });
}
