import { type Component, type Label, type Node, type Sprite, type SpriteFrame, stage } from '#engine';
import { getPixelFormat } from '#m/uts/device';
import { lasting } from '#m/uts/single';
import { steadyMs } from '#m/uts/steadyClock';
import { Tool } from '#m/uts/Tool';
import { DynamicAtlas } from './atlas/DynamicAtlas';
import { LabelImages } from './LabelImages';
import { showTextureOverlay } from './textureOverlay';

declare module '#engine/graphics/Sprite' {
  interface Sprite {
    /** The key of the area into whose atlases the sprite is packed; "--" for never. */
    DA?: string;
    /** Time and number of its recent requests to be packed. */
    prevT?: number;
    prevC?: number;
  }
}

declare module '#engine/assets/SpriteFrame' {
  interface SpriteFrame {
    /** On a packed copy, the name of its atlas. */
    DA?: string;
  }
}

declare module '#engine/scene/Node' {
  interface Node {
    /** The `DAN` on this node. */
    atlasArea?: Component & { key: string };
  }
}

/** Width and height of an area's atlases; `m` above 0 makes them a ring of that many. */
export interface AreaSettings {
  w: number;
  h: number;
  l: number;
  a: number;
  m: number;
}

export const NEVER_PACK = '--';
const NO_AREA = '?';
const USUAL: AreaSettings = { w: 1024, h: 1024, l: 0, a: 0, m: 0 };
const USUAL_KEYS = [
  'windowFrame',
  'TabEqp',
  'SkillP',
  'DeSkin',
  'UpDegr',
  'VipMn',
  'RepNode',
  'SHall',
  'RealmU',
  'RlmRwd',
];
/** A sprite that asks more often than this in quick succession is an animation or a counter. */
const MOST_REPEATS = 2;
const QUICK_MS = 3000;
const PACKS_PER_FRAME = 32;
const OVERLAY_X_DIVISOR = 1.6;

/** Dynamic atlases: copies the small pictures of a marked area into shared textures, and keeps the label pictures. */
export class DAM {
  static I(): DAM {
    return lasting(DAM);
  }

  _enabled = true;
  readonly _DAs = new Map<string, DynamicAtlas>();
  readonly _minFrameSize = 8;
  readonly _maxFrameSize = 250;
  readonly _DASet: Record<string, AreaSettings | undefined> = {
    ...Object.fromEntries(USUAL_KEYS.map((key) => [key, USUAL])),
    LobyUI: { ...USUAL, h: 1600, l: 220, a: 512 },
    Shop: { ...USUAL, h: 512 },
  };
  /** By area key: the index of its current atlas, the names of its further ones, and its live areas. */
  readonly _DAC = new Map<string, number>();
  readonly _atlasesExtend = new Map<string, Set<string>>();
  readonly _cite = new Map<string, { n: number; t: number }>();
  readonly whiteList = ['LobyUI', 'TOPUI', 'BATTLEUI', 'windowSmall', 'ThmGft', 'Qlxr', 'SYMain', 'SYMap', 'test'];
  readonly _waitDo: { s: Sprite; frame: SpriteFrame }[] = [];
  readonly labelImages = new LabelImages();
  readonly textSpriteFrame = this.labelImages.entries;
  _debugNode: Node | null = null;

  get minFrameSize(): number {
    return this._minFrameSize;
  }

  get maxFrameSize(): number {
    return this._maxFrameSize;
  }

  /** Pixels of all atlases. */
  get area(): number {
    return [...this._DAs.values()].reduce((sum, { texture }) => sum + texture.width * texture.height, 0);
  }

  /** Asks for a sprite to be packed. */
  Add(sprite: Sprite): void {
    const frame = sprite.spriteFrame;
    if (!this._enabled || !frame || frame.DA || frame.texture.awaitedBy) return;
    if (!sprite.DA) {
      const key = this.scanKey(sprite.node);
      if (key !== NO_AREA) sprite.DA = key;
    }
    if (!sprite.DA || sprite.DA === NEVER_PACK) return;

    const now = steadyMs();
    const repeats = sprite.prevC ?? 0;
    const isQuick = sprite.prevT !== undefined && now - sprite.prevT < QUICK_MS;
    if (isQuick && repeats > MOST_REPEATS) {
      Tool.I.log(`check atlas:${sprite.node.name},${sprite.DA}`);
      sprite.prevT = sprite.prevC = undefined;
      sprite.DA = NEVER_PACK;
      return;
    }
    sprite.prevC = isQuick ? repeats + 1 : 0;
    sprite.prevT = now;
    this._waitDo.push({ s: sprite, frame });
  }

