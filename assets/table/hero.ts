/*
 * Builds the sample tables of the heroes from a few short lists: the roster, ARTS, BONDS and
 * MATERIALS. The tables refer to each other by number, and the ids are computed from the bases in
 * HERO_ITEM, HERO_SKILL and SETS plus a hero, part, bond or level. A hero's place in the roster
 * also picks his bond and his entry in ARTS. An AttrId given out along the way must get its set in
 * Cfg_Attribute, under the same formula. The constants are evaluated in order, so a table that
 * reads another must stand below it.
 */
import { rosterOf } from '#look/figures/roster';
import type { Sample } from '#m/cfg/tables/index';
import { gPName } from '#m/uts/gameTexts';
import { EQUIPMENT_DETAIL, ItemType } from '#s/m/bag/itemKinds';
import { FuncType } from '#s/m/grade/FuncType';
import { HERO_PARTS, HERO_RULES, HeroFn, HeroTab, TOP_SKILL_LEVEL } from '#s/m/hero/ids';
import { gAllStar } from '#s/m/hero/rules';
import { CURRENCY } from '#s/m/shop/ids';
import { showing } from './battle';
import { ITEM } from './items';
import { fn, goods, range, setOf, settings, usedIn } from './rows';
import { MALL, shelf } from './shelves';
import { extensionOf, Cfg_Skin as skins } from './skin';

/**
 * Nine heroes take the tokens 111001 to 111009. An eleventh would get 111011, the id of the wine.
 */
export const HERO_ITEM = {
  /** A hero's token is this plus his id. */
  token: 111_000,
  wine: 111_011,
  oldWine: 111_012,
  divineWine: 111_013,
  seal: 111_014,
  manual: 111_015,
  flag: 111_016,
  tally: 111_017,
  scroll: 111_018,
  iron: 111_019,
  whetstone: 111_020,
  sand: 111_021,
};
/**
 * These number rows of Cfg_Msg, not items, so a value may equal one in HERO_ITEM.
 */
export const HERO_TAG = {
  inactive: 111_000,
  active: 111_001,
  lowLevel: 111_002,
  noBond: 111_003,
  noPiece: 111_004,
  weak: 111_005,
  noWeapon: 111_006,
};
/** Each is the first less one: add a hero, a slot or a bond. */
export const HERO_SKILL = { active: 111_010, passive: 111_020, special: 111_030, weapon: 111_040, group: 10_350 };
/** The skills of the bonds' weapons. */
export const HERO_WEAPONS = range(3).map((bond) => HERO_SKILL.weapon + bond);
/**
 * This and the next are whole skill ids, not bases: all rows of Cfg_HeroGroupSkill name the same
 * two.
 */
const COMRADES = 111_051;
const ALLIES = 111_052;

/**
 * The refine table asks three times this for each level, so level 4 needs 3 * 10 * 4 = 120.
 */
export const REFINE_EXP = 10;
/** What a skill that works on the fighting hero adds for each of its levels, in percent. */
const PERCENT_A_LEVEL = 2;
/** The stat that each such skill raises. */
export const RAISED_STAT: Record<number, 'atk' | 'hp' | 'def' | undefined> = {
  ...Object.fromEntries(
    [HERO_SKILL.passive, HERO_SKILL.special].flatMap((first) =>
      (['atk', 'hp', 'def'] as const).map((stat, at) => [first + at + 1, stat]),
    ),
  ),
  [COMRADES]: 'hp',
  [ALLIES]: 'atk',
};
const STAT_NAMES = { atk: '攻击', hp: '生命', def: '防御' };

/**
 * The gaps in SETS limit these. Strength has 40 ids for a part, so 30 levels fit, while a 41st
 * would run into the next part.
 */
const TOP = { level: 60, grade: 10, array: 30, strength: 30, refine: 10 };
/**
 * These are 3, 4, 5 and 6. heroPiece has room for exactly four, so a fifth would give two pieces
 * the same id.
 */
