import { guarded, isValid, type Node, type Prefab } from '#engine';
import { TaskQueue, type TimerHandle } from '#m/uts/TaskQueue';
import { CmpBse } from './CmpBse';
import { loaderFor, placeInstance } from './createUi';

export interface PanelRequest {
  parent: Node | null;
  createData: unknown;
  once: boolean;
  tries: number;
  shown(node: Node, isNew: boolean): void;
}

const ONCE_GUARD_MS = 10_000;

/** The plain panels: at most one instance for each prefab path. */
export class Panels {
  readonly nodes = new Map<string, Node>();
  private readonly waiting = new Map<string, PanelRequest[]>();
  private readonly openPrefabOnce = new Map<string, TimerHandle>();

  show(path: string, request: PanelRequest): void {
    if (!path || this.openPrefabOnce.has(path)) return;
    if (request.once)
      this.openPrefabOnce.set(
        path,
        TaskQueue.I.setTimeout(() => this.liftGuard(path), ONCE_GUARD_MS),
      );

    const node = this.nodes.get(path);
    if (isValid(node)) {
      node.parent ??= request.parent;
      node.active = true;
      node.setSiblingIndex(node.parent?.childrenCount ?? 0);
      request.shown(node, false);
      return;
    }
    this.nodes.delete(path);
    const others = this.waiting.get(path);
    this.waiting.set(path, [...(others ?? []), request]);
    if (!others)
      loaderFor(request.parent)(
        path,
        request.tries,
        (prefab) => this.create(path, prefab),
        () => this.forget(path),
      );
  }

  close(path: string): void {
    const node = this.nodes.get(path);
    this.nodes.delete(path);
    if (node?.parent) node.destroy();
  }

  stop(): void {
    for (const path of this.openPrefabOnce.keys()) this.liftGuard(path);
  }

  private create(path: string, prefab: Prefab): void {
    const requests = this.waiting.get(path) ?? [];
    const { parent, createData } = requests.find((request) => isValid(request.parent)) ?? requests[0];
    const node = placeInstance(prefab, { prefabName: path, parent });
    // Only now: the panel may have been asked for again from an `onLoad` inside it.
    const all = this.waiting.get(path) ?? [];
    this.forget(path);
    if (!node) return;
    this.nodes.set(path, node);
    const view = node.getComponent(CmpBse);
    if (view) {
      view.createData = createData;
      view.resourcePathKey = path;
    }
    for (const request of all) guarded(path, () => request.shown(node, true));
  }

  /** The load has ended, either way: the next tap may ask anew. */
  private forget(path: string): void {
    this.waiting.delete(path);
    this.liftGuard(path);
  }

  private liftGuard(path: string): void {
    TaskQueue.I.clearTimeout(this.openPrefabOnce.get(path));
    this.openPrefabOnce.delete(path);
  }
}
