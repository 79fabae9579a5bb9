import { formsOf, rosterOf } from '#look/figures/roster';
import { UNIT_TYPE } from '#m/cfg/battleKinds';
import type { Sample } from '#m/cfg/tables/index';
import { ConstItem, ItemType } from '#s/m/bag/itemKinds';
import { LIST_FULL_TEXT, PIECES_BY_RARITY, TrainKind } from '#s/m/pet/ids';
import { typesOf } from '#s/m/pet/PetFormulas';
import { SKILL } from './battle';
import { SOURCE } from './items';
import { goods, range, setOf, settings } from './rows';
import { MALL, quickShop, shelf } from './shelves';

export const PET_TAG = { notOwned: 109_000, positionClosed: 109_001, locked: 109_002, fighting: 109_003 };
export const PET_ITEM = {
  growth: 109_080,
  talent: 109_081,
  evolution: 109_082,
  fineDew: 109_083,
  divinePill: 109_084,
  page: 109_085,
  ink: 109_086,
  divineSoul: 109_087,
  holySoul: 109_088,
};
/** The first ids of what goes by a species' or a skill's number. */
const FIRST = { pet: 109_000, chip: 109_020, book: 109_040, skill: 109_000 };
const PET_DETAIL = 5;
const BOOK_TYPE = 13;
const BOOK_SHOP = 3;
const PET_SHOP = 39;
const STAGE_LEVELS = 30;
const MOST_REBIRTHS = 5;

/** The shares of life, attack and defence that go with each temper, and its recommended skills. */
const TEMPERS = {
  fierce: { recommended: 1, shares: [0.9, 1.2, 0.9] },
  sturdy: { recommended: 2, shares: [1.2, 0.85, 1.2] },
  clever: { recommended: 3, shares: [1, 1, 1] },
};

/** By figure, which is also the species' id. Rarity 4 and 5 are divine beasts. */
const SPECIES: Record<number, [rarity: number, temper: keyof typeof TEMPERS, ...skills: number[]]> = {
  7001: [1, 'clever', SKILL.pounce],
  7006: [1, 'sturdy', SKILL.strike],
  7005: [1, 'sturdy', SKILL.claw],
  7002: [2, 'clever', SKILL.flame],
  7007: [2, 'fierce', SKILL.flurry],
  7013: [2, 'sturdy', SKILL.shield],
  7008: [3, 'clever', SKILL.flame, SKILL.spring],
  7010: [3, 'clever', SKILL.spring, SKILL.pounce],
  7011: [3, 'fierce', SKILL.frost, SKILL.bite],
  7009: [4, 'sturdy', SKILL.shield, SKILL.frost],
  7012: [4, 'fierce', SKILL.whirlwind, SKILL.flurry],
  7014: [4, 'clever', SKILL.doubles, SKILL.claw],
  7003: [5, 'fierce', SKILL.flame, SKILL.revive],
  7004: [5, 'fierce', SKILL.thunder, SKILL.whirlwind],
  7015: [5, 'sturdy', SKILL.thunder, SKILL.shield],
};

const species = rosterOf('pet').map(({ id, name }, at) => {
  const [Rarity, temper, ...skills] = SPECIES[id];
  const row = {
    PetId: id,
    Name: name,
    AnimId: id,
    Attr: id,
    UnitType: UNIT_TYPE.Pet,
    IsVisible: 1,
    FromID: '4',
    Rarity,
    Quality: Rarity,
    Type: Rarity >= 4 ? 4 : 1,
    UnlockItem: FIRST.pet + at,
    ChipId: FIRST.chip + at,
    RebornAnimId: [...formsOf(id), ...formsOf(id)].join('|'),
    BaseSkillId: skills.join('|'),
    RecomSkilId: TEMPERS[temper].recommended,
  };
  return { row, shares: TEMPERS[temper].shares };
});

export const Cfg_Pet2: Sample<'Cfg_Pet2_D'> = species.map(({ row }) => row);

export const Cfg_Attr_Pet: Sample<'Cfg_Attr_Pet_Data'> = species.map(({ row, shares: [life, attack, defence] }) =>
  setOf(row.Attr, 20 + 10 * row.Rarity ** 2, [10 * life, attack, 0.5 * defence]),
);

export const Cfg_Pet2Talent: Sample<'Cfg_Pet2Talent'> = species.flatMap(({ row, shares: [life, attack, defence] }) =>
  typesOf(row.Type).map((PetType, form) => {
    const talent = (share: number) => Math.round(share * (800 + 100 * row.Rarity + 100 * form));
    const Grow = 9500 + 500 * row.Rarity + 600 * form;
    return {
      PetId: row.PetId,
      PetType,
      Grow,
      HTalent: talent(4 * life),
      ATalent: talent(attack),
      DTalent: talent(defence),
    };
  }),
);

export const Cfg_Pet2_Devour: Sample<'Cfg_Pet2_Devour_D'> = range(5).map((Rarity) => ({
  Rarity,
  MaxQuality: Math.min(Rarity + 3, 7),
  MaxLevel: STAGE_LEVELS,
  MaxReborn: Rarity === 1 ? 0 : Rarity,
  Compose_Num: 10 * Rarity,
  ItemId: ConstItem.JinLiuLu,
  ItemNum: Rarity,
  ...(Rarity >= 4 && { Item2Id: PET_ITEM.fineDew, Item2Num: 1 }),
}));

