import { expect, test } from 'vitest';
import { settings, table } from '#m/cfg/table';
import { checkCircles } from './circles';
import { checkClaims } from './claims';
import { checkTables } from './emptyTables';
import { checkEnds, oneSidedEvents, oneSidedMessages } from './ends';
import { checkUnused } from './forOthers';
import { findClashes } from './ids';
import { checkLinks } from './links';
import { checkKnown, checkObtainable } from './obtainable';
import { checkDiscounts, checkLooks, checkShown } from './promises';
import { checkPurchases } from './purchases';
import { checkSettings } from './settings';
import { checkTraps } from './traps';

const CIRCLE = { 'b.ts': "import './c'; export const B = 1;", 'c.ts': "import './a';" };
const FOUND = ['a.ts: uses B while it loads, in the circle b > c > a'];

test.each([
  ['export const twice = B * 2;', FOUND],
  ['export class A extends B {}', FOUND],
  ['export class A { static size = B; }', FOUND],
  ['export enum A { first = B }', FOUND],
  ['export const names = { [B]: 1 };', FOUND],
  ['export const all = [1].map((n) => n + B);', FOUND],
  ['const inner = () => B; function outer() { return inner(); } export const a = outer();', FOUND],
  ['class A { size = B; } export const a = new A();', FOUND],
  ['export class A { size = B; static get I() { return B; } }', []],
  ['export const routes = { 1: () => B, B: 2 }.B;', []],
  ['export const all = [1].map((B) => B); export const later = () => B;', []],
])('in a circle, %s', (code, problems) => {
  expect(checkCircles({ 'a.ts': `import { B } from './b'; ${code}`, ...CIRCLE }).problems).toEqual(problems);
});

test.each([
  ['const today = daily(() => ({ fights: 0, claimed: [] as number[] }));', 1],
  ['const vote = perRound(() => ({ camp: 0, isReceived: false }));', 1],
  ['const today = daily(() => ({ fights: 0 })); const all = slice(() => ({ claimed: 0 }));', 0],
])('what was claimed in a period is kept by its declaration: %s', (code, count) => {
  expect(checkClaims({ 'sandbox/features/a.ts': code })).toHaveLength(count);
});

test('an import of a type closes no circle', () => {
  const b = "import type { A } from './a'; export const B = 1;";
  const found = checkCircles({ 'a.ts': "import { B } from './b'; export const A = B;", 'b.ts': b });
  expect(found).toEqual({ circles: [], problems: [] });
});

const ROWS = [{ Id: 7 }];
test.each([
  [
    { Cfg_ShopCity: [{ GoodsID: 7 }] },
    { Cfg_ShopCity: [{ GoodsID: 7 }] },
    ['b: a row takes Cfg_ShopCity 7, as does a row of a'],
  ],
  [{ RId: { Bag: 100 } }, { PetBadge: { Wash: 100 } }, ['b: PetBadge.Wash takes badge 100, as does RId.Bag of a']],
  [{ AFn: { x: 109_000 } }, { BFn: { y: 109_000 } }, ['b: BFn.y takes function 109000, as does AFn.x of a']],
  [{ Cfg_Msg: ROWS }, { Cfg_Msg: [{ Id: 7 }] }, ['b: a row takes Cfg_Msg 7, as does a row of a']],
  [
    { Cfg_Attribute: ROWS },
    { Cfg_Attribute_Grade: [{ Id: 7 }] },
    ['b: a row takes Cfg_Attribute 7, as does a row of a'],
  ],
  [{ Cfg_Msg: ROWS }, { Cfg_Msg: ROWS, Cfg_Item: [{ Id: 7 }] }, []],
  [{ AFn: { shop: 400 } }, { BFn: { shop: 400 } }, []],
])('ids of %j and %j', (a, b, problems) => {
  expect(findClashes(Object.entries({ a, b }))).toEqual(problems);
});