const QUALITIES = range(4, 3);
const HERO_DETAIL = 16;
const HERO_FAMILY = 10;
const FIRST_PIECE = 111_100;
const BY_FORGING = 111_001;
/**
 * Steps count from 1, so a block starts one past its base: the 60 levels end at 11100160. Passive,
 * special and group skills have 20 ids each, which TOP_SKILL_LEVEL must not exceed.
 */
const SETS = {
  hero: 11_100_000,
  level: 11_100_100,
  grade: 11_100_200,
  star: 11_100_220,
  passive: 11_100_300,
  bond: 11_100_400,
  feat: 11_100_410,
  array: 11_100_420,
  special: 11_100_460,
  group: 11_100_480,
  piece: 11_100_500,
  strength: 11_100_600,
  refine: 11_100_800,
};
/** How health, attack and defence are shared out, by slot or part. */
const LEANINGS = [
  [4, 1.6, 0.2],
  [16, 0.4, 0.5],
  [8, 0.5, 1.3],
  [10, 1, 0.6],
];

/** Each hero's active skill with its effect and its number of targets, and the names of his passive skills. */
const ARTS: [skill: string, effect: number, targets: number, passives: string][] = [
  ['惊鸿一剑', 5001, 1, '剑心通明 侠骨丹心 身轻如燕'],
  ['寒江晚照', 5005, 2, '冰魄凝霜 雨后初晴 水月镜花'],
  ['开山裂石', 5010, 3, '力拔千钧 虎背熊腰 铜皮铁骨'],
  ['青岚回风', 5007, 3, '风刃无形 清心普善 云衣护体'],
  ['醉里喷焰', 5003, 3, '醉拳癫步 壶中日月 不倒仙翁'],
  ['落英缤纷', 5009, 2, '飞花摘叶 枯木逢春 花影迷踪'],
  ['擎天雷震', 5002, 3, '雷霆万钧 气吞山河 不动如山'],
  ['霜华剑雨', 5006, 5, '白虹贯日 玉骨冰肌 纤尘不染'],
  ['孤城血月', 5011, 1, '一剑封喉 向死而生 夜幕藏锋'],
];
const ART_ICONS = [1, 4, 9, 6, 3, 8, 5, 2, 7];
/**
 * HeroIds must agree with bondOf. For the second bond, at is 1, range(3, 4) gives 4, 5 and 6, and
 * they join to '4|5|6'.
 */
const BONDS = [
  { Name: '江湖三侠', special: '侠气纵横', group: '万剑朝宗', weapon: '承影剑' },
  { Name: '逍遥三仙', special: '逍遥长生', group: '流星火雨', weapon: '乾坤葫' },
  { Name: '镇世三杰', special: '固若金汤', group: '九霄雷狱', weapon: '撼岳锤' },
].map((bond, at) => ({ ...bond, BondId: at + 1, HeroIds: range(3, 3 * at + 1).join('|') }));

const bondOf = (heroId: number) => Math.ceil(heroId / 3);
const skillLevels = range(TOP_SKILL_LEVEL);

/** So that the top quality has the top level. */
const firstSkillLevel = (quality: number) => TOP_SKILL_LEVEL - QUALITIES[QUALITIES.length - 1] + quality;

/**
 * Ids are places in the roster, so moving a hero there changes his token, skill, pieces and bond.
 * Heroes 1 to 3 start at quality 3, 4 to 6 at 4 and 7 to 9 at 5, and the starting skill level
 * rises with it.
 */
export const Cfg_Hero = rosterOf('hero').map(({ id, name }, at) => {
  const Quality = 2 + bondOf(at + 1);
  return {
    Id: at + 1,
    Name: name,
    AnimId: id,
    Quality,
    UnLockItem: HERO_ITEM.token + at + 1,
    AttrId: SETS.hero + at + 1,
    ActiveSkillId: `${HERO_SKILL.active + at + 1}:${firstSkillLevel(Quality)}`,
  };
});

