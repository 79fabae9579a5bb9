/** `npm run art [-- filter… --jobs n --force --sheet --screens --missing]`: see ../README.md. */
import { availableParallelism } from 'node:os';
import { parseArgs } from 'node:util';
import { writeContactSheets } from './contactSheet';
import { drawChanged } from './drawChanged';
import { missingPaths } from './missing';
import { LOOK, STORE } from './places';

/**
 * Parsing is strict by default, so a mistyped option throws before any work starts. What is not an
 * option becomes a filter.
 */
const { values, positionals: filters } = parseArgs({
  allowPositionals: true,
  options: {
    jobs: { type: 'string' },
    force: { type: 'boolean' },
    sheet: { type: 'boolean' },
    screens: { type: 'boolean' },
    missing: { type: 'boolean' },
  },
});

// The modes exclude each other and the first match wins: `--sheet --missing` writes contact sheets
// only. Filters count for sheets and for drawing, not for the other two.
if (values.sheet) {
  console.log((await writeContactSheets(filters)).join('\n'));
} else if (values.screens) {
  // Imported here so that the other modes never load the screens and what they depend on.
  const { writeScreens } = await import('#look/interface/screens/screens');
  console.log((await writeScreens()).join('\n'));
} else if (values.missing) {
  // Each line starts with its path, so sorting the finished lines sorts by path.
  const lines = [...missingPaths()].map(([path, file]) => `${path.padEnd(48)} ${file}`);
  console.log([...lines.sort(), `${lines.length} missing`].join('\n'));
} else {
  // A missing, unreadable or zero `--jobs` is falsy as a number and falls back to the available
  // processors; a negative one is raised to 1.
  const jobs = Math.max(1, Number(values.jobs) || availableParallelism());
  const run = { look: LOOK, store: STORE, filters, jobs, force: values.force, log: console.log };
  const { drawn, unchanged, failed } = await drawChanged(run);
  console.log(`${drawn.length} drawn, ${unchanged.length} unchanged, ${failed.length} failed ${failed.join(' ')}`);
  // A run that neither drew anything nor found anything unchanged counts as failed too. Setting
  // the code instead of exiting lets pending output finish.
  if (failed.length > 0 || drawn.length + unchanged.length === 0) process.exitCode = 1;
}
