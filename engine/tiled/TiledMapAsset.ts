import { Asset } from '../assets/Asset';
import type { Texture } from '../assets/Texture';
import type { Size, Vec2 } from '../core/geometry';
import type { MapInfo, TiledObject } from './parseTmx';

/** A tiled map's file with its pictures. Map space is pixels from the map's bottom-left corner, y up. */
export class TiledMapAsset extends Asset {
  /** @param textures in the order of the tilesets */
  constructor(
    readonly info: MapInfo,
    readonly textures: readonly Texture[],
  ) {
    super();
  }

  get pixelSize(): Size {
    const { orientation, width, height, tileWidth, tileHeight } = this.info;
    const diagonal = (width + height) / 2;
    return orientation === 'isometric'
      ? { width: diagonal * tileWidth, height: diagonal * tileHeight }
      : { width: width * tileWidth, height: height * tileHeight };
  }

  /** The centre of a cell in map space. Fractions of cells are fine. */
  centreOf(column: number, row: number): Vec2 {
    const { orientation, height, tileWidth, tileHeight } = this.info;
    const top = this.pixelSize.height;
    return orientation === 'isometric'
      ? { x: ((column - row + height) * tileWidth) / 2, y: top - ((column + row + 1) * tileHeight) / 2 }
      : { x: (column + 0.5) * tileWidth, y: top - (row + 0.5) * tileHeight };
  }

  /** The column (x) and row (y) under a point of map space; they may lie outside the map. */
  cellAt(point: Vec2): Vec2 {
    const { orientation, height, tileWidth, tileHeight } = this.info;
    const across = point.x / tileWidth;
    const down = (this.pixelSize.height - point.y) / tileHeight;
    return orientation === 'isometric'
      ? { x: Math.floor(down + across - height / 2), y: Math.floor(down - across + height / 2) }
      : { x: Math.floor(across), y: Math.floor(down) };
  }

  /** The point of map space at which an object is anchored. */
  positionOf({ x, y }: TiledObject): Vec2 {
    const { orientation, tileWidth, tileHeight } = this.info;
    // An isometric file counts both axes in tile heights.
    return this.centreOf(x / (orientation === 'isometric' ? tileHeight : tileWidth) - 0.5, y / tileHeight - 0.5);
  }
}
