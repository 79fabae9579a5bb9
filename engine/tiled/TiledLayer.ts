import type { Rect, Size, Vec2 } from '../core/geometry';
import { Graphic } from '../graphics/Graphic';
import { MeshPatch, NO_PATCHES, type Patch } from '../graphics/patches';
import { stage } from '../scene/Stage';
import { GID_MASK, type LayerInfo } from './parseTmx';
import type { TiledMapAsset } from './TiledMapAsset';

const MIRRORED_X = 0x80000000;
const MIRRORED_Y = 0x40000000;
/** Cells drawn beyond the screen on each side, so that a drag rebuilds the mesh only now and then. */
const SPARE_CELLS = 4;

/** Columns and rows, both ends included. */
interface CellRange {
  left: number;
  right: number;
  top: number;
  bottom: number;
}

/** One layer of a tiled map. Only the cells near the screen are drawn, so a map may be of any size. */
export class TiledLayer extends Graphic {
  private asset!: TiledMapAsset;
  private layer: LayerInfo | null = null;
  private drawn: CellRange | null = null;

  /** The layer gets tiles of its own: changing them changes neither the asset nor another layer. */
  init(asset: TiledMapAsset, info: LayerInfo): void {
    this.asset = asset;
    this.layer = { ...info, tiles: info.tiles.slice() };
    const { width, height } = asset.pixelSize;
    this.node.setContentSize(width, height);
    this.node.setPosition(info.offset.x, -info.offset.y);
    this.node.repaint();
  }

  get info(): LayerInfo {
    if (!this.layer) throw new Error(`"${this.node.path}" has no tiles yet`);
    return this.layer;
  }

  getLayerName(): string {
    return this.info.name;
  }

  /** In cells. */
  getLayerSize(): Size {
    return { width: this.info.width, height: this.info.height };
  }

  /** 0 for an empty cell, and outside the layer. */
  getTileGIDAt(column: number, row: number): number {
    return this.contains(column, row) ? this.info.tiles[column + row * this.info.width] & GID_MASK : 0;
  }

  setTileGIDAt(gid: number, column: number, row: number): void {
    if (!this.contains(column, row)) return;
    this.info.tiles[column + row * this.info.width] = gid;
    this.node.repaint();
  }

  /** The centre of a cell, from the layer's bottom-left corner. */
  getPositionAt(column: number, row: number): Vec2 {
    return this.asset.centreOf(column, row);
  }

  override lateUpdate(): void {
    if (!this.layer || !this.drawn) return;
    const seen = this.cellsOnScreen(0);
    const { left, right, top, bottom } = this.drawn;
    if (seen.left < left || seen.right > right || seen.top < top || seen.bottom > bottom) this.node.repaint();
  }

  paint(): readonly Patch[] {
    if (!this.layer) return NO_PATCHES;
    const { tiles, width, height } = this.layer;
    this.drawn = this.cellsOnScreen(SPARE_CELLS);
    const { left, right, top, bottom } = this.drawn;
    const meshes: MeshPatch[] = [];
    const origin = this.node.localRect;
    for (let row = Math.max(0, top); row <= Math.min(bottom, height - 1); row++) {
      for (let column = Math.max(0, left); column <= Math.min(right, width - 1); column++) {
        const tile = tiles[column + row * width];
        if (tile) this.addTile(meshes, tile, this.asset.centreOf(column, row), origin);
      }
    }
    return meshes;
  }

  private contains(column: number, row: number): boolean {
    return column >= 0 && row >= 0 && column < this.info.width && row < this.info.height;
  }

  private cellsOnScreen(spare: number): CellRange {
    const { tilesets, tileWidth, tileHeight } = this.asset.info;
    // A tall tile is seen long before its cell is.
    const tallest = Math.max(1, ...tilesets.flatMap((set) => [set.tileWidth / tileWidth, set.tileHeight / tileHeight]));
    const reach = Math.ceil(tallest) + spare;
    const origin = this.node.localRect;
    const corners = [0, stage.size.width].flatMap((x) =>
      [0, stage.size.height].map((y) => this.node.toLocal({ x, y })),
    );
    const cells = corners.map(({ x, y }) => this.asset.cellAt({ x: x - origin.x, y: y - origin.y }));
    const columns = cells.map((cell) => cell.x);
    const rows = cells.map((cell) => cell.y);
    return {
      left: Math.min(...columns) - reach,
      right: Math.max(...columns) + reach,
      top: Math.min(...rows) - reach,
      bottom: Math.max(...rows) + reach,
    };
  }

  /** A change of picture begins a new mesh: tall tiles must overlap in the order of their cells. */
  private addTile(meshes: MeshPatch[], tile: number, centre: Vec2, origin: Vec2): void {
    const { info, textures } = this.asset;
    const gid = tile & GID_MASK;
    const index = info.tilesets.findLastIndex((set) => set.firstGid <= gid);
    if (index < 0) return;
    const { firstGid, columns, margin, spacing, tileWidth: width, tileHeight: height, offset } = info.tilesets[index];
    const texture = textures[index];
    if (meshes.at(-1)?.texture !== texture) {
      meshes.push(new MeshPatch(texture, { x: 0, y: 0, width: texture.width, height: texture.height }));
    }
    const { scale } = texture;
    const from: Rect = {
      x: (margin + ((gid - firstGid) % columns) * (width + spacing)) * scale,
      y: (margin + Math.floor((gid - firstGid) / columns) * (height + spacing)) * scale,
      width: width * scale,
      height: height * scale,
    };
    if (tile & MIRRORED_X) Object.assign(from, { x: from.x + from.width, width: -from.width });
    if (tile & MIRRORED_Y) Object.assign(from, { y: from.y + from.height, height: -from.height });
    const x = origin.x + centre.x - info.tileWidth / 2 + offset.x;
    const y = origin.y + centre.y - info.tileHeight / 2 - offset.y;
    meshes.at(-1)!.quad(from, { x, y, width, height });
  }
}
