/** What a veteran's page costs in the long run: the idle lobby, a map that is dragged, and windows opened again and again. */
import { type Client, GamePage, type Playground } from '../browser/GamePage';
import { withPlayground } from '../browser/withPlayground';
import { type Figure, FRAME_MS, median } from './measure';
import { framesOf, spareRasteriser, stampSteps, stampUploads, trace } from './trace';
import { windowsOf } from './windows';

const IDLE_MS = 5000;
/** As people come and go, no two stretches of a lobby cost the same. */
const STRETCHES = 3;
const DRAGS = 6;
const DRAG_STEPS = 20;
const DRAG_STEP_MS = 12;
const BETWEEN_DRAGS_MS = 150;
const DRAG_ROUNDS = 7;
/** No real server answers at once, within the frame that asked. */
const REPLY_MS = 40;
const IDLE_RATIO = 1.5;
/** A phone of the middle class needs four times as long, and still shows each frame in its time. */
const DRAG_FRAMES = 1 / 4;
const HEAP_RATIO = 1.05;

async function scriptPerFrame(playground: Playground, query: Record<string, number>): Promise<number> {
  const game = await GamePage.open(playground, { query: { crowd: 0, ...query } });
  await game.inGame();
  // What monsters and countdowns hand to the card is no script.
  await game.page.evaluate(stampUploads);
  await game.page.waitForTimeout(IDLE_MS);
  const stretches: number[] = [];
  while (stretches.length < STRETCHES) {
    const frames = framesOf(await trace(game.page, () => game.page.waitForTimeout(IDLE_MS)));
    stretches.push(frames.reduce((sum, { whole, card }) => sum + whole - card, 0) / frames.length);
  }
  await game.close();
  return median(stretches);
}

async function idleLobby(playground: Playground): Promise<Figure> {
  const fresh = await scriptPerFrame(playground, {});
  const veteran = await scriptPerFrame(playground, { veteran: 1 });
  return {
    what: "a veteran's idle lobby, script per frame, against a new role's",
    value: veteran / fresh,
    unit: 'x',
    limit: IDLE_RATIO,
    note: `${veteran.toFixed(2)} ms to ${fresh.toFixed(2)} ms`,
  };
}

/** Drags the middle of the screen to and fro, by the browser's own events: the driver's mouse runs a script in the page for each. */
async function fingerOn(game: GamePage): Promise<() => Promise<void>> {
  const { page } = game;
  const { width, height } = page.viewportSize()!;
  const session = await page.context().newCDPSession(page);
  const touch = (type: 'mousePressed' | 'mouseMoved' | 'mouseReleased', x: number) =>
    session.send('Input.dispatchMouseEvent', { type, x, y: height / 2, button: 'left', buttons: 1, clickCount: 1 });
  return async () => {
    for (let drag = 0; drag < DRAGS; drag++) {
      const way = ((drag % 2 ? 1 : -1) * width) / 3;
      await touch('mousePressed', width / 2);
      for (let step = 1; step <= DRAG_STEPS; step++) {
        await page.waitForTimeout(DRAG_STEP_MS);
        await touch('mouseMoved', width / 2 + (way * step) / DRAG_STEPS);
      }
      await touch('mouseReleased', width / 2 + way);
      await page.waitForTimeout(BETWEEN_DRAGS_MS);
    }
  };
}

async function draggedMap(playground: Playground): Promise<Figure> {
  const game = await GamePage.open(playground, { query: { veteran: 1 } });
  await game.inGame();
  await game.evaluate(({ ShenYM }: Client<typeof import('#s/m/newAct/shenYu/ShenYM')>) => ShenYM.I.enterShenYu());
  await game.see('btn_exit');
  await game.until('the loads to end', () => game.ask('isSettled'));
  game.player.faults.delayMs = REPLY_MS;
  // Over land that has been drawn before, and with every frame handed to the card.
  await game.run('__probe.savesDrawing = false');
  await game.page.evaluate(spareRasteriser);
  await game.page.evaluate(stampUploads);
  await game.evaluate(stampSteps);
  const dragAll = await fingerOn(game);
  await dragAll();
  const rounds: { longest: number; middle: number }[] = [];
  while (rounds.length < DRAG_ROUNDS) {
    const frames = framesOf(await trace(game.page, dragAll)).map(({ whole, card }) => whole - card);
    rounds.push({ longest: Math.max(...frames), middle: median(frames) });
  }
  await game.close();
  const told = rounds.map(({ longest, middle }) => `${longest.toFixed(1)}/${middle.toFixed(1)}`).join(' ');
  return {
    what: "the divine domain's map under a finger, script of the longest frame",
    // Of the middle round: the browser tidies its memory in some of them.
    value: median(rounds.map(({ longest }) => longest)) / FRAME_MS,
    unit: 'frames',
    limit: DRAG_FRAMES,
    note: `longest/median ms in ${DRAG_ROUNDS} rounds: ${told}`,
  };
}

async function heapAfterWindows(playground: Playground): Promise<Figure> {
  const game = await GamePage.open(playground, { query: { veteran: 1, crowd: 0 } });
  const { page } = game;
  await game.inGame();
  await game.run('__probe.drawsOnlyWhenAsked = true');
  const openWindows = await windowsOf(game, playground);
  const session = await page.context().newCDPSession(page);
  const heaps: number[] = [];
  let windows = 0;
  // The first round loads what the client keeps for good: scripts, layouts, tables.
  for (let round = 0; round < 2; round++) {
    windows = await openWindows();
    await session.send('HeapProfiler.collectGarbage');
    heaps.push((await session.send('Runtime.getHeapUsage')).usedSize / 1e6);
  }
  await game.close();
  return {
    what: `heap after opening ${windows} windows twice, against once`,
    value: heaps[1] / heaps[0],
    unit: 'x',
    limit: HEAP_RATIO,
    note: `${heaps.map((size) => size.toFixed(1)).join(' MB, then ')} MB`,
  };
}

const PARTS = { lobby: idleLobby, map: draggedMap, windows: heapAfterWindows };

/** Whole, or some of its parts: `longPlay:map`. */
export default function longPlay(words: string[]): Promise<Figure[]> {
  return withPlayground(true, async (playground) => {
    const figures: Figure[] = [];
    for (const [name, measure] of Object.entries(PARTS)) {
      if (words.length === 0 || words.includes(name)) figures.push(await measure(playground));
    }
    return figures;
  });
}
