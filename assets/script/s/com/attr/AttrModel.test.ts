import { beforeAll, expect, test, vi } from 'vitest';
import { RoleM } from '#m/mgr/RoleM';
import { useRows } from '#s/m/bag/bag.fixture';
import { OwnedFairies } from '#s/m/fairy/OwnedFairies';
import { Attr, Attribute, AttrModel } from './AttrModel';

const setOf = (...attrs: Attr[]) => new Attribute({ attrs, fightValue: 10 });
const lines = ({ attrs }: { attrs: { name: string; value: unknown }[] }) =>
  attrs.map(({ name, value }) => `${name} ${value}`);
const life = (value = 120.5) => Attr.of('Attr_1', value);
const bonus = (value = 3.33) => new Attr({ name: '加成{0}', value, isPer: true, ext: '永久' });

beforeAll(() =>
  useRows({
    Cfg_Attribute: [
      { Id: 1, Attr_20: 1500, Attr_2: 7, Attr_3: 0, GradeType: 7, GradeAdd: 250 },
      { Id: 2, ExtraAttr: '1201:250|9:1' },
    ],
    Cfg_Feature: [
      { Id: 1, ObjType: 1, ObjId: 1 },
      { Id: 1, ObjType: 2, ObjId: 5, ObjLevel: 2 },
      { Id: 1, ObjType: 1, ObjId: 404 },
    ],
    Cfg_Increase: [{ Id: 5, Level: 2, Desc: '经验+{0}%', Value: 8 }],
  }),
);

test.each([
  ['GetColorStr', life(), '+', '<color=n>生命</c><color=v>+120</c>'],
  ['GetColorStr', life(), ':', '<color=n>生命:</c><color=v>120</c>'],
  ['GetColorStr', bonus(), '+', '<color=n>加成</c><color=v>3</c>'],
  ['GetColorStr1', life(), ':', '<color=n>生命</c><color=v>:120.5</c>'],
  ['GetColorStr2', bonus(12.5), '+', '<color=n>加成</c><color=v>12.50%(永久)</c>'],
  ['GetColorStr3', Attr.of('Attr_6', 1250.9), '+', '<color=n>暴击</c><color=v>+12.5%</c>'],
] as const)('%s writes %o with "%s"', (variant, entry, sign, text) => {
  expect(AttrModel[variant](setOf(entry), 1, '|', 'n', 'v', sign)).toBe(text);
});

test('plain texts break their lines, and keep the bonus lines apart', () => {
  const set = setOf(life(), Attr.of('Attr_2', 5), bonus(), Attr.of('Attr_4', 1250));
  expect(AttrModel.GetStr(set, 2, '  ', '+', 2)).toBe('生命+241  攻击+10\n命中+25%');
  expect(AttrModel.GetSpecialStr(set, 2)).toBe('加成6.66');
  expect(AttrModel.GetColorStr(null, 1, '|')).toBe('');
});

test('scaling rounds by the kind of line and works the fight value out anew', () => {
  const set = setOf(life(101), bonus()).mul(1.5);
  expect([...lines(set), set.fightValue]).toEqual(['生命 151', '加成{0} 4.99', 75]);
  expect(lines(setOf(life(10), Attr.of('Attr_2', 10)).mulSp(2, { 2: 3 }))).toEqual(['生命 20', '攻击 30']);
});

test('sums and differences leave what they were made of alone', () => {
  const a = setOf(life(1));
  const b = setOf(Attr.of('Attr_2', 5), life(2));
  const sum = Attribute.Sum([a, null, b]);
  expect([...lines(sum), sum.fightValue]).toEqual(['攻击 5', '生命 3', 20]);
  expect(lines(Attribute.add1(a, null).diff(b))).toEqual(['生命 -1', '攻击 -5']);
  expect([lines(a), lines(b)]).toEqual([['生命 1'], ['攻击 5', '生命 2']]);
});

test('the sets of the tables', () => {
  vi.spyOn(OwnedFairies.I, 'getBaseFightValue').mockImplementation((ratio) => ratio * 1000);
  expect(lines(AttrModel.GetAttributeTimes(1, 3))).toEqual(['攻击 21', '对人减伤 4500']);
  expect(lines(AttrModel.GetAttrDragonSoul(1))).toEqual(['攻击 7', '对人减伤 15%']);
  const feature = ['攻击 7', '对人减伤+{0}% 15', '角色装备基础属性+{0}% 2.5', '经验+{0}% 8'];
  expect(lines(AttrModel.GetAttrByFeatureId(1))).toEqual(feature);
  const extra = AttrModel.GetExtraAttr(2);
  expect([...lines(extra), extra.fightValue]).toEqual(['天仙基础属性额外加成{0}% 2.5', 25]);
  expect([AttrModel.GetAttribute(0), AttrModel.GetAttrPet(0)]).toEqual([new Attribute(), new Attribute()]);
});

test('a percentage is worth its share of the value before it', () => {
  RoleM.I.d.Atk = 1100;
  expect([Attribute.gPercentFv(52, 10), Attribute.gPercentFv(60, 10)]).toEqual([500, 0]);
});
