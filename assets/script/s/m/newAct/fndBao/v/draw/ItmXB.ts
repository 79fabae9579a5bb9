import { act, type Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import type { XunBaoPrize } from '#types/proto';
import { FdXHd } from './FdXHd';

const FLOAT = { height: 8, seconds: 1.2 };

/** The prizes of a hunt for items, floating above an altar with the rarest on top. */
export class ItmXB extends CmpBse {
  places: Node[] = [];

  init(actId: number, prizes: readonly XunBaoPrize[]): void {
    for (const [at, place] of this.places.entries()) {
      place.active = at < prizes.length;
      if (place.active) place.need('', FdXHd).setD(prizes[at], actId);
    }
  }

  override start(): void {
    for (const [at, place] of this.places.entries()) {
      const by = (height: number) => act.moveBy(FLOAT.seconds, 0, height);
      const drift = act.repeatForever(act.sequence(by(FLOAT.height), by(-FLOAT.height)));
      place.runAction(
        act.sequence(
          act.wait((at % 4) * 0.3),
          act.call(() => place.runAction(drift)),
        ),
      );
    }
  }
}
