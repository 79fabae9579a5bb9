/** `npm run bot -- [--seed 7] [--taps 600] [--whole 3,7] [--tell] [--as veteran=1] [--errors] [14]`: plays a new role, or who is named, through so many days. See `audit/README.md`. */
import { rmSync } from 'node:fs';
import { parseArgs } from 'node:util';
import { Helper } from './audit/Helper';
import { type Failure, tellFailures } from './lib/failures';
import { messageOf } from './lib/files';

const { values: flags, positionals } = parseArgs({
  options: {
    seed: { type: 'string' },
    taps: { type: 'string' },
    whole: { type: 'string' },
    tell: { type: 'boolean' },
    as: { type: 'string' },
    errors: { type: 'boolean' },
  },
  allowPositionals: true,
});
const days = Number(positionals[0] ?? 14);
const seed = Number(flags.seed ?? 1);
/** A day also ends when nothing is left to do. */
const taps = Number(flags.taps ?? 600);
/** Days that end only then. */
const wholeDays = (flags.whole ?? '').split(',').map(Number);
const MOST_TAPS = 3000;
// Its games are watched for what costs a player something.
process.env.LAWS ??= '1';

function list(title: string, entries: string[]): void {
  for (const entry of entries) console.log(`  ${title.padEnd(7)} ${entry.replace(/\n/g, '\n          ')}`);
}

const failures: Failure[] = [];
const bundle = await Helper.bundle();
for (const problem of bundle.problems) console.warn(`left out: ${problem}`);
const helper = new Helper(bundle.file, true);
try {
  for (let day = 1; day <= days; day++) {
    const seen = await helper.ask('live', {
      day,
      seed,
      taps: wholeDays.includes(day) ? MOST_TAPS : taps,
      tells: flags.tell ?? false,
      query: flags.as ?? '',
    });
    console.log(
      `day ${day}: level ${seen.level}, stage ${seen.stage}, might ${seen.might}, task ${seen.task}, ${seen.open} functions, ${seen.lobby} buttons in the lobby, ${seen.lit.length} badges stay lit, ${seen.errors.length} errors, stuck ${seen.stuck.length}; ${seen.taps} taps in ${seen.minutes} min`,
    );
    if (seen.opened.length > 0) console.log(`  opened  ${seen.opened.join(' ')}`);
    list('lit', seen.lit);
    list('vain', seen.vain);
    list('error', seen.errors);
    list('stuck', seen.stuck);
    const faults = flags.errors ? seen.errors : [...seen.errors, ...seen.stuck];
    failures.push(...faults.map((what) => ({ what: `day ${day}: ${what}` })));
  }
} catch (error) {
  console.error(messageOf(error));
  failures.push({ what: messageOf(error) });
} finally {
  helper.stop();
  rmSync(bundle.file);
}
tellFailures(failures);
process.exitCode = failures.length > 0 ? 1 : 0;
