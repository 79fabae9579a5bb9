import type { Asset, AssetKind } from '#engine';
import { steadyMs } from '#m/uts/steadyClock';

/** Waiting pictures are served in this order. */
export enum Priority {
  map,
  img,
  effect,
}

export type OnLoaded<Loaded, Data, Context> = (this: Context, asset: Loaded, useData: Data) => void;
export type OnFailed<Data, Context> = (this: Context, path: string, useData: Data) => void;

/**
 * What follows the path in every load. The callback runs only while the context and the use data, if they are nodes or
 * components, are still valid; it runs inside the call when the asset is loaded already.
 */
export type Request<Loaded, Data, Context> = [
  callback?: OnLoaded<Loaded, Data, Context> | null,
  context?: Context,
  useData?: Data,
  onFailed?: OnFailed<Data, Context> | null,
];

/** One request for a resource. */
export interface ResItem {
  path: string;
  jsonPath: string;
  resType: AssetKind;
  /** What the operation does with the loaded asset. */
  complete(asset: Asset, item: ResItem): void;
  callback?: OnLoaded<unknown, unknown, unknown> | null;
  context?: unknown;
  useData?: unknown;
  nullCallback?: OnFailed<unknown, unknown> | null;
  /** A picture that keeps failing arrives blank and fills in later. On unless there is a failure callback. */
  takesBlank: boolean;
  /** As the requester believes; the catalog knows the real ending of every file. */
  suffix: string;
  priority: Priority;
  loadedData?: Asset;
  /** When it was made, in ms. */
  timeMark: number;
  /** Attempts so far. */
  retry: number;
}

export function createResItem<Loaded, Data, Context>(
  path: string,
  resType: AssetKind,
  complete?: ResItem['complete'],
  ...request: Request<Loaded, Data, Context>
): ResItem {
  const [callback, context, useData, nullCallback] = request as Request<unknown, unknown, unknown>;
  return {
    path,
    jsonPath: path,
    resType,
    complete: complete ?? (() => {}),
    callback,
    context,
    useData,
    nullCallback,
    takesBlank: !nullCallback,
    suffix: 'png',
    priority: Priority.img,
    timeMark: steadyMs(),
    retry: 0,
  };
}

export function poolKey(path: string, kind: AssetKind): string {
  return `${path}.${kind}`;
}
