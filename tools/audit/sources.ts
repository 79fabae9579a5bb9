/** What the audit learns from the source text and the tables, without opening a window. */
import { join, posix } from 'node:path';
import { assetId } from '#engine/assets/formats';
import type { Unopened } from '#m/ui/samples';
import { UI_PH } from '#m/ui/UICfg';
import { ROOT } from '../lib/files';
import { NO_TAP } from '../wires/oneEnd';
import type { Finding } from './Finding';
import type { Road } from './RoadBook';
import { reachableBy } from './reachable';

/** Source text by path. */
export type Sources = ReadonlyMap<string, string>;

export interface FunctionRow {
  file: string;
  id: number;
  name: string;
}

const MOST_WAYS = 3;
const PATH_LIST = 'assets/script/m/ui/UICfg.ts';

/** The whole audit leaves here the layouts that no taps reach. */
export const UNREACHED = join(ROOT, '.cache/audit/unreached.txt');

/** A path in quotes that does not end in "/", or a key of `UI_PH`. */
export function missingLayouts(code: Sources, layouts: ReadonlyMap<string, string>, excused: Unopened): Finding[] {
  return [...code].flatMap(([where, text]) => {
    if (where === PATH_LIST) return [];
    const uses = [...withoutComments(text).matchAll(/'(p\/[\w/]+\w)'|\bUI_PH\.(\w+)/g)];
    const paths = uses.map(([, path, key]) => path ?? UI_PH[key as keyof typeof UI_PH]);
    const missing = new Set(paths.filter((path) => path && !layouts.has(path) && !excused[path]));
    return [...missing].map((what): Finding => ({ kind: 'no layout', where, what }));
  });
}

/** A layout that an opened one imports is a part of it. Effects (`e/`) are not counted, nor files of mere parts. */
export function unopenedLayouts(
  layouts: ReadonlyMap<string, string>,
  code: Sources,
  openedIds: ReadonlySet<string>,
  excused: Unopened,
): Finding[] {
  const isOpened = (path: string) => excused[path] || openedIds.has(assetId('file', path));
  const reached = new Set([...layouts].filter(([path]) => isOpened(path)).map(([, file]) => file));
  for (const file of reached) {
    for (const [, from] of (code.get(file) ?? '').matchAll(/ from '((?:\.|#prefab)[^']*)'/g)) {
      const path = from.startsWith('.') ? posix.join(file, '..', from) : from.replace('#prefab', 'assets/prefab');
      reached.add(`${path}.tsx`);
    }
  }
  return [...layouts].flatMap(([path, file]): Finding[] => {
    const isLayout = path.startsWith('p/') && /^export (default|\{.*\bdefault\b)/m.test(code.get(file) ?? '');
    if (!isLayout || reached.has(file)) return [];
    return [{ kind: 'unopened', where: file, what: `no sample and no tap opens ${path}` }];
  });
}

/** A layout to which no chain of taps leads from a lobby. */
export function unreachedLayouts(
  layouts: ReadonlyMap<string, string>,
  code: Sources,
  roads: readonly Road[],
  excused: Unopened,
): Finding[] {
  const reached = new Set([...reachableBy(roads)].map((place) => assetId('file', place)));
  return unopenedLayouts(layouts, code, reached, excused).flatMap(({ where, what }): Finding[] => {
    const path = what.split(' ').at(-1) ?? '';
    if (Object.keys(NO_TAP).some((start) => path.startsWith(start))) return [];
    const ways = roads.filter(({ to }) => to.includes(path)).map(({ from }) => from.join(' + '));
    const known = ways.length > 0 ? `only from ${ways.slice(0, MOST_WAYS).join(', or from ')}` : 'from nowhere';
    return [{ kind: 'unreached', where, what: `${path}: ${known}` }];
  });
}

/** A window that only ever lay under a popup: nothing has tapped its buttons. */
export function untappedWindows(
  layouts: ReadonlyMap<string, string>,
  tapped: ReadonlySet<string>,
  covered: ReadonlyMap<string, string>,
  excused: Unopened,
): Finding[] {
  return [...layouts].flatMap(([path, file]): Finding[] => {
    const id = assetId('file', path);
    const sample = covered.get(id);
    if (!sample || tapped.has(id) || excused[path]) return [];
    return [
      { kind: 'unopened', where: file, what: `${path} is only seen under ${sample}: give it a sample of its own` },
    ];
  });
}

/** The file of the class that a layout binds. */
export function viewOfLayout(text: string): string | undefined {
  const name = /^export default view\(\s*(\w+)/m.exec(text)?.[1];
  const from = name && new RegExp(`\\b${name}\\b[^;]* from '#([ms]/[^']+)'`).exec(text)?.[1];
  return from ? `assets/script/${from}.ts` : undefined;
}

export function unroutedFunctions(rows: FunctionRow[]): Finding[] {
  const hint = 'give it a route in feature.ts, or UI: 0 if it only holds limits';
  return rows.map(({ file, id, name }) => ({ kind: 'no route', where: file, what: `${id} ${name}: ${hint}` }));
}

function withoutComments(text: string): string {
  return text.replace(/^\s*(\/\/|\/?\*).*$/gm, '');
}
