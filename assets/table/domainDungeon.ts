/** The domain's two dungeons: their sites, their bosses, and what can be won there. */
import { SITES } from '#look/maps/landmarks.list';
import type { Sample } from '#m/cfg/tables/index';
import { DUNGEON_TAG } from '#s/m/newAct/shenYu/dungeon/ids';
import { FBGridType, SYACT_TYPE } from '#s/m/newAct/shenYu/dungeon/kinds';
import { DOMAIN_ITEM } from '#s/m/newAct/shenYu/ids';
import { FbRankType, SYConfig } from '#s/m/newAct/shenYu/SYConfig';
import { SYFB_TYPE, SYStage } from '#s/m/newAct/shenYu/stages';
import { CCType } from '#s/m/newCht/kinds';

const { essence, merit, smallOrder, greatOrder, chest } = DOMAIN_ITEM;
const CELL = 32;

/** Site 101 is the outer dungeon's first, 201 the inner one's. */
export const siteId = (stage: SYStage, at: number) => 100 * stage + at + 1;

const BOSSES = [
  ...[2101, 2106, 2108].map((figure, at) => ({ stage: SYStage.WY, figure, at })),
  ...[2102, 2105, 2109].map((figure, at) => ({ stage: SYStage.NY, figure, at })),
].map((boss) => ({ ...boss, id: 124_100 + 10 * boss.stage + boss.at }));
/** Each boss asks for another kind of strength. */
const CONTESTS = [FbRankType.TotalHurt, FbRankType.OneHurt, FbRankType.HurtTimes];
const RAGE_AFTER = 90;

const TO_A_SITE = 4;
const TO_THE_BOSS = 6;
const LAST = SITES.cells.length - 1;

/**
 * Where people stand, in cells from a site's middle: `[y, x...]`. A name takes four cells by two, so these never overlap.
 * The gap at (0, 2), or below the boss at (0, 3), is the player's own.
 */
const STANDS = [
  [-4, -2, 2],
  [-2, -4, 4],
  [0, -6, -2, 2, 6],
  [2, -4, 4],
  [4, -2, 2],
];
/** The boss's guests stand below it and at its sides. */
const LAIR_STANDS = [
  [-1, -5, 5],
  [1, -7, -3, 3, 7],
  [3, -5, 5],
  [5, -6, -2, 2, 6],
];
const placesAt = ([x, y]: readonly number[], rows: readonly number[][]) =>
  rows.flatMap(([down, ...across]) => across.map((right) => [x + right, y + down]));

/** Signs stand beside the road, where it leaves the site. */
function signTo(from: number, to: number) {
  const a = SITES.cells[from];
  const b = SITES.cells[to];
  const length = Math.hypot(b[0] - a[0], b[1] - a[1]);
  return a.map((value, axis) => Math.round(CELL * (value + (7 * (b[axis] - value)) / length)));
}

export const Cfg_GodActivity: Sample<'Cfg_GodActivity_Data'> = [SYStage.WY, SYStage.NY].flatMap((stage) =>
  SITES.cells.map((cell, at) => {
    const isLair = at === LAST;
    const neighbours = SITES.roads.flatMap(([a, b]) => (a === at ? b : b === at ? a : []));
    return {
      ID: siteId(stage, at),
      Belong: stage,
      Radius: SITES.radius,
      Fight: Number(at > 0),
      AreaType: isLair ? FBGridType.Boss : at ? FBGridType.Field : FBGridType.Start,
      Coordinate: JSON.stringify([cell]),
      MaxPlayer: JSON.stringify(placesAt(cell, isLair ? LAIR_STANDS : STANDS)),
      Adjoin: JSON.stringify(neighbours.map((to) => [siteId(stage, to), 1, to === LAST ? TO_THE_BOSS : TO_A_SITE])),
      Guide: JSON.stringify(neighbours.map((to) => [siteId(stage, to), ...signTo(at, to)])),
      Bosses: isLair
        ? JSON.stringify(
            BOSSES.filter((boss) => boss.stage === stage).map(({ id, at }) => [id, RAGE_AFTER, 100, CONTESTS[at]]),
          )
        : '[]',
    };
  }),
);

export const Cfg_Refresh: Sample<'Cfg_Refresh_Data'> = BOSSES.map(({ id, figure, stage, at }) => ({
  Id: id,
  MonsterIds: `${figure}`,
  AttrId_Boss: 124_100 + stage,
  MonsterLevel: at + 1,
}));
export const Cfg_Attr_Monster = BOSSES.map(({ stage, at }) => {
  const size = 40_000 * stage * (at + 1);
  return {
    Id: 124_100 + stage,
    Level: at + 1,
    Attr_1: 300 * size,
    Attr_2: size,
    Attr_3: size / 2,
    FightValue: 12 * size,
  };
});

