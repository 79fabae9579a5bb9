import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { listModules, ROOT } from '../lib/files';
import { cached, type Made, recall, remember, toolchainHash } from './cached';
import { type Bundled, bundleLayers, type Layer } from './layers';
import type { PackedClasses } from './packs';
import { packOf } from './viewFiles';

const PAGE = 'assets/script/page/startPage.ts';
const BOOT = 'assets/script/page/boot.ts';
const GAME_ENTRY = 'assets/script/s/reg/entry.ts';
const PROBE = 'tools/browser/probe.ts';

const isSample = (path: string) => path.endsWith('/samples.ts');
const isFeature = (path: string) => path.endsWith('/feature.ts');
const isStandIn = (path: string) => path.endsWith('.standin.ts');
const defaultsOf = (paths: string[]) => `[${paths.map((path) => `modules['${path}']?.default`)}].filter(Boolean)`;

/** The scripts of the client, and those that only the sandbox serves. Everything is found by folder. */
export type Scripts = Record<'page' | 'engine' | 'main' | 'aaa' | 'bbb' | 'standins' | 'probe' | 'samples', string>;

export interface Code {
  scripts: Scripts;
  /** The on-demand scripts by name, still without their layouts. */
  packs: Record<string, string>;
  classes: PackedClasses;
}

function layers(): Layer[] {
  const all = listModules('assets/script');
  const below = (folder: string) =>
    all.filter((path) => path.startsWith(`assets/script/${folder}/`) && !isSample(path));
  const game = below('s').filter((path) => !packOf(path));
  const views = below('s').filter(packOf);
  const packs = [...new Set(views.map(packOf))] as string[];
  const standIns = listModules('sandbox/page').filter(isStandIn);
  const register = `modules['${BOOT}'].registerModules(own);`;
  return [
    { name: 'page', modules: [PAGE], start: `modules['${PAGE}'].startPage();` },
    { name: 'engine', modules: ['engine/index.ts', 'engine/render/startEngine.ts'] },
    {
      name: 'main',
      modules: [...below('m'), BOOT],
      start: `modules['${BOOT}'].registerModules(modules); modules['${BOOT}'].installBoot();`,
    },
    { name: 'aaa', modules: game.filter((path) => !path.startsWith('assets/script/s/m/')), start: register },
    {
      name: 'bbb',
      modules: game,
      start: `${register} modules['${GAME_ENTRY}']?.default(${defaultsOf(game.filter(isFeature))});`,
    },
    ...packs.map((name) => ({ name, modules: views.filter((path) => packOf(path) === name), onDemand: true })),
    {
      name: 'probe',
      modules: [PROBE, 'tools/browser/showcase.ts'],
      start: `modules['${PROBE}'].installProbe(modules);`,
    },
    {
      name: 'samples',
      modules: [...below('dev'), ...all.filter(isSample)],
      // Samples and their layouts may use any view, and come behind all packs.
      start: `for (const path of Object.getOwnPropertyNames(modules)) {
        if (!Object.getOwnPropertyDescriptor(modules, path).get) continue;
        try { own[path] = modules[path]; } catch (error) { console.error(path + ' does not load:', error); continue; }
        Object.defineProperty(modules, path, { value: own[path], enumerable: true });
      } ${register}`,
    },
    { name: 'standins', modules: standIns, start: `for (const install of ${defaultsOf(standIns)}) install();` },
  ];
}

export function buildScripts(release: boolean): Promise<Made<Code>> {
  const chain = layers();
  const name = release ? 'scripts-release' : 'scripts';
  return cached(name, chain, async () => {
    const toolchain = toolchainHash();
    const stored = recall<{ toolchain: string; made: Map<string, string> }>(`${name}-each`);
    const made = stored?.toolchain === toolchain ? stored.made : new Map<string, string>();
    // The stand-ins play the platform: they run before the client's modules exist and share nothing with them.
    const [client, standIns] = await Promise.all([
      bundleLayers(chain.slice(0, -1), { release, made }),
      bundleLayers(chain.slice(-1), { release }),
    ]);
    remember(`${name}-each`, { toolchain, made });

    const all = { ...client.value, ...standIns.value };
    const scriptsOf = (some: Layer[]) => Object.fromEntries(some.map((layer) => [layer.name, all[layer.name]]));
    const onDemand = chain.filter((layer) => layer.onDemand);
    const { classes, clashes } = classesOf(onDemand, client, chain);
    const scripts = scriptsOf(chain.filter((layer) => !layer.onDemand)) as Scripts;
    return {
      value: { scripts, packs: scriptsOf(onDemand), classes },
      inputs: [...client.inputs, ...standIns.inputs],
      problems: [...client.problems, ...standIns.problems, ...clashes],
    };
  });
}

/** A view is found by its name alone, so no other class of the game may have that name. */
function classesOf(packs: Layer[], { needsOf }: Bundled, chain: Layer[]) {
  const namesIn = (path: string) =>
    [...readFileSync(join(ROOT, path), 'utf8').matchAll(/^export (?:abstract )?class (\w+)/gm)].map(([, name]) => name);
  const atStart = chain
    .filter((layer) => layer.name === 'main' || layer.name === 'bbb')
    .flatMap((layer) => layer.modules);
  const taken = new Map(atStart.flatMap((path) => namesIn(path).map((name) => [name, path])));
  const classes: PackedClasses = {};
  const clashes: string[] = [];
  for (const { name: pack, modules } of packs) {
    for (const module of modules) {
      for (const name of namesIn(module)) {
        if (taken.has(name)) clashes.push(`${module}: ${taken.get(name)} has a class ${name} too`);
        taken.set(name, module);
        const needs = needsOf(module);
        if (needs.length > 0) classes[name] = { pack, module, needs };
      }
    }
  }
  return { classes, clashes };
}
