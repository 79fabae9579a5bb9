import type { Row, Sample } from '#m/cfg/tables/index';
import { packLevel } from '#m/uts/packedNumbers';
import { BagFn, BagTab } from '#s/m/bag/ids';
import { BossFn } from '#s/m/boss/ids';
import { ChargeFn } from '#s/m/exChag/ids';
import { DungeonFn } from '#s/m/fuBen/ids';
import { settings } from './rows';

type ItemRow = Partial<Row<'Cfg_Item_Data'>> & { Id: number; Name: string; Quality: number };
type Amounts = Record<`Attr_${number}`, number>;

export const SOURCE = {
  stage: 1,
  idle: 2,
  task: 3,
  shop: 4,
  recharge: 5,
  selling: 6,
  chests: 7,
  exchange: 300,
  boss: 9,
  dungeons: DungeonFn.material,
};
const from = (...sources: (keyof typeof SOURCE)[]) => sources.map((source) => SOURCE[source]).join('|');

export const Cfg_ItemSource: Sample<'Cfg_ItemSource_Data'> = [
  { Id: SOURCE.stage, Desc: '挑战关卡', FuncId: 3, Desc2: '在主界面点击【闯关】，击败首领即可获得' },
  { Id: SOURCE.idle, Desc: '挂机收益', FuncId: 3, Desc2: '挂机时自动积累，通关越多收益越高' },
  { Id: SOURCE.task, Desc: '主线任务', FuncId: 101, Desc2: '完成主界面上的主线任务即可获得' },
  { Id: SOURCE.shop, Desc: '商城', FuncId: 400 },
  { Id: SOURCE.recharge, Desc: '充值', FuncId: 406, RMB: 1 },
  { Id: SOURCE.exchange, Desc: '仙玉兑换', FuncId: ChargeFn.ingotExchange },
  { Id: SOURCE.selling, Desc: '出售装备', FuncId: BagFn.bag, FuncParam: String(BagTab.Role) },
  { Id: SOURCE.chests, Desc: '开启宝箱', FuncId: BagFn.items },
  { Id: SOURCE.boss, Desc: '挑战首领', FuncId: BossFn.multi },
  { Id: SOURCE.dungeons, Desc: '材料副本', FuncId: DungeonFn.material },
];

const KINDS = {
  currency: { Type: 1, TypeDes: 1 },
  material: { Type: 2, TypeDes: 2, IsPlie: 1, ItemSort: 10, FromID: from('shop') },
  chest: { Type: 3, TypeDes: 3, IsPlie: 1, ItemSort: 40, OneKeyUse: 1, FromID: from('shop') },
  tonic: { Type: 4, TypeDes: 4, IsPlie: 1, ItemSort: 30, OneKeyUse: 1, FromID: from('shop') },
  gem: { Type: 14, TypeDes: 5, IsPlie: 1, FromID: from('chests') },
};

export const Cfg_Item_Map: Sample<'Cfg_Item_Map_Data'> = ['货币', '材料', '宝箱', '丹药', '宝石'].map((Desc, at) => ({
  Id: at + 1,
  Desc,
}));

/** From this quality on a cell shimmers. */
const SHIMMERS_FROM = 5;
const FIRST_GOODS_ID = 2_100_000;

function item(kind: keyof typeof KINDS, picture: number, Name: string, Quality: number, Description: string) {
  const sells = kind === 'material' || kind === 'gem';
  const row: ItemRow = {
    Id: kind === 'currency' ? picture : FIRST_GOODS_ID + picture,
    Name,
    PicID: String(picture),
    Quality,
    Flash_Quality: Quality >= SHIMMERS_FROM && kind !== 'currency' ? Quality : 0,
    Description,
    SellCon: sells ? `3:${50 * Quality ** 2}` : '',
    ...KINDS[kind],
  };
  return row;
}

const opens = (UseDropId: number, row: ItemRow): ItemRow => ({ ...row, UseDropId });
/** A material that no feature takes is good for what `materials.ts` says. */
const yields = (picture: number, Name: string, Quality: number, Description: string) =>
  opens(FIRST_GOODS_ID + picture, item('material', picture, Name, Quality, Description));
