import { existsSync, readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { deserialize, serialize } from 'node:v8';
import { contentHash, listModules, ROOT, writeAtomically } from '../lib/files';

export const CACHE = join(ROOT, '.cache/build');

/** What a build step gives: its result, the files it read (from the root), and what it had to leave out. */
export interface Made<T> {
  value: T;
  inputs: string[];
  problems: string[];
  /** Good for this process only: the next one makes it anew. */
  isPassing?: boolean;
}

interface Stored<T> {
  key: string;
  hashes: Record<string, string>;
  value: T;
}

const records = new Map<string, { savedAt: number; record: unknown }>();
const savedAt = (name: string) => statSync(join(CACHE, name)).mtimeMs;

/** A record that `remember` wrote; nothing when there is none or it cannot be read. */
export function recall<T>(name: string): T | undefined {
  try {
    const known = records.get(name);
    if (known?.savedAt === savedAt(name)) return known.record as T;
    const record = deserialize(readFileSync(join(CACHE, name)));
    records.set(name, { savedAt: savedAt(name), record });
    return record;
  } catch {
    return undefined;
  }
}

export function remember(name: string, record: unknown): void {
  writeAtomically(join(CACHE, name), serialize(record));
  records.set(name, { savedAt: savedAt(name), record });
}

const known = new Map<string, { look: string; hash: string }>();

/** A file is read again only when its times or its size have changed. */
export function hashOf(file: string): string {
  const path = join(ROOT, file);
  const stats = statSync(path, { throwIfNoEntry: false });
  if (!stats) return '';
  const look = `${stats.mtimeMs} ${stats.ctimeMs} ${stats.size}`;
  const last = known.get(file);
  if (last?.look === look) return last.hash;
  const hash = contentHash(readFileSync(path));
  known.set(file, { look, hash });
  return hash;
}

/** Changes with the build's own code and the libraries. */
export function toolchainHash(): string {
  const toolchain = ['package.json', 'package-lock.json', 'tsconfig.json', ...listModules('tools/build')];
  return contentHash(toolchain.map(hashOf).join());
}

/** Runs a step unless its `request`, every file it read last time, and the build's own code are unchanged. */
export async function cached<T>(name: string, request: unknown, make: () => Promise<Made<T>>): Promise<Made<T>> {
  const key = contentHash(JSON.stringify([request, toolchainHash()]));
  const stored = recall<Stored<T>>(name);
  if (stored?.key === key && Object.entries(stored.hashes).every(([file, hash]) => hashOf(file) === hash)) {
    return { value: stored.value, inputs: Object.keys(stored.hashes), problems: [] };
  }

  const started = Date.now();
  const made = await make();
  const own = made.inputs.filter((file) => !file.includes('node_modules/') && existsSync(join(ROOT, file)));
  const hashes = Object.fromEntries(own.map((file) => [file, hashOf(file)]));
  // A file that was saved while the step ran may have been read in its older form.
  const isSettled = own.every((file) => statSync(join(ROOT, file)).mtimeMs < started);
  const isSound = isSettled && made.problems.length === 0 && !made.isPassing;
  if (isSound) remember(name, { key, hashes, value: made.value } satisfies Stored<T>);
  return made;
}
