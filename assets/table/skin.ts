import {
  type DyedFigure,
  heroSkins as heroLooks,
  partnerSkins as looksOfPartner,
  PARTNER_SKINS,
  SUIT_GEAR_FIGURES,
  skinFigures,
} from '#look/figures/dyed';
import { type FigureKind, rosterOf } from '#look/figures/roster';
import type { Row, Sample } from '#m/cfg/tables/index';
import { ItemType } from '#s/m/bag/itemKinds';
import { FuncType } from '#s/m/grade/FuncType';
import { EXTENSION_KINDS } from '#s/m/skin/extensionKinds';
import { SkinFn } from '#s/m/skin/ids';
import { isFashionSuit, isOutfit, SKINTYPE, SPIRIT_PILL } from '#s/m/skin/kinds';
import { SKILL } from './battle';
import { GRADE_ITEM } from './grade';
import { fn, goods, range, setOf, settings } from './rows';
import { SUIT_DRESSES } from './suitDresses';

type SkinRow = Partial<Row<'Cfg_Skin_Data'>> & { Id: number; Name: string; Type: number; UnlockItem: number };

export const SKIN_ITEM = { suitStone: 108_050, extensionStone: 108_051 };

/** The tab on which the parts of fashion suits are activated like any other skin. */
export const SUIT_FIELD = 4;
const FIRST_OWNER: Record<number, number> = { [FuncType.HeroSknExt]: 1 };
const TOP_STAR = { role: 10, grade: 25 };
const SUIT_LEVELS = 5;
const MORE_ATTACK = 108_001;
/** The first ids of attribute sets that go by a number. */
const SETS = {
  skill: 10_800_300,
  suitLevel: 10_800_400,
  bonus: 10_800_500,
  extension: 10_800_600,
  increase: 10_800_700,
};

/** What a type's skins have in common. Their items take the ids from `items` on. */
interface Kind {
  type: number;
  figures: FigureKind;
  items: number;
  detail: number;
  /** Their skins also raise a line's pill cap and its advancement attributes. */
  isLine?: true;
}

const ROLE: Kind = { type: SkinFn.fashion, figures: 'role', items: 108_060, detail: 3 };
const MOUNT: Kind = { type: FuncType.Horse, figures: 'mount', items: 108_080, detail: 4 };
const WING: Kind = { type: FuncType.Wing, figures: 'wing', items: 108_100, detail: 4 };
const WEAPON: Kind = { type: FuncType.Weapon, figures: 'weapon', items: 108_120, detail: 4 };
const TREASURE: Kind = { type: FuncType.Precious, figures: 'treasure', items: 108_140, detail: 4 };
const PARTNERS: Kind[] = [
  { type: FuncType.Warrior, figures: 'warGod', items: 108_160, detail: 9 },
  { type: FuncType.FairyCx, figures: 'mergedFairy', items: 108_165, detail: 4 },
  { type: FuncType.YanJa, figures: 'mecha', items: 108_175, detail: 4 },
  { type: FuncType.HeroSknExt, figures: 'hero', items: 108_180, detail: 4 },
  { type: FuncType.DrgTrain, figures: 'dragon', items: 108_185, detail: 22 },
  { type: FuncType.FaQi, figures: 'treasure', items: 108_150, detail: 4, isLine: true },
  { type: FuncType.YanJBW, figures: 'wingman', items: 108_155, detail: 4, isLine: true },
];
/** The parts of an outfit share one figure, so their items show a crown, a robe, a belt and boots. */
const OUTFIT_PICTURES = ['1006', '1007', '1008', '1010'];
const FIRST_SUIT_ITEM = 108_200;
const FIRST_HERO_SKIN_ITEM = 111_030;

/**
 * A role skin has the id of its man; the woman's figure is the next. The first pair is the plain dress. Where the drawn
 * figures come with the levels of a line, its skins look otherwise; they keep the ids of the figures in whose shape they are.
 */
