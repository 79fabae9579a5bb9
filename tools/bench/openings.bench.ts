/** The longest frame in the opening of every sample: `openings`, or `openings:bag,GuanKa` for some folders and keys. */
import { withPlayground } from '../browser/withPlayground';
import { messageOf } from '../lib/files';
import { readOptions } from '../shot/options';
import { Sitting } from '../shot/Sitting';
import { subjectsOf } from '../shot/subjects';
import type { Figure } from './measure';
import { LONGEST_FRAME_MS, longestFrameMs, trace } from './trace';

const LISTED = 12;

export default function openings(words: string[]): Promise<Figure[]> {
  return withPlayground(true, async (playground) => {
    const sitting = new Sitting(playground, readOptions([]));
    await sitting.begin({ veteran: 1 });
    const keys = subjectsOf(
      words.length > 0 ? words : ['assets/script/s', 'assets/script/m'],
      await sitting.keysByFile(),
    );
    const times: [key: string, ms: number][] = [];
    for (const key of await sitting.inOrderOfLogins(keys)) {
      try {
        await sitting.watch(key, async ({ page }, open) => {
          const ms = longestFrameMs(await trace(page, open));
          times.push([key, ms]);
          // All samples take many minutes.
          if (ms > LONGEST_FRAME_MS) console.log(`  ${key}: ${Math.round(ms)} ms`);
        });
      } catch (error) {
        console.log(`  ${key} is not measured: ${messageOf(error)}`);
        process.exitCode = 1;
      }
    }
    times.sort(([, a], [, b]) => b - a);
    const slow = times.filter(([, ms]) => ms > LONGEST_FRAME_MS).length;
    const worst = times.slice(0, Math.max(slow, LISTED)).map(([key, ms]) => `${key} ${Math.round(ms)}`);
    return [
      {
        what: `${times.length} samples, first opening: longest frame`,
        value: times[0][1],
        unit: 'ms',
        limit: LONGEST_FRAME_MS,
        note: `${slow} miss it; median ${Math.round(times[times.length >> 1][1])}; ${worst.join(', ')}`,
      },
    ];
  });
}