/**
 * Level 1 asks nothing, level 2 asks 20 and level 60 asks 1180.
 */
export const Cfg_HeroLevel: Sample<'Cfg_HeroLevel'> = range(TOP.level).map((Level) => ({
  Level,
  ExpMax: 20 * (Level - 1),
  AttrId: SETS.level + Level,
}));

/**
 * The descriptions in MATERIALS repeat these amounts as text, so change both. At 2, 10 and 40
 * jade, each wine gives 5 experience for one jade.
 */
export const Cfg_HeroLevelUpItem = [
  { Id: HERO_ITEM.wine, Exp: 10 },
  { Id: HERO_ITEM.oldWine, Exp: 50 },
  { Id: HERO_ITEM.divineWine, Exp: 200 },
];

/**
 * Grade 4 asks hero level 20 and 20 seals. The last grade asks level 50, which TOP.level still
 * allows.
 */
export const Cfg_HeroGrade: Sample<'Cfg_HeroGrade'> = range(TOP.grade).map((Grade) => ({
  Grade,
  NeedLevel: 5 * Grade,
  ItemData: `${HERO_ITEM.seal}:${5 * Grade}`,
  AttrId: SETS.grade + Grade,
}));

/**
 * A star takes one token at quality 3 and four at quality 6. Cfg_Attribute fills this block with
 * sets 1 to 20, so gAllStar has to stay within that range.
 */
export const Cfg_HeroStar = QUALITIES.flatMap((Quality) =>
  range(5).map((Star) => ({ Quality, Star, NeedNum: Quality - 2, AttrId: SETS.star + gAllStar(Quality, Star) })),
);

/**
 * Heroes differ just in the names: skill ids, icons and attribute sets depend on the part alone.
 * AttrId is the set of skill level 1, and the sets of the higher levels follow it. A fourth name
 * would find no entry in the list of hero levels.
 */
export const Cfg_HeroSkill: Sample<'Cfg_HeroSkill'> = ARTS.flatMap(([, , , passives], hero) =>
  passives.split(' ').map((SkillName, at) => ({
    HeroId: hero + 1,
    Part: at + 1,
    SkillName,
    SkillId: HERO_SKILL.passive + at + 1,
    IconID: HERO_SKILL.passive + at + 1,
    NeedHeroLevel: [5, 15, 30][at],
    MaxLevel: TOP_SKILL_LEVEL,
    AttrId: SETS.passive + 20 * at + 1,
    ItemData: `${HERO_ITEM.manual}:2`,
  })),
);

export const Cfg_HeroBond: Sample<'Cfg_HeroBond'> = BONDS.map(({ BondId, Name, HeroIds }) => ({
  BondId,
  Name,
  HeroIds,
  AttrId: SETS.bond + BondId,
}));

/**
 * The first bond asks 6, 18 and 30, the third 36, 48 and 60. The 15 between bonds equals three
 * heroes times five stars, as the heroes of the next bond start one quality higher.
 */
export const Cfg_HeroBondAchieve: Sample<'Cfg_HeroBondAchieve'> = BONDS.flatMap(({ BondId }) =>
  ['志同道合', '肝胆相照', '生死与共'].map((Name, at) => ({
    Id: 10 * BondId + at,
    BondId,
    Name,
    Count: 15 * (BondId - 1) + 6 + 12 * at,
    AttrId: SETS.feat + at + 1,
  })),
);

/**
 * A level costs two flags throughout, while ExpMax grows from 10 to 300. The bonds share their
 * attribute sets.
 */
export const Cfg_HeroBondLevelUp: Sample<'Cfg_HeroBondLevelUp'> = BONDS.flatMap(({ BondId }) =>
  range(TOP.array).map((Level) => ({
    BondId,
    Level,
    ExpMax: 10 * Level,
    ItemData: `${HERO_ITEM.flag}:2`,
    AttrId: SETS.array + Level,
  })),
);

