import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import type { Sample } from '#m/cfg/tables/index';
import { ItemType } from '#s/m/bag/itemKinds';
import { LobbySlot } from '#s/m/main/functionIds';
import { MARRY_RULES, MarryFn, WedItem, WedSkill } from '#s/m/marry/ids';
import { CURRENCY } from '#s/m/shop/ids';
import { TaskType } from '#s/m/task/TaskType';
import { ITEM } from './items';
import { BOSS_IDS } from './monsters';
import { fn, goods, range, setOf, settings } from './rows';
import { alsoQuick, MALL, shelf } from './shelves';

export const WED_ITEM = {
  flower: 113_300,
  ringStone: 113_301,
  ringBook: 113_302,
  timber: 113_303,
  plan: 113_304,
  thread: 113_305,
  tokenBook: 113_306,
  /** The first of five, each. */
  ring: 113_310,
  token: 113_320,
};
export const WED_TAG = {
  single: 113_300,
  bound: 113_301,
  gone: 113_302,
  unmet: 113_303,
  offline: 113_304,
  waiting: 113_305,
  badVow: 113_306,
  noRecord: 113_307,
};
/** What the couple's tasks count. */
export const WED_DEED = {
  flowers: 113_300,
  ringStones: 113_301,
  runs: 113_302,
  jade: 113_303,
  charges: 113_304,
  ringLevel: 113_305,
  roomLevel: 113_306,
  tokenGears: 113_307,
};

const SETS = 11_330_000;
const SKILLS = 113_300;
const RECHARGE = 405;
const INTIMACY_TOP = 30;
const RING_CAP = 50;
const GM_TOP = 5;
const CAP_PER_GM = 10;
const ROOM_TOP = 40;
const TOKEN_TOP = 20;
const TOKEN_GEARS = 5;
const TOKEN_SKILL_TOP = 5;
const STAGES = 20;

const sets: ReturnType<typeof setOf>[] = [];
/** The id of a new set of this size. */
function newSet(size: number, shares?: readonly number[]): number {
  sets.push(setOf(SETS + sets.length, size, shares));
  return SETS + sets.length - 1;
}

const KINDS = [
  ['生命', [10, 0, 0]],
  ['攻击', [0, 1, 0]],
  ['防御', [0, 0, 1]],
] as const;

export const Cfg_Config_Wedding = settings({
  RingBLMax: String(RING_CAP),
  MarryTimes: 2,
  ReliveMin: 3,
  ReliveMax: 15,
  RelivePay: `${ITEM.ingot}:999`,
  InsTimes: 2,
  BetrothalGift: [520, 1314, 3344].map((count) => `${ITEM.ingot}:${count}`).join('|'),
  VowsMin: 1,
  VowsMax: 20,
  VowsVip: 11,
});

export const Cfg_WeddingItem: Sample<'Cfg_WeddingItem_Data'> = [
  { Kind: WedItem.ring, ItemId: WED_ITEM.ringStone, Exp: 10 },
  { Kind: WedItem.token, ItemId: WED_ITEM.thread, Exp: 10 },
  { Kind: WedItem.intimacy, ItemId: WED_ITEM.flower, Exp: 10 },
];

export const Cfg_WeddingVows = [
  '愿得一人心，白首不相离',
  '山有木兮木有枝，心悦君兮君不知',
  '执子之手，与子偕老',
  '金风玉露一相逢，便胜却人间无数',
  '只羡鸳鸯不羡仙',
  '三千大道，愿与一人同行',
  '身无彩凤双飞翼，心有灵犀一点通',
].map((Vows, at) => ({ Id: at + 1, Vows }));

export const Cfg_Intimacy_LevelUp = range(INTIMACY_TOP + 1, 0).map((Level) => ({
  Level,
  Exp: 50 + 25 * Level,
  AttrId: Level && newSet(15 * Level),
  Prize:
    Level % 3 === 2 ? `${WED_ITEM.ringStone}:${5 * Level}|${WED_ITEM.timber}:${Level}|${ITEM.ingot}:${50 * Level}` : '',
}));

