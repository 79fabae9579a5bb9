import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId, type Sent, type XBSelection } from '#types/proto';

/** The double wheel's own request. Its draws are a hunt's. */
export class DqdTurnN extends NetBse {
  static get I(): DqdTurnN {
    return single(DqdTurnN);
  }

  /** Fills slots with the player's choices. */
  choose(ActId: number, Items: Sent<XBSelection>[]): void {
    const done = () => E.I.onE(EId.On_XBSelectItem, ActId);
    this.ask(ProtoId.C2SXBSelectItem_ID, { ActId, Items }, { done });
  }
}
