/** `npm run bench [-- piece of a file name[:word,word] ...]`: runs every `*.bench.ts` and prints its rows as they come. */
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { Bench, Figure } from './bench/measure';
import { withBrowser } from './browser/withBrowser';
import { Bundler } from './build/Bundler';
import { listFiles, ROOT } from './lib/files';

/**
 * `npm run bench -- atlas:small,big` gives `['atlas', 'small,big']`; a wish without a colon has no
 * second part.
 */
const wanted = process.argv.slice(2).map((wish) => wish.split(':'));
const wishFor = (file: string) => wanted.find(([piece]) => file.includes(piece));

async function runInNode(file: string): Promise<Figure[]> {
  const { default: bench }: { default: Bench } = await import(pathToFileURL(join(ROOT, file)).href);
  // The first wish that fits the file supplies the words; without any, the bench gets an empty
  // list.
  return bench(wishFor(file)?.[1]?.split(',') ?? []);
}

async function runInBrowser(file: string): Promise<Figure[]> {
  const bundler = new Bundler();
  // The bundle puts the bench's exports into a global named `bench`, through which the page calls
  // it below.
  const { code } = await bundler.bundle(`export { default } from './${file}';`, {
    format: 'iife',
    globalName: 'bench',
  });
  if (bundler.problems.length > 0) throw new Error(bundler.problems.join('\n'));
  return withBrowser('long', async (browser) => {
    const page = await browser.newPage({ viewport: { width: 720, height: 1280 } });
    // Only an isolated page gets a clock that is finer than a tenth of a millisecond.
    const headers = { 'Cross-Origin-Opener-Policy': 'same-origin', 'Cross-Origin-Embedder-Policy': 'require-corp' };
    // Answers every request with an empty page, so no server has to run. It must be in place
    // before `goto`.
    await page.route('**', (route) =>
      route.fulfill({ headers, contentType: 'text/html', body: '<body style="margin:0">' }),
    );
    await page.goto('http://localhost/');
    await page.addScriptTag({ content: code });
    return page.evaluate<Figure[]>('bench.default()');
  });
}

function print({ what, value, unit = '', limit, note = '' }: Figure): void {
  // Three significant digits, turned back into a number to drop the exponent and trailing zeros:
  // 1234.5 becomes 1230.
  const amount = (number: number) => `${Number(number.toPrecision(3))} ${unit}`.trim();
  // Compares the unrounded value, and the limit itself is still within. With a limit of 10, 10.01
  // prints as 10 and yet misses.
  const verdict = limit === undefined ? '' : `${value <= limit ? 'within' : 'MISSES'} ${amount(limit)}`;
  console.log(`  ${what.padEnd(64)}  ${amount(value).padEnd(14)}  ${verdict.padEnd(16)}  ${note}`.trimEnd());
}

const all = ['engine', 'assets/script', 'tools'].flatMap((folder) =>
  listFiles(join(ROOT, folder), /\.bench\.tsx?$/).map((file) => `${folder}/${file}`),
);
const files = all.filter((file) => wanted.length === 0 || wishFor(file));

// A wish that fits no file is reported with the names to choose from, while the benches of other
// wishes still run.
for (const [piece] of wanted.filter(([piece]) => !files.some((file) => file.includes(piece)))) {
  console.error(`no bench is named "${piece}"; there are:\n  ${all.join('\n  ')}`);
  process.exitCode = 1;
}
for (const [index, file] of files.entries()) {
  console.log(`${index + 1}/${files.length} ${file}`);
  // Benches run one after another, and one that throws does not stop the rest. The exit code set
  // here is what `process.exit()` ends with.
  try {
    const run = file.includes('.browser.bench.') ? runInBrowser : runInNode;
    for (const figure of await run(file)) print(figure);
  } catch (error) {
    console.error(`${file}:`, error);
    process.exitCode = 1;
  }
}
// A bench may have woken timers of the client, which never end by themselves.
process.exit();
