import type { Sample } from '#m/cfg/tables/index';
import { GearCondition, STAR_POINTS, STAR_RULES, STARMAP, STARTYPE, StarFn } from '#s/m/xingtu/ids';
import { GRID, RINGS } from '#s/m/xingtu/rules';
import { ITEM } from './items';
import { fn, goods, range, setOf } from './rows';
import { MALL, quickShop, shelf } from './shelves';

export const STAR_ITEM = { dust: 112_300, core: 112_301 };
export const STAR_TAG = { gearShut: 112_300, unreached: 112_301, notLearned: 112_302, nothingSpent: 112_303 };

const SETS = 11_230_000;
const SKILLS = 112_300;
const [OUTER, MIDDLE, INNER] = RINGS;
const KINDS = range(STARTYPE.SUPSTAR - 1);
const MANSIONS = [...'角亢氐房心尾箕斗牛女虚危室壁奎娄胃昴毕觜参井鬼柳星张翼轸'];
const SKILL_NAMES = ['贪狼噬月', '巨门镇海', '武曲破阵', '破军摧城', '紫微帝临', '天河倒悬', '斗转星移', '万象归元'];
/** Health, attack and defence, each alone. */
const SHARES = [
  [30, 0, 0],
  [0, 3, 0],
  [0, 0, 2],
];
/** The two gears, and the super star system. */
const TIERS = [1, 2, 3];

const plainPower = (tier: number, at: number) => 10 * tier + (at % SHARES.length);
const skillPower = (skill: number) => 100 + skill;
const POWERS = [
  ...TIERS.flatMap((tier) =>
    SHARES.map((shares, at) => ({
      Id: plainPower(tier, at),
      size: 10 * tier,
      shares,
      ShowAttr: String(at + 1),
      MaxLevel: 10,
    })),
  ),
  ...SKILL_NAMES.map((_, at) => ({
    Id: skillPower(at),
    size: 60 + 20 * at,
    shares: at % 2 ? [20, 0, 1] : [10, 2, 0],
    SkillId: SKILLS + at,
    MaxLevel: 5,
  })),
];

export const Cfg_StarPower: Sample<'Cfg_StarPower'> = POWERS.map(({ size, shares, ...row }) => ({
  ...row,
  AttrId: SETS + 2 * row.Id,
  LevelAttrId: SETS + 2 * row.Id + 1,
}));

export const Cfg_Attribute = POWERS.flatMap(({ Id, size, shares }) => [
  setOf(SETS + 2 * Id, size, shares),
  setOf(SETS + 2 * Id + 1, size / 2, shares),
]);

export const Cfg_Skill: Sample<'Cfg_Skill_Data'> = SKILL_NAMES.map((SkillName, at) => ({
  SkillId: SKILLS + at,
  SkillIconID: SKILLS + at,
  SkillType: 2,
  SkillName,
  SkillDesc: `引星力入体，提升生命与${at % 2 ? '防御' : '攻击'}。${at < 4 ? '选用后效果翻倍。' : ''}`,
}));

export const starMapId = (type: number, gear: number) => 100 * type + gear;
const onRing = ({ posBase, count }: typeof INNER, place: number) => posBase + 1 + ((place + count) % count);

/** Four arms from the inner ring outwards: each forks, meets again and ends in a tail. Kinds differ in turn and twist. */
function ringMap(type: number, gear: number) {
  const twist = ((type + gear) % 3) - 1;
  const hubOf = (arm: number) => type - 1 + 2 * arm;
  const places = range(4, 0).flatMap((arm) => {
    const hub = onRing(INNER, hubOf(arm));
    const forks = [-1, 1].map((side) => onRing(MIDDLE, 2 * hubOf(arm) + side));
    const tip = onRing(OUTER, 3 * hubOf(arm) + twist);
    return [
      { Pos: hub, before: arm ? [onRing(INNER, hubOf(arm - 1))] : [] },
      ...forks.map((Pos) => ({ Pos, before: [hub] })),
      { Pos: tip, before: forks, skill: arm % 2 ? undefined : 2 * (gear - 1) + arm / 2, IsSpecial: arm % 2 },
      { Pos: onRing(OUTER, 3 * hubOf(arm) + twist + (twist < 0 ? -2 : 2)), before: [tip] },
    ];
  });
  return places.map((place, at) => {
    const { Pos, before, skill, IsSpecial = 0 } = { skill: undefined, IsSpecial: 0, ...place };
    const dust = `${STAR_ITEM.dust}:${10 * gear}`;
    return {
      StarMapId: starMapId(type, gear),
      Pos,
      PrePos: before.join('|'),
      IsSpecial,
      Name: `${MANSIONS[(at + 3 * type) % MANSIONS.length]}宿`,
      ...(skill === undefined
        ? { PowerId: plainPower(gear + IsSpecial, at), LevelItems: dust }
        : { PowerId: skillPower(skill), LevelItems: `${dust}|${STAR_ITEM.core}:${gear}`, ShowEffect: 9133 }),
    };
  });
}

