/*
 * Turns the text of a TMX map into plain data, without loading pictures or creating nodes. The
 * root's orientation is checked first, then tilesets, layers and object groups are read from its
 * direct children, in the order of the file. Two small helpers do all access to the XML: one picks
 * child elements by name, the other reads a numeric attribute and takes a missing one for 0. Tile
 * ids in layers keep their mirror bits, while those of objects lose them.
 */
import { parseXml, XmlElement } from '@rgrove/parse-xml';

export interface TilesetInfo {
  name: string;
  /**
   * Subtracted from a tile's id it gives the place in the picture: id 6 in a set that starts at 5
   * is tile 1, the second.
   */
  firstGid: number;
  /** File name of the picture, as written in the map. */
  image: string;
  tileWidth: number;
  tileHeight: number;
  columns: number;
  margin: number;
  spacing: number;
  /** Added to the place of every tile; y down. */
  offset: { x: number; y: number };
}

export interface LayerInfo {
  name: string;
  width: number;
  height: number;
  /** Row by row; 0 is an empty cell. */
  tiles: Uint32Array;
  /** y down. */
  offset: { x: number; y: number };
  visible: boolean;
  properties: Record<string, string>;
}

/** Measures are as the file has them: y down, and along the tile axes on an isometric map. */
export interface TiledObject {
  name: string;
  /**
   * Without the mirror bits; 0 for an object that has no tile.
   */
  gid: number;
  x: number;
  y: number;
  width: number;
  height: number;
  properties: Record<string, string>;
}

export interface MapInfo {
  orientation: 'orthogonal' | 'isometric';
  width: number;
  height: number;
  tileWidth: number;
  tileHeight: number;
  /** In ascending order of `firstGid`. */
  tilesets: TilesetInfo[];
  /**
   * From back to front, since the map component adds its child nodes in this order.
   */
  layers: LayerInfo[];
  objectGroups: { name: string; objects: TiledObject[] }[];
}

/** The top four bits of a tile id say how the tile is mirrored. */
export const GID_MASK = 0x0fffffff;

/** Reads a TMX map with embedded tilesets and CSV or plain base64 layers. Anything else throws, saying what it is. */
export function parseTmx(text: string): MapInfo {
  const map = parseXml(text).root;
  const orientation = map?.attributes.orientation;
  if (!map || (orientation !== 'orthogonal' && orientation !== 'isometric')) {
    throw new Error(`a tiled map cannot be ${orientation}`);
  }
  return {
    orientation,
    width: number(map, 'width'),
    height: number(map, 'height'),
    tileWidth: number(map, 'tilewidth'),
    tileHeight: number(map, 'tileheight'),
    tilesets: children(map, 'tileset').map(readTileset),
    layers: children(map, 'layer').map(readLayer),
    objectGroups: children(map, 'objectgroup').map((group) => ({
      name: group.attributes.name ?? '',
      objects: children(group, 'object').map(readObject),
    })),
  };
}

function readTileset(tileset: XmlElement): TilesetInfo {
  // A tileset kept in a file of its own has only a `source` here, which then names it in the error
  // below.
  const name = tileset.attributes.name ?? tileset.attributes.source ?? '';
  const [image] = children(tileset, 'image');
  if (!image) throw new Error(`tileset "${name}" must be embedded and have one picture`);
  const [offset] = children(tileset, 'tileoffset');
  const tileWidth = number(tileset, 'tilewidth');
  const margin = number(tileset, 'margin');
  const spacing = number(tileset, 'spacing');
  // n tiles take n widths, n - 1 gaps and two margins, so one gap is added before dividing. A
  // picture 66 wide with margin 1, spacing 2 and tiles of 20 gives (66 - 2 + 2) / 22 = 3. It
  // serves only when the file gives no column count or 0.
  const fitting = Math.floor((number(image, 'width') - 2 * margin + spacing) / (tileWidth + spacing));
  return {
    name,
    firstGid: number(tileset, 'firstgid'),
    image: image.attributes.source ?? '',
    tileWidth,
    tileHeight: number(tileset, 'tileheight'),
    columns: number(tileset, 'columns') || Math.max(1, fitting),
    margin,
    spacing,
    offset: { x: number(offset, 'x'), y: number(offset, 'y') },
  };
}

function readLayer(layer: XmlElement): LayerInfo {
  const name = layer.attributes.name ?? '';
  const width = number(layer, 'width');
  const height = number(layer, 'height');
  const tiles = readTiles(children(layer, 'data')[0]);
  // A missing `data` element and an unreadable encoding arrive here as undefined and fail the same
  // comparison as a wrong count.
  if (tiles?.length !== width * height) {
    throw new Error(`layer "${name}" must hold ${width} x ${height} tiles as CSV or uncompressed base64`);
  }
  const offset = { x: number(layer, 'offsetx'), y: number(layer, 'offsety') };
  // Without the attribute a layer is visible.
  const visible = layer.attributes.visible !== '0';
  return { name, width, height, tiles, offset, visible, properties: readProperties(layer) };
}

function readTiles(data: XmlElement | undefined): Uint32Array | undefined {
  // Unsigned 32 bits leave room for the mirror bits at the top.
  if (data?.attributes.encoding === 'csv') return Uint32Array.from(data.text.match(/\d+/g) ?? [], Number);
  if (data?.attributes.encoding !== 'base64' || data.attributes.compression) return undefined;
  // `atob` gives one character per byte, and the shared buffer is then read four bytes to an id:
  // 44, 1, 0, 0 is 44 + 256 = 300 in little-endian order.
  return new Uint32Array(Uint8Array.from(atob(data.text.trim()), (byte) => byte.charCodeAt(0)).buffer);
}

function readObject(object: XmlElement): TiledObject {
  return {
    name: object.attributes.name ?? '',
    gid: number(object, 'gid') & GID_MASK,
    x: number(object, 'x'),
    y: number(object, 'y'),
    width: number(object, 'width'),
    height: number(object, 'height'),
    properties: readProperties(object),
  };
}

function readProperties(owner: XmlElement): Record<string, string> {
  const properties = children(owner, 'properties').flatMap((list) => children(list, 'property'));
  // Values stay text whatever type the file declares, and of two properties with the same name the
  // last wins.
  return Object.fromEntries(properties.map(({ attributes }) => [attributes.name, attributes.value ?? '']));
}

function children(parent: XmlElement, name: string): XmlElement[] {
  // The class check drops the white space between tags, which the parser keeps as text nodes.
  return parent.children.filter((child): child is XmlElement => child instanceof XmlElement && child.name === name);
}

/**
 * Accepts a missing element too, so a tileset without `tileoffset` gets the offset 0, 0.
 */
function number(element: XmlElement | undefined, name: string): number {
  return Number(element?.attributes[name] ?? 0);
}
