/** The exploration of the inner domain: its bosses, soul wells and finds, their rewards and its ten levels. */
import type { Sample } from '#m/cfg/tables/index';
import { DOMAIN_ITEM, DomainFn } from '#s/m/newAct/shenYu/ids';
import { SearchPartnerType, SearchTaskType } from '#s/m/newAct/shenYu/SYConfig';
import { SEARCH_RULES, SEARCH_TAG, SearchSetting } from '#s/m/newAct/shenYu/search/kinds';
import { fn, range } from './rows';

const { essence, merit, smallOrder, greatOrder, chest } = DOMAIN_ITEM;
const P = SearchPartnerType;

/** The hours in which sites are on the map. */
export const SEARCH_HOURS = { from: 10, again: 16, until: 22 };

/**
 * First numbers of the reward groups. A level, task or place, counted from 1, is added to its
 * base: level 10 has 124_210 and place 4 has 124_234, while the seal uses 124_240 itself. A block
 * that grows must not run into the next, or two rewards would share a group; level 21 would land
 * on 124_221, which is task 1.
 */
const LEVEL_REWARDS = 124_200;
const TASK_REWARDS = 124_220;
const RANK_REWARDS = 124_230;
const SEAL_REWARD = 124_240;

const number = (Id: SearchSetting, IntValue: number) => ({ Id, IntValue });
/**
 * A row carries either IntValue or StringValue. The value of sealReward is itself the number of a
 * group, whose row closes Cfg_SY_RewardGroup below.
 */
export const Cfg_SYExplore: Sample<'Cfg_SYExplore'> = [
  number(SearchSetting.fightTime, 3600),
  { Id: SearchSetting.figures, StringValue: '[[1,1],[2,3],[3,5]]' },
  number(SearchSetting.sealsOfOne, 2),
  number(SearchSetting.sealReward, SEAL_REWARD),
  number(SearchSetting.lockTime, 2),
  number(SearchSetting.collectTime, 8),
  number(SearchSetting.fightPause, 10),
  number(SearchSetting.places, 5),
  number(SearchSetting.showsGo, 1),
];

/** Level 1 is where everybody begins. */
export const Cfg_SYExploreLv: Sample<'Cfg_SYExploreLv'> = range(10).map((ID) => ({
  ID,
  ExploreExp: ID === 1 ? 0 : 50 * ID * (ID - 1),
  RewardGroupID: LEVEL_REWARDS + ID,
}));

/**
 * The position gives a boss its Id, from 1, both in the boss rows and in the co-operation rows, so
 * moving an entry renumbers it in both. The first entry also lends its figure to the boss task.
 */
const BOSSES = [
  { name: '噬魂魔蛟', figure: 2105, health: 6000 },
  { name: '赤焰妖凰', figure: 2104, health: 9000 },
  { name: '镇海玄龟', figure: 2107, health: 12_000 },
];
export const Cfg_SYExploreBOSS: Sample<'Cfg_SYExploreBOSS'> = BOSSES.map(({ name, figure, health }, at) => ({
  Id: at + 1,
  BossName: name,
  AnimId: figure,
  BossHP: health,
  BossModelY: 0,
}));

/**
 * The bands widen fourfold while Dmg grows by 20: step 1 is [10,40] with 20, step 2 is [40,160]
 * with 40, and step 8 is [163840,655360] with 160. Neighbours share a bound, and values under 10
 * fall in no band.
 */
export const Cfg_SYExploreBOSSBat: Sample<'Cfg_SYExploreBOSSBat'> = range(8).map((step) => ({
  CombatNumSection: JSON.stringify([10 * 4 ** (step - 1), 10 * 4 ** step]),
  Dmg: 20 * step,
}));

/** Each level asks for more, and names the partners whom it favours. */
const CO_OPERATION = [
  { wanted: [[P.Pet, -1, 1]], favoured: [[P.Pet], [P.Hero, 1, 2, 3]], gain: 5 },
  {
    gain: 10,
    wanted: [
      [P.Pet, -1, 2],
      [P.Hero, -1, 1],
    ],
    favoured: [[P.Pet], [P.Hero, 1, 2, 3, 4, 5, 6]],
  },
  {
    gain: 20,
    favoured: [],
    wanted: [
      [P.Pet, -1, 2],
      [P.Fairy, -1, 1],
      [P.Hero, -1, 1],
      [P.Warrior, -1, 1],
    ],
  },
];
/**
 * Every boss gets the same three levels, which makes nine rows. An empty list of favoured partners
 * is written as an empty text rather than as '[]'.
 */
export const Cfg_SYExploreBOSSXL: Sample<'Cfg_SYExploreBOSSXL'> = BOSSES.flatMap((_, boss) =>
  CO_OPERATION.map(({ wanted, favoured, gain }, at) => ({
    BossId: boss + 1,
    Level: at + 1,
    XLCondition: JSON.stringify(wanted),
    XLEffValueType: 1,
    XLEffMateType: favoured.length ? JSON.stringify(favoured) : '',
    XLEffValue: gain,
  })),
);

/**
 * The name takes its first character by position, so a fourth partner type needs a fourth
 * character, or its well would be called 'undefined' and the rest.
 */
export const Cfg_SYExploreSoulWell: Sample<'Cfg_SYExploreSoulWell'> = [P.Pet, P.Hero, P.Fairy].map(
  (PartnerType, at) => ({ Id: at + 1, SoulWellName: `${'天地玄'[at]}字灵魂井`, SoulWellNum: 8, PartnerType }),
);

