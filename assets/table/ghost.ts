import { skinFigures } from '#look/figures/dyed';
import { rosterOf } from '#look/figures/roster';
import type { Sample } from '#m/cfg/tables/index';
import { ItemType } from '#s/m/bag/itemKinds';
import { FuncType } from '#s/m/grade/FuncType';
import { ZORVAN_SKINS, ZORVAN_WEAPONS } from '#s/m/grade/lines';
import { SKILL_ROWS, SKIN_FORM, SkillOwner } from '#s/m/role/ghost/ids';
import { RoleFn } from '#s/m/role/ids';
import { SkinFn } from '#s/m/skin/ids';
import { ROLE_SKILLS, showing } from './battle';
import { ITEM, SOURCE } from './items';
import { fn, goods, range, setOf, settings, usedIn } from './rows';
import { alsoQuick, MALL, shelf } from './shelves';

export const GHOST_ITEM = {
  essence: 106_450,
  book: 106_451,
  seal: 106_452,
  starSand: 106_453,
  iron: 106_454,
  incense: 106_455,
};
export const ghostPiece = (companion: number, part: number) => 106_389 + 10 * companion + part;
export const ghostPill = (companion: number) => 106_459 + companion;
/** A skin has the id of its item. */
export const ghostSkin = (companion: number) => 106_469 + companion;
export const ghostWeaponSkin = (companion: number) => 106_474 + companion;

const TOP = { level: 30, star: 6, skill: 10, weapon: 10 };
const GRADES = 2;
const LEVELS_PER_GRADE = 5;
const PIECES = ['灵刃', '灵肩', '灵腕', '灵链', '灵戒', '灵冠', '灵衣', '灵带', '灵裳', '灵履'];
const SKILL_LEVELS = [1, 5, 10, 20];
/** A companion's first skill borrows the icon of a common one. */
const FIRST_ICONS = [1, 6, 4, 3, 5];
/** The strokes of gold, wood, water, fire and earth. */
const EFFECTS = [5001, 5007, 5005, 5003, 5010];
const LORE = [
  { weapon: '太白剑', skills: ['裂金', '锋芒', '碎玉', '万刃'], art: '金戈铁马' },
  { weapon: '建木杖', skills: ['缠藤', '飞叶', '落英', '森罗'], art: '枯木逢春' },
  { weapon: '沧溟珠', skills: ['凝霜', '叠浪', '寒潮', '归墟'], art: '海纳百川' },
  { weapon: '离火扇', skills: ['流火', '燎原', '焚心', '天烬'], art: '浴火重生' },
  { weapon: '镇岳印', skills: ['飞岩', '震地', '崩山', '坤舆'], art: '不动如山' },
];

const sets: ReturnType<typeof setOf>[] = [];

/** Files a set of that size, and answers its id. */
function gives(size: number): number {
  const Id = 10_640_000 + sets.length;
  sets.push(setOf(Id, size));
  return Id;
}

const companions = rosterOf('companion').map(({ id: figure, name }, at) => ({
  Id: at + 1,
  Name: name,
  short: name.slice(-2),
  AnimId: `${figure}`,
  might: 1 + at / 2,
  skinType: ZORVAN_SKINS[at],
  weaponType: ZORVAN_WEAPONS[at],
  plain: 106_480 + at,
  plainWeapon: 106_485 + at,
  ...LORE[at],
}));

export const Cfg_Zorvan: Sample<'Cfg_Zorvan_Data'> = companions.map(({ Id, Name, might, plain }) => ({
  Id,
  Name,
  SkinId: plain,
  Devour: ghostPill(Id),
  AttrId: gives(200 * might),
  PrevZVId: Id - 1,
  Unlock: Id > 1 ? `${Id - 1}:${5 * (Id - 1)}` : '',
}));