test.each([
  [
    'interface Events { On_X: [id: number] } E.I.onE(EId.On_X, 1); this.hear(P.S2CX_ID, EId.On_X)',
    'is raised, and nothing hears it',
  ],
  ['E.I.addE(EId.On_X, f)', 'is named in one place, which is not to raise it'],
  ['E.I.onE(EId.On_X); const { On_X } = EId;', undefined],
])('the ends of an event in %s', (code, lack) => {
  expect(oneSidedEvents({ 'assets/script/a.ts': code }).get('On_X')).toBe(lack);
});

test('tells of each message that only one side knows, unless it is listed, and of what is listed in vain', () => {
  const sources = {
    'assets/script/a.ts':
      'ask(ProtoId.C2SA_ID); ask(ProtoId.C2SLost_ID); send(ProtoId.C2SDeaf_ID); hear(ProtoId.S2CLate_ID);',
    'sandbox/features/a.ts':
      'answers: { C2SA: (player) => player.send(ProtoId.S2CA_ID) } player.send(ProtoId.S2CDeaf_ID)',
  };
  const found = oneSidedMessages(['C2SA', 'S2CA', 'C2SLost', 'S2CLate', 'S2CDeaf', 'Part'], sources);
  expect(checkEnds(found, { 'a reason': ['S2CLate', 'S2CA'] })).toEqual([
    'C2SLost is not answered by the sandbox',
    'S2CDeaf is not heard by the client',
    'S2CA has both ends: take it off the list',
  ]);
});

test('tells of each table that is read and has no rows, unless it is excused, and of what is excused in vain', () => {
  const rows = table({ Id: 0 });
  const tables = {
    Cfg_Full_Data: rows.list(),
    Cfg_Bare_Data: rows.list(),
    Cfg_Unread_Data: rows.list(),
    Cfg_Known: rows.by('Id'),
    Cfg_Both: rows.from('Cfg_Bare', 'Cfg_Full').list(),
  };
  const sources = {
    'assets/script/a.ts':
      'Config.I.Cfg_Full_Data; const name = "Cfg_Bare_Data"; Config.I.Cfg_Known[1]; tables.Cfg_Both',
    'assets/table/a.ts': 'Cfg_Unread_Data',
  };
  const excused = { 'a reason': ['Cfg_Known', 'Cfg_Full_Data'] };
  expect(checkTables(tables, { Cfg_Full: 2, Cfg_Bare: 0 }, sources, excused)).toEqual([
    'Cfg_Bare_Data is read, and has no rows',
    'Cfg_Full_Data has rows: take it off the list',
  ]);
});

test('tells of each button that leads to no window, and of each source that does not have its item', () => {
  const item = (Id: number, FromID?: string) => ({ Id, Name: 'x', FromID });
  const rows = {
    Cfg_Client_Func: [{ Id: 400, UI: 400 }, { Id: 7 }],
    Cfg_Item: [item(1, '4'), item(2, '9|4'), item(3, '5'), item(4), item(5, '6'), item(6, '6'), item(7, '8')],
    Cfg_ItemSource: [
      { Id: 4, FuncId: 400 },
      { Id: 5, FuncId: 1, Desc2: 'wins it' },
      { Id: 6, FuncId: 400, FuncParam: '1' },
      { Id: 8, FuncId: 7 },
    ],
    Cfg_Drop: [{ DropId: 11, DropItemId: 5 }],
    Cfg_ShopCity: [{ ItemID: 1 }],
    Cfg_Task: [
      { Id: 1, ClientFuncId: 400 },
      { Id: 2, ClientFuncId: 7 },
      { Id: 3, LinkId: '400|8' },
    ],
    Cfg_SY_LinkTask: [{ Id: 1, ClientFuncId: 201 }],
  };
  Object.assign(rows.Cfg_Item[0], { UseDropId: 11 });
  expect(checkLinks(rows)).toEqual([
    'Cfg_Task 2 leads to the function 7, which has no window',
    'Cfg_Task 3 leads to the function 8, which has no window',
    'item 2 x comes from the source 9, which has no row',
    'item 2 x comes from the mall, which does not sell it',
    'item 6 x comes from the mall, which does not sell it',
    'item 7 x comes from the source 8, which leads nowhere',
  ]);
});

