import type * as markup from '#engine/markup';
import { listModules, messageOf } from '../lib/files';
import { cached, type Made } from './cached';
import { LayoutRun } from './LayoutRun';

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

type Texts = Record<string, string>;

/** What this process has made last. */
let last: { files: string; run: LayoutRun; texts: Texts } | undefined;

/**
 * The JSON text of every prefab, by prefab path. A file without a default export only holds parts of others. A process
 * that builds again and again runs only those that a change has reached.
 */
export function buildLayouts(): Promise<Made<Texts>> {
  const files = layoutFiles();
  return cached('layouts', [...files], async () => {
    const listed = [...files].join();
    const known = last?.files === listed ? last : undefined;
    const again = await known?.run.again();
    const whole = again ? undefined : await LayoutRun.whole([MARKUP, ...files.values()]);
    const run = whole?.run ?? known!.run;
    const evaluated = again ?? whole!;
    const { compilePrefab } = run.exportsOf(MARKUP) as unknown as typeof markup;
    const texts = again ? { ...known!.texts } : {};
    const problems = [...evaluated.problems];
    for (const [path, file] of files) {
      const module = evaluated.value.get(file);
      if (!module) continue;
      delete texts[path];
      const element = module.default as Parameters<typeof compilePrefab>[1] | undefined;
      try {
        if (element) texts[path] = JSON.stringify(compilePrefab(path, element));
      } catch (error) {
        problems.push(`${file}: ${messageOf(error)}`);
      }
    }
    // After a problem all run again, so that it is told until it is mended.
    last = problems.length === 0 ? { files: listed, run, texts } : undefined;
    return { value: texts, inputs: run.inputs, problems, isPassing: again !== undefined };
  });
}
