import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { assetId } from '#engine/assets/formats';
import type { Unopened } from '#m/ui/samples';
import { UI_PH } from '#m/ui/UICfg';
import { listModules, ROOT, writeAtomically } from '../lib/files';
import { NO_TAP } from '../wires/oneEnd';
import { parseAhead } from '../wires/syntax';
import { CodeRoads } from './CodeRoads';
import type { Finding } from './Finding';
import type { Road } from './RoadBook';
import { type Sources, unopenedLayouts } from './sources';

const MOST_WAYS = 3;
const ADVICE = `Nothing that a player reaches opens it. Build the way there: a button, an activity's entrance, a jump that a table names.
What no player shall see stands in NO_TAP of tools/wires/oneEnd.ts, with the reason. \`npm run reach\` checks again without an audit.`;

const SEEN_BY_NOW = 'A player can reach it: take it out of NO_TAP in tools/wires/oneEnd.ts.';

/** The whole audit leaves here what its taps have shown. */
const SEEN = join(ROOT, '.cache/audit/roads.json');

interface Seen {
  roads: Road[];
  /** The layouts that the samples excuse. */
  excused: Unopened;
}

export function keepRoads(seen: Seen): void {
  writeAtomically(SEEN, JSON.stringify(seen));
}

export function keptRoads(): Seen | undefined {
  return existsSync(SEEN) ? JSON.parse(readFileSync(SEEN, 'utf8')) : undefined;
}

/** The places that are reached from these, by roads alone. */
export function reachableBy(roads: readonly Road[], start: Iterable<string> = []): Set<string> {
  const reached = new Set(start);
  let left = roads;
  for (let before = -1; before < reached.size; ) {
    before = reached.size;
    const open = new Set(left.filter(({ from }) => from.every((place) => reached.has(place))));
    for (const { to } of open) for (const place of to) reached.add(place);
    left = left.filter((road) => !open.has(road));
  }
  return reached;
}

/** Taps lead on from what code has opened, and code from what taps have. */
export function reachedPlaces(roads: readonly Road[], code: Pick<CodeRoads, 'reach'>): Set<string> {
  let reached = reachableBy(roads);
  for (let before = -1; before < reached.size; ) {
    before = reached.size;
    reached = reachableBy(roads, [...reached, ...code.reach(reached)]);
  }
  return reached;
}

/** What leads on from the taps of an audit, by today's source text. */
export async function roadsOf(layouts: ReadonlyMap<string, string>, code: Sources): Promise<CodeRoads> {
  await parseAhead([...code].filter(([file]) => file.endsWith('.ts')));
  const tables = listModules('assets/table').map((file): [string, string] => [
    file,
    readFileSync(join(ROOT, file), 'utf8'),
  ]);
  return new CodeRoads([...code, ...tables], layouts, UI_PH);
}

/** The layouts to which neither taps lead from a lobby, nor the code of what a player has reached. */
export function unreachedLayouts(
  layouts: ReadonlyMap<string, string>,
  code: Sources,
  { roads, excused }: Seen,
  codeRoads: CodeRoads,
): Finding[] {
  const reached = reachedPlaces(roads, codeRoads);
  const ids = new Set([...reached].map((place) => assetId('file', place)));
  const unseen = Object.values(NO_TAP).flat();
  const found = unopenedLayouts(layouts, code, ids, excused).flatMap(({ where, path }): Finding[] => {
    if (unseen.some((start) => path.startsWith(start))) return [];
    const ways = roads.filter(({ to }) => to.includes(path)).map(({ from }) => from.join(' + '));
    const known = ways.length > 0 ? `Taps lead there only from ${ways.slice(0, MOST_WAYS).join(', or from ')}.\n` : '';
    return [{ kind: 'unreached', where, what: `${path}\n${known}${ADVICE}` }];
  });
  const seen = unseen.filter((start) => [...reached].some((path) => path.startsWith(start)));
  return [...found, ...seen.map((path): Finding => ({ kind: 'unreached', where: path, what: SEEN_BY_NOW }))];
}
