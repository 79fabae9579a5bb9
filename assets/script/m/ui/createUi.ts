import { instantiate, isValid, loader, type Node, type Prefab } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { ResMgr } from '#m/mgr/ResMgr';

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
export function loadPrefab(path: string, tries: number, arrived: (prefab: Prefab) => void, failed?: () => void): void {
  const again = () =>
    tries > 1 && loader.has('prefab', path) ? loadPrefab(path, tries - 1, arrived, failed) : failed?.();
  ResMgr.I.getPrefab(path, (prefab) => arrived(prefab), GmMgr.current, undefined, again);
}

/** A new node of a window's view, off the scene. A window without a layout still opens, and the log says so. */
export function loadView(path: string, arrived: (node: Node) => void, failed?: () => void): void {
  const known = loader.has('prefab', path);
  if (!known) logWindowError(`预制件:${path},加载错误`);
  loadPrefab(known ? path : NO_LAYOUT, 1, (prefab) => arrived(instantiate(prefab)), failed);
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
  parent.addChild(node);
  options.callFunc?.(node);
  return node;
}

export function createUi(options: CreateOptions): void {
  loadPrefab(options.prefabName, maxTry, (prefab) => placeInstance(prefab, options));
}
