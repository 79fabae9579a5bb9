import { indexRows, type Keyed, type Rows, type Table, table } from '#m/cfg/table';

export const Cfg_Task = { CounterType: 0, Id: 0, Param: 0, Type: 0 };
export type Cfg_Task = typeof Cfg_Task;

const MAIN_TASK = 5;
const ACTIVITY_TASK = 6;
const DAY_SHARE_TASK = 45;
/** The one task that the server counts although no table has it. */
const UNLISTED_TASK: Cfg_Task = { CounterType: 116, Id: 0, Param: 0, Type: 18 };

export function getTaskKey(type: number, id: number): string {
  return `${type}_${id}`;
}

const tasks = (rawName: string) => table(Cfg_Task).from(rawName);

/** `Prize` is the points of each time, `FindCost` the ingots that retrieve one. */
const practiceTasks = table({ ...Cfg_Task, Name: '', Prize: 0, LinkTo: 0, FindCost: 0, HalfCostId: 0 });
const practiceTiers = table({ ...Cfg_Task, Prize: '' });

/** `AnimId` is what the task shows: an item that it asks for, or a figure. */
const shownTask = { ...Cfg_Task, Name: '', TargetCount: 0, Prize: '', AnimId: '', ClientFuncId: 0 };

/** `ClientFuncId` is the function in which the player gets on with it. */
const cultivationTask = { ...Cfg_Task, Name: '', TargetCount: 0, Prize: '', ClientFuncId: 0 };

/** The rows of one `Chain` are shown one after another. `ItemId` chooses the chest, `Cmd` is a function. */
const weddingTasks = table({ ...Cfg_Task, Name: '', Prize: '', ItemId: 0, TargetCount: 0, Cmd: 0, Chain: 0 });

const ofType = (type: number) => (row: Cfg_Task) => {
  row.Type = type;
};

/** In the order in which they enter the index: of two rows with one key, the later stays. */
const rows = {
  weekPrize: practiceTiers.from('Cfg_WeekPracticePrize'),
  week: practiceTasks.from('Cfg_WeekPracticeTask'),
  /** `Param` is the region here, and `TargetCount` its stars. */
  prefectWar: table({ ...Cfg_Task, Name: '', TargetCount: 0, Prize: '' }).from('Cfg_PrefectWarTask'),
  dayPrize: practiceTiers.from('Cfg_DayPracticePrize'),
  day: practiceTasks.from('Cfg_DayPracticeTask'),
  share: tasks('Cfg_ShareTask'),
  /** `Prize` is a score here. */
  iWantTask: table({
    ...Cfg_Task,
    Name: '',
    Desc: '',
    Star: 0,
    IWantType: 0,
    TargetCount: 0,
    Prize: 0,
    Anim: '',
    Cmd: '',
    Order: 0,
    ClientFuncId: 0,
    Visable: 0,
  }).from('Cfg_IWantTask'),
  iWant: table({ ...Cfg_Task, Note: '', GetCondition: '', TargetCount: 0, Prize: '' }).from('Cfg_IWant'),
  /** `Param` is the count to reach, and `FuncId` the function in which the player gets on with it. */
  main: table({ ...Cfg_Task, Name: '', Prize: '', FuncId: 0 })
    .from('Cfg_LinkTask')
    .each(ofType(MAIN_TASK)),
  /** They bring a pass `Exp`, and some a `Prize`. */
  pass: table({ ...cultivationTask, ActId: 0, Desc: '', Exp: 0 }).from('Cfg_ActPassCheckTask'),
  /** `Type` names the activity here. */
  activity: table(shownTask).from('Cfg_ActTask'),
  /** `TaskTag` is 1 for a daily task and 2 for one that is done once. */
  realm: table({ ...cultivationTask, TaskTag: 0, PrizeExp: '' }).from('Cfg_RealmTask'),
  weddingDay: weddingTasks.from('Cfg_WeddingDayTask'),
  weddingOnce: weddingTasks.from('Cfg_WeddingOneTask'),
  achievement: table({ ...Cfg_Task, ClientFuncId: 0, TargetDesc: '', Prize: '' }).from('Cfg_AchieveTask_Grade'),
  /** It brings the medal `MedalId`, and is locked until the task `PreId` is claimed. */
  medal: table({ ...Cfg_Task, MedalId: 0, PreId: 0, Desc: '', Prize: '' }).from('Cfg_MedalTask'),
  illusion: table({ ...Cfg_Task, IsType: 0, Name: '', TargetCount: 0, Prize: '' }).from('Cfg_IllusionTask'),
  /** Those of the invitations; `ActId` is the activity. */
  dayShare: table({ ...shownTask, ActId: 0, GroupPrize: 0 })
    .from('Cfg_DayShareActTask')
    .each(ofType(DAY_SHARE_TASK)),
  /** `Reborn` is rebirth and break joined by "|". */
  rebirth: table({ ...cultivationTask, Reborn: '' }).from('Cfg_RebornTask'),
  ascension: table({ ...cultivationTask, FeiShengId: 0 }).from('Cfg_FeiShengTask'),
};

