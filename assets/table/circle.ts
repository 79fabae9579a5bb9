import { PARTNER_CIRCLES, ROLE_CIRCLES } from '#look/effects/partners.list';
import { rosterOf } from '#look/figures/roster';
import type { Sample } from '#m/cfg/tables/index';
import { CIRCLE_TYPES } from '#s/m/circle/kinds';
import { FuncType } from '#s/m/grade/FuncType';
import { ITEM } from './items';
import { fn, goods, range, setOf, worthOf } from './rows';
import { MALL, shelf } from './shelves';

export const BOND_STONE = 108_300;
const FIRST_ITEM = 108_310;
const FIRST_SKILL = 108_301;
const STAGES = range(5);
const OPENS_AT = 40;

const looks = rosterOf('circle');
const partnerLooks = Object.keys(PARTNER_CIRCLES).map(Number);

/** In the order of the role's circles. `gain` is what one level of the skill adds to the attribute `attr`. */
const BOND_SKILLS = [
  { name: '两仪生息', what: '生命', attr: 'Attr_1', gain: 800 },
  { name: '玄冰护体', what: '防御', attr: 'Attr_3', gain: 60 },
  { name: '青莲剑意', what: '攻击', attr: 'Attr_2', gain: 90 },
  { name: '紫微星耀', what: '攻击', attr: 'Attr_2', gain: 150 },
];

/** Names by type. A partner's first circle is of the first field, its second of the third. */
const PARTNERS: Record<number, string[]> = {
  [FuncType.CircleMars]: ['镇岳法阵', '破军法阵'],
  [FuncType.CircleTx]: ['瑶池法阵', '广寒法阵'],
  [FuncType.CircleFb]: ['灵犀法阵', '凝霜法阵'],
  [FuncType.CirclePet]: ['百草法阵', '万灵法阵'],
  [FuncType.CircleYanJia]: ['天工法阵', '玄机法阵'],
  [FuncType.CircleHero]: ['聚义法阵', '将星法阵'],
};

/** The role's later circles, by the order of their looks. */
const LATER = [
  { Name: '周天法阵', FieldId: 2 },
  { Name: '八门法阵', FieldId: 3 },
];

const circles = [
  ...looks.map(({ id, name }, bond) => ({
    Id: id,
    Type: FuncType.CircleRole,
    Name: name,
    FieldId: Math.max(1, bond),
    AnimId: id,
    bond,
  })),
  ...Object.entries(PARTNERS).flatMap(([type, names], family) =>
    names.map((Name, at) => ({
      Id: Number(type) * 10 + at + 1,
      Type: Number(type),
      Name,
      FieldId: 1 + 2 * at,
      AnimId: partnerLooks[2 * family + at],
      bond: (2 * family + at) % BOND_SKILLS.length,
    })),
  ),
  // The items are numbered by place, so new circles come last.
  ...Object.keys(ROLE_CIRCLES).map((look, at) => ({
    ...LATER[at],
    Id: Number(look),
    Type: FuncType.CircleRole,
    AnimId: Number(look),
    bond: at + 2,
  })),
].map((circle, at) => ({ ...circle, ItemId: FIRST_ITEM + at, Rarity: circle.FieldId + 1 }));

const levelSet = (field: number) => 10_830_000 + field;
const extraSet = (field: number) => 10_830_010 + field;
const bondSet = (field: number, bond: number, stage: number) => 10_831_000 + field * 100 + bond * 10 + stage;
/** What a level of a bond skill gives its owner. */
export const bondSkillSet = (skillId: number, level: number) => skillId * 100 + level;

export const Cfg_FaZheng: Sample<'Cfg_FaZheng_Data'> = circles.map(({ bond, ...circle }) => ({
  ...circle,
  IsShow: 1,
  AttrId: levelSet(circle.FieldId),
  ExtraAttrId: circle.FieldId > 1 ? extraSet(circle.FieldId) : 0,
  Costs: '1|1|1|2|2|2|3|3|4|5',
}));

export const Cfg_FaZhengRZ: Sample<'Cfg_FaZhengRZ_Data'> = circles
  .filter(({ Type, FieldId }) => Type === FuncType.CircleRole || FieldId > 1)
  .flatMap(({ Id, FieldId, bond }) =>
    STAGES.map((stage) => ({
      Id,
      Step: stage,
      RZLevel: stage,
      NeedLevel: 2 * stage,
      Cost: `${BOND_STONE}:${5 * stage}`,
      AttrId: bondSet(FieldId, bond, stage),
      Skill: `${FIRST_SKILL + bond}:${stage}`,
    })),
  );

export const Cfg_Skill: Sample<'Cfg_Skill_Data'> = BOND_SKILLS.map(({ name, what }, at) => ({
  SkillId: FIRST_SKILL + at,
  SkillName: name,
  SkillDesc: `法阵与主人心意相通，${what}提升{1}点`,
  SkillType: 2,
  SkillIconID: FIRST_SKILL + at,
}));

export const Cfg_SkillData: Sample<'Cfg_SkillData2_Data'> = BOND_SKILLS.flatMap(({ gain }, at) =>
  STAGES.map((SkillLevel) => ({ SkillId: FIRST_SKILL + at, SkillLevel, Cparam: String(gain * SkillLevel) })),
);

export const Cfg_Attribute = [
  ...range(3).flatMap((field) => [
    setOf(levelSet(field), 20 + 20 * field),
    { Id: extraSet(field), Attr_4: field },
    ...BOND_SKILLS.flatMap(({ attr, gain }, bond) =>
      STAGES.map((stage) => {
        const set = setOf(bondSet(field, bond, stage), (20 + 10 * field) * stage);
        // The fight value of a stage holds that of its skill, of which the client knows no amounts.
        return { ...set, FightValue: worthOf(set) + worthOf({ [attr]: gain * stage }) };
      }),
    ),
  ]),
  ...BOND_SKILLS.flatMap(({ attr, gain }, at) =>
    STAGES.map((level) => ({ Id: bondSkillSet(FIRST_SKILL + at, level), [attr]: gain * level })),
  ),
];

export const Cfg_Item: Sample<'Cfg_Item_Data'> = [
  goods(BOND_STONE, '法阵灵契', BOND_STONE, 4, '法阵认主时所需。'),
  ...circles.map(({ ItemId, Name, Type, Rarity, AnimId }) => ({
    ...goods(
      ItemId,
      Name,
      `circle_${AnimId}`,
      Rarity,
      `可激活${CIRCLE_TYPES[Type].owner}的${Name}，也可用于为它升阶。`,
    ),
    ObjType: Type,
    ClientFunc: String(Type),
  })),
];

export const Cfg_ShopCity = [
  ...shelf(MALL.materials, ITEM.jade, [{ item: BOND_STONE, price: 20 }]),
  ...shelf(
    MALL.looks,
    ITEM.jade,
    circles.map(({ ItemId, FieldId }) => ({ item: ItemId, price: 300 * FieldId })),
  ),
];

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  fn(FuncType.Circle, '法阵', OPENS_AT),
  ...Object.entries(CIRCLE_TYPES).map(([type, { owner }], at) =>
    fn(Number(type), `${owner}法阵`, OPENS_AT + 2 * at, { UI: FuncType.Circle }),
  ),
];
