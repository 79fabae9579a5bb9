import { expect, it } from 'vitest';
import { initProto } from './proto';

const field = (type: string, id: number, more = {}) => ({ type, id, ...more });

const { types } = initProto({
  nested: {
    msg: {
      nested: {
        PCK: { values: { Site_ID: 1 } },
        Site: {
          fields: {
            Level: field('int32', 1),
            Name: field('string', 2),
            Until: field('int64', 3),
            Holder: field('Holder', 4),
            Guests: field('Holder', 5, { rule: 'repeated' }),
            Prices: field('int32', 6, { rule: 'repeated' }),
            Scores: field('int32', 7, { keyType: 'string' }),
            Sale: field('int32', 8, { options: { proto3_optional: true } }),
          },
          oneofs: { _Sale: { oneof: ['Sale'] } },
        },
        Holder: { fields: { Id: field('int64', 1), IsOwn: field('bool', 2) } },
      },
    },
  },
} as Parameters<typeof initProto>[0]);
const site = types.get(1)!;

const BLANK = { Level: 0, Name: '', Until: 0, Holder: null, Guests: [], Prices: [], Scores: {} };
const BIG = 2 ** 45;

it.each([
  ['nothing at all', [], BLANK],
  [
    'empty records',
    [0x22, 0, 0x2a, 0],
    { ...BLANK, Holder: { Id: 0, IsOwn: false }, Guests: [{ Id: 0, IsOwn: false }] },
  ],
  ['zeros in full', [0x08, 0, 0x12, 0, 0x18, 0, 0x40, 0], { ...BLANK, Sale: 0 }],
  [
    'values',
    [...site.encode({ Level: 2, Until: BIG, Scores: { a: 1 } }).finish()],
    { ...BLANK, Level: 2, Until: BIG, Scores: { a: 1 } },
  ],
])('a message of %s owns its fields, and so does its JSON', (_, bytes, fields) => {
  const message = site.decode(Uint8Array.from(bytes));
  expect({ ...message }).toEqual(fields);
  expect(JSON.parse(JSON.stringify(message))).toEqual(fields);
});

it('writes no zeros, and lays only what was sent over a known record', () => {
  const known = { ...BLANK, Level: 3, Sale: 5 };
  const bytes = site.encode(new site.ctor({ Level: 0, Guests: [] })).finish();
  expect([bytes.length, Object.assign(known, site.decode(bytes))]).toEqual([0, { ...BLANK, Sale: 5 }]);
});
