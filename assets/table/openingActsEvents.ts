/** The extra drops, the first events after a merger, the opening gift and the search for immortals. */
import type { Sample } from '#m/cfg/tables/index';
import { BossCounter, BossFn } from '#s/m/boss/ids';
import { DungeonCounter, DungeonFn } from '#s/m/fuBen/ids';
import { FUNCTION } from '#s/m/main/functionIds';
import { StageFn } from '#s/m/stage/ids';
import { CounterType } from '#s/m/task/TaskType';
import { actGoods, paidGoods } from './actGoods';
import { leadsTo } from './activity';
import { ITEM } from './items';
import { prizeAt, steps } from './openingActs';
import { forMoney } from './privilegeCard';
import { goods, settings } from './rows';

/**
 * `theme` has to keep the ids after it clear of tasks made by `steps`: its own run from 1220430 to
 * 1220454, past the usual ten and into the ranges of 122044 and 122045.
 */
export const EVENTS = { extraDrop: 122_040, merged: 122_041, openingGift: 122_042, theme: 122_043 };
const { jade, ingot, silver } = ITEM;

/**
 * The order sets the drop ids, from 122000 up. The items are also named in the handwritten
 * `AddDesc` below, so a changed item needs a changed text.
 */
const PLAYS: [functionId: number, name: string, icon: string, counter: number, item: number][] = [
  [StageFn.stage, '挑战关卡', 'stage', CounterType.StageWins, ITEM.pearl],
  [StageFn.idle, '快速挂机', 'idle', CounterType.QuickGains, ITEM.goldPill],
  [BossFn.home, '首领之家', 'boss', BossCounter.home, ITEM.phoenixFeather],
  [DungeonFn.material, '材料副本', 'secret', DungeonCounter.materialRuns, ITEM.forgeStone],
];
/** The plays that bring extra drops while the activity runs, and what each brings. */
export const DROPS = PLAYS.map(([FuncId, name, icon, counter, item], at) => ({
  Id: 122_000 + at,
  AnimId: `i/com/fn/${icon}`,
  FuncId,
  name,
  counter,
  item,
}));
const DROP_RULES = 20_362;

/**
 * Only what describes the play goes into the table; `counter` and `item` stay behind in `DROPS`.
 */
export const Cfg_ExtraDrop: Sample<'Cfg_ExtraDrop'> = DROPS.map(({ Id, AnimId, FuncId, name }) => ({
  Id,
  AnimId,
  FuncId,
  Name: name,
  IsUse: 1,
}));
export const Cfg_ActExtraDrop: Sample<'Cfg_ActExtraDrop'> = [
  {
    Id: EVENTS.extraDrop,
    DropId: DROPS.map(({ Id }) => Id).join('|'),
    AddDesc:
      '活动期间，闯关获胜必掉夜明珠，快速挂机必得九转金丹，击败首领必得凤凰翎，通关材料副本必得强化石。多打多得，上不封顶！',
  },
];

// The opening gift

export const Cfg_ActShop = actGoods(EVENTS.openingGift, 122_110, [
  { name: '聚灵礼包', yuan: 6, limit: 1, items: `${jade}:120|${ITEM.pills}:10|${silver}:50000` },
  { name: '炼器礼包', yuan: 30, limit: 1, items: `${jade}:600|${ITEM.forgeStone}:50|${ingot}:1000` },
  { name: '飞升礼包', yuan: 98, limit: 1, items: `${jade}:1960|${ITEM.lotus}:2|${ITEM.goldPill}:5` },
]).map((row, at) => {
  // Picked by the gift's place, so a fourth gift needs a fourth name here or its `Params` would
  // read "undefined".
  const name = ['spirit', 'forge', 'ascend'][at];
  return { ...row, Params: `${name}|${name}-box` };
});

// The search for immortals

export const THEME_GOODS = { full: 122_120, cheap: 122_121 };
/**
 * One number used as item id, source id and function id. The token's `FromID` leads to its row in
 * `Cfg_ItemSource`, whose `FuncId` leads to the row in `Cfg_Client_Func` that opens the theme
 * activity.
 */
export const SEEKER_TOKEN = 122_000;
/**
 * Read by both `Cfg_ActTheme3Cfg` and `Cfg_ChargeMall`, so that the price shown and the price
 * charged agree. The jade given is ten times the price, 680 or 300, while both offers bring 20
 * tokens.
 */
const PRICES = { full: 68, cheap: 30 };

