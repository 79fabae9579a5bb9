import { Config } from '#m/cfg/Config';
import { listModules } from '#tools/lib/files';
import { modules } from '#tools/lib/modules';

/** A file that does not load is left out, as in the build, which reports it. */
async function readSampleRows(): Promise<Record<string, string>> {
  const files = listModules('assets/table').map((file) => modules.load(file));
  // Sets, because a list that one file passes on from another must count once.
  const lists = new Map<string, Set<unknown[]>>();
  for (const file of await Promise.allSettled(files)) {
    for (const [name, rows] of Object.entries(file.status === 'fulfilled' ? file.value : {})) {
      if (name.startsWith('Cfg_') && Array.isArray(rows)) lists.set(name, (lists.get(name) ?? new Set()).add(rows));
    }
  }
  return Object.fromEntries([...lists].map(([name, parts]) => [name, JSON.stringify([...parts].flat())]));
}

/** The server's own copy of the tables: the rows of all files, with the client's getters, keys and defaults. */
export const tables = new Config();
tables.load({ Items: await readSampleRows() });

/** The goods of a reward group. */
export const rewardOf = (groupId: number) => tables.Cfg_RewardGroup[groupId]?.[0]?.ShowItems ?? '';
