import {
  type Asset,
  type AssetKind,
  type AssetKinds,
  type AudioClip,
  type BitmapFont,
  guarded,
  isGone,
  loader,
  MissingAssetError,
  Node,
  type Prefab,
  Sprite,
  type SpriteAtlas,
  SpriteFrame,
  type TextAsset,
  type Texture,
  type TiledMapAsset,
} from '#engine';
import { FrameConfig } from '#m/cfg/ComCfg';
import { PrefabPath } from '#m/ui/PrefabPath';
import { retryPause } from '#m/uts/retry';
import { lasting } from '#m/uts/single';
import { TaskQueue } from '#m/uts/TaskQueue';
import { Tool } from '#m/uts/Tool';
import { __getMPQData, type EntryMap } from '#page/container';
import { spMark, spRepl } from './res/actorIndex';
import { createResItem, poolKey, type Request, type ResItem } from './res/ResItem';
import { ResSweep } from './res/ResSweep';
import { UseCounts } from './res/UseCounts';
import { waitOf } from './res/waitOf';

export { Priority, type ResItem } from './res/ResItem';

export type MustLoadGroup = 'init' | 'load' | 'lobby';
type WithSuffix<Loaded, Data, Context> = [...Request<Loaded, Data, Context>, suffix?: string];

const RETRY_MS = 100;
const FLOATING_TEXTS = ['baoji', 'baoji_qun', 'baoji_xtqn', 'baoji_ts', 'diaoxue', 'diaoxue_ts'];
const prefabs = (...paths: string[]) => paths.map((path): [string, AssetKind] => [path, 'prefab']);

/** The one door for loading: hands assets to requesters that are still there, counts their use, frees the unused. */
export class ResMgr {
  static get I(): ResMgr {
    return lasting(ResMgr);
  }

  readonly uses = new UseCounts();
  readonly sweep = new ResSweep(this.uses);

  readonly MAX_RETRY = 5;
  readonly loadOnceCount = 100;
  /** While set, pictures skip the waiting lists. */
  isPause = false;
  isRunLoad = false;
  /** The waiting pictures, by `Priority`. */
  readonly resLevel: ResItem[][] = [[], [], []];

  readonly mustLoadRes: Record<MustLoadGroup, [path: string, kind: AssetKind][]> = {
    init: prefabs('p/m/player/player'),
    load: prefabs('p/com/HearBeatTip', ...FLOATING_TEXTS.map((name) => `e/prefab/zhandoupiaozi/${name}`)),
    lobby: [],
  };

  /** The actor sheets that exist, by their path below "texture/action/" with ".plist". */
  actionResMap: Record<string, unknown> = {};
  readonly spMark = spMark;
  readonly spRepl = spRepl;
  /** The entries of the merged containers. */
  resFileData: EntryMap = {};

  readonly createResItem = createResItem;

  getPrefab<Data, Context>(path: string, ...request: Request<Prefab, Data, Context>): void {
    this.request(path, 'prefab', 'prefab', request, (prefab) => {
      if (prefab.fileId) PrefabPath.SetPath(prefab.fileId, path);
      return prefab;
    });
  }

  /** Null when the prefab cannot be loaded. */
  getPrefabAsync(path: string): Promise<Prefab | null> {
    return new Promise((resolve) => this.getPrefab(path, resolve, null, null, () => resolve(null)));
  }

  /** The path may be a web address. A picture that nobody has drawn yet gives a stand-in. */
  getSpriteFrame<Data, Context>(path: string, ...request: WithSuffix<SpriteFrame, Data, Context>): ResItem {
    const [callback, context, useData, onFailed, suffix = 'png'] = request;
    return this.request(path, 'spriteFrame', suffix, [callback, context, useData, onFailed]);
  }

  /** Hands over a new node that shows the picture. */
  getSpriteFrameNode<Data, Context>(path: string, ...request: Request<Node, Data, Context>): void {
    this.request(path, 'spriteFrame', 'png', request, (frame, isWanted) => {
      if (!isWanted) return undefined;
      const node = new Node(frame.name);
      node.addComponent(Sprite).spriteFrame = frame;
      return node;
    });
  }