/** A galaxy of three arms around the middle of the grid. */
function superMap() {
  const steps = 34;
  const middle = { column: 11, row: 17 };
  const cellAt = (x: number, y: number) => (middle.row + Math.round(y)) * GRID.columns + middle.column + Math.round(x);
  const common = { StarMapId: STARMAP.SUPSTAR, LevelItems: `${STAR_POINTS}:1|${STAR_ITEM.dust}:20` };
  const rows = [
    {
      ...common,
      Pos: cellAt(0, 0),
      Name: '北辰',
      PrePos: '',
      PowerId: plainPower(3, 1),
      IsSpecial: 1,
      ShowEffect: 9133,
    },
  ];
  for (const [arm, name] of ['紫微', '太微', '天市'].entries()) {
    let [angle, before, count] = [(arm * 2 * Math.PI) / 3, rows[0].Pos, 0];
    for (const step of range(steps, 0)) {
      const radius = 2 + 8 * (step / (steps - 1)) ** 0.7;
      const cell = cellAt(radius * Math.cos(angle), 1.5 * radius * Math.sin(angle));
      angle += 1.35 / radius;
      if (rows.some((row) => row.Pos % GRID.idsPerMap === cell)) continue;
      const isSkill = ++count === 4 || (arm === 0 && count === 12);
      // Rows are listed by id, and the list should lead from the middle outwards.
      const Pos = count * GRID.idsPerMap + cell;
      const PowerId = isSkill ? skillPower(count === 4 ? 4 + arm : 7) : plainPower(3, count + arm);
      rows.push({
        ...common,
        Pos,
        Name: `${name}·${count}`,
        PrePos: String(before),
        PowerId,
        IsSpecial: Number(count % 8 === 0),
        ShowEffect: isSkill ? 9133 : 0,
      });
      before = Pos;
    }
  }
  return rows;
}

export const Cfg_StarPos: Sample<'Cfg_StarPos_Data'> = [
  ...KINDS.flatMap((type) => [...ringMap(type, 1), ...ringMap(type, 2)]),
  ...superMap(),
];

export const Cfg_StarLock: Sample<'Cfg_StarLock'> = [
  ...KINDS.flatMap((Type) => {
    const firstSkill = ringMap(Type, 1).find(({ PowerId }) => PowerId === skillPower(0))?.Pos;
    const Unlock = Type % 2 ? `${GearCondition.level}:10` : `${GearCondition.position}:${firstSkill}`;
    return [
      { Id: starMapId(Type, 1), Type, Gear: 1, BackGround: 'bg_1' },
      { Id: starMapId(Type, 2), Type, Gear: 2, BackGround: 'bg_2', PreId: starMapId(Type, 1), Unlock },
    ];
  }),
  { Id: STARMAP.SUPSTAR, Type: STARTYPE.SUPSTAR, Gear: 1, BackGround: 'bg_super' },
];

export const Cfg_StarReset: Sample<'Cfg_StarReset'> = [
  { Type: 1, MinTimes: 0, MaxTimes: 2, Items: `${ITEM.ingot}:100` },
  { Type: 1, MinTimes: 3, MaxTimes: 99_999, Items: `${ITEM.ingot}:300` },
];

export const Cfg_Item: Sample<'Cfg_Item_Data'> = [
  goods(STAR_ITEM.dust, '星辰砂', STAR_ITEM.dust, 3, '激活与升级星位时所需。'),
  goods(STAR_ITEM.core, '星核', STAR_ITEM.core, 5, '激活与升级技能星位时所需。'),
  goods(STAR_POINTS, '星数', STAR_POINTS, 4, '点亮超星系的星位时所需，不占背包。'),
].map((item) => ({ ...item, ClientFunc: StarFn.chart }));

const PRICES = { [STAR_ITEM.dust]: 2, [STAR_ITEM.core]: 100, [STAR_POINTS]: 50 };

export const Cfg_ShopCity = [
  ...quickShop(PRICES),
  ...shelf(
    MALL.supplies,
    ITEM.ingot,
    Object.entries(PRICES).map(([item, price]) => ({ item: Number(item), price })),
  ),
];

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  fn(StarFn.chart, '星图', 90, { ShowLv: 40 }),
  fn(StarFn.superStar, '超星系', 90, { ShowLv: 40 }),
];

export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [
  { Id: STAR_TAG.gearShut, MSG: '该阶星图尚未开启' },
  { Id: STAR_TAG.unreached, MSG: '请先激活前置星位' },
  { Id: STAR_TAG.notLearned, MSG: '尚未学会该技能' },
  { Id: STAR_TAG.nothingSpent, MSG: '尚未激活任何星位，无需重置' },
];

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: STAR_RULES.chart,
    MSG: '1.消耗星辰砂激活并升级星位，永久提升属性。\n2.任意一个前置星位激活后，才能激活相连的星位。\n3.技能星位可学会技能，每类星图可选用一个，其属性翻倍。\n4.达成条件后开启下一阶星图。\n5.重置会返还本阶的全部材料，每类星图每3天可免费重置一次。',
  },
  {
    Id: STAR_RULES.superStar,
    MSG: '1.从北辰出发，沿星轨依次激活星位。\n2.激活与升级需要星数和星辰砂，可在商城获得。\n3.拖动可查看整个星系。\n4.重置会返还全部星数与材料，每3天可免费重置一次。',
  },
];
