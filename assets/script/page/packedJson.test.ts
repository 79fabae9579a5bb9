import { expect, test, vi } from 'vitest';
import { packContainer } from '#tools/build/packContainer';
import { __getMPQData, decodeEntry, type EntryMap } from './container';
import type { PackedDatabase } from './MPQDB';
import type { LoadItem } from './packedJson';
import { page } from './page';
import { openPage } from './page.fixture';

function index(bytes: Uint8Array, entries: EntryMap = {}): EntryMap {
  __getMPQData(Uint8Array.from(bytes).buffer, entries);
  return entries;
}

test('the directory is read as the format has it, and only documents are registered', () => {
  const names = ['a.json.gz', 'b.txt', 'c.png', 'd', 'e.f.json'];
  const end = names.reduce((size, name) => size + 10 + name.length, 2);
  const records = names.flatMap((name) => [0, name.length, ...Buffer.from(name), 0, 0, 0, end, 0, 0, 0, 3]);
  const entries = index(Uint8Array.of(0, names.length, ...records, ...Buffer.from('[7]')));

  expect(Object.keys(entries)).toEqual(['a.json', 'b.txt']);
  expect(decodeEntry(entries['a.json'])).toEqual([7]);
  expect(index(Uint8Array.of(0xff, 0xff))).toEqual({});
});

test('an entry is decoded once, with or without the UTF-8 mark; one that is no JSON stays as it was', () => {
  const long = '仙'.repeat(3000);
  const entries = index(packContainer({ 'a.json': `["${long}"]`, 'b.json': '\uFEFF{}', 'bad.json': '{' }));

  expect(decodeEntry(entries['a.json'])).toEqual([long]);
  expect(decodeEntry(entries['b.json'])).toBe(decodeEntry(entries['b.json']));
  expect(entries['b.json'].data).toBeUndefined();
  expect(() => decodeEntry(entries['bad.json'])).toThrow(SyntaxError);
  expect(entries['bad.json'].data).toBeDefined();
});

test('a container that is cut short anywhere registers nothing', () => {
  const whole = packContainer({ 'a.json': '[1]', 'b.json': '[2]' });
  for (let length = 0; length < whole.length; length++) {
    const entries = {};
    expect(() => index(whole.subarray(0, length), entries)).toThrow(/cut short|past the end/);
    expect(entries).toEqual({});
  }
});

test('the advance container is asked for under one deployed name, every 50 ms, until a whole one comes', async () => {
  const whole = packContainer({ 'a.json': '[1]' });
  let reply: Uint8Array | number = 404;
  const { requests } = await openPage('http://h/', () => reply);
  vi.spyOn(console, 'log').mockImplementation(() => {});
  page.resHashMap = { '/client_json1/merge/advance.txt': '0123456789' };
  const done = vi.fn();
  (await import('./BlobPipe')).BlobPipe.init(done);

  await vi.advanceTimersByTimeAsync(50);
  expect(requests).toHaveLength(2);
  reply = whole.subarray(0, -1);
  await vi.advanceTimersByTimeAsync(950);
  expect(requests).toHaveLength(21);
  expect(done).not.toHaveBeenCalled();
  reply = whole;
  await vi.runAllTimersAsync();

  expect(done).toHaveBeenCalledOnce();
  expect(page.advanceJsonList).toEqual(['a.json']);
  expect(new Set(requests.map(String))).toEqual(new Set(['http://h/client_json1/merge/advance_0123456789.txt']));
});

test("a document comes from the page, the game, the database's key, its merged data or the network, in this order", async () => {
  await openPage('http://h/');
  const { extGetJson, useGameEntries } = await import('./packedJson');
  const holding = (place: string, keys: string) =>
    index(packContainer(Object.fromEntries([...keys].map((key) => [`${key}.json`, `"${place}"`]))));
  const stored: Record<string, unknown> = { ...holding('key', 'abc'), allJson: holding('merged', 'abcd') };
  page.resFileData = holding('page', 'a');
  useGameEntries(() => holding('game', 'ab'));
  const asked: string[] = [];
  const get = (id: string, done: (error: null, record: unknown) => void) => {
    asked.push(id);
    done(null, stored[id] && { id, val: stored[id] });
  };
  page.MPQDB = { pJson: { get } } as PackedDatabase;

  const answers: unknown[] = [];
  const load = (name: string) =>
    extGetJson(
      { url: `http://h/import/${name}` },
      (error, document) => answers.push(error ?? document),
      (_item, done) => done(null, 'network'),
    );
  for (const name of ['a.json', 'b.json', 'c.json', 'd.json', 'e.json', 'f.bin']) load(name);
  expect(answers).toEqual(['page', 'game', 'key', 'merged', 'network', new Error('加载异常:http://h/import/f.bin')]);

  // The merged data is large: it is not read for a document that it is known to lack.
  page.MPQDB.mergedKeys = new Set(['d.json']);
  asked.length = answers.length = 0;
  for (const name of ['d.json', 'e.json']) load(name);
  expect([answers, asked]).toEqual([
    ['merged', 'network'],
    ['d.json', 'allJson', 'e.json'],
  ]);
});

test('a load is tagged with its version, and as local only when that very version is held', async () => {
  await openPage('http://h/');
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  const { BlobPipe } = await import('./BlobPipe');
  page.resHashMap = { '/a.png': 'new', '/b.png': 'new' };
  page.resHashMap_local = { 'http://h/a.png': 'new', 'http://h/b.png': 'old' };
  const items: LoadItem[] = ['a.png', 'b.png', 'c.png', 'c.png', 'd.uuid'].map((name) => ({
    url: `http://h/${name}`,
    type: name.slice(2),
  }));
  for (const item of items) BlobPipe.handle(item);

  const tags = items.map(({ hashParam, loadLocal }) => `${hashParam} ${loadLocal}`);
  expect(tags).toEqual(['new true', 'new false', '1599051886 false', '1599051886 false', 'undefined undefined']);
  expect(error.mock.calls).toEqual([['reshash key http://h/c.png']]);
});
