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
}

interface Stored<T> {
  key: string;
  hashes: Record<string, string>;
  value: T;
}

/** A record that `remember` wrote; nothing when there is none or it cannot be read. */
export function recall<T>(name: string): T | undefined {
  try {
    return deserialize(readFileSync(join(CACHE, name)));
  } catch {
    return undefined;
  }
}

export function remember(name: string, record: unknown): void {
  writeAtomically(join(CACHE, name), serialize(record));
}

function hashOf(file: string): string {
  return existsSync(join(ROOT, file)) ? contentHash(readFileSync(join(ROOT, file))) : '';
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
  if (isSettled && made.problems.length === 0) remember(name, { key, hashes, value: made.value } satisfies Stored<T>);
  return made;
}
