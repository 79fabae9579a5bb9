import { expect, test } from 'vitest';
import { table } from '#m/cfg/table';
import { checkCircles } from './circles';
import { checkTables } from './emptyTables';
import { checkEnds, oneSidedEvents, oneSidedMessages } from './ends';
import { checkUnused } from './forOthers';
import { findClashes } from './ids';
import { checkSources } from './itemSources';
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
  ['E.I.onE(EId.On_X)', 'is raised, and nothing hears it'],
  ['E.I.addE(EId.On_X, f)', 'is never raised'],
  ['const ids = [EId.On_X]; E.I.onE(ids[0]); for (const id of ids) E.I.addE(id, f)', undefined],
  ['E.I.onE(isOn ? EId.On_X : EId.On_X); const { On_X } = EId; E.I.addEach([On_X], f)', undefined],
  [
    'const badge = { on: [EId.On_X] }; function add({ on }) { on.forEach((id) => E.I.addE(id, f)); }',
    'is never raised',
  ],
  [
    'class N { hear(id, events) { for (const one of events) E.I.onE(one); } init() { all(this.hear.bind(this)); } }' +
      ' function all(hear) { some(hear); } function some(hear) { hear(1, [EId.On_X]); }',
    'is raised, and nothing hears it',
  ],
])('the ends of an event in %s', (code, lack) => {
  expect(oneSidedEvents({ 'assets/script/a.ts': code }).get('On_X')).toBe(lack);
});

test('tells of each message that only one side knows, unless it is listed, and of what is listed in vain', () => {
  const sources = {
    'assets/script/a.ts':
      'ask(ProtoId.C2SA_ID, {}, ProtoId.S2CA_ID); ask(ProtoId.C2SLost_ID); hear(ProtoId.S2CLate_ID);',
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

test('tells of each item whose source has no row or does not sell it', () => {
  const item = (Id: number, FromID?: string) => ({ Id, Name: 'x', FromID });
  const Cfg_Item = [item(1, '4'), item(2, '9|4'), item(3, '5'), item(4)];
  const Cfg_ItemSource = [
    { Id: 4, FuncId: 400 },
    { Id: 5, FuncId: 1 },
  ];
  expect(checkSources({ Cfg_Item, Cfg_ItemSource, Cfg_ShopCity: [{ ItemID: 1 }] })).toEqual([
    'item 2 x comes from the source 9, which has no row',
    'item 2 x comes from the mall, which does not sell it',
  ]);
});

test('a method that nothing calls goes, unless it is there for others', () => {
  const code = 'class A {\n  used(): void {}\n  idle(): void {}\n  static forShell(): void {}\n}\n';
  const sources = { 'assets/script/a.ts': code, 'sandbox/b.ts': 'a.used();' };
  expect(checkUnused(sources, ['forShell', 'used'])).toEqual([
    'assets/script/a.ts: nothing uses idle',
    'forOthers.txt: used is used here, or gone',
  ]);
});

test('tells of what nobody can reach, and of goods without a use', () => {
  const rows = {
    Cfg_RoleLevel: [{ Level: 1 }, { Level: 120 }],
    Cfg_Stage: [{}, {}],
    Cfg_VIP: [{ VIPLevel: 3 }],
    Cfg_LimitCondition: [
      { Id: 1, ConditionFunc: 2, Param1: 120 },
      { Id: 2, ConditionFunc: 4, Param1: 21 },
    ],
    Cfg_Client_Func: [{ Id: 3, Name: 'f', LimitVIP: 4 }],
    Cfg_Item: [111, 112, 113, 114].map((Id) => ({ Id, Name: 'x', Type: Id === 114 ? 3 : 2 })),
    Cfg_ShopCity: [{ ItemID: 111 }, { ItemID: 112 }, { ItemID: 113 }, { ItemID: 114 }],
    Cfg_Up: [{ Cost: '112:1' }],
  };
  expect(checkTraps(rows, { 'assets/script/a.ts': 'const scroll = 1_13;' })).toEqual([
    'condition 2 asks for stage 21, and the last is 20',
    'function 3 f asks for VIP level 4, and the last is 3',
    'item 111 x is given or sold, and has no use',
  ]);
});
