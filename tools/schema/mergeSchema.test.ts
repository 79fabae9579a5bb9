/*
 * Feeds small `.proto` texts to the merger and checks its complaints, the messages that travel by
 * the merged descriptor, and the printed file. Most cases set a second file against the same shop
 * file, because clashes and additions between files are the point.
 */
import { expect, test } from 'vitest';
import { initProto } from '#types/proto';
import { mergeSchema } from './mergeSchema';
import { printSchema } from './printSchema';

const HEAD = 'syntax = "proto3";\npackage msg;\n';
const SHOP = `${HEAD}enum PCK { C2SBuy_ID = 10; } message C2SBuy { int64 Price = 1; }`;

test.each([
  ['message S2CBuy {}', 'b.proto: S2CBuy has no id: add S2CBuy_ID to PCK'],
  ['enum PCK { Gift_ID = 10; } message Gift {}', 'b.proto: Gift_ID = 10 reuses C2SBuy_ID = 10 of a.proto'],
  ['enum PCK { Gift_ID = 65536; } message Gift {}', 'b.proto: Gift_ID = 65536 is outside 1 to 65535'],
  ['enum PCK { Gift_ID = 11; }', 'b.proto: Gift_ID names no message'],
  [
    'message C2SBuy { string Price = 1; }',
    'b.proto: C2SBuy has "string Price = 1" here but "int64 Price = 1" in a.proto',
  ],
  [
    'message C2SBuy { int64 Count = 1; }',
    'b.proto: C2SBuy has "int64 Count = 1" here but "int64 Price = 1" in a.proto',
  ],
  ['message Gift { Itme Item = 1; }', 'b.proto: Gift.Item has the unknown type Itme'],
])('refuses %s', (text, problem) => {
  // Comparing the whole list also shows that one mistake brings no further complaints in its wake.
  expect(mergeSchema({ 'a.proto': SHOP, 'b.proto': HEAD + text }).problems).toEqual([problem]);
});

test('a clash of ids leaves both messages usable', () => {
  const { descriptor } = mergeSchema({
    'a.proto': SHOP,
    'b.proto': `${HEAD}enum PCK { Gift_ID = 10; } message Gift {}`,
  });
  // Gift loses the clash over 10 and is lent the highest free id, 65535. Integer keys are listed
  // in ascending order, so C2SBuy comes first.
  expect(Object.values(initProto(descriptor).msgIds)).toEqual(['C2SBuy', 'Gift']);
});

test('an optional field arrives as null when it was left out, and as 0 when that was sent', () => {
  const more = `${HEAD}message C2SBuy { optional int32 Sale = 2; }`;
  // The second file declares no id: its field joins the message that the shop file has already
  // numbered 10.
  const type = initProto(mergeSchema({ 'a.proto': SHOP, 'b.proto': more }).descriptor).types.get(10)!;
  const received = [{}, { Sale: 0 }].map((sent) => type.decode(type.encode(sent).finish()));
  // Plain proto3 fields cannot tell these two apart, since a 0 is not sent. The group of one that
  // the merger makes for an optional field keeps the difference.
  expect(received).toMatchObject([{ Sale: null }, { Sale: 0 }]);
});

test('a message that two files describe travels whole, with its 64-bit fields as numbers', () => {
  const more = `${HEAD}message C2SBuy { repeated Gift Gifts = 2; } message Gift { int64 Count = 1; }`;
  const { descriptor, problems } = mergeSchema({ 'a.proto': SHOP, 'b.proto': more });
  const { types, msgIds } = initProto(descriptor);
  const type = types.get(10)!;
  // 2 ** 40 + 1 does not fit into 32 bits, yet a number holds it exactly, so a cut or rounded
  // value would show. The empty Gift tests the default of a 64-bit field.
  const received = type.decode(type.encode({ Price: 2 ** 40 + 1, Gifts: [{}] }).finish());

  expect(problems).toEqual([]);
  expect(msgIds[10]).toBe('C2SBuy');
  expect(received).toMatchObject({ Price: 2 ** 40 + 1, Gifts: [{ Count: 0 }] });
});

test('the merged file has a section for each feature in the order of the ids, and every kind of field', () => {
  // Its id 9 is below the shop's 10, so this file has to be printed first although it is merged
  // second.
  const more = `${HEAD}// What friends give.
    enum PCK { Gift_ID = 9; }
    // Wrapped.
    message Gift { map<string, int32> Counts = 1; repeated C2SBuy Bought = 2; optional int32 Sale = 3; }`;
  // At run time a numeric enum also maps 3 back to its name, and that entry must not be printed.
  // It has no zero, which proto3 demands as the first value, hence `Colour_NONE` below.
  enum Colour {
    red = 3,
  }
  // Ten sentences make 129 characters, enough to force the remark onto a second line.
  const remarks = { Colour_red: 'Like a rose. '.repeat(10).trim() };
  const text = printSchema(mergeSchema({ 'p/a.proto': SHOP, 'p/b.proto': more }), { Colour }, remarks);
  expect(text.slice(text.indexOf('enum PCK'))).toBe(`enum PCK {
  PCK_NONE = 0;
  // b.proto
  Gift_ID = 9;
  // a.proto
  C2SBuy_ID = 10;
}

// ---- b.proto ----
// What friends give.

// Wrapped.
message Gift {
  map<string, int32> Counts = 1;
  repeated C2SBuy Bought = 2;
  optional int32 Sale = 3;
}

// ---- a.proto ----

message C2SBuy {
  int64 Price = 1;
}

// ---- lists of values ----
// What numbers in plain fields mean.

enum Colour {
  Colour_NONE = 0;
  // Like a rose. Like a rose. Like a rose. Like a rose. Like a rose. Like a rose. Like a rose. Like a rose. Like a
  // rose. Like a rose.
  Colour_red = 3;
}
`);
});
