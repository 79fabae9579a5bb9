import { listModules } from '../lib/files';
import { cached, type Made } from './cached';
import { evaluate } from './evaluate';

/** The JSON text of every table, by name. Several files may export rows of one table. */
export function buildTables(): Promise<Made<Record<string, string>>> {
  const files = listModules('assets/table');
  return cached('tables', files, async () => {
    const { value: modules, inputs, problems } = await evaluate(files);
    // Sets, because a list that one file passes on from another must count once.
    const tables = new Map<string, Set<unknown[]>>();
    for (const [file, exported] of modules) {
      for (const [name, rows] of Object.entries(exported)) {
        if (!name.startsWith('Cfg_')) continue;
        if (Array.isArray(rows)) tables.set(name, (tables.get(name) ?? new Set()).add(rows));
        else problems.push(`${file}: ${name} is no list of rows`);
      }
    }
    const value = Object.fromEntries([...tables].map(([name, lists]) => [name, JSON.stringify([...lists].flat())]));
    return { value, inputs, problems };
  });
}
