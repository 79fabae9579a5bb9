/** The demon gate. */
import { WASTE } from '#look/maps/landmarks.list';
import { BATTLE_TYPE, MONSTER_TYPE as UNIT } from '#m/cfg/battleKinds';
import { MapType } from '#m/cfg/mapKinds';
import type { Sample } from '#m/cfg/tables/index';
import { TimeActId } from '#s/m/actNte/kinds';
import {
  ERROR_ID_BOXMAX,
  ERROR_ID_NOT_MONSTER,
  GATE_FN,
  GATE_MAP,
  MONSTER_TYPE,
  REWARD_TYPE,
  SETTING,
} from '#s/m/sect/yjym/YMConfig';
import { bossMap } from './boss';
import { ITEM } from './items';
import { fn, goods, settings } from './rows';

const FIRST = 117_100;

/** On Thursday: the starts of the four stages, and the end. */
export const GATE_HOURS = ['20:00', '20:10', '20:18', '20:23', '20:25'];
/** Gold, silver, bronze. */
export const KEYS = [FIRST, FIRST + 1, FIRST + 2];
export const KEY_MAXIMA = [2, 4, 8];
/** For every key there can be. The automatic opening takes what is near, and with fewer would leave the better keys unused. */
const MOST_CHESTS = KEY_MAXIMA.reduce((sum, most) => sum + most);
export const GATE_TAG = { noKey: FIRST, busy: FIRST + 1, cooling: FIRST + 2, fighting: FIRST + 3 };

const { XG, JYG, QMC, TZS, YW, JBX, YBX, TBX } = MONSTER_TYPE;
const { T1, T2, T3, T4, T5, T6 } = REWARD_TYPE;

const monsterId = (model: number) => FIRST * 10 + model;

/** Model, name, kind, reward, figure, height. The last two digits number the models of a kind. */
const UNITS = [
  [101, '幽影小妖', XG, T1, 2005, 110],
  [102, '赤目小妖', XG, T1, 2009, 110],
  [201, '精英妖将', JYG, T2, 2103, 185],
  [301, '驱魔草', QMC, T3, 6104, 70],
  [401, '天罡石', TZS, T4, 6105, 60],
  [501, '赤焰妖王', YW, T5, 2102, 190],
  [502, '玄冰妖王', YW, T5, 2107, 190],
  [503, '噬魂妖王', YW, T5, 2111, 190],
  [601, '金宝箱', JBX, T6, 6103, 70],
  [701, '银宝箱', YBX, T6, 6102, 60],
  [801, '铜宝箱', TBX, T6, 6101, 55],
] as const;

/** At half his health a king cannot be hurt for a while. */
export const SHIELD = [50, 15];

export const Cfg_YJYM_Monster = UNITS.map(([Id, , MonsterType, RewardType]) => ({
  Id,
  MonsterId: monsterId(Id),
  MonsterType,
  RewardType,
  SuperShield: MonsterType === YW ? JSON.stringify(SHIELD) : '',
}));

export const Cfg_Monster: Sample<'Cfg_Monster_Data'> = UNITS.map(([model, Name, kind, , AnimId, Hight]) => ({
  MonsterId: monsterId(model),
  Name,
  AnimId,
  Hight,
  ShowName: 1,
  UnitType: kind === XG || kind === JYG || kind === YW ? UNIT.Monster : UNIT.Goods,
}));

/** The last lies in sight of the entrance. */
export const GATE_CELLS = [...WASTE.fields, [WASTE.start[0] + 6, WASTE.start[1] - 2]];
const cells = JSON.stringify(GATE_CELLS);

export const Cfg_YJYM: Sample<'Cfg_YJYM_Data'> = [
  { Id: SETTING.map, IntValue: GATE_MAP },
  { Id: SETTING.firstCells, StringValue: cells },
  { Id: SETTING.firstUnits, IntValue: 15 },
  { Id: SETTING.moreFirstUnits, IntValue: 10 },
  { Id: SETTING.mostChests, IntValue: MOST_CHESTS },
  { Id: SETTING.chestCells, StringValue: cells },
  { Id: SETTING.campNames, StringValue: '青龙|白虎|玄武|朱雀' },
  { Id: SETTING.stageNames, StringValue: '荡妖|伐王|夺宝' },
  { Id: SETTING.keyItems, StringValue: KEYS.join('|') },
  { Id: SETTING.keyMaxima, StringValue: KEY_MAXIMA.join('|') },
  { Id: SETTING.clearCost, StringValue: `${ITEM.ingot}:10` },
  { Id: SETTING.herbSeconds, IntValue: 2 },
  { Id: SETTING.stoneSeconds, IntValue: 3 },
  { Id: SETTING.chestSeconds, IntValue: 3 },
];

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [fn(GATE_FN, '异界妖门', 50)];

