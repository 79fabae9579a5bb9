import { loader } from '#engine';
import type { LoadItem } from '#engine/assets/AssetSource';
import { type Catalog, documentName, REST_NAME } from '#engine/assets/formats';
import { packCatalog, partCatalog } from '#engine/assets/packedCatalog';
import { compilePrefab, type Element } from '#engine/markup';

export interface Stock {
  /** Each is 40 x 20 pixels. */
  pictures?: string[];
  /** Pictures that only the rest of the catalog lists. */
  later?: string[];
  /** Rarer characters of the typeface "text", by the path of their file. */
  letters?: Record<string, string>;
  /** Each has the frames "0" and "1". */
  sheets?: string[];
  sounds?: string[];
  layouts?: Record<string, Element>;
  json?: Record<string, unknown>;
  maps?: Record<string, string>;
}

/** A resource host in memory, for tests of loading itself. A request is answered once promises have had their turn. */
export class MemoryHost {
  readonly requests: string[] = [];
  /** By a piece of its address, how many more times a request fails. */
  readonly failures = new Map<string, number>();
  private readonly held = new Map<string, Promise<void>>();
  private readonly files = new Map<string, unknown>();

  /** Starts the loader on it, emptied of all that earlier tests have loaded. */
  static async start(stock: Stock): Promise<MemoryHost> {
    for (const asset of [...loader.assets()].reverse()) loader.release(asset.id);
    loader.missing.clear();
    const host = new MemoryHost();
    const answer = <T>(item: LoadItem) => host.answer(item) as Promise<T>;
    await loader.start(
      {
        address: (file) => file,
        json: answer,
        text: answer,
        bytes: (item) => answer(item).then(() => new ArrayBuffer(1)),
        image: (item) => answer(item).then(() => ({ width: 40, height: 20 })),
        typeface: answer,
      },
      host.lay(stock),
    );
    return host;
  }

  /** Keeps back the answers to addresses that hold the piece, until the function it gives is called. */
  hold(piece: string): () => void {
    let open = () => {};
    this.held.set(
      piece,
      new Promise((resolve) => {
        open = resolve;
      }),
    );
    return open;
  }

  private async answer({ url }: LoadItem): Promise<unknown> {
    this.requests.push(url);
    for (const [piece, opened] of this.held) if (url.includes(piece)) await opened;
    for (const [piece, left] of this.failures) {
      if (left === 0 || !url.includes(piece)) continue;
      this.failures.set(piece, left - 1);
      throw new Error(`503 for ${url}`);
    }
    return this.files.get(url);
  }

  private lay({
    pictures = [],
    later = [],
    letters = {},
    sheets = [],
    sounds = [],
    layouts = {},
    json = {},
    maps = {},
  }: Stock): Catalog {
    const frames = [0, 1].map((at) => ({ name: `${at}`, rect: [at * 20, 0, 20, 20], corner: [0, 0], size: [20, 20] }));
    const put = (name: string, document: unknown) => this.files.set(`import/${name}`, document);
    for (const path of sheets) put(documentName('sheet', path), { frames });
    for (const [path, layout] of Object.entries(layouts))
      put(documentName('prefab', path), compilePrefab(path, layout));
    for (const [path, document] of Object.entries(json)) put(documentName('json', path), document);
    for (const [path, text] of Object.entries(maps)) this.files.set(`${path}.tmx`, text);
    const each = <T>(paths: string[], value: T) => Object.fromEntries(paths.map((path) => [path, value]));
    const catalog: Catalog = {
      pictures: each([...pictures, ...later, ...sheets], { ext: 'png', px: [40, 20] as const }),
      sounds: each(sounds, {}),
      texts: each(Object.keys(maps), 'tmx'),
      documents: { prefab: Object.keys(layouts), sheet: sheets, font: [], skeleton: [], json: Object.keys(json) },
      typefaces: [],
      supplements: Object.fromEntries(
        Object.entries(letters).map(([path, characters]) => [path, { family: 'text', characters }]),
      ),
    };
    if (later.length === 0) return catalog;
    const [first, rest] = partCatalog(catalog, (path) => !later.includes(path));
    put(REST_NAME, packCatalog(rest));
    return first;
  }
}
