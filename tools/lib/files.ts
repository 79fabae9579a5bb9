import { createHash, randomUUID } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { basename, dirname, join, relative, sep } from 'node:path';
import { fileURLToPath } from 'node:url';

/** The project's folder. */
export const ROOT = fileURLToPath(new URL('../..', import.meta.url));

/** Every file below a folder, as sorted paths from that folder with "/" between the names. */
export function listFiles(folder: string, pattern = /./): string[] {
  if (!existsSync(folder)) return [];
  return readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile())
    .map((entry) => relative(folder, join(entry.parentPath, entry.name)).replaceAll(sep, '/'))
    .filter((path) => pattern.test(path))
    .sort();
}

/** The TypeScript modules below a folder of the project, without tests and declarations, as paths from the root. */
export function listModules(folder: string, root = ROOT): string[] {
  return listFiles(join(root, folder), /(?<!\.(test|bench|fixture|d))\.tsx?$/).map((path) => `${folder}/${path}`);
}

/** The modules of the sandbox's features, in the order in which their hooks run: by file name, in whatever folder. */
export function listServerFeatures(): string[] {
  const names = listModules('sandbox/features').map((path) => ({ path, name: basename(path) }));
  return names.sort((a, b) => Number(a.name > b.name) - Number(a.name < b.name)).map(({ path }) => path);
}

/** The folders whose code has its unit tests beside it. */
export const TESTED = ['engine', 'assets', 'sandbox', 'tools'];

export function listTests(): string[] {
  return TESTED.flatMap((top) => listFiles(join(ROOT, top), /\.test\.tsx?$/).map((path) => `${top}/${path}`));
}

/** Whether a file lies in a folder of that name or path, or is called so itself. */
export function liesIn(path: string, word: string): boolean {
  return `/${path.replace(/(\.test)?\.tsx?$/, '')}/`.includes(`/${word}/`);
}

/** Ten hexadecimal digits that change whenever the content does. */
export function contentHash(content: string | Uint8Array): string {
  return createHash('sha1').update(content).digest('hex').slice(0, 10);
}

/** Several builds may run in one tree: a reader sees the old file or the new one, never a half-written one. */
export function writeAtomically(file: string, content: string | Uint8Array): void {
  mkdirSync(dirname(file), { recursive: true });
  const draft = `${file}.${randomUUID()}.tmp`;
  writeFileSync(draft, content);
  renameSync(draft, file);
}

export function writeIfChanged(file: string, text: string): void {
  if (!existsSync(file) || readFileSync(file, 'utf8') !== text) writeAtomically(file, text);
}

export function messageOf(error: unknown): string {
  return error instanceof Error ? error.message : String(error);
}
