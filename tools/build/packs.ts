import { componentsOf, type PrefabData } from '#engine/prefab/format';
import { REGISTRY } from './layers';
import { perContent } from './whileUnchanged';

/** What the bundler knows of the classes that arrive on demand, by their names. */
export type PackedClasses = Record<string, { pack: string; module: string; needs: string[] }>;

export interface Packed {
  /** The finished packs, by name. */
  packs: Record<string, string>;
  /** A script that tells the client which packs each class and layout needs. */
  index: string;
  /** The layouts that travel in a pack. */
  layouts: Set<string>;
}

const readLayout = perContent((text: string) => {
  const { root, needs } = JSON.parse(text) as PrefabData;
  const inner = needs.filter(({ kind }) => kind === 'prefab').map((need) => need.path);
  return { components: [...new Set(componentsOf(root))], inner };
});

const folderOf = (path: string) => path.slice(0, path.lastIndexOf('/'));

/**
 * Puts each layout into the pack of the first on-demand class that it binds. One that binds none goes with its
 * neighbours in the folder, unless it `travelsOtherwise`.
 */
export function fillPacks(
  code: Record<string, string>,
  classes: PackedClasses,
  layouts: Record<string, string>,
  travelsOtherwise: (path: string) => boolean,
): Packed {
  const read = new Map(
    Object.entries(layouts).map(([path, text]) => {
      const { components, inner } = readLayout(path, text);
      return [path, { bound: components.filter((name) => Object.hasOwn(classes, name)), inner }];
    }),
  );

  const homes = new Map<string, string>();
  for (const [path, { bound }] of read) if (bound.length > 0) homes.set(path, classes[bound[0]].pack);
  const byFolder = new Map([...homes].reverse().map(([path, pack]) => [folderOf(path), pack]));
  for (const path of read.keys()) {
    const pack = byFolder.get(folderOf(path));
    if (pack && !homes.has(path) && !travelsOtherwise(path)) homes.set(path, pack);
  }

  // A window opens its pages by path, which the bundler cannot see. So that it still takes one round trip, each class
  // and layout asks for all that anything in its pack needs.
  const byPack = new Map(Object.keys(code).map((pack) => [pack, new Set<string>()]));
  const needs = new Map<string, Set<string>>();
  for (const [name, entry] of Object.entries(classes)) {
    const shared = byPack.get(entry.pack)!;
    for (const pack of entry.needs) shared.add(pack);
    needs.set(name, shared);
  }
  for (const [path, home] of homes) {
    const reached = new Set([path]);
    for (const layout of reached) for (const inner of read.get(layout)?.inner ?? []) reached.add(inner);
    const packs = [...reached].flatMap((layout) => [
      homes.get(layout) ?? [],
      ...(read.get(layout)?.bound ?? []).map((name) => classes[name].needs),
    ]);
    const shared = byPack.get(home)!;
    for (const pack of packs.flat()) shared.add(pack);
    needs.set(path, shared);
  }

  const index: Record<string, string> = {};
  for (const [key, packs] of needs) {
    const names = [...packs].sort().join(' ');
    index[names] = index[names] ? `${index[names]} ${key}` : key;
  }

  const packs = Object.entries(code).map(([name, script]) => {
    const own = Object.entries(classes).filter(([, { pack }]) => pack === name);
    const modules = JSON.stringify(Object.fromEntries(own.map(([type, { module }]) => [type, module])));
    const carried = [...homes].filter(([, pack]) => pack === name).map(([path]) => `"${path}":()=>(${layouts[path]})`);
    return [
      name,
      `${script}(${REGISTRY}.packs=${REGISTRY}.packs||{}).${name}={classes:${modules},layouts:{${carried}}};\n`,
    ];
  });
  return {
    packs: Object.fromEntries(packs),
    index: `${REGISTRY}.index=${JSON.stringify(index)};\n`,
    layouts: new Set(homes.keys()),
  };
}
