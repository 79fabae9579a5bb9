/**
 * The files that the workshop stores, the build packs and the loader reads.
 *
 * A resource path has no dot and no leading slash ("i/com/kit/frame-card"). Its files lie under `assets/res`:
 *
 * | kind      | files                                                                      |
 * |-----------|----------------------------------------------------------------------------|
 * | picture   | `<path>.png` or `.jpg`, with `<path>.meta.json` where it needs a PictureMeta |
 * | sheet     | `<path>.png` and `<path>.sheet.json` (SheetData)                           |
 * | font      | `<path>.png` and `<path>.font.json` (BitmapFontData)                       |
 * | skeleton  | `<path>.png`, `<path>.atlas` and `<path>.skeleton.json`                    |
 * | sound     | `<path>.mp3`, with `<path>.meta.json` where it needs a SoundMeta           |
 * | json      | `<path>.json`                                                              |
 * | text      | `<path>.txt`, `.tmx` or `.atlas`                                           |
 * | typeface  | `<path>.woff2`, with `<path>.meta.json` (TypefaceMeta) where it is a supplement |
 */

import type { Dye } from './dye';

/** Left, top, right, bottom. */
export type Edges = readonly [left: number, top: number, right: number, bottom: number];

export interface PictureMeta {
  /** Pixels of the file per design pixel; 1 when absent. */
  scale?: number;
  /** Nine-slice borders in design pixels, counted from the edge of the file, overhang included. */
  inset?: Edges;
  /** Shadow and ornament that reach beyond the box by which the picture is laid out, in design pixels. */
  overhang?: Edges;
}

/** All measures are pixels of the file, y down. */
export interface SheetFrame {
  name: string;
  /** Where the trimmed picture lies in the sheet. */
  rect: readonly [x: number, y: number, width: number, height: number];
  /** Top-left corner of the trimmed picture within the untrimmed one. */
  corner: readonly [x: number, y: number];
  /** The untrimmed size. */
  size: readonly [width: number, height: number];
}

export interface SheetData {
  /** Pixels of the file per design pixel; 1 when absent. */
  scale?: number;
  /** In playing order. */
  frames: SheetFrame[];
}

/** All measures are pixels of the file, y down. */
export interface GlyphData {
  rect: { x: number; y: number; width: number; height: number };
  xOffset: number;
  /** From the top of the line to the top of the glyph. */
  yOffset: number;
  xAdvance: number;
}

export interface BitmapFontData {
  /** A label of this font size shows one pixel of the file per design pixel. */
  fontSize: number;
  /** Height of a line in pixels of the file. */
  commonHeight: number;
  /** By character code. */
  fontDefDictionary: Record<number, GlyphData>;
}

export interface SoundMeta {
  /** The stretch that repeats without a gap, in seconds of the decoded sound. */
  loop?: readonly [start: number, end: number];
}

/** Of a file that adds rarer characters to a typeface. */
export interface TypefaceMeta {
  family: string;
  characters: string;
  /** So often needed that it is worth loading before any text asks. */
  ahead?: boolean;
}

/** A picture as the catalog knows it: file ending, size in pixels of the file, and its meta record. */
export interface PictureEntry extends PictureMeta {
  ext: string;
  px: readonly [width: number, height: number];
  /** It has no file: it is the picture whose path has `of` in place of `id`, in other colours. */
  dyed?: Dye & { id: string; of: string };
}

/**
 * Everything that can be loaded, by resource path. The loader asks it first, so a path that nobody has drawn yet
 * costs no request.
 */
export interface Catalog {
  /** Also holds the picture of every sheet, font and skeleton, under the same path. */
  pictures: Record<string, PictureEntry>;
  sounds: Record<string, SoundMeta>;
  /** File ending by path. */
  texts: Record<string, string>;
  /** Paths whose content is a JSON document, see `documentName`. */
  documents: Record<DocumentKind, string[]>;
  /** Paths of the `.woff2` files that are loaded at the start. */
  typefaces: string[];
  /** The others, by path: each is loaded when a text first needs one of its characters. */
  supplements?: Record<string, TypefaceMeta>;
  /** Small pictures that are cut out of one file, by path, with their places there. */
  gathered?: { in: string; at: Record<string, readonly [x: number, y: number]> }[];
  /** Pictures, sheets and supplements are still to come, see `REST_NAME`. */
  isPart?: boolean;
}

export type DocumentKind = 'prefab' | 'sheet' | 'font' | 'skeleton' | 'json';

/** The catalog's entry name in the advance container. */
export const CATALOG_NAME = 'catalog.json';
/** A document with all that the first screens do without. The loader fetches it when something first asks for more. */
export const REST_NAME = 'catalogRest.json';

/** An asset's id: readable, stable from build to build, and free of dots and slashes so that it can name an entry. */
export function assetId(kind: string, path: string): string {
  return `${kind}~${path.replaceAll('/', '~')}`;
}

/** The path that `assetId` was given. */
export function pathOfAsset(id: string): string {
  return id.slice(id.indexOf('~') + 1).replaceAll('~', '/');
}

/** The name under which a document lies in a container, and under `import/` on the resource host. */
export function documentName(kind: DocumentKind, path: string): string {
  return `${assetId(kind, path)}.json`;
}