export const Cfg_Zorvan_Level: Sample<'Cfg_Zorvan_Level_Data'> = companions.flatMap(({ Id, might }) =>
  range(TOP.level).map((Level) => ({
    Id: 100 * Id + Level,
    ZVld: Id,
    Level,
    AttrId: gives(30 * Level * might),
    Exp: 20 + 10 * Level,
    ItemId: GHOST_ITEM.essence,
    ItemNum: Id,
    DevourMax: 5 * Level,
  })),
);

export const Cfg_ZVConfig = settings({ ZVLevelUpItemSource: `${SOURCE.shop}`, ZVLevelItemPerExp: 10 });

export const Cfg_Zorvan_LW: Sample<'Cfg_Zorvan_LW_Data'> = companions.map(({ Id, plainWeapon }) => ({
  Id,
  ZVId: Id,
  SkinId: plainWeapon,
  NeedLevel: 3,
}));

export const Cfg_ZV_LW_Level: Sample<'Cfg_ZV_LW_Level_Data'> = companions.flatMap(({ Id, might }) =>
  range(TOP.weapon).map((Level) => ({
    Id: 100 * Id + Level,
    ZVId: Id,
    Level,
    AttrId: gives(80 * Level * might),
    CostItem: `${GHOST_ITEM.iron}:${5 * Level}`,
  })),
);

export const Cfg_Zorvan_Skill = companions.flatMap(({ Id, might, skills, weapon }) => {
  const common = {
    ObjId: Id,
    MaxLevel: TOP.skill,
    UnlockItem: GHOST_ITEM.seal,
    UnlockItemNum: Id,
    ItemId: GHOST_ITEM.book,
    ItemNum: 2,
    ItemNumInc: 2,
    AttrBase: gives(40 * might),
    AttrLevel: gives(20 * might),
  };
  const own = skills.map((name, at) => ({
    Id: SKILL_ROWS * (Id - 1) + at + 1,
    Name: `幻·${name}`,
    IsSelf: SkillOwner.companion,
    Unlock: SKILL_LEVELS[at],
    SkillId: 147 + 4 * Id + at,
    RoleSkillId: ROLE_SKILLS[Id],
  }));
  const ofWeapon = {
    Id: SKILL_ROWS * Id,
    Name: `幻·${weapon}`,
    IsSelf: SkillOwner.weapon,
    Unlock: 0,
    SkillId: 9800 + Id,
    RoleSkillId: 0,
  };
  return [...own, ofWeapon].map((row) => ({ ...common, ...row }));
}) satisfies Sample<'Cfg_Zorvan_Skill_Data'>;

/** The skills of the companions and their weapons, in both forms. `linked` is the role's skill that lends its level. */
export const COMPANION_SKILLS = Cfg_Zorvan_Skill.flatMap(({ Id, ObjId, SkillId, RoleSkillId, Name, IsSelf }) => {
  const slot = Id % SKILL_ROWS;
  const icon = slot === 1 ? FIRST_ICONS[ObjId - 1] : 106_400 + Id;
  const common = { targets: slot || 1, icon, effect: EFFECTS[ObjId - 1], linked: RoleSkillId };
  const skinName = Name.replace('幻·', '幻神·');
  return [
    { SkillId, name: Name, percent: 110, ...common },
    { SkillId: SkillId + SKIN_FORM[IsSelf].offset, name: skinName, percent: 150, ...common },
  ];
});
export const COMPANION_ARTS = companions.map(({ Id }) => 106_400 + Id);

export const Cfg_Skill: Sample<'Cfg_Skill_Data'> = [
  ...COMPANION_SKILLS.map(({ SkillId, name, targets, icon, effect }) => ({
    SkillId,
    SkillName: name,
    ClientSkillName: 1,
    SkillIconID: icon,
    SkillType: 1,
    TargetNum: targets,
    ...showing(effect),
    SkillDesc: `对${targets}个敌人造成{1}%伤害，附加{2}点伤害`,
  })),
  ...companions.map(({ Id, art }) => ({
    SkillId: COMPANION_ARTS[Id - 1],
    SkillName: art,
    SkillIconID: 106_400 + SKILL_ROWS * Id - 1,
    SkillType: 2,
    SkillDesc: 'Zorvan出战时，技能伤害提升{1}%',
  })),
];

