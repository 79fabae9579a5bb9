import { AudioClip } from '../audio/AudioClip';
import type { AssetValue, NeedKind, PrefabData } from '../prefab/format';
import { SkeletonData, type SkeletonJson } from '../skeleton/SkeletonData';
import { parseTmx } from '../tiled/parseTmx';
import { TiledMapAsset } from '../tiled/TiledMapAsset';
import type { Asset } from './Asset';
import type { AssetSource, LoadItem } from './AssetSource';
import { BitmapFont } from './BitmapFont';
import { JsonAsset, TextAsset } from './DataAssets';
import { dyedTexture } from './dye';
import { type BitmapFontData, type Catalog, type DocumentKind, documentName, type SheetData } from './formats';
import { Prefab } from './Prefab';
import { SpriteAtlas } from './SpriteAtlas';
import { SpriteFrame } from './SpriteFrame';
import { Texture } from './Texture';

export interface AssetKinds {
  prefab: Prefab;
  spriteFrame: SpriteFrame;
  atlas: SpriteAtlas;
  texture: Texture;
  font: BitmapFont;
  json: JsonAsset;
  text: TextAsset;
  sound: AudioClip;
  skeleton: SkeletonData;
  tiledMap: TiledMapAsset;
}

export type AssetKind = keyof AssetKinds;

/** What the loader lends to the making of one asset. */
export interface BuildContext {
  id: string;
  source: AssetSource;
  catalog: Catalog;
  /** The download of a file under the resource root, or of the asset's own address. */
  item(file: string, type: string): LoadItem;
  /** Loads another asset, which then stays for as long as this one does. */
  need<Kind extends AssetKind>(kind: Kind, path: string): Promise<AssetKinds[Kind]>;
  /** Settles when somebody will wait no longer; see `Loader.hurry`. */
  hurried: Promise<undefined>;
  hurry(kind: AssetKind, path: string): void;
  /** Whether that asset is waiting for this one. */
  isCircle(kind: AssetKind, path: string): boolean;
  loaded(kind: AssetKind, path: string): Asset | undefined;
}

const KIND_OF_NEED: Record<NeedKind, AssetKind> = {
  picture: 'spriteFrame',
  sheet: 'atlas',
  font: 'font',
  prefab: 'prefab',
  skeleton: 'skeleton',
};
/** Before a layout is handed out without one of its pictures. */
const NEED_PAUSES_MS = [200, 600];
/** Between the requests for what is late; the last is repeated. */
const LATE_PAUSES_MS = [500, 1000, 2000, 4000];

const pause = (ms: number) => new Promise<undefined>((resolve) => setTimeout(resolve, ms));

export function isListed({ pictures, sounds, texts, documents }: Catalog, kind: AssetKind, path: string): boolean {
  if (kind === 'spriteFrame' || kind === 'texture') return Object.hasOwn(pictures, path);
  if (kind === 'text' || kind === 'tiledMap') return Object.hasOwn(texts, path);
  if (kind === 'sound') return Object.hasOwn(sounds, path);
  return documents[kind === 'atlas' ? 'sheet' : kind].includes(path);
}

/** The catalog does not list the asset: asking again is of no use. */
export class MissingAssetError extends Error {}

