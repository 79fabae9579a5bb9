import type { Size } from '../core/geometry';
import { guarded } from '../core/guard';
import { typefaces } from '../text/typefaces';
import type { Asset } from './Asset';
import type { AssetSource, LoaderPipe, LoadItem } from './AssetSource';
import {
  type AssetKind,
  type AssetKinds,
  type BuildContext,
  buildAsset,
  isListed,
  MissingAssetError,
} from './assetKinds';
import { assetId, CATALOG_NAME, type Catalog, REST_NAME, type TypefaceMeta } from './formats';
import { UNSEEN, type Wait } from './LineQueue';
import { type PackedCatalog, unpackCatalog } from './packedCatalog';

/** Shown in place of a picture that nobody has drawn yet. */
const STAND_IN = 'i/com/kit/missing';
const ADDRESS = /^(https?:|blob:|data:|\/)/;
/** Between the requests for what the whole game needs. */
const PAUSES_MS = [1000, 3000, 10_000];
const REST = 'the rest of the catalog';
const EMPTY_CATALOG: Catalog = {
  pictures: {},
  sounds: {},
  texts: {},
  documents: { prefab: [], sheet: [], font: [], skeleton: [], json: [] },
  typefaces: [],
};

const AT_ONCE: Wait = () => 0;

export type LoadCallback<T> = (error: Error | null, asset?: T) => void;

async function insist<T>(load: () => Promise<T>): Promise<T> {
  for (const pause of PAUSES_MS) {
    try {
      return await load();
    } catch {
      await new Promise((resolve) => setTimeout(resolve, pause));
    }
  }
  return load();
}

interface Waiting {
  done: LoadCallback<Asset>;
  wait: Wait;
}

interface Entry {
  readonly path: string;
  /** Absent while it loads. */
  asset?: Asset;
  waiting: Waiting[];
  /** Ids of the assets that this one is made of, and of those that are made of it. */
  readonly needs: Set<string>;
  readonly neededBy: Set<string>;
  isHurried?: boolean;
  onHurried?(nothing: undefined): void;
}

/** Loads assets by kind and resource path (or web address), each once, and keeps them until they are released. */
export class Loader {
  catalog = EMPTY_CATALOG;
  /** Kind and path of everything that was asked for and is not in the catalog. */
  readonly missing = new Set<string>();
  /** Settles when every typeface asked for so far has arrived or was given up. Text does not wait for it. */
  typefacesReady: Promise<unknown> = Promise.resolve();

  private started: AssetSource | undefined;
  private supplements = new Map<string, TypefaceMeta>();
  /** Each behind its typeface. */
  private readonly earlyCharacters = new Set<string>();
  private restReading: Promise<void> | undefined;
  private readonly pipes: LoaderPipe[] = [];
  private readonly entries = new Map<string, Entry>();
  private readonly underWay = new Set<string>();

  /** Reads the catalog, unless one is given; nothing can be loaded by path before. */
  async start(source: AssetSource, catalog?: Catalog): Promise<void> {
    this.started = source;
    this.catalog = catalog ?? (await this.readCatalog(CATALOG_NAME));
    this.restReading = undefined;
    this.typefacesReady = Promise.all(this.catalog.typefaces.map((path) => this.loadTypeface(path)));
    this.supplements = new Map(Object.entries(this.catalog.supplements ?? {}));
    typefaces.onNewCharacter = (character, family) => {
      // Hardly any is rare, and only the rest of the catalog knows which.
      if (this.catalog.isPart) this.earlyCharacters.add(family + character);
      else this.loadSupplements((meta) => meta.family === family && meta.characters.includes(character));
    };
  }

  /** Loads the rarer characters of the typefaces: those marked to come ahead of their need, unless some are picked. */
  loadSupplements(isWanted?: (meta: TypefaceMeta) => unknown): void {
    const wait = () => (isWanted ? 0 : UNSEEN);
    const load = () => {
      const wanted = [...this.supplements].filter(([, meta]) => (isWanted ? isWanted(meta) : meta.ahead));
      for (const [path] of wanted) this.supplements.delete(path);
      return Promise.all(wanted.map(([path, meta]) => this.loadTypeface(path, meta, wait)));
    };
    const loading = this.catalog.isPart ? this.readRest().then(load, () => {}) : load();
    this.typefacesReady = Promise.all([this.typefacesReady, loading]);
  }

  /** For downloads that are not to be kept. */
  get source(): AssetSource {
    if (!this.started) throw new Error('the loader has not been started');
    return this.started;
  }

