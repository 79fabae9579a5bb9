/*
 * Builds the config rows of four grade lines (war god, war mount, god class and treasure), of
 * their extra skins, and of the star chart on which war gods spend materials. It all runs once,
 * top to bottom, when the module loads: `gradeLine` and `skinOf` each return a bundle, and the
 * `Cfg_` exports further down pick their own share out of those bundles. Ids tie the tables
 * together: an extra skin's unlock item and attribute set have one number, and a chart node finds
 * its set at `NODE_SETS + step`. Names, items and shop entries come from the same bundles, so they
 * follow a change there.
 */
import { GOD_CLASSES, WAR_GOD_RANKS, WAR_MOUNT_RANKS } from '#look/features/warGodTitles.list';
import { skinFigures } from '#look/figures/dyed';
import { rosterOf } from '#look/figures/roster';
import type { Sample } from '#m/cfg/tables/index';
import { ItemType } from '#s/m/bag/itemKinds';
import { FuncType } from '#s/m/grade/FuncType';
import { STAR_CHANGE_RULES } from '#s/m/mars/ids';
import { CURRENCY } from '#s/m/shop/ids';
import { SkinFn } from '#s/m/skin/ids';
import { SKILL } from './battle';
import { gradeLine } from './grade';
import { fn, goods, range, setOf, settings } from './rows';
import { MALL, quickShop, shelf } from './shelves';
import { Cfg_Skin as commonSkins } from './skin';

export const MARS_ITEM = { warSoul: 110_340, starSand: 110_341 };
/**
 * Ids in `Cfg_Msg`, not items, though the warrior line's item ids start from the same 110300.
 */
export const MARS_TAG = { fewGods: 110_300, wrongMaterials: 110_301 };
/** The war god whom every role starts with. */
export const PLAIN_GOD = 1_116_101;

/**
 * Base of the chart's attribute sets. Steps 1 to 15 are added to it, and both
 * `Cfg_GoldChange_Warrior` and `Cfg_Attribute` must use the same sum.
 */
const NODE_SETS = 11_030_000;
/**
 * A fourth tier would need a fourth numeral in `ShowSkilDesc`, which picks from a string of three.
 */
const TIERS = 3;
const NODES = 5;
const TOP_STAR = 25;
const SKIN_DETAIL = { [FuncType.WarriorPet]: 10, [FuncType.MarsBaby]: 4 };

/**
 * Curried so that `map` can supply the figure and its place. The place drives everything: the
 * first figure has quality 4, set strength 10 * 16 = 160 and `GradeAdd` 400; the second has
 * quality 5, 250 and 500. Reordering figures therefore changes the ids and worth of existing
 * skins.
 */
const skinOf =
  (Type: keyof typeof SKIN_DETAIL, firstItem: number) => (figure: { id: number; name: string }, at: number) => {
    const Id = Type * 100 + 11 + at;
    // Mounts count from 110330 and fairies from 110332, so there is room for two mounts before the
    // ids collide, and for eight fairies before `MARS_ITEM` begins at 110340.
    const UnlockItem = firstItem + at;
    const quality = 4 + at;
    const look = { Name: figure.name, AnimId: `${figure.id}`, NamePic: `name_${Id}` };
    return {
      row: { Id, ...look, Type, FuncType: Type, UnlockItem, AttrId: UnlockItem, IsShow: 1, FieldId: 1, Prize: 10 },
      item: {
        ...goods(UnlockItem, figure.name, UnlockItem, quality, `可激活外观【${figure.name}】，激活后可用来升星。`),
        Type: ItemType.Skin,
        DetailType: SKIN_DETAIL[Type],
        DetailId: Id,
        AttrId: UnlockItem,
        ClientFunc: SkinFn.skinItem,
      },
      set: { ...setOf(UnlockItem, 10 * quality ** 2), GradeType: Type, GradeAdd: 100 * quality },
    };
  };

/**
 * The first mount is split off because it is had without an unlock item and gets a handwritten row
 * in `Cfg_Skin`. The roster must not be empty, as that row reads its name and id.
 */
const [firstMount, ...otherMounts] = rosterOf('warMount');

export const MARS_SKINS = [
  ...[...skinFigures('warMount'), ...otherMounts].map(skinOf(FuncType.WarriorPet, 110_330)),
  ...skinFigures('fairy').map(skinOf(FuncType.MarsBaby, 110_332)),
];
/** It comes with the line. */
export const FIRST_MOUNT = 1_116_201;

/**
 * The four lines start six item ids apart (110300, 110306, 110312, 110318), so a line with more
 * than six items would run into the next.
 */