/**
 * SKILLS builds boosts under the same ids, and RAISED_STAT makes them attack, health and defence
 * for bonds 1, 2 and 3.
 */
export const Cfg_BondSkilLevelUp: Sample<'Cfg_BondSkilLevelUp'> = BONDS.flatMap(({ BondId }) =>
  skillLevels.map((Level) => ({
    BondId,
    Level,
    SkillId: HERO_SKILL.special + BondId,
    ItemData: `${HERO_ITEM.tally}:${3 * Level}`,
    AttrId: SETS.special + Level,
  })),
);

/** The second passive skill also asks for the next bond. */
export const Cfg_HeroGroupSkill: Sample<'Cfg_HeroGroupSkill'> = BONDS.flatMap(({ BondId, group, HeroIds }) =>
  skillLevels.map((Level) => ({
    BondId,
    Level,
    SkillId: HERO_SKILL.group + BondId,
    SkillName: group,
    ItemData: `${HERO_ITEM.scroll}:${4 * Level}`,
    AttrId: SETS.group + Level,
    PassiveSkillId1: COMRADES,
    PS1HeroIds: HeroIds,
    PassiveSkillId2: ALLIES,
    PS2HeroIds: `${HeroIds}|${BONDS[BondId % BONDS.length].HeroIds}`,
  })),
);

export const Cfg_HeroWeaponList: Sample<'Cfg_HeroWeaponList'> = BONDS.map(({ BondId, weapon }) => ({
  BoundId: BondId,
  Name: weapon,
  SkillID: HERO_SKILL.weapon + BondId,
  BaseAdd: '100:100',
  Desc1: ' 英雄攻击+{1}%',
  Desc2: ' 英雄生命+{1}%',
}));

/**
 * The text is built from the stored numbers so that the two agree: the second row reads 2 weapons
 * and 20%.
 */
export const Cfg_HeroWeaponAchieve: Sample<'Cfg_HeroWeaponAchieve'> = ['神兵初现', '双锋争辉', '三器归元'].map(
  (Name, at) => {
    const Condition = at + 1;
    const Count = 10 * (at + 1);
    return { Condition, Name, Count, Desc: `解锁${Condition}件神器，神器技能伤害+${Count}%` };
  },
);

/** Every level raises the hero's own skill, his first passive skill, the group skill and the bond's weapon. */
export const Cfg_Hero_WuSheng: Sample<'Cfg_Hero_WuSheng'> = extensionOf(FuncType.HeroSknExt).map((row) => {
  const { SkinId, GCGrade = 1, GCLevel = 1, SkillLv } = row;
  // A skin that is not in the table falls back to hero 1, which keeps the ids below well formed.
  const heroId = skins.find(({ Id }) => Id === SkinId)?.BelongToId ?? 1;
  // Counts levels across grades, four to a grade: grade 2, level 3 is 4 * 1 + 3 = 7.
  const step = 4 * (GCGrade - 1) + GCLevel;
  const active = HERO_SKILL.active + heroId;
  const group = HERO_SKILL.group + bondOf(heroId);
  const weapon = HERO_SKILL.weapon + bondOf(heroId);
  // The row's own fields come first so that those built here replace them. At step 7 the skills
  // stand at 2100, 350 and 700, and the weapon, which gains on even steps only, at 600:450.
  // SkillLv is replaced only where the row already has one.
  return {
    ...row,
    SkillId: `${active}:${GCGrade}`,
    ShowSkillId: `${active}:${300 * step}|${HERO_SKILL.passive + 1}:${50 * step}|${group}:${100 * step}`,
    ShenQiSkillAdd: `${weapon}:${200 * Math.floor(step / 2)}:${150 * Math.floor(step / 2)}`,
    ...(step % 2 === 0 && { ShenQiSkillShow: `${weapon}:200:150` }),
    ...(SkillLv && { SkillLv: `${active}:${GCGrade}`, ShowSkilDesc: `${ARTS[heroId - 1][0]}伤害提升${3 * step}%` }),
  };
});

