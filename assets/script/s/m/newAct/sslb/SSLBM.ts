import { ModBse } from '#m/ui/ModBse';
import { single } from '#m/uts/single';
import type { S2CPetShare } from '#types/proto';

/** The pet-share activities: what the player holds of each one's pet. */
export class SSLBM extends ModBse {
  static get I(): SSLBM {
    return single(SSLBM);
  }

  /** By activity id. */
  readonly LBData: Record<number, Pick<S2CPetShare, 'PetId' | 'MyAmount'> | undefined> = {};
}
