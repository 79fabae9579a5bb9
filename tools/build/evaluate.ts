import { createRequire } from 'node:module';
import { compileFunction } from 'node:vm';
import { messageOf } from '../lib/files';
import { Bundler } from './Bundler';
import type { Made } from './cached';

export type Exports = Record<string, unknown>;

/** Runs project modules in Node.js as one bundle, which is far quicker than importing hundreds of them one by one. */
export async function evaluate(paths: string[]): Promise<Made<Map<string, Exports>>> {
  const bundler = new Bundler();
  const entry = `module.exports = {${paths.map((path) => `'${path}': () => require('./${path}')`)}};`;
  const { code, graph } = await bundler.bundle(entry, {
    format: 'cjs',
    platform: 'node',
    packages: 'bundle',
    // A layout names a component by its class.
    keepNames: true,
  });
  const module = { exports: {} as Record<string, () => Exports> };
  compileFunction(code, ['module', 'exports', 'require'])(module, module.exports, createRequire(import.meta.url));

  const value = new Map<string, Exports>();
  const problems = [...bundler.problems];
  for (const path of paths) {
    try {
      value.set(path, module.exports[path]());
    } catch (error) {
      problems.push(`${path}: ${messageOf(error)}`);
    }
  }
  return { value, inputs: Object.keys(graph.inputs), problems };
}
