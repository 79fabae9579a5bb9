/*
 * Builds the domain's main tasks with their guided clicks, and the season's pass with its levels,
 * prizes and tasks. One list of main tasks feeds both the task rows and the guide rows, which find
 * each other through the numbers of stepOf. The pass's gold prizes are worked out once per level,
 * then summed for the preview and read again for the level rows. These statements run as the
 * module loads, so goldPrizes and its sum must stand above the tables that read them.
 */
import type { Sample } from '#m/cfg/tables/index';
import { Items2String, String2Items } from '#m/uts/itemTexts';
import { DOMAIN_ITEM, DomainFn } from '#s/m/newAct/shenYu/ids';
import { TaskGuide } from '#s/m/newAct/shenYu/SYConfig';
import { forMoney } from './privilegeCard';
import { range } from './rows';

const { essence, smallOrder, chest } = DOMAIN_ITEM;
/** What tasks count; the server's deeds have the same numbers. */
export const DEED = { land: 1, prayer: 2, effort: 3, beast: 4, altar: 5, entry: 6, view: 99 };

/** Each leads through these buttons. */
const MAIN_TASKS: { name: string; counts: number; target: number; by?: TaskGuide[] }[] = [
  { name: '占领3块土地', counts: DEED.land, target: 3, by: [TaskGuide.ZhiNan, TaskGuide.Back] },
  {
    name: '占领1座神坛',
    counts: DEED.altar,
    target: 1,
    by: [TaskGuide.MiniMap, TaskGuide.MiniMap_stfb, TaskGuide.Back],
  },
  { name: '祈祷1次', counts: DEED.prayer, target: 1, by: [TaskGuide.AltrInfo, TaskGuide.Back] },
  { name: '消耗50点行动值', counts: DEED.effort, target: 50, by: [TaskGuide.Xdz, TaskGuide.Xdz_close] },
  { name: '占领5块土地', counts: DEED.land, target: 5, by: [TaskGuide.ZhiNan, TaskGuide.Back] },
  { name: '祈祷2次', counts: DEED.prayer, target: 2, by: [TaskGuide.AltrInfo, TaskGuide.Back] },
  { name: '占领8块土地', counts: DEED.land, target: 8, by: [TaskGuide.ZhiNan, TaskGuide.Back] },
  {
    name: '查看小地图',
    counts: DEED.view,
    target: 1,
    by: [TaskGuide.MiniMap, TaskGuide.MiniMap_stfb, TaskGuide.Back],
  },
  { name: '消耗100点行动值', counts: DEED.effort, target: 100, by: [TaskGuide.Xdz, TaskGuide.Xdz_close] },
  { name: '占领10块土地', counts: DEED.land, target: 10, by: [TaskGuide.ZhiNan, TaskGuide.Back] },
  { name: '查看赛季任务', counts: DEED.view, target: 1, by: [TaskGuide.SaiJi, TaskGuide.Back] },
  {
    name: '查看排行榜',
    counts: DEED.view,
    target: 1,
    by: [TaskGuide.PaiHang, TaskGuide.PaiHang_page_2, TaskGuide.PaiHang_page_4, TaskGuide.Back],
  },
  { name: '占领2座神坛', counts: DEED.altar, target: 2, by: [TaskGuide.ShengWei, TaskGuide.Back] },
  {
    name: '查看神域活动',
    counts: DEED.view,
    target: 1,
    by: [TaskGuide.HuoDong, TaskGuide.HuoDong_time, TaskGuide.Close],
  },
  {
    name: '参观神域殿堂',
    counts: DEED.view,
    target: 1,
    by: [TaskGuide.DianTang, TaskGuide.DianTang_qw, TaskGuide.DianTang_qw_qd],
  },
];
/**
 * Buttons without an entry here, such as Xdz_close or Close, get the general '点击这里' in
 * Cfg_SY_GuideLink.
 */
const HINTS: Partial<Record<TaskGuide, string>> = {
  [TaskGuide.Back]: '看完后点这里返回',
  [TaskGuide.ZhiNan]: '指南里写着如何占领土地',
  [TaskGuide.AltrInfo]: '这里可以查看你的神坛',
  [TaskGuide.Xdz]: '在这里补充行动值',
  [TaskGuide.MiniMap]: '打开小地图，纵观全局',
  [TaskGuide.MiniMap_stfb]: '各阵营的神坛一目了然',
  [TaskGuide.SaiJi]: '完成赛季任务，赢取大奖',
  [TaskGuide.PaiHang]: '看看谁是神域最强者',
  [TaskGuide.ShengWei]: '提升神位，可占领更多神坛',
  [TaskGuide.HuoDong]: '神域大战在这里开启',
  [TaskGuide.HuoDong_time]: '记住开启时间，准时参战',
  [TaskGuide.DianTang]: '历届强者都留名于此',
};
/**
 * Leaves room for 99 steps in a task: step 3 of task 12 is 1203. Steps count from 1, and 0 stays
 * free to mean that no step follows.
 */
const stepOf = (task: number, step: number) => 100 * task + step;

/**
 * Position gives the Id, and Param repeats it, which tells apart the tasks that share DEED.view.
 * Hand is 0 for the first three tasks and 1 from the fourth. The essence rises by 10 with each
 * task, from 30 to 170 for the fifteenth.
 */
