/** The theme gifts, and the gifts of the timed shop and of the moonlight box. */
import type { Sample } from '#m/cfg/tables/index';
import { Offer } from '#s/m/newAct/com/kinds';
import { ThemeFn } from '#s/m/newAct/thmGft/kinds';
import { offerBanner } from './feast';
import { opensAt } from './growth';
import { ITEM } from './items';
import { forMoney } from './privilegeCard';
import { TREASURE_ITEM } from './treasure';

const { jade, ingot, silver, lotus, pearl, goldPill, trueFire, phoenixFeather, peach, goldChest } = ITEM;

export const TITLE_GIFT = { pixiu: 122_201, amulet: 122_202, luckyCat: 4003, bargain: 122_203 };
export const SHELF = { timed: 122_210, moonlight: 122_211 };
/** The server counts on with it: the third of the chain comes the day after the second. */
export const CHAIN = [122_220, 122_221, 122_222];
export const NOVELTY = 122_223;
const FIRST_TIMED = 122_224;
const FIRST_MOONLIGHT = 122_232;
/** The gift whose prize is a layout. */
export const SHOWN_AS_LAYOUT = FIRST_MOONLIGHT + 6;
const CHAIN_TEMPLATE = 1;
const INTO_THE_BAG = 1;
const BY_MAIL = 2;
const TO_A_THEME_GIFT = 2;

const title = (GoodID: number, GoodName: string, yuan: number, ItemStr: string, more: object) => ({
  GoodID,
  GoodName,
  ItemStr,
  CostNum: yuan,
  Price: 5 * yuan,
  GiveType: INTO_THE_BAG,
  Btn_Desc: `${yuan}元抢购`,
  ...more,
});

export const Cfg_ThemeGift: Sample<'Cfg_ThemeGift_Data'> = [
  title(TITLE_GIFT.pixiu, '招财貔貅', 30, `${TREASURE_ITEM.pixiu}:1|${jade}:300|${ingot}:2000|${silver}:200000`, {
    TemplateId: 1,
    Icon: 'theme-pixiu',
  }),
  title(TITLE_GIFT.amulet, '战力护符', 68, `${TREASURE_ITEM.amulet}:1|${jade}:680|${goldPill}:3|${trueFire}:2`, {
    TemplateId: 2,
    Icon: 'theme-amulet',
    GiveType: BY_MAIL,
  }),
  title(TITLE_GIFT.luckyCat, '招财猫', 30, `${jade}:300|${goldChest}:3|${pearl}:5|${peach}:10`, {
    TemplateId: 3,
    Icon: 'theme-cat',
    ResPath: 'cat',
    TemplateRes: '1:2:3',
    AniResType: 1,
    Desc1: '招财进宝，好运连连',
    Desc2: '激活招财猫后，可寻访阿拉丁神灯',
  }),
  title(TITLE_GIFT.bargain, '限时特惠', 12, `${lotus}:1|${phoenixFeather}:2|${pearl}:3|${jade}:120`, {
    TemplateId: 4,
    Icon: 'theme-bargain',
    ResPath: 'bargain',
    TemplateRes: `1:2:${lotus}`,
  }),
];

export const Cfg_ThemeGift_Push: Sample<'Cfg_ThemeGift_Push'> = [
  [TITLE_GIFT.pixiu, 'theme-pixiu', ThemeFn.pixiu] as const,
  [TITLE_GIFT.amulet, 'theme-amulet', ThemeFn.amulet] as const,
  [TITLE_GIFT.luckyCat, 'theme-cat', ThemeFn.luckyCat] as const,
].map(([GoodID, icon, FunId], at) => ({
  GoodID,
  GroupOrder: at + 1,
  ResType: 3,
  ResPath: `i/m/actIcn/${icon}`,
  Desc1: icon,
  Desc2: 'now',
  FunType: TO_A_THEME_GIFT,
  FunId,
  ActId: GoodID,
}));

type Direct = [name: string, yuan: number, items: string, prize: string, preview?: number];

const direct = (first: number, AdvImg: string, BgImg: string, gifts: Direct[], Pre = 0) =>
  gifts.map(([GoodName, CostNum, ItemStr, PrizeShow, preview], at) => ({
    GoodID: first + at,
    GoodName,
    CostNum,
    ItemStr,
    PrizeShow,
    Pre,
    AdvImg,
    BgImg,
    BuyTimes: 1,
    AnimationShow: preview ? `1:${preview}` : '',
  }));

