/** The longest frame when a sample is opened, and opened again: all with `openings`, some with `openings:bag,GuanKa`. */
import { withPlayground } from '../browser/withPlayground';
import { messageOf } from '../lib/files';
import { readOptions } from '../shot/options';
import { Sitting } from '../shot/Sitting';
import { subjectsOf } from '../shot/subjects';
import { type Figure, median } from './measure';
import { type FrameCost, framesOf, LONGEST_FRAME_MS, stampUploads, trace } from './trace';

/**
 * The note names at least this many of the slowest samples, or more when more than this many miss
 * the limit.
 */
const LISTED = 12;

export default function openings(words: string[]): Promise<Figure[]> {
  return withPlayground(true, async (playground) => {
    const sitting = new Sitting(playground, readOptions([]));
    await sitting.begin({ veteran: 1 });
    const keys = subjectsOf(
      words.length > 0 ? words : ['assets/script/s', 'assets/script/m'],
      await sitting.keysByFile(),
    );
    const times: { key: string; first: number; again: number; card: number }[] = [];
    for (const key of await sitting.inOrderOfLogins(keys)) {
      try {
        // Two rounds for each sample: index 0 holds the frames of its first opening, index 1 those
        // of the second.
        const openings: FrameCost[][] = [];
        while (openings.length < 2) {
          await sitting.watch(key, async ({ page }, open) => {
            // The stamps must be in place before the trace starts: without them `framesOf` could
            // not tell uploads apart, and their time would count as script.
            await page.evaluate(stampUploads);
            // What the login and the samples' script have left is not the window's.
            await page.requestGC();
            openings.push(framesOf(await trace(page, open)));
          });
        }
        // Card time is taken off frame by frame before the maximum is sought. Frames of 90 ms with
        // 50 of card and 60 ms with 5 give 55, from the second one, though the first was longer as
        // a whole.
        const [first, again] = openings.map((frames) => Math.max(...frames.map(({ whole, card }) => whole - card)));
        const card = Math.max(...openings[0].map((frame) => frame.card));
        times.push({ key, first, again, card });
        // All samples take many minutes.
        if (words.length > 0 || again > LONGEST_FRAME_MS)
          console.log(
            `  ${key}: ${Math.round(first)} ms of script, then ${Math.round(again)}; ${Math.round(card)} of card`,
          );
      } catch (error) {
        // A sample that fails is left out of `times`, and the rest are still measured. The exit
        // code alone makes the whole run count as failed.
        console.log(`  ${key} is not measured: ${messageOf(error)}`);
        process.exitCode = 1;
      }
    }
    const figure = (cost: 'first' | 'again' | 'card', what: string, limit?: number): Figure => {
      // Sorted anew for each cost, slowest first, so the head of the list is both the figure's
      // value and the start of the names in its note.
      const sorted = times.toSorted((a, b) => b[cost] - a[cost]);
      // Without a limit nothing counts as slow, and the note falls back to the `LISTED` slowest.
      const slow = sorted.filter((time) => limit && time[cost] > limit).length;
      // With 15 misses all 15 are named; with 3 misses the list still runs to 12.
      const worst = sorted.slice(0, Math.max(slow, LISTED)).map((time) => `${time.key} ${Math.round(time[cost])}`);
      const middle = Math.round(median(sorted.map((time) => time[cost])));
      return {
        what: `${times.length} samples, ${what}`,
        value: sorted[0][cost],
        unit: 'ms',
        limit,
        note: `${limit ? `${slow} miss it; ` : ''}median ${middle}; ${worst.join(', ')}`,
      };
    };
    // Only the second opening has a limit to keep; the two figures of the first opening are there
    // for information.
    return [
      figure('again', 'opened again: most script in a frame', LONGEST_FRAME_MS),
      figure('first', 'opened first: most script in a frame'),
      figure('card', 'opened first: most emulated card in a frame'),
    ];
  });
}