/**
 * One skill as the source of three tables: row goes to Cfg_Skill, type to Cfg_Hero_SkillType, and
 * valueAt fills the levels in Cfg_SkillData.
 */
interface SkillSample {
  row: Sample<'Cfg_Skill_Data'>[number] & { SkillId: number };
  /** Its `TYPE` among the hero skills. */
  type: number;
  valueAt(level: number): number;
}

const blow = (targets: number) => `对${targets > 1 ? `${targets}个` : '单个'}敌人造成{1}%{W1}伤害`;

/**
 * A blow at one target starts from 170, at several from 50 + 25 * type. At level 1 that is 180 for
 * one enemy, 110 for several with type 2 and 135 with type 3. As rest is spread last, a caller can
 * replace the icon or the description.
 */
function attack(SkillId: number, SkillName: string, TargetNum: number, type: number, rest: object): SkillSample {
  const look = { SkillIconID: SkillId, ClientSkillName: 1, IsShake: Number(type > 2) };
  const row = { SkillId, SkillName, SkillDesc: blow(TargetNum), SkillType: 1, TargetNum, ...look, ...rest };
  return { row, type, valueAt: (level) => (TargetNum > 1 ? 50 + 25 * type : 170) + 10 * level };
}

/**
 * The id must be a key of RAISED_STAT. Otherwise the text falls back to attack, and Cfg_SkillData
 * makes one row instead of one for each level. Level 3 gives 2 * 3 = 6 percent.
 */
function boost(SkillId: number, SkillName: string, type: number, when = '出战时'): SkillSample {
  const SkillDesc = `${when}，英雄的${STAT_NAMES[RAISED_STAT[SkillId] ?? 'atk']}提升{1}%{W1}`;
  const row = { SkillId, SkillName, SkillDesc, SkillType: 2, SkillIconID: SkillId };
  return { row, type, valueAt: (level) => PERCENT_A_LEVEL * level };
}

/**
 * Cfg_SkillData also recognises a weapon's skill by this very text and then adds Param2 and
 * Param3, so no other skill may use it.
 */
const WEAPON_TEXT = `${blow(5)}；英雄的攻击提升{2}%{W2}，生命提升{3}%{W3}`;
/** What a chosen weapon gives the hero before any saint adds to it, in percent. */
const WEAPON_PERCENT = 5;

const SKILLS = [
  ...ARTS.map(([name, AnimId, targets], at) => {
    // Passed on as rest, this icon replaces the skill id that attack would use.
    const look = { ...showing(AnimId), SkillIconID: ART_ICONS[at] };
    const art = attack(HERO_SKILL.active + at + 1, name, targets, 2, look);
    // Shifts the scale so that the starting level of a quality 3 hero counts as 1, and holds lower
    // levels there. A blow at one target is then 180 at that level and 210 three levels up.
    return { ...art, valueAt: (level: number) => art.valueAt(Math.max(1, 1 + level - firstSkillLevel(QUALITIES[0]))) };
  }),
  ...['锋芒', '体魄', '护体'].map((name, at) => boost(HERO_SKILL.passive + at + 1, name, 1)),
  ...BONDS.flatMap(({ BondId, special, group, weapon }, at) => {
    // Has one entry for each bond, which its group skill and its weapon share.
    const look = showing([5006, 5003, 5002][at]);
    return [
      boost(HERO_SKILL.special + BondId, special, 2, '战阵上阵时'),
      attack(HERO_SKILL.group + BondId, group, 5, 3, {
        ...look,
        AnimPId: at ? HERO_SKILL.group + BondId : look.AnimId,
      }),
      attack(HERO_SKILL.weapon + BondId, weapon, 5, 5, { ...look, SkillDesc: WEAPON_TEXT }),
    ];
  }),
  boost(COMRADES, '同气连枝', 4),
  boost(ALLIES, '群英荟萃', 4),
];