  /** The newest pipe comes first. */
  addPipe(pipe: LoaderPipe): void {
    this.pipes.unshift(pipe);
  }

  /** How many loads are under way. */
  get pending(): number {
    return this.underWay.size;
  }

  /** A file that is fetched by address is known by that address. */
  idOf(kind: AssetKind, path: string): string {
    return ADDRESS.test(path) && kind !== 'spriteFrame' ? path : assetId(kind, path);
  }

  /** Whether a load can succeed, the network permitting. */
  has(kind: AssetKind, path: string): boolean {
    return ADDRESS.test(path) || isListed(this.catalog, kind, path);
  }

  /** The asset, if it is loaded. */
  get<Kind extends AssetKind>(kind: Kind, path: string): AssetKinds[Kind] | undefined {
    return this.byId(this.idOf(kind, path)) as AssetKinds[Kind] | undefined;
  }

  byId(id: string): Asset | undefined {
    return this.entries.get(id)?.asset;
  }

  /** Everything that is loaded. */
  *assets(): Iterable<Asset> {
    for (const { asset } of this.entries.values()) if (asset) yield asset;
  }

  /** Like a loop over `assets`, for whoever looks at them often: it makes no garbage. */
  eachAsset(visit: (asset: Asset) => void): void {
    this.entries.forEach(({ asset }) => {
      if (asset) visit(asset);
    });
  }

  /** The box of a picture in design pixels, known without loading it. */
  pictureSize(path: string): Size | undefined {
    if (!isListed(this.catalog, 'texture', path)) return undefined;
    const { px, scale = 1, overhang: [left, top, right, bottom] = [0, 0, 0, 0] } = this.catalog.pictures[path];
    return { width: px[0] / scale - left - right, height: px[1] / scale - top - bottom };
  }

  /**
   * Calls back exactly once; inside the call when the asset is loaded already or is not in the whole catalog. What
   * can `wait` leaves the line to what can't.
   */
  load<Kind extends AssetKind>(
    kind: Kind,
    path: string,
    done: LoadCallback<AssetKinds[Kind]>,
    wait: Wait = AT_ONCE,
  ): void {
    if (this.mayBeInRest(kind, path)) {
      this.readRest().then(() => this.load(kind, path, done, wait), done);
      return;
    }
    const found = this.resolve(kind, path);
    if (found === undefined) {
      done(new MissingAssetError(`${kind} "${path}" is not in the catalog`));
      return;
    }
    const entry = this.entries.get(this.idOf(kind, found));
    const waiting = { done: done as LoadCallback<Asset>, wait };
    if (!entry) this.begin(kind, found, waiting);
    else if (entry.asset) done(null, entry.asset as AssetKinds[Kind]);
    else entry.waiting.push(waiting);
  }

  loadAsync<Kind extends AssetKind>(kind: Kind, path: string, wait?: Wait): Promise<AssetKinds[Kind]> {
    return new Promise((resolve, reject) => {
      this.load(kind, path, (error, asset) => (asset ? resolve(asset) : reject(error)), wait);
    });
  }

  /**
   * Waits no longer for the pictures of an asset that is loading. Blank ones of the right size stand in; they are asked
   * for until they come, and then show wherever they are used.
   */
  hurry(kind: AssetKind, path: string): void {
    const id = this.idOf(kind, path);
    for (const part of [id, ...this.dependenciesOf(id)]) {
      const entry = this.entries.get(part);
      if (!entry || entry.asset) continue;
      entry.isHurried = true;
      entry.onHurried?.(undefined);
    }
  }

  /** The ids of everything that an asset is made of, however indirectly. */
  dependenciesOf(id: string): Set<string> {
    const found = new Set(this.entries.get(id)?.needs);
    for (const need of found) for (const deeper of this.entries.get(need)?.needs ?? []) found.add(deeper);
    return found;
  }

  /**
   * Destroys an asset, and then whatever only it was made of, except the ids that `isHeld` vouches for. An asset that
   * is still loading, or that another one is made of, stays: it goes with the last of those.
   */
  release(id: string, isHeld: (id: string) => boolean = () => false): void {
    const entry = this.entries.get(id);
    if (!entry?.asset || entry.neededBy.size > 0) return;
    entry.asset.destroy();
    this.forget(id, entry);
    for (const need of entry.needs) if (!isHeld(need)) this.release(need, isHeld);
  }

  private async readCatalog(name: string): Promise<Catalog> {
    return unpackCatalog((await this.source.json(this.item(`import/${name}`, 'json'))) as PackedCatalog);
  }

