import { single } from '#m/uts/single';
import { ProtoId } from '#types/proto';
import { PackN } from './PackN';

/** The requests of the shop whose gifts cost money or an item. */
export class QDSCN extends PackN {
  static get I(): QDSCN {
    return single(QDSCN);
  }

  sendExchangeGift(ActId: number, Gid: number): void {
    this.ask(ProtoId.C2SExchangeAtRShop_ID, { ActId, Gid }, { quiet: true });
  }
}
