/** The longest frame between the first tap on a window of the lobby and its finished picture. */
import { GamePage, type Playground } from '../browser/GamePage';
import { withPlayground } from '../browser/withPlayground';
import type { Figure } from './measure';

interface TraceEvent {
  name: string;
  pid: number;
  tid: number;
  ts: number;
  /** Microseconds for which the thread really ran. */
  tdur?: number;
}

const LONGEST_FRAME_MS = 100;

/** What to tap, what then shows, and the taps that lead back. */
const OPENINGS = [
  ['stage window', 'btnGKa', 'GuanKa/btnGo', []],
  ['wheel', 'GuanKa/GKRun', 'BeginBtn', ['closeBtn']],
  ['world map', 'customInfo', 'WorldMap/here', ['WorldMap/btn_close', 'btn_back']],
  ['idle panel', 'btnIdle', 'OnHook/btnGet', ['btn_back']],
  ['bag', 'btn_pkg', 'BagPg', ['btn_back']],
] as const;

/** All tasks of the page from one animation frame to the next, by processor time: other programs do not count. */
function longestFrameMs(events: TraceEvent[]): number {
  const frames = events.filter(({ name }) => name === 'FireAnimationFrame').sort((a, b) => a.ts - b.ts);
  const sums = [0, ...frames.map(() => 0)];
  for (const { name, pid, tid, ts, tdur = 0 } of events) {
    if (name !== 'RunTask' || pid !== frames[0].pid || tid !== frames[0].tid) continue;
    sums[frames.findLastIndex((frame) => frame.ts < ts) + 1] += tdur / 1000;
  }
  return Math.max(...sums);
}

async function firstOpenings(playground: Playground): Promise<Figure> {
  const game = await GamePage.open(playground, { query: { stage: 12 } });
  await game.inGame();
  await game.see('btnIdle');
  await game.run('__probe.savesDrawing = false');
  const categories = ['devtools.timeline', 'disabled-by-default-devtools.timeline'];
  const times: [name: string, ms: number][] = [];
  for (const [name, button, content, waysBack] of OPENINGS) {
    await playground.browser.startTracing(game.page, { categories });
    await game.tap(button);
    await game.see(content);
    await game.until('the loads to end', () => game.ask('isSettled'));
    // Texts are drawn a few in each frame.
    for (let frame = 0; frame < 8; frame++) await game.ask('drawFrame');
    times.push([name, longestFrameMs(JSON.parse(String(await playground.browser.stopTracing())).traceEvents)]);
    for (const way of waysBack) await game.tap(way);
  }
  await game.close();
  return {
    what: 'lobby windows, first tap to drawn: longest frame',
    value: Math.max(...times.map(([, ms]) => ms)),
    unit: 'ms',
    limit: LONGEST_FRAME_MS,
    note: times.map(([name, ms]) => `${name} ${Math.round(ms)}`).join(', '),
  };
}

export default function lobbyFrames(): Promise<Figure[]> {
  return withPlayground(false, async (playground) => [await firstOpenings(playground)]);
}
