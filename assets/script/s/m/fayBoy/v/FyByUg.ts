import { CmpBse } from '#m/ui/CmpBse';
import type { Growth } from '../ids';
import type { FyByBt } from './FyByBt';
import type { FyByTp } from './FyByTp';

/** The upgrade page, for levels or for stages. */
export class FyByUg extends CmpBse {
  top!: FyByTp;
  bottom!: FyByBt;

  /** The top part comes first: it makes the choice that the bottom part reads. */
  stData(mode: Growth): void {
    this.top.stData(mode);
    this.bottom.stData(mode);
  }
}
