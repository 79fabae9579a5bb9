/*
 * Fetches the start-up data in four steps, one after another, and leaves it in ResMgr and Config
 * for the rest of the game. `load` awaits each step and then asks whether the view still stands.
 * Merged data comes from the page's database if no container has changed, else it is downloaded
 * and stored there. Each step but the protocol reports its progress to its own slot of the bar.
 */
import { Config } from '#m/cfg/Config';
import { GmCfg } from '#m/cfg/GmCfg';
import { type LoadBar, LoadSlot } from '#m/lgn/LoadBar';
import { ResMgr } from '#m/mgr/ResMgr';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Report, ReportEnum } from '#m/net/Report';
import { GmPcy } from '#m/pcy/GmPcy';
import { retry } from '#m/uts/retry';
import { isDevMode } from '#m/uts/Tool';
import { Utils } from '#m/uts/Utils';
import { BlobPipe } from '#page/BlobPipe';
import type { EntryMap } from '#page/container';
import { download } from '#page/download';
import { ALL_JSON } from '#page/MPQDB';
import type { LoadItem } from '#page/packedJson';
import { page } from '#page/page';
import { loadDescriptor } from '#types/ProroConfig';

const MERGED_FOLDER = '/client_json1/merge/';
const MERGED_PREFABS = ['1.txt', '2.txt', '3.txt', '4.txt', '5.txt'];
const ACTOR_INDEX = '/0c89c921b.json';
const ABBREVIATED = /[!@#$%^&*()]/;
const INDEX_RETRY_MS = 1000;
const TABLE_CONTAINERS = [0, 1, 2, 3];
/**
 * These add up to 0.8; LoginView fills in the last 0.2 once its own waits are over.
 */
const SHARE = { mergedData: 0.4, actorIndex: 0.1, tables: 0.3 };

/**
 * The chain of data that the game needs before it can start: layouts, protocol, actor index, tables.
 * One per login view; it stops between two steps when a restart has taken its view.
 */
export class StartData {
  /** The merged data may leave memory once the database holds it and the login view has closed. */
  private readonly latch = { stored: false, viewClosed: false };

  constructor(
    private readonly bar: LoadBar,
    private readonly showStep: (name: string) => void,
  ) {}

  /** Answers false when the view went away meanwhile. */
  async load(): Promise<boolean> {
    const { mergePrefabJson } = GmCfg.I;
    if (mergePrefabJson) Report.I.SendDelay(ReportEnum.LoadMpq);
    // Functions, not promises, so that no step starts before its turn. `allMap.txt` is loaded even
    // when the merged prefabs are switched off.
    const steps = [
      () => this.loadMergeJson([...(mergePrefabJson ? MERGED_PREFABS : []), 'allMap.txt']),
      () => this.loadProto(),
      () => this.loadActionMap(),
      () => this.loadExcel(),
    ];
    for (const step of steps) {
      await step();
      if (!this.bar.isValid) return false;
    }
    return true;
  }

  arriveAtLatch(party: keyof StartData['latch']): void {
    // The two parties may arrive in either order; the later one clears the data.
    this.latch[party] = true;
    if (this.latch.stored && this.latch.viewClosed) this.clearResFileData();
  }

  private clearResFileData(): void {
    // Puts a new object in place instead of emptying the old one, so whoever still holds the old
    // one keeps its entries.
    ResMgr.I.resFileData = {};
  }

  private async loadMergeJson(files: string[]): Promise<void> {
    this.showStep('1-5.txt');
    // One changed container is enough to skip the database and fetch them all.
    const stored = files.every(isUnchanged) ? await readStoredEntries() : undefined;
    if (stored) {
      ResMgr.I.resFileData = stored;
      this.fill(LoadSlot.mergedData, SHARE.mergedData);
    } else {
      // The very object that ResMgr holds, so the containers' entries land there without a copy.
      const entries = ResMgr.I.resFileData;
      const paths = files.map((file) => MERGED_FOLDER + file);
      await this.loadContainers(paths, entries, LoadSlot.mergedData, SHARE.mergedData);
      const store = page.MPQDB?.pJson;
      // The old records go first, then the new one is written. Nothing waits for this, and after a
      // failed write the latch stays shut and the data in memory.
      store?.clearAll(() =>
        store.put({ id: ALL_JSON, val: entries }, (error) => error || this.arriveAtLatch('stored')),
      );
    }
    Report.I.SendDelay(ReportEnum.LoadMpqSuc);
  }

  private async loadProto(): Promise<void> {
    const descriptor = await loadDescriptor();
    if (!Config.I.protocol) Config.I.initProto(descriptor);
  }

  private loadActionMap(): Promise<void> {
    const address = GmCfg.I.os_IOS_Native ? GmCfg.I.get0CURL(ACTOR_INDEX) : GmCfg.I.getResURL2(ACTOR_INDEX);
    this.showStep(ACTOR_INDEX.slice(1));
    return new Promise((resolve) =>
      retry(INDEX_RETRY_MS, async (again) => {
        // Resolves instead of leaving the promise open, so that `load` goes on to its own check
        // and answers false.
        if (!this.bar.isValid) return resolve();
        Report.I.SendDelay(ReportEnum.LoadJsonConfig);
        // A failed download, bad JSON or an error while expanding the keys all end in another try.
        try {
          const index = await download(address, (reply) => reply.json());
          const sheets = Object.entries(index).map(([key, value]) => [expandSheetKey(key), value]);
          ResMgr.I.actionResMap = Object.fromEntries(sheets);
          this.fill(LoadSlot.actorIndex, SHARE.actorIndex);
          resolve();
        } catch (error) {
          console.warn(`${ACTOR_INDEX}: ${error}`);
          again();
        }
      }),
    );
  }

  private async loadExcel(): Promise<void> {
    this.showStep('cfg_data.txt');
    const entries: EntryMap = {};
    await this.loadContainers(TABLE_CONTAINERS.map(tableContainer), entries, LoadSlot.tables, SHARE.tables);
    // Keeps the tables of a view that is gone out of Config.
    if (!this.bar.isValid) return;
    const tables = Object.entries(entries).map(([name, entry]) => [name.replace('.json', ''), entry]);
    Config.I.load({ Items: Object.fromEntries(tables) });
    // Thousands of rows, which the bag would else read in the midst of the login's messages.
    void Config.I.Cfg_Attribute_Data;
    // Sent after `Config.I.load`, so that listeners find the tables in place.
    E.I.onE(EId.On_Config_init);
    Report.I.SendDelay(ReportEnum.LoadGameConfig);
  }

  /**
   * Loads all paths at once. The bar counts finished ones, in whatever order they end: with six
   * paths and a share of 0.4, the third sets it to 3 / 6 * 0.4 = 0.2.
   */
  private async loadContainers(paths: string[], entries: EntryMap, slot: LoadSlot, share: number): Promise<void> {
    let done = 0;
    const load = async (path: string) => {
      await new Promise<void>((resolve) => GmPcy.I.loadZipRes(path, entries, () => resolve()));
      this.fill(slot, (++done / paths.length) * share);
    };
    await Promise.all(paths.map(load));
  }

  private fill(slot: LoadSlot, share: number): void {
    // Containers may finish after the view has gone, when the bar must not be touched.
    if (this.bar.isValid) this.bar.fill(slot, share);
  }
}

function isUnchanged(file: string): boolean {
  const item: LoadItem = { url: GmCfg.I.projectResURL + MERGED_FOLDER + file, loadLocal: false };
  // Answers through the item itself, by setting `loadLocal`.
  BlobPipe.getResHash(item);
  return item.loadLocal === true;
}

/**
 * No database, no record and a failed read without one all give undefined, which leads to the
 * download.
 */
function readStoredEntries(): Promise<EntryMap | undefined> {
  return new Promise((resolve) => {
    if (page.MPQDB) page.MPQDB.pJson.get(ALL_JSON, (_error, record) => resolve(record?.val as EntryMap | undefined));
    else resolve(undefined);
  });
}

function expandSheetKey(key: string): string {
  // Thousands of keys, of which most are written out.
  if (!ABBREVIATED.test(key)) return `${key}.plist`;
  const { spMark, spRepl } = ResMgr.I;
  // Applies the marks in order, each with the replacement at its own index. The replacement is
  // passed as a function so that a `$` in it is taken literally.
  return `${spMark.reduce((path, mark, index) => path.replace(mark, () => spRepl[index]), key)}.plist`;
}

function tableContainer(number: number): string {
  const testVersion = isDevMode() && page.Dev_Config_Ver;
  if (!testVersion) return `/client_json1/cfg_${number}_data.txt`;
  // The time in the query changes the address, so that a cached test table is not reused for long.
  return `/client_json1/cfg_${number}_data_test${testVersion}.txt?v${Utils.I.dateFormat2(Date.now(), 'Y:m:d:H:i')}`;
}
