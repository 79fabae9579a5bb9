import { messageOf } from '#tools/lib/files';
import { modules } from '#tools/lib/modules';

/** Somebody else's broken file is named and stops nobody, except in `npm test`. */
export function leaveOut(problem: string): void {
  if (process.env.RELEASE) throw new Error(problem);
  console.warn(`left out: ${problem}`);
}

/** The default exports of those files that load, by path. */
export async function defaultsOf<T>(paths: string[]): Promise<Map<string, T>> {
  const found = new Map<string, T>();
  // One after the other: modules that import each other must run in the same order every time.
  for (const path of paths) {
    try {
      const { default: value } = await modules.load(path);
      if (value) found.set(path, value as T);
    } catch (error) {
      leaveOut(`${path}: ${messageOf(error)}`);
    }
  }
  return found;
}