const NO_SHOPS = {
  Cfg_Item: [{ Id: 1 }, { Id: 2 }, { Id: 7 }],
  Cfg_ShopCityType: [{ Id: 4 }],
  Cfg_ShopCity: [],
  Cfg_ChargeMall: [{ GoodsId: 30, Money: 600 }],
};
test.each([
  [{ Cfg_ShopCity: [{ GoodsID: 1, MallType: 4, GoldType: 2, SalePrice: 5 }] }, []],
  [{ Cfg_ShopCity: [{ GoodsID: 1, MallType: 4, GoldType: 2, SalePrice: 0 }] }, ['Cfg_ShopCity 1 costs 2:0']],
  [{ Cfg_ShopCity: [{ GoodsID: 1, MallType: 4, GoldType: 3, SalePrice: 5 }] }, ['Cfg_ShopCity 1 costs 3:5']],
  [{ Cfg_ShopCity: [{ GoodsID: 1, MallType: 5, GoldType: 2, SalePrice: 5 }] }, ['Cfg_ShopCity 1 stands on no page']],
  [{ Cfg_ChargeMall: [{ GoodsId: 1 }, { GoodsId: 2, Diamonds: 6 }] }, ['Cfg_ChargeMall 1 has no price']],
  [{ Cfg_ActShop: [{ Id: 1, LimitTimeID: 9 }, { Id: 2 }] }, ['Cfg_ActShop 2 has no price']],
  [
    {
      Cfg_ActShop: [
        { Id: 30, Price: 600 },
        { Id: 31, Price: 600, LimitTimeID: 9 },
      ],
    },
    ['Cfg_ActShop 31 has no price'],
  ],
  [{ Cfg_ThemeGift: [{ GoodID: 30, CostNum: 8 }] }, ['Cfg_ThemeGift 30 is offered for 8 yuan and costs 6']],
  [
    {
      Cfg_ShopCity: [{ GoodsID: 1, MallType: 9, ItemID: 7, GoldType: 2, GoodsPrice: 20, SalePrice: 20 }],
      Cfg_Draw: [{ OneTimeItemId: 7, GoldType: 1, GoodsPrice: 20 }],
    },
    ['Cfg_Draw takes 1:20 for item 7, and the quick shop 2:20'],
  ],
])('prices of %j', (rows, problems) => {
  expect(checkPurchases({ ...NO_SHOPS, ...rows })).toEqual(problems);
});

test('a figure beside goods is unlocked by one of them, or by what a chest among them holds', () => {
  const rows = {
    Cfg_Skin: [{ Id: 61, AnimId: '1021|1022', UnlockItem: 5 }],
    Cfg_Pet2: [{ PetId: 7001, UnlockItem: 8, ChipId: 9 }],
    Cfg_Alien: [{ Id: 1, MPId: 1 }],
    Cfg_MP_Part: [6, 7].map((ItemId) => ({ MPId: 1, ItemId })),
    Cfg_Item: [{ Id: 30, UseDropId: 3 }],
    Cfg_Drop: [6, 7].map((DropItemId) => ({ DropId: 3, DropItemId })),
    Cfg_DirectBuyGift: ['5:1', '2:1', '30:1', '6:1'].map((ItemStr, at) => ({
      GoodID: at,
      ItemStr,
      PrizeShow: at < 2 ? '61:2:1' : '1:18:1',
    })),
    Cfg_TotalRecharge: ['9:4', '5:1'].map((ItemStr, Id) => ({ Id, ItemStr, AniType: 2, ResId: '7001' })),
  };
  expect(checkShown(rows)).toEqual([
    'Cfg_DirectBuyGift 1 shows skin:61 and does not bring it',
    'Cfg_DirectBuyGift 3 shows alien:1 and does not bring it',
    'Cfg_TotalRecharge 1 shows figure:7001 and does not bring it',
  ]);
});

