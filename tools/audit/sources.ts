/** What the audit learns from the source text and the tables, without opening a window. */
import { posix } from 'node:path';
import { assetId } from '#engine/assets/formats';
import type { Unopened } from '#m/ui/samples';
import { UI_PH } from '#m/ui/UICfg';
import type { Finding } from './Finding';

/** Source text by path. */
export type Sources = ReadonlyMap<string, string>;

export interface FunctionRow {
  file: string;
  id: number;
  name: string;
}

const PATH_LIST = 'assets/script/m/ui/UICfg.ts';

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
): (Finding & { path: string })[] {
  const isOpened = (path: string) => excused[path] || openedIds.has(assetId('file', path));
  const reached = new Set([...layouts].filter(([path]) => isOpened(path)).map(([, file]) => file));
  for (const file of reached) {
    for (const [, from] of (code.get(file) ?? '').matchAll(/ from '((?:\.|#prefab)[^']*)'/g)) {
      const path = from.startsWith('.') ? posix.join(file, '..', from) : from.replace('#prefab', 'assets/prefab');
      reached.add(`${path}.tsx`);
    }
  }
  return [...layouts].flatMap(([path, file]) => {
    const isLayout = path.startsWith('p/') && /^export (default|\{.*\bdefault\b)/m.test(code.get(file) ?? '');
    if (!isLayout || reached.has(file)) return [];
    return [{ kind: 'unopened', where: file, what: `no sample and no tap opens ${path}`, path }];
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
