import type { PartnerKind } from '../ids';

/** One partner that can be sent on a bounty task. */
export class PtrHead {
  sysType: PartnerKind | 0 = 0;
  /** The instance: a pet's own id, and for the other kinds the same as `IId`. */
  Id = '';
  IId = '';
  Name = '';
  Quality = 0;
  Rarity = 0;
  AnimId = 0;
  /** The picture's path, where `AnimId` is not above 0. */
  AnimStr = '';
  Type = 0;
  Reborn = 0;
  Level = 0;
  Star = 0;
  OwnId = 0;
  OwnAreaId = 0;
  World = '';
  OwnName = '';

  constructor(fields: Partial<PtrHead> = {}) {
    Object.assign(this, fields);
  }

  /** Two players may own the same fairy, so the owner counts. */
  is(other: PtrHead): boolean {
    const { sysType, Id, IId, OwnId, OwnAreaId } = other;
    return (
      this.sysType === sysType &&
      this.Id === Id &&
      this.IId === IId &&
      this.OwnId === OwnId &&
      this.OwnAreaId === OwnAreaId
    );
  }
}