  getTexture<Data, Context>(path: string, ...request: WithSuffix<Texture, Data, Context>): ResItem {
    const [callback, context, useData, onFailed, suffix = 'png'] = request;
    return this.request(path, 'texture', suffix, [callback, context, useData, onFailed]);
  }

  /** Whoever keeps the sheet counts it: `useRes(path, 'atlas')`, and later `releaseRes`. */
  getAtlasImage<Data, Context>(path: string, ...request: Request<SpriteAtlas, Data, Context>): ResItem {
    return this.request(path, 'atlas', 'png', request);
  }

  /** Hands over a copy of the content, which the requester may change. */
  getJson<Content, Data = unknown, Context = unknown>(path: string, ...request: Request<Content, Data, Context>): void {
    this.request(path, 'json', 'json', request, ({ json }) => structuredClone(json) as Content);
  }

  /** Whoever keeps the map counts it: `useRes(path, 'tiledMap')`, and later `releaseRes`. */
  getTmx<Data, Context>(path: string, ...request: Request<TiledMapAsset, Data, Context>): void {
    this.request(path, 'tiledMap', 'tmx', request);
  }

  getText<Data, Context>(path: string, ...request: Request<TextAsset, Data, Context>): void {
    this.request(path, 'text', 'png', request);
  }

  /** The region table of a skeleton. */
  getRemoteAtlas<Data, Context>(path: string, ...request: Request<TextAsset, Data, Context>): void {
    this.request(path, 'text', 'atlas', request);
  }

  getFont<Data, Context>(path: string, ...request: Request<BitmapFont, Data, Context>): void {
    this.request(path, 'font', 'png', request);
  }

  getSound<Data, Context>(path: string, ...request: Request<AudioClip, Data, Context>): ResItem {
    return this.request(path, 'sound', 'mp3', request);
  }

  /** Indexes a merged container into `entries`. Throws when it is cut short. */
  getMPQData(bytes: ArrayBuffer, entries: EntryMap, done?: () => void, context?: unknown): void {
    __getMPQData(bytes, entries, done, context);
  }

  /** Loads a group that must always be at hand, trying until it is in, and keeps it for good. */
  loadAdvance(
    group: MustLoadGroup = 'init',
    progress?: (one: 1, ofOne: 1, loaded: number, total: number) => void,
  ): void {
    const wanted = [...this.mustLoadRes[group]];
    let loaded = 0;
    const count = () => progress?.(1, 1, ++loaded, wanted.length);
    const load = (path: string, kind: AssetKind) => {
      const onLoaded = (asset: Asset) => {
        for (const key of [poolKey(path, kind), asset.id, ...loader.dependenciesOf(asset.id)])
          this.sweep.retinaRes.add(key);
        count();
      };
      const onFailed = () => {
        // What the build does not hold will never come, and must not hold up the start.
        if (!loader.has(kind, path)) return count();
        console.log(`loadAdvance 错误:${path},${kind}`);
        TaskQueue.I.setTimeout(() => load(path, kind), RETRY_MS);
      };
      if (kind === 'prefab') this.getPrefab(path, onLoaded, this, path, onFailed);
      else this.request<AssetKind, Asset, string, this>(path, kind, 'png', [onLoaded, this, path, onFailed]);
    };
    for (const [path, kind] of wanted) load(path, kind);
  }

  checkNodeOnScene({ context, useData }: ResItem): boolean {
    return !hasLeft(context) && !hasLeft(useData);
  }

  /** Pictures that are new wait for their turn; everything else goes to the loader at once. */
  loadObject(item: ResItem): void {
    const isPicture = item.resType === 'spriteFrame' || item.resType === 'atlas';
    if (!isPicture || this.isPause || this.isPooled(item)) {
      this.loadResSort(item);
      return;
    }
    this.resLevel[item.priority].push(item);
    if (this.isRunLoad) return;
    this.isRunLoad = true;
    this.loadResRun();
  }

