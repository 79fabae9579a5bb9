import { dirname } from 'node:path';
import { brotliCompressSync } from 'node:zlib';
import { packFile } from '#page/hashedNames';
import { GamePage } from '../browser/GamePage';
import { withPlayground } from '../browser/withPlayground';
import { bytesOf } from '../build/buildSite';
import type { Figure } from './measure';

interface Transfer {
  path: string;
  bytes: number;
}

/** Long enough for all that is put off until the main screen shows. */
const PLAY_SECONDS = 10;

const kB = (bytes: number) => Math.round(bytes / 1000);

/** What came over the wire since the page was asked for, headers included; the browser's cache does not count. */
async function transfersOf(game: GamePage): Promise<Transfer[]> {
  await game.inGame();
  await game.until('the loads to end', () => game.ask('isSettled'));
  const all = await game.page.evaluate(() =>
    [...performance.getEntriesByType('navigation'), ...performance.getEntriesByType('resource')].map((entry) => ({
      path: new URL(entry.name).pathname,
      bytes: (entry as PerformanceResourceTiming).transferSize,
    })),
  );
  return all.filter(({ bytes }) => bytes > 0);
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
  ['scripts', /\.js$/, 600],
  ['merged containers', /\/merge\//, 60],
  ['tables', /\/cfg_/],
  ['pictures', /\.(png|jpg|webp)$/, 1500],
  ['typefaces', /\.woff2$/, 380],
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

export default function transfer(): Promise<Figure[]> {
  return withPlayground(true, async (playground) => {
    const game = await GamePage.open(playground, {
      before: (_player, page) => page.addInitScript('performance.setResourceTimingBufferSize(100000)'),
    });
    const first = await transfersOf(game);
    await game.page.waitForTimeout(PLAY_SECONDS * 1000);
    const played = await transfersOf(game);
    await game.visit();
    const second = await transfersOf(game);

    const packs = [...playground.site.files]
      .filter(([path]) => path.startsWith(dirname(packFile('any'))))
      .map(([path, file]) => ({ path, bytes: brotliCompressSync(bytesOf(file)).length }));
    const largestPack = kB(Math.max(...packs.map(({ bytes }) => bytes)));
    return [
      ...figuresOf('first visit', first, 2400),
      ...byKind(first),
      ...figuresOf(`first visit and ${PLAY_SECONDS} s of play`, played),
      ...figuresOf('second visit', second),
      {
        ...figuresOf('', packs)[0],
        what: `the largest of ${packs.length} packs of views`,
        value: largestPack,
        limit: 60,
      },
    ];
  });
}