export const Cfg_Pet2Level: Sample<'Cfg_Pet2Level_D'> = range(STAGE_LEVELS * (MOST_REBIRTHS + 1)).map((Level) => ({
  Level,
  ExpMax: 50 * Level + 5 * Level ** 2,
  H_Attr: 30 * Level,
  A_Attr: 3 * Level,
  D_Attr: Math.ceil(1.5 * Level),
}));

export const Cfg_Pet2Quality: Sample<'Cfg_Pet2Quality_D'> = range(7).map((Quality) => ({
  Quality,
  Devour_Num: Quality < 4 ? 2 : 3,
  Devour_Tax: `${ConstItem.Coin1}:${2000 * Quality}`,
  PillCost: `${PET_ITEM.divinePill}:${Quality ** 2}`,
  Power: Math.round(10_000 * 1.3 ** (Quality - 1)),
  CapUp: 300 * (Quality - 1),
}));

export const Cfg_Pet2Reborn: Sample<'Cfg_Pet2Reborn'> = range(4, 2).flatMap((Rarity) =>
  range(Rarity).map((Reborn) => ({
    Rarity,
    Reborn,
    Cost: `${ConstItem.RebornPill}:${5 * Reborn}`,
    AttrUp: 500 * Reborn,
    GrowUp: 300 * Reborn,
    TalentAUp: 40 * Reborn,
    TalentDUp: 40 * Reborn,
    TalentHUp: 160 * Reborn,
  })),
);

export const Cfg_Pet2_Mutation: Sample<'Cfg_Pet2_Mutation_D'> = [2, 3, 4, 4, 5, 6].map((SkillMax, at) => ({
  PetType: at + 1,
  SkillMax,
  SkillLockMax: Math.floor(SkillMax / 2),
}));

export const Cfg_PosUnlock: Sample<'Cfg_PosUnlock_Data'> = [
  { Id: 1, Condition: '' },
  { Id: 2, Condition: '1:25|3:3' },
  { Id: 3, Condition: '1:50|3:6' },
];

export const Cfg_PetEvolution: Sample<'Cfg_PetEvolution'> = [
  { PetId: 7012, ToPetId: 7003, TitleName: '青鸾涅槃', Cost: `${PET_ITEM.evolution}:10`, Icon: 'btn_evolve' },
];

const EXP_PILLS = [
  [ConstItem.ExpPill1, '初级灵兽丹', 200],
  [ConstItem.ExpPill2, '中级灵兽丹', 1000],
  [ConstItem.ExpPill3, '高级灵兽丹', 5000],
  [ConstItem.ExpPill4, '极品灵兽丹', 25_000],
] as const;

export const Cfg_Pet2Item: Sample<'Cfg_Pet2Item'> = [
  ...EXP_PILLS.map(([ItemId, , Exp]) => ({ ItemId, Exp })),
  { ItemId: PET_ITEM.growth, Kind: TrainKind.Grow, Positive_Zone: '50:150' },
  { ItemId: PET_ITEM.talent, Kind: TrainKind.Atk, Positive_Zone: '5:15' },
  { ItemId: PET_ITEM.talent, Kind: TrainKind.Def, Positive_Zone: '5:15' },
  { ItemId: PET_ITEM.talent, Kind: TrainKind.Hp, Positive_Zone: '20:60' },
];

export const Cfg_Config_Pet2: Sample<'Cfg_Config_Pet2_D'> = settings({
  PetChange1: '1:7|2:1|3:1|4:1|5:1',
  PetChange2: '1:6|2:0|3:20|4:1|5:1',
  PetAwakenLimit: '7|1:1|6|5',
  PetDevourNum: '50',
  PetComposeNum: '2',
  PetListMax: 200,
  TrainItems: `${PET_ITEM.growth}|${PET_ITEM.talent}`,
  ExpItems: `${ConstItem.ExpPill1}|${ConstItem.ExpPill2}|${ConstItem.ExpPill3}`,
});

/** Each with its icon. Every one has a plain and a high form. */
const SKILLS = Object.entries({
  强力: 12,
  必杀: 1,
  连击: 13,
  吸血: 9,
  铁甲: 11,
  再生: 10,
  反震: 5,
  敏捷: 6,
  灵慧: 15,
  神佑: 14,
});

const skills = [0, 1].flatMap((high) =>
  SKILLS.map(([name, icon], at) => {
    const number = high * SKILLS.length + at;
    const Quality = 2 * high + (at % 2);
    const row = {
      Id: FIRST.skill + number,
      ItemId: FIRST.book + number,
      Quality,
      Type: 1,
      AttrUp: 200 * (Quality + 1),
      Recycle: `${PET_ITEM.page}:${2 ** Quality}`,
    };
    return { row, icon, name: high ? `高级${name}` : name, words: `宠物升级所得的属性提升${row.AttrUp / 100}%` };
  }),
);

