import type { PrefabData } from '../prefab/format';
import type { Wait } from './LineQueue';
import type { TextureSource } from './Texture';

/** One download, as the pipes see it. */
export interface LoadItem {
  url: string;
  /** "png", "jpg", "mp3", "text", "json" or "bin". */
  type: string;
  /** Asked for by its full address: it is fetched as it stands and passes no pipe. */
  foreign?: boolean;
  /** Whether it may come after others. Without it, it can't wait. */
  wait?: Wait;
  /** Marks that a pipe may set: the file's version, and whether the app shell holds that version already. */
  hashParam?: string;
  loadLocal?: boolean;
}

/** Sees every download before it starts. The loader does not wait for it. */
export interface LoaderPipe {
  readonly id: string;
  handle(item: LoadItem, done: () => void): unknown;
}

export interface DecodedImage {
  width: number;
  height: number;
  /** Absent where nothing is drawn. */
  pixels?: TextureSource;
}

/** How bytes are fetched and decoded: over the web in a browser, from disk or a table in a test. */
export interface AssetSource {
  /** The address of a file that lies under the resource root. */
  address(file: string): string;
  json(item: LoadItem): Promise<unknown>;
  /** A layout that does not travel as a document of its own, once the classes that it names are known. */
  layout?(path: string): Promise<PrefabData> | undefined;
  text(item: LoadItem): Promise<string>;
  bytes(item: LoadItem): Promise<ArrayBuffer>;
  image(item: LoadItem): Promise<DecodedImage>;
  /** Makes the typeface usable under the family name; with `characters`, for those alone. */
  typeface(item: LoadItem, family: string, characters?: string): Promise<void>;
}
