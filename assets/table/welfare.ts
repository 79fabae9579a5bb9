import type { Sample } from '#m/cfg/tables/index';
import { QUESTIONNAIRE_RULES } from '#s/m/answer/ids';
import { GiftType } from '#s/m/newAct/pttq/kinds';
import { ITEM } from '#table/items';
import { settings } from './rows';

export const WELFARE = {
  window: 119_400,
  signIn: 119_401,
  online: 119_402,
  giftCode: 119_405,
  loginDays: 119_406,
  questions: 119_410,
  celebration: 119_420,
  sevenDays: 119_421,
  signAct: 119_430,
  yearShop: 119_431,
  dice: 119_432,
};
export const WELFARE_TAG = { badCode: 119_400, usedCode: 119_401, lateCode: 119_402, signFirst: 119_403 };
export const SIGN_GROUP = 1;
export const QUESTIONNAIRE = 1;
export const MAKE_UP_COST = `${ITEM.jade}:20`;
export const QUESTIONNAIRE_PRIZE = `${ITEM.jade}:100|${ITEM.goldChest}:1|${ITEM.peach}:3`;

const { silver, ingot, jade, peach, pills, pearl, purplePill, goldPill, forgeStone } = ITEM;
const { lotus, trueFire, phoenixFeather, goldChest, jadeChest } = ITEM;
/** A week of prizes, rising to the last. */
export const WEEK_PRIZES = [
  `${ingot}:100`,
  `${pills}:3`,
  `${peach}:2`,
  `${forgeStone}:10`,
  `${purplePill}:2`,
  `${pearl}:1`,
  `${goldChest}:1`,
];
const RARE = [`${jadeChest}:1`, `${goldPill}:1`, `${phoenixFeather}:1`, `${trueFire}:1`, `${lotus}:1`];

export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [
  { Id: WELFARE_TAG.badCode, MSG: '激活码无效' },
  { Id: WELFARE_TAG.usedCode, MSG: '该激活码已使用过' },
  { Id: WELFARE_TAG.lateCode, MSG: '激活码已过期' },
  { Id: WELFARE_TAG.signFirst, MSG: '今日签到后可进行补签' },
];

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: QUESTIONNAIRE_RULES,
    MSG: '1.每期问卷只能作答一次，每题单选。\n2.中途离开后，可从未答的题目继续。\n3.答完全部题目，奖励通过邮件发放。',
  },
];

export const Cfg_Config = settings({ MakeUpSignCost: MAKE_UP_COST, InvestigationPrize: QUESTIONNAIRE_PRIZE });

export const Cfg_DailySign: Sample<'Cfg_DailySign'> = Array.from({ length: 30 }, (_, at) => ({
  Group: SIGN_GROUP,
  Id: at + 1,
  Prize: at % 10 === 9 ? `${jade}:50` : WEEK_PRIZES[at % WEEK_PRIZES.length],
}));

export const Cfg_TotalSignPrize: Sample<'Cfg_TotalSignPrize'> = [3, 7, 14, 21, 28].map((SignTimes, at) => ({
  Group: SIGN_GROUP,
  Id: at + 1,
  SignTimes,
  Prize: RARE[at],
}));

export const Cfg_Investigation: Sample<'Cfg_Investigation'> = [
  ['道友是从何处得知本游戏的？', '好友推荐|平台推荐|直播或视频|偶然遇见'],
  ['道友最喜欢哪种玩法？', '闯关挂机|灵宠养成|挑战首领|宗门活动|竞技比武'],
  ['道友每天大约修炼多久？', '半小时以内|一小时左右|两三个小时|几乎全天'],
  ['目前的关卡难度如何？', '太容易了|恰到好处|有些吃力|寸步难行'],
  ['道友最希望我们改进什么？', '更多玩法|更多福利|画面与音效|运行更流畅'],
].map(([Title, Options], at) => ({ Type: QUESTIONNAIRE, Id: at + 1, Title, Options }));

const dayPrize = (day: number, shift: number) =>
  `${WEEK_PRIZES[(day + shift) % WEEK_PRIZES.length]}|${silver}:${5000 * (day + 1)}|${jade}:10`;

export const Cfg_PuTianTongQing: Sample<'Cfg_PuTianTongQing'> = [WELFARE.celebration, WELFARE.sevenDays].flatMap(
  (ActId, shift) => {
    const always = { ActId, MinDay: 1, MaxDay: 99_999 };
    const daily = { ...always, Type: GiftType.daily, RepairItem: MAKE_UP_COST, BrPath: 'i/m/newAct/pttq/gift' };
    return [
      ...WEEK_PRIZES.map((_, day) => ({ ...daily, Items: dayPrize(day, 2 * shift) })),
      ...[1, 3, 5, 7].map((Day, at) => ({ ...always, Type: GiftType.cumulative, Day, Items: RARE[at + shift] })),
    ];
  },
);

export const Cfg_ActReachReward: Sample<'Cfg_ActReachReward'> = WEEK_PRIZES.map((_, day) => ({
  ActId: WELFARE.signAct,
  Id: day + 1,
  Score: day + 1,
  Items: dayPrize(day, 4),
}));
