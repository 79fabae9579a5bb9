import { statSync } from 'node:fs';
import { join } from 'node:path';
import { listFiles } from '../lib/files';

function lookOf(folders: readonly string[]): string {
  const files = folders.flatMap((folder) => listFiles(folder).map((file) => join(folder, file)));
  return files
    .map((file) => {
      const { mtimeMs, size } = statSync(file, { throwIfNoEntry: false }) ?? {};
      return `${file} ${mtimeMs} ${size}`;
    })
    .join('\n');
}

/** Makes something of the files in the folders, and gives it again until one of them has another time or size. */
export function whileUnchanged<T>(folders: readonly string[], make: () => Promise<T>): () => Promise<T> {
  let last: { look: string; made: Promise<T> } | undefined;
  return () => {
    const look = lookOf(folders);
    if (last?.look === look) return last.made;
    const made = make();
    last = { look, made };
    // What went wrong is tried again.
    made.catch(() => {
      if (last?.made === made) last = undefined;
    });
    return made;
  };
}
