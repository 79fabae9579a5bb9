/** The weekly ranking of lotus flowers given and received. */
import type { Sample } from '#m/cfg/tables/index';
import { MUL_TEXT, MulFn } from '#s/m/mulCB/ids';
import { actGoods } from './actGoods';
import { leadsTo } from './activity';
import { ITEM } from './items';
import { fn, goods } from './rows';

export const GIFT_RANK = { window: 119_160, received: 119_161, given: 119_162, preview: 119_163, shop: 119_164 };
export const FLOWER = 119_160;
export const LEAST_SUPPORT = 10;
const LEAST_RANKED = 20;

export const Cfg_ActGiveTheme: Sample<'Cfg_ActGiveTheme'> = [
  {
    ActId: GIFT_RANK.received,
    SendActId: GIFT_RANK.given,
    ThemeItemID: FLOWER,
    HelpDesc: '护花使者',
    HelpLogD: '护花使者',
    MHelpSlider: 'flower',
    BannerIcon: 'flower',
    PriceBanner: 'prize-banner',
    PriceTti: 'prize-title',
  },
];

const BOARDS = [
  { ActId: GIFT_RANK.received, skins: [108_064, 108_104] },
  { ActId: GIFT_RANK.given, skins: [108_084, 108_126] },
];

export const Cfg_ActRank: Sample<'Cfg_ActRank_Data'> = BOARDS.map(({ ActId }) => ({
  Id: ActId,
  RankAll: 20,
  RankCond: LEAST_RANKED,
}));

export const Cfg_ActRankPrize: Sample<'Cfg_ActRankPrize_Data'> = BOARDS.flatMap(({ ActId, skins }) =>
  [
    [1, `${skins[0]}:1|${ITEM.lotus}:1|${ITEM.jade}:500`, `${ITEM.trueFire}:1|${ITEM.jade}:200`],
    [2, `${skins[1]}:1|${ITEM.trueFire}:1|${ITEM.jade}:300`, `${ITEM.goldChest}:2|${ITEM.jade}:100`],
    [3, `${ITEM.trueFire}:1|${ITEM.goldChest}:2|${ITEM.jade}:200`, `${ITEM.goldChest}:1|${ITEM.jade}:60`],
    [10, `${ITEM.goldChest}:1|${ITEM.jade}:100`, `${ITEM.jadeChest}:1|${ITEM.ingot}:300`],
    [20, `${ITEM.jadeChest}:1|${ITEM.ingot}:300`, `${ITEM.ingot}:100`],
  ].map(([last, main, support], at) => ({
    Id: ActId * 10 + at,
    ActId,
    RankMax: Number(last),
    BasePrize: String(main),
    RankLimit: LEAST_RANKED,
    ...(ActId === GIFT_RANK.received && { AddPrize: String(support), AssistsLimit: LEAST_SUPPORT }),
  })),
);

export const Cfg_ActTabPage: Sample<'Cfg_ActTabPage'> = [
  { Id: GIFT_RANK.preview, Desc1: String(GIFT_RANK.received) },
  { Id: GIFT_RANK.shop, BrPath: 'i/m/newAct/banner/flower-shop' },
];

export const Cfg_Item: Sample<'Cfg_Item_Data'> = [
  { ...goods(FLOWER, '同心莲', FLOWER, 4, '赠予心仪的道友，双方都可登上鲜花榜。'), FromID: `${MulFn.shop}` },
];
export const Cfg_ItemSource: Sample<'Cfg_ItemSource_Data'> = [{ Id: MulFn.shop, Desc: '鲜花礼包', FuncId: MulFn.shop }];

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  leadsTo(MulFn.shop, '鲜花礼包', GIFT_RANK.shop),
  fn(MulFn.giveToShouter, '赠送鲜花'),
];

export const Cfg_ActShop = actGoods(GIFT_RANK.shop, 119_170, [
  { name: '每日一束', items: `${FLOWER}:3`, limit: 1, daily: true },
  { name: '一见倾心', items: `${FLOWER}:10|${ITEM.silver}:5000`, cost: [ITEM.ingot, 200], limit: 3, daily: true },
  { name: '心心相印', items: `${FLOWER}:33|${ITEM.peach}:1`, cost: [ITEM.jade, 60], limit: 10 },
  { name: '天长地久', items: `${FLOWER}:99|${ITEM.pearl}:1`, cost: [ITEM.jade, 160], limit: 10 },
  { name: '三生三世', items: `${FLOWER}:520|${ITEM.goldChest}:1`, cost: [ITEM.jade, 780] },
]);

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: MUL_TEXT.help,
    MSG: '1.活动期间赠送{0}，收到与送出的数量分别计入两个榜单。\n2.也可以把{0}送给自己。\n3.向上榜道友赠送最多的两人，可获得额外奖励。\n4.活动结束后，奖励通过邮件发放。',
  },
];

const GIVE = `<color=#c0eefb click='|${MulFn.giveToShouter},{B0},{B1}|'><u>为TA助力</u></c>`;

export const Cfg_Notice: Sample<'Cfg_Notice_Data'> = [
  { Id: MUL_TEXT.shout, Msg: `我正在角逐<color=#ffdc66>{A0}</c>，还请道友相助！${GIVE}` },
];