function looksOf({ figures }: Kind) {
  if (figures !== 'role') {
    const own = skinFigures(figures).map(({ id, of, name }) => ({ id: of, name, AnimId: `${id}` }));
    return own.length > 0 ? own : rosterOf(figures).map(({ id, name }) => ({ id, name, AnimId: `${id}` }));
  }
  const men = rosterOf(figures).filter(({ id }) => id % 2 === 1 && id > 1001);
  return men.map(({ id, name }) => ({ id, name, AnimId: `${id}|${id + 1}` }));
}

/** A skin with its item and its attribute set, which has the item's id. */
function skinOf(kind: Kind, quality: number, row: Omit<SkinRow, 'Type'> & { Type?: number }, raisesLine = 0) {
  const isRole = kind === ROLE;
  const skin: SkinRow = {
    Type: kind.type,
    FuncType: isRole ? FuncType.RoleEquip : kind.type,
    AttrId: row.UnlockItem,
    IsShow: 1,
    ...row,
  };
  const picture = String(skin.AnimId).replace(/\d+/g, 'skin_$&');
  const item = {
    ...goods(skin.UnlockItem, skin.Name, picture, quality, `可激活外观【${skin.Name}】，激活后可用来升星。`),
    Type: ItemType.Skin,
    DetailType: kind.detail,
    DetailId: skin.Id,
    ObjType: isRole ? 10_081 : 0,
    AttrId: skin.AttrId,
    ClientFunc: `${SkinFn.skinItem}`,
  };
  const bonus = raisesLine ? { GradeType: kind.type, GradeAdd: 100 * raisesLine } : {};
  return { skin, item, set: { ...setOf(skin.UnlockItem, 10 * quality ** 2), ...bonus } };
}

/** Their ids are those of their figures. The first half is on tab 1, the last alone on tab 3. */
const singles = [ROLE, MOUNT, WING, WEAPON, TREASURE].flatMap((kind) =>
  looksOf(kind).map(({ id, name, AnimId }, at, { length }) => {
    const quality = Math.min(3 + Math.floor(at / 2), 7);
    const row = {
      Id: id,
      Name: name,
      AnimId,
      NamePic: `name_${kind === ROLE ? id : AnimId}`,
      UnlockItem: kind.items + at,
      FieldId: 1 + Number(at >= length / 2) + Number(at === length - 1),
      Prize: 5 * (quality - 2),
    };
    return skinOf(kind, quality, row, kind === ROLE ? 0 : quality);
  }),
);

const lookOf = ({ id, name }: DyedFigure) => ({ Name: name, AnimId: `${id}` });

/** Three of each kind, the last with an extension (of the merged fairy's, all). Those of heroes belong to the first one. */
const partnerSkins = PARTNERS.flatMap((kind) =>
  ['流云', '赤霞', '九霄'].map((prefix, at) => {
    const looks = looksOf(kind);
    const own = PARTNER_SKINS.some((figure) => figure.kind === kind.figures) && looksOfPartner(kind.figures)[at];
    const plain = looks[(at + 1) % looks.length];
    const { Name, AnimId } = own ? lookOf(own) : { Name: prefix + plain.name, AnimId: plain.AnimId };
    const BelongToId = FIRST_OWNER[kind.type] ?? 0;
    const isExtended =
      kind.type === FuncType.FairyCx ||
      (at === 2 && kind.type in EXTENSION_KINDS) ||
      (at === 1 && kind.type === FuncType.YanJa);
    const SpeFuncType = isExtended ? kind.type : 0;
    const row = {
      Id: kind.type * 100 + 11 + at,
      Name,
      AnimId,
      UnlockItem: kind.items + at,
      FieldId: 1,
      Prize: kind.isLine ? 10 : 0,
    };
    const asWarGod = kind.type === FuncType.Warrior && { SpeFuncType: kind.type, NamePic: `name_${row.Id}` };
    return skinOf(kind, 4 + at, { ...row, BelongToId, SpeFuncType, ...asWarGod }, kind.isLine ? 4 + at : 0);
  }),
);

