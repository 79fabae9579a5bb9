/** The 2D layer. `README.md` beside this file says how its pieces work together. */
import { Graphics } from './graphics/Graphics';
import { Mask } from './graphics/Mask';
import { Sprite } from './graphics/Sprite';
import { Animation } from './motion/Animation';
import { Canvas } from './scene/Canvas';
import { registerComponents } from './scene/registry';
import { Skeleton } from './skeleton/Skeleton';
import { Label } from './text/Label';
import { LabelOutline } from './text/LabelOutline';
import { LabelUnderline } from './text/LabelUnderline';
import { RichText } from './text/RichText';
import { TiledLayer } from './tiled/TiledLayer';
import { TiledMap } from './tiled/TiledMap';
import { BlockTouches } from './ui/BlockTouches';
import { Button } from './ui/Button';
import { EditBox } from './ui/EditBox';
import { Layout } from './ui/Layout';
import { PageView } from './ui/PageView';
import { Pin } from './ui/Pin';
import { ProgressBar } from './ui/ProgressBar';
import { ScrollView } from './ui/ScrollView';
import { Slider } from './ui/Slider';
import { Toggle } from './ui/Toggle';
import { ToggleContainer } from './ui/ToggleContainer';

export { Asset } from './assets/Asset';
export type { AssetSource } from './assets/AssetSource';
export { type AssetKind, type AssetKinds, MissingAssetError } from './assets/assetKinds';
export { BitmapFont } from './assets/BitmapFont';
export { JsonAsset, TextAsset } from './assets/DataAssets';
export { assetId, type BitmapFontData, pathOfAsset } from './assets/formats';
export { loader } from './assets/Loader';
export { Prefab } from './assets/Prefab';
export { RenderTexture } from './assets/RenderTexture';
export { SpriteAtlas } from './assets/SpriteAtlas';
export { SpriteFrame } from './assets/SpriteFrame';
export { Texture, type TextureSource } from './assets/Texture';
export { webSource } from './assets/webSource';
export { AudioClip } from './audio/AudioClip';
export { audio } from './audio/audio';
export { Color, type ColorLike } from './core/Color';
export { census } from './core/census';
export { Emitter } from './core/Emitter';
export * from './core/geometry';
export { guarded, reportError } from './core/guard';
export { isGone, isValid } from './core/Mortal';
export { Graphic } from './graphics/Graphic';
export { MeshPatch, type Patch } from './graphics/patches';
export { type EngineHooks, hooks } from './hooks';
export type { DragHandler } from './input/DragHandler';
export { TouchEvent } from './input/TouchEvent';
export { centreOf, touches } from './input/Touches';
export type { Action, RunningAction } from './motion/ActionList';
export type { AnimationState } from './motion/Animation';
export { AnimationClip, type ClipEvent, type WrapMode } from './motion/AnimationClip';
export * as act from './motion/act';
export { type Ease, type EaseName, eases, powerIn, powerOut } from './motion/ease';
export { EventHandler } from './prefab/EventHandler';
export type { PrefabData } from './prefab/format';
export { instantiate } from './prefab/instantiate';
export type { Screen } from './render/Screen';
export { Component, type ComponentClass, type ComponentType } from './scene/Component';
export type { NodeEvents, TouchType } from './scene/events';
export { Node } from './scene/Node';
export { NodePool } from './scene/NodePool';
export { componentClass, componentName, registerComponents } from './scene/registry';
export { DESIGN_SIZE, stage } from './scene/Stage';
export { SkeletonData, type SkeletonJson } from './skeleton/SkeletonData';
export { destroyTextFrame, drawText } from './text/drawText';
export type { Overflow, VerticalAlign } from './text/Label';
export type { HorizontalAlign } from './text/layoutText';
export { escapeRichText, parseRichText } from './text/spans';
export { TEXT_IMAGE_NODE, TextGraphic } from './text/TextGraphic';
export { typefaces } from './text/typefaces';
export type { LayerInfo, TiledObject } from './tiled/parseTmx';
export { TiledMapAsset } from './tiled/TiledMapAsset';
/**
 * These classes are imported at the top and exported here, instead of with `export ... from`,
 * because that form creates no local name and the registration below needs one. A new component
 * therefore belongs in three places: the import, this list and the call below. Left out here, it
 * is registered but cannot be imported from this module; left out below, it can be imported but is
 * not registered by this call. The shorthand properties make each key equal to the imported name,
 * so renaming a class here also changes the key it is registered under. Importing any value from
 * this module runs the registration.
 */
export {
  Animation,
  BlockTouches,
  Button,
  Canvas,
  EditBox,
  Graphics,
  Label,
  LabelOutline,
  LabelUnderline,
  Layout,
  Mask,
  PageView,
  Pin,
  ProgressBar,
  RichText,
  ScrollView,
  Skeleton,
  Slider,
  Sprite,
  TiledLayer,
  TiledMap,
  Toggle,
  ToggleContainer,
};

// Prefabs name the layer's components as they name the game's.
registerComponents({
  Animation,
  BlockTouches,
  Button,
  Canvas,
  EditBox,
  Graphics,
  Label,
  LabelOutline,
  LabelUnderline,
  Layout,
  Mask,
  PageView,
  Pin,
  ProgressBar,
  RichText,
  ScrollView,
  Skeleton,
  Slider,
  Sprite,
  TiledLayer,
  TiledMap,
  Toggle,
  ToggleContainer,
});
