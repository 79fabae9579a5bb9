import { statSync } from 'node:fs';
import { join } from 'node:path';
import type { Metafile, Plugin } from 'esbuild';
import { contentHash, ROOT } from '../lib/files';
import { Bundler } from './Bundler';
import type { Made } from './cached';

/**
 * One script of a chain. A module belongs to the first script that reaches it; the later ones take it from the
 * page's registry, so that its state exists once.
 */
export interface Layer {
  name: string;
  /** Paths from the root. Each is bundled whether or not anything imports it. */
  modules: string[];
  /** Code that runs last, with the registry as `modules` and this script's own share of it as `own`. */
  start?: string;
  /**
   * Its modules run when they are first read from the registry, and no other on-demand script takes them over. So such
   * scripts may import from each other, and arrive in any order.
   */
  onDemand?: boolean;
}

/** `globalThis[REGISTRY].modules` holds the exports of modules by path, `.scripts` the names of the scripts that began. */
export const REGISTRY = '__client';

/** PixiJS's own events, filters and the like, which it never asks for: `Screen` starts it with `skipExtensionImports`. */
const NEVER_IMPORTED = ['*/browserAll.mjs', '*/webworkerAll.mjs'];
/** The game counts with plain numbers: protobuf.js finds an empty record of its own in place of its 64-bit ones. */
const LEFT_OUT = { long: 'protobufjs/src/roots' };
const BROWSER = {
  format: 'iife',
  target: 'es2020',
  platform: 'browser',
  external: NEVER_IMPORTED,
  alias: LEFT_OUT,
} as const;

export interface Bundled extends Made<Record<string, string>> {
  /** The scripts that must have arrived before a module of an on-demand script can run, its own included. */
  needsOf(path: string): string[];
}

export interface BundleOptions {
  release: boolean;
  root?: string;
  /** Scripts of earlier builds by a hash of all that went into them. It is left holding those of this build. */
  made?: Map<string, string>;
}

/** The scripts by layer name. A release is minified; any other build survives a module that throws while it loads. */
export async function bundleLayers(
  layers: Layer[],
  { release, root = ROOT, made = new Map() }: BundleOptions,
): Promise<Bundled> {
  const started = Date.now();
  const bundler = new Bundler(root);
  const everything = layers.flatMap((layer) => layer.modules).map((path) => `import './${path}';`);
  const { graph } = await bundler.bundle(everything.join('\n'), BROWSER);
  const problemsOfGraph = bundler.problems.length;
  const owners = assignOwners(layers, graph);
  const importsOf = (path: string) => graph.inputs[path]?.imports ?? [];
  const earlier = new Map(made);
  made.clear();

  const scripts = await Promise.all(
    layers.map(async (layer) => {
      const entry = entryOf(layer, offeredBy(layer, owners, graph), release);
      const sources = [...owners.keys()]
        .filter((path) => owners.get(path) === layer)
        .map((path) => ({
          path,
          savedAt: statSync(join(root, path), { throwIfNoEntry: false })?.mtimeMs ?? started,
          imports: importsOf(path).map((imported) => [imported.path, owners.get(imported.path) === layer]),
        }));
      const key = contentHash(JSON.stringify([layer.name, entry, sources]));
      const bundle = async () => {
        const plugins = [fromRegistry(layer, owners, graph, bundler)];
        const { code } = await bundler.bundle(entry, { ...BROWSER, minify: release, legalComments: 'none', plugins });
        return runOnce(layer.name, code);
      };
      const script = earlier.get(key) ?? (await bundle());
      if (sources.every(({ savedAt }) => savedAt < started)) made.set(key, script);
      return [layer.name, script];
    }),
  );
  // What the graph leaves out is part of the keys, and told every time. Any later problem would be forgotten.
  if (bundler.problems.length > problemsOfGraph) for (const key of made.keys()) if (!earlier.has(key)) made.delete(key);

  const needsOf = (path: string) => {
    const reached = new Set([path]);
    for (const module of reached) {
      if (owners.get(module)?.onDemand) for (const imported of importsOf(module)) reached.add(imported.path);
    }
    const needed = new Set([...reached].map((module) => owners.get(module)));
    return layers.filter((layer) => layer.onDemand && needed.has(layer)).map(({ name }) => name);
  };
  const pulledIn = layers
    .filter((layer) => layer.onDemand)
    .flatMap((layer) => layer.modules.filter((path) => owners.get(path) !== layer))
    .map((path) => `${path} is to arrive on demand, but a module of the script "${owners.get(path)?.name}" imports it`);
  const problems = [...bundler.problems, ...pulledIn];
  return { value: Object.fromEntries(scripts), inputs: Object.keys(graph.inputs), problems, needsOf };
}

