import { RoleM } from '#m/mgr/RoleM';
import { PropPopup } from './PropPopup';

/** A prop for the own sword. */
export class YjPrp1 extends PropPopup {
  use(): void {
    this.useOn(RoleM.I.d.SectId);
  }
}
