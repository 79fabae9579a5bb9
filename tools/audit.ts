/**
 * `npm run audit -- [--slowest | --rough | --stale] [--every 40] [folder or sample ...]` looks at every window, without a browser;
 * `--random 20000 [--seed 1]` taps anywhere. See `audit/README.md`.
 */
import { readFileSync, rmSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { basename, dirname, join } from 'node:path';
import { parseArgs } from 'node:util';
import type { Sample, Unopened } from '#m/ui/samples';
import type { Finding, Inspection } from './audit/Finding';
import { Helper } from './audit/Helper';
import type { Road } from './audit/RoadBook';
import { keepRoads, roadsOf, unreachedLayouts } from './audit/reachable';
import * as sources from './audit/sources';
import { layoutFiles } from './build/layouts';
import { firstLine, tellFailures } from './lib/failures';
import { liesIn, listModules, messageOf, ROOT } from './lib/files';
import { NO_LAYOUT } from './wires/oneEnd';

type Lobby = { query: Sample['query']; buttons: string[] };
type Listed = { file: string; key: string; query?: Sample['query'] };

/** Starting a helper costs about as much as this many samples. */
const SAMPLES_PER_HELPER = 3;
/** Whoever audits one feature shares the machine with others. */
const HELPERS_FOR_A_FEATURE = 3;
const PROGRESS_MS = 30_000;
const CHANGE_OF_ACCOUNT = 'change of account';
/** A helper taps so often at random before it begins a new game. */
const TAPS_PER_GAME = 100;

const started = Date.now();
const { values: flags, positionals } = parseArgs({
  options: {
    slowest: { type: 'boolean' },
    stale: { type: 'boolean' },
    rough: { type: 'boolean' },
    every: { type: 'string' },
    random: { type: 'string' },
    seed: { type: 'string' },
  },
  allowPositionals: true,
});
// What costs a player something is looked for where server and state are in order, and no stopwatch runs.
if (!flags.slowest && !flags.rough && !flags.stale && !flags.random) process.env.LAWS ??= '1';
const words = positionals.map((word) => word.replace(/^\.\/|\/$/g, ''));
const isWhole = words.length === 0;
const isAsked = (path: string) => isWhole || words.some((word) => liesIn(path, word));

const paths = ['assets/script', 'assets/prefab'].flatMap((folder) => listModules(folder));
const code = new Map(paths.map((path) => [path, readFileSync(join(ROOT, path), 'utf8')]));
const sampleFiles = paths.filter((path) => path.endsWith('/samples.ts'));
const findings: Finding[] = [];

function report(found: Finding[]): void {
  for (const one of found) {
    // A shared frame's flaw is told by the first window that has it; the others are named at the end.
    const known = findings.find(({ kind, what }) => kind === one.kind && what === one.what);
    if (known) {
      known.also = [...(known.also ?? []), one.where];
      continue;
    }
    findings.push(one);
    console.log(`${one.kind.padEnd(10)} ${one.where}\n${indented(one.what)}`);
  }
}

function indented(text: string): string {
  return text.replace(/^/gm, ' '.repeat(13));
}

function reportOthers(): void {
  for (const { kind, where, what, also } of findings) {
    if (also)
      console.log(`\n${kind} of ${where} also in ${also.length} more:\n${indented([what, ...also].join('\n'))}`);
  }
}

/**
 * Every helper goes on in the file that it has begun, because it knows what taps have led to there. Then it takes the
 * fullest that nobody has begun, and at last helps out with the others.
 */
async function share(samples: Listed[], work: (helper: Helper, sample: Listed) => Promise<unknown>): Promise<void> {
  const waiting = new Map(samples.map(({ file }): [string, Listed[]] => [file, []]));
  for (const sample of samples) waiting.get(sample.file)?.push(sample);
  const begun = new Set<string>();
  const left = (file: string) => waiting.get(file)?.length ?? 0;
  const urgency = (file: string) => left(file) + (begun.has(file) ? 0 : samples.length);
  const nextOf = (last = '') => {
    const files = [...waiting.keys()].filter(left).sort((a, b) => urgency(b) - urgency(a));
    const file = left(last) > 0 ? last : (files[0] ?? '');
    begun.add(file);
    return waiting.get(file)?.shift();
  };
  const workOn = async (helper: Helper) => {
    for (let sample = nextOf(); sample; sample = nextOf(sample.file)) {
      const where = sample.key;
      await work(helper, sample).catch((error) => report([{ kind: 'error', where, what: messageOf(error) }]));
    }
  };
  await Promise.all(helpers.map(workOn));
}

async function rank(samples: Listed[]): Promise<void> {
  const times: (Listed & { ms: number })[] = [];
  await share(samples, async (helper, sample) => {
    const ms = await helper.ask('time', sample);
    times.push({ ...sample, ms });
    // All samples take many minutes, and a run that is cut short keeps these lines.
    if (isWhole) console.error(`${times.length}/${samples.length} ${sample.key}: ${ms.toFixed(0)} ms`);
  });
  times.sort((a, b) => b.ms - a.ms);
  for (const { ms, key, file } of times)
    console.log(`${ms.toFixed(0).padStart(5)} ms  ${key.padEnd(24)} ${dirname(file)}`);
  console.log(
    `\n${times.length} windows by their longest opening frame; median ${times[times.length >> 1]?.ms.toFixed(0)} ms`,
  );
}

/** Gives how many taps were made. */
async function inspectAll<Seen extends Pick<Inspection, 'findings' | 'taps'>>(
  samples: Listed[],
  inspect: (helper: Helper, sample: Listed) => Promise<Seen>,
  hear: (seen: Seen, sample: Listed) => void = () => {},
): Promise<number> {
  let [taps, done] = [0, 0];
  const progress = setInterval(() => {
    const minutes = ((Date.now() - started) / 60_000).toFixed(1);
    console.error(`${minutes} min: ${done}/${samples.length} windows, ${taps} taps, ${findings.length} findings`);
  }, PROGRESS_MS);
  await share(samples, async (helper, sample) => {
    const seen = await inspect(helper, sample).finally(() => done++);
    taps += seen.taps;
    hear(seen, sample);
    report(seen.findings);
  });
  clearInterval(progress);
  return taps;
}

function sumUp(samples: Listed[], taps: number, kind = 'windows'): void {
  reportOthers();
  const seconds = Math.round((Date.now() - started) / 1000);
  console.log(`\n${samples.length} ${kind}, ${taps} taps, ${findings.length} findings (${seconds} s)`);
}

async function roughen(samples: Listed[]): Promise<void> {
  sumUp(samples, await inspectAll(samples, (helper, sample) => helper.ask('roughen', sample)));
}

/**
 * Taps as a veteran anywhere, in games with seeds that count up from the first. Meanwhile another account logs in after
 * one that has seen everything.
 */
async function tapAtRandom(taps: number, firstSeed: number): Promise<void> {
  const seeds = Array.from({ length: Math.ceil(taps / TAPS_PER_GAME) }, (_, at) => String(firstSeed + at));
  const games = [CHANGE_OF_ACCOUNT, ...seeds].map((key) => ({ file: '', key }));
  employ(games.length);
  const play = async (helper: Helper, { key }: Listed) =>
    key === CHANGE_OF_ACCOUNT
      ? { findings: await helper.ask('changeAccount'), taps: 0 }
      : helper.ask('tapAtRandom', { seed: Number(key), taps: Math.min(taps, TAPS_PER_GAME) });
  sumUp(games, await inspectAll(games, play), 'games');
}

function employ(most: number): void {
  const limit = isWhole ? availableParallelism() : HELPERS_FOR_A_FEATURE;
  while (helpers.length < Math.min(limit, most)) helpers.push(new Helper(bundle.file, false));
}

/** Taps in every lobby what no lobby before it has. The fullest one comes first, and shows which buttons unfold others. */
async function tapLobbies(lobbies: Lobby[], roads: Road[]): Promise<number> {
  const known = new Set<string>();
  const jobs = new Map<string, { query: Sample['query']; known: string[] }>();
  for (const { query, buttons } of lobbies.sort((a, b) => b.buttons.length - a.buttons.length)) {
    if (buttons.every((button) => known.has(button))) continue;
    jobs.set(`lobby ${new URLSearchParams(query as Record<string, string>)}`, { query, known: [...known] });
    for (const button of buttons) known.add(button);
  }
  let menus: string[] = [];
  const work = async (helper: Helper, { key }: Listed) => {
    const seen = await helper.ask('tapLobby', { ...(jobs.get(key) ?? { query: {}, known: [] }), menus });
    if (menus.length === 0) menus = seen.menus;
    roads.push(...seen.roads);
    return seen;
  };
  const [first, ...others] = [...jobs.keys()].map((key) => ({ file: '', key }));
  return first ? (await inspectAll([first], work)) + (await inspectAll(others, work)) : 0;
}

async function audit(samples: Listed[], unopened: Unopened): Promise<void> {
  const opened = new Set<string>();
  const tapped = new Set<string>();
  /** By the id of a window that lies under another, the sample that has shown it so. */
  const covered = new Map<string, string>();
  const roads: Road[] = [];
  const lobbies = new Map<string, Lobby>();
  const keep = (inspection: Inspection, { key, query }: Listed) => {
    roads.push(...inspection.roads);
    if (query) lobbies.set(JSON.stringify(query), { query, buttons: inspection.lobbyButtons });
    for (const id of inspection.layouts) opened.add(id);
    for (const id of inspection.tapped) tapped.add(id);
    for (const id of inspection.covered) covered.set(id, key);
  };
  const inspect = (helper: Helper, sample: Listed) => helper.ask('inspect', sample);
  let taps = await inspectAll(samples, inspect, keep);
  if (isWhole) taps += await tapLobbies([...lobbies.values()], roads);

  const layouts = layoutFiles();
  // What code of another folder opens is seen when that is audited.
  const isOpenedElsewhere = (path: string) =>
    [...code].some(([file, text]) => text.includes(`'${path}'`) && !isAsked(file));
  const isOwn = ({ where, path }: Finding & { path: string }) =>
    isAsked(sources.viewOfLayout(code.get(where) ?? '') ?? where) && !isOpenedElsewhere(path);
  const unrouted = sources.unroutedFunctions(await helpers[0].ask('unrouted'));
  report(sources.unopenedLayouts(layouts, code, opened, unopened).filter(isOwn));
  report(sources.missingLayouts(code, layouts, NO_LAYOUT).filter(({ where }) => isAsked(where)));
  report(unrouted.filter(({ where }) => isWhole || words.some((word) => liesIn(where, basename(word)))));
  if (isWhole) {
    report(sources.untappedWindows(layouts, tapped, covered, unopened));
    const seen = { roads, excused: unopened };
    keepRoads(seen);
    report(unreachedLayouts(layouts, code, seen, await roadsOf(layouts, code)));
  }
  sumUp(samples, taps);
}

const bundle = await Helper.bundle();
const helpers = [new Helper(bundle.file, true)];
try {
  if (process.env.RELEASE) report(bundle.problems.map((what) => ({ kind: 'error', where: 'the build', what })));
  else for (const problem of bundle.problems) console.warn(`left out: ${problem}`);

  const { samples: all, unopened } = await helpers[0].ask('list', sampleFiles);
  const step = Number(flags.every ?? 1);
  const samples = all
    .filter(({ file, key }) => isAsked(file) || words.includes(key))
    .filter((_, at) => at % step === 0);
  const unknown = words.filter((word) => !all.some(({ file, key }) => key === word || liesIn(file, word)));
  if (unknown.length > 0) throw new Error(`No samples.ts lies in, and no sample is called: ${unknown.join(', ')}`);
  for (const { file, key } of samples) {
    const twin = all.find((other) => other.key === key && other.file !== file);
    if (twin) report([{ kind: 'error', where: file, what: `${twin.file} has a sample "${key}" too` }]);
  }

  if (!flags.random || flags.rough) employ(samples.length / SAMPLES_PER_HELPER);
  if (flags.slowest) await rank(samples);
  else if (flags.stale) sumUp(samples, await inspectAll(samples, (helper, sample) => helper.ask('age', sample)));
  else if (flags.rough) await roughen(samples);
  else if (!flags.random) await audit(samples, unopened);
  if (flags.random) await tapAtRandom(Number(flags.random), Number(flags.seed ?? 1));
  tellFailures(findings.map(({ kind, where, what }) => ({ what: `${kind} ${where}: ${firstLine(what)}` })));
  process.exitCode = findings.length > 0 ? 1 : 0;
} catch (error) {
  console.error(messageOf(error));
  process.exitCode = 1;
} finally {
  for (const helper of helpers) helper.stop();
  rmSync(bundle.file);
}
