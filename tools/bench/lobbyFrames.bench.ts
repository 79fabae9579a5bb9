/** The longest frame between the first tap on a window of the lobby and its finished picture. */
import { GamePage, type Playground } from '../browser/GamePage';
import { withPlayground } from '../browser/withPlayground';
import type { Figure } from './measure';
import { LONGEST_FRAME_MS, longestFrameMs, trace } from './trace';

/** What to tap, what then shows, and the taps that lead back. */
const OPENINGS = [
  ['stage window', 'btnGKa', 'GuanKa/btnGo', []],
  ['wheel', 'GuanKa/GKRun', 'BeginBtn', ['closeBtn']],
  ['world map', 'customInfo', 'WorldMap/here', ['WorldMap/btn_close', 'btn_back']],
  ['idle panel', 'btnIdle', 'OnHook/btnGet', ['btn_back']],
  ['bag', 'btn_pkg', 'BagPg', ['btn_back']],
] as const;

async function firstOpenings(playground: Playground): Promise<Figure> {
  const game = await GamePage.open(playground, { query: { stage: 12 } });
  await game.inGame();
  await game.see('btnIdle');
  await game.run('__probe.savesDrawing = false');
  const times: [name: string, ms: number][] = [];
  for (const [name, button, content, waysBack] of OPENINGS) {
    const events = await trace(game.page, async () => {
      await game.tap(button);
      await game.see(content);
      await game.until('the loads to end', () => game.ask('isSettled'));
      // Texts are drawn a few in each frame.
      for (let frame = 0; frame < 8; frame++) await game.ask('drawFrame');
    });
    times.push([name, longestFrameMs(events)]);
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
