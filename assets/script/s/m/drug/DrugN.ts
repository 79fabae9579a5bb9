import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId, type S2CPlayerDrugs, type S2CPlayerGetAllGoldDrug } from '#types/proto';
import { DrugM } from './DrugM';
import type { GodOp } from './ids';

/** Eats pills. The fresh lists come before the replies. */
export class DrugN extends NetBse {
  static get I(): DrugN {
    return single(DrugN);
  }

  override init(): void {
    this.hear(ProtoId.S2CPlayerDrugs_ID, this.onPills);
    this.hear(ProtoId.S2CPlayerGetAllGoldDrug_ID, this.onGods);
  }

  cEat(ItemId: number, done: () => void): void {
    this.ask(ProtoId.C2SEatDrug_ID, { ItemId }, ProtoId.S2CEatDrug_ID, { done, repeats: true });
  }

  cGetGods(): void {
    NetMgr.I.sendMessage(ProtoId.C2SPlayerGetAllGoldDrug_ID);
  }

  cGodUp(Type: number, Op: GodOp, done: () => void): void {
    this.ask(ProtoId.C2SPlayerGoldDrugGradeUp_ID, { Type, Op }, ProtoId.S2CPlayerGoldDrugGradeUp_ID, {
      done,
      repeats: true,
    });
  }

  private onPills({ Drugs }: S2CPlayerDrugs): void {
    DrugM.I.eaten = Drugs;
    E.I.onE(EId.On_Drug_Change);
  }

  private onGods({ PlayerAllGoldGrade }: S2CPlayerGetAllGoldDrug): void {
    DrugM.I.gods = PlayerAllGoldGrade;
    E.I.onE(EId.On_GodDrug_Change);
  }
}
