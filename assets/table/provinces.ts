/*
 * Builds the config rows for a campaign over nine provinces in three regions, each province fought
 * at one to three stars. Region, stage and task rows are computed from REGIONS, PROVINCES and
 * STARS, so lengthening one of those lists adds rows in several tables at once. Stages name their
 * prizes by the group ids in GROUP, and Cfg_RewardGroup defines rows under the same ids.
 */
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import type { Sample } from '#m/cfg/tables/index';
import { PROVINCES_RULES, ProvincesFn } from '#s/m/kuaFu/zzjz/ids';
import { TaskType } from '#s/m/task/TaskType';
import { HERO_ITEM } from './hero';
import { BOSS_IDS } from './monsters';
import { fn, range } from './rows';

export const PROVINCES_TAG = { resetting: 118_550, noHires: 118_551 };
export const PROVINCES = ['冀州', '兖州', '青州', '徐州', '扬州', '荆州', '豫州', '梁州', '雍州'];

const REGIONS = ['凡界', '灵界', '仙界'];
const STARS = range(3);
const GROUP = { fight: 118_550, help: 118_560, hire: 118_561 };
const { wine, oldWine, divineWine } = HERO_ITEM;

/**
 * TabId counts from 0, so FvTimes runs 1, 3, 9. The first region has no predecessor to clear,
 * hence its empty LockTips.
 */
export const Cfg_PrefectWarTab: Sample<'Cfg_PrefectWarTab'> = REGIONS.map((Name, TabId) => ({
  TabId,
  Name,
  FvTimes: 3 ** TabId,
  LockTips: TabId ? `通关<color=#46ff69>${REGIONS[TabId - 1]}</c>全部九州后解锁` : '',
}));

/**
 * The boss index shifts by four for each star and wraps at twelve: the ninth province at three
 * stars gives (8 + 8) % 12 = 4. Fv grows from 24,000 for the first province at one star to 112,000
 * for the last at three.
 */
export const Cfg_PrefectWarStage: Sample<'Cfg_PrefectWarStage'> = PROVINCES.flatMap((Name, at) =>
  STARS.map((Star) => ({
    CpId: at + 1,
    Star,
    Name,
    BossId: BOSS_IDS[(at + 4 * (Star - 1)) % 12],
    Fv: 2000 * (6 + at) * (1 + Star),
    FightPrize: GROUP.fight + Star,
    HelpPrize: GROUP.help,
    HirePrize: GROUP.hire,
  })),
);

export const Cfg_RewardGroup: Sample<'Cfg_RewardGroup'> = [
  ...STARS.map((star) => ({
    GroupId: GROUP.fight + star,
    ShowItems: `2:${10 * star}|${oldWine}:${star}|3:${8000 * star}`,
  })),
  { GroupId: GROUP.help, ShowItems: `${wine}:1|3:2000` },
  { GroupId: GROUP.hire, ShowItems: '3:3000' },
].map((row) => ({ ...row, ServerType: 1, MinDay: 1, MaxDay: 9999 }));

/**
 * Param is the region's TabId. The step of 3 matches the three chests of a region, so ids run from
 * 118551 to 118559 without a clash. Targets are 9, 18 and 27 stars, the last being three stars in
 * all nine provinces.
 */
export const Cfg_PrefectWarTask: Sample<'Cfg_PrefectWarTask'> = REGIONS.flatMap((name, Param) =>
  STARS.map((n) => ({
    Id: 118_550 + 3 * Param + n,
    Type: TaskType.TaskType_PrefectWar,
    Param,
    TargetCount: n * PROVINCES.length,
    Name: `${name}星级宝箱`,
    Prize: `2:${50 * n * (Param + 1)}|${divineWine}:${n + Param}`,
  })),
);

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [fn(ProvincesFn.war, '征战九州', 75)];

export const Cfg_FightScene: Sample<'Cfg_FightScene_Data'> = [
  { Id: 118_550, FBType: `${BATTLE_TYPE.PrefectWar}`, IsBoss: 1, FightReportWin: 1, FightReportFail: 11 },
];

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: PROVINCES_RULES,
    MSG: '1.最多3人组队依次征战九州，可选择1至3星难度，获胜即得对应星级。\n2.队长每日可雇佣6名玩家助战。\n3.累计星级可开启宝箱，通关全部九州解锁下一界。\n4.每周日22:00停战，周一0:00重置进度与宝箱，已解锁的区域保留。',
  },
];

export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [
  { Id: PROVINCES_TAG.resetting, MSG: '等待重置中' },
  { Id: PROVINCES_TAG.noHires, MSG: '今日雇佣次数已用完' },
];
