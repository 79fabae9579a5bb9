/*
 * Sets up a festival and two smaller activities from shared pages, with the tasks written out here
 * and no state of its own. Progress is read from the task list through `tasksIn`, which serves
 * both the contest score and the lobby's lead-to entrance. That entrance is refreshed at login and
 * after each change, by way of two role attributes.
 */
import { ActFn } from '#s/m/activy/ids';
import { PageKind } from '#s/m/activy/kinds';
import { StageFn } from '#s/m/stage/ids';
import { CounterType, TaskState } from '#s/m/task/TaskType';
import { activity, attrs, feature, GROUP, type Player, setAttrs, taskOf } from '#sandbox/services';
import { AFTER_A_PURCHASE, FEAST, FEAST_CHOICE, LED_TASKS } from '#table/feast';
import { ITEM } from '#table/items';
import { purchasesIn } from './actCommon';

/**
 * With the seven tasks below, a player can reach 70, the same as the value given for the others.
 */
const SCORE_PER_TASK = 10;
const WEEKLY = { functionId: ActFn.activities, container: GROUP.festival, repeats: 7, until: '7 23:59:59' };

/**
 * A ClientFuncId of 0 stands for a task that names no function to go to.
 */
const task = (Id: number, Name: string, CounterType: number, Target: number, Prize: string, ClientFuncId = 0) => ({
  Id,
  Name,
  CounterType,
  Target,
  Prize,
  ClientFuncId,
});
/**
 * Puts the count into both the name and the target, so the two can't differ. The daily list calls
 * it with ids from 119_010 on: its third entry, five wins, becomes 119_012.
 */
const wins = (Id: number, times: number, prize: string) =>
  task(Id, `闯关获胜${times}次`, CounterType.StageWins, times, prize, StageFn.stage);

const tasks = activity({
  ActId: FEAST.tasks,
  Type: PageKind.tasks,
  Name: '仙缘任务',
  ...WEEKLY,
  tasks: [
    task(119_000, '参与仙缘盛典', CounterType.Level, 1, `${ITEM.goldChest}:1|${ITEM.talisman}:10`),
    task(119_001, '战力达到5000', CounterType.FightValue, 5000, `-${FEAST_CHOICE}:1|${ITEM.talisman}:10`),
    wins(119_002, 3, `${ITEM.gift}:1|${ITEM.peach}:2|${ITEM.talisman}:5`),
    wins(119_003, 10, `${ITEM.ingot}:300|${ITEM.jadeChest}:1|${ITEM.talisman}:10`),
    task(119_004, '快速挂机2次', CounterType.QuickGains, 2, `${ITEM.pills}:3|${ITEM.talisman}:5`, StageFn.idle),
    task(119_005, '累计登录3天', CounterType.LoginDays, 3, `${ITEM.jade}:50|${ITEM.talisman}:10`),
    task(119_006, '消耗200仙玉', CounterType.JadeSpent, 200, `${ITEM.pearl}:2|${ITEM.talisman}:20`, ActFn.feastGifts),
  ],
  contest: (player) => ({ own: SCORE_PER_TASK * tasksIn(player, TaskState.Claimed).length, others: 70 }),
  notice: { IconPath: 'feast', PicPath: 'feast1|feast2|feast3', TitlePath: 'feast' },
});

/**
 * Gives the ids of the tasks in exactly that state, so a claimed task no longer counts as done.
 * Without a task list the result is empty.
 */
function tasksIn(player: Player, state: TaskState): number[] {
  const list = tasks.taskList;
  return (list?.rows(player) ?? []).filter((row) => list && taskOf(player, list, row).S === state).map(({ Id }) => Id);
}

/** The lobby's lead-to entrance follows two of the tasks. */
function tellLeads(player: Player): void {
  // Joins the ids with a bar, in the order of the rows. No match gives an empty text.
  const led = (state: TaskState) =>
    tasksIn(player, state)
      .filter((id) => LED_TASKS.includes(id))
      .join('|');
  const LeadGet = led(TaskState.Claimed);
  const LeadCanGet = led(TaskState.Done);
  const known = attrs(player);
  // An attribute that was never set compares as empty text. Nothing is written while both lists
  // stay the same, which matters because this runs after each change.
  if (LeadGet !== (known.LeadGet ?? '') || LeadCanGet !== (known.LeadCanGet ?? ''))
    setAttrs(player, { LeadGet, LeadCanGet });
}

/** A weekly festival and two small activities, made of the shared pages alone. */
export default feature({
  client: 's/com/actCom',
  activities: [
    tasks,
    activity({ ActId: FEAST.gifts, Type: PageKind.gifts, Name: '仙缘礼包', ...WEEKLY }),
    activity({ ActId: FEAST.shop, Type: PageKind.shop, Name: '仙缘兑换', ...WEEKLY }),
    activity({ ActId: FEAST.jump, Type: PageKind.jump, Name: '降妖除魔', ...WEEKLY }),
    activity({
      ActId: FEAST.daily,
      Type: PageKind.tasks,
      Name: '每日闯关',
      container: GROUP.more,
      daily: true,
      functionId: ActFn.activities,
      tasks: [1, 3, 5, 10, 20].map((times, at) =>
        wins(119_010 + at, times, `${ITEM.silver}:${2000 * times}|${ITEM.talisman}:${at + 1}`),
      ),
    }),
    activity({
      ActId: FEAST.noon,
      Type: PageKind.gifts,
      Name: '午间秒杀',
      container: GROUP.more,
      functionId: ActFn.activities,
      from: '11:00',
      until: '14:00',
      repeats: 1,
    }),
  ],
  onLogin: tellLeads,
  afterChange: tellLeads,
  goodsConditions: { [AFTER_A_PURCHASE]: (player) => purchasesIn(player, FEAST.gifts) >= 3 },
});