export const Cfg_Skill: Sample<'Cfg_Skill_Data'> = SKILLS.map(({ row }) => row);
export const Cfg_Hero_SkillType = SKILLS.map(({ row, type }) => ({ SkillId: row.SkillId, TYPE: type }));
/** An active skill has one row for all its levels, a passive skill one for each. */
export const Cfg_SkillData: Sample<'Cfg_SkillData3_Data'> = SKILLS.flatMap(({ row, valueAt }) =>
  (RAISED_STAT[row.SkillId] ? skillLevels : [1]).map((SkillLevel) => ({
    SkillId: row.SkillId,
    SkillLevel,
    Effect_Type: 1,
    Quality: 4,
    Param1: skillLevels.map((level) => `${level}:${level}:${valueAt(level)}`).join('|'),
    ...(row.SkillDesc === WEAPON_TEXT && { Param2: `1:1:${WEAPON_PERCENT}:0`, Param3: `1:1:${WEAPON_PERCENT}` }),
  })),
);

/**
 * Part moves fastest, then quality, then hero: hero 2, part 3, quality 5 gives 111100 + 16 + 8 + 2
 * = 111126.
 */
export const heroPiece = (heroId: number, part: number, quality: number) =>
  FIRST_PIECE + 16 * (heroId - 1) + 4 * (quality - QUALITIES[0]) + part - 1;

const OWNER = { ObjType: FuncType.Hero };
/**
 * Takes no hero, so all heroes share the sets: part 2 at quality 4 is 11100524.
 */
const pieceSet = (part: number, quality: number) => SETS.piece + 10 * part + quality;
const everyPart = Cfg_Hero.flatMap(({ Id, Name }) => HERO_PARTS.map((Part) => ({ ObjId: Id, Name, Part })));
const levelsOfParts = (top: number) => HERO_PARTS.flatMap((Part) => range(top).map((Level) => ({ Part, Level })));

const pieces = everyPart.flatMap(({ ObjId, Name, Part }) =>
  QUALITIES.map((quality, at) => {
    // Names go by position in QUALITIES, so the two lists must be equally long.
    const name = ['紫电', '流霞', '赤霄', '鎏金'][at] + gPName(Part, HERO_FAMILY);
    const picture = `hero_${Part}`;
    // The fields after goods turn a stacking material from the shop into equipment that does not
    // stack and comes from forging.
    return {
      ...goods(heroPiece(ObjId, Part, quality), name, picture, quality, `英雄【${Name}】的装备。`),
      Type: ItemType.Equipment,
      DetailType: EQUIPMENT_DETAIL,
      EquipType: HERO_FAMILY,
      IsPlie: 0,
      ...OWNER,
      ObjId,
      EquipPart: Part,
      AttrId: pieceSet(Part, quality),
      FromID: `${BY_FORGING}`,
    };
  }),
);

export const Cfg_EquipUnLock: Sample<'Cfg_EquipUnLock_D'> = everyPart.map(({ ObjId, Part }) => ({
  ...OWNER,
  ObjId,
  Part,
  ItemId: heroPiece(ObjId, Part, QUALITIES[0]),
  CostItem: `${HERO_ITEM.iron}:5`,
  CostMoney: `${ITEM.silver}:5000`,
}));

/**
 * A row leads from one quality to the next, so none leads on from quality 6. The steps cost 15, 30
 * and 45 iron and ask strength level 0, 10 and 20.
 */
export const Cfg_EquipQuality: Sample<'Cfg_EquipQuality_D'> = everyPart.flatMap(({ ObjId, Part }) =>
  QUALITIES.slice(1).map((quality, at) => ({
    Id: heroPiece(ObjId, Part, quality - 1),
    ItemId: heroPiece(ObjId, Part, quality),
    CostItem: `${HERO_ITEM.iron}:${15 * (at + 1)}`,
    StrengthSLev: 10 * at,
  })),
);

