import { CmpBse } from '#m/ui/CmpBse';
import type { RankEntry } from '../rankEntries';
import type { RankSeat } from './RankSeat';

/** The first places of a ranking on their pedestals. */
export class RankPodium extends CmpBse {
  seats: RankSeat[] = [];

  show(entries: readonly RankEntry[]): void {
    for (const [index, seat] of this.seats.entries()) {
      seat.show(
        index + 1,
        entries.find(({ place }) => place === index + 1),
      );
    }
  }
}
