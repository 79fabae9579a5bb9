import { distrust } from '#engine/assets/freshness';
import { GlobalConfig } from '#m/cfg/GlobalConfig';
import { retry } from '#m/uts/retry';
import { __getMPQData, decodeEntry, type Entry, type EntryMap } from './container';
import { download } from './download';
import { ALL_JSON } from './MPQDB';
import { deviceRunsIOS, page } from './page';
import { ResMD5 } from './ResMD5';

/** What the engine's loader asks for. */
export interface LoadItem {
  url: string;
  type?: string;
  /** The version hash of `url`. */
  hashParam?: string;
  /** The copy that is held locally is the current one. */
  loadLocal?: boolean;
  /** A script has run. */
  complete?: boolean;
}

export type LoadCallback = (error: unknown, result?: unknown) => void;
export type EngineDownload<Item> = (item: Item, callback: LoadCallback) => void;

const FIRST_RETRY_MS = 50;
const DOWNLOADABLE = /\.(json|plist|tmx|atlas|txt)/;

let gameEntries: () => EntryMap | null | undefined = () => undefined;

/** Tells `extGetJson` where the game holds its merged data, which the page cannot know. */
export function useGameEntries(read: typeof gameEntries): void {
  gameEntries = read;
}

/** Downloads a file under its deployed name, as raw bytes. */
export function __loadUrl(
  address: string,
  _type: 'arraybuffer',
  onData: (bytes: ArrayBuffer) => void,
  onFailure: (error: unknown) => void,
): void {
  download(ResMD5.rename(address), (reply) => reply.arrayBuffer()).then(onData, onFailure);
}

/** Downloads a container and indexes it into `entries`, trying until a whole one has come. */
export function __loadZipRes(name: string, entries: EntryMap, done: () => void, context?: unknown): void {
  const address = ResMD5.turnSSL(GlobalConfig.projectResURL) + name;
  retry(FIRST_RETRY_MS, (again) => {
    const fail = (error: unknown) => {
      console.log(`${name}载入失败,50毫秒后重试:${name}`, String(error));
      again();
    };
    const index = (bytes: ArrayBuffer) => {
      if (GlobalConfig.showLog) console.time('buffMPQ');
      try {
        __getMPQData(bytes, entries);
      } catch (error) {
        distrust(ResMD5.rename(address));
        fail(error);
        return;
      } finally {
        if (GlobalConfig.showLog) console.timeEnd('buffMPQ');
      }
      done.call(context);
    };
    __loadUrl(address, 'arraybuffer', index, fail);
  });
}

/** Answers a JSON load from the page's entries, the game's, the database, or else by the engine's own download. */
export function extGetJson<Item extends LoadItem>(
  item: Item,
  callback: LoadCallback,
  engineDownload: EngineDownload<Item>,
): void {
  const key = item.url.slice(item.url.lastIndexOf('/') + 1);
  const serve = (entries: EntryMap = {}) => loadjson(entries, item, key, callback, engineDownload);
  const inMemory = [page.resFileData, gameEntries()].find((entries) => entries && Object.hasOwn(entries, key));
  const { MPQDB } = page;
  if (inMemory || !MPQDB) {
    serve(inMemory ?? undefined);
    return;
  }
  MPQDB.pJson.get(key, (_error, record) => {
    if (record) serve({ [record.id]: record.val as Entry });
    else if (MPQDB.mergedKeys?.has(key) === false) serve();
    else MPQDB.pJson.get(ALL_JSON, (_error, all) => serve(all?.val as EntryMap | undefined));
  });
}

/** Serves one key from one entry map. */
export function loadjson<Item extends LoadItem>(
  entries: EntryMap,
  item: Item,
  key: string,
  callback: LoadCallback,
  engineDownload: EngineDownload<Item>,
): void {
  if (!Object.hasOwn(entries, key)) {
    if (DOWNLOADABLE.test(item.url)) engineDownload(item, callback);
    else callback(new Error(`加载异常:${item.url}`));
    return;
  }
  const entry = entries[key];
  const wasDecoded = entry.jsonObj !== undefined;
  try {
    decodeEntry(entry);
  } catch (error) {
    callback(new Error(`${key} cannot be read: ${error}`));
    return;
  }
  if (!wasDecoded && deviceRunsIOS() && !page.advanceJsonList?.includes(key)) {
    page.MPQDB?.pJson.put({ id: key, val: entry });
  }
  callback(null, entry.jsonObj);
}