/** Every other hero has one skin, which has the extension. */
const heroSkins = PARTNERS.filter(({ type }) => type === FuncType.HeroSknExt).flatMap((kind) =>
  heroLooks.map((figure, index) => {
    const at = index + 1;
    const row = { Id: kind.type * 100 + 21 + at, ...lookOf(figure), UnlockItem: FIRST_HERO_SKIN_ITEM + at };
    return skinOf(kind, 6, { ...row, FieldId: 1, BelongToId: at + 1, SpeFuncType: kind.type });
  }),
);

type Dresses = Record<string, readonly [man: number, ...unknown[]]>;

const SUITS: [kind: SKINTYPE, parts: Kind[], partNames: string[], suits: Dresses][] = [
  [SKINTYPE.XZ, [ROLE, ROLE, ROLE, ROLE], ['冠', '衣', '带', '履'], SUIT_DRESSES.XZ],
  [SKINTYPE.RYXZ, [ROLE, ROLE, ROLE, ROLE], ['冠', '衣', '带', '履'], SUIT_DRESSES.RYXZ],
  [SKINTYPE.HD, [ROLE, MOUNT, WING, WEAPON], ['衣', '骑', '翼', '兵'], SUIT_DRESSES.HD],
  [SKINTYPE.SZT, [ROLE, WEAPON, WING, MOUNT], ['衣', '兵', '翼', '骑'], SUIT_DRESSES.SZT],
  [SKINTYPE.YYT, [ROLE, WEAPON, WING, MOUNT], ['衣', '兵', '翼', '骑'], SUIT_DRESSES.YYT],
];

/** An `HD` suit is unlocked whole, by one item. */
const suits = SUITS.flatMap(([Type, kinds, partNames, names], group) =>
  Object.entries(names).map(([name, [man]], at) => {
    const Id = 10 * Type + at + 1;
    const firstItem = FIRST_SUIT_ITEM + 12 * group + 4 * at;
    const parts = kinds.map((kind, part) => {
      const gear = SUIT_GEAR_FIGURES.find(({ id, kind: of }) => of === kind.figures && Math.floor(id / 10) === man);
      const AnimId = gear ? `${gear.id}` : `${man}|${man + 1}`;
      const UnlockItem = Type === SKINTYPE.HD ? firstItem : firstItem + part;
      const row = {
        Id: 1_080_000 + 10 * Id + part,
        Name: `${name}仙${partNames[part]}`,
        AnimId,
        UnlockItem,
        ...(isFashionSuit(Type) ? { FieldId: SUIT_FIELD } : { IsSuit: 1 }),
      };
      return skinOf(kind, 4 + at, isOutfit(Type) ? { ...row, Type: SkinFn.outfit } : row);
    });
    const suit = {
      Id,
      Type,
      Name: `${name}${isOutfit(Type) ? '仙装' : '套装'}`,
      SkinRequire: parts.map(({ skin }) => skin.Id).join('|'),
      IsShow: 1,
      IconId: `${firstItem}`,
      SortId: at + 1,
      ...(Type === SKINTYPE.HD
        ? { ActiveDesc: `使用【${name}套装】即可激活整套外观` }
        : { AttrId2: SETS.bonus + 2, AttrId3: SETS.bonus + 3, AttrId4: SETS.bonus + 4 }),
    };
    if (isOutfit(Type)) for (const [part, { item }] of parts.entries()) item.PicID = OUTFIT_PICTURES[part];
    if (Type === SKINTYPE.HD) Object.assign(parts[0].item, { Name: suit.Name, Description: '可激活整套外观。' });
    return { suit, parts };
  }),
);

const everySkin = [...singles, ...partnerSkins, ...heroSkins, ...suits.flatMap(({ parts }) => parts)];
const withOwnItem = everySkin.filter(
  ({ item }, at) => everySkin.findIndex((other) => other.item.Id === item.Id) === at,
);

export const Cfg_Skin = everySkin.map(({ skin }) => skin);
export const Cfg_SkinSuit: Sample<'Cfg_SkinSuit_Data'> = suits.map(({ suit }) => suit);

export const Cfg_SkinSuitUp: Sample<'Cfg_SkinSuitUp_Data'> = range(SUIT_LEVELS + 1, 0).map((Level) =>
  Level
    ? { Level, AttrId: SETS.suitLevel + Level, Part_Level: Level, Item_Id: `${SKIN_ITEM.suitStone}:${5 * Level}` }
    : { Level },
);

