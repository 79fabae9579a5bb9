/** The heavenly fairies, the merged fairy, and their two advancement lines. */

import { RANK_NAMES } from '#look/features/fairyRanks.list';
import { rosterOf } from '#look/figures/roster';
import type { Sample } from '#m/cfg/tables/index';
import { ItemType } from '#s/m/bag/itemKinds';
import { FAIRY_DETAIL, FairyFn, MERGED_STARS } from '#s/m/fairy/ids';
import { FuncType } from '#s/m/grade/FuncType';
import { LobbySlot } from '#s/m/main/functionIds';
import { SKILL } from './battle';
import { gradeLine } from './grade';
import { ITEM, SOURCE } from './items';
import { fn, goods, range, setOf, settings } from './rows';
import { alsoQuick, MALL, shelf } from './shelves';

const LEVELS = 40;
const STARS = 5;
const AWAKENINGS = 3;
export const FRAGMENTS = 20;
export const FAIRY_ITEM = { dew: 110_000, firstToken: 110_001, firstFragment: 110_011 };
/** Each adds so many percent a level, in her fights. */
export const PASSIVE = { attack: 110_001, health: 110_002, crit: 110_003 };
const PERCENT_A_LEVEL = 4;
/** The first ids of attribute sets that go by a number. */
const SETS = { fairy: 11_000_000, level: 11_000_100, star: 11_000_200, form: 11_000_400, awake: 11_000_500 };

const TRAITS: [quality: number, active: number, passives: number[]][] = [
  [3, SKILL.frost, [PASSIVE.health]],
  [3, SKILL.whirlwind, [PASSIVE.attack]],
  [4, SKILL.frost, [PASSIVE.attack, PASSIVE.health]],
  [4, SKILL.slash, [PASSIVE.attack, PASSIVE.crit]],
  [5, SKILL.whirlwind, [PASSIVE.health, PASSIVE.crit]],
  [6, SKILL.thunder, Object.values(PASSIVE)],
  [6, SKILL.flame, Object.values(PASSIVE)],
  [7, SKILL.swordRain, Object.values(PASSIVE)],
];

const atFirstLevel = (skills: number[]) => skills.map((id) => `${id}:1`).join('|');

export const Cfg_PetA = rosterOf('heavenlyFairy').map(({ id, name }, at) => {
  const [Quality, active, passives] = TRAITS[at];
  const fragment = FAIRY_ITEM.firstFragment + at;
  return {
    PetAId: id,
    AnimId: id,
    Name: name,
    Quality,
    Rarity: Quality,
    IsVisible: 1,
    Attr: SETS.fairy + Quality,
    ActiveSkillId: atFirstLevel([active]),
    PassiveSkills: atFirstLevel(passives),
    UpLev: 10,
    UnlockItem: FAIRY_ITEM.firstToken + at,
    UnlockItemTatter: `${fragment}:${FRAGMENTS}`,
    StarUpItem: fragment,
  };
}) satisfies Sample<'Cfg_PetA_Data'>;

export const Cfg_PetALevel: Sample<'Cfg_PetALevel_Data'> = range(LEVELS).map((Level) => ({
  Level,
  AttrId: SETS.level + Level,
  NeedItem: FAIRY_ITEM.dew,
  NeedTotalExp: 20 + 10 * Level,
  AddExp: 20,
}));

export const Cfg_PetAStar: Sample<'Cfg_PetAStar_Data'> = [{ PetAId: MERGED_STARS, Quality: 0 }, ...Cfg_PetA].flatMap(
  ({ PetAId, Quality }) =>
    range(STARS).map((Star) => ({
      PetAId,
      Star,
      NeedNum: 5 * (Star - 1),
      Attr: Quality && SETS.star + 10 * Quality + Star,
    })),
);

const [MERGED] = rosterOf('mergedFairy');
const AWAKENS_FROM = 5;
const BY_MERGING = 110_000;
const BY_OPENING = 110_001;

export const Cfg_Guide: Sample<'Cfg_Guide_Data'> = [
  { FuncId: FuncType.Fairy, Level: 31, Pos: LobbySlot.more, Tips: '天仙愿与你同行', CounterType: 306 },
];

export const Cfg_ItemSource: Sample<'Cfg_ItemSource_Data'> = [
  { Id: BY_MERGING, Desc: '天仙合体', FuncId: FuncType.FairyCx },
  { Id: BY_OPENING, Desc: '天仙开启时赠送', FuncId: FuncType.Fairy },
];

