import { distrust, refresh } from '#engine/assets/freshness';
import { retryAsync } from '#m/uts/retry';
import { download } from './download';
import { __loadZipRes, type LoadCallback, type LoadItem } from './packedJson';
import { page } from './page';
import { ResMD5 } from './ResMD5';

export const ADVANCE_CONTAINER = '/client_json1/merge/advance.txt';

const HASHED_TYPES = ['jpg', 'png', 'webp', 'bin', 'text', 'js', 'mp3'];
const UNKNOWN_HASH = '1599051886';

declare const __client: { scripts: Record<string, true> };

/** The page's part in loading: brings the advance container, tags loads with their version, and runs script files. */
export const BlobPipe = {
  ID: 'BlobPipe',
  id: 'BlobPipe',
  async: true,
  pipeline: null,

  init(done: () => void): void {
    page.resFileData ??= {};
    const entries = page.resFileData;
    __loadZipRes(ADVANCE_CONTAINER, entries, () => {
      console.log('----加载成功');
      page.advanceJsonList = Object.keys(entries);
      done();
    });
  },

  /** Tags the item and returns; the loader goes on by itself, so the call-back is not called. */
  handle(item: LoadItem, _callback?: LoadCallback): void {
    if (HASHED_TYPES.includes(item.type ?? '')) BlobPipe.getResHash(item);
  },

  getResHash(item: LoadItem): string {
    page.__urlHashMap ??= {};
    page.__urlHashMap[item.url] ??= listedHash(item.url);
    item.hashParam = page.__urlHashMap[item.url];
    item.loadLocal = page.resHashMap_local?.[item.url] === item.hashParam;
    return item.hashParam;
  },

  /** Downloads a script, trying until a whole one is there, and runs it once. */
  xhr_load_js(address: string, item: LoadItem, callback: LoadCallback): void {
    const deployed = ResMD5.rename(address);
    const runScript = async () => {
      const bytes = await download(deployed, (reply) => reply.arrayBuffer());
      await new Promise<void>((ran, failed) => BlobPipe.loadScriptFromMemory(bytes, ran, failed)).catch((error) => {
        distrust(deployed);
        throw error;
      });
    };
    retryAsync(0, runScript, (error) => console.log(`${address}: ${error}`)).then(() => {
      item.complete = true;
      callback(null, item.url);
    });
  },

  /** Half a script, or an error page in its place, counts as a failure. A further try asks past the browser's cache. */
  loadScriptFromUrl(address: string, onLoaded: () => void, onFailure?: (error: Error) => void): void {
    const script = document.createElement('script');
    script.src = address;
    let isBroken = false;
    const notice = ({ error, filename }: ErrorEvent) => {
      isBroken ||= error instanceof SyntaxError && filename === script.src;
    };
    const end = (isThere: boolean) => {
      removeEventListener('error', notice);
      if (isThere && !isBroken && hasBegun(address)) return onLoaded();
      script.remove();
      distrust(address);
      onFailure?.(new Error(`${address} ${isThere ? 'is no whole script' : 'did not come'}`));
    };
    script.onload = () => end(true);
    script.onerror = () => end(false);
    void refresh(address).then(() => {
      addEventListener('error', notice);
      document.body.append(script);
    });
  },

  loadScriptFromMemory(bytes: ArrayBuffer, onLoaded: () => void, onFailure?: (error: Error) => void): void {
    const address = URL.createObjectURL(new Blob([bytes], { type: 'text/javascript;charset=utf-8' }));
    const end = (then?: () => void) => {
      URL.revokeObjectURL(address);
      then?.();
    };
    BlobPipe.loadScriptFromUrl(
      address,
      () => end(onLoaded),
      (error) => end(() => onFailure?.(error)),
    );
  },

  /** `pattern` is the source of a regular expression. */
  replaceAll(text: string, pattern: string, replacement: string): string {
    return text.replace(new RegExp(pattern, 'g'), replacement);
  },
};

/** An empty file runs without an error, too. But each of the game's own scripts leaves its name. */
function hasBegun(address: string): boolean {
  const file = ResMD5.original(address);
  const [, name] = /.*\/(\w+)\.js/.exec(file) ?? [];
  return file === address || !name || name in __client.scripts;
}

function listedHash(address: string): string {
  const hash = page.resHashMap?.[ResMD5.crypt(address)];
  if (hash === undefined) console.error(`reshash key ${address}`);
  return hash ?? UNKNOWN_HASH;
}