const RINGS = ['青玉缘戒', '碧海缘戒', '紫霞缘戒', '金凤缘戒', '永恒缘戒'];
export const Cfg_WeddingRingGear = RINGS.map((_, at) => ({
  Level: at + 1,
  ItemId: WED_ITEM.ring + at,
  AttrId: newSet(80 * 2 ** at),
  AnimId: `ring${at + 1}`,
  GmExp: 10 * 3 ** at,
}));

export const Cfg_WeddingRingLevel = range(RING_CAP + GM_TOP * CAP_PER_GM).map((Level) => ({
  Level,
  Exp: 15 * Level + 10,
  Num: Math.ceil(Level / 10),
  AttrId: newSet(12 * Level),
}));

export const Cfg_WeddingRingGMLevel = range(GM_TOP).map((Level) => ({
  Level,
  Exp: 20 * Level ** 2,
  AttrId: newSet(100 * Level),
  LevelAdd: CAP_PER_GM * Level,
}));

export const Cfg_WeddingRingSkill = [
  '相濡以沫',
  '同心断金',
  '风雨同舟',
  '比翼双飞',
  '海誓山盟',
  '心有灵犀',
  '情比金坚',
  '三生三世',
].map((Name, at) => {
  const [what, shares] = KINDS[[0, 1, 2, 1][at % 4]];
  const isCommon = at < 4;
  return {
    Id: SKILLS + at,
    Name,
    Icon: String(SKILLS + at),
    Desc: `角色${what}增加{0}`,
    Max_Level: 10,
    Type: isCommon ? WedSkill.common : WedSkill.exclusive,
    SkillIncId: newSet(20 + 10 * at, shares),
    Unlock: isCommon ? `1:${[1, 10, 20, 40][at]}` : `2:${at - 2}`,
  };
});

export const Cfg_RingSkillLevel = range(5).map((step) => ({
  Min_Level: 2 * step - 1,
  Max_Level: 2 * step,
  Item_Id: `${WED_ITEM.ringBook}:${2 * step}`,
}));

export const Cfg_WeddingRoomGear = ['竹篱小舍', '听雨别院', '栖凤朱楼', '云上仙宫'].map((Name, at) => ({
  Id: at + 1,
  Name,
  AnimId: `room${at + 1}`,
  ItemID: WED_ITEM.plan,
  Num: 2 * at + 1,
  AttrId: newSet(60 * 2.5 ** at),
}));

export const Cfg_WeddingRoomLevel = range(ROOM_TOP).map((Id) => ({
  Id,
  Item: String(WED_ITEM.timber),
  Num: 2 * Id,
  AttrId: newSet(14 * Id),
}));

export const Cfg_WeddingToken = ['同心佩', '相思扇', '合欢铃', '鸳鸯镜', '并蒂莲'].map((Name, at) => ({
  Id: at + 1,
  Name,
  Icon: `token${at + 1}`,
  UnlockItem: WED_ITEM.token + at,
}));

export const Cfg_WeddingTokenLevel = Cfg_WeddingToken.flatMap(({ Id }) =>
  range(TOKEN_TOP).map((Level) => ({
    Id,
    Level,
    Exp: 20 * Level,
    ItemId: WED_ITEM.thread,
    ItemNum: 2,
    AttrId: newSet((6 + 2 * Id) * Level),
  })),
);

export const Cfg_WeddingTokenGear = Cfg_WeddingToken.flatMap(({ Id, UnlockItem }) =>
  range(TOKEN_GEARS).map((Gear) => ({
    Id,
    Gear,
    ItemId: UnlockItem,
    AttrId: newSet((30 + 15 * Id) * Gear),
    BuffLevel: Gear,
    BuffEffect: 1000 * Gear,
    BuffName: '情投意合',
    Desc: `信物升阶属性提升${10 * Gear}%`,
  })),
);

