import type * as markup from '#engine/markup';
import { listModules, messageOf } from '../lib/files';
import { cached, type Made } from './cached';
import { evaluate } from './evaluate';

const FOLDER = 'assets/prefab';
const MARKUP = 'engine/markup/index.ts';

/** The layout files by prefab path: "p/m/role/RoleUI" is m/role/RoleUI.tsx, "e/prefab/Glow" is e/Glow.tsx. */
export function layoutFiles(): Map<string, string> {
  const files = listModules(FOLDER).filter((file) => file.endsWith('.tsx'));
  return new Map(
    files.map((file) => {
      const path = file.slice(FOLDER.length + 1, -'.tsx'.length);
      return [path.startsWith('e/') ? `e/prefab/${path.slice(2)}` : `p/${path}`, file];
    }),
  );
}

/** The JSON text of every prefab, by prefab path. A file without a default export only holds parts of others. */
export function buildLayouts(): Promise<Made<Record<string, string>>> {
  const files = layoutFiles();
  return cached('layouts', [...files], async () => {
    const { value: modules, inputs, problems } = await evaluate([MARKUP, ...files.values()]);
    const { compilePrefab } = modules.get(MARKUP) as unknown as typeof markup;
    const value: Record<string, string> = {};
    for (const [path, file] of files) {
      const element = modules.get(file)?.default as Parameters<typeof compilePrefab>[1] | undefined;
      try {
        if (element) value[path] = JSON.stringify(compilePrefab(path, element));
      } catch (error) {
        problems.push(`${file}: ${messageOf(error)}`);
      }
    }
    return { value, inputs, problems };
  });
}
