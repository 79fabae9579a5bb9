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

/** Makes something of named contents, and gives it again as long as the content of that name is the same. */
export function perContent<T, C extends string | Uint8Array>(make: (content: C) => T): (name: string, content: C) => T {
  const kept = new Map<string, { content: C; made: T }>();
  const isSame = (one: C, other: C) =>
    typeof one === 'string' || typeof other === 'string' ? one === other : Buffer.compare(one, other) === 0;
  return (name, content) => {
    const last = kept.get(name);
    if (last && isSame(last.content, content)) return last.made;
    const made = make(content);
    kept.set(name, { content, made });
    return made;
  };
}
