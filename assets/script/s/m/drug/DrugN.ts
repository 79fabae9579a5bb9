import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId } from '#types/proto';
import { DrugM } from './DrugM';
import type { GodOp } from './ids';

/** Eats pills. The fresh lists come before the replies. */
export class DrugN extends NetBse {
  static get I(): DrugN {
    return single(DrugN);
  }

  override init(): void {
    this.relay(ProtoId.S2CPlayerDrugs_ID, EId.On_Drug_Change, ({ Drugs }) => (DrugM.I.eaten = Drugs));
    this.relay(ProtoId.S2CPlayerGetAllGoldDrug_ID, EId.On_GodDrug_Change, ({ PlayerAllGoldGrade }) => {
      DrugM.I.gods = PlayerAllGoldGrade;
    });
  }

  cEat(ItemId: number, done: () => void): void {
    this.ask(ProtoId.C2SEatDrug_ID, { ItemId }, { done, repeats: true });
  }

  cGetGods(): void {
    this.send(ProtoId.C2SPlayerGetAllGoldDrug_ID);
  }

  cGodUp(Type: number, Op: GodOp, done: () => void): void {
    this.ask(ProtoId.C2SPlayerGoldDrugGradeUp_ID, { Type, Op }, { done, repeats: true });
  }
}
