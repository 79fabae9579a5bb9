import { expect, it, vi } from 'vitest';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { loadSchema } from '#tests/support/schema';
import { ProtoId } from '#types/proto';
import { ClientDb } from './ClientDb';

it('takes the store of the server whole, and adds keys only up to the limit', () => {
  loadSchema();
  const sent = vi.spyOn(NetMgr.I, 'sendMessage').mockImplementation(() => {});
  const warned = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const changed = vi.fn();
  E.I.addE(EId.On_ClientDB_Change, changed);
  const db = ClientDb.I;
  db.setDbDataValue('local', 'x');

  const Items = Array.from({ length: 20 }, (_, n) => ({ Key: `k${n}`, Value: 'old' }));
  E.I.onNE(ProtoId.S2CClientDb_ID, { Items: [...Items, { Key: 'k0', Value: 'later' }] });
  for (const key of ['21st', '22nd', 'k1']) db.setDbDataValue(key, 'new');

  expect(['local', 'k0', '21st', '22nd', 'k1'].map((key) => db.getDbDataByKey(key))).toEqual([
    '',
    'later',
    'new',
    '',
    'new',
  ]);
  expect(sent.mock.calls.map(([, message]) => message)).toMatchObject([
    { Key: 'local' },
    { Key: '21st' },
    { Key: 'k1' },
  ]);
  expect([changed.mock.calls.length, warned.mock.calls.length]).toEqual([1, 1]);
});
