/** An option of a choice: its name and its value. */
export interface Option {
  n: string;
  q: number;
}

/** The extra settings of a hosting task. */
export interface GamAstAddSet {
  /** The kind. */
  id: number;
  selList: Option[];
  selList1?: Option[];
  selList2?: Option[];
  togList?: { id: number; name: string }[];
  /** The chosen options, then 1 or 0 for each toggle. */
  Params: number[];
}

const options = (...names: string[]) => names.map((n, index) => ({ n, q: index + 1 }));
const toggles = (...names: string[]) => names.map((name, index) => ({ id: index + 1, name }));

/** The templates by kind. */
export function extraSettings(bossTiers: Option[]): Map<number, GamAstAddSet> {
  const kinds = [
    { selList: options('绿色', '蓝色', '紫色', '橙色', '红色'), togList: toggles('元宝刷新', '一键刷红') },
    { selList: options('普通', '精英', '稀有', '史诗', '传说'), togList: toggles('元宝提品', '一键传说') },
    { selList: bossTiers },
    {
      selList: options('庚金', '乙木', '癸水', '炎火', '戊土'),
      selList1: options('一', '二'),
      selList2: options('一', '二', '三', '四', '五'),
    },
    { selList: options('青龙', '白虎', '玄武', '朱雀') },
    { selList: options('开启', '关闭'), togList: toggles('元宝重置', '仙玉重置') },
  ];
  return new Map(kinds.map((kind, index) => [index + 1, { id: index + 1, Params: [], ...kind }]));
}

/** The first option of every choice, and every toggle off: those spend the player's money. */
export function defaultParams({ selList, selList1, selList2, togList = [] }: GamAstAddSet): number[] {
  const choices = [selList, selList1, selList2].flatMap((list) => (list ? [list[0]?.q ?? 0] : []));
  return [...choices, ...togList.map(() => 0)];
}