export const Cfg_SYExploreCollection: Sample<'Cfg_SYExploreCollection'> = ['幽蓝灵菇', '星辉晶簇', '上古酒坛'].map(
  (CollectionName, at) => ({ Id: at + 1, CollectionName, Effect: 6341 + at }),
);

const hours = `[${SEARCH_HOURS.from},${SEARCH_HOURS.until}]]`;
/**
 * The Id also picks the reward group. Cfg_SY_RewardGroup has task rows for 1, 2 and 3, so a task
 * with another Id needs a row there too.
 */
const task = (Id: SearchTaskType, TaskName: string, TaskDesc: string, shape: [form: number, id: number]) => ({
  Id,
  TaskName,
  TaskDesc,
  MobShape: JSON.stringify(shape),
  TaskRefreshTime: hours,
  TaskProjectNum: 3,
  RewardNumLimit: 2,
  RewardGroupID: TASK_REWARDS + Id,
});
/**
 * Continues the numbering of the text it is appended to, which has already used {0} to {2}. The
 * collecting task leaves it out and so has three placeholders instead of five.
 */
const joined = '，派出伙伴参与<color={3}>({4}/1)</c>';
export const Cfg_SYExploreTask: Sample<'Cfg_SYExploreTask'> = [
  task(SearchTaskType.Boss, '讨伐妖兽', `全阵营击败妖兽<color={0}>({1}/{2})</c>${joined}`, [1, BOSSES[0].figure]),
  task(SearchTaskType.SoulWell, '封印灵魂井', `全阵营封印灵魂井<color={0}>({1}/{2})</c>${joined}`, [2, 6331]),
  task(SearchTaskType.Collect, '采集奇珍', '采集散落在内域的奇珍<color={0}>({1}/{2})</c>', [2, 6342]),
];

export const Cfg_SYExploreDmgRank: Sample<'Cfg_SYExploreDmgRank'> = range(4).map((Id) => ({
  Id,
  RewardGroupID: RANK_REWARDS + Id,
}));

const always = { MinTimes: 1, MaxTimes: 9999, MinPlay: 0, MaxPlay: 9999 };
const reward = (Id: number, ShowItems: string) => ({ Id, GroupId: Id, ShowItems, ...always });
/**
 * Level 4 gives 200 essence, 120 merit and 4 small orders; from level 5 a chest is added. Places
 * fall by 50, from 200 of both goods for the first to 50 for the fourth, so a fifth place would
 * come out at 0.
 */
export const Cfg_SY_RewardGroup: Sample<'Cfg_SY_RewardGroup_Data'> = [
  ...range(10).map((level) =>
    reward(
      LEVEL_REWARDS + level,
      `${essence}:${50 * level}|${merit}:${30 * level}|${smallOrder}:${level}${level > 4 ? `|${chest}:1` : ''}`,
    ),
  ),
  reward(TASK_REWARDS + 1, `${essence}:120|${merit}:150|${chest}:1|${smallOrder}:2`),
  reward(TASK_REWARDS + 2, `${essence}:100|${merit}:100|${greatOrder}:1|${smallOrder}:1`),
  reward(TASK_REWARDS + 3, `${essence}:80|${merit}:60|${smallOrder}:2`),
  ...range(4).map((place) =>
    reward(RANK_REWARDS + place, `${essence}:${250 - 50 * place}|${merit}:${250 - 50 * place}`),
  ),
  reward(SEAL_REWARD, `${essence}:20|${merit}:10`),
];

/**
 * The hours 10 and 16 are written out in these texts and do not follow SEARCH_HOURS, so a change
 * there has to be repeated here.
 */
export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: SEARCH_RULES.boss,
    MSG: '1.每日10点与16点，妖兽会出现在内域。\n2.派出伙伴布阵讨伐，全阵营合力击败所有妖兽后可领取奖励。\n3.未派出伙伴者无法领取奖励。',
  },
  {
    Id: SEARCH_RULES.lineup,
    MSG: '1.布阵的伙伴会自动讨伐妖兽，同一伙伴只能讨伐一只妖兽。\n2.满足协力条件可提升协力等级，增加总战力。\n3.总战力越高，每次造成的伤害越高。',
  },
  {
    Id: SEARCH_RULES.wells,
    MSG: '1.派出指定类型的伙伴占据封印阵位，可提升封印进度。\n2.每名伙伴每日参与封印可获得一次封印奖励，10点重置。\n3.全部封印完成后，参与者可领取任务奖励。',
  },
  {
    Id: SEARCH_RULES.collect,
    MSG: '1.前往采集点，等待片刻即可获得奇珍。\n2.采集完全部奇珍后可领取任务奖励。',
  },
  {
    Id: SEARCH_RULES.ranks,
    MSG: '1.四大阵营按对妖兽造成的伤害排名。\n2.妖兽被击败后，按阵营名次发放奖励。',
  },
];

export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [
  { Id: SEARCH_TAG.gone, MSG: '目标已消失' },
  { Id: SEARCH_TAG.placed, MSG: '该伙伴已上阵' },
  { Id: SEARCH_TAG.taken, MSG: '该位置已被占据' },
  { Id: SEARCH_TAG.full, MSG: '上阵伙伴已达上限' },
  { Id: SEARCH_TAG.busy, MSG: '采集冷却中，请稍后再来' },
];

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [fn(DomainFn.search, '神域探索', 60)];