export const Cfg_WeddingTokenSkill = Cfg_WeddingToken.flatMap(({ Id }) =>
  ['长相守', '长相思', '长相护'].flatMap((Name, at) =>
    range(TOKEN_SKILL_TOP).map((level) => ({
      Id,
      SkillId: at + 1,
      Name,
      Icon: String(SKILLS + 10 + at),
      Gear: level === 1 ? at + 1 : 0,
      ItemId: WED_ITEM.tokenBook,
      ItemNum: 2 * (level - 1),
      AttrId: newSet((15 + 5 * Id) * level, KINDS[at][1]),
    })),
  ),
);

export const Cfg_WeddingInstance = range(STAGES).map((Id) => ({
  Id,
  MonsterId: BOSS_IDS[Id % BOSS_IDS.length],
  Prize: `${WED_ITEM.ringStone}:${2 * Id}|${WED_ITEM.flower}:${Id}|${WED_ITEM.thread}:${Id}`,
}));

export const Cfg_WeddingInsJump = [
  { Round: 2, Jump: 4 },
  { Round: 4, Jump: 2 },
];

export const Cfg_FightScene: Sample<'Cfg_FightScene_Data'> = [
  { Id: 113_300, FBType: `${BATTLE_TYPE.Marry_FB}`, IsBoss: 1, FightReportWin: 6, FightReportFail: 11 },
];

const task = (Name: string, CounterType: number, Param: number, Cmd: number, Prize: string, chest: number) => ({
  Name,
  CounterType,
  Param,
  TargetCount: Param,
  Cmd,
  Prize,
  ItemId: 201 + chest,
});

export const Cfg_WeddingDayTask = [
  task('互赠相思花', WED_DEED.flowers, 10, MarryFn.marry, `${WED_ITEM.timber}:10|${ITEM.ingot}:50`, 0),
  task('以同心石温养缘戒', WED_DEED.ringStones, 10, MarryFn.ring, `${WED_ITEM.flower}:5|${WED_ITEM.ringBook}:1`, 0),
  task('携手挑战仙缘副本', WED_DEED.runs, 2, MarryFn.instance, `${WED_ITEM.thread}:10|${WED_ITEM.tokenBook}:1`, 1),
  task('两人共消费仙玉', WED_DEED.jade, 200, 400, `${WED_ITEM.ringStone}:20|${WED_ITEM.flower}:10`, 1),
  task('两人各充值一次', WED_DEED.charges, 2, RECHARGE, `${WED_ITEM.token}:1|${WED_ITEM.plan}:1`, 2),
].map((row, at) => ({ ...row, Id: at + 1, Type: TaskType.TaskType_WeddingDay }));

export const Cfg_WeddingOneTask = (
  [
    ['两人缘戒等级之和', WED_DEED.ringLevel, [6, 30, 80], MarryFn.ring, WED_ITEM.ringBook],
    ['两人房屋等级之和', WED_DEED.roomLevel, [6, 20, 60], MarryFn.house, WED_ITEM.plan],
    ['两人信物阶数之和', WED_DEED.tokenGears, [2, 10, 30], MarryFn.token, WED_ITEM.tokenBook],
    ['累计互赠相思花', WED_DEED.flowers, [100, 500, 2000], MarryFn.marry, WED_ITEM.token + 1],
  ] as const
).flatMap(([name, deed, targets, fn, prize], Chain) =>
  targets.map((target, step) => ({
    ...task(`${name}达到${target}`, deed, target, fn, `${prize}:${step + 1}|${ITEM.ingot}:${200 * (step + 1)}`, step),
    Id: 101 + 10 * Chain + step,
    Type: TaskType.TaskType_WeddingOnce,
    Chain,
  })),
);

export const Cfg_Attribute = sets;