/** The people who talk on the maps: `[figure, cell, place, seconds, lines]`. */
const TALKERS = [
  { Id: SYConfig.key1001, figure: 6008, lines: ['守住关隘，方能入主内域！', '诸位道友，随我冲锋！'] },
  { Id: SYConfig.key1002, figure: 6006, lines: ['天宫之巅，舍我其谁！', '今日定要分出胜负！'] },
];
export const Cfg_GodAttribute: Sample<'Cfg_GodAttribute_Data'> = TALKERS.map(({ Id, figure, lines }) => ({
  Id,
  StringValue: JSON.stringify([[figure, [SITES.cells[0][0] + 6, SITES.cells[0][1] + 4], 0, 8, lines]]),
}));

/** The first three places have prizes of their own. */
const PLACES = ['[1,0]', '[2,0]', '[3,0]', '[4,10]', '[11,20]'];
const SIDES = PLACES.slice(0, 3).concat('[4,0]');
const prizeOf = (kind: SYACT_TYPE, at: number) => 12_400 + 10 * kind + at;
const RANKINGS = [
  { kind: SYACT_TYPE.GQ_SIDE, places: SIDES, worth: 1 },
  { kind: SYACT_TYPE.TG_SIDE, places: SIDES, worth: 2 },
  { kind: SYACT_TYPE.GQ_SELF, places: PLACES, worth: 2 },
  { kind: SYACT_TYPE.TG_SELF, places: PLACES, worth: 3 },
];
export const Cfg_GodTGRankPrize = RANKINGS.flatMap(({ kind, places }) =>
  places.map((Rank, at) => ({ Id: prizeOf(kind, at), Event: kind, Rank, FuirstRewards: prizeOf(kind, at) })),
);
export const Cfg_SY_RewardGroup: Sample<'Cfg_SY_RewardGroup_Data'> = RANKINGS.flatMap(({ kind, places, worth }) =>
  places.map((_, at) => ({
    Id: prizeOf(kind, at),
    GroupId: prizeOf(kind, at),
    MinTimes: 1,
    MaxTimes: 9999,
    MaxPlay: 9999,
    ShowItems: `${essence}:${worth * (600 - 100 * at)}|${merit}:${worth * (500 - 80 * at)}|${chest}:${Math.max(1, worth + 2 - at)}`,
  })),
);

/** What counts towards an achievement. */
export enum DungeonDeed {
  bossHits = 1,
  victories,
  score,
  damage,
}
const ACHIEVEMENTS: [counts: DungeonDeed, title: string, targets: number[], prize: number][] = [
  [DungeonDeed.bossHits, '攻击首领%s次', [1, 10, 50], smallOrder],
  [DungeonDeed.victories, '击败%s名敌人', [1, 5, 15], essence],
  [DungeonDeed.score, '累计获得%s积分', [50, 300, 1000], greatOrder],
];
export const Cfg_GodActivityAch: Sample<'Cfg_GodActivityAch_Data'> = [SYFB_TYPE.GQ, SYFB_TYPE.TG].flatMap((Type) =>
  ACHIEVEMENTS.flatMap(([CounterType, Title, targets, prize], row) =>
    targets.map((TargetCount, at) => ({
      Id: 100 * Type + 10 * row + at + 1,
      Type,
      CounterType,
      Title,
      TargetCount,
      Prize: `${prize}:${(prize === essence ? 50 : 1) * Type * (at + 1)}|${merit}:${50 * Type * (at + 1)}`,
    })),
  ),
);

const RANGE = { Range_Client: `${CCType.CCT_SY_Sys}` };
export const Cfg_Notice: Sample<'Cfg_Notice_Data'> = [
  { Id: SYConfig.GQBOSS_NOTICE_ID, ...RANGE, Msg: '{0}.{1}对关隘首领贡献最大，首领已被击败！' },
  { Id: SYConfig.TGBOSS_NOTICE_ID, ...RANGE, Msg: '{0}对天宫首领贡献最大，首领已被击败！' },
];

const says = (Id: number, MSG: string) => ({ Id, MSG });
export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [
  says(DUNGEON_TAG.closed, '活动未开启'),
  says(DUNGEON_TAG.notBordering, '只能前往相邻的据点'),
  says(DUNGEON_TAG.coolingDown, '操作太快，请稍候'),
  says(DUNGEON_TAG.refilling, '补充兵力中'),
  says(DUNGEON_TAG.preparing, '准备期间不可操作'),
  says(DUNGEON_TAG.targetGone, '对方已离开据点'),
  says(DUNGEON_TAG.nothingToClaim, '没有可领取的奖励'),
];

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  says(
    20_145,
    '1.外域第四天20:00开启，前10分钟为准备时间。\n2.点击相邻的据点即可前往，在据点上可与其他仙宗交战，兵力耗尽后将返回起点补充兵力。\n3.到达首领所在的据点即可攻击首领，每个首领按不同的方式对仙宗进行排名。\n4.首领狂暴时会将据点上的所有人击退。',
  ),
  says(
    20_146,
    '1.内域第六天20:00开启，前10分钟为准备时间，四大阵营均可进入。\n2.点击相邻的据点即可前往，在据点上可与其他阵营交战，兵力耗尽后将返回起点补充兵力。\n3.到达首领所在的据点即可攻击首领，每个首领按不同的方式对阵营进行排名。\n4.首领狂暴时会将据点上的所有人击退。',
  ),
];
