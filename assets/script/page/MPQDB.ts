import { GlobalConfig } from '#m/cfg/GlobalConfig';
import type { Entry, EntryMap } from './container';
import { page } from './page';
import { ResMD5 } from './ResMD5';

export interface StoredRecord<T> {
  id: string;
  val: T;
}

export interface Store<T> {
  get(id: string, done: (error: unknown, record?: StoredRecord<T>) => void): void;
  put(record: StoredRecord<T>, done?: (error: unknown) => void): void;
  clearAll(done?: (error: unknown) => void): void;
}

/** The browser's database of packed data. */
export interface PackedDatabase {
  /** A decoded entry under its key, and the whole merged data under "allJson". */
  pJson: Store<Entry | EntryMap>;
  text: Store<string>;
  /** Under "allJson", the version hashes by address of the containers that the merged data came from. */
  reshash: Store<Record<string, string>>;
  /** The keys of the merged data, once known. Its reading takes long, and most documents are not in it. */
  mergedKeys?: ReadonlySet<string>;
}

export const ALL_JSON = 'allJson';

const DATABASE_NAME = 'packed-data';
const STORE_NAMES = ['pJson', 'text', 'reshash'] as const;
/** Some web views never answer the opening; the game then does without the database. */
const OPEN_TIME_OUT_MS = 2000;
const MERGED_FOLDER = '/client_json1/merge/';
const MERGED_PREFABS = ['1.txt', '2.txt', '3.txt', '4.txt', '5.txt'];

/** Offers `MPQDB` and `resHashMap_local` on the page, where the browser has a database. Never fails. */
export function offerDatabase(): Promise<void> {
  page.resHashMap_local = {};
  const offered = openDatabase()
    .then(dropOutdatedData)
    .catch((error) => void console.warn(`no database of packed data: ${error}`));
  const givenUp = new Promise<undefined>((resolve) => setTimeout(resolve, OPEN_TIME_OUT_MS));
  return Promise.race([offered, givenUp]).then((database) => {
    page.MPQDB = database;
  });
}

function openDatabase(): Promise<PackedDatabase> {
  return new Promise((resolve, reject) => {
    const opening = indexedDB.open(DATABASE_NAME);
    opening.onupgradeneeded = () => {
      for (const name of STORE_NAMES) opening.result.createObjectStore(name, { keyPath: 'id' });
    };
    opening.onerror = () => reject(opening.error);
    opening.onsuccess = () => {
      const database: PackedDatabase = {
        pJson: openStore(opening.result, 'pJson'),
        text: openStore(opening.result, 'text'),
        reshash: openStore(opening.result, 'reshash'),
      };
      database.pJson = notingMergedData(database);
      resolve(database);
    };
  });
}

function openStore<T>(database: IDBDatabase, name: string): Store<T> {
  function transact<Result>(
    mode: IDBTransactionMode,
    ask: (store: IDBObjectStore) => IDBRequest<Result>,
    done?: (error: unknown, result?: Result) => void,
  ): void {
    try {
      const transaction = database.transaction(name, mode);
      const request = ask(transaction.objectStore(name));
      transaction.oncomplete = () => done?.(null, request.result);
      transaction.onabort = () => done?.(transaction.error ?? new Error('aborted'));
    } catch (error) {
      done?.(error);
    }
  }
  return {
    get: (id, done) => transact('readonly', (store) => store.get(id), done),
    put: (record, done) => transact('readwrite', (store) => store.put(record), done),
    clearAll: (done) => transact('readwrite', (store) => store.clear(), done),
  };
}

/** Whoever reads or stores the merged data also notes, without knowing it, its keys and the versions it was made of. */
function notingMergedData(database: PackedDatabase): PackedDatabase['pJson'] {
  const { pJson, reshash } = database;
  const note = (merged = {}) => {
    database.mergedKeys = new Set(Object.keys(merged));
  };
  return {
    get: (id, done) =>
      pJson.get(id, (error, record) => {
        if (!error && id === ALL_JSON) note(record?.val);
        done(error, record);
      }),
    put: (record, done) =>
      pJson.put(record, (error) => {
        if (!error && record.id === ALL_JSON) {
          note(record.val);
          page.resHashMap_local = mergedVersions();
          reshash.put({ id: ALL_JSON, val: page.resHashMap_local });
        }
        done?.(error);
      }),
    clearAll: (done) => pJson.clearAll(done),
  };
}

function mergedVersions(): Record<string, string> {
  const folder = ResMD5.turnSSL(GlobalConfig.projectResURL) + MERGED_FOLDER;
  const files = [...(GlobalConfig.mergePrefabJson ? MERGED_PREFABS : []), 'allMap.txt'];
  return Object.fromEntries(files.map((file) => [folder + file, page.resHashMap?.[ResMD5.crypt(folder + file)] ?? '']));
}

/** The login screens ask for layouts before the merged data is checked, and must not get those of an older build. */
function dropOutdatedData(database: PackedDatabase): Promise<PackedDatabase> {
  return new Promise((resolve, reject) => {
    database.reshash.get(ALL_JSON, (_error, stored) => {
      if (stored && JSON.stringify(stored.val) === JSON.stringify(mergedVersions())) {
        page.resHashMap_local = stored.val;
        resolve(database);
        return;
      }
      database.reshash.clearAll();
      database.pJson.clearAll((error) => (error ? reject(error) : resolve(database)));
    });
  });
}