  /** Hands the most urgent waiting pictures to the loader. */
  loadResRun(): void {
    const waiting = this.resLevel.find((list) => list.length > 0);
    if (!waiting) {
      this.isRunLoad = false;
      return;
    }
    if (waiting.length > this.loadOnceCount) {
      Tool.I.log(`${waiting.length}：加载长度大于100:${waiting[0].path},${waiting.at(-1)?.path}`);
    }
    for (const item of waiting.splice(0, this.loadOnceCount)) this.loadResSort(item);
    if (waiting.length === 0) this.loadResRun();
    else TaskQueue.I.setTimeout(() => this.loadResRun(), FrameConfig.FrameRateTime);
  }

  /** Loads an item's asset, trying again after a failure of the network. */
  loadResSort(item: ResItem): void {
    const { path, resType } = item;
    const key = poolKey(path, resType);
    // A record of its own: the request would keep its use data alive for as long as the asset.
    const pooled = this.uses.loadObjectPool.get(key) ?? createResItem(path, resType);
    this.uses.loadObjectPool.set(key, pooled);
    item.retry++;
    const onAnswer = (error: Error | null, asset?: Asset) => {
      if (asset) {
        pooled.loadedData = item.loadedData = asset;
        item.complete(asset, item);
      } else if (item.retry < this.MAX_RETRY && !(error instanceof MissingAssetError)) {
        TaskQueue.I.setTimeout(() => this.loadResSort(item), retryPause(item.retry, RETRY_MS));
        return;
      } else {
        if (!this.uses.resCount.has(key)) this.uses.loadObjectPool.delete(key);
        if (!(error instanceof MissingAssetError)) {
          console.warn(`${resType} "${path}" cannot be loaded:`, error);
        }
        guarded('资源回调', () => item.nullCallback?.call(item.context, path, item.useData));
      }
      item.callback = item.context = null;
    };
    loader.load(resType, path, onAnswer, () => waitOf(item));
    if (item.retry === this.MAX_RETRY && item.takesBlank) loader.hurry(resType, path);
  }

  /** @param present turns the asset into what the requester gets */
  private request<Kind extends AssetKind, Loaded, Data, Context>(
    path: string,
    kind: Kind,
    suffix: string,
    request: Request<Loaded, Data, Context>,
    present: (asset: AssetKinds[Kind], isWanted: boolean) => unknown = (asset) => asset,
  ): ResItem {
    const complete = (asset: Asset, item: ResItem) => {
      const isWanted = this.checkNodeOnScene(item);
      try {
        const result = present(asset as AssetKinds[Kind], isWanted);
        if (isWanted) return item.callback?.call(item.context, result, item.useData);
      } catch (error) {
        console.error('资源回调', error instanceof Error ? error.stack : error);
      }
      this.giveUp(asset, item);
    };
    const item = { ...createResItem(path, kind, complete, ...request), suffix };
    if (kind !== 'atlas' || this.isPooled(item)) this.loadObject(item);
    // A figure asks for several sheets at once; they start after the frame that made it.
    else TaskQueue.I.setTimeout(() => this.loadObject(item), FrameConfig.FrameRateTime);
    return item;
  }

  /** Starts the release delay of an asset that its requester did not take. */
  private giveUp(asset: Asset, { path, resType }: ResItem): void {
    if (asset instanceof SpriteFrame) {
      this.uses.releaseSpriteFrame(asset);
    } else if (resType === 'atlas' || resType === 'prefab' || resType === 'tiledMap') {
      this.uses.useRes(path, resType);
      this.uses.releaseRes(path, resType);
    }
  }

  private isPooled({ path, resType }: ResItem): boolean {
    return this.uses.loadObjectPool.has(poolKey(path, resType));
  }
}

function hasLeft(value: unknown): boolean {
  return isGone(value) || (typeof value === 'object' && value !== null && 'node' in value && isGone(value.node));
}