const builders: { [Kind in AssetKind]: (path: string, context: BuildContext) => Promise<AssetKinds[Kind]> } = {
  async texture(path, { source, catalog, item, hurried, need }) {
    const { ext = 'png', scale = 1, px, dyed } = catalog.pictures[path] ?? {};
    if (dyed) return dyedTexture(await need('texture', path.replaceAll(dyed.id, dyed.of)), dyed);
    const download = () => source.image(item(`${path}.${ext}`, ext));
    const first = download();
    // Only a picture whose size is known can be stood in for.
    const image = await (px ? Promise.race([hurried, first]) : first);
    if (image) return image.pixels ? Texture.from(image.pixels, scale) : new Texture(image.width, image.height, scale);

    const blank = new Texture(px[0], px[1], scale);
    blank.awaitedBy = new Set();
    void insist(blank, first, download).then((late) => {
      if (late?.pixels) blank.fill(late.pixels);
      for (const viewer of blank.awaitedBy ?? []) viewer.repaint();
      blank.awaitedBy = null;
    });
    return blank;
  },

  async spriteFrame(path, { catalog, need }) {
    const { gathered, pictures } = catalog;
    const sheet = gathered?.find(({ at }) => path in at);
    const place = sheet?.at[path];
    const [width, height] = pictures[path]?.px ?? [];
    const frame = new SpriteFrame(
      await need('texture', sheet?.in ?? path),
      place && { x: place[0], y: place[1], width, height },
      pictures[path],
    );
    frame.textureFilename = path;
    return frame;
  },

  async atlas(path, context) {
    const [texture, sheet] = await Promise.all([
      context.need('texture', path),
      read<SheetData>('sheet', path, context),
    ]);
    const frames = sheet.frames.map((frame) =>
      partOf(context.id, path, SpriteFrame.fromSheet(texture, frame, sheet.scale)),
    );
    return new SpriteAtlas(texture, frames);
  },

  async font(path, context) {
    const [texture, glyphs] = await Promise.all([
      context.need('texture', path),
      read<BitmapFontData>('font', path, context),
    ]);
    return new BitmapFont(glyphs, partOf(context.id, path, new SpriteFrame(texture)));
  },

  async skeleton(path, context) {
    const [texture, regions, bones] = await Promise.all([
      context.need('texture', path),
      context.source.text(context.item(`${path}.atlas`, 'text')),
      read<SkeletonJson>('skeleton', path, context),
    ]);
    return new SkeletonData(texture, regions, bones);
  },

  async prefab(path, context) {
    const layout = await (context.source.layout?.(path) ?? read<PrefabData>('prefab', path, context));
    const nameOf = (need: AssetValue) => `${need.kind} ${need.path}`;
    // The prefab holds them itself, so that a view that has kept it can go on making cells after its release.
    const assets = new Map<string, Asset | undefined>();
    const prefab = new Prefab(
      layout,
      (need) => assets.get(nameOf(need)) ?? context.loaded(KIND_OF_NEED[need.kind], need.path) ?? null,
    );
    const take = (need: AssetValue) => (asset?: Asset) => {
      assets.set(nameOf(need), asset);
      prefab.renew();
    };
    await Promise.all(layout.needs.map((need) => loadNeed(need, prefab, context, take(need))));
    return prefab;
  },

  async tiledMap(path, context) {
    const info = parseTmx(await readText(path, context));
    const folder = path.slice(0, path.lastIndexOf('/') + 1);
    const textures = info.tilesets.map(({ image }) => context.need('texture', folder + image.replace(/\.\w+$/, '')));
    return new TiledMapAsset(info, await Promise.all(textures));
  },

  async sound(path, { source, catalog, item }) {
    return new AudioClip(await source.bytes(item(`${path}.mp3`, 'mp3')), catalog.sounds[path]);
  },

  json: async (path, context) => new JsonAsset(await read('json', path, context)),
  text: async (path, context) => new TextAsset(await readText(path, context)),
};

export function buildAsset(kind: AssetKind, path: string, context: BuildContext): Promise<Asset> {
  return builders[kind](path, context);
}

function read<Document>(kind: DocumentKind, path: string, { source, item }: BuildContext): Promise<Document> {
  return source.json(item(`import/${documentName(kind, path)}`, 'json')) as Promise<Document>;
}

function readText(path: string, { source, catalog, item }: BuildContext): Promise<string> {
  return source.text(item(`${path}.${catalog.texts[path]}`, 'text'));
}

function partOf(ownerId: string, path: string, frame: SpriteFrame): SpriteFrame {
  return Object.assign(frame, { id: `${ownerId}#${frame.name}`, atlasId: ownerId, textureFilename: path });
}

/** Asks again and again, for as long as the asset that waits for it is kept. */
async function insist<T>(owner: Asset, first: Promise<T>, again: () => Promise<T>): Promise<T | undefined> {
  for (let failures = 0, attempt = first; ; failures++, attempt = again()) {
    const late = await attempt.catch(() => pause(LATE_PAUSES_MS[Math.min(failures, LATE_PAUSES_MS.length - 1)]));
    if (!owner.isValid) return undefined;
    if (late) return late;
  }
}

/**
 * A window with one picture less is better than none. A picture that fails is stood in for by a blank one; a sheet,
 * font or skeleton whose description is late goes to `take` when it has come. A layout cannot do without an inner one.
 */
async function loadNeed(need: AssetValue, owner: Prefab, context: BuildContext, take: (asset?: Asset) => void) {
  const kind = KIND_OF_NEED[need.kind];
  if (context.isCircle(kind, need.path)) return;
  const ask = (isLast: boolean) => {
    const loading = context.need(kind, need.path);
    if (isLast) context.hurry(kind, need.path);
    return loading;
  };
  const tries = async (failures = 0): Promise<Asset | undefined> => {
    try {
      return await ask(failures === NEED_PAUSES_MS.length);
    } catch (error) {
      if (error instanceof MissingAssetError) return undefined;
      if (failures === NEED_PAUSES_MS.length) throw error;
      await Promise.race([pause(NEED_PAUSES_MS[failures]), context.hurried]);
      return tries(failures + 1);
    }
  };
  const first = tries();
  if (kind === 'prefab') return take(await first);
  // The pause lets what was hurried along with the layout come first.
  const isIn = await Promise.race([
    first.then(
      () => true,
      () => false,
    ),
    context.hurried.then(() => pause(0)),
  ]);
  if (isIn) take(await first);
  else void insist(owner, first, () => ask(true)).then(take);
}