export const Cfg_Item: Sample<'Cfg_Item_Data'> = ['金钥匙', '银钥匙', '铜钥匙'].map((name, at) => ({
  ...goods(KEYS[at], name, KEYS[at], 5 - at, `异界妖门夺宝阶段，可开启一个${'金银铜'[at]}宝箱。`),
  FromID: String(FIRST),
}));
export const Cfg_ItemSource: Sample<'Cfg_ItemSource_Data'> = [{ Id: FIRST, Desc: '异界妖门', FuncId: GATE_FN }];

export const Cfg_Map: Sample<'Cfg_Map_Data'> = [
  { ...bossMap(GATE_MAP, '异界妖门', 'waste', MapType.YJYM), MaxPlayerNum: 30 },
];

export const Cfg_FightScene: Sample<'Cfg_FightScene_Data'> = [
  BATTLE_TYPE.YM_XG,
  BATTLE_TYPE.YM_JYG,
  BATTLE_TYPE.YM_BOSS,
].map((kind, at) => ({ Id: FIRST + at, FBType: String(kind), IsBoss: at === 2 ? 1 : 0, FightReportWin: 1 }));

export const Cfg_Config_Sect = settings({
  CrossYJYMGetReward: `${KEYS[0]}:1|${ITEM.trueFire}:1|${ITEM.goldPill}:2|${ITEM.forgeStone}:5|${ITEM.silver}:10000`,
});

export const Cfg_RewardGroup: Sample<'Cfg_RewardGroup'> = [
  { GroupId: FIRST, ServerType: 1, MinDay: 1, MaxDay: 9999, ShowItems: `${KEYS[0]}:1|${ITEM.trueFire}:1` },
];

export const Cfg_Active: Sample<'Cfg_Active_Data'> = [
  {
    ActId: TimeActId.YJ,
    ActType: 1,
    ActName: '异界妖门',
    Priority: 14,
    ClientFuncId: GATE_FN,
    WeekDays: '4',
    ActTime: `${GATE_HOURS[0]}-${GATE_HOURS[3]}`,
    StartTime: GATE_HOURS[0],
    EndTime: GATE_HOURS[3],
    ShowDesc: '四方仙宗共伐妖王，开启宝箱',
    OpenTimeDesc: `周四：${GATE_HOURS[0]}-${GATE_HOURS[3]}`,
    NeedSect: 1,
    NamePic: 'name_demonGate',
    EntranceIcon: 'icon_demonGate',
    AssetId1: 'name_demonGate',
    AssetId2: 'word_begun',
    Prize: FIRST,
    ReadyMin: 15,
    StartDay: 1,
  },
];

export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [
  { Id: ERROR_ID_NOT_MONSTER, MSG: '目标已消失' },
  { Id: ERROR_ID_BOXMAX, MSG: '本次活动开箱次数已达上限' },
  { Id: GATE_TAG.noKey, MSG: '没有相应的宝箱钥匙' },
  { Id: GATE_TAG.busy, MSG: '请稍候再试' },
  { Id: GATE_TAG.cooling, MSG: '挑战过于频繁，请稍候尝试' },
  { Id: GATE_TAG.fighting, MSG: '战斗中，请稍候' },
];

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: 20_185,
    MSG: [
      '每周四20:00开启，所有玩家分属青龙、白虎、玄武、朱雀四队。',
      '荡妖：击败小怪与精英怪，采集驱魔草与天罡石，为本队赢得积分，并获得宝箱钥匙。',
      '伐王：妖王现世。先破护盾，再伤其身；妖王半血时会进入无敌状态。',
      `夺宝：持钥匙开启对应的宝箱，每场最多开启${MOST_CHESTS}个。`,
      '各类奖励均有次数上限，未使用的钥匙可留待下次。',
    ]
      .map((line, at) => `${at + 1}.${line}`)
      .join('\n'),
  },
  { Id: 20_188, MSG: '采集驱魔草成功' },
  { Id: 20_189, MSG: '采集天罡石成功' },
  { Id: 20_190, MSG: '本次活动开箱次数已达上限' },
  { Id: 20_195, MSG: '正在采集中，请稍候' },
  { Id: 20_196, MSG: '正在开启宝箱，请稍候' },
  { Id: 20_203, MSG: '异界妖门尚未开启' },
];
