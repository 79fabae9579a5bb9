import { expect, test } from 'vitest';
import { checkCircles } from './circles';
import { findClashes } from './ids';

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
  [{ RId: { Bag: 100 } }, { PetBadge: { Wash: 100 } }, ['b: PetBadge.Wash takes badge 100, as does RId.Bag of a']],
  [{ AFn: { x: 109_000 } }, { BFn: { y: 109_000 } }, ['b: BFn.y takes function 109000, as does AFn.x of a']],
  [{ Cfg_Msg: ROWS }, { Cfg_Msg: [{ Id: 7 }] }, ['b: a row takes Cfg_Msg 7, as does a row of a']],
  [{ Cfg_Msg: ROWS }, { Cfg_Msg: ROWS, Cfg_Item: [{ Id: 7 }] }, []],
  [{ AFn: { shop: 400 } }, { BFn: { shop: 400 } }, []],
])('ids of %j and %j', (a, b, problems) => {
  expect(findClashes(Object.entries({ a, b }))).toEqual(problems);
});
