import type { Texture } from '../assets/Texture';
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
/** With fewer left, a layer is drawn anew when no other is. */
const FEW_CELLS = 2;

/** A part of the node's space. */
interface Area {
  left: number;
  right: number;
  bottom: number;
  top: number;
}

/** What a tile id stands for, mirrored or not. */
interface Look {
  texture: Texture;
  from: Rect;
  /** Counted from the centre of its cell. */
  box: Rect;
}

/** One layer of a tiled map. Only the cells near the screen are drawn, so a map may be of any size. */
export class TiledLayer extends Graphic {
  private asset!: TiledMapAsset;
  private layer: LayerInfo | null = null;
  private drawn: Area | null = null;
  private readonly looks = new Map<number, Look | null>();
  /** The frame in which a layer of any map was last drawn because of a drag. */
  private static lastTurn = -1;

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
    const { tiles, width } = this.info;
    // Whole areas are told anew, of which hardly a cell has changed.
    if (tiles[column + row * width] === gid) return;
    tiles[column + row * width] = gid;
    this.node.repaint();
  }

  /** The centre of a cell, from the layer's bottom-left corner. */
  getPositionAt(column: number, row: number): Vec2 {
    return this.asset.centreOf(column, row);
  }

  /** Layers that run short take turns, so that a drag never waits for all of them at once. */
  override lateUpdate(): void {
    if (!this.layer || !this.drawn) return;
    const seen = this.partOnScreen();
    const isBare = !this.covers(seen, 0);
    if (!isBare && (TiledLayer.lastTurn === stage.frame || this.covers(seen, FEW_CELLS))) return;
    TiledLayer.lastTurn = stage.frame;
    this.node.repaint();
  }

  paint(): readonly Patch[] {
    if (!this.layer) return NO_PATCHES;
    const { tiles, width, height } = this.layer;
    const seen = this.partOnScreen();
    const [spareX, spareY] = this.lengthOf(SPARE_CELLS);
    const area = {
      left: seen.left - spareX,
      right: seen.right + spareX,
      bottom: seen.bottom - spareY,
      top: seen.top + spareY,
    };
    this.drawn = area;
    const { left, right, top, bottom } = this.cellsOf(area);
    const meshes: MeshPatch[] = [];
    const origin = this.node.localRect;
    for (let row = Math.max(0, top); row <= Math.min(bottom, height - 1); row++) {
      for (let column = Math.max(0, left); column <= Math.min(right, width - 1); column++) {
        const look = this.lookOf(tiles[column + row * width]);
        if (!look) continue;
        const centre = this.asset.centreOf(column, row);
        const x = origin.x + centre.x + look.box.x;
        const y = origin.y + centre.y + look.box.y;
        const { width: across, height: up } = look.box;
        // The cells of a diamond that reach the screen's corners reach far beyond its sides.
        if (x > area.right || x + across < area.left || y > area.top || y + up < area.bottom) continue;
        meshFor(meshes, look.texture).quad(look.from, { x, y, width: across, height: up });
      }
    }
    return meshes;
  }

  private contains(column: number, row: number): boolean {
    return column >= 0 && row >= 0 && column < this.info.width && row < this.info.height;
  }

  /** Whether so many cells beyond the area are drawn as well. */
  private covers({ left, right, bottom, top }: Area, spareCells: number): boolean {
    const { drawn } = this;
    const [x, y] = this.lengthOf(spareCells);
    return (
      drawn !== null &&
      left - x >= drawn.left &&
      right + x <= drawn.right &&
      bottom - y >= drawn.bottom &&
      top + y <= drawn.top
    );
  }

  private lengthOf(cells: number): [across: number, up: number] {
    const { tileWidth, tileHeight } = this.asset.info;
    return [cells * tileWidth, cells * tileHeight];
  }

  private partOnScreen(): Area {
    const { width, height } = stage.size;
    const area = { left: Infinity, right: -Infinity, bottom: Infinity, top: -Infinity };
    for (let corner = 0; corner < 4; corner++) {
      const { x, y } = this.node.toLocal({ x: corner & 1 ? width : 0, y: corner & 2 ? height : 0 });
      area.left = Math.min(area.left, x);
      area.right = Math.max(area.right, x);
      area.bottom = Math.min(area.bottom, y);
      area.top = Math.max(area.top, y);
    }
    return area;
  }

  /** The columns and rows, both ends included, whose tiles may be seen in the area. */
  private cellsOf({ left, right, bottom, top }: Area): Area {
    const { tilesets, tileWidth, tileHeight } = this.asset.info;
    // A tall tile is seen long before its cell is.
    const reach = Math.ceil(
      Math.max(1, ...tilesets.flatMap((set) => [set.tileWidth / tileWidth, set.tileHeight / tileHeight])),
    );
    const origin = this.node.localRect;
    const cells = [left, right].flatMap((x) =>
      [bottom, top].map((y) => this.asset.cellAt({ x: x - origin.x, y: y - origin.y })),
    );
    const columns = cells.map((cell) => cell.x);
    const rows = cells.map((cell) => cell.y);
    return {
      left: Math.min(...columns) - reach,
      right: Math.max(...columns) + reach,
      top: Math.min(...rows) - reach,
      bottom: Math.max(...rows) + reach,
    };
  }

  private lookOf(tile: number): Look | null {
    let look = this.looks.get(tile);
    if (look === undefined) {
      look = this.findLook(tile);
      this.looks.set(tile, look);
    }
    return look;
  }

  private findLook(tile: number): Look | null {
    const { info, textures } = this.asset;
    const gid = tile & GID_MASK;
    const index = gid === 0 ? -1 : info.tilesets.findLastIndex((set) => set.firstGid <= gid);
    if (index < 0) return null;
    const { firstGid, columns, margin, spacing, tileWidth: width, tileHeight: height, offset } = info.tilesets[index];
    const texture = textures[index];
    const { scale } = texture;
    const from: Rect = {
      x: (margin + ((gid - firstGid) % columns) * (width + spacing)) * scale,
      y: (margin + Math.floor((gid - firstGid) / columns) * (height + spacing)) * scale,
      width: width * scale,
      height: height * scale,
    };
    if (tile & MIRRORED_X) {
      from.x = from.x + from.width;
      from.width = -from.width;
    }
    if (tile & MIRRORED_Y) {
      from.y = from.y + from.height;
      from.height = -from.height;
    }
    const box = { x: offset.x - info.tileWidth / 2, y: -offset.y - info.tileHeight / 2, width, height };
    return { texture, from, box };
  }
}

/** A change of picture begins a new mesh: tall tiles must overlap in the order of their cells. */
function meshFor(meshes: MeshPatch[], texture: Texture): MeshPatch {
  const last = meshes.at(-1);
  if (last?.texture === texture) return last;
  const mesh = new MeshPatch(texture, { x: 0, y: 0, width: texture.width, height: texture.height });
  meshes.push(mesh);
  return mesh;
}
