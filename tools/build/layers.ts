import type { Metafile, Plugin } from 'esbuild';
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
}

/** `globalThis[REGISTRY].modules` holds the exports of modules by path, `.scripts` the names of the scripts that ran. */
export const REGISTRY = '__client';

const BROWSER = { format: 'iife', target: 'es2020', platform: 'browser' } as const;

/** The scripts by layer name. A release is minified; any other build survives a module that throws while it loads. */
export async function bundleLayers(
  layers: Layer[],
  { release, root }: { release: boolean; root?: string },
): Promise<Made<Record<string, string>>> {
  const bundler = new Bundler(root);
  const everything = layers.flatMap((layer) => layer.modules).map((path) => `import './${path}';`);
  const { graph } = await bundler.bundle(everything.join('\n'), BROWSER);
  const owners = assignOwners(layers, graph);

  const scripts = await Promise.all(
    layers.map(async (layer) => {
      const { code } = await bundler.bundle(entryOf(layer, offeredBy(layer, owners, graph), release), {
        ...BROWSER,
        minify: release,
        legalComments: 'none',
        plugins: [fromRegistry(layer, owners, graph, bundler)],
      });
      return [layer.name, runOnce(layer.name, code)];
    }),
  );
  return { value: Object.fromEntries(scripts), inputs: Object.keys(graph.inputs), problems: bundler.problems };
}

function assignOwners(layers: Layer[], graph: Metafile): Map<string, Layer> {
  const owners = new Map<string, Layer>();
  for (const layer of layers) {
    const reached = new Set(layer.modules);
    for (const path of reached) {
      // What stands in for an absent module has no file, and no state to share.
      if (owners.has(path) || path.includes(':')) continue;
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
    if (path.startsWith('assets/script/')) offered.add(path);
    if (owner !== layer) for (const imported of graph.inputs[path]?.imports ?? []) offered.add(imported.path);
  }
  return [...offered].filter((path) => owners.get(path) === layer);
}

function entryOf({ start = '' }: Layer, offered: string[], release: boolean): string {
  const loads = offered.map((path, n) =>
    release
      ? `import * as m${n} from './${path}'; own['${path}'] = m${n};`
      : `try { own['${path}'] = require('./${path}'); } catch (error) { console.error('${path} does not load:', error); }`,
  );
  const share = `const modules = Object.assign(${REGISTRY}.modules, own);`;
  return ['const own = {};', ...loads, share, start].join('\n');
}

/** A soft restart loads the game packages again, and must not get a second set of their classes. */
function runOnce(name: string, code: string): string {
  const registry = `(globalThis.${REGISTRY}=globalThis.${REGISTRY}||{modules:{},scripts:{}})`;
  const ran = `${REGISTRY}.scripts.${name}`;
  return `"use strict";${registry};if(!${ran}){${code}${ran}=true}\n//# sourceURL=${name}.js\n`;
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
