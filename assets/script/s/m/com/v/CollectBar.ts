import { instantiate, isValid, type Node, type Prefab, type Vec2 } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { ResMgr } from '#m/mgr/ResMgr';
import { TimedBar } from './TimedBar';

const DEPTH = 99;

type Done = ((isFull: boolean) => void) | null;

/** A bar of collecting that loads itself, calls back when it is full, and goes. */
export class CollectBar extends TimedBar {
  declare static readonly I: CollectBar | null;

  /** `done` gets false when the bar cannot be shown. */
  static Show(
    parent: Node,
    seconds: number,
    done: Done,
    titleIndex = 0,
    position: Vec2 = { x: 0, y: 0 },
    name = 'CollectBar',
    digId: number | null = null,
  ): void {
    const failed = () => done?.(false);
    const arrived = (prefab: Prefab) => {
      if (!isValid(parent)) return failed();
      const node = Object.assign(instantiate(prefab), { name, position });
      parent.addChild(node, DEPTH);
      node.need('', CollectBar).init(parent, seconds, done, titleIndex, digId);
    };
    ResMgr.I.getPrefab('p/m/com/CollectBar', arrived, GmMgr.current, undefined, failed);
  }

  _parent: Node | null = null;

  init(parent: Node, seconds: number, done: Done, titleIndex = 0, digId: number | null = null): void {
    this._parent = parent;
    this.begin(titleIndex, digId);
    this.runFor(seconds, () => {
      this.finish();
      done?.(true);
    });
  }

  finish(): void {
    this.stop();
    this.colse();
  }
}
