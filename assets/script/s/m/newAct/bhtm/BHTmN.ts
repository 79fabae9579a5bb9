import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId, type S2CSelectGrid } from '#types/proto';
import { BHTmM } from './BHTmM';

/** The requests of the ruins. */
export class BHTmN extends NetBse {
  static get I(): BHTmN {
    return single(BHTmN);
  }

  override init(): void {
    this.hearDone(ProtoId.S2CRuinsPlayerData_ID, (reply) => BHTmM.I.setInitGridList(reply));
    this.hearDone(ProtoId.S2CGetLeftGird_ID, ({ ActId, RuinsGrid }) => BHTmM.I.takeLeftGrids(ActId, RuinsGrid));
    this.hearDone(ProtoId.S2CFilterRewards_ID, ({ RuinsFloorReward }) => BHTmM.I.setFilterRewards(RuinsFloorReward));
    this.hear(ProtoId.S2CSelectGrid_ID, this.onOpened);
  }

  CSRuinsPData(ActId: number): void {
    this.send(ProtoId.C2SRuinsPlayerData_ID, { ActId });
  }

  CSSelectReward(ActId: number, Floor: number, ItemId: number): void {
    const done = () => BHTmM.I.setGrandPrize(ItemId);
    this.ask(ProtoId.C2SSelectReward_ID, { ActId, Floor, ItemId }, { done });
  }

  CSSelGrid(ActId: number, Floor: number, GridId: number): boolean {
    return this.ask(ProtoId.C2SSelectGrid_ID, { ActId, Floor, GridId });
  }

  CSGetLeftGrid(ActId: number, Floor: number): void {
    this.send(ProtoId.C2SGetLeftGird_ID, { ActId, Floor });
  }

  CSFilterReward(ActId: number, Floor: number): void {
    this.send(ProtoId.C2SFilterRewards_ID, { ActId, Floor });
  }

  private onOpened({ Tag, RuinsGrid }: S2CSelectGrid): void {
    if (!Tag && RuinsGrid) BHTmM.I.setOneGridData(RuinsGrid);
  }
}
