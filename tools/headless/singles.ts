import { Component, Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { DAM } from '#m/mgr/DAM';
import { ResMgr } from '#m/mgr/ResMgr';
import { E } from '#m/net/E';
import { madeSingles } from '#m/uts/single';

export type State = ReadonlyMap<string, string>;

const DEEPEST = 5;

/** By path, every plain value that a single or its class holds. */
export function stateOfSingles(): State {
  const state = new Map<string, string>();
  // What belongs to the page: tables, pictures, and the bus with its empty lists.
  const met = new Set<unknown>([Config.I, ResMgr.I, DAM.I(), E.I]);
  const read = (value: unknown, path: string, depth: number): void => {
    if (typeof value === 'string' || typeof value === 'number' || typeof value === 'boolean') {
      state.set(path, String(value));
    }
    if (typeof value !== 'object' || value === null || met.has(value) || depth > DEEPEST) return;
    met.add(value);
    if (value instanceof Node || value instanceof Component) return;
    const parts =
      value instanceof Map || value instanceof Set
        ? [...value.entries()]
        : Array.isArray(value)
          ? linesOf(value)
          : fieldsOf(value);
    for (const [key, part] of parts) read(part, `${path}.${String(key)}`, depth + 1);
  };
  for (const [type, instance] of madeSingles) {
    read(instance, type.name, 0);
    for (const [key, value] of fieldsOf(type)) read(value, `static ${type.name}.${key}`, 1);
  }
  return state;
}

const KEYS = ['Id', 'ID', 'UserId', 'k', 'IId'];

/** The lines of a list have their own name, wherever they stand. */
function linesOf(list: unknown[]): [string, unknown][] {
  const key = KEYS.find((name) => list.every((line) => Object(line)[name] !== undefined));
  return Object.entries(list).map(([index, line]) => [key ? `${key}=${Object(line)[key]}` : index, line]);
}

/** Without the getters, which may make something. */
function fieldsOf(holder: object): [string, unknown][] {
  return Object.entries(Object.getOwnPropertyDescriptors(holder)).flatMap(([key, { enumerable, value }]) =>
    enumerable && value !== undefined ? [[key, value]] : [],
  );
}
