import { brotliCompressSync, gzipSync } from 'node:zlib';
import { GamePage } from '../browser/GamePage';
import { withPlayground } from '../browser/withPlayground';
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

    const { page, main, aaa, bbb } = playground.site.scripts;
    const packed = (pack: (text: string) => Buffer) =>
      kB([page, main, aaa, bbb].reduce((sum, text) => sum + pack(text).length, 0));
    const sent = first.filter(({ path }) => path.endsWith('.js')).reduce((sum, { bytes }) => sum + bytes, 0);
    const note = `the code alone: ${packed(brotliCompressSync)} kB at brotli's best, ${packed(gzipSync)} kB with gzip`;
    return [
      ...figuresOf('first visit', first, 3000),
      ...figuresOf(`first visit and ${PLAY_SECONDS} s of play`, played),
      ...figuresOf('second visit', second),
      { what: 'scripts as sent', value: kB(sent), unit: 'kB', limit: 600, note },
    ];
  });
}