test('no look that an item unlocks is the figure of another, and no level that of an earlier one', () => {
  const look = (Id: number, AnimId: string, UnlockItem = 0) => ({ Id, Name: 'x', FuncType: 7, AnimId, UnlockItem });
  const rows = {
    Cfg_SkinGrade: [look(1, '40'), look(2, '41'), look(3, '40')],
    Cfg_Skin: [look(4, '41', 9), look(5, '42', 9), look(6, '43'), look(7, '43'), look(8, '44', 9), look(9, '44', 9)],
    Cfg_SkinSuit: [{ Id: 1, SkinRequire: '8|9' }],
  };
  expect(checkLooks(rows)).toEqual(['the look 3 x is the figure of 1 x', 'the look 4 x is the figure of 2 x']);
});

test('the mall has one price for a thing, and a sign promises no more than that price gives', () => {
  const [jade, ingot] = [1, 2];
  const rows = {
    Cfg_ShopCity: [
      { ItemID: 7, GoldType: jade, GoodsPrice: 20 },
      { ItemID: 7, GoldType: ingot, GoodsPrice: 100 },
      { ItemID: 8, GoldType: jade, GoodsPrice: 10, BuyNum: 5 },
      { ItemID: 8, GoldType: ingot, GoodsPrice: 20 },
    ],
    Cfg_ActShop: [
      { Id: 1, ItemStr: '7:2', CostItemId: jade, CostItemNum: 20, DisCount: 5 },
      { Id: 2, ItemStr: '7:2', CostItemId: ingot, CostItemNum: 150, DisCount: 5 },
      { Id: 3, ItemStr: '7:10', DisCount: 2 },
    ],
    Cfg_ChargeMall: [{ GoodsId: 3, Money: 600 }],
  };
  expect(checkDiscounts(rows)).toEqual([
    'item 8 has two prices in the mall',
    'Cfg_ActShop 2 is offered for 50 % of its price, and costs 75 %',
    'Cfg_ActShop 3 is offered for 20 % of its price, and costs 30 %',
  ]);
});

test('tells of each setting that is read and has no value, however the code gets at it', () => {
  const Cfg_Bubble = settings({ Words: '', Delay: 5 });
  const rows = {
    Cfg_Bubble: [
      { CfgKey: 'Size', CfgValue: 3 },
      { CfgKey: 'Wide', CfgValue: '' },
    ],
  };
  const read = (code: string, excused = {}) =>
    checkSettings({ Cfg_Bubble }, rows, { 'assets/script/a.ts': code }, excused);
  const fault = (key: string) => [`Cfg_Bubble.${key} is read, and has no value`];
  expect(read('Config.I.Cfg_Bubble.Size + Config.I.Cfg_Bubble.Delay')).toEqual([]);
  expect(read('show(Config.I.Cfg_Bubble.Words)')).toEqual(fault('Words'));
  expect(read('const { Size, Wide: width } = Config.I.Cfg_Bubble;')).toEqual(fault('Wide'));
  expect(read('const rules = () => Config.I.Cfg_Bubble; rules().Lost')).toEqual(fault('Lost'));
  expect(read(`const of = (key: string) => Config.I.Cfg_Bubble[\`B\${key}\`]; of('Up')`)).toEqual(fault('BUp'));
  expect(read('Number(Config.I.Cfg_Bubble.Most) || 8')).toEqual([]);
  expect(read('Config.I.Cfg_Bubble.Words', { 'a reason': ['Cfg_Bubble.Words', 'Cfg_Bubble.Size'] })).toEqual([
    'Cfg_Bubble.Size has a value: take it off the list',
  ]);
});

