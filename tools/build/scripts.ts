import { listModules } from '../lib/files';
import { cached, type Made } from './cached';
import { bundleLayers, type Layer } from './layers';

const PAGE = 'assets/script/page/startPage.ts';
const BOOT = 'assets/script/page/boot.ts';
const GAME_ENTRY = 'assets/script/s/reg/entry.ts';
const PROBE = 'tools/browser/probe.ts';

const isSample = (path: string) => path.endsWith('/samples.ts');
const isFeature = (path: string) => path.endsWith('/feature.ts');
const isStandIn = (path: string) => path.endsWith('.standin.ts');
const defaultsOf = (paths: string[]) => `[${paths.map((path) => `modules['${path}']?.default`)}].filter(Boolean)`;

/** The scripts of the client, and those that only the sandbox serves. Everything is found by folder. */
export type Scripts = Record<'page' | 'main' | 'aaa' | 'bbb' | 'standins' | 'probe' | 'samples', string>;

function layers(): Layer[] {
  const all = listModules('assets/script');
  const below = (folder: string) =>
    all.filter((path) => path.startsWith(`assets/script/${folder}/`) && !isSample(path));
  const game = below('s');
  const standIns = listModules('sandbox/page').filter(isStandIn);
  const register = `modules['${BOOT}'].registerModules(own);`;
  return [
    { name: 'page', modules: [PAGE], start: `modules['${PAGE}'].startPage();` },
    {
      name: 'main',
      modules: ['engine/index.ts', ...below('m'), BOOT],
      start: `${register} modules['${BOOT}'].installBoot();`,
    },
    { name: 'aaa', modules: game.filter((path) => !path.startsWith('assets/script/s/m/')), start: register },
    {
      name: 'bbb',
      modules: game,
      start: `${register} modules['${GAME_ENTRY}']?.default(${defaultsOf(game.filter(isFeature))});`,
    },
    {
      name: 'probe',
      modules: [PROBE, 'tools/browser/showcase.ts'],
      start: `modules['${PROBE}'].installProbe(modules);`,
    },
    { name: 'samples', modules: [...below('dev'), ...all.filter(isSample)], start: register },
    { name: 'standins', modules: standIns, start: `for (const install of ${defaultsOf(standIns)}) install();` },
  ];
}

export function buildScripts(release: boolean): Promise<Made<Scripts>> {
  const chain = layers();
  return cached(release ? 'scripts-release' : 'scripts', chain, async () => {
    // The stand-ins play the platform: they run before the client's modules exist and share nothing with them.
    const parts = await Promise.all(
      [chain.slice(0, -1), chain.slice(-1)].map((part) => bundleLayers(part, { release })),
    );
    return {
      value: Object.assign({}, ...parts.map((part) => part.value)),
      inputs: parts.flatMap((part) => part.inputs),
      problems: parts.flatMap((part) => part.problems),
    };
  });
}