  private mayBeInRest(kind: AssetKind, path: string): boolean {
    const isPicture = kind === 'spriteFrame' || kind === 'texture' || kind === 'atlas';
    return isPicture && this.catalog.isPart === true && !this.has(kind, path);
  }

  /** Once it has failed for good, the next wish tries anew. */
  private readRest(): Promise<void> {
    this.restReading ??= this.addRest(this.catalog).finally(() => {
      this.restReading = undefined;
      this.underWay.delete(REST);
    });
    return this.restReading;
  }

  private async addRest(catalog: Catalog): Promise<void> {
    this.underWay.add(REST);
    const { pictures, documents, supplements } = await insist(() => this.readCatalog(REST_NAME));
    Object.assign(catalog.pictures, pictures);
    catalog.documents.sheet.push(...documents.sheet);
    catalog.supplements = supplements;
    catalog.isPart = false;
    this.supplements = new Map(Object.entries(supplements ?? {}));
    this.loadSupplements(({ family, characters }) =>
      [...characters].some((character) => this.earlyCharacters.has(family + character)),
    );
    this.earlyCharacters.clear();
  }

  /** The path that is really loaded for a wish, if any. */
  private resolve(kind: AssetKind, path: string): string | undefined {
    if (this.has(kind, path)) return path;
    if (!this.missing.has(`${kind} ${path}`)) console.warn(`missing ${kind}: "${path}"`);
    this.missing.add(`${kind} ${path}`);
    return kind === 'spriteFrame' && this.has(kind, STAND_IN) ? STAND_IN : undefined;
  }

  private begin(kind: AssetKind, path: string, first: Waiting): void {
    const id = this.idOf(kind, path);
    const entry: Entry = { path, waiting: [first], needs: new Set(), neededBy: new Set() };
    this.entries.set(id, entry);
    this.underWay.add(id);
    const answer = (error: Error | null) => {
      for (const { done } of entry.waiting.splice(0)) guarded(`loading "${path}"`, () => done(error, entry.asset));
    };
    this.build(kind, id, entry).then(
      (asset) => {
        entry.asset = Object.assign(asset, { id, path, name: path.slice(path.lastIndexOf('/') + 1) });
        if (this.entries.get(id) === entry) this.underWay.delete(id);
        answer(null);
      },
      (error) => {
        this.forget(id, entry);
        answer(error instanceof Error ? error : new Error(String(error)));
      },
    );
  }

  private async build(kind: AssetKind, id: string, entry: Entry): Promise<Asset> {
    const { source, catalog } = this;
    // Handed out without its picture, it is on the screen with a hole.
    const wait = () => (entry.asset ? 0 : Math.min(...entry.waiting.map((one) => one.wait())));
    const context: BuildContext = {
      id,
      source,
      catalog,
      item: (file, type) =>
        ADDRESS.test(entry.path) ? { url: entry.path, type, foreign: true } : { ...this.item(file, type), wait },
      hurried: new Promise((resolve) => {
        entry.onHurried = resolve;
      }),
      hurry: (kind, path) => this.hurry(kind, path),
      loaded: (kind, path) => this.get(kind, path),
      isCircle: (kind, path) => this.idOf(kind, path) === id || this.dependenciesOf(this.idOf(kind, path)).has(id),
      need: async (kind, path) => {
        if (this.mayBeInRest(kind, path)) await this.readRest();
        const loading = this.loadAsync(kind, path, wait);
        const neededId = this.idOf(kind, this.resolve(kind, path) ?? path);
        entry.needs.add(neededId);
        this.entries.get(neededId)?.neededBy.add(id);
        if (entry.isHurried) this.hurry(kind, path);
        return loading;
      },
    };
    return buildAsset(kind, entry.path, context);
  }

  private forget(id: string, entry: Entry): void {
    this.entries.delete(id);
    this.underWay.delete(id);
    for (const need of entry.needs) this.entries.get(need)?.neededBy.delete(id);
  }

  private item(file: string, type: string): LoadItem {
    const item = { url: this.source.address(file), type };
    for (const pipe of this.pipes) pipe.handle(item, () => {});
    return item;
  }

  private async loadTypeface(path: string, meta?: TypefaceMeta, wait?: Wait): Promise<void> {
    const family = meta?.family ?? path.slice(path.lastIndexOf('/') + 1);
    try {
      const item = () => ({ ...this.item(`${path}.woff2`, 'bin'), wait });
      await insist(() => this.source.typeface(item(), family, meta?.characters));
      if (meta) typefaces.extended(meta.characters);
      else typefaces.changed();
    } catch (error) {
      console.warn(`typeface "${path}":`, error);
    }
  }
}

export const loader = new Loader();
