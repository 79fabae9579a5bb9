/** The collections: star stones for an outfit, keepsakes in five groups, and suits. */
import type { Sample } from '#m/cfg/tables/index';
import { ItemType } from '#s/m/bag/itemKinds';
import { COLLECTION_BOX, CollectAct, CollectCounter, CollectFn, FXTYPE, GROUP_SETS } from '#s/m/clhClt/ids';
import { actGoods } from './actGoods';
import { leadsTo } from './activity';
import { ITEM } from './items';
import { goods, range } from './rows';

const FIRST_STONE = 120_511;
const FIRST_KEEPSAKE = 120_521;
const SOURCE = 120_500;
/** Name, and how many are asked for. */
const STONES: [name: string, count: number][] = [
  ['紫微石', 3],
  ['太微石', 3],
  ['天市石', 3],
  ['北斗石', 2],
  ['南斗石', 2],
  ['启明石', 1],
];
export const KEEPSAKES = [
  ['青梅竹马', '青梅', '竹马', '纸鸢'],
  ['红妆初见', '木梳', '菱花镜', '绣花扇'],
  ['花灯如昼', '莲花灯', '油纸伞', '合欢酒'],
  ['琴瑟和鸣', '瑶琴', '玉笛', '相思曲'],
  ['永结同心', '连理枝', '鸳鸯佩', '三生石'],
];
const PER_GROUP = 3;
export const stoneId = (at: number) => FIRST_STONE + at;
export const keepsakeId = (group: number, at: number) => FIRST_KEEPSAKE + PER_GROUP * group + at;

export const Cfg_ItemSource: Sample<'Cfg_ItemSource_Data'> = [
  { Id: SOURCE, Desc: '集缘礼包', FuncId: CollectFn.gifts },
];
const found = (item: ReturnType<typeof goods>) => ({ ...item, FromID: String(SOURCE) });

export const Cfg_Item: Sample<'Cfg_Item_Data'> = [
  ...STONES.map(([name], at) => found(goods(stoneId(at), name, stoneId(at), 4, '星辰坠世所化，集齐可换取仙装。'))),
  ...KEEPSAKES.flatMap(([, ...names], group) =>
    names.map((name, at) =>
      found(goods(keepsakeId(group, at), name, keepsakeId(group, at), 4, '一件旧物，一段痴情。')),
    ),
  ),
  {
    ...found(goods(COLLECTION_BOX, '归离宝匣', COLLECTION_BOX, 5, '打开后可任选一件信物。')),
    Type: ItemType.Choice,
    UseDropId: COLLECTION_BOX,
    TypeDes: 3,
    ItemSort: 40,
  },
];
export const Cfg_Drop = KEEPSAKES.flatMap((_, group) =>
  range(PER_GROUP, 0).map((at) => ({ DropId: COLLECTION_BOX, DropItemId: keepsakeId(group, at), DropNum: 1 })),
);

const task = (Type: number, at: number, CounterType: number, count: number, Name: string, more = {}) => ({
  Id: 10 * Type + at,
  Type,
  CounterType,
  Param: count,
  TargetCount: count,
  Name,
  Prize: '',
  AnimId: '',
  ClientFuncId: CollectFn.gifts,
  ...more,
});

/** The fashion, weapon and wings that the star stones are exchanged for. */
const OUTFIT = [108_063, 108_123, 108_103];
const SUITS: [name: string, pieces: number[], look: number, kind: FXTYPE][] = [
  ['星辰仙装', range(4, 0).map(stoneId), 108_065, FXTYPE.FX],
  ['鸾凤和鸣', range(4, 0).map((at) => keepsakeId(at, 0)), 108_084, FXTYPE.XG],
  ['同心羽翼', range(4, 0).map((at) => keepsakeId(at, 1)), 108_104, FXTYPE.XG],
];
const suitActs = SUITS.map((_, at) => CollectAct.suits + 1 + at);

export const Cfg_ActTask = [
  ...STONES.map(([name, count], at) =>
    task(CollectAct.outfit, at, CollectCounter.items + stoneId(at) - FIRST_STONE, count, name, {
      AnimId: String(stoneId(at)),
    }),
  ),
  task(CollectAct.outfit, STONES.length, CollectCounter.outfit, STONES.length, '集齐星石', {
    Prize: OUTFIT.map((id) => `${id}:1`).join('|'),
  }),
  ...GROUP_SETS.flat().flatMap((actId, index) => {
    const group = index % KEEPSAKES.length;
    const [, ...names] = KEEPSAKES[group];
    return [
      ...names.map((name, at) =>
        task(actId, at, CollectCounter.items + keepsakeId(group, at) - FIRST_STONE, 1 + Math.floor(group / 2), name),
      ),
      task(actId, PER_GROUP, CollectCounter.groups + index, PER_GROUP, KEEPSAKES[group][0], {
        Prize: `${ITEM.jade}:${20 * (group + 1)}|${[ITEM.peach, ITEM.pearl, ITEM.goldPill, ITEM.trueFire, ITEM.lotus][group]}:1`,
      }),
    ];
  }),
  ...SUITS.flatMap(([name, pieces, look], at) => [
    task(suitActs[at], 0, CollectCounter.suits + at, 2, name, { Prize: `${ITEM.jade}:50` }),
    task(suitActs[at], 1, CollectCounter.suits + at, pieces.length, name, { Prize: `${look}:1` }),
  ]),
];

export const Cfg_ActGodSuit: Sample<'Cfg_ActGodSuit'> = SUITS.map(([, pieces, AId, ShowType], at) => ({
  Id: suitActs[at],
  ItemID: pieces.join('|'),
  AId,
  ShowType,
  BgSpr: ['moon', 'spring', 'heaven'][at],
  RolePosY: ShowType === FXTYPE.FX ? -110 : -40,
}));
export const Cfg_Activity: Sample<'Cfg_Activity_Data'> = SUITS.map(([Name], at) => ({
  Id: suitActs[at],
  Name,
  ContainerId: CollectAct.suits,
}));

export const Cfg_ActShop = actGoods(CollectAct.gifts, 120_520, [
  { name: '每日集缘', items: `${stoneId(0)}:1|${COLLECTION_BOX}:1`, limit: 1, daily: true },
  { name: '归离宝匣', items: `${COLLECTION_BOX}:3`, cost: [ITEM.jade, 30], limit: 20 },
  {
    name: '三垣星石',
    items: range(3, 0)
      .map((at) => `${stoneId(at)}:1`)
      .join('|'),
    cost: [ITEM.jade, 50],
    limit: 5,
  },
  {
    name: '斗曜星石',
    items: range(3, 3)
      .map((at) => `${stoneId(at)}:1`)
      .join('|'),
    cost: [ITEM.jade, 80],
    limit: 3,
  },
]);
export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [leadsTo(CollectFn.gifts, '集缘礼包', CollectAct.gifts)];
export const Cfg_ActTabPage: Sample<'Cfg_ActTabPage'> = [
  { Id: CollectAct.gifts, BrPath: 'i/m/newAct/banner/collect-gifts' },
];