const gem = (picture: number, name: string, words: string): ItemRow => ({
  ...item('gem', picture, name, 3, `${words}镶嵌在装备上可提升属性。`),
  AttrId: FIRST_GOODS_ID + picture,
});

const GOODS = {
  jade: { ...item('currency', 1, '仙玉', 5, '仙界通行的美玉，可换取各种奇珍。'), FromID: from('recharge') },
  ingot: {
    ...item('currency', 2, '元宝', 4, '成色十足的金元宝，可在商城购物。'),
    FromID: from('exchange', 'task', 'chests'),
  },
  silver: { ...item('currency', 3, '银两', 2, '行走江湖，处处少不了它。'), FromID: from('stage', 'idle', 'selling') },
  experience: { ...item('currency', 4, '经验', 1, '积少成多，便可提升等级。'), FromID: from('stage', 'idle') },
  essence: {
    ...item('material', 5, '灵气', 3, '天地精华所聚，可凝成凝神丹。'),
    Id: 7,
    SellCon: '',
    FromID: from('idle'),
  },

  greenPill: opens(1, item('tonic', 104, '经验丹', 2, '以百草炼成，服下可增长修为。')),
  pills: opens(2, item('tonic', 101, '三清丹', 3, '一炉三色，服下修为大涨。')),
  goldPill: opens(3, item('tonic', 106, '九转金丹', 6, '九转功成，一粒可抵百日苦修。')),
  peach: opens(4, item('tonic', 201, '蟠桃', 4, '三千年一熟，闻一闻也神清气爽。')),
  pouch: opens(11, item('chest', 506, '乾坤袋', 2, '袋子不大，银两不少。')),
  luckyPouch: opens(12, item('chest', 507, '福袋', 4, '沉甸甸的，装着元宝和好运气。')),
  woodChest: opens(13, item('chest', 501, '檀木宝箱', 2, '散着檀香的小箱子，装有常用之物。')),
  jadeChest: opens(14, item('chest', 502, '碧玉宝箱', 3, '整块碧玉雕成，内藏宝石。')),
  goldChest: opens(15, item('chest', 503, '鎏金宝箱', 5, '妖王的私藏，件件都是好东西。')),
  gift: opens(16, item('chest', 505, '入门礼包', 4, '师门为新弟子备下的行装。')),

  bluePill: yields(103, '凝神丹', 2, '安神定魄，服下可增长修为。'),
  purplePill: yields(105, '破境丹', 4, '药力霸道，炼开可得转生丹碎片，助你破境。'),
  gourd: yields(107, '灵酒葫芦', 1, '山中猿猴酿的果酒，灵宠最是喜欢，可调成灵兽丹。'),
  lingzhi: yields(202, '千年灵芝', 3, '生于绝壁，是炼丹的上等药材，可炼成三清丹。'),
  herb: item('material', 203, '聚灵草', 1, '叶尖凝着灵露，是炼丹的常用药材。'),
  frostHerb: item('material', 204, '寒霜草', 2, '触手生寒，可调和丹药的火性。'),
  lotus: yields(205, '九品莲台', 8, '瑶池所出，万年不谢，可化作各色进阶丹。'),
  feather: item('material', 209, '仙羽', 2, '仙鹤换下的翎羽，集齐后可合成凤凰翎。'),
  phoenixFeather: yields(210, '凤凰翎', 5, '余温尚存，羽翼进阶的至宝，可炼成羽翼进阶丹。'),
  fang: yields(211, '妖兽之牙', 1, '斩妖所得，可用来炼器。'),
  ironOre: item('material', 301, '玄铁矿', 2, '入手极沉，是打造兵刃的好料。'),
  goldOre: yields(302, '精金矿', 3, '百炼不销，是打造神兵的好料，可炼成强化石。'),
  forgeStone: { ...item('material', 303, '强化石', 2, '蕴含地火之力，可强化装备。'), Id: 2200101 },
  shard: item('material', 308, '法宝碎片', 3, '灵光未散，集齐可重铸法宝。'),
  pearl: yields(310, '夜明珠', 4, '东海鲛人所赠，可炼成法宝进阶丹。'),
  trueFire: yields(311, '三昧真火', 7, '遇水不灭，可熔炼世间万物，得炼器精华与强化石。'),
  talisman: item('material', 401, '镇妖符', 3, '朱砂写就，寻常妖物见之即退。'),
  scroll: item('material', 403, '功法残卷', 3, '字迹虽已斑驳，仍可参悟一二。'),
  book: yields(405, '技能书', 2, '前辈的修行心得，研读可增长修为。'),

  ruby: gem(304, '红宝石', '赤红如火，'),
  sapphire: gem(305, '蓝宝石', '湛蓝如海，'),
  emerald: gem(306, '绿宝石', '青翠欲滴，'),
} satisfies Record<string, ItemRow>;

