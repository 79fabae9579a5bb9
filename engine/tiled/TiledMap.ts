import type { Size } from '../core/geometry';
import { Component } from '../scene/Component';
import { Node } from '../scene/Node';
import type { LayerInfo, TiledObject } from './parseTmx';
import { TiledLayer } from './TiledLayer';
import type { TiledMapAsset } from './TiledMapAsset';

/** Shows a tiled map: its node takes the map's size and gets one child for each layer, centred on its anchor point. */
export class TiledMap extends Component {
  static override readonly settings: readonly string[] = ['tmxAsset'];

  private asset: TiledMapAsset | null = null;
  private layers: TiledLayer[] = [];

  get tmxAsset(): TiledMapAsset | null {
    return this.asset;
  }

  /** Nothing of the last map's layers survives. */
  set tmxAsset(asset: TiledMapAsset | null) {
    this.removeLayers();
    this.asset = asset;
    if (!asset) return;
    this.node.setContentSize(asset.pixelSize.width, asset.pixelSize.height);
    for (const layer of asset.info.layers) this.addLayer(layer);
  }

  /** In cells. */
  getMapSize(): Size {
    return { width: this.asset?.info.width ?? 0, height: this.asset?.info.height ?? 0 };
  }

  getTileSize(): Size {
    return { width: this.asset?.info.tileWidth ?? 0, height: this.asset?.info.tileHeight ?? 0 };
  }

  /** From back to front. */
  getLayers(): readonly TiledLayer[] {
    return this.layers;
  }

  getLayer(name: string): TiledLayer | null {
    return this.layers.find((layer) => layer.getLayerName() === name) ?? null;
  }

  /** The objects of a group; see `positionOf` of the asset for where they stand. */
  getObjectGroup(name: string): readonly TiledObject[] {
    return this.asset?.info.objectGroups.find((group) => group.name === name)?.objects ?? [];
  }

  /** A further layer in front, such as a copy: `addLayer({ ...layer.info, name: 'camp2' })`. */
  addLayer(info: LayerInfo): TiledLayer {
    if (!this.asset) throw new Error(`"${this.node.path}" has no map yet`);
    const node = new Node(info.name);
    node.transient = true;
    node.active = info.visible;
    const layer = node.addComponent(TiledLayer);
    layer.init(this.asset, info);
    this.layers = [...this.layers, layer];
    this.node.addChild(node);
    return layer;
  }

  override destroy(): void {
    this.removeLayers();
    super.destroy();
  }

  private removeLayers(): void {
    for (const layer of this.layers) layer.node.destroy();
    this.layers = [];
  }
}
