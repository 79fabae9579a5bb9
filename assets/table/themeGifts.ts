/** The theme gifts, and the gifts of the timed shop and of the moonlight box. */
import type { Sample } from '#m/cfg/tables/index';
import { Offer } from '#s/m/newAct/com/kinds';
import { ThemeFn } from '#s/m/newAct/thmGft/kinds';
import { usualPrice } from './actGoods';
import { offerBanner } from './feast';
import { HS_ITEM } from './huanShou';
import { ITEM } from './items';
import { Cfg_Skin } from './mars';
import { Cfg_Pet2 } from './pet';
import { forMoney } from './privilegeCard';
import { Cfg_Alien, RAHI_ITEM } from './rahi';
import { fn } from './rows';
import { JADE_PER_YUAN } from './shop';
import { Cfg_Skin as commonSkins } from './skin';
import { TREASURE_ITEM } from './treasure';

const { jade, ingot, silver, lotus, pearl, goldPill, trueFire, phoenixFeather, goldChest } = ITEM;
const LUCKY_CAT = Cfg_Pet2.find(({ Name }) => Name === '招财猫')?.UnlockItem;
const BAMBOO_HEAD = 105_311;
/** Of the first rarity. */
const EGG = HS_ITEM.egg + 1;
/** The way of `setPrize` that shows wings by their figure, not by their look. */
const AS_WINGS = 16;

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
  Price: Math.floor(usualPrice(ItemStr) / JADE_PER_YUAN),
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
  title(TITLE_GIFT.luckyCat, '招财猫', 30, `${LUCKY_CAT}:1|${jade}:300|${goldChest}:3|${pearl}:5`, {
    TemplateId: 3,
    Icon: 'theme-cat',
    ResPath: 'cat',
    TemplateRes: '1:2:3',
    AniResType: 1,
    Desc1: '招财进宝，好运连连',
    Desc2: '灵宠招财猫随礼而至，伴你左右',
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

const common = (yuan: number, main: string) =>
  `${main}|${jade}:${10 * yuan}|${ingot}:${50 * yuan}|${silver}:${5000 * yuan}`;

const LOOKS = [...commonSkins, ...Cfg_Skin];

/** A gift that brings a look, is named after it and shows it: in one of the ways of `setPrize`, at a size and a height. */
function look(
  name: string,
  yuan: number,
  way: number,
  framing: string,
  { rare = false, preview = false } = {},
): Direct {
  const skin = LOOKS.find(({ Name }) => Name === name);
  if (!skin?.UnlockItem) throw new Error(`nothing unlocks the look ${name}`);
  const shown = way === AS_WINGS ? skin.AnimId : skin.Id;
  const main = `${skin.UnlockItem}:1${rare ? ':1' : ''}`;
  return [name, yuan, common(yuan, main), `${shown}:${way}:${framing}`, preview ? skin.UnlockItem : undefined];
}

function pet(id: number, yuan: number, shown: string): Direct {
  const { Name = '', UnlockItem } = Cfg_Pet2.find(({ PetId }) => PetId === id) ?? {};
  return [`灵宠${Name}`, yuan, common(yuan, `${UnlockItem}:1`), shown];
}

/** `PrizeShow` names what is displayed, how, at which size and how high. */
export const Cfg_DirectBuyGift: Sample<'Cfg_DirectBuyGift_Data'> = [
  ...direct(
    CHAIN[0],
    'title-sky|line-sky',
    'gift-sky|frame-top|frame-bottom',
    [
      look('沧海踏浪', 6, 2, '1.2', { preview: true }),
      look('绯樱灵翼', 30, 4, '1.2:90', { preview: true }),
      look('金鬃狻猊', 68, 17, '1.2', { rare: true }),
    ],
    CHAIN_TEMPLATE,
  ),
  ...direct(NOVELTY, 'title-new|line-new|line-once', 'gift-zhaocaimao|frame-top|frame-bottom', [
    ['招财新礼', 18, common(18, `${goldChest}:1:1`), 'prize-cat|prize-gold|prize-jade:19:1'],
  ]),
  ...direct(FIRST_TIMED, 'title-timed|line-timed', 'gift-market|frame-top|frame-bottom', [
    ['聚宝金匣', 6, common(6, `${goldChest}:1`), 'prize-gold:0:1'],
    ['流光异彩', 12, common(12, `${pearl}:1`), '310:12:2'],
    look('赤甲战犀', 30, 3, '1.2'),
    look('碧涛杖', 30, 5, '1.3:60'),
    look('翡翠宝塔', 18, 6, '1.3:60'),
    look('赤霞六臂天王', 68, 7, '1.1'),
    pet(7010, 45, '7010:8:1.2'),
    ['竹影头像', 3, common(3, `${BAMBOO_HEAD}:1`), 'head-3:11:1.8'],
  ]),
  ...direct(FIRST_MOONLIGHT, 'title-moon|line-moon', 'gift-moon|frame-top|frame-bottom', [
    ['九品莲台', 18, common(18, `${lotus}:1`), '205:12:2'],
    ['九转金丹', 12, common(12, `${goldPill}:1`), `${goldPill}:13:1.6:150`],
    pet(7002, 30, 'fox:14:1.2'),
    ['三昧真火', 30, common(30, `${trueFire}:2`), `${trueFire}:13:1.6:150`],
    look('琉璃凰翼', 68, AS_WINGS, '1:-210'),
    [`异兽${Cfg_Alien[0].Name}`, 45, common(45, `${RAHI_ITEM.box}:1`), `${Cfg_Alien[0].Id}:18:1.1:70`],
    ['福星高照', 6, common(6, `${goldChest}:1`), 'p/m/newAct/thmGft/LuckyStar:20:1'],
    look('九霄五爪金龙', 98, 21, '0.8', { rare: true }),
    ['珍兽蛋', 45, common(45, `${EGG}:3`), `${EGG}:13:1.6:150`],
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
  fn(ThemeFn.pixiu, '招财貔貅', 38, { Tab: TITLE_GIFT.pixiu, ShowLv: -1 }),
  fn(ThemeFn.amulet, '战力护符', 45, { Tab: TITLE_GIFT.amulet, ShowLv: -1 }),
  fn(ThemeFn.luckyCat, '招财猫', 50, { Tab: TITLE_GIFT.luckyCat, ShowLv: -1 }),
];

export const Cfg_ActBanner: Sample<'Cfg_ActBanner_Data'> = [
  offerBanner(Offer.amulet, ThemeFn.amulet),
  offerBanner(Offer.fortuneBeast, ThemeFn.pixiu),
  offerBanner(Offer.lamp, ThemeFn.luckyCat),
];