const warrior = gradeLine({
  type: FuncType.Warrior,
  items: 110_300,
  figures: 'warGod',
  picture: 110_300,
  leaning: [12, 1.5, 0.7],
  skills: [],
  pieces: [],
  isWon: true,
});
const mount = gradeLine({
  type: FuncType.WarriorPet,
  items: 110_306,
  figures: 'warMount',
  picture: 110_306,
  leaning: [16, 0.8, 0.9],
  skills: ['冲阵', '铁蹄', '裂地', '踏岳'],
  pieces: ['玄铁战鞍', '蟠龙缰', '镇魂铃', '破阵镫'],
});
const godClass = gradeLine({
  type: FuncType.GodClass,
  items: 110_312,
  figures: 'warGod',
  picture: 110_312,
  leaning: [10, 1.3, 1],
  skills: ['神威', '神躯', '神罚', '神临'],
  pieces: ['封神冠', '敕命绶', '镇天佩', '神将印'],
});
const treasure = gradeLine({
  type: FuncType.MarsBaby,
  items: 110_318,
  figures: 'fairy',
  picture: 110_318,
  leaning: [9, 1.2, 0.8],
  skills: ['助阵', '灵佑', '破邪', '同心'],
  pieces: ['灵犀冠', '云锦带', '如意锁', '护心珠'],
});

export const MARS_LINES = [warrior, mount, godClass, treasure];
/** The war god himself wears no pieces. */
export const MARS_LINE_ITEMS = [warrior.items.slice(0, 2), mount.items, godClass.items, treasure.items].flat();

/** A level of these lines is a title, and keeps the one look. */
const titled = ({ grades, skins: [{ FuncType: type }] }: typeof warrior, titles: readonly string[], SkinId: number) =>
  grades.map((row) => ({ ...row, Name: titles[row.Level - 1], NamePic: `title_${type}_${row.Level}`, SkinId }));

/**
 * `titled` takes the name at `Level - 1`, so level 1 gets the first title, and a level beyond the
 * end of the list would get no name.
 */
export const Cfg_Grade_Warrior = titled(warrior, WAR_GOD_RANKS, PLAIN_GOD);
export const Cfg_Grade_WarriorPet = titled(mount, WAR_MOUNT_RANKS, FIRST_MOUNT);
export const Cfg_Grade_GodClass = titled(godClass, GOD_CLASSES, PLAIN_GOD);
/**
 * The treasure line is not titled: its rows keep the names and skins that `gradeLine` gave them,
 * which is why its skins alone go into `Cfg_SkinGrade`.
 */
export const Cfg_Grade_Baby = treasure.grades;
export const Cfg_SkillGrade_WarriorPet = mount.skills;
export const Cfg_SkillGrade_GodClass = godClass.skills;
export const Cfg_SkillGrade_Baby = treasure.skills;
export const Cfg_SkinGrade = treasure.skins;
export const Cfg_GradePill = MARS_LINES.map(({ pills }) => pills);
export const Cfg_AchieveTask_Grade = MARS_LINES.flatMap(({ awards }) => awards);

export const Cfg_Skin: Sample<'Cfg_Skin_Data'> = [
  // He has no `Type`, so that no skin page lists him.
  {
    Id: PLAIN_GOD,
    Name: '真武大帝',
    NamePic: `name_${PLAIN_GOD}`,
    FuncType: FuncType.Warrior,
    AnimId: '8301',
    IsShow: 1,
  },
  {
    Id: FIRST_MOUNT,
    Name: firstMount.name,
    NamePic: `name_${FIRST_MOUNT}`,
    Type: FuncType.WarriorPet,
    FuncType: FuncType.WarriorPet,
    UnlockItem: 0,
    AnimId: `${firstMount.id}`,
    AttrId: FIRST_MOUNT,
    IsShow: 1,
    Prize: 10,
  },
  ...MARS_SKINS.map(({ row }) => row),
];

export const Cfg_SkinGradeSkill: Sample<'Cfg_SkinGradeSkill_Data'> = [
  { SkinId: PLAIN_GOD, Grade: 1, Star: 1, Limit: 1, ActiveSkillIds: `${SKILL.bloodBlade}:1|${SKILL.whirlwind}:1` },
];

/**
 * Filters the common skin table, not `Cfg_Skin` above. The starting god is defined only in the
 * latter here, and without a `Type` he would not pass this test.
 */
export const WAR_GODS = commonSkins.filter(({ Type }) => Type === FuncType.Warrior);

