import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const ROOT = fileURLToPath(new URL('../../..', import.meta.url));
export const LOOK = join(ROOT, 'assets/look');
export const STORE = join(ROOT, 'assets/res');

/** The files at any depth of a folder whose path within it matches, as sorted full paths. */
export function filesIn(folder: string, pattern: RegExp): string[] {
  const names = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter((name) => pattern.test(name));
  return names.sort().map((name) => join(folder, name));
}
