import { instantiate, type Node, NodePool, type Prefab } from '#engine';
import { ResMgr } from '#m/mgr/ResMgr';
import { CmpBse } from './CmpBse';

const MADE_AHEAD = 10;

/** Hands out the nodes of one kind of toast, and loads their prefab when it is first wanted. Never on a node. */
export abstract class ToastPool extends CmpBse {
  readonly flyPool = new NodePool();
  /** The most nodes that are kept when they come back. */
  poolNum = 0;

  protected abstract readonly path: string;
  private _pfb_fly: Prefab | null = null;
  private loading = false;

  get pfb_fly(): Prefab | null {
    if (!this._pfb_fly?.isValid) this.load();
    return this._pfb_fly;
  }

  set pfb_fly(prefab: Prefab | null) {
    this._pfb_fly = prefab;
  }

  setModel(prefab: Prefab | null): void {
    if (!prefab) return;
    this._pfb_fly = prefab;
    this.init();
  }

  init(): void {
    const prefab = this._pfb_fly;
    for (let made = 0; prefab && made < MADE_AHEAD; made++) this.flyPool.put(instantiate(prefab));
  }

  add(): Node | null {
    const prefab = this.pfb_fly;
    return prefab && instantiate(prefab);
  }

  /** Null while the prefab is on its way. */
  get(): Node | null {
    return this.pfb_fly && (this.flyPool.get() ?? this.add());
  }

  put(node: Node): void {
    if (this.flyPool.size() < this.poolNum) this.flyPool.put(node);
    else node.destroy();
  }

  clear(): void {
    this.flyPool.clear();
  }

  onDrop(): void {
    this.clear();
  }

  private load(): void {
    this._pfb_fly = null;
    if (this.loading) return;
    this.loading = true;
    const done = (prefab: Prefab | null) => {
      this.loading = false;
      this._pfb_fly = prefab;
    };
    ResMgr.I.getPrefab(this.path, done, null, undefined, () => done(null));
  }
}