function assignOwners(layers: Layer[], graph: Metafile): Map<string, Layer> {
  const owners = new Map<string, Layer>();
  const homes = new Map(layers.flatMap((layer) => (layer.onDemand ? layer.modules.map((path) => [path, layer]) : [])));
  for (const layer of layers) {
    const reached = new Set(layer.modules);
    for (const path of reached) {
      // What stands in for an absent module has no file, and no state to share.
      if (owners.has(path) || path.includes(':')) continue;
      if (layer.onDemand && (homes.get(path) ?? layer) !== layer) continue;
      owners.set(path, layer);
      for (const imported of graph.inputs[path]?.imports ?? []) if (!imported.external) reached.add(imported.path);
    }
  }
  return owners;
}

/** The game's own modules, which tests and the component registry look through, and whatever a later script imports. */
function offeredBy(layer: Layer, owners: Map<string, Layer>, graph: Metafile): string[] {
  const offered = new Set(layer.modules);
  for (const [path, owner] of owners) {
    if (owner === layer) {
      if (path.startsWith('assets/script/')) offered.add(path);
      continue;
    }
    for (const imported of graph.inputs[path]?.imports ?? []) {
      if (owners.get(imported.path) === layer) offered.add(imported.path);
    }
  }
  return [...offered].filter((path) => owners.get(path) === layer);
}

function entryOf({ start = '', onDemand }: Layer, offered: string[], release: boolean): string {
  if (onDemand) {
    const getters = offered.map((path) => `'${path}': { configurable: true, get: () => require('./${path}') }`);
    return `Object.defineProperties(${REGISTRY}.modules, {${getters}});`;
  }
  const loads = offered.map((path, n) =>
    release
      ? `import * as m${n} from './${path}'; own['${path}'] = m${n};`
      : `try { own['${path}'] = require('./${path}'); } catch (error) { console.error('${path} does not load:', error); }`,
  );
  const share = `const modules = Object.assign(${REGISTRY}.modules, own);`;
  return ['const own = {};', ...loads, share, start].join('\n');
}

/**
 * A script that comes twice must not bring a second set of its classes. Its mark is set first: the page asks again for a
 * script that leaves none, which would never end where one throws.
 */
function runOnce(name: string, code: string): string {
  const registry = `(globalThis.${REGISTRY}=globalThis.${REGISTRY}||{modules:{},scripts:{}})`;
  const ran = `${REGISTRY}.scripts.${name}`;
  return `"use strict";${registry};if(!${ran}){${ran}=true;${code}}\n//# sourceURL=${name}.js\n`;
}

function fromRegistry(layer: Layer, owners: Map<string, Layer>, graph: Metafile, bundler: Bundler): Plugin {
  /** The module of an earlier script, by "importer import". */
  const foreign = new Map<string, string>();
  const imports = new Set<string>();
  for (const [importer, owner] of owners) {
    for (const { path, original } of owner === layer ? (graph.inputs[importer]?.imports ?? []) : []) {
      if (!original || (owners.get(path) ?? layer) === layer) continue;
      foreign.set(`${importer} ${original}`, path);
      imports.add(original.replace(/[^\w/#@-]/g, '\\$&'));
    }
  }
  return {
    name: 'modules of earlier scripts',
    setup(build) {
      build.onResolve({ filter: /./, namespace: 'shared' }, ({ path }) => ({ path, namespace: 'registry' }));
      // A narrow filter, because every import that passes it costs a round trip from the bundler's process.
      build.onResolve({ filter: new RegExp(`^(${[...imports].join('|')})$`) }, ({ path, importer }) => {
        const target = foreign.get(`${bundler.pathOf(importer)} ${path}`);
        return target ? { path: target, namespace: 'shared' } : undefined;
      });
      // Two steps: the CommonJS one keeps the bindings live, the outer one keeps a default export a default export.
      build.onLoad({ filter: /./, namespace: 'shared' }, ({ path }) => ({
        contents: `export * from '${path}'; export default /* @__PURE__ */ (() => ${exportsOf(path)}.default)();`,
      }));
      build.onLoad({ filter: /./, namespace: 'registry' }, ({ path }) => ({
        contents: `module.exports = ${exportsOf(path)};`,
      }));
    },
  };
}

function exportsOf(path: string): string {
  return `${REGISTRY}.modules['${path}']`;
}
