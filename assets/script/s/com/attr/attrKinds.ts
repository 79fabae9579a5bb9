const ELEMENTS = ['金', '木', '水', '火', '土', '五行'];

/** An attack and a defence for each element, numbered on from `first`. */
function elementNames(first: number, attack: string, defence: string): [number, string][] {
  return ELEMENTS.flatMap((element) => [element + attack, element + defence]).map((name, at) => [first + at, name]);
}

const NAMES: Record<number, string> = {
  1: '生命',
  2: '攻击',
  3: '防御',
  4: '命中',
  5: '闪避',
  6: '暴击',
  7: '抗暴',
  8: '速度',
  9: '无视防御',
  10: '减免无视',
  11: '伤害加深',
  12: '伤害减少',
  13: '暴伤加成',
  14: '暴伤减免',
  15: '神圣攻击',
  16: '神圣防御',
  17: '伤害加成',
  18: '伤害减免',
  19: '对人增伤',
  20: '对人减伤',
  21: '对怪增伤',
  22: '对怪减伤',
  23: '额外伤害',
  24: '最终增伤',
  25: '最终减伤',
  ...Object.fromEntries([...elementNames(26, '攻击', '防御'), ...elementNames(38, '增伤', '减伤')]),
  51: '生命加成',
  52: '攻击加成',
  53: '防御加成',
  321: '真实命中',
  322: '真实暴击',
  327: '星辰之力',
  328: '星辰之盾',
  351: '神力攻击',
  352: '神力防御',
};

/** The types whose values count in hundredths of a percent. */
const PERCENT_RANGES = [
  [4, 7],
  [13, 14],
  [17, 25],
  [51, 75],
];

export const attrKey = (type: number) => `Attr_${type}`;
export const attrTypeOf = (key: string) => Number(key.slice('Attr_'.length)) || 0;

/** Display names by attribute key. */
export const AttrName: Readonly<Record<string, string | undefined>> = Object.fromEntries(
  Object.entries(NAMES).map(([type, name]) => [`Attr_${type}`, name]),
);

/** What a value is divided by for display, and the sign that follows it. */
export function getUnit(key: string): { num_unit: number; str_unit: string } {
  const type = attrTypeOf(key);
  const isPercent = PERCENT_RANGES.some(([first, last]) => first <= type && type <= last);
  return isPercent ? { num_unit: 100, str_unit: '%' } : { num_unit: 1, str_unit: '' };
}

/** "120", or "12.5%". */
export function inUnits(key: string, value: number): string {
  const { num_unit, str_unit } = getUnit(key);
  return `${value / num_unit}${str_unit}`;
}
