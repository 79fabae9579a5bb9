import {
  type Asset,
  type AssetKind,
  type BitmapFont,
  destroyTextFrame,
  Label,
  type Node,
  pathOfAsset,
  type Skeleton,
  Sprite,
  type SpriteFrame,
} from '#engine';
import { DAM } from '#m/mgr/DAM';
import { LABEL_IMAGE, RICH_TEXT_IMAGE } from '#m/mgr/LabelImages';
import { steadyMs } from '#m/uts/steadyClock';
import { createResItem, poolKey, type ResItem } from './ResItem';

declare module '#engine/graphics/Graphic' {
  interface Graphic {
    /** The id of the frame that the component came with. It stays loaded, ready for the next instance. */
    Ouuid?: string;
  }
}

export interface PoolCount {
  use: number;
  /** Of the last change, in ms. */
  time: number;
}

export interface FrameCount extends PoolCount {
  /** Components whose first frame this is. */
  useP: number;
  /** The key of its texture; empty for a texture. */
  _uuid: string;
}

/**
 * Who uses which prefab, sheet, frame and texture, as the engine's hooks report it.
 * No count goes below zero: the next user would count as none.
 */
export class UseCounts {
  /** By pool key, the record of what is loaded or loading. */
  readonly loadObjectPool = new Map<string, ResItem>();
  /** By pool key: prefabs, sheets and skeletons. */
  readonly resCount = new Map<string, PoolCount>();
  /** By asset id or address: frames and textures. */
  readonly sfUseCount = new Map<string, FrameCount>();
  /** By texture id, the sheet or font that is cut from it. */
  readonly tuuid2auuid = new Map<string, string>();

  private readonly countedSkeletons = new WeakMap<Skeleton, string>();

  getResCount(): ReadonlyMap<string, PoolCount> {
    return this.resCount;
  }

  getSfUseCount(): ReadonlyMap<string, FrameCount> {
    return this.sfUseCount;
  }

  useRes(path: string, kind: AssetKind, asset?: Asset): void {
    if (!path) return;
    const key = poolKey(path, kind);
    if (!this.loadObjectPool.has(key)) {
      this.loadObjectPool.set(key, { ...createResItem(path, kind), loadedData: asset });
    }
    this.resCount.set(key, { use: (this.resCount.get(key)?.use ?? 0) + 1, time: steadyMs() });
  }

  releaseRes(path: string, kind: AssetKind): void {
    const count = this.resCount.get(poolKey(path, kind));
    if (!count) return;
    count.use = Math.max(0, count.use - 1);
    count.time = steadyMs();
  }

  setSFUseCount(key: string, use: number, useP: number, parentKey = ''): void {
    if (!key) return;
    const count = this.sfUseCount.get(key) ?? { use: 0, useP: 0, _uuid: '', time: 0 };
    count.use = Math.max(0, count.use + use);
    count.useP = Math.max(0, count.useP + useP);
    count._uuid = parentKey;
    count.time = steadyMs();
    this.sfUseCount.set(key, count);
  }

  RemoteBmfontCount(address: string, use: number, useP: number): void {
    this.setSFUseCount(address, use, useP);
  }

  /** The id of an asset; of a count entry, that of its texture. */
  getUuid(object: Asset | FrameCount): string {
    return '_uuid' in object ? object._uuid : object.id;
  }

  setTuuid2auuid(textureId: string, frame: SpriteFrame): void {
    if (frame.atlasId) this.tuuid2auuid.set(textureId, frame.atlasId);
  }

  /** With a holder that has no first frame yet, the new frame becomes that. */
  spriteFrameChange(old: SpriteFrame | null, next: SpriteFrame | null, holder?: Sprite | Label): void {
    if (old === next) return;
    if (next?.id) {
      const isFirst = holder !== undefined && !holder.Ouuid;
      if (isFirst) holder.Ouuid = next.id;
      this.countFrame(next, 1, isFirst ? 1 : 0);
    }
    if (old?.id) this.countFrame(old, -1, 0);
    else if (old?.name === LABEL_IMAGE) DAM.I().labelImgDef(old.textureFilename);
    else if (old?.name === RICH_TEXT_IMAGE) destroyTextFrame(old);
  }

  bmFontChange(old: BitmapFont | null, next: BitmapFont | null, label: Label): void {
    this.spriteFrameChange(old?.spriteFrame ?? null, next?.spriteFrame ?? null, label);
  }

  /** Counts one use of every frame and font in a tree. */
  findPrefabSP(root: Node): void {
    root.walk((node) => {
      this.spriteFrameChange(null, node.getComponent(Sprite)?.spriteFrame ?? null);
      this.spriteFrameChange(null, node.getComponent(Label)?.font?.spriteFrame ?? null);
    });
  }

  /** Leaves a frame that nobody took up to the sweep. */
  releaseSpriteFrame(frame: SpriteFrame): void {
    if (frame.id) this.countFrame(frame, 0, 0);
  }

  spriteFrameDestroy(sprite: Sprite): void {
    this.giveBackFirstFrame(sprite);
    this.spriteFrameChange(sprite.spriteFrame, null);
  }

  bmFontDestroy(label: Label): void {
    this.giveBackFirstFrame(label);
    this.bmFontChange(label.font, null, label);
  }

  destroyComponent(component: Sprite | Label): void {
    if (component instanceof Sprite) this.spriteFrameDestroy(component);
    else this.bmFontDestroy(component);
  }

  /** Counts the root of a prefab's instance; `destroyNode` gives the use back. */
  useNode({ prefabInfo }: Node): void {
    if (prefabInfo) this.useRes(pathOfAsset(prefabInfo.assetId), 'prefab');
  }

  destroyNode({ prefabInfo }: Node): void {
    if (prefabInfo) this.releaseRes(pathOfAsset(prefabInfo.assetId), 'prefab');
  }

  /** Counts the data that a skeleton came with; `destroySpineData` gives that back, whatever it shows by then. */
  useSpineData(skeleton: Skeleton): void {
    const data = skeleton.skeletonData;
    if (!data) return;
    this.countedSkeletons.set(skeleton, data.path);
    this.useRes(data.path, 'skeleton', data);
  }

  destroySpineData(skeleton: Skeleton): void {
    this.releaseRes(this.countedSkeletons.get(skeleton) ?? '', 'skeleton');
  }

  private countFrame(frame: SpriteFrame, use: number, useP: number): void {
    const textureId = frame.texture.id;
    this.setSFUseCount(frame.id, use, useP, textureId);
    this.setSFUseCount(textureId, use, useP);
    this.setTuuid2auuid(textureId, frame);
  }

  private giveBackFirstFrame(holder: Sprite | Label): void {
    const key = holder.Ouuid ?? '';
    const count = this.sfUseCount.get(key);
    if (!count) return;
    this.setSFUseCount(key, 0, -1, count._uuid);
    this.setSFUseCount(count._uuid, 0, -1);
  }
}