/** Item ids by name, for other tables and the sandbox. */
export const ITEM = Object.fromEntries(Object.entries(GOODS).map(([key, { Id }]) => [key, Id])) as Record<
  keyof typeof GOODS,
  number
>;

/** The refusals that name the currency of which too little is held, by its item id. */
export const FEW_COINS: Partial<Record<number, number>> = {
  [ITEM.jade]: 107_481,
  [ITEM.ingot]: 107_482,
  [ITEM.silver]: 107_483,
};

export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [GOODS.jade, GOODS.ingot, GOODS.silver].map(({ Id, Name }) => ({
  Id: FEW_COINS[Id] ?? 0,
  MSG: `${Name}不足`,
}));

/** What drops is worn by level; what is built, risen or won after a rebirth needs that rebirth, and is stronger. */
const TIERS = [
  { name: '流云', Level: 1, Reborn: 0, strength: 1 },
  { name: '青霜', Level: 15, Reborn: 0, strength: 3 },
  { name: '赤霄', Level: 30, Reborn: 0, strength: 7 },
  { name: '星河', Level: packLevel(1, 0, 0), Reborn: 1, strength: 12 },
  { name: '玄冥', Level: packLevel(2, 0, 0), Reborn: 2, strength: 18 },
  { name: '太初', Level: packLevel(3, 0, 0), Reborn: 3, strength: 26 },
];
/** By part, from 1: its name, and its health, attack and defence at the lowest tier and quality. */
const PARTS: [name: string, hp: number, attack: number, defence: number][] = [
  ['剑', 0, 16, 0],
  ['护肩', 50, 0, 4],
  ['护腕', 0, 6, 3],
  ['项链', 40, 6, 0],
  ['戒指', 0, 9, 1],
  ['盔', 40, 0, 5],
  ['袍', 90, 0, 5],
  ['腰带', 70, 0, 2],
  ['裤', 50, 0, 4],
  ['靴', 30, 3, 3],
];
const QUALITIES = [1, 2, 3, 4, 5];

/** A piece of the role's equipment: tier 0 to 5, part 1 to 10, quality 1 to 5; from tier 3 on, 4 or 5. */
export const gearId = (tier: number, part: number, quality: number) => 1_000_000 + tier * 1000 + quality * 100 + part;

const LAST_PLAIN_TIER = 2;
const RED = 5;
/** The least quality of the pieces that need a rebirth. */
const ORANGE = 4;

/** The tier that needs so many rebirths, from 1. */
export const tierOfRebirth = (reborn: number) => LAST_PLAIN_TIER + Math.min(3, reborn);

/** What a boss drops that takes so many rebirths: from orange on, pieces that take as many. */
export function bossGear(rebirths: number, part: number, quality: number): number {
  const isOfRebirth = rebirths > 0 && quality >= ORANGE;
  return gearId(isOfRebirth ? tierOfRebirth(rebirths) : Math.min(LAST_PLAIN_TIER, 1 + rebirths), part, quality);
}