export const Cfg_PetAMerge = range(4).map((SkillCount) => {
  const Id = 8160 + SkillCount;
  const Quality = 2 + SkillCount;
  return {
    Id,
    PetAId: Id,
    Name: MERGED.name,
    AnimId: MERGED.id,
    Quality,
    Attr: SETS.form + Quality,
    SkillCount,
    ActiveSkillId: atFirstLevel([SKILL.swordRain]),
    PassiveSkills: atFirstLevel(Object.values(PASSIVE).slice(0, SkillCount - 1)),
    AwakePos: Number(Quality >= AWAKENS_FROM),
    UnlockItem: 110_009,
    UnlockItemTatter: '110009:1',
  };
}) satisfies Sample<'Cfg_PetAMerge_Data'>;

export const Cfg_PetAMergeLev: Sample<'Cfg_PetAMergeLev_Data'> = range(LEVELS).map((level) => ({
  AttrPresent: 300 * level,
}));

export const Cfg_PetAMergeAwake: Sample<'Cfg_PetAMergeAwake_Data'> = range(AWAKENINGS).map((quality) => ({
  Quality: quality,
  AwakeAttrId: SETS.awake + quality,
  AwakeSkillId: SKILL.thunder,
}));

export const Cfg_Config_PetAM = settings({ ItemSource: `${SOURCE.shop}` });

const PASSIVE_WORDS: [id: number, name: string, raised: string][] = [
  [PASSIVE.attack, '凌波仙姿', '攻击'],
  [PASSIVE.health, '护体仙光', '生命'],
  [PASSIVE.crit, '通明慧眼', '暴击率'],
];

export const Cfg_Skill: Sample<'Cfg_Skill_Data'> = PASSIVE_WORDS.map(([SkillId, SkillName, raised]) => ({
  SkillId,
  SkillName,
  SkillType: 2,
  SkillIconID: SkillId,
  SkillDesc: `出战时，自身${raised}提升{1}%`,
}));

export const Cfg_SkillData: Sample<'Cfg_SkillData3_Data'> = Object.values(PASSIVE).flatMap((SkillId) =>
  range(STARS).map((SkillLevel) => ({
    SkillId,
    SkillLevel,
    Effect_Type: 2,
    Quality: 2 + SkillLevel,
    Cparam: `${PERCENT_A_LEVEL * SkillLevel}`,
  })),
);

const rank = gradeLine({
  type: FuncType.FairyClass,
  items: 110_020,
  figures: 'circle',
  picture: 110_020,
  leaning: [12, 0.9, 0.7],
  skills: ['餐霞', '御虚', '洞玄', '登真'],
  pieces: ['仙箓', '玉圭', '霞帔', '云履'],
  isWon: true,
});
const artifact = gradeLine({
  type: FuncType.FaQi,
  items: 110_026,
  figures: 'treasure',
  picture: 110_026,
  leaning: [8, 1.4, 0.5],
  skills: ['蕴灵', '辟尘', '照胆', '通神'],
  pieces: ['莲花台', '如意绦', '夜明珠', '镇灵符'],
});
export const FAIRY_LINES = [rank, artifact];

/** A rank has no look of its own: its page shows the fairy who fights. */
export const Cfg_Grade_FailyClass = rank.grades.map((row) => ({
  ...row,
  Name: RANK_NAMES[row.Level - 1],
  NamePic: `name_fairy_${row.Level}`,
}));
export const Cfg_Grade_Dharma = artifact.grades;
export const Cfg_SkillGrade_FailyClass = rank.skills;
export const Cfg_SkillGrade_Dharma = artifact.skills;
export const Cfg_SkinGrade: Sample<'Cfg_Skin_Data'> = FAIRY_LINES.flatMap(({ skins }) => skins);
export const Cfg_GradePill: Sample<'Cfg_GradePill_Data'> = FAIRY_LINES.map(({ pills }) => pills);
export const Cfg_AchieveTask_Grade = FAIRY_LINES.flatMap(({ awards }) => awards);
export const Cfg_Attribute_Grade = FAIRY_LINES.flatMap(({ sets }) => sets);

