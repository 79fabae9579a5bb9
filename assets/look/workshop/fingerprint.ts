import { createHash } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { dirname, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';
import { build, transformSync } from 'esbuild';
import { DYED } from '#look/figures/dyed';

/** Left out of every fingerprint: mending the workshop or its tools must not cost half an hour of drawing. */
const UNCOUNTED = ['.', '../../../tools/'].map((folder) => fileURLToPath(new URL(folder, import.meta.url)));

/** A figure in other colours counts only with the pictures that show it, by the id in their params. */
const COUNTED_BY_ID = ['#look/figures/dyed', '#engine/assets/dye'];
const dyes = new Map(DYED.map(({ id, of, dye }) => [id, { of, dye }]));

const NAMED_FILE = /new URL\(\s*['"](\.[^'"]*\.\w+)['"],\s*import\.meta\.url/g;
const IMPORT = /^(?:import [^;]*|export [^;=(]* from "[^"]*");\n/gm;
/** In printed code a statement lasts until the next line that starts with a letter. */
const EXPORTED_CONSTANT = /^export const .*\n(?:[^a-z\n].*\n)*/gm;

function digest(data: string | Uint8Array): string {
  return createHash('sha256').update(data).digest('hex').slice(0, 12);
}

/** Stands for all the code that a recipe file draws with, and the files named by `new URL(…, import.meta.url)`. */
export async function codeFingerprint(recipeFile: string): Promise<string> {
  const digests = new Map<string, string>();
  const entries = [recipeFile];
  for (const entry of entries) {
    for (const file of isCode(entry) ? await importsOf(entry) : [entry]) {
      if (digests.has(file) || file.endsWith('.art.ts') || UNCOUNTED.some((folder) => file.startsWith(folder)))
        continue;
      const content = readFileSync(file);
      digests.set(file, digest(isCode(file) ? essenceOf(file, content.toString()) : content));
      for (const [, named] of content.toString().matchAll(NAMED_FILE)) entries.push(resolve(dirname(file), named));
    }
  }
  return digest([...digests.values()].sort().join());
}

export function fingerprint(code: string, params: unknown): string {
  const written = JSON.stringify(params, (_, value) => {
    if (typeof value === 'function' || value instanceof RegExp) return String(value);
    if (dyes.has(value)) return { id: String(value), ...dyes.get(value) };
    return value instanceof Map || value instanceof Set ? [...value] : value;
  });
  return digest(code + written);
}

function isCode(file: string): boolean {
  return file.endsWith('.ts');
}

async function importsOf(entry: string): Promise<string[]> {
  const { metafile } = await build({
    entryPoints: [entry],
    bundle: true,
    write: false,
    metafile: true,
    format: 'esm',
    platform: 'node',
    packages: 'external',
    external: COUNTED_BY_ID,
    logLevel: 'silent',
  });
  return Object.keys(metafile.inputs).map((input) => resolve(input));
}

/** The code without what cannot change a picture: types, comments, layout and imports. */
function essenceOf(file: string, source: string): string {
  const dense = transformSync(source, { loader: 'ts', minifyWhitespace: true }).code;
  const statements = transformSync(dense).code.replace(IMPORT, '');
  return file.endsWith('.list.ts') ? statements.replace(EXPORTED_CONSTANT, '') : statements;
}