export const Cfg_ItemSource: Sample<'Cfg_ItemSource_Data'> = [
  { Id: SEEKER_TOKEN, Desc: '千里寻仙', FuncId: SEEKER_TOKEN },
];
export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [leadsTo(SEEKER_TOKEN, '千里寻仙', EVENTS.theme)];
export const Cfg_Item: Sample<'Cfg_Item_Data'> = [
  {
    ...goods(SEEKER_TOKEN, '仙踪令', SEEKER_TOKEN, 4, '循着足迹，可直接完成一个寻仙任务。'),
    FromID: String(SEEKER_TOKEN),
  },
];
export const Cfg_ActTheme3Cfg: Sample<'Cfg_ActTheme3Cfg'> = [
  {
    ActId: EVENTS.theme,
    UnlockCost: PRICES.full,
    DiscounUnlockCost: PRICES.cheap,
    UnlockGoodsId: THEME_GOODS.full,
    DiscountUnlockGoodsId: THEME_GOODS.cheap,
    TaskPoint: 10,
    PointItem: SEEKER_TOKEN,
  },
];
export const Cfg_ActCfg = settings({ ActTheme3NewVersionSwitch: 1, ActTheme3DiscountTimes: 3 });
export const Cfg_ChargeMall: Sample<'Cfg_ChargeMall_D'> = [
  ...paidGoods(Cfg_ActShop),
  forMoney(THEME_GOODS.full, '千里寻仙', PRICES.full, `${jade}:${10 * PRICES.full}|${SEEKER_TOKEN}:20`),
  forMoney(THEME_GOODS.cheap, '千里寻仙·特惠', PRICES.cheap, `${jade}:${10 * PRICES.cheap}|${SEEKER_TOKEN}:20`),
];

/** Without a function to go to, a task can only be finished by play or by tokens. */
const WAYS: [counter: number, name: string, functionId: number, scale: number][] = [
  [CounterType.StageWins, '闯关获胜{0}次', StageFn.stage, 2],
  [CounterType.QuickGains, '快速挂机{0}次', 0, 1],
  [CounterType.JadeSpent, '消耗{0}仙玉', FUNCTION.shop, 100],
  [CounterType.LoginDays, '累计登录{0}天', 0, 1],
];
/**
 * Counts finished tasks of the search, and lies well above the `single` tiers of `OpeningCounter`,
 * which start at 122010.
 */
export const THEME_COUNTER = 122_050;
/**
 * The sixteen group tasks take offsets 0 to 15, so the prizes for finishing them start clear of
 * those, at 20.
 */
const FIRST_PRIZE = 20;

/**
 * Each task is made by a call to `steps` with a single target, then given a new id, as every such
 * call would number its task 0. Group 3 of the jade task asks for 100 * 3 = 300 jade and has
 * offset 4 * 2 + 2 = 10. The 4 in the id is the length of `WAYS`, and the last targets of 16 are
 * four groups of four: a fifth way would need both changed, or ids would repeat.
 */
export const THEME_TASKS = [
  ...[1, 2, 3, 4].flatMap((group) =>
    WAYS.map(([counter, name, functionId, scale], at) => ({
      ...steps(EVENTS.theme, counter, name, [[scale * group, `${prizeAt(at)}|${SEEKER_TOKEN}:2`]], functionId)[0],
      Id: 10 * EVENTS.theme + 4 * (group - 1) + at,
      AnimId: String(group),
    })),
  ),
  ...[4, 8, 12, 16].map((count, at) => ({
    ...steps(EVENTS.theme, THEME_COUNTER, '完成{0}个寻仙任务', [[count, prizeAt(at + 2, 100)]])[0],
    Id: 10 * EVENTS.theme + FIRST_PRIZE + at,
    AnimId: '5',
  })),
  {
    ...steps(EVENTS.theme, THEME_COUNTER, '完成全部寻仙任务', [
      [16, `${ITEM.lotus}:5|${ITEM.trueFire}:5|${jade}:2000`],
    ])[0],
    Id: 10 * EVENTS.theme + FIRST_PRIZE + 4,
    AnimId: '6',
  },
];

/**
 * The rules are found by `DROP_RULES`, and the line breaks in the text part its three points.
 */
export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: DROP_RULES,
    MSG: '1.活动期间参与指定玩法，即可获得额外掉落。\n2.额外掉落直接放入背包，不占原有奖励。\n3.活动结束后额外掉落停止。',
  },
];
