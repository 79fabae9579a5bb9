import { instantiate, isValid, loader, type Node, type Prefab, touches } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { ResMgr } from '#m/mgr/ResMgr';
import { LoadAgain } from './LoadAgain';
import { type Wait, Waiting } from './Waiting';
import { stand } from './wishes';

export interface CreateOptions {
  prefabName: string;
  parent: Node | null;
  x?: number;
  y?: number;
  /** Runs while the node is still off the scene. */
  onloadCall?(node: Node): void;
  /** Runs when it is on the scene: after `onLoad`, before `start`. */
  callFunc?(node: Node): void;
  /** Accepted and never called. */
  errorFunc?(): void;
}

/** Loads that one request makes before it gives up. */
export const maxTry = 3;

/** Stands in a frame for a view whose layout is not among the resources. */
const NO_LAYOUT = 'p/com/NoLayout';

export function logWindowError(text: string): void {
  console.error(`__FILETER__${text}`);
}

/** Nothing is answered to a game that has been restarted meanwhile. */
function loadUnseen(path: string, tries: number, arrived: (prefab: Prefab) => void, failed?: () => void): void {
  const again = () =>
    tries > 1 && loader.has('prefab', path) ? loadUnseen(path, tries - 1, arrived, failed) : failed?.();
  ResMgr.I.getPrefab(path, (prefab) => arrived(prefab), GmMgr.current, undefined, again);
}

/** For a layout that the player waits for: see `Waiting`. */
export function loadPrefab(
  path: string,
  tries: number,
  arrived: (prefab: Prefab) => void,
  failed?: () => void,
  wish?: unknown[],
): void {
  Waiting.I.for({ paths: [path], failed, wish }, (...ends) => loadUnseen(path, tries, ...ends), arrived);
}

/** Those on which windows and popups stand. */
export function windowLayers(): Node[] {
  const layers = GmMgr.current;
  return layers ? [layers.sectUI, layers.defaultUI, layers.topUI, layers.popOverUI] : [];
}

/** A window or popup stands open that the player has tapped for. The chat never opens by itself. */
export function hasAskedWindow(): boolean {
  const windows = windowLayers().flatMap(({ children }) => children);
  return (
    windows.some(({ active, isTappedFor }) => active && isTappedFor) ||
    Boolean(GmMgr.current?.chatUI.children.some(({ active }) => active))
  );
}

const isInWindows = (node: Node | null) =>
  [...windowLayers(), GmMgr.current?.chatUI].some((layer) => layer && node?.isWithin(layer));

/** The player waits for what goes into a window; not for an effect on the map or a mark in the lobby. */
export function loaderFor(parent: Node | null): typeof loadPrefab {
  return isInWindows(parent) ? loadPrefab : loadUnseen;
}

/**
 * A new node of a window's view, off the scene. Its frame is fetched alongside, to be at hand when it is asked for.
 * A window without a layout still opens, and the log says so.
 */
export function loadView(
  { path, frame, wish, failed }: Pick<Wait, 'wish' | 'failed'> & { path: string; frame: string },
  arrived: (node: Node) => void,
): void {
  const known = loader.has('prefab', path);
  if (!known) logWindowError(`预制件:${path},加载错误`);
  const layout = known ? path : NO_LAYOUT;
  loader.load('prefab', frame, () => {});
  Waiting.I.for<Prefab>(
    { paths: [layout, frame], wish, failed },
    (...ends) => loadUnseen(layout, 1, ...ends),
    (prefab) => arrived(instantiate(prefab)),
  );
}

/** Puts a new instance under its parent; gives null when that is gone. */
export function placeInstance(prefab: Prefab, options: CreateOptions): Node | null {
  const { prefabName, parent, x = 0, y = 0 } = options;
  if (!isValid(parent)) {
    logWindowError(`createUi:${prefabName}父级已清除`);
    return null;
  }
  const node = instantiate(prefab);
  node.setPosition(x, y);
  options.onloadCall?.(node);
  if (windowLayers().includes(parent)) stand(node, parent);
  else parent.addChild(node);
  options.callFunc?.(node);
  return node;
}

export function createUi(options: CreateOptions): void {
  const { prefabName, parent } = options;
  const isPopup = parent !== null && windowLayers().includes(parent);
  // An impatient player wants one popup; news that come together want one each.
  const wish = isPopup && touches.heard ? [prefabName, parent] : undefined;
  const failed = () => {
    const isPage = !isPopup && isInWindows(parent) && loader.has('prefab', prefabName);
    if (isPage && isValid(parent)) LoadAgain.offer(parent, () => createUi(options));
  };
  loaderFor(parent)(prefabName, maxTry, (prefab) => placeInstance(prefab, options), failed, wish);
}