function withStage<Row extends { Reborn: string }>(all: Row[]): Row[] {
  return all.filter((row) => row.Reborn.includes('|'));
}

function byRebirthStage<Row extends { Reborn: string }>(all: Row[]): Keyed<Keyed<Row[]>> {
  const staged = withStage(all).map((row) => {
    const [rebirth, stage] = row.Reborn.split('|');
    return { rebirth, stage, row };
  });
  return indexRows(staged, {}, 'rebirth>stage>', 'row');
}

const allTasks: Table<Keyed<Cfg_Task>, Cfg_Task> = {
  parts: Object.values(rows) as Rows<Cfg_Task>[],
  build(source) {
    const indexed = (part: Rows<Cfg_Task>) => {
      if (part === rows.activity) return part.read(source).map((row) => ({ ...row, Type: ACTIVITY_TASK }));
      return part === (rows.rebirth as object) ? withStage(rows.rebirth.read(source)) : part.read(source);
    };
    const all = [{ ...UNLISTED_TASK }, ...this.parts.flatMap(indexed)];
    return Object.fromEntries(all.map((row) => [getTaskKey(row.Type, row.Id), row]));
  },
};

/** Every kind of task, and the index over all of them. */
export const taskTables = {
  /** By `getTaskKey`. */
  Cfg_AllTask_Data: allTasks,
  Cfg_WeekPracticePrize_Data: rows.weekPrize.by('Id'),
  Cfg_WeekPracticeTask_Data: rows.week.by('Id'),
  Cfg_PrefectWarTask: rows.prefectWar.by('Id'),
  Cfg_DayPracticePrize_Data: rows.dayPrize.by('Id'),
  Cfg_DayPracticeTask_Data: rows.day.by('Id'),
  Cfg_ShareTask_Data: rows.share.by('Id'),
  Cfg_IWantTask_Data: rows.iWantTask.by('Id'),
  Cfg_IWant_Data: rows.iWant.by('Id'),
  Cfg_LinkTask_Data: rows.main.by('Id'),
  Cfg_ActPassCheckTask_Data: rows.pass.by('Type>Id'),
  Cfg_ActTask_Data: rows.activity.by('Type>'),
  Cfg_RealmTask_Data: rows.realm.by('Id'),
  Cfg_WeddingDayTask_Data: rows.weddingDay.list(),
  Cfg_WeddingOneTask_Data: rows.weddingOnce.list(),
  Cfg_AchieveTask_Grade_Data: rows.achievement.by('Id'),
  Cfg_MedalTask: rows.medal.by('Id'),
  Cfg_IllusionTask: rows.illusion.by('Id'),
  Cfg_DayShareActTask_Data: rows.dayShare.by('Id'),
  Cfg_FeiShengTask_Data: rows.ascension.by('Id'),
  _Cfg_RebornTask: rows.rebirth.build(byRebirthStage),
};
