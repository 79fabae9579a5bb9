import { rosterOf } from '#look/figures/roster';
import type { Sample } from '#m/cfg/tables/index';
import { EQUIPMENT_PARTS } from '#s/m/role/ids';
import { JADE_SOCKETS, KingFn } from '#s/m/role/WZTZ/ids';
import { ITEM } from './items';
import { fn, goods, range, setOf, settings, usedIn } from './rows';
import { alsoQuick, MALL, shelf } from './shelves';

export const KING_ITEM = { gold: 106_620, lifeSand: 106_621, plume: 106_622 };
export const kingPiece = (suit: number, tier: number, part: number) => 106_459 + 30 * suit + 10 * tier + part;
export const kingJade = (suit: number, socket: number) => 106_595 + 4 * suit + socket;

const TIERS = range(3);
/** The pieces of the tier below that a tier takes. */
const PIECES_TAKEN = [0, 0, 3, 2];
const LIFE_TIERS = 5;
const STARS_PER_LEVEL = 10;
const TOP_STAR = 30;
const FORGE_SOURCE = 106_400;
const PIECES = ['王剑', '王肩', '王腕', '王链', '王戒', '王冠', '王袍', '王带', '王裳', '王靴'];
const JADES = ['青龙', '朱雀', '白虎', '玄武'];
const PALACES = ['乾', '坎', '艮', '震', '巽', '离', '坤', '兑'];
const SKILLS = [
  ['星河护体', '受到的伤害降低{1}%'],
  ['月华流照', '每回合恢复{1}%的生命'],
  ['骄阳凌空', '造成的伤害提升{1}%'],
];

const sets: ReturnType<typeof setOf>[] = [];
const gives = (size: number) => 10_650_000 + sets.push(setOf(10_650_001 + sets.length, size));

export const Cfg_King_Suit = rosterOf('kingSuit').map(({ id, name }, at) => ({
  Id: at + 1,
  Name: name,
  SuitResId: id,
  WingResId: rosterOf('kingWing')[at].id,
  FeiShengId: 1 + 3 * at,
  SuitSkillId: 106_451 + at,
  Jades: JADE_SOCKETS.map((socket) => kingJade(at + 1, socket)).join('|'),
})) satisfies Sample<'Cfg_King_Suit_Data'>;

const bySuit = <Made>(make: (SuitId: number, word: string) => Made[]) =>
  Cfg_King_Suit.flatMap(({ Id, Name }) => make(Id, Name.slice(0, 2)));

export const Cfg_KingSuitConfig = settings({
  KingWingSwitchTime: 10,
  KingWingLastTime: 20,
  KingWingStarCount: `${STARS_PER_LEVEL}`,
});

export const Cfg_King_Collect: Sample<'Cfg_King_Collect_Data'> = bySuit((SuitId) =>
  TIERS.flatMap((Level) =>
    [2, 4, 6, 8, 10].map((Count) => ({
      SuitId,
      Level,
      Count,
      BaseAttr: gives(25 * SuitId * (10 * (Level - 1) + Count)),
    })),
  ),
);

export const Cfg_King_Suit_Lev: Sample<'Cfg_King_Suit_Lev_Data'> = bySuit((SuitId) =>
  TIERS.map((Level) => ({ SuitId, Level, BaseAttr: gives(300 * SuitId * Level) })),
);

export const Cfg_King_Life: Sample<'Cfg_King_Life_Data'> = bySuit((SuitId) =>
  PALACES.map((Name, at) => ({ SuitId, Pos: at + 1, Name, BaseAttr: gives(SuitId * (30 + 5 * at)) })),
);

export const Cfg_King_Life_Lev: Sample<'Cfg_King_Life_Lev_Data'> = bySuit((SuitId) =>
  range(LIFE_TIERS).map((Level) => ({
    SuitId,
    Level,
    AttrPect: 10_000 * Level,
    CostItem: `${KING_ITEM.lifeSand}:${2 * SuitId * Level}`,
  })),
);

export const Cfg_King_Wing_Star: Sample<'Cfg_King_Wing_Star_Data'> = bySuit((SuitId) =>
  range(TOP_STAR + 1, 0).map((Star) => ({
    SuitId,
    Star,
    BaseAttr: gives(SuitId * (200 + 40 * Star)),
    LifeLev: Math.floor(Star / 6),
    CostItem: Star ? `${KING_ITEM.plume}:${SuitId + Star}` : '',
  })),
);

