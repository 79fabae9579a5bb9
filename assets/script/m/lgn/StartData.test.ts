/*
 * Checks that a returning player downloads no merged container when all hashes match, and all six
 * as soon as one differs. The page's hash tables, the database and the download are mocked, and
 * `load` is run on a bar that is no longer valid.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { GlobalConfig } from '#m/cfg/GlobalConfig';
import { GmCfg } from '#m/cfg/GmCfg';
import { Report } from '#m/net/Report';
import { GmPcy } from '#m/pcy/GmPcy';
import type { PackedDatabase } from '#page/MPQDB';
import { page } from '#page/page';
import type { LoadBar } from './LoadBar';
import { StartData } from './StartData';

const FILES = ['1.txt', '2.txt', '3.txt', '4.txt', '5.txt', 'allMap.txt'];

afterEach(() => {
  vi.restoreAllMocks();
  page.MPQDB = page.__urlHashMap = page.resHashMap_local = undefined;
});

test.each([
  ['nothing', [], []],
  ['one container', ['3.txt'], FILES],
])('when a release has changed %s, a returning player downloads %j', async (_, changed: string[], expected) => {
  // Maps each container's address to a hash; the files named in `old` get one that differs from
  // the page's table.
  const versions = (old: string[]) =>
    Object.fromEntries(
      FILES.map((file) => [`${GmCfg.I.projectResURL}/client_json1/merge/${file}`, old.includes(file) ? 'old' : 'new']),
    );
  page.__urlHashMap = versions([]);
  page.resHashMap_local = versions(changed);
  const stored = { id: '', val: {} };
  // An empty `val` is still an object, so it counts as stored data.
  const pJson = { get: (_id: string, done: (error: unknown, record: unknown) => void) => done(null, stored) };
  page.MPQDB = { pJson: { ...pJson, put() {}, clearAll() {} } } as unknown as PackedDatabase;
  GlobalConfig.mergePrefabJson = 1;
  vi.spyOn(Report.I, 'SendDelay').mockReturnValue();
  const fetched: string[] = [];
  // Must call `done`, or `load` would wait forever.
  vi.spyOn(GmPcy.I, 'loadZipRes').mockImplementation((path, _entries, done) => {
    fetched.push(path.split('/').at(-1) ?? '');
    done();
  });
  // Its view is gone, so that it ends behind the first step.
  await new StartData({ isValid: false } as LoadBar, () => {}).load();
  expect(fetched).toEqual(expected);
});
