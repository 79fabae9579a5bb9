/*
 * Tests the equipment model on a small table of made-up rows and a bag filled for each case.
 * `wearing` feeds a record through `sEquipData`, as the model expects it, and the assertions then
 * ask the model for offers, costs and fight values. The rows are set again before each test, after
 * the game data has been loaded once.
 */
import { beforeAll, beforeEach, expect, test } from 'vitest';
import { BagM } from '#s/m/bag/BagM';
import { fillBag, useRows } from '#s/m/bag/bag.fixture';
import { ITEM } from '#table/items';
import { loadGameData } from '#tests/support/assets';
import type { EquipData, Sent } from '#types/proto';
import { CEquipM } from './CEquipM';
import { BreakKind, EquipFuncId } from './kinds';

const { TXHT } = EquipFuncId;
const WEAK = 901;
const STRONG = 902;
const RED = 903;
const OTHER_PART = 904;
const TWO_STARS = 905;
const PLAIN_RUNE = 911;
const FINE_RUNE = 912;

/**
 * `AttrId` repeats the item id, so each piece has an attribute row of its own and its strength
 * follows from the id.
 */
const piece = (Id: number, Quality: number, EquipPart = 1, Star = 1) => ({
  Id,
  Quality,
  EquipPart,
  Star,
  Type: 6,
  EquipType: 5,
  ObjType: TXHT,
  AttrId: Id,
});
const rune = (Id: number, Quality: number) => ({ Id, Quality, Type: 7, EquipPart: 1, AttrId: Id });
const held = (Id: string, IId: number, more = {}) => ({ Id, IId, N: 1, ...more });

/**
 * The record always goes under the same key, so each call replaces what the one before put on.
 */
function wearing(...EquipData: Sent<EquipData>[]): CEquipM {
  CEquipM.I.sEquipData({ FuncId: TXHT, EquipData });
  return CEquipM.I;
}

beforeAll(loadGameData);
// The attribute rows give `Id - 900` of attribute 2, so strength rises with the id: 1 for the weak
// piece, 2 for the strong one, 3 for the red one. The runes give 11 and 12.
beforeEach(() =>
  useRows({
    Cfg_Item: [
      piece(WEAK, 2),
      piece(STRONG, 3),
      piece(RED, 5),
      piece(OTHER_PART, 2, 2),
      piece(TWO_STARS, 5, 1, 2),
      rune(PLAIN_RUNE, 2),
      rune(FINE_RUNE, 3),
    ],
    Cfg_Attribute: [WEAK, STRONG, RED, OTHER_PART, PLAIN_RUNE, FINE_RUNE].map((Id) => ({ Id, Attr_2: Id - 900 })),
    Cfg_EquipMosaic: [1, 2, 3, 4, 5].map((Socket) => ({ Socket, Quality: Socket + 1 })),
    Cfg_EquipMosaicLevel: [4, 6].map((Level) => ({
      ObjType: TXHT,
      Level,
      NeedItem: `${ITEM.herb}:${10 * Level - 20}`,
    })),
    Cfg_EquipStars: [{ ObjType: TXHT, Quality: 5, Star: 2, Item: `${ITEM.herb}:2` }],
    Cfg_EquipBreak: [
      { Type: 1, Quality: 2, CoinItem: '3:100', StoneItem: `${ITEM.herb}:1` },
      { Type: 1, Quality: 3, CoinItem: '3:250' },
    ],
  }),
);

test('a spare piece is better for an empty or weaker part, never for a locked one; red ones are left to the player', () => {
  fillBag([held('weak', WEAK), held('strong', STRONG), held('red', RED), held('other', OTHER_PART)]);
  expect([1, 2].map((part) => wearing({ Pos: 1 }).ownBetter(part, TXHT))).toEqual([true, false]);
  // The worn red piece has 3, the strong one 2 and the spare red one just the same 3; an equal
  // piece is no improvement.
  expect(wearing({ Pos: 1, ItemId: RED }).ownBetter(1, TXHT)).toBe(false);
  expect(wearing({ Pos: 1 }, { Pos: 2 }).gPartBest(TXHT)).toEqual({ 1: 'strong', 2: 'other' });
});

test.each([
  ['an empty socket', [], { wear: 'fine', instead: '' }],
  ['a weaker stone, whatever its level', [{ Id: 'plain', Typ: 1 }], { wear: '', instead: 'fine' }],
  ['an equal stone', [{ Id: 'twin', Typ: 1 }], { wear: '', instead: '' }],
])('the best spare stone against %s', (_, MosaicInfo, offer) => {
  // Quality outweighs level: the plain rune at level 50 scores 20050, the fine one at least 30000.
  // The runes held with `Pos: 2` are those that the record can name as inlaid.
  fillBag([
    held('fine', FINE_RUNE),
    held('plain', PLAIN_RUNE, { Pos: 2, Lev: 50 }),
    held('twin', FINE_RUNE, { Pos: 2 }),
  ]);
  expect(wearing({ Pos: 1, ItemId: WEAK, MosaicInfo }).gOKWear(TXHT)).toEqual(offer);
});

test('the inlaid stones give the cheapest next level and their section of the fight value', () => {
  fillBag([5, 3, 9].map((Lev) => held(`at${Lev}`, PLAIN_RUNE, { Pos: 2, Lev })));
  const model = wearing({
    Pos: 1,
    ItemId: RED,
    MosaicInfo: [5, 3, 9].map((level, at) => ({ Id: `at${level}`, Typ: at + 1 })),
  });
  // The next levels are 6, 4 and 10. The table prices 6 at 40 and 4 at 20 and has no row for 10,
  // so 20 is the least.
  expect(model.gStoneMinNeed(TXHT)).toEqual({ i: ITEM.herb, n: 20 });
  // Each point of attribute 2 is worth 5 here: the piece has 3 points, which makes 15, and three
  // runes of 11 points make 165. There is no strengthening, so that section is missing.
  expect(model.gPartFV(1)).toEqual([
    { title: '【基础属性】', fv: 15 },
    { title: '【镶嵌属性】', fv: 165 },
  ]);
});

// The star row asks for two of the extra material. Three pieces with two of it suffice; one piece
// or one unit less leaves nothing to reach.
test.each([
  [3, 2, 2],
  [2, 2, undefined],
  [3, 1, undefined],
])('%i pieces and %i of the extra material reach star %s', (pieces, N, star) => {
  fillBag([...Array.from({ length: pieces }, (_, at) => held(`red${at}`, RED)), held('herb', ITEM.herb, { N })]);
  expect(CEquipM.I.gNextUp(5, TXHT)).toBe(star);
  expect(CEquipM.I.gUpStarInfo(5, 2, 1, TXHT)).toMatchObject({ tId: TWO_STARS, nNum: 2, own: N });
});

test('breaking down adds up the yields of each quality', () => {
  fillBag([held('a', WEAK), held('b', WEAK), held('c', STRONG), held('d', RED)]);
  const pieces = Object.values(BagM.I.equipedPetA.un);
  // Two pieces of quality 2 yield 200 coins and two herbs, the one of quality 3 another 250 coins.
  // The red piece has no row and adds nothing.
  expect(CEquipM.I.gBreakAward(BreakKind.Equipment, pieces)).toEqual({ 3: 450, [ITEM.herb]: 2 });
});
