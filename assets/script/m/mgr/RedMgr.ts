import { RenderTexture, type Sprite, type SpriteFrame, type Vec2 } from '#engine';
import { Shelves } from './atlas/Shelves';

export interface PackedPlace extends Vec2 {
  texture: RenderTexture;
}

/** A second packer: draws whole textures into one render texture for each root key. */
export class RedMgr {
  private static instance: RedMgr | undefined;

  static get I(): RedMgr {
    RedMgr.instance ??= new RedMgr();
    return RedMgr.instance;
  }

  static set I(instance: RedMgr) {
    RedMgr.instance = instance;
  }

  space = 2;
  renderWidth = 1024;
  renderHeight = 1024;
  readonly prefab2Render = new Map<string, { shelves: Shelves; texture: RenderTexture }>();
  /** By texture id, where that texture was drawn. */
  readonly _innerTextureInfos = new Map<string, PackedPlace>();
  readonly _innerSpriteFrames: SpriteFrame[] = [];

  /** Where the frame's picture now lies; null when its texture finds no room. */
  insertSpriteFrame(rootKey: string, frame: SpriteFrame): PackedPlace | null {
    const whole = this._innerTextureInfos.get(frame.texture.id) ?? this.draw(rootKey, frame);
    if (!whole) return null;
    this._innerSpriteFrames.push(frame);
    return { x: whole.x + frame.rect.x, y: whole.y + frame.rect.y, texture: whole.texture };
  }

  /** Has the sprite show the frame from the texture of its `root`. */
  packToDynamicAtlas(sprite: Sprite & { root?: string }, frame: SpriteFrame): void {
    const place = this.insertSpriteFrame(sprite.root ?? '', frame);
    if (place) sprite.spriteFrame = frame.copyAt(place.texture, place.x, place.y);
  }

  private draw(rootKey: string, { texture }: SpriteFrame): PackedPlace | null {
    const record = this.prefab2Render.get(rootKey) ?? {
      shelves: new Shelves(this.renderWidth, this.renderHeight, this.space),
      texture: new RenderTexture(this.renderWidth, this.renderHeight),
    };
    this.prefab2Render.set(rootKey, record);
    const at = record.shelves.place(texture);
    if (!at) return null;
    record.texture.drawTextureAt(texture, at.x, at.y);
    const place = { ...at, texture: record.texture };
    // Textures made at run time have no id to tell them apart.
    if (texture.id) this._innerTextureInfos.set(texture.id, place);
    return place;
  }
}
