import type { Sample } from '#m/cfg/tables/index';
import { FAMILY_RULES, ONLINE_BONUS_RULES, PERCENT_PER_ONLINE } from '#s/m/sect/fam/ids';
import { FamCptFn } from '#s/m/sect/famCpt/ids';
import { PRESTIGE_ITEM } from '#s/m/sect/ids';
import { ITEM } from './items';
import { goods, range, setOf, settings } from './rows';
import { quickShop } from './shelves';

export const FAMILY_ITEM = { timber: 116_050 };
const REFUSALS = {
  noFamily: '请先加入家族',
  inFamily: '已经加入了家族',
  noRight: '你的职位无权这样做',
  badName: '家族名称须为1至6个字',
  lowVip: '您当前VIP等级不满足创建条件!',
  full: '家族人数已满',
  gone: '对方已不在其中',
  renameWait: '改名冷却中',
  deputies: '副族长人数已满',
  headPresent: '族长离线满3天才可弹劾',
  headStays: '族长须先转让或解散家族',
  lowFamily: '家族等级不足',
};
type Refusal = keyof typeof REFUSALS;
export const FAMILY_TAG = Object.fromEntries(Object.keys(REFUSALS).map((name, at) => [name, 116_050 + at])) as Record<
  Refusal,
  number
>;
export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = Object.values(REFUSALS).map((MSG, at) => ({
  Id: FAMILY_TAG.noFamily + at,
  MSG,
}));

const LEVELS = 10;
const FIRST_BONUS = 116_050;
const FIRST_HALO = 116_060;
const FIRST_LIMIT = 116_050;
const SETS = { level: 11_600_100, bonus: 11_600_120 };
const TIMBER = FAMILY_ITEM.timber;

export const ARENA_PRIZE = { win: `${PRESTIGE_ITEM}:20|${TIMBER}:2`, loss: `${PRESTIGE_ITEM}:10|${TIMBER}:1` };

export const Cfg_Config_Family = settings({
  FamilyCreateNameL: '6',
  FamilyCreateVIP: '1',
  FamilyCreateCoin: `${ITEM.jade}:200`,
  FamilyNameCost: `${ITEM.jade}:100`,
  FamilySymbolCost: `${ITEM.ingot}:100`,
  FamilyJJCTimes: '5',
  FamilyJJCEndTime: '7|22|00',
  FamilyWarPast: '1',
  FamilyWin: ARENA_PRIZE.win,
  FamilyLose: ARENA_PRIZE.loss,
});

export const Cfg_Family_Level: Sample<'Cfg_Family_Level_Data'> = range(LEVELS).map((Level) => ({
  Level,
  Exp: 100 * (Level - 1),
  MaxNum: 5 + Level,
  AttrId: SETS.level + Level,
  Prize: `${ITEM.ingot}:${40 * Level}|${PRESTIGE_ITEM}:${20 * Level}|${ITEM.silver}:${8000 * Level}`,
}));

export const Cfg_Family_Symbol: Sample<'Cfg_Family_Symbol_Data'> = range(6, 0).map((at) => ({
  PicPath: `zh_fam_${at}`,
  AniId: 6401,
}));

const DONATIONS = [
  [ITEM.silver, 10_000, 5, 20],
  [ITEM.ingot, 50, 3, 50],
  [ITEM.jade, 20, 3, 100],
  [TIMBER, 1, 0, 10],
];

export const Cfg_Family_Donate: Sample<'Cfg_Family_Donate_Data'> = DONATIONS.map(
  ([ItemId, ItemNum, times, Exp], at) => ({
    Id: at + 1,
    ItemId,
    ItemNum,
    Exp,
    LimitTimesId: times && FIRST_LIMIT + at,
    Prize: `${PRESTIGE_ITEM}:${Exp / 10}`,
    ItemDesc: `${`家族经验与贡献各+${Exp}`.padEnd(13)}仙宗声望+${Exp / 10}`,
  }),
);

export const Cfg_LimitTimes: Sample<'Cfg_LimitTimes_Data'> = DONATIONS.flatMap(([, , MaxTimes], at) =>
  MaxTimes ? [{ LimitId: FIRST_LIMIT + at, MaxTimes }] : [],
);

const BONUSES: [name: string, levels: number[], shares: number[]][] = [
  ['血脉相连', [1, 4, 7], [10, 0, 0]],
  ['同心御敌', [2, 5, 8], [0, 1, 0]],
  ['守望相助', [3, 6, 9], [0, 0, 1]],
  ['光宗耀祖', [5, 10], [10, 1, 0.6]],
];
const bonusSet = (at: number, grade: number) => SETS.bonus + 10 * at + grade;

