import { dirname } from 'node:path';
import { brotliCompressSync } from 'node:zlib';
import { packFile } from '#page/hashedNames';
import { type Client, GamePage, type Playground } from '../browser/GamePage';
import { withPlayground } from '../browser/withPlayground';
import { bytesOf } from '../build/buildSite';
import { type Figure, median } from './measure';

interface Transfer {
  path: string;
  bytes: number;
}

/** Long enough for all that is put off until the main screen shows. */
const PLAY_SECONDS = 10;

/** A phone of the middle class on a mobile line. */
const PHONE = { slowdown: 4, latency: 60, bytesPerSecond: 1_250_000, size: { width: 390, height: 844 } };
const LOOK_EVERY_MS = 50;
const PHONE_VISITS = 3;

const kB = (bytes: number) => Math.round(bytes / 1000);

/** Of the game's time, after the login layer has gone: by then the monsters and the other players stand on the map. */
const ARRIVAL_SECONDS = 0.5;

/**
 * Runs in the page, and gives the moment at which the player has arrived. Till then frames wait for loads: on a busy
 * machine the role would else walk on and fight, and its play be counted as part of the visit.
 */
function arrive({ stage, loader }: Client, seconds: number): Promise<number> {
  const { step } = stage;
  let passed = 0;
  return new Promise((resolve) => {
    stage.step = () => {
      if (loader.pending > 0) return;
      if (passed < seconds) {
        step.call(stage);
        if (__probe.shows('root') && !__probe.shows('root/loginUI')) passed += 1 / stage.frameRate;
      } else {
        stage.step = step;
        resolve(performance.now());
      }
    };
  });
}

/** Runs in the page. The boss of a stage is drawn by lot, and one's picture weighs 30 kB more than another's. */
function castSameLots(): void {
  let last = 1;
  Math.random = () => {
    last = (last * 48_271) % 2_147_483_647;
    return last / 2_147_483_647;
  };
}

/** What came over the wire since the page was asked for, headers included; the browser's cache does not count. */
async function transfersOf(game: GamePage, until = Number.POSITIVE_INFINITY): Promise<Transfer[]> {
  await game.until('the loads to end', () => game.ask('isSettled'));
  const all = await game.page.evaluate(() =>
    [...performance.getEntriesByType('navigation'), ...performance.getEntriesByType('resource')].map((entry) => ({
      path: new URL(entry.name).pathname,
      asked: entry.startTime,
      bytes: (entry as PerformanceResourceTiming).transferSize,
    })),
  );
  return all.filter(({ asked, bytes }) => bytes > 0 && asked <= until);
}

function figuresOf(visit: string, transfers: Transfer[], limit?: number): Figure[] {
  const largest = transfers.toSorted((a, b) => b.bytes - a.bytes).slice(0, 3);
  const note = largest
    .map(({ path, bytes }) => `${path.replace(/^.*\/|_[0-9a-f]{10}/g, '') || 'page'} ${kB(bytes)}`)
    .join(', ');
  const total = transfers.reduce((sum, { bytes }) => sum + bytes, 0);
  return [
    { what: `page to game, ${visit}`, value: kB(total), unit: 'kB', limit, note: `largest: ${note}` },
    { what: `page to game, ${visit}`, value: transfers.length, unit: 'requests' },
  ];
}

const KINDS: [kind: string, names: RegExp, limit?: number][] = [
  ['scripts', /\.js$/, 800],
  // What its first screens ask for in vain brings the rest of the catalog too early.
  ['merged containers', /\/merge\/|\/catalogRest_/, 60],
  ['tables', /\/cfg_/],
  // With what all windows wear, which follows the login.
  ['pictures', /\.(png|jpg|webp)$/, 1800],
  // One slice more misses this: a character of the lobby is then lacking in `FIRST_TOO`.
  ['typefaces', /\.woff2$/, 200],
  ['sounds', /\.mp3$/],
  ['the rest', /./],
];