test('an item that only the prepared veteran has is found, and what it alone buys', () => {
  const rows = {
    Cfg_Item: [1, 2, 3, 4, 5, 6, 7].map((Id) => ({ Id, Name: 'x', UseDropId: Id === 2 ? 9 : 0 })),
    Cfg_ChargeMall: [{ ItemString: '1:60' }],
    Cfg_ShopCity: [
      { ItemID: 2, GoldType: 1 },
      { ItemID: 5, GoldType: 4 },
    ],
    Cfg_Drop: [{ DropId: 9, DropItemId: 3 }],
    Cfg_Stick: [{ ItemId: 6, NeedItem: '3:5|1:2' }],
    Cfg_Eggs: [{ ItemCost: '4:1' }],
  };
  expect(checkObtainable(rows, { 'a reason': [7, 3] })).toEqual([
    'item 4 x is given and sold by nobody whom an ordinary player can reach',
    'item 5 x is given and sold by nobody whom an ordinary player can reach',
    'item 3 comes from a table: take it off the list',
  ]);
});

test('a prize, a price or an offer of an unknown item is found', () => {
  const rows = {
    Cfg_Item: [{ Id: 1 }],
    Cfg_Drop: [],
    Cfg_Stick: [],
    Cfg_Boss: [{ ShowPrize: '1:2:9|8:1:1', SkillShow: '5:1', StartTime: '10:30' }],
    Cfg_Up: [{ Cost: '1:5' }, { Cost: '7:5' }],
  };
  expect(checkKnown(rows)).toEqual([
    'Cfg_Boss.ShowPrize names the item 8, which has no row',
    'Cfg_Up.Cost names the item 7, which has no row',
  ]);
});

test('a method or an enumeration that nothing uses goes, unless it is there for others', () => {
  const code =
    'class A {\n  used(): void {}\n  idle(): void {}\n  static forShell(): void {}\n}\nexport enum Idle {}\n';
  const sources = { 'assets/script/a.ts': code, 'sandbox/b.ts': 'new A().used();' };
  expect(checkUnused(sources, ['forShell', 'used'])).toEqual([
    'assets/script/a.ts: nothing uses idle',
    'assets/script/a.ts: nothing uses Idle',
    'forOthers.txt: used is used here, or gone',
  ]);
});

test('tells of what nobody can reach, and of goods without a use', () => {
  const rows = {
    Cfg_RoleLevel: [{ Level: 1 }, { Level: 120 }],
    Cfg_Stage: [{}, {}],
    Cfg_VIP: [{ VIPLevel: 3, Stage: 50 }],
    Cfg_LimitCondition: [
      { Id: 1, ConditionFunc: 2, Param1: 120 },
      { Id: 2, ConditionFunc: 4, Param1: 21 },
    ],
    Cfg_Client_Func: [{ Id: 3, Name: 'f', LimitVIP: 4 }],
    Cfg_Item: [111, 112, 113, 114, 115].map((Id) => ({ Id, Name: 'x', Type: Id === 114 ? 3 : 2 })),
    Cfg_ShopCity: [{ ItemID: 111 }, { ItemID: 112 }, { ItemID: 113 }, { ItemID: 114 }],
    Cfg_Up: [{ Cost: '112:1' }],
    Cfg_Stick: [{ ItemId: 115, NeedItem: '112:5' }],
  };
  expect(checkTraps(rows, { 'assets/script/a.ts': 'const scroll = 1_13;' })).toEqual([
    'VIP level 3 asks for stage 50, and the last is 20',
    'condition 2 asks for stage 21, and the last is 20',
    'function 3 f asks for VIP level 4, and the last is 3',
    'item 111 x is given or sold, and has no use',
    'item 115 x is given or sold, and has no use',
  ]);
});
