import { single } from '#m/uts/single';
import { ToastPool } from './ToastPool';

/** The nodes that `StrToast` shows. */
export class StrFlyPool extends ToastPool {
  static override get I(): StrFlyPool {
    return single(StrFlyPool);
  }

  protected readonly path = 'p/com/StrToast';
}