/**
 * Cfg_Attribute repeats this formula, so change both. Part 2 at level 7 is 11100600 + 80 + 7 =
 * 11100687.
 */
export const Cfg_EquipStrength_Partner: Sample<'Cfg_EquipStrength_D'> = levelsOfParts(TOP.strength).map((row) => ({
  ...OWNER,
  ...row,
  NeedItem: `${HERO_ITEM.whetstone}:${row.Level}`,
  AttrId: SETS.strength + 40 * row.Part + row.Level,
}));

/**
 * Refine level 10 asks strength level 30, exactly TOP.strength, so raising the refine top means
 * raising that too.
 */
export const Cfg_EquipRefine: Sample<'Cfg_EquipRefine_D'> = levelsOfParts(TOP.refine).map((row) => ({
  ...OWNER,
  ...row,
  MaxExp: 3 * REFINE_EXP * row.Level,
  StrengthSLev: 3 * row.Level,
  AttrId: SETS.refine + 20 * row.Part + row.Level,
}));

export const Cfg_EquipConfig = settings({ HeroEquipRefineItemId: `${HERO_ITEM.sand}` });

/** Item, name, quality, price in jade, description. */
const MATERIALS: [number, string, number, number, string][] = [
  [HERO_ITEM.wine, '英雄酿', 2, 2, '可使英雄获得10点经验。'],
  [HERO_ITEM.oldWine, '百年英雄酿', 3, 10, '可使英雄获得50点经验。'],
  [HERO_ITEM.divineWine, '千年英雄酿', 4, 40, '可使英雄获得200点经验。'],
  [HERO_ITEM.seal, '英雄令', 4, 12, '英雄进阶时所需。'],
  [HERO_ITEM.manual, '武学心得', 3, 15, '英雄学习与提升被动技能时所需。'],
  [HERO_ITEM.flag, '聚义战旗', 3, 5, '提升英雄战阵的等级时所需。'],
  [HERO_ITEM.tally, '战阵兵符', 4, 25, '提升战阵特技时所需。'],
  [HERO_ITEM.scroll, '合击秘卷', 5, 30, '激活与提升英雄组合技时所需。'],
  [HERO_ITEM.iron, '百炼玄铁', 4, 12, '打造英雄装备时所需。'],
  [HERO_ITEM.whetstone, '砺锋石', 3, 4, '强化英雄装备时所需。'],
  [HERO_ITEM.sand, '淬火星砂', 4, 10, '精炼英雄装备时所需。'],
];

export const Cfg_Item: Sample<'Cfg_Item_Data'> = [
  ...Cfg_Hero.map(({ Id, Name, AnimId, Quality, UnLockItem, AttrId }) => ({
    ...goods(UnLockItem, `${Name}信物`, `skin_${AnimId}`, Quality, `可激活英雄【${Name}】，激活后可用来升星。`),
    DetailType: HERO_DETAIL,
    DetailId: Id,
    AttrId,
    ClientFunc: FuncType.Hero,
  })),
  ...usedIn(
    FuncType.Hero,
    MATERIALS.map(([id, name, quality, , text]) => goods(id, name, id, quality, text)),
  ),
  ...pieces,
];

export const Cfg_ItemSource: Sample<'Cfg_ItemSource_Data'> = [
  { Id: BY_FORGING, Desc: '英雄装备打造', FuncId: FuncType.Hero, FuncParam: `${HeroTab.equipment}` },
];

/**
 * Token prices grow with the square of the quality: 360, 640 and 1000 jade.
 */
export const Cfg_ShopCity = shelf(MALL.materials, CURRENCY.jade, [
  ...MATERIALS.map(([item, , , price]) => ({ item, price })),
  ...Cfg_Hero.map(({ UnLockItem, Quality }) => ({ item: UnLockItem, price: 40 * Quality ** 2 })),
]);

