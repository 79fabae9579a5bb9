import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { NetBse } from '#m/ui/NetBse';
import { Views } from '#m/ui/Views';
import { single } from '#m/uts/single';
import { OwnFights } from '#s/com/fights/OwnFights';
import { ProtoId, type S2CInstanceMaterialSweep } from '#types/proto';
import { DungeonFn } from '../ids';
import { showPrizes } from '../showPrizes';
import { type MaterialEntry, MatM } from './MatM';

/** The messages of the material instances. */
export class MatN extends NetBse {
  static get I(): MatN {
    return single(MatN);
  }

  override init(): void {
    this.hear(ProtoId.S2CInstanceMaterialInfo_ID, (message) => MatM.I.bakDat(message));
    this.hearDone(ProtoId.S2CInsMatePurchase_ID, ({ FBId }) => E.I.onE(EId.On_InsMatePurchase, FBId));
  }

  getLsDat(): void {
    this.send(ProtoId.C2SInstanceMaterialInfo_ID);
  }

  challenge({ ID, FightN }: Pick<MaterialEntry, 'ID' | 'FightN'>): void {
    if (FightN < 1) {
      MsgToast.ShowWithColor('挑战次数不足');
      return;
    }
    const back = () => Views.FuBen.Show(DungeonFn.material);
    const own = { kinds: BATTLE_TYPE.FB_Material, back };
    OwnFights.I.ask(own, ProtoId.C2SInstanceMaterialFight_ID, { Id: ID });
  }

  buyNum(Id: number, Times: number): void {
    if (this.ask(ProtoId.C2SInsMatePurchase_ID, { Id, Times })) this.getLsDat();
  }

  oneKeyB(): void {
    this.buyNum(0, 0);
  }

  oneKeyC(): void {
    const done = ({ Items }: S2CInstanceMaterialSweep) => showPrizes(Items);
    if (this.ask(ProtoId.C2SInstanceMaterialSweep_ID, {}, { done, repeats: true })) this.getLsDat();
  }
}
