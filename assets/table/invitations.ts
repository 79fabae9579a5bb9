/** The invitations: new players, the daily share, friends' help with its draws, and the partner. */
import type { Sample } from '#m/cfg/tables/index';
import { INVITE_RULES, InviteAct, InviteCounter, YQActType } from '#s/m/newAct/yqyl/kinds';
import { leadsTo } from './activity';
import { ITEM } from './items';
import { goods, settings } from './rows';
import { quickShop } from './shelves';

/** The token of a friend-help draw. */
export const KNOT = 120_506;
const BIG_PRIZE = 108_064;

export const PARTNER_TAG = { unknown: 119_650, self: 119_651 };

export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [
  { Id: PARTNER_TAG.unknown, MSG: '没有这位道友，请核对玩家ID' },
  { Id: PARTNER_TAG.self, MSG: '不能与自己结为同舟好友' },
];

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [leadsTo(KNOT, '好友助力', InviteAct.help)];
export const Cfg_ItemSource: Sample<'Cfg_ItemSource_Data'> = [{ Id: KNOT, Desc: '好友助力', FuncId: KNOT }];
export const Cfg_Item: Sample<'Cfg_Item_Data'> = [
  { ...goods(KNOT, '同心结', KNOT, 4, '好友相助时所系，可在助力寻宝中抽取奖励。'), FromID: String(KNOT) },
];
export const Cfg_ShopCity = quickShop({ [KNOT]: 20 });

export const Cfg_ActCfg = settings({
  YqylTodayShareLimitNum: 5,
  HelpXunBaoNeedHelpNum: 2,
  HelpXunBaoBigPrizeItemId: BIG_PRIZE,
  HelpXunBaoDayMaxDrawNum: 10,
  HelpXunBaoBigPrizeAddNum: 20,
});

export const Cfg_ActXunBao: Sample<'Cfg_ActXunBao'> = [
  { Id: InviteAct.help, Name: '助力', OneTimeItemId: KNOT, GoodsPrice: 1, BtnName: '抽奖' },
];

export const HELP_PRIZES = [
  [BIG_PRIZE, 1, 20],
  [ITEM.trueFire, 1, 30],
  [ITEM.goldPill, 1, 60],
  [ITEM.pearl, 2, 120],
  [ITEM.purplePill, 2, 150],
  [ITEM.peach, 2, 180],
  [ITEM.bluePill, 3, 200],
  [ITEM.silver, 8000, 240],
].map(([ItemId, ItemCount, Odd]) => ({ ItemId, ItemCount, Odd }));

type Goal = [target: number, prize: string];
const goals = (ActId: InviteAct, CounterType: InviteCounter, name: (target: number) => string, all: Goal[]) =>
  all.map(([TargetCount, Prize], at) => ({
    Id: ActId * 10 + at,
    ActId,
    CounterType,
    Param: TargetCount,
    TargetCount,
    Name: name(TargetCount),
    Prize,
  }));

export const Cfg_DayShareActTask = [
  ...goals(InviteAct.newcomers, InviteCounter.newcomers, (count) => `邀请${count}位新道友踏上仙途`, [
    [1, `${ITEM.jade}:50|${ITEM.peach}:2`],
    [3, `${ITEM.jade}:150|${ITEM.pearl}:2`],
    [5, `${ITEM.jade}:300|${ITEM.goldPill}:2`],
    [10, `${ITEM.jade}:600|${ITEM.trueFire}:1`],
  ]),
  ...goals(InviteAct.dailyShare, InviteCounter.shares, (count) => `今日分享${count}次`, [
    [1, `${ITEM.jade}:20|${ITEM.silver}:10000`],
    [3, `${ITEM.jade}:30|${KNOT}:1`],
  ]),
  ...goals(InviteAct.help, InviteCounter.helpers, (count) => `累计${count}位好友助力`, [
    [2, `${KNOT}:2|${ITEM.silver}:10000`],
    [6, `${KNOT}:3|${ITEM.peach}:3`],
    [12, `${KNOT}:5|${ITEM.pearl}:2`],
  ]),
  ...goals(InviteAct.partner, InviteCounter.partnerRecharge, (count) => `同舟好友累计充值${count}元`, [
    [30, `${ITEM.jade}:30`],
    [100, `${ITEM.jade}:100`],
    [300, `${ITEM.jade}:300`],
    [1000, `${ITEM.jade}:1000`],
  ]),
];

export const Cfg_Activity: Sample<'Cfg_Activity_Data'> = [
  { Id: InviteAct.newcomers, ActType: YQActType.YQYL, Name: '邀请有礼' },
  { Id: InviteAct.dailyShare, ActType: YQActType.MRFX, Name: '每日分享' },
  { Id: InviteAct.help, ActType: YQActType.HYZL, Name: '好友助力' },
  { Id: InviteAct.partner, ActType: YQActType.FYTZ, Name: '风雨同舟' },
].map((row) => ({ ...row, ContainerId: InviteAct.window }));

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: INVITE_RULES.newcomers,
    MSG: '1.分享邀请给好友，好友由此创建角色即计为一次邀请。\n2.每日计入的邀请人数有上限，次日0点重置。\n3.达成人数后请及时领取奖励。',
  },
  {
    Id: INVITE_RULES.help,
    MSG: '1.邀请好友为你助力，每2位好友助力可得1次抽奖机会。\n2.每次抽奖需消耗同心结，每日抽奖次数有上限。\n3.珍稀大奖数量有限，先到先得。',
  },
  {
    Id: INVITE_RULES.others,
    MSG: '1.输入对方的玩家ID即可发出绑定请求，对方同意后结为同舟好友。\n2.同舟好友充值后，你可领取相应的充值返利。\n3.每人同时只能绑定一位同舟好友，解除后返利进度清空。\n4.每日分享次数于0点重置。',
  },
];
