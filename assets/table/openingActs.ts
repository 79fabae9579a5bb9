/** The activities of a server's first days. */
import type { Sample } from '#m/cfg/tables/index';
import { CounterType } from '#s/m/task/TaskType';
import { actGoods, usualPrice } from './actGoods';
import { FAIRY_ITEM } from './fairy';
import { ITEM } from './items';
import { settings } from './rows';
import { titleItem } from './title';

const { jade, ingot, silver } = ITEM;

/**
 * Activity ids. `steps` multiplies them by ten for its task ids, which leaves ten tasks to an
 * activity before the next id's range begins.
 */
export const OPENING = {
  oneRecharge: 122_001,
  dailyRecharge: 122_002,
  loginGift: 122_003,
  fightPower: 122_004,
  /** Pages of the welfare window, between its other activities. */
  levels: 119_403,
  highLevels: 119_404,
  carnival: 122_010,
  milestones: 122_019,
  sevenDays: 122_030,
};
/** By theme of the carnival: itself, its two task lists and its goods. */
export const THEMES = ['初入仙门', '灵宠相伴', '问鼎仙途'].map((name, at) => {
  // Three ids a theme: the first has lists 122020 and 122021 and goods 122022, the third ends at
  // 122028. A fourth would run into `sevenDays` at 122030.
  const first = 122_020 + 3 * at;
  return { name, theme: OPENING.carnival + 1 + at, lists: [first, first + 1], goods: first + 2 };
});
export const DAYS = Array.from({ length: 7 }, (_, at) => OPENING.sevenDays + 1 + at);

/**
 * Counter ids are a separate series from activity ids: 122001 is `vipLevel` here and `oneRecharge`
 * in `OPENING`. `single` stays highest, since its tiers count upwards from it.
 */
export const OpeningCounter = {
  recharged: 122_000,
  vipLevel: 122_001,
  carnivalPoints: 122_002,
  sevenDayTasks: 122_003,
  never: 122_009,
  /** Followed by the place of the tier. */
  single: 122_010,
};
export const SINGLE_RECHARGES = [6, 30, 98, 198, 328, 648];

/** The tasks of one activity. "{0}" in the name is the target. */
export const steps = (
  actId: number,
  CounterType: number,
  name: string,
  targets: [target: number, prize: string][],
  ClientFuncId = 0,
) =>
  targets.map(([Target, Prize], at) => ({
    Id: 10 * actId + at,
    Name: name.replace('{0}', String(Target)),
    CounterType,
    Target,
    Prize,
    ClientFuncId,
  }));

/**
 * `prizeAt` goes round this list, with counts cycling through 2, 3 and 4. Place 0 gives 20 jade, 2
 * pills and 10000 silver; place 7 is back at pills, now 3 of them with 160 jade.
 */
const PRIZES = [ITEM.pills, ITEM.peach, ITEM.pearl, ITEM.purplePill, ITEM.goldPill, ITEM.trueFire, ITEM.lotus];
/** Richer with each step. */
export const prizeAt = (at: number, worth = 20) =>
  `${jade}:${worth * (at + 1)}|${PRIZES[at % PRIZES.length]}:${2 + (at % 3)}|${silver}:${10_000 * (at + 1)}`;

/** For a tap on a theme that has just ended. */
export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [{ Id: 10_135, MSG: '活动暂未开启！' }];

const CARNIVAL_GOODS = 122_100;
/**
 * Matched to `THEMES` by position, so each theme needs its offer here.
 */
const offers = [
  { name: '仙门贺礼', items: `${ITEM.goldChest}:1`, cost: [jade, 36] },
  { name: '灵宠贺礼', items: `${ITEM.phoenixFeather}:5`, cost: [jade, 125] },
  { name: '问鼎贺礼', items: `${ITEM.trueFire}:5`, cost: [jade, 300] },
] as const;
/**
 * The cost is copied because `as const` makes it readonly. `Price` is worked out afterwards from
 * the row's finished `ItemStr`.
 */
export const Cfg_ActShop = THEMES.flatMap(({ goods }, at) =>
  actGoods(goods, CARNIVAL_GOODS + at, [{ ...offers[at], cost: [...offers[at].cost], limit: 1 }]).map((row) => ({
    ...row,
    Price: usualPrice(row.ItemStr),
  })),
);

export const SHOWCASE = { carnival: `${FAIRY_ITEM.firstToken + 3}:1`, sevenDays: `${FAIRY_ITEM.firstToken + 1}:1` };
/**
 * The id `steps` would give the first task of `sevenDays` itself, 1220300. The days' own tasks
 * start at 1220310, so it stays free for the big gift.
 */
export const BIG_GIFT_TASK = 10 * OPENING.sevenDays;

export const Cfg_ActCfg = settings({ OpnAct_Title: titleItem(300_105), SevDay_BigGift: BIG_GIFT_TASK });

/**
 * Names go with ids by position; a list of names that is too short leaves the last activities
 * nameless.
 */
const listed = (ContainerId: number, ids: number[], names: readonly string[]): Sample<'Cfg_Activity_Data'> =>
  ids.map((Id, at) => ({ Id, ContainerId, Name: names[at] }));
export const DAY_NAMES = ['第一天', '第二天', '第三天', '第四天', '第五天', '第六天', '第七天'];

/** The last child of the carnival is its milestones. */
export const Cfg_Activity: Sample<'Cfg_Activity_Data'> = [
  ...listed(
    OPENING.carnival,
    [...THEMES.map(({ theme }) => theme), OPENING.milestones],
    [...THEMES.map(({ name }) => name), '狂欢积分'],
  ),
  ...THEMES.flatMap(({ theme, lists, goods }) =>
    listed(theme, [...lists, goods], ['每日福利', '限时挑战', '超值特惠']),
  ),
  ...listed(OPENING.sevenDays, DAYS, DAY_NAMES),
];

/**
 * Seven steps each, within the ten ids that `steps` allows. The high page triples the jade and
 * adds ingots: level 85 gives 60 jade and 500 ingots, level 120 gives 420 and 3500.
 */
export const LEVEL_PRIZES = {
  low: steps(
    OPENING.levels,
    CounterType.Level,
    '等级达到{0}级',
    [20, 30, 40, 50, 60, 70, 80].map((level, at) => [level, prizeAt(at)]),
  ),
  high: steps(
    OPENING.highLevels,
    CounterType.Level,
    '等级达到{0}级',
    [85, 90, 95, 100, 105, 110, 120].map((level, at) => [level, `${prizeAt(at, 60)}|${ingot}:${500 * (at + 1)}`]),
  ),
};
