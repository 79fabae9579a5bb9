import { type AssetKind, AudioClip, loader, type Node, pathOfAsset, Texture } from '#engine';
import { DAM } from '#m/mgr/DAM';
import { showTextureOverlay } from '#m/mgr/textureOverlay';
import { steadyMs } from '#m/uts/steadyClock';
import { poolKey } from './ResItem';
import { releaseDelays } from './releaseDelays';
import type { FrameCount, UseCounts } from './UseCounts';

const POOLED_KINDS: AssetKind[] = ['prefab', 'atlas', 'spriteFrame', 'skeleton', 'tiledMap'];

const isUsed = (count: FrameCount | undefined) => count !== undefined && count.use + count.useP > 0;

/** Releases what has had no use for a while, the sooner the more is loaded. */
export class ResSweep {
  /** Pool keys and asset ids that are never released. */
  readonly retinaRes = new Set<string>();
  /** Off until the login view has gone: what start-up loads ahead has no user yet. */
  canAutoClean = false;

  /** All in ms. Each of the two delays is waited for half its length. */
  cleanResTime = 1000;
  calcMJTime = 1000;
  cleanResDelay = 5000;
  cleanAtlDelay = 0;
  lastReleaseTime = 0;
  lastCalcMJTime = 0;

  DebugTimes = 0;
  sfCountDebug = new Map<string, FrameCount>();
  _debugNode: Node | null = null;

  constructor(private readonly uses: UseCounts) {}

  /** Called once a frame. */
  update(): void {
    if (!this.canAutoClean) return;
    // The distance counts, so that a device clock that was set back does not stop the upkeep.
    const now = steadyMs();
    // Each looks at all that is loaded, so they take a frame each.
    if (Math.abs(now - this.lastCalcMJTime) >= this.calcMJTime) this.calcMJ();
    else if (Math.abs(now - this.lastReleaseTime) >= this.cleanResTime) this.releaseAllUnusedRes();
  }

  /** Sets the delays from the area of all loaded pictures. */
  calcMJ(): void {
    this.lastCalcMJTime = steadyMs();
    let area = DAM.I().area;
    loader.eachAsset((asset) => {
      if (asset instanceof Texture) area += asset.width * asset.height;
    });
    const { frames, pool = this.cleanAtlDelay } = releaseDelays(area);
    this.cleanResDelay = frames;
    this.cleanAtlDelay = pool;
  }

  releaseAllUnusedRes(): void {
    const now = steadyMs();
    this.lastReleaseTime = now;
    this.sweep(now - this.cleanResDelay / 2, now - this.cleanAtlDelay / 2);
  }

  /** Frees everything unused without waiting, spare text pictures and atlases included. Leak tests count after it. */
  purge(): void {
    this.sweep(Infinity, Infinity);
    DAM.I().CheckCache();
    DAM.I().labelImages.dropIdle(Infinity);
  }

  lastCleanRes(key: string): void {
    const item = this.uses.loadObjectPool.get(key);
    this.uses.loadObjectPool.delete(key);
    this.uses.resCount.delete(key);
    if (!item) return;
    if (!POOLED_KINDS.includes(item.resType)) console.log(`清除其它类型:${key}`);
    loader.release(loader.idOf(item.resType, item.path), this.isHeld);
  }

  releaseSounds(): void {
    for (const asset of [...loader.assets()]) if (asset instanceof AudioClip) loader.release(asset.id);
    this.forgetReleased();
  }

  /** For developers: shows the textures that have gained users since the last look, or takes that view away. */
  SRCDebug(): void {
    const gains = new Map<string, FrameCount>();
    if (!this._debugNode?.isValid) {
      const textures = [...this.uses.sfUseCount].filter(([, count]) => !count._uuid);
      for (const [key, count] of textures) {
        const { use = 0, useP = 0 } = this.sfCountDebug.get(key) ?? {};
        const gain = { ...count, use: count.use - use, useP: count.useP - useP };
        if (gain.use > 0 || gain.useP > 0) gains.set(key, gain);
      }
      this.sfCountDebug = new Map(structuredClone(textures));
      const look = `第${++this.DebugTimes}`;
      console.log(`${look}次打印图集预制计数`, this.uses.resCount);
      console.log(`${look}次打印当前全部`, this.sfCountDebug);
      console.log(`${look}次打印增量`, gains);
    }
    this.showDebug(gains);
  }

  showDebug(counts: ReadonlyMap<string, FrameCount>): void {
    if (this._debugNode?.isValid) {
      this._debugNode.destroy();
      this._debugNode = null;
      return;
    }
    const shown = [...counts].filter(([, count]) => !count._uuid && isUsed(count));
    this._debugNode = showTextureOverlay(
      shown.map(([key, { use, useP }]) => [`【${key}】[${use}_${useP}]`, loader.byId(key)]),
    );
  }

  private sweep(frameCut: number, poolCut: number): void {
    // Thousands of entries each second: by `forEach`, which makes no garbage.
    this.uses.resCount.forEach(({ use, time }, key) => {
      if (use < 1 && time <= poolCut && !this.retinaRes.has(key)) this.lastCleanRes(key);
    });

    const isWanted = (key: string, count: FrameCount | undefined) =>
      isUsed(count) || (count !== undefined && count.time > frameCut) || this.retinaRes.has(key);
    const expired: string[] = [];
    this.uses.sfUseCount.forEach((count, key) => {
      const { _uuid } = count;
      if (!isWanted(key, count) && !isWanted(_uuid, this.uses.sfUseCount.get(_uuid))) expired.push(key);
    });
    for (const key of expired) {
      const sheetId = this.uses.tuuid2auuid.get(key);
      if (sheetId && !this.isHeld(sheetId)) loader.release(sheetId, this.isHeld);
      loader.release(key, this.isHeld);
      this.uses.sfUseCount.delete(key);
      this.uses.tuuid2auuid.delete(key);
    }
    this.forgetReleased();
  }

  /** Whether an asset must outlive the one that was made of it. */
  private readonly isHeld = (id: string): boolean =>
    this.retinaRes.has(id) ||
    isUsed(this.uses.sfUseCount.get(id)) ||
    POOLED_KINDS.some((kind) => {
      const path = pathOfAsset(id);
      return loader.idOf(kind, path) === id && (this.uses.resCount.get(poolKey(path, kind))?.use ?? 0) > 0;
    });

  private forgetReleased(): void {
    this.uses.loadObjectPool.forEach(({ loadedData }, key) => {
      if (loadedData?.isValid === false && !this.uses.resCount.has(key)) this.uses.loadObjectPool.delete(key);
    });
  }
}