const increases = (Id: number, length: number) =>
  range(length).map((level) => ({ Id, IncreaseId: `${MORE_ATTACK}`, IncreaseLevel: `${level}` }));

/** Every role skin but the plainest has one. */
export const Cfg_SkinSkill: Sample<'Cfg_SkinSkill_Data'> = singles
  .filter(({ skin }) => skin.Type === SkinFn.fashion)
  .slice(1)
  .flatMap(({ skin }) => increases(skin.Id, TOP_STAR.role));

export const Cfg_SkinSuitSkill: Sample<'Cfg_SkinSuitSkill_Data'> = suits
  .filter(({ suit }) => suit.Type === SKINTYPE.RYXZ)
  .flatMap(({ suit }) =>
    range(SUIT_LEVELS).map((level) => ({ Id: suit.Id, SkillId: `${SKILL.doubles}`, SkillLevel: `${level}` })),
  );

export const Cfg_Increase: Sample<'Cfg_Increase_Data'> = range(TOP_STAR.role).map((Level) => ({
  Id: MORE_ATTACK,
  Level,
  Name: '霓裳之力',
  Icon: 6,
  Quality: 4,
  Desc: '攻击提升{0}%',
  Value: Level / 2,
  AttrId: SETS.increase + Level,
}));

const FIGHT_SKILLS: Record<number, { ActiveSkillIds?: number; PassiveSkills?: number }> = {
  [FuncType.Warrior]: { ActiveSkillIds: SKILL.swordRain },
  [FuncType.FairyCx]: { ActiveSkillIds: SKILL.swordRain, PassiveSkills: SKILL.spring },
  [FuncType.YanJa]: { PassiveSkills: SKILL.swordRain },
  [FuncType.DrgTrain]: { PassiveSkills: SKILL.thunder },
};

export const Cfg_SkinGradeSkill: Sample<'Cfg_SkinGradeSkill_Data'> = [...singles, ...partnerSkins, ...heroSkins]
  .filter(({ skin }) => skin.Type !== SkinFn.fashion)
  .flatMap(({ skin }) =>
    [1, 5, 10].map((Limit, at) => ({
      SkinId: skin.Id,
      Grade: 1,
      Star: at + 1,
      Limit,
      AttrId: SETS.skill + at + 1,
      Icon: (skin.Id % 16) + 1,
      Name: '灵光护体',
      ...Object.fromEntries(
        Object.entries(FIGHT_SKILLS[skin.Type] ?? {}).map(([column, id]) => [column, `${id}:${at + 1}`]),
      ),
    })),
  );

const MOST_GRADES = 3;
const LEVELS_PER_GRADE = 4;

/** `starsFor` tells the stars that a level asks for. */
export function extensionOf(
  type: FuncType,
  grades = 2,
  starsFor = (step: number) => 3 * step,
): Sample<'Cfg_GoldChange_Warrior'> {
  const extended = Cfg_Skin.filter(({ SpeFuncType }) => SpeFuncType === type);
  return extended.flatMap(({ Id: SkinId }) =>
    range(grades * LEVELS_PER_GRADE).map((step) => {
      const GCGrade = Math.ceil(step / LEVELS_PER_GRADE);
      const skill = `${SKILL.swordRain}:${GCGrade}`;
      return {
        SkinId,
        GCGrade,
        GCLevel: step - (GCGrade - 1) * LEVELS_PER_GRADE,
        CondStar: starsFor(step),
        LimitStar: Math.min(starsFor(step + 1), TOP_STAR.grade),
        CostItem: `${SKIN_ITEM.extensionStone}:${5 * step}`,
        AttrId: SETS.extension + step,
        SkillId: skill,
        ...(step % LEVELS_PER_GRADE === 0 && {
          SkillLv: skill,
          ShowSkillId: `${SKILL.swordRain}`,
          ShowSkilDesc: `万剑诀提升至${GCGrade}级`,
        }),
      };
    }),
  );
}