export const Cfg_Item: Sample<'Cfg_Item_Data'> = [
  goods(FAIRY_ITEM.dew, '瑶池仙露', FAIRY_ITEM.dew, 3, '天仙升级时所需，每瓶增加20点经验。'),
  { ...goods(110_009, MERGED.name, `skin_${MERGED.id}`, 6, '四位天仙合体而成。'), FromID: `${BY_MERGING}` },
  ...Cfg_PetA.flatMap(({ PetAId, Name, Quality, UnlockItem, StarUpItem, Attr }) => {
    const link = { DetailId: PetAId, ClientFunc: `${FairyFn.item}` };
    const fragment = `集齐${FRAGMENTS}个可激活天仙【${Name}】，也可用来为她升星。`;
    return [
      {
        ...goods(
          UnlockItem,
          Name,
          UnlockItem,
          Quality,
          `可激活天仙【${Name}】。若已激活，则化为她的${FRAGMENTS}个碎片。`,
        ),
        ...link,
        Type: ItemType.Fairy,
        DetailType: FAIRY_DETAIL,
        AttrId: Attr,
        ...(UnlockItem === FAIRY_ITEM.firstToken && { FromID: `${BY_OPENING}` }),
      },
      { ...goods(StarUpItem, `${Name}碎片`, StarUpItem, Quality, fragment), ...link },
    ];
  }),
  ...FAIRY_LINES.flatMap(({ items }) => items),
];

export const Cfg_Attr_PetA = [
  ...range(5, 3).flatMap((quality) => [
    setOf(SETS.fairy + quality, 2 * quality ** 2),
    ...range(STARS).map((star) => setOf(SETS.star + 10 * quality + star, quality * star ** 2)),
  ]),
  ...range(LEVELS).map((level) => setOf(SETS.level + level, 2 * level)),
  ...Cfg_PetAMerge.map(({ Attr, Quality }) => setOf(Attr, 12 * Quality ** 2)),
  ...range(AWAKENINGS).map((quality) => setOf(SETS.awake + quality, 150 * quality)),
];

const stones = [rank.stone, artifact.stone];
const materialShelf = shelf(MALL.materials, ITEM.jade, [
  { item: FAIRY_ITEM.dew, price: 2 },
  ...FAIRY_LINES.flatMap(({ items }) =>
    items.map(({ Id, IsPlie }) => ({ item: Id, price: stones.includes(Id) ? 4 : IsPlie ? 10 : 60 })),
  ),
]);

export const Cfg_ShopCity = [
  ...materialShelf,
  ...alsoQuick(materialShelf, [FAIRY_ITEM.dew, ...stones]),
  ...shelf(
    MALL.looks,
    ITEM.jade,
    Cfg_PetA.flatMap(({ UnlockItem, StarUpItem, Quality }) => [
      // The first comes with the function.
      ...(UnlockItem === FAIRY_ITEM.firstToken ? [] : [{ item: UnlockItem, price: 20 * Quality ** 2, ever: 1 }]),
      { item: StarUpItem, price: Quality ** 2 },
    ]),
  ),
];

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  fn(FairyFn.item, '使用天仙', 30),
  fn(FuncType.FairyClass, '仙阶', 36),
  fn(FuncType.FairyCx, '合体天仙', 42),
  fn(FuncType.FaQi, '法器', 48),
];

export const FAIRY_TAG = {
  notOwned: 110_000,
  owned: 110_001,
  merged: 110_002,
  fighting: 110_003,
  lowLevel: 110_004,
  fewPlaced: 110_005,
  nothingBetter: 110_006,
  notWorn: 110_007,
};

export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [
  { Id: FAIRY_TAG.notOwned, MSG: '请先激活该天仙' },
  { Id: FAIRY_TAG.owned, MSG: '该天仙已激活' },
  { Id: FAIRY_TAG.merged, MSG: '该天仙已参与合体' },
  { Id: FAIRY_TAG.fighting, MSG: '出战天仙不能上阵' },
  { Id: FAIRY_TAG.lowLevel, MSG: '天仙等级不足' },
  { Id: FAIRY_TAG.fewPlaced, MSG: '请先放入四位天仙' },
  { Id: FAIRY_TAG.nothingBetter, MSG: '没有可替换的物品' },
  { Id: FAIRY_TAG.notWorn, MSG: '该部位未穿戴装备' },
];

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: 10_501,
    MSG: [
      '1.在四个合体位放入10级以上的天仙，即可激活合体天仙。',
      '2.合体天仙的品质、等级和技能等级，取四位天仙品质、等级和星级的平均值。',
      '3.品质足够时解锁两个觉醒位，都放入天仙后获得觉醒属性和觉醒技。',
      '4.任一合体位空出时，合体天仙失效。参与合体的天仙不能单独出战。',
    ].join('\n'),
  },
  {
    Id: 20_246,
    MSG: '1.合体天仙的皮肤达到指定星级后，可在皮肤界面激活升仙。\n2.每升一层可获得属性，并提高皮肤的星级上限。\n3.每一重仙位圆满时，神通技随之提升。',
  },
];