export const Cfg_SkillData: Sample<'Cfg_SkillData3_Data'> = [
  ...COMPANION_SKILLS.map(({ SkillId, percent }) => ({
    SkillId,
    SkillLevel: 1,
    Effect_Type: 1,
    Quality: 4,
    Param2: '0:999:200:20',
    Param1: range(TOP.skill)
      .map((level) => `${level}:${level}:${percent + 5 * level}`)
      .join('|'),
  })),
  ...companions.flatMap(({ Id }) =>
    range(GRADES).map((SkillLevel) => ({
      SkillId: COMPANION_ARTS[Id - 1],
      SkillLevel,
      Effect_Type: 2,
      Quality: 3 + SkillLevel,
      Cparam: `${8 * SkillLevel}`,
    })),
  ),
];

export const Cfg_Skin = companions.flatMap(({ Id, Name, short, weapon, AnimId, might, ...ids }) => {
  const of = (type: number) => ({ Type: type, FuncType: type, AnimId, IsShow: 1, FieldId: 1 });
  const sold = (id: number, size: number) => ({
    Id: id,
    UnlockItem: id,
    AttrId: gives(size * might),
    AnimId: `${skinFigures('companion')[Id - 1].id}`,
  });
  return [
    { ...of(ids.skinType), Id: ids.plain, Name, UnlockItem: 0 },
    { ...of(ids.skinType), ...sold(ghostSkin(Id), 300), Name: `幻神·${short}`, SpeFuncType: ids.skinType },
    { ...of(ids.weaponType), Id: ids.plainWeapon, Name: weapon, UnlockItem: 0 },
    { ...of(ids.weaponType), ...sold(ghostWeaponSkin(Id), 200), Name: `幻神·${weapon}` },
  ];
}) satisfies Sample<'Cfg_Skin_Data'>;

export const Cfg_ZV_HuanShen: Sample<'Cfg_ZV_HuanShen'> = companions.flatMap(({ Id, might }) =>
  range(GRADES * LEVELS_PER_GRADE).map((step) => {
    const GCGrade = Math.ceil(step / LEVELS_PER_GRADE);
    const GCLevel = step - (GCGrade - 1) * LEVELS_PER_GRADE;
    return {
      SkinId: ghostSkin(Id),
      GCGrade,
      GCLevel,
      CondStar: 2 * step,
      LimitStar: 2 * step + 2,
      AttrId: gives(90 * step * might),
      CostItem: `${GHOST_ITEM.incense}:${4 * step}`,
      ...(GCLevel === 1 && { SkillLv: `${COMPANION_ARTS[Id - 1]}:${GCGrade}` }),
      ...(GCLevel > 1 &&
        GCLevel % 2 === 1 && { SkillId: `0:${2 * step}:${50 * step}`, ShowSkilDesc: '专属技能伤害提升|附加伤害' }),
    };
  }),
);

export const Cfg_EquipStars: Sample<'Cfg_EquipStars_D'> = companions.flatMap(({ Id }) =>
  range(TOP.star).map((Star) => ({
    ObjType: FuncType.Zorvan,
    ObjId: Id,
    Star,
    Quality: 4,
    AttrInc: 10_000 * Star,
    Item: Star > 2 ? `${GHOST_ITEM.starSand}:${5 * (Star - 2)}` : '',
  })),
);

export const Cfg_EquipSuit: Sample<'Cfg_EquipSuit_D'> = companions.flatMap(({ Id, might }) =>
  range(5).map((Level) => ({
    ObjType: FuncType.Zorvan,
    ObjId: Id,
    Level,
    Count: 2 * Level,
    Attr: gives(60 * Level * might),
  })),
);

