import { existsSync, readFileSync } from 'node:fs';
import { dirname, join, relative } from 'node:path';
import { type TransformFailure, transform } from 'esbuild';
import type { Plugin } from 'vitest/config';
import { ROOT } from '../../tools/lib/files';

const GAME_CODE = /^(assets\/(script|prefab|table)|sandbox)\/.*(?<!\.test)\.tsx?$/;
const IMPORT = /^(?:import (?!type )|export [*{]|\} from )[^;]*?'([#.][^']*)';/gm;
const EMPTY = '\0left-out';
const ALIASES: Record<string, string> = JSON.parse(readFileSync(join(ROOT, 'package.json'), 'utf8')).imports;

/**
 * Does for tests what `Bundler` does for the build. Features import each other, so one unfinished file would stop every
 * headless game: a file that does not compile and an import that leads nowhere are named, and count as empty modules.
 */
export function leaveOutBroken(): Plugin {
  return {
    name: 'leave out broken files',
    enforce: 'pre',
    configureVitest({ experimental_defineCacheKeyGenerator: addToCacheKey }) {
      // A file must be compiled anew once what it lacked is there.
      addToCacheKey(({ id, sourceCode }) => (isGameCode(id) ? lacking(id, sourceCode).join() : ''));
    },
    resolveId: (source) => (source === EMPTY ? EMPTY : undefined),
    load: (id) => (id === EMPTY ? 'export {};' : undefined),
    async transform(code, id) {
      if (!isGameCode(id)) return undefined;
      const tell = (why: string) =>
        `\nprocess.stderr.write(${JSON.stringify(`left out: ${relative(ROOT, id)}${why}\n`)});`;
      try {
        await transform(code, { loader: id.endsWith('x') ? 'tsx' : 'ts' });
      } catch (failure) {
        const [{ text, location }] = (failure as TransformFailure).errors;
        return { code: `export {};${tell(`:${location?.line}: ${text}`)}`, map: { mappings: '' } };
      }
      const lacks = lacking(id, code);
      if (lacks.length === 0) return undefined;
      const emptied = lacks.reduce(
        (text, source) => text.replaceAll(`'${source}';`, `${JSON.stringify(EMPTY)};`),
        code,
      );
      return { code: emptied + tell(`: there is no ${lacks.join(', ')}`), map: null };
    },
  };
}

function isGameCode(id: string): boolean {
  return GAME_CODE.test(relative(ROOT, id).replaceAll('\\', '/'));
}

function lacking(file: string, code: string): string[] {
  const exists = (source: string) => {
    const [, alias, rest] = /^(#\w+\/)(.*)/.exec(source) ?? [];
    if (source.startsWith('#')) {
      const target = ALIASES[source] ?? ALIASES[`${alias}*`]?.replace('*', rest);
      return target !== undefined && existsSync(join(ROOT, target));
    }
    return ['.ts', '.tsx', ''].some((ending) => existsSync(join(dirname(file), source + ending)));
  };
  return [...code.matchAll(IMPORT)].map(([, source]) => source).filter((source) => !exists(source));
}
