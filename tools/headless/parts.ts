/*
 * Gathers what headless games need and shares it across the process. The first call to `gameParts`
 * starts the work, and later calls get the same promise.
 */
import { ResMgr } from '#m/mgr/ResMgr';
import type { Feature } from '#s/reg/Feature';
import type { Feature as SandboxFeature } from '#sandbox/feature';
import { loadAssets } from '#tests/support/assets';
import { defaultsOf, leaveOut } from '#tests/support/leftOut';
import { loadSchema } from '#tests/support/schema';
import { buildTables } from '../build/tables';
import { listModules, listServerFeatures } from '../lib/files';

/** What every headless game of a process is made of. */
export type Parts = Awaited<ReturnType<typeof gather>>;

let gathered: Promise<Parts> | undefined;

export function gameParts(): Promise<Parts> {
  // The promise is kept rather than its result, so callers arriving during the gathering don't
  // start another. A rejection is kept as well.
  gathered ??= gather();
  return gathered;
}

async function gather() {
  const protocol = loadSchema();
  const [tables] = await Promise.all([buildTables(), loadAssets()]);
  // Problems go to `leaveOut` before `defaultsOf` is first called.
  tables.problems.forEach(leaveOut);
  const defaults = async <T>(paths: string[]) => [...(await defaultsOf<T>(paths)).values()];
  const all = <T>(folder: string, ending: string) =>
    defaults<T>(listModules(folder).filter((path) => path.endsWith(ending)));
  return {
    protocol,
    tables: tables.value,
    actorSheets: ResMgr.I.actionResMap,
    features: await all<Feature>('assets/script/s', '/feature.ts'),
    sandboxFeatures: await defaults<SandboxFeature>(listServerFeatures()),
    standIns: await all<() => void>('sandbox/page', '.standin.ts'),
  };
}
