import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId } from '#types/proto';

/** The request to ascend. The new step arrives as the role's `FeiShengId`. */
export class FlyUpN extends NetBse {
  static get I(): FlyUpN {
    return single(FlyUpN);
  }

  cFlyUp(done: () => void): void {
    this.ask(ProtoId.C2SFeiSheng_ID, {}, { done });
  }
}
