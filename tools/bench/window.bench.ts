/*
 * Measures in the page how long the largest sample window takes from a tap to a fully drawn frame.
 * One opening is timed first, downloads included, then several more on the same page, whose
 * medians give the second figure. Each opening removes its button and empties the layer, so the
 * next starts from the same screen.
 */
import { type Client, GamePage } from '../browser/GamePage';
import { withPlayground } from '../browser/withPlayground';
import { type Figure, median } from './measure';

type Framework = Client<
  typeof import('#m/mgr/GmMgr') & typeof import('#m/ui/UIMgr') & typeof import('../browser/showcase')
>;

/** The sample with the most nodes. */
const LARGEST = 'big';
const LATER_OPENINGS = 5;

/** From the tap to the first drawn frame that has the window with all its pictures and texts. */
async function timeOpening({ stage, loader, touches, Node, GmMgr, UIMgr, openSample }: Framework, key: string) {
  const nextFrame = () => new Promise((resolve) => stage.once('frame-end', () => setTimeout(resolve)));
  const layer = GmMgr.I.defaultUI;
  // Without the child count, the check would pass before the window is added, when no load is
  // pending yet. A shown text counts as drawn once its node has a `labelLayout` below it.
  const isWhole = () => {
    let whole = loader.pending === 0 && layer.childrenCount > 0;
    layer.walk((node) => {
      if (node.activeInHierarchy && (node.$Label ?? node.$RichText)?.string && !node.find('labelLayout')) whole = false;
    });
    return whole;
  };
  const button = Object.assign(new Node(), { width: 100, height: 100, parent: GmMgr.I.topUI });
  UIMgr.I.clk(button, () => openSample(key, []), button);
  __probe.savesDrawing = false;
  await nextFrame();

  const started = performance.now();
  touches.tap(button);
  const tapMs = performance.now() - started;
  let frames = 0;
  // At least one frame passes before the first look, and the count ends at 300 even if the window
  // is not whole.
  do await nextFrame();
  while (++frames < 300 && !isWhole());
  const ms = performance.now() - started;

  button.destroy();
  layer.clearChildren();
  await nextFrame();
  return { ms, tapMs, frames };
}

export default function windowOpening(): Promise<Figure[]> {
  return withPlayground(false, async (playground) => {
    const game = await GamePage.open(playground);
    await game.inGame();
    await game.run(playground.site.scripts.samples);
    const first = await game.evaluate(timeOpening, LARGEST);
    const later: (typeof first)[] = [];
    for (let count = 0; count < LATER_OPENINGS; count++) later.push(await game.evaluate(timeOpening, LARGEST));
    // Each field has its own median, so the time and the frame count may come from different
    // openings.
    const typical = (field: keyof typeof first) => median(later.map((opening) => opening[field]));
    const what = 'largest window, tap to drawn';
    return [
      {
        what: `${what}, first time`,
        value: first.ms,
        unit: 'ms',
        note: `${first.frames} frames, with its downloads; no GPU`,
      },
      {
        what: `${what}, again`,
        value: typical('ms'),
        unit: 'ms',
        note: `${typical('frames')} frames; ${typical('tapMs').toFixed(1)} ms to build it; no GPU`,
      },
    ];
  });
}