/** Every three stars allow two more nodes. A tier's third and last node take materials, and a new tier asks for company. */
export const Cfg_GoldChange_Warrior: Sample<'Cfg_GoldChange_Warrior'> = WAR_GODS.flatMap(({ Id }) =>
  range(TIERS * NODES).map((step) => {
    // Steps count from 1 to 15 across the tiers. Step 5 is tier 1, node 5; step 6 is tier 2, node
    // 1; step 7 is tier 2, node 2.
    const GCGrade = Math.ceil(step / NODES);
    const GCLevel = step - (GCGrade - 1) * NODES;
    // Steps 1 and 2 ask for 3 stars, step 7 for 12, step 15 for 24. `LimitStar` is three higher,
    // but step 15 would reach 27 and is held at `TOP_STAR`.
    const CondStar = 3 * Math.ceil(step / 2);
    // Rises on a tier's last node, one step before `GCGrade` does: step 5 gives level 2 while the
    // tier is still 1, and step 15 gives level 4.
    const skillLevel = 1 + Math.floor(step / NODES);
    return {
      SkinId: Id,
      GCGrade,
      GCLevel,
      CondStar,
      LimitStar: Math.min(CondStar + 3, TOP_STAR),
      CostItem: `${MARS_ITEM.starSand}:${5 * step}`,
      AttrId: NODE_SETS + step,
      CostSkin: { 3: 1, [NODES]: 2 }[GCLevel] ?? 0,
      LimitNum: GCGrade > 1 && GCLevel === 1 ? `${GCGrade}:1:3` : '',
      SkillId: `${SKILL.swordRain}:${skillLevel}|${SKILL.thunder}:${GCGrade}`,
      ShowSkillId: `${SKILL.swordRain}:${skillLevel}`,
      ...(GCLevel === NODES && {
        SkillLv: `${SKILL.doubles}:${GCGrade}`,
        ShowSkilDesc: `星变${'一二三'[GCGrade - 1]}重圆满，万剑诀提升至${skillLevel}级`,
      }),
    };
  }),
);

export const Cfg_GoldChange_Skin = WAR_GODS.map(({ Id }) => ({ SkinId: Id, Aid: '460', Item: MARS_ITEM.warSoul }));

export const Cfg_GoldChange_Cfg = settings({
  UnLockGoldWarriorTips1: '星图圆满，战魂更进一层',
  UnLockGoldWarriorTips2: '战神技能与神通技已获提升',
});

export const Cfg_Item: Sample<'Cfg_Item_Data'> = [
  ...MARS_LINE_ITEMS,
  ...MARS_SKINS.map(({ item }) => item),
  goods(MARS_ITEM.warSoul, '战神之魂', MARS_ITEM.warSoul, 5, '星变时，可代替任意战神作为材料。'),
  goods(MARS_ITEM.starSand, '战神星砂', MARS_ITEM.starSand, 4, '点亮战神星图时所需。'),
];

/**
 * The first mount borrows the set of the first extra skin under its own id, so mounts must stay
 * first in `MARS_SKINS`. Chart sets have no god in their id: all gods share the same fifteen, from
 * 80 at step 1 to 1200 at step 15.
 */
export const Cfg_Attribute = [
  ...MARS_LINES.flatMap(({ sets }) => sets),
  ...MARS_SKINS.map(({ set }) => set),
  { ...MARS_SKINS[0].set, Id: FIRST_MOUNT },
  ...range(TIERS * NODES).map((step) => setOf(NODE_SETS + step, 80 * step)),
];

const priced = (items: typeof Cfg_Item, price: number) => items.map(({ Id = 0 }) => ({ item: Id, price }));

/**
 * Line stones are offered twice, at 40 through `quickShop` and at 8 jade on the materials shelf.
 * Gear is what remains of the line items once those with `IsPlie` are dropped.
 */
export const Cfg_ShopCity = [
  ...quickShop(Object.fromEntries(MARS_LINES.map(({ stone }) => [stone, 40]))),
  ...shelf(MALL.materials, CURRENCY.jade, [
    ...MARS_LINES.flatMap(({ stone, mindPill }) => [
      { item: stone, price: 8 },
      { item: mindPill, price: 20 },
    ]),
    { item: MARS_ITEM.starSand, price: 20 },
    { item: MARS_ITEM.warSoul, price: 600 },
  ]),
  ...shelf(
    MALL.looks,
    CURRENCY.jade,
    priced(
      MARS_SKINS.map(({ item }) => item),
      800,
    ),
  ),
  ...shelf(
    MALL.gear,
    CURRENCY.ingot,
    priced(
      MARS_LINE_ITEMS.filter(({ IsPlie }) => !IsPlie),
      160,
    ),
  ),
];

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  fn(FuncType.WarriorPet, '战骑', 58),
  fn(FuncType.GodClass, '神阶', 62),
  fn(FuncType.MarsBaby, '战宝', 66),
];

export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [
  { Id: MARS_TAG.fewGods, MSG: '达到要求的战神数量不足' },
  { Id: MARS_TAG.wrongMaterials, MSG: '所选星变材料不符' },
];

/**
 * The rules are plain text and repeat figures from the chart, such as the 3 stars of its first
 * node, so they must be edited along with `Cfg_GoldChange_Warrior`.
 */
export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: STAR_CHANGE_RULES,
    MSG: [
      '1.战神皮肤达到3星后，可在皮肤界面激活星变。',
      '2.每点亮一颗星辰可获得属性，并提高皮肤的星级上限。',
      '3.部分星辰需要消耗同名战神或战神之魂，请先选择材料。',
      '4.每一重圆满时，战魂、战神技能与神通技随之提升。',
      '5.进入新的一重，需要多位战神一同星变。',
    ].join('\n'),
  },
];