/** After the first grade one star a level is enough, so that all grades fit under the top star. */
export const Cfg_FairySkinExt_ShengXian = extensionOf(FuncType.FairyCx, MOST_GRADES, (step) =>
  step > 3 * LEVELS_PER_GRADE ? TOP_STAR.grade : Math.min(3 * step, 8 + step),
);
export const Cfg_YanJia_zhujia = extensionOf(FuncType.YanJa).map((row) => ({
  ...row,
  PassiveSkillId: row.SkillId,
  HeadPic: 'img_tianxian1',
}));
export const Cfg_YanJia_Peizhi = Cfg_Skin.filter(({ SpeFuncType }) => SpeFuncType === FuncType.YanJa).map(({ Id }) => ({
  SkinId: Id,
  Aid: '590',
}));

export const Cfg_GradePill: Sample<'Cfg_GradePill_Data'> = [
  { Type: SkinFn.fashion, MindPill: SPIRIT_PILL, SoulPill: GRADE_ITEM.soulPill, SoulPillAdd: 10 },
];

export const Cfg_Item: Sample<'Cfg_Item_Data'> = [
  { ...goods(SPIRIT_PILL, '时装炼神丹', SPIRIT_PILL, 4, '为时装炼神，可永久提升属性。'), AttrId: SPIRIT_PILL },
  goods(SKIN_ITEM.suitStone, '天蚕仙丝', 206, 5, '仙装升阶时所需。'),
  goods(SKIN_ITEM.extensionStone, '蜕凡晶', SKIN_ITEM.extensionStone, 5, '伙伴的外观更进一步时所需。'),
  ...withOwnItem.map(({ item }) => item),
];

export const Cfg_Attribute = [
  setOf(SPIRIT_PILL, 4),
  ...withOwnItem.map(({ set }) => set),
  ...range(3).map((star) => setOf(SETS.skill + star, 20 * star)),
  ...range(SUIT_LEVELS).map((level) => setOf(SETS.suitLevel + level, 150 * level)),
  ...[2, 3, 4].map((parts) => setOf(SETS.bonus + parts, 50 * parts)),
  ...range(MOST_GRADES * LEVELS_PER_GRADE).map((step) => setOf(SETS.extension + step, 80 * step)),
  ...range(TOP_STAR.role).map((level) => ({ Id: SETS.increase + level, Attr_52: 50 * level })),
];

export const Cfg_Config = settings({
  SkinUpAttrMulti: 2000,
  SkinLevel_Role: TOP_STAR.role,
  SkinLevel_Grade: TOP_STAR.grade,
  SkinDrugAdd: 1,
});

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  fn(SkinFn.fashion, '时装', 10),
  fn(SkinFn.outfit, '仙装', 40),
  fn(SkinFn.gradeSkins, '皮肤图鉴', 16),
  fn(SkinFn.partnerSkins, '伙伴皮肤', 16),
  fn(SkinFn.skinItem, '使用皮肤', 1),
  fn(FuncType.GoldChange, '星变', 55),
  fn(SkinFn.fairyAscension, '升仙', 55),
  fn(SkinFn.fairyBoyPotential, '潜能', 55),
  fn(SkinFn.mechaArmour, '铸甲', 55),
  fn(FuncType.HeroSknExt, '武圣', 60),
];

export const SKIN_TAG = { notOwned: 108_000, lowStar: 108_001, heldByExtension: 108_002, fewParts: 108_003 };

export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [
  { Id: SKIN_TAG.notOwned, MSG: '请先激活该外观' },
  { Id: SKIN_TAG.lowStar, MSG: '外观星级不足' },
  { Id: SKIN_TAG.heldByExtension, MSG: '请先提升该外观的进阶等级' },
  { Id: SKIN_TAG.fewParts, MSG: '套装部件不足' },
  {
    Id: 108_010,
    MSG: '1.皮肤达到指定星级后，可在皮肤界面激活进阶。\n2.每提升一级可获得属性，并提高皮肤的星级上限。\n3.每一阶圆满时，神通技随之提升。',
  },
];