const pieces = bySuit((ObjId, word) =>
  TIERS.flatMap((Level) =>
    EQUIPMENT_PARTS.map((part) => ({
      Id: kingPiece(ObjId, Level, part),
      Name: word + PIECES[part - 1],
      PicID: `${kingPiece(1, 1, part)}`,
      Type: 6,
      DetailType: 2,
      EquipType: 8,
      ObjType: KingFn.suit,
      ObjId,
      EquipPart: part,
      Level,
      Quality: 3 + Level,
      AttrId: gives((40 + part) * ObjId * Level ** 2),
      FromID: `${FORGE_SOURCE}`,
    })),
  ),
);

export const Cfg_KingEquipCompose: Sample<'Cfg_KingEquipCompose_D'> = pieces.map(({ Id, ObjId, Level, EquipPart }) => ({
  ItemId: Id,
  CostItem: Level > 1 ? `${kingPiece(ObjId, Level - 1, EquipPart)}:${PIECES_TAKEN[Level]}` : '',
  ExtraCostItem: `${KING_ITEM.gold}:${10 * ObjId * Level}`,
}));

const jades = bySuit((suit, word) =>
  JADES.map((name, at) => ({
    ...goods(
      kingJade(suit, at + 1),
      `${word}${name}玉`,
      kingJade(1, at + 1),
      5,
      `集齐四枚${word}之玉，可激活${word}之翼。`,
    ),
    IsPlie: 0,
    ClientFunc: KingFn.wing,
    AttrId: gives(60 * suit),
  })),
);
const materials = [
  ...usedIn(KingFn.forge, [goods(KING_ITEM.gold, '王者赤金', KING_ITEM.gold, 5, '打造王者装备时所需。')]),
  ...usedIn(KingFn.life, [goods(KING_ITEM.lifeSand, '命格星砂', KING_ITEM.lifeSand, 4, '点亮王者命格时所需。')]),
  ...usedIn(KingFn.wing, [goods(KING_ITEM.plume, '王者灵羽', KING_ITEM.plume, 5, '为王者之翼注灵时所需。')]),
];

export const Cfg_Item: Sample<'Cfg_Item_Data'> = [...pieces, ...jades, ...materials];
export const Cfg_Attribute = sets;

export const Cfg_Skill: Sample<'Cfg_Skill_Data'> = Cfg_King_Suit.map(({ SuitSkillId: SkillId }, at) => ({
  SkillId,
  SkillName: SKILLS[at][0],
  SkillDesc: SKILLS[at][1],
  SkillIconID: SkillId,
  SkillType: 2,
}));

export const Cfg_SkillData: Sample<'Cfg_SkillData3_Data'> = Cfg_Skill.flatMap(({ SkillId }) =>
  TIERS.map((SkillLevel) => ({
    SkillId,
    SkillLevel,
    Effect_Type: 2,
    Quality: 3 + SkillLevel,
    Cparam: `${3 * SkillLevel}`,
  })),
);

const materialShelf = shelf(
  MALL.materials,
  ITEM.jade,
  materials.map(({ Id }) => ({ item: Id, price: 4 })),
);

export const Cfg_ShopCity = [
  ...materialShelf,
  ...alsoQuick(materialShelf),
  ...shelf(
    MALL.materials,
    ITEM.jade,
    jades.map(({ Id, IsPlie }) => ({ item: Id, price: IsPlie ? 12 : 300 })),
  ),
];

export const Cfg_ItemSource: Sample<'Cfg_ItemSource_Data'> = [
  { Id: FORGE_SOURCE, Desc: '王者打造', FuncId: KingFn.forge },
];

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  fn(KingFn.suit, '王者套装', 70),
  fn(KingFn.forge, '王者打造', 70),
  fn(KingFn.life, '王者命格', 75),
  fn(KingFn.wing, '王者之翼', 80),
];

export const KING_TAG = { locked: 106_450, incomplete: 106_451, noWing: 106_452, lowLife: 106_453 };

export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [
  { Id: KING_TAG.locked, MSG: '该王者套装尚未开启' },
  { Id: KING_TAG.incomplete, MSG: '请先集齐该套装的十件装备' },
  { Id: KING_TAG.noWing, MSG: '请先激活王者之翼' },
  { Id: KING_TAG.lowLife, MSG: '命格阶数不足' },
];
