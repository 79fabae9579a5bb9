/** The packs: scripts that bring one folder of views, and the layouts that bind them, when the first is wanted. */
import { componentClass, componentsOf, type PrefabData, registerComponents } from '#engine';
import { distrust } from '#engine/assets/freshness';
import { resourceOutage } from '#engine/assets/Outage';
import { GlobalConfig } from '#m/cfg/GlobalConfig';
import { BlobPipe } from './BlobPipe';
import { download } from './download';
import { packFile } from './hashedNames';
import { ResMD5 } from './ResMD5';

export interface Pack {
  /** The module of each class that it exports. A module runs when it is first read from the registry. */
  classes: Record<string, string>;
  layouts: Record<string, () => PrefabData>;
}

/** What the scripts leave on the page; see `tools/build/packs.ts`. */
export interface PackRegistry {
  modules: Record<string, Record<string, unknown>>;
  packs?: Record<string, Pack>;
  /** Each entry: some packs, and the classes and layouts that need just those. Both are parted by spaces. */
  index?: Record<string, string>;
}

const TIME_OUT_MS = 8000;

const addressOf = (name: string) => ResMD5.rename(ResMD5.turnSSL(GlobalConfig.projectResURL) + packFile(name));

async function runPack(name: string): Promise<void> {
  const address = addressOf(name);
  // A script element's request can be neither ended nor made again while it hangs. So the browser's cache gets the file first.
  await resourceOutage.run(address, () => download(address, (reply) => reply.arrayBuffer(), TIME_OUT_MS));
  await new Promise<void>((ran, failed) => BlobPipe.loadScriptFromUrl(address, ran, failed));
}

/** Fetches and runs the packs. */
export class Packs {
  private needs: Map<string, string[]> | undefined;
  private readonly running = new Map<string, Promise<void>>();

  constructor(
    private readonly registry: PackRegistry,
    private readonly run = runPack,
  ) {}

  /** The class of that name. */
  async view(name: string): Promise<unknown> {
    await this.bring(this.packsFor(name) ?? []);
    const type = this.open(name);
    if (!type) throw new Error(`no pack has a class ${name}`);
    return type;
  }

  /** The layout, with all its classes known; nothing for one that travels in no pack. */
  layout(path: string): Promise<PrefabData> | undefined {
    const names = this.packsFor(path);
    return (
      names &&
      this.bring(names).then((packs) => {
        const layout = packs.map(({ layouts }) => layouts[path]).find(Boolean)?.();
        if (!layout) throw new Error(`no pack has the layout ${path}`);
        for (const type of componentsOf(layout.root)) if (!componentClass(type)) this.open(type);
        return layout;
      })
    );
  }

  private packsFor(key: string): string[] | undefined {
    const { index } = this.registry;
    if (!index) return undefined;
    this.needs ??= new Map(
      Object.entries(index).flatMap(([packs, keys]) => keys.split(' ').map((one) => [one, packs.split(' ')] as const)),
    );
    return this.needs.get(key);
  }

  /** All at once: none of them runs a module by arriving, so their order is of no account. */
  private bring(names: string[]): Promise<Pack[]> {
    return Promise.all(
      names.map(async (name) => {
        if (!this.registry.packs?.[name]) await this.fetch(name);
        const pack = this.registry.packs?.[name];
        if (pack) return pack;
        distrust(addressOf(name));
        throw new Error(`what came for the pack ${name} is something else`);
      }),
    );
  }

  private fetch(name: string): Promise<void> {
    const running = this.running.get(name) ?? this.run(name).finally(() => this.running.delete(name));
    this.running.set(name, running);
    return running;
  }

  private open(name: string): unknown {
    const { modules, packs = {} } = this.registry;
    const path = Object.values(packs).find(({ classes }) => Object.hasOwn(classes, name))?.classes[name];
    if (!path) return undefined;
    const exported = modules[path];
    Object.defineProperty(modules, path, { value: exported, enumerable: true });
    registerComponents(exported);
    return exported[name];
  }
}
