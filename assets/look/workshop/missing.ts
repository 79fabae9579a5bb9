import { readFileSync } from 'node:fs';
import { join, relative } from 'node:path';
import { filesIn, ROOT, STORE } from './places';

/** A quoted resource path; in a template, as far as its first `${`. */
const NAMED_PATH = /['"`]\/?((?:i|e|f|a|map|texture)\/[\w/-]+)(['"`$])/g;

/**
 * The resource paths in a source text that none of the known paths answers. A path that the code goes on to build
 * (before `${` or `+`, or ending in a separator) is answered by any that begins with it.
 */
export function unanswered(source: string, known: readonly string[]): string[] {
  const lacking = [...source.matchAll(NAMED_PATH)].filter(({ 0: whole, 1: path, 2: end, index }) => {
    const goesOn = end === '$' || /[/_-]$/.test(path) || source.startsWith(' +', index + whole.length);
    return !known.some((it) => it === path || it.startsWith(goesOn ? path : `${path}/`));
  });
  return lacking.map(([, path, end]) => (end === '$' ? `${path}…` : path));
}

/** What layouts, tables and code name and the store lacks, each with the first file that names it. */
export function missingPaths(): Map<string, string> {
  const pathsIn = (folder: string, pattern: RegExp) =>
    filesIn(folder, pattern).map((file) => relative(folder, file).replace(/\..*$/, ''));
  // The prefabs of effects share the "e/" folders with pictures.
  const prefabs = pathsIn(join(ROOT, 'assets/prefab/e'), /\.tsx$/).map((path) => `e/prefab/${path}`);
  const known = [...pathsIn(STORE, /\./), ...prefabs];
  const sources = ['assets', 'sandbox'].flatMap((folder) =>
    filesIn(join(ROOT, folder), /^(?!res\/|look\/)(?!.*\.test\.).*\.tsx?$/),
  );
  const missing = new Map<string, string>();
  for (const file of sources) {
    for (const path of unanswered(readFileSync(file, 'utf8'), known)) {
      if (!missing.has(path)) missing.set(path, relative(ROOT, file));
    }
  }
  return missing;
}
