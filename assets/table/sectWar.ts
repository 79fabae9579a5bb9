/** The sect war. */
import { ACTION_RES_TYPE } from '#m/cfg/actorKinds';
import { MONSTER_TYPE } from '#m/cfg/battleKinds';
import type { Sample } from '#m/cfg/tables/index';
import { OwnExit } from '#s/com/SceQut';
import { SectFn } from '#s/m/sect/ids';
import { SECTMonIID, WAR_MAP, WAR_RULES } from '#s/m/sect/sctWar/ids';
import { bossMap } from './boss';
import { ITEM } from './items';
import { fn, settings } from './rows';

const FIRST = 117_000;

export const WAR_TAG = {
  notAtWar: FIRST,
  running: FIRST + 1,
  notRanked: FIRST + 2,
  gone: FIRST + 3,
  fighting: FIRST + 4,
};
/** On Friday: declared, the starts of the three layers, the end. */
export const WAR_HOURS = ['09:00', '20:30', '20:45', '21:00', '21:15'];

export const Cfg_RewardGroup: Sample<'Cfg_RewardGroup'> = [];

function purse(worth: number, rarity: number): number {
  const GroupId = FIRST + Cfg_RewardGroup.length;
  const ShowItems = `${ITEM.ingot}:${50 * worth}|${rarity}:${worth}|${ITEM.silver}:${10_000 * worth}`;
  Cfg_RewardGroup.push({ GroupId, ServerType: 1, MinDay: 1, MaxDay: 9999, ShowItems });
  return GroupId;
}

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [fn(SectFn.war, '仙宗战', 50)];

export const Cfg_SectWarLayer = ['外城', '内城', '仙都'].map((Name, at) => ({
  Id: at + 1,
  Name,
  StartTime: WAR_HOURS[at + 1],
  EndTime: WAR_HOURS[at + 2],
  CountDown: 10,
  ScoreMax: 500 * (at + 1),
  WarriorMax: 200 * (at + 1),
  AutoPrize: `${ITEM.ingot}:${5 * (at + 1)}`,
  AutoScoreTime: 30,
  Desc: `周五${WAR_HOURS[at + 1]}开战，率先取得${500 * (at + 1)}积分或攻破敌方水晶的仙宗占领${Name}。`,
  WinPrize: purse(3 * (at + 1), [ITEM.jadeChest, ITEM.goldChest, ITEM.trueFire][at]),
}));
/** Of the sects that fought for a city in vain, by layer. */
export const CONSOLATIONS = Cfg_SectWarLayer.map(({ Id }) => purse(Id, ITEM.woodChest));

export const Cfg_SectWarMap = ['青岚城', '赤霞城', '玄水城', '白云城', '紫阳城', '沧溟城', '昆仑仙都'].map(
  (Name, at) => ({
    Id: at + 1,
    Name,
    Layer: [1, 1, 1, 1, 2, 2, 3][at],
    MapId: WAR_MAP,
  }),
);

export const Cfg_SectWarBuff: Sample<'Cfg_SectWarBuff'> = [
  { Id: 1, Icon: 1, Quality: 4, Name: '战神庇佑', Tips: '占领战争雕像，全宗攻击提高5%' },
  { Id: 2, Icon: 13, Quality: 5, Name: '破阵之势', Tips: '击破敌方守护神兽，全宗攻击再提高5%' },
  { Id: 3, Icon: 14, Quality: 6, Name: '直捣黄龙', Tips: '击碎敌方宗主雕像，全宗攻击再提高5%' },
];

export const Cfg_SWScorePrize = [50, 150, 300, 600].map((Score, at) => ({
  Score,
  Prize: `${ITEM.ingot}:${20 * (at + 1)}|${ITEM.silver}:${5000 * (at + 1)}`,
}));
export const Cfg_SWRankPrize = [
  [1, 1, 6],
  [2, 3, 4],
  [4, 10, 2],
  [11, 50, 1],
].map(([RankMin, RankMax, worth]) => ({
  RankMin,
  RankMax,
  Prize1: purse(worth, ITEM.purplePill),
  Prize2: purse(worth, ITEM.goldPill),
  Prize3: purse(worth, ITEM.trueFire),
}));

export const Cfg_Config_SectWar = settings({
  SWDeclareTime: `周五${WAR_HOURS[0]}公布对阵`,
  SWActiveTime: `周五${WAR_HOURS[1]}-${WAR_HOURS[4]}`,
  SWFightCleanCDCost: `${ITEM.ingot}:20`,
  SWFightNearDis: 1200,
  SWWarriorSubDsc: '先夺战争雕像，再破敌阵！',
  SWWarriorDsc: '击败敌人即可重创雕像，伤害最高的仙宗占领雕像。',
  SWWarriorDscSS: '神兽倒下后，敌方宗主雕像现身。',
  SWWarriorDscDX: '雕像碎裂后，敌方水晶现身。',
  SWWarriorDscJJ: '击碎敌方水晶，立即赢得本城！',
});

const unit = (MonsterId: number, Name: string, AnimId: number, Hight: number) => ({
  MonsterId,
  Name,
  AnimId,
  UnitType: MONSTER_TYPE.Monster,
  ShowName: 1,
  Hight,
});
const thing = (id: number, name: string, look: number, height: number) => ({
  ...unit(id, name, look, height),
  ResType: ACTION_RES_TYPE.NPC,
});

export const Cfg_Monster: Sample<'Cfg_Monster_Data'> = [
  { ...unit(SECTMonIID.CtyCY, '灵矿', 6105, 60), UnitType: MONSTER_TYPE.Goods, CollectTimes: 2000 },
  unit(SECTMonIID.Monster, '守城傀儡', 2012, 130),
  thing(SECTMonIID.ZSDX, '战争雕像', 6107, 175),
  unit(SECTMonIID.ZMSS, '守护神兽', 2115, 190),
  thing(SECTMonIID.ZZDX, '宗主雕像', 6107, 175),
  thing(SECTMonIID.NNSJ, '仙宗水晶', 6106, 95),
];

export const Cfg_Map: Sample<'Cfg_Map_Data'> = [
  { ...bossMap(WAR_MAP, '仙宗战场', 'warField', OwnExit.SectWar), IsCross: 1 },
];

export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [
  { Id: WAR_TAG.notAtWar, MSG: '你的仙宗没有参与这座城池的争夺' },
  { Id: WAR_TAG.running, MSG: '本层争夺尚未结束' },
  { Id: WAR_TAG.notRanked, MSG: '没有可领取的奖励' },
  { Id: WAR_TAG.gone, MSG: '目标已消失' },
  { Id: WAR_TAG.fighting, MSG: '正在战斗中，无法退出场景' },
];

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: WAR_RULES,
    MSG: [
      '周五依次争夺外城、内城、仙都，对阵由天道排定，每层两宗争夺一城。',
      '采集灵矿、击败守城傀儡与敌方弟子都可获得积分。',
      '击败敌方弟子即可重创战争雕像。雕像归造成伤害最高的仙宗所有，全宗获得增益。',
      '雕像易主后守护神兽现身，依次击破敌方神兽、宗主雕像与水晶即可直接获胜。',
      '率先达到积分上限，或时间结束时积分领先的仙宗占领城池。',
      '挑战玩家后有10秒冷却，可花费元宝清除。',
      '城池奖励在本页领取，积分排名奖励在“积分奖励”中领取。',
    ]
      .map((line, at) => `${at + 1}.${line}`)
      .join('\n'),
  },
];