/**
 * Fills the ids first + 1 to first + steps. Hero level 10 has size 6 * 10 = 60, thus 600 health,
 * 60 attack and 36 defence. Without shares, setOf uses its default.
 */
const rising = (first: number, steps: number, size: number, shares?: number[]) =>
  range(steps).map((step) => setOf(first + step, size * step, shares));

/**
 * Hero 1 has quality 3, so size 15 * 9 = 135, and with the first leaning 540 health, 216 attack
 * and 27 defence. Heroes cycle through the first three leanings; the fourth serves part 4 alone.
 */
export const Cfg_Attribute = [
  ...Cfg_Hero.map(({ Id, AttrId, Quality }) => setOf(AttrId, 15 * Quality ** 2, LEANINGS[(Id - 1) % 3])),
  ...rising(SETS.level, TOP.level, 6),
  ...rising(SETS.grade, TOP.grade, 40),
  ...rising(SETS.star, Cfg_HeroStar.length, 30),
  ...range(3, 0).flatMap((at) => rising(SETS.passive + 20 * at, TOP_SKILL_LEVEL, 12, LEANINGS[at])),
  ...rising(SETS.bond, BONDS.length, 150),
  ...rising(SETS.feat, 3, 80),
  ...rising(SETS.array, TOP.array, 20),
  ...rising(SETS.special, TOP_SKILL_LEVEL, 30),
  ...rising(SETS.group, TOP_SKILL_LEVEL, 50),
  ...HERO_PARTS.flatMap((part) => [
    ...QUALITIES.map((quality) => setOf(pieceSet(part, quality), 5 * quality ** 2, LEANINGS[part - 1])),
    ...rising(SETS.strength + 40 * part, TOP.strength, 4, LEANINGS[part - 1]),
    ...rising(SETS.refine + 20 * part, TOP.refine, 12, LEANINGS[part - 1]),
  ]),
];

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [fn(HeroFn.skins, '英雄皮肤', 60)];

export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [
  { Id: HERO_TAG.inactive, MSG: '英雄未激活' },
  { Id: HERO_TAG.active, MSG: '该英雄已激活' },
  { Id: HERO_TAG.lowLevel, MSG: '英雄等级不足' },
  { Id: HERO_TAG.noBond, MSG: '请先激活羁绊内的全部三个英雄' },
  { Id: HERO_TAG.noPiece, MSG: '尚未穿戴此装备' },
  { Id: HERO_TAG.weak, MSG: '装备强化等级不足' },
  { Id: HERO_TAG.noWeapon, MSG: '该神器尚未解锁' },
];

/**
 * The numbers are added here, so lines can be moved without renumbering.
 */
const numbered = (...lines: string[]) => lines.map((line, at) => `${at + 1}.${line}`).join('\n');

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: HERO_RULES.hero,
    MSG: numbered(
      '消耗信物可激活英雄，多余的信物可用来升星；满五星后再升星，品质与主动技能随之提升。',
      '所有已激活英雄的属性同时为角色生效，同一时间只能有一位英雄出战。',
      '英雄达到指定等级后，可进阶并学习被动技能。',
      '集齐同一羁绊的三位英雄，可激活羁绊属性、战阵与组合技。',
    ),
  },
  {
    Id: HERO_RULES.equipment,
    MSG: numbered(
      '每位英雄有四件专属装备，打造后自动穿戴，再次打造可提升品质。',
      '提升品质时，强化与精炼等级全部保留。',
      '更高的品质与精炼等级需要装备达到指定的强化等级。',
    ),
  },
  {
    Id: HERO_RULES.weapons,
    MSG: numbered(
      '羁绊内任意英雄的皮肤激活武圣后，即可解锁该羁绊的神器。',
      '可选择一件已解锁的神器作为神技，由出战英雄施展。',
      '羁绊内英雄的武圣等级越高、解锁的神器越多，神技越强。',
    ),
  },
];
