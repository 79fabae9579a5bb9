/*
 * Finds the recipes whose drawing is out of date and has them drawn by several painters at once.
 * `plan` reads the recipe files, clears away what retired recipes left and queues the stale ones;
 * the workers in `drawChanged` then empty that queue. The stamps beside the recipe files carry the
 * knowledge from run to run: a recipe is current if its fingerprint matches and its files exist.
 * Files are removed only after the stamps have been rewritten, so that an old line cannot claim
 * them.
 */
import { existsSync, rmSync } from 'node:fs';
import { join, relative } from 'node:path';
import { pathToFileURL } from 'node:url';
import { Easel } from './Easel';
import { codeFingerprint, fingerprint } from './fingerprint';
import { filesIn } from './places';
import { RECIPE_FILE, type Recipe } from './recipe';
import { type Stamp, Stamps } from './Stamps';

export interface Run {
  /** Where the recipe files are looked for. */
  look: string;
  store: string;
  /** Pieces of recipe names or of recipe files' paths; none means everything. */
  filters: string[];
  /**
   * How many painters work side by side.
   */
  jobs: number;
  /**
   * Draws the chosen recipes even if they are current.
   */
  force?: boolean;
  log(line: string): void;
}

export interface Outcome {
  drawn: string[];
  unchanged: string[];
  /**
   * Holds names of recipes, and also paths of recipe files that could not be read.
   */
  failed: string[];
}

interface Job {
  recipeFile: string;
  name: string;
  /**
   * Taken while planning and stamped after drawing, so it describes the code as it was read then.
   */
  fingerprint: string;
}

/** Brings the store up to date. A recipe that fails is reported and keeps its old files; the others go on. */
export async function drawChanged(run: Run): Promise<Outcome> {
  const outcome: Outcome = { drawn: [], unchanged: [], failed: [] };
  const queue = await plan(run, outcome);
  // The workers share one queue. Taking a job involves no waiting, so no two of them get the same
  // one. Each has its own easel, as an easel takes one order at a time.
  const work = async () => {
    const easel = new Easel();
    for (let job = queue.shift(); job; job = queue.shift()) {
      outcome[(await draw(job, easel, run)) ? 'drawn' : 'failed'].push(job.name);
    }
    easel.close();
  };
  await Promise.all(Array.from({ length: run.jobs }, work));
  return outcome;
}

async function plan(run: Run, outcome: Outcome): Promise<Job[]> {
  const wanted = (text: string) => run.filters.length === 0 || run.filters.some((filter) => text.includes(filter));
  const found: Job[] = [];
  // Spans all recipe files, since reports and filters know a recipe by its name alone.
  const names = new Set<string>();
  // Read before any recipe or list: a line that another run adds later may be of an entry that this one has not seen.
  const before = filesIn(run.look, RECIPE_FILE).map((file) => [file, new Stamps(file).read()] as const);
  for (const [recipeFile, stamped] of before) {
    const label = relative(run.look, recipeFile);
    try {
      const all: Recipe[] = (await import(pathToFileURL(recipeFile).href)).default;
      for (const { name } of all) {
        // A blank would break the stamps, where spaces separate the name, the fingerprint and the
        // files.
        if (names.has(name) || /\s/.test(name)) throw new Error(`the name "${name}" is taken or has a blank`);
        names.add(name);
      }
      const chosen = all.filter(({ name }) => wanted(label) || wanted(name));
      // Files that the filters pass over are still imported, to check their names, but are neither
      // cleaned up nor fingerprinted.
      if (chosen.length === 0 && !wanted(label)) continue;
      // Gets all recipes and not just the chosen ones; otherwise a filter would make the rest look
      // retired.
      await dropRetired(recipeFile, all, stamped, run);
      const code = await codeFingerprint(recipeFile);
      found.push(...chosen.map(({ name, params }) => ({ recipeFile, name, fingerprint: fingerprint(code, params) })));
    } catch (error) {
      run.log(`cannot read ${label}: ${error}`);
      // A broken file outside the filters is logged but does not count as a failure of this run.
      if (wanted(label)) outcome.failed.push(label);
    }
  }
  const stale = found.filter((job) => run.force || !isCurrent(job, run.store));
  outcome.unchanged = found.filter((job) => !stale.includes(job)).map(({ name }) => name);
  return stale;
}

function isCurrent(job: Job, store: string): boolean {
  const stamp = new Stamps(job.recipeFile).read().get(job.name);
  // A recipe without a stamp is never current. One that wrote no files is judged by its
  // fingerprint alone.
  return stamp?.fingerprint === job.fingerprint && stamp.files.every((file) => existsSync(join(store, file)));
}

async function dropRetired(recipeFile: string, living: Recipe[], stamped: Map<string, Stamp>, run: Run): Promise<void> {
  for (const [name, { files }] of stamped) {
    if (living.some((recipe) => recipe.name === name)) continue;
    await new Stamps(recipeFile).write(name);
    removeUnclaimed(files, run);
  }
}

/** A file may have moved to another recipe, which then keeps it. */
function removeUnclaimed(files: string[], run: Run): void {
  if (files.length === 0) return;
  // Read afresh from every recipe file, whatever the filters, since any of them may claim the file
  // by now.
  const stamps = filesIn(run.look, RECIPE_FILE).flatMap((file) => [...new Stamps(file).read().values()]);
  const claimed = new Set(stamps.flatMap((stamp) => stamp.files));
  for (const file of files) if (!claimed.has(file)) rmSync(join(run.store, file), { force: true });
}

async function draw({ recipeFile, name, fingerprint }: Job, easel: Easel, run: Run): Promise<boolean> {
  const start = performance.now();
  const report = await easel.draw({ recipeFile, name, store: run.store });
  // The stamp stays as it was, so a recipe that was stale is tried again in the next run.
  if ('error' in report) {
    run.log(`FAILED ${name}: ${report.error}`);
    return false;
  }
  const stamps = new Stamps(recipeFile);
  // Must be read before the new stamp replaces the old one. If the recipe once gave a.png and
  // b.png and now gives just a.png, b.png is left over.
  const leftOver =
    stamps
      .read()
      .get(name)
      ?.files.filter((file) => !report.files.includes(file)) ?? [];
  await stamps.write(name, { fingerprint, files: report.files });
  removeUnclaimed(leftOver, run);
  run.log(`${name}  ${Math.ceil(report.bytes / 1024)} kB  ${((performance.now() - start) / 1000).toFixed(1)} s`);
  return true;
}