export const Cfg_SY_LinkTask: Sample<'Cfg_SY_LinkTask_Data'> = MAIN_TASKS.map(({ name, counts, target, by }, at) => ({
  Id: at + 1,
  Name: name,
  TargetCount: target,
  CounterType: counts,
  Param: `[${at + 1}]`,
  Hand: Number(at > 2),
  ClientFuncId: by ? stepOf(at + 1, 1) : 0,
  Prize: `${essence}:${30 + 10 * at}|${smallOrder}:1`,
}));
/**
 * Chains a task's buttons in order. Task 2 has three, so its rows are 201, 202 and 203, each
 * naming the next, and 203 ends the chain with 0. A task without buttons adds no rows, and its
 * ClientFuncId is 0.
 */
export const Cfg_SY_GuideLink: Sample<'Cfg_SY_GuideLink_Data'> = MAIN_TASKS.flatMap(({ by = [] }, at) =>
  by.map((ButtonID, step) => ({
    Id: stepOf(at + 1, step + 1),
    ButtonID,
    TaskId: at + 1,
    TipsContent: HINTS[ButtonID] ?? '点击这里',
    NextID: step + 1 < by.length ? stepOf(at + 1, step + 2) : 0,
    // Whoever does not follow is left in peace.
    Time: 20,
  })),
);

const LEVELS = 20;
const PASS_GOODS = 123_001;
const FINE_MOUNT = 108_085;
/**
 * Level 7 gives 2 small orders, level 10 gives 2 chests and level 20 the mount with 4 chests. The
 * top level has to be asked for first: 20 is also a multiple of 5 and would otherwise get its
 * chests alone.
 */
const goldPrizes = range(LEVELS).map((level) => {
  const order = `${smallOrder}:${1 + Math.floor(level / 5)}`;
  if (level === LEVELS) return `${FINE_MOUNT}:1|${chest}:${level / 5}`;
  return level % 5 ? order : `${chest}:${level / 5}`;
});

/**
 * Adds up the gold prizes by item: 40 small orders, 10 chests and one mount. Whole-number keys of
 * an object are listed in ascending order, so the preview is sorted by item number and not by
 * level.
 */
const allGold: Record<number, number> = {};
for (const { id, num } of goldPrizes.flatMap((prize) => String2Items(prize))) allGold[id] = (allGold[id] ?? 0) + num;

export const Cfg_SY_ActPassCheck: Sample<'Cfg_SY_ActPassCheck'> = [
  {
    GoodsId: PASS_GOODS,
    Loop: LEVELS,
    MaxLevel: 50,
    ShowItem: FINE_MOUNT,
    LevelExp: 100,
    ShowReward: Items2String(Object.entries(allGold).map(([id, num]) => ({ id: Number(id), num }))),
    LevelPrice: '1:30',
  },
];
export const Cfg_ChargeMall: Sample<'Cfg_ChargeMall_D'> = [forMoney(PASS_GOODS, '神域战令', 68, '')];
/**
 * Prize1 is filled on odd levels only: level 7 has 140 essence, level 8 an empty text. Big marks
 * every fifth level. Levels count from 1 and goldPrizes from 0, hence the subtraction.
 */
export const Cfg_SY_PassCheckLevel: Sample<'Cfg_SY_PassCheckLevel'> = range(LEVELS).map((Level) => ({
  Level,
  Exp: 100 * Level,
  Big: Number(Level % 5 === 0),
  Prize1: Level % 2 ? `${essence}:${20 * Level}` : '',
  Prize2: goldPrizes[Level - 1],
}));

const PASS_TASKS = [
  { Type: 1, TypeName: '开疆拓土', words: '占领{}块土地', CounterType: DEED.land, targets: [5, 15, 30] },
  { Type: 2, TypeName: '虔心祈祷', words: '祈祷{}次', CounterType: DEED.prayer, targets: [1, 3, 6] },
  { Type: 3, TypeName: '勤勉不辍', words: '消耗{}点行动值', CounterType: DEED.effort, targets: [50, 150, 400] },
  { Type: 42, TypeName: '全民福利', words: '进入神域{}次', CounterType: DEED.entry, targets: [1, 3, 5] },
];
/**
 * The second task of type 42 is 4202. Exp is 60, 100 and 140 along the targets. Type 42 carries a
 * Prize of its own and no TaskLock; in the other types TaskLock is 1 for the third target and 0
 * before it. The declared type names only the two fields that all readers can count on.
 */
export const Cfg_SY_PassCheckTask: { Id: number; Type: number }[] = PASS_TASKS.flatMap(
  ({ Type, TypeName, words, CounterType, targets }) =>
    targets.map((TargetCount, at) => ({
      Id: 100 * Type + at + 1,
      Type,
      TypeName,
      CounterType,
      TargetCount,
      Exp: 60 + 40 * at,
      Name: words.replace('{}', String(TargetCount)),
      ClientFuncId: DomainFn.domain,
      ...(Type === 42 ? { Prize: `${essence}:${50 + 50 * at}|${smallOrder}:1` } : { TaskLock: Number(at === 2) }),
    })),
);