const common = (yuan: number, prize: number, rare = false) =>
  `${prize}:${yuan > 50 ? 3 : 1}${rare ? ':1' : ''}|${jade}:${10 * yuan}|${ingot}:${50 * yuan}|${silver}:${5000 * yuan}`;

/** `PrizeShow` names what is displayed, how, at which size and how high. All ways but the light effect, which paper swallows, have their gift. */
export const Cfg_DirectBuyGift: Sample<'Cfg_DirectBuyGift_Data'> = [
  ...direct(
    CHAIN[0],
    'title-sky|line-sky',
    'gift-sky|frame-top|frame-bottom',
    [
      ['沧海锦衣', 6, common(6, peach), '1021:2:1.2', 108_061],
      ['绯樱灵翼', 30, common(30, phoenixFeather), '4134:4:1.2:90', 108_103],
      ['金鬃狻猊', 68, common(68, lotus, true), '1116212:17:1.2'],
    ],
    CHAIN_TEMPLATE,
  ),
  ...direct(NOVELTY, 'title-new|line-new|line-once', 'gift-zhaocaimao|frame-top|frame-bottom', [
    ['招财新礼', 18, common(18, goldChest, true), 'prize-cat|prize-gold|prize-jade:19:1'],
  ]),
  ...direct(FIRST_TIMED, 'title-timed|line-timed', 'gift-market|frame-top|frame-bottom', [
    ['聚宝金匣', 6, common(6, goldChest), 'prize-gold:0:1'],
    ['流光异彩', 12, common(12, pearl), '310:12:2'],
    ['玄甲战犀', 30, common(30, trueFire), '3101:3:1.2'],
    ['赤霄神剑', 30, common(30, goldPill), '4006:5:1.3:60'],
    ['玲珑宝塔', 18, common(18, pearl), '4303:6:1.3:60'],
    ['巨灵战神', 68, common(68, lotus), '8301:7:1.1'],
    ['灵宠青龙', 45, common(45, peach), '7004:8:1.2'],
    ['竹影头像', 3, common(3, peach), 'head-3:11:1.8'],
  ]),
  ...direct(FIRST_MOONLIGHT, 'title-moon|line-moon', 'gift-moon|frame-top|frame-bottom', [
    ['九品莲台', 18, common(18, lotus), '205:12:2'],
    ['九转金丹', 12, common(12, goldPill), `${goldPill}:13:1.6:150`],
    ['灵狐献瑞', 30, common(30, peach), 'fox:14:1.2'],
    ['道法金莲', 30, common(30, trueFire), '4801:15:1.2:30'],
    ['凤凰之翼', 68, common(68, phoenixFeather), '4106:16:1:-210'],
    ['异兽狰', 45, common(45, pearl), '1:18:1.1:70'],
    ['福星高照', 6, common(6, goldChest), 'p/m/newAct/thmGft/LuckyStar:20:1'],
    ['九霄金龙', 98, common(98, lotus, true), '1600113:21:0.8'],
    ['幻兽之灵', 45, common(45, pearl), '1:22:1.1'],
  ]),
];

export const giftsOnShelf = (shelf: number) => {
  const [first, end] = shelf === SHELF.timed ? [FIRST_TIMED, FIRST_MOONLIGHT] : [FIRST_MOONLIGHT, FIRST_MOONLIGHT + 9];
  return Cfg_DirectBuyGift.filter(({ GoodID = 0 }) => GoodID >= first && GoodID < end).map(({ GoodID = 0 }) => GoodID);
};

export const Cfg_ChargeMall: Sample<'Cfg_ChargeMall_D'> = [...Cfg_ThemeGift, ...Cfg_DirectBuyGift].map(
  ({ GoodID = 0, GoodName = '', CostNum = 0 }) => forMoney(GoodID, GoodName, CostNum),
);

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  { Id: ThemeFn.pixiu, Name: '招财貔貅', Tab: TITLE_GIFT.pixiu, ...opensAt(38) },
  { Id: ThemeFn.amulet, Name: '战力护符', Tab: TITLE_GIFT.amulet, ...opensAt(45) },
  { Id: ThemeFn.luckyCat, Name: '招财猫', Tab: TITLE_GIFT.luckyCat, ...opensAt(50) },
].map((row) => ({ ...row, FuncId: row.Id, UI: row.Id, ShowLv: -1 }));

export const Cfg_ActBanner: Sample<'Cfg_ActBanner_Data'> = [
  offerBanner(Offer.amulet, ThemeFn.amulet),
  offerBanner(Offer.fortuneBeast, ThemeFn.pixiu),
  offerBanner(Offer.lamp, ThemeFn.luckyCat),
];
