import { createRequire } from 'node:module';
import { compileFunction } from 'node:vm';
import type { Metafile, Plugin } from 'esbuild';
import { messageOf } from '../lib/files';
import { Bundler } from './Bundler';
import type { Made } from './cached';

export type Exports = Record<string, unknown>;

export interface Evaluated extends Made<Map<string, Exports>> {
  /** Every module that was asked for, the others too. They run when they are first called. */
  modules: Map<string, () => Exports>;
  graph: Metafile;
}

export interface EvaluateOptions {
  /** Modules that are only to be at hand. */
  others?: readonly string[];
  /** Modules that ran before, and are taken from there. */
  ran?: ReadonlyMap<string, () => Exports>;
}

const nodeRequire = createRequire(import.meta.url);

/** Runs project modules in Node.js as one bundle, which is far quicker than importing hundreds of them one by one. */
export async function evaluate(
  paths: readonly string[],
  { others = [], ran }: EvaluateOptions = {},
): Promise<Evaluated> {
  const bundler = new Bundler();
  const listed = [...new Set([...paths, ...others])].map((path) => `'${path}': () => require('./${path}')`);
  const { code, graph } = await bundler.bundle(`module.exports = {${listed}};`, {
    format: 'cjs',
    platform: 'node',
    packages: 'bundle',
    // A layout names a component by its class.
    keepNames: true,
    plugins: ran ? [takenFrom(ran, paths, bundler)] : [],
  });
  const module = { exports: {} as Record<string, () => Exports> };
  const load = (name: string) => ran?.get(name)?.() ?? nodeRequire(name);
  // The "1" has a default import take all exports of a module that is not in the bundle, as Node.js does.
  const script = code.replaceAll(/(__toESM\(require\("[^"]+"\)), 1\)/g, '$1)');
  compileFunction(script, ['module', 'exports', 'require'])(module, module.exports, load);

  const value = new Map<string, Exports>();
  const problems = [...bundler.problems];
  for (const path of paths) {
    try {
      value.set(path, module.exports[path]());
    } catch (error) {
      problems.push(`${path}: ${messageOf(error)}`);
    }
  }
  const modules = new Map(Object.entries(module.exports));
  return { value, inputs: Object.keys(graph.inputs), problems, modules, graph };
}

function takenFrom(ran: ReadonlyMap<string, unknown>, anew: readonly string[], bundler: Bundler): Plugin {
  const isOwn = Symbol('asked by this plugin');
  return {
    name: 'modules that ran before',
    setup(build) {
      build.onResolve({ filter: /./ }, async ({ path, importer, resolveDir, kind, pluginData }) => {
        if (pluginData === isOwn) return undefined;
        const found = await build.resolve(path, { importer, resolveDir, kind, pluginData: isOwn });
        const name = bundler.pathOf(found.path);
        return ran.has(name) && !anew.includes(name) ? { path: name, external: true } : undefined;
      });
    },
  };
}
