import { GmMgr } from '#m/mgr/GmMgr';
import { Game } from '#m/sdk/Game';
import { drawMark } from '#m/ui/Waiting';
import { lasting } from '#m/uts/single';
import { storage } from '#m/uts/storage';
import { refreshStart } from '#page/fetchAhead';
import { page } from '#page/page';
import { ResMD5 } from '#page/ResMD5';

/** A file in the app shell's cache: its key in the hash list, its version hash and its address. */
export interface CachedFile {
  hashK: string;
  hashV: string;
  url?: string;
}

declare module '#page/page' {
  interface PageGlobals {
    GCC_SetCacleFileInfo?: (files: string | CachedFile[]) => void;
  }
}

/** Has the app shell delete cached files whose version has changed, and empties the browser's caches. */
export class GameCache {
  static get I(): GameCache {
    return lasting(GameCache);
  }

  _cacleFileInfo: CachedFile[] = [];

  init(): void {
    page.GCC_SetCacleFileInfo = (files) => {
      try {
        this._cacleFileInfo = typeof files === 'string' ? JSON.parse(files) : files;
      } catch {
        console.warn('GCC:: the report of the shell is no JSON');
      }
      this.clearFileByUrl();
    };
  }

  /** The shell answers through `GCC_SetCacleFileInfo`. */
  requestCacleFileInfo(): void {
    page.KQSDK?.universal?.({ type: 'getCacleFileInfo' });
  }

  getCacleFileInfo(): CachedFile[] {
    return Array.isArray(this._cacleFileInfo) ? this._cacleFileInfo : [];
  }

  /** The addresses of the cached files that are out of date. */
  getNeedCacleFiles(): string[] {
    const current = page.resHashMap;
    if (!current) {
      console.log('GCC:: hashMap 为空 ');
      return [];
    }
    // The list keeps one version for a whole folder. A shell that looks at single files knows others, but what bears
    // the current version in its address is what the page would ask for.
    const isCurrent = ({ hashK, hashV, url }: Required<CachedFile>) =>
      (hashK in current && current[hashK] === hashV) || ResMD5.original(url) !== url;
    return this.getCacleFileInfo().flatMap(({ url, ...file }) => (url && !isCurrent({ ...file, url }) ? url : []));
  }

  clearFileByUrl(): void {
    const params = this.getNeedCacleFiles();
    if (params.length === 0) console.log('GCC:: 没有需要清除的文件');
    else page.KQSDK?.universal?.({ type: 'clearFileByUrl', params });
  }

  clearAll(): void {
    page.KQSDK?.universal?.({ type: 'clearFileAll' });
  }

  doClearCachePt(): void {
    this.clearAll();
  }

  /** Empties the browser's database and renews the files of the start, then leaves the game. */
  doClearCacheH5(): void {
    const database = page.MPQDB;
    if (!database) return;
    page.resHashMap_local = {};
    database.pJson.clearAll();
    database.text.clearAll();
    GmMgr.current?.tipsUI.addChild(drawMark());
    database.reshash.clearAll(() => void refreshStart().then(() => Game.I.exitGame()));
  }

  /** The page has allowed the shell's files to be tidied up. */
  isCanClear(): boolean {
    return storage.get('GCC_CanClear') === '1';
  }
}