const GEAR = TIERS.flatMap(({ name, Level, Reborn, strength }, tier) =>
  PARTS.flatMap(([partName, hp, attack, defence], index) =>
    QUALITIES.filter((quality) => !Reborn || quality >= ORANGE).map((Quality) => {
      const Id = gearId(tier, index + 1, Quality);
      const scaled = (amount: number) => Math.round(amount * strength * (0.7 + 0.3 * Quality));
      const amounts: Amounts = { Attr_1: scaled(hp), Attr_2: scaled(attack), Attr_3: scaled(defence) };
      const row: ItemRow = {
        Id,
        Name: name + partName,
        PicID: String(1001 + 100 * tier + index),
        Quality,
        Flash_Quality: Quality >= SHIMMERS_FROM ? Quality : 0,
        BestQuality: Number(Quality >= SHIMMERS_FROM),
        Type: 6,
        DetailType: 2,
        IsFastShow: 1,
        ObjType: 7,
        EquipPart: index + 1,
        Level,
        Reborn,
        Star: Number(Reborn > 0 && Quality >= RED),
        AttrId: Id,
        SellCon: `3:${100 * strength * Quality}`,
        FromID: from(Reborn ? 'boss' : 'stage'),
      };
      return { row, set: { Id, ...amounts } };
    }),
  ),
);

/** Where these come from besides the source of their kind. */
const ALSO_FROM: Record<number, string> = {
  [ITEM.greenPill]: from('stage', 'task', 'chests'),
  [ITEM.pills]: from('stage'),
  [ITEM.peach]: from('stage', 'chests'),
  [ITEM.luckyPouch]: from('stage'),
  [ITEM.woodChest]: from('task'),
  [ITEM.jadeChest]: from('stage', 'task'),
  [ITEM.goldChest]: from('stage', 'task'),
  [ITEM.forgeStone]: from('dungeons', 'stage', 'task', 'chests'),
  ...Object.fromEntries([ITEM.herb, ITEM.pearl, ITEM.goldOre, ITEM.talisman].map((id) => [id, from('chests')])),
};

export const Cfg_Item: ItemRow[] = [
  ...Object.values(GOODS).map((row) =>
    ALSO_FROM[row.Id] ? { ...row, FromID: `${ALSO_FROM[row.Id]}|${row.FromID}` } : row,
  ),
  ...GEAR.map(({ row }) => row),
];

export const Cfg_Attribute: ({ Id: number } & Amounts)[] = [
  ...GEAR.map(({ set }) => set),
  { Id: ITEM.ruby, Attr_2: 24 },
  { Id: ITEM.sapphire, Attr_3: 20 },
  { Id: ITEM.emerald, Attr_1: 240 },
];

const DROPS: Record<number, Partial<Record<keyof typeof ITEM, number>>> = {
  1: { experience: 50 },
  2: { experience: 150 },
  3: { experience: 800 },
  4: { experience: 300 },
  11: { silver: 2000 },
  12: { ingot: 88 },
  13: { silver: 1000, forgeStone: 5, herb: 3 },
  14: { ruby: 1, sapphire: 1, emerald: 1 },
  15: { ingot: 200, pearl: 2, peach: 1, goldOre: 5 },
  16: { ingot: 100, silver: 5000, greenPill: 3, talisman: 2 },
};

/** What using an item gives. The ids below 1000 are kept for this. */
export const Cfg_Drop = Object.entries(DROPS).flatMap(([id, contents]) =>
  Object.entries(contents).map(([key, DropNum]) => ({
    DropId: Number(id),
    DropItemId: ITEM[key as keyof typeof ITEM],
    DropNum,
  })),
);

/** The currency and the price of one more place in the bag. */
export const BAG_PLACE_PRICE = { IId: ITEM.ingot, N: 4 };

export const Cfg_Config: Sample<'Cfg_Config_Data'> = settings({
  BagExtendPrice: `${BAG_PLACE_PRICE.IId}:${BAG_PLACE_PRICE.N}`,
});
