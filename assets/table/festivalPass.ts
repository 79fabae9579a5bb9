/** The festival pass in its two editions. */
import type { Sample } from '#m/cfg/tables/index';
import { PassTasks } from '#s/m/newAct/fsPass/kinds';
import { CURRENCY } from '#s/m/shop/ids';
import { StageFn } from '#s/m/stage/ids';
import { CounterType } from '#s/m/task/TaskType';
import { leadsTo } from './activity';
import { ITEM } from './items';

const edition = (first: number) => ({ window: first, page: first + 1, tasks: first + 2 });
export const FESTIVAL_PASS = { season: edition(122_600), stage: edition(122_603) };
const PAGES = [FESTIVAL_PASS.season.page, FESTIVAL_PASS.stage.page];
const ROBE = 108_062;
const WINGS = 108_102;
const GRAND = [ROBE, WINGS];
const PRICES = [98, 198];
/** The stage treasure's page counts down to the end of its activity, so one stage fills all of that. */
const SEASON_DAYS = [15, 30];
const TOP = 30;
const LOOP = 31;
export const PASS_RULES = 122_600;

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: PASS_RULES,
    MSG: '1.完成任务、领取每日经验宝箱可获得经验，经验满后自动升级。\n2.部分等级有免费奖励，激活后每级均可领取进阶奖励，已达成的等级可立即补领。\n3.达到最高等级后，每获得一定经验可再次领取循环奖励。\n4.赛季结束后等级与任务重置，未领取的奖励通过邮件发放。',
  },
];

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  leadsTo(PAGES[0], '封神金令', PAGES[0]),
  leadsTo(PAGES[1], '荣耀宝藏', PAGES[1]),
];

export const Cfg_ActPassCheck: Sample<'Cfg_ActPassCheck'> = PAGES.map((ActId, at) => ({
  ActId,
  GoodsId: ActId,
  SessionInternal: SEASON_DAYS[at],
  BuyMax: TOP,
  LevelPrice: `${CURRENCY.jade}:50`,
  BoxExp: 60,
}));

/** Orders are placed under the page's own id. */
export const Cfg_ChargeMall: Sample<'Cfg_ChargeMall_D'> = PAGES.map((GoodsId, at) => ({
  GoodsId,
  MallType: 119,
  Money: PRICES[at] * 100,
  GoodsTitle: ['激活封神金令', '激活荣耀宝藏'][at],
}));

const FREE = [ITEM.silver, ITEM.pills, ITEM.peach, ITEM.talisman];
const PAID = [ITEM.jade, ITEM.forgeStone, ITEM.pearl, ITEM.purplePill, ITEM.goldPill];
const BIG = [ITEM.goldChest, ITEM.phoenixFeather, ITEM.trueFire, ITEM.lotus];
const AMOUNT: Partial<Record<number, number>> = { [ITEM.silver]: 5000, [ITEM.jade]: 30, [ITEM.forgeStone]: 10 };
const some = (item: number, times = 1) => `${item}:${(AMOUNT[item] ?? 1) * times}`;

/** Every second level has a free prize, and every fifth a big one. */
function level(ActId: number, Level: number) {
  const isBig = Level % 5 === 0 && Level <= TOP;
  const big = BIG[(Level / 5) % BIG.length];
  const free = isBig ? some(ITEM.jadeChest) : Level % 2 ? '' : some(FREE[(Level / 2) % FREE.length], 2);
  const paid = isBig ? `${big}:2|${some(ITEM.jade, 2)}` : some(PAID[Level % PAID.length], 2);
  const grand = `${GRAND[PAGES.indexOf(ActId)]}:1|${ITEM.lotus}:2`;
  return {
    ActId,
    Group: 1,
    Level,
    Exp: 100 + 10 * Math.min(Level, TOP),
    ShowBigPrize: Number(isBig),
    Prize1: Level === LOOP ? some(ITEM.silver, 2) : free,
    Prize2: Level === LOOP ? some(ITEM.jade) : Level === TOP ? grand : paid,
  };
}

export const Cfg_ActPassCheckLevel: Sample<'Cfg_ActPassCheckLevel_Data'> = PAGES.flatMap((actId) =>
  Array.from({ length: LOOP }, (_, index) => level(actId, index + 1)),
);

const { Level, StageWins, QuickGains, LoginDays, JadeSpent, FightValue } = CounterType;
type Task = [type: PassTasks, name: string, counter: number, target: number, exp: number, prize?: string, go?: number];
const TASKS: Task[] = [
  [PassTasks.daily, '登录游戏', Level, 1, 40],
  [PassTasks.daily, '闯关获胜1次', StageWins, 1, 60, '', StageFn.stage],
  [PassTasks.daily, '闯关获胜5次', StageWins, 5, 80, '', StageFn.stage],
  [PassTasks.daily, '快速挂机1次', QuickGains, 1, 60, '', StageFn.idle],
  [PassTasks.daily, '消耗100仙玉', JadeSpent, 100, 100],
  [PassTasks.season, '累计登录3天', LoginDays, 3, 200],
  [PassTasks.season, '累计闯关获胜30次', StageWins, 30, 300, '', StageFn.stage],
  [PassTasks.season, '累计消耗1000仙玉', JadeSpent, 1000, 400],
  [PassTasks.everybody, '战力达到5000', FightValue, 5000, 50, `${ITEM.jade}:30|${ITEM.pills}:2`],
  [PassTasks.everybody, '累计闯关获胜10次', StageWins, 10, 50, `${ITEM.goldChest}:1|${ITEM.peach}:2`, StageFn.stage],
  [PassTasks.everybody, '累计登录2天', LoginDays, 2, 50, `${ITEM.silver}:20000|${ITEM.talisman}:5`],
  [PassTasks.everybody, '累计登录5天', LoginDays, 5, 50, `${ITEM.jadeChest}:1|${ITEM.jade}:50`],
  [PassTasks.everybody, '累计登录7天', LoginDays, 7, 50, `${ITEM.trueFire}:1|${ITEM.jade}:100`],
  [PassTasks.everybody, '累计消耗500仙玉', JadeSpent, 500, 50, `${ITEM.pearl}:2|${ITEM.goldPill}:1`],
];

export const Cfg_ActPassCheckTask: Sample<'Cfg_ActPassCheckTask_Data'> = PAGES.flatMap((ActId, edition) =>
  TASKS.map(([Type, Name, CounterType, TargetCount, Exp, Prize = '', ClientFuncId = 0], index) => ({
    Id: 122_600 + 50 * edition + index,
    ActId,
    Type,
    Name,
    CounterType,
    TargetCount,
    Exp,
    Prize,
    ClientFuncId,
    Param: TargetCount,
  })),
);