export const Cfg_Pet2Skill: Sample<'Cfg_Pet2Skill_D'> = skills.map(({ row, name, words }) => ({
  ...row,
  Name: name,
  Summary: words,
}));

export const Cfg_Skill: Sample<'Cfg_Skill_Data'> = skills.map(({ row, name, words, icon }) => ({
  SkillId: row.Id,
  SkillName: name,
  SkillDesc: words,
  SkillType: 2,
  SkillIconID: icon,
}));

export const Cfg_Pet2RecommenSkill: Sample<'Cfg_Pet2RecommenSkill_D'> = Object.entries({
  猛攻: [0, 1, 2, 3, 7, 9],
  坚守: [4, 5, 6, 9, 3, 8],
  灵巧: [7, 8, 2, 5, 1, 9],
}).map(([Name, picks], at) => ({
  Id: at + 1,
  Name,
  Combination: picks.map((pick) => FIRST.skill + SKILLS.length + pick).join('|'),
}));

const material = (id: number, name: string, quality: number, words: string) => goods(id, name, id, quality, words);

/** Ingots for a piece. What no page takes is not sold: the best pill, and the fruits of growth and talent. */
const PRICES = {
  ...Object.fromEntries(EXP_PILLS.slice(0, 3).map(([id, , exp]) => [id, exp / 40])),
  [ConstItem.RebornPill]: 60,
  [ConstItem.JinLiuLu]: 20,
  [PET_ITEM.evolution]: 200,
};
export const PET_MATERIALS = Object.keys(PRICES).map(Number);

export const Cfg_Item: Sample<'Cfg_Item_Data'> = [
  ...species.flatMap(({ row: { PetId, Name, Quality, Rarity, UnlockItem, ChipId } }) => [
    {
      ...goods(UnlockItem, Name, `pet_${PetId}`, Quality, `灵宠【${Name}】，出战后与你并肩作战。`),
      Type: ItemType.Pet,
      DetailType: PET_DETAIL,
      DetailId: PetId,
    },
    goods(
      ChipId,
      `${Name}碎片`,
      `petChip_${PetId}`,
      Quality,
      `集齐${PIECES_BY_RARITY * Rarity}个可合成灵宠【${Name}】。`,
    ),
  ]),
  ...skills.map(({ row, name, words }) => ({
    ...goods(
      row.ItemId,
      `${name}秘籍`,
      `petBook_${row.Quality}`,
      row.Quality + 2,
      `可让宠物学会【${name}】：${words}。`,
    ),
    Type: BOOK_TYPE,
  })),
  ...EXP_PILLS.map(([id, name, exp], at) => ({
    ...material(id, name, at + 2, `喂给宠物，可增加${exp}点经验。`),
    ...(!(id in PRICES) && { FromID: '' }),
    ...(id === ConstItem.ExpPill1 && { FromID: `${SOURCE.dungeons}|${SOURCE.shop}` }),
  })),
  material(ConstItem.RebornPill, '灵宠转生丹', 4, '宠物升到本阶段的最高等级后，可用它转生。'),
  material(ConstItem.JinLiuLu, '金柳露', 3, '用于洗炼宠物的资质与成长，洗满后可能变异。'),
  { ...material(PET_ITEM.growth, '成长果', 4, '可提升宠物的成长。'), FromID: '' },
  { ...material(PET_ITEM.talent, '资质果', 3, '可提升宠物的资质。'), FromID: '' },
  material(PET_ITEM.evolution, '涅槃火羽', 5, '小青鸾浴火涅槃所需的神羽。'),
];

export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [
  { Id: PET_TAG.notOwned, MSG: '宠物不存在' },
  { Id: PET_TAG.positionClosed, MSG: '该出战位尚未开启' },
  { Id: PET_TAG.locked, MSG: '宠物已锁定' },
  { Id: PET_TAG.fighting, MSG: '宠物正在出战' },
];

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  { Id: LIST_FULL_TEXT, MSG: '<color=#8D4A2C>宠物栏已满，请先吞噬或放生一些宠物</c>' },
];

export const Cfg_ShopCityType: Sample<'Cfg_ShopCityType_Data'> = [
  { Id: PET_SHOP, ShopId: 1, Name: '灵宠' },
  { Id: BOOK_SHOP, ShopId: 2, Name: '宠物秘籍' },
];

export const Cfg_ShopCity = [
  ...quickShop(PRICES),
  ...shelf(
    MALL.materials,
    ConstItem.Coin4,
    Object.entries(PRICES).map(([item, price]) => ({ item: Number(item), price })),
  ),
  ...shelf(
    PET_SHOP,
    ConstItem.Coin3,
    species.flatMap(({ row }) => [
      { item: row.UnlockItem, price: 40 * row.Rarity ** 3 },
      { item: row.ChipId, price: 4 * row.Rarity ** 2 },
    ]),
  ),
  ...shelf(
    BOOK_SHOP,
    ConstItem.Coin4,
    skills.map(({ row }) => ({ item: row.ItemId, price: 100 * (row.Quality + 1) ** 2 })),
  ),
];
