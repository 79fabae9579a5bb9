/*
 * Gives the base pool a shared instance and the path for `MsgToast1` nodes.
 */
import { single } from '#m/uts/single';
import { ToastPool } from './ToastPool';

/** The nodes that `MsgToast` shows. */
export class FlyPool extends ToastPool {
  static override get I(): FlyPool {
    return single(FlyPool);
  }

  protected readonly path = 'p/com/MsgToast';
}