export const Cfg_Family_Buff: Sample<'Cfg_Family_Buff_Data'> = BONUSES.map(([Name, levels], at) => ({
  Id: at + 1,
  IncreaseId: FIRST_BONUS + at,
  Icon: FIRST_BONUS + at,
  Name,
  UnlockLevel: levels.join('|'),
  Quality: 3 + Math.floor(at / 2),
}));

export const Cfg_Increase: Sample<'Cfg_Increase_Data'> = BONUSES.flatMap(([Name, levels], at) =>
  range(levels.length).map((Level) => ({
    Id: FIRST_BONUS + at,
    Icon: FIRST_BONUS + at,
    Level,
    Name,
    AttrId: bonusSet(at, Level),
  })),
);

export const Cfg_Attribute = [
  ...range(LEVELS).map((level) => setOf(SETS.level + level, 10 * level)),
  ...BONUSES.flatMap(([, levels, shares], at) =>
    range(levels.length).map((grade) => setOf(bonusSet(at, grade), 20 * grade, shares)),
  ),
];

/** Each grade adds `step` to one attribute. */
export const HALOS = (
  [
    ['青木光环', '2|6', '生命', 'Attr_1', 300],
    ['烈焰光环', '3|7', '攻击', 'Attr_2', 30],
    ['磐石光环', '5|8', '防御', 'Attr_3', 30],
    ['沧海光环', '6|9', '生命', 'Attr_1', 900],
    ['天罡光环', '8|10', '攻击', 'Attr_2', 90],
  ] as const
).map(([SkillName, UnlockLevel, word, attr, step], at) => ({
  SkillId: FIRST_HALO + at,
  SkillName,
  UnlockLevel,
  word,
  attr,
  step,
}));

export const Cfg_Family_Halo: Sample<'Cfg_Family_Halo_Data'> = HALOS.map(({ SkillId, SkillName, UnlockLevel }, at) => ({
  SkillId,
  SkillName,
  UnlockLevel,
  Quality: 3 + Math.floor(at / 2),
}));

export const Cfg_Skill: Sample<'Cfg_Skill_Data'> = HALOS.map(({ SkillId, SkillName, word }) => ({
  SkillId,
  SkillName,
  SkillIconID: SkillId,
  SkillDesc: `${word}提升{1}点`,
  SkillType: 2,
}));

export const Cfg_SkillData: Sample<'Cfg_SkillData2_Data'> = HALOS.flatMap(({ SkillId, step }) =>
  range(2).map((SkillLevel) => ({ SkillId, SkillLevel, Cparam: `${step * SkillLevel}` })),
);

export const Cfg_Family_Right: Sample<'Cfg_Family_Right_Data'> = [
  ...BONUSES.map(([name, [FamilyLevel]]) => ({ Desc: `解锁家族技能【${name}】`, FamilyLevel, Icon: 1 })),
  ...HALOS.map(({ SkillName, UnlockLevel }) => ({
    Desc: `解锁【${SkillName}】`,
    FamilyLevel: Number.parseInt(UnlockLevel, 10),
    Icon: 2,
  })),
].sort((a, b) => a.FamilyLevel - b.FamilyLevel);

const timber = goods(TIMBER, '家族建设令', TIMBER, 3, '捐献给家族，可提升家族经验。');
export const Cfg_Item: Sample<'Cfg_Item_Data'> = [{ ...timber, FromID: `${TIMBER}|${timber.FromID}` }];
export const Cfg_ItemSource: Sample<'Cfg_ItemSource_Data'> = [{ Id: TIMBER, Desc: '家族竞技', FuncId: FamCptFn.arena }];
export const Cfg_ShopCity = quickShop({ [TIMBER]: 10 });

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  { Id: ONLINE_BONUS_RULES, MSG: `每有一名家族成员在线，捐献获得的家族经验提升${PERCENT_PER_ONLINE}%。` },
  {
    Id: FAMILY_RULES,
    MSG: '1.捐献可提升家族等级，解锁等级奖励、家族技能与光环。\n2.家族技能全部生效；光环同时只有一个生效，可随时刷新。\n3.族长与副族长可审批申请、开除族员。\n4.族长离线满3天可被弹劾，24小时后由发起者继任。',
  },
];
