import type { BitmapFont } from './assets/BitmapFont';
import type { Prefab } from './assets/Prefab';
import type { SpriteFrame } from './assets/SpriteFrame';
import type { Texture, TextureSource } from './assets/Texture';
import type { Sprite } from './graphics/Sprite';
import type { Component } from './scene/Component';
import type { Node } from './scene/Node';
import type { Label } from './text/Label';
import type { RichText } from './text/RichText';

/** Page functions of fixed names. The layer calls each one that is there, and works without any of them. */
export interface EngineHooks {
  /** True: the client draws this label as an image and gets `labelString`; the layer draws nothing. */
  labelStringCheck?(label: Label): boolean;
  labelString?(label: Label): void;
  richTextStringCheck?(richText: RichText): boolean;
  richTextString?(richText: RichText, value: string): void;
  /** After every `instantiate`, before the caller gets the copy. The change hooks stay silent while it is built. */
  extInstantiate?(source: Prefab | Node, copy: Node): void;
  /** For every destroyed node and component, also those never shown. They still hold what they held. */
  extDestroyImmediate?(object: Node | Component): void;
  extSpriteframeChanged?(old: SpriteFrame | null, next: SpriteFrame | null, sprite: Sprite): void;
  extFontChanged?(old: BitmapFont | null, next: BitmapFont | null, label: Label): void;
  /** When a sprite is first drawn with a new picture. */
  SURD?(component: Component): void;
  /** Fills a new texture from a canvas or a decoded image, with `texture.fill`. */
  extTexture2D?(source: TextureSource, texture: Texture): void;
  /** Around event handlers: runs `work` on the context with one list of the values. */
  extTry?<Context>(work: (this: Context, values: unknown[]) => void, context: Context, ...values: unknown[]): void;
  extDeserializeObject?(object: unknown, data: unknown): void;
}

export const hooks = globalThis as EngineHooks;

let building = 0;

/** True while a prefab's template or a copy is put together: setters then leave the hooks alone. */
export function isBuilding(): boolean {
  return building > 0;
}

export function whileBuilding<T>(work: () => T): T {
  building++;
  try {
    return work();
  } finally {
    building--;
  }
}