  /** Called once a frame. */
  update(): void {
    if (!this._enabled) return;
    for (const { s: sprite, frame } of this._waitDo.splice(0, PACKS_PER_FRAME)) {
      const key = sprite.DA ?? '';
      // A sprite keeps its key when it outlives its area, and nothing would free an atlas made for it then.
      if (!sprite.isValid || sprite.spriteFrame !== frame || !this._cite.get(key)?.n) continue;
      const copy = this.insert(key, frame);
      if (!copy) continue;
      // The sprite may have been resized since its frame gave it a size.
      const { width, height } = sprite.node;
      sprite.spriteFrame = copy;
      sprite.node.setContentSize(width, height);
    }
    this.CheckCache();
  }

  /** A copy of the frame in one of the key's atlases; null for a frame that is not to be packed. */
  insert(key: string, frame: SpriteFrame | null): SpriteFrame | null {
    if (!this._enabled || !key || !frame || frame.DA) return null;
    // A device that is short of memory cannot afford a second copy.
    if (getPixelFormat()) return null;
    const { width, height } = frame.rect;
    if (Math.min(width, height) <= this._minFrameSize || Math.max(width, height) > this._maxFrameSize) return null;

    const ring = this._DASet[key]?.m ?? 0;
    let index = ring > 0 ? (this._DAC.get(key) ?? 0) : 0;
    const nameOf = () => (index === 0 ? key : `${key}~${index}`);
    let place = this.getAtlas(nameOf(), key).insert(frame);
    while (!place) {
      index = ring > 0 ? (index + 1) % ring : index + 1;
      if (ring > 0) this._DAs.get(nameOf())?.reset();
      place = this.getAtlas(nameOf(), key).insert(frame);
    }
    this._DAC.set(key, index);
    if (index > 0) this._atlasesExtend.set(key, (this._atlasesExtend.get(key) ?? new Set<string>()).add(nameOf()));

    const copy = frame.copyAt(this.getAtlas(nameOf(), key).texture, place.x, place.y);
    copy.DA = nameOf();
    return copy;
  }

  /** Packs the picture of a label that the engine has drawn itself. */
  insert2(key: string, label: Label): void {
    const copy = this.insert(key, label.renderFrame);
    if (copy) label.renderFrame = copy;
  }

  /** The key of the nearest area marker on or above the node, or "?". */
  scanKey(node: Node): string {
    for (let at: Node | null = node; at; at = at.parent) if (at.atlasArea?.isValid) return at.atlasArea.key;
    return NO_AREA;
  }

  getAtlas(name: string, key: string): DynamicAtlas {
    let atlas = this._DAs.get(name);
    if (!atlas) {
      const { w, h } = this._DASet[key] ?? USUAL;
      // In an atlas too small for the largest frame, the search for room would never end.
      const least = 2 * this._maxFrameSize;
      atlas = new DynamicAtlas(Math.max(w, least), Math.max(h, least));
      this._DAs.set(name, atlas);
    }
    return atlas;
  }

  AddCite(key: string): void {
    if (key) this._cite.set(key, { n: (this._cite.get(key)?.n ?? 0) + 1, t: 0 });
  }

  DelCite(key: string): void {
    const cite = this._cite.get(key);
    if (cite && cite.n > 0 && --cite.n === 0) cite.t = steadyMs();
  }

  /** For a holder whose marked children have all gone: gives the key back whatever they had counted. */
  releaseCite(key: string): void {
    if (key) this._cite.set(key, { n: 0, t: steadyMs() });
  }

  /** Destroys the atlases of the keys that no area uses. */
  CheckCache(): void {
    for (const [key, { n, t }] of this._cite) {
      if (n > 0 || t > steadyMs()) continue;
      for (const name of [key, ...(this._atlasesExtend.get(key) ?? [])]) this.delDA(name);
      this._atlasesExtend.delete(key);
      this._DAC.delete(key);
      this._cite.delete(key);
    }
  }

  delDA(name: string): void {
    this._DAs.get(name)?.destroy();
    this._DAs.delete(name);
  }

  /** One holder less for a label picture. */
  labelImgDef(cacheKey: string): void {
    this.labelImages.giveBack(cacheKey);
  }

  /** For developers: shows all atlases, or takes that view away. */
  showDebug(): void {
    console.log(this._DAs);
    if (this._debugNode?.isValid) {
      this._debugNode.destroy();
      this._debugNode = null;
      return;
    }
    this._debugNode = showTextureOverlay(
      [...this._DAs].map(([name, atlas]) => [`[${name}]`, atlas.texture]),
      stage.size.width / OVERLAY_X_DIVISOR,
    );
  }
}