const own = (id: number, name: string, quality: number, words: string) => goods(id, name, id, quality, words);
/** What the couple wins day by day names that way before the mall. */
const won = (by: MarryFn, ...item: Parameters<typeof own>) => ({
  ...own(...item),
  FromID: `${by}|${own(...item).FromID}`,
});
const priced = [
  [won(MarryFn.instance, WED_ITEM.flower, '相思花', 3, '赠予伴侣，可提升亲密度。'), 2],
  [won(MarryFn.instance, WED_ITEM.ringStone, '同心石', 3, '提升缘戒等级时所需。'), 2],
  [won(MarryFn.tasks, WED_ITEM.ringBook, '缘戒心经', 4, '激活与提升缘戒技能时所需。'), 12],
  [won(MarryFn.tasks, WED_ITEM.timber, '连理木', 3, '提升房屋等级时所需。'), 2],
  [own(WED_ITEM.plan, '营造图', 5, '房屋升阶时所需。'), 120],
  [won(MarryFn.instance, WED_ITEM.thread, '姻缘线', 3, '提升信物等级时所需。'), 2],
  [won(MarryFn.tasks, WED_ITEM.tokenBook, '锦书', 4, '提升信物技能时所需。'), 12],
  ...Cfg_WeddingToken.map(
    ({ Id, Name, UnlockItem }) =>
      [own(UnlockItem, Name, 3 + Math.floor(Id / 2), `可激活信物【${Name}】，或为它升阶。`), 80 * Id] as const,
  ),
  ...RINGS.map((name, at) => {
    const ring = own(WED_ITEM.ring + at, name, 2 + at, '求缘的信证。多余的缘戒可用于缘戒共鸣。');
    return [{ ...ring, Type: ItemType.Ring, IsPlie: 0 }, 104 * 3 ** at] as const;
  }),
] as const;

export const Cfg_Item: Sample<'Cfg_Item_Data'> = priced.map(([item]) => item);

export const Cfg_Guide: Sample<'Cfg_Guide_Data'> = [
  { FuncId: MarryFn.marry, Level: 43, Pos: LobbySlot.more, Tips: '寻觅仙缘，结伴同修' },
];

export const Cfg_ItemSource: Sample<'Cfg_ItemSource_Data'> = [
  { Id: MarryFn.instance, Desc: '仙缘副本', FuncId: MarryFn.instance },
  { Id: MarryFn.tasks, Desc: '仙缘任务', FuncId: MarryFn.tasks },
];

const materialShelf = shelf(
  MALL.materials,
  CURRENCY.jade,
  priced.map(([{ Id }, price]) => ({ item: Id, price })),
);

export const Cfg_ShopCity = [...materialShelf, ...alsoQuick(materialShelf)];

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  fn(MarryFn.entrance, '仙缘', 40),
  fn(MarryFn.marry, '仙缘', 40),
  fn(MarryFn.ring, '缘戒', 40),
  fn(MarryFn.ringSkills, '缘戒技能', 40),
  fn(MarryFn.tasks, '仙缘任务', 40),
  fn(MarryFn.instance, '仙缘副本', 40),
  fn(MarryFn.house, '房屋', 40),
  fn(MarryFn.token, '信物', 45),
  fn(MarryFn.tokenGrades, '信物升阶', 45),
];

export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [
  { Id: WED_TAG.single, MSG: '结缘后开启' },
  { Id: WED_TAG.bound, MSG: '您已结缘' },
  { Id: WED_TAG.gone, MSG: '这份求缘已失效' },
  { Id: WED_TAG.unmet, MSG: '条件尚未满足' },
  { Id: WED_TAG.offline, MSG: '伴侣不在线' },
  { Id: WED_TAG.waiting, MSG: '正在等待对方答复' },
  { Id: WED_TAG.badVow, MSG: '祈缘誓言不合要求' },
  { Id: WED_TAG.noRecord, MSG: '通关任意一关后可一键扫荡' },
];

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = Object.entries({
  [MARRY_RULES.instance]:
    '1.邀请在线的伴侣携手闯关，直到战败或全部通关。\n2.按本次通过的最高关卡发放奖励；速胜可以跳关。\n3.一键扫荡按历史最高关卡发放奖励，同样消耗一次挑战次数。',
  [MARRY_RULES.tokenLevel]: '1.消耗信物道具可激活信物。\n2.消耗姻缘线可提升信物等级，所有信物的属性同时生效。',
  [MARRY_RULES.tokenGrade]:
    '1.消耗同名信物可升阶，并解锁升阶技能。\n2.双方的同一信物都达到指定阶数后，可提升【情投意合】。',
}).map(([Id, MSG]) => ({ Id: Number(Id), MSG }));