function byKind(transfers: Transfer[]): Figure[] {
  const kindOf = ({ path }: Transfer) => KINDS.find(([, names]) => names.test(path))?.[0];
  return KINDS.map(([kind, , limit]) => {
    const own = transfers.filter((transfer) => kindOf(transfer) === kind);
    return { ...figuresOf('', own, limit)[0], what: `first visit: ${kind} (${own.length} requests)` };
  });
}

/** Runs in the page, and gives the moment at which the login layer goes. */
function lobbyStands(_: Client, everyMs: number): Promise<number> {
  return new Promise((resolve) => {
    const timer = setInterval(() => {
      if (!__probe.shows('root') || __probe.shows('root/loginUI')) return;
      clearInterval(timer);
      resolve(performance.now());
    }, everyMs);
  });
}

/** How long a new player waits, in milliseconds. */
async function visitByPhone(playground: Playground): Promise<number> {
  const { slowdown: rate, latency, bytesPerSecond, size } = PHONE;
  const game = await GamePage.open(playground, {
    size,
    before: async (_player, page) => {
      // What is thrown while a script starts makes Chromium read it whole once more, but only for a driver that listens.
      // No player has one, and protobuf.js throws where there is no `Buffer`.
      await page.addInitScript('globalThis.Buffer = class {};');
      const phone = await page.context().newCDPSession(page);
      const line = { downloadThroughput: bytesPerSecond, uploadThroughput: bytesPerSecond };
      await phone.send('Network.emulateNetworkConditions', { offline: false, latency, ...line });
      await phone.send('Emulation.setCPUThrottlingRate', { rate });
    },
  });
  const ms = await game.evaluate(lobbyStands, LOOK_EVERY_MS);
  await game.close();
  return ms;
}

/** It only tells something on a machine that has nothing else to do. */
async function patience(playground: Playground, transfers: Transfer[]): Promise<Figure> {
  const { latency, bytesPerSecond } = PHONE;
  const visits: number[] = [];
  while (visits.length < PHONE_VISITS) visits.push(await visitByPhone(playground));
  const ms = median(visits);
  const bytes = transfers.reduce((sum, transfer) => sum + transfer.bytes, 0);
  const downloadMs = latency + (1000 * bytes) / bytesPerSecond;
  return {
    what: 'first visit on a phone: the lobby against the bare download',
    value: ms / downloadMs,
    limit: 2.4,
    note: `${(ms / 1000).toFixed(1)} s, the median of ${PHONE_VISITS}, against ${(downloadMs / 1000).toFixed(1)} s`,
  };
}

export default function transfer(): Promise<Figure[]> {
  return withPlayground(true, async (playground) => {
    const game = await GamePage.open(playground, {
      before: async (_player, page) => {
        await page.addInitScript('performance.setResourceTimingBufferSize(100000)');
        await page.addInitScript(castSameLots);
      },
    });
    const first = await transfersOf(game, await game.evaluate(arrive, ARRIVAL_SECONDS));
    await game.page.waitForTimeout(PLAY_SECONDS * 1000);
    const played = await transfersOf(game);
    await game.visit();
    const second = await transfersOf(game, await game.evaluate(arrive, ARRIVAL_SECONDS));
    // It would go on playing beside the phone.
    await game.close();

    const packs = [...playground.site.files]
      .filter(([path]) => path.startsWith(dirname(packFile('any'))))
      .map(([path, file]) => ({ path, bytes: brotliCompressSync(bytesOf(file)).length }));
    const largestPack = kB(Math.max(...packs.map(({ bytes }) => bytes)));
    return [
      await patience(playground, first),
      ...figuresOf('first visit', first, 3000),
      ...byKind(first),
      ...figuresOf(`first visit and ${PLAY_SECONDS} s of play`, played),
      ...figuresOf('second visit', second, 400),
      {
        ...figuresOf('', packs)[0],
        what: `the largest of ${packs.length} packs of views`,
        value: largestPack,
        limit: 60,
      },
    ];
  });
}