const pieces = companions.flatMap(({ Id, short, might }) =>
  PIECES.map((name, at) => ({
    Id: ghostPiece(Id, at + 1),
    Name: short + name,
    PicID: `${ghostPiece(1, at + 1)}`,
    Quality: Math.min(2 + Id, 6),
    Type: 6,
    DetailType: 2,
    EquipType: 6,
    ObjType: FuncType.Zorvan,
    ObjId: Id,
    EquipPart: at + 1,
    Level: 1,
    Star: 1,
    AttrId: gives((30 + at) * might),
    FromID: `${SOURCE.shop}`,
  })),
);

const material = (id: number, name: string, quality: number, text: string) => goods(id, name, id, quality, text);
const materials = usedIn(RoleFn.companion, [
  material(GHOST_ITEM.essence, 'Zorvan精魄', 3, 'Zorvan升级时所需。'),
  material(GHOST_ITEM.book, '魂技残卷', 4, '提升Zorvan与灵武的技能时所需。'),
  material(GHOST_ITEM.seal, '启灵符', 4, '激活Zorvan技能时所需。'),
  material(GHOST_ITEM.starSand, '魂星砂', 4, 'Zorvan装备升至3星及以上时所需。'),
  material(GHOST_ITEM.iron, '灵武玄铁', 4, '激活和提升灵武时所需。'),
  material(GHOST_ITEM.incense, '化神香', 5, 'Zorvan化神时所需。'),
  ...companions.map(({ Id, Name, might }) => ({
    ...material(ghostPill(Id), `${Name[0]}灵丹`, 4, `供${Name}吞噬，可永久提升属性。`),
    PicID: `${ghostPill(1)}`,
    AttrId: gives(5 * might),
  })),
]);
const skinItems = Cfg_Skin.filter(({ UnlockItem }) => UnlockItem).map(({ Id, Name }) => ({
  ...goods(Id, Name, Id, 5, `可在Zorvan界面激活外观【${Name}】，激活后可用来升星。`),
  Type: ItemType.Skin,
  DetailType: 4,
  DetailId: Id,
  ClientFunc: SkinFn.skinItem,
}));

export const Cfg_Item: Sample<'Cfg_Item_Data'> = [...pieces, ...materials, ...skinItems];
export const Cfg_Attribute = sets;

const materialShelf = shelf(
  MALL.materials,
  ITEM.jade,
  materials.map(({ Id, Quality }) => ({ item: Id, price: Quality })),
);

export const Cfg_ShopCity = [
  ...materialShelf,
  ...alsoQuick(materialShelf),
  ...shelf(
    MALL.gear,
    ITEM.ingot,
    pieces.map(({ Id, ObjId }) => ({ item: Id, price: 60 * ObjId })),
  ),
  ...shelf(
    MALL.looks,
    ITEM.jade,
    skinItems.map(({ Id }) => ({ item: Id, price: 480 })),
  ),
];

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  fn(RoleFn.companion, 'Zorvan', 60),
  fn(SkinFn.companionTransform, '化神', 70),
];

export const GHOST_TAG = { inactive: 106_400, lowLevel: 106_401, notDressed: 106_402, nothingBetter: 106_403 };

export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [
  { Id: GHOST_TAG.inactive, MSG: '请先激活该Zorvan' },
  { Id: GHOST_TAG.lowLevel, MSG: 'Zorvan等级不足' },
  { Id: GHOST_TAG.notDressed, MSG: '请先穿戴齐所有装备' },
  { Id: GHOST_TAG.nothingBetter, MSG: '暂无更好的装备' },
];

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: 20124,
    MSG: '1.Zorvan依次激活，前一位达到指定等级后方可激活下一位。\n2.穿齐十件装备后，Zorvan可以升级和出战。\n3.三件同名同星的装备可合成一件更高星的装备。\n4.所有已激活Zorvan的属性都会生效。',
  },
  {
    Id: 20412,
    MSG: '1.幻神皮肤达到指定星级后，可在皮肤界面激活化神。\n2.每提升一层可获得属性，并提高皮肤的星级上限。\n3.化神可领悟神通技，并增强Zorvan的专属技能。',
  },
];
