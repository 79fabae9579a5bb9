import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { NetBse } from '#m/ui/NetBse';
import { Views } from '#m/ui/Views';
import { single } from '#m/uts/single';
import { ProtoId } from '#types/proto';
import type { FeedType } from './ids';
import { RahiM } from './RahiM';

/** The messages of the alien beasts and their name plates. Records change only with `S2CGetAlienData`. */
export class RahiN extends NetBse {
  static get I(): RahiN {
    return single(RahiN);
  }

  protected override readonly isQuiet = true;

  override init(): void {
    this.addE(EId.On_Login_Success, this.cGetData);
    this.relay(ProtoId.S2CGetAlienData_ID, EId.On_Rahi_Data, ({ PlayerAlien }) => RahiM.I.setData(PlayerAlien));
    this.hearDone(ProtoId.S2CAlienActive_ID, ({ Id }) => Views.RAward.Show(Id));
    this.relay(ProtoId.S2CMPStrengthMaster_ID, EId.On_Rahi_Sth_Master);
    this.relay(ProtoId.S2CAlienIntoBattle_ID, EId.On_Rahi_Fight, ({ Id }) => {
      MsgToast.Show('出战成功');
      RahiM.I.sfightMpId(Id);
    });
  }

  cGetData(): void {
    this.send(ProtoId.C2SGetAlienData_ID);
  }

  cActive(Id: number): void {
    this.ask(ProtoId.C2SAlienActive_ID, { Id });
  }

  cLv(Id: number, ItemId: number, Type: FeedType): void {
    this.ask(ProtoId.C2SAlienLev_ID, { Id, ItemId, Type }, { repeats: true });
  }

  cOKWear(MPId: number): void {
    this.ask(ProtoId.C2SMPOneKeyWear_ID, { MPId });
  }

  cOKSth(MPId: number): void {
    this.ask(ProtoId.C2SMPOneKeyStrength_ID, { MPId }, { repeats: true });
  }

  cSthMst(MPId: number): void {
    this.ask(ProtoId.C2SMPStrengthMaster_ID, { MPId }, { repeats: true });
  }

  cMPStar(MPId: number, Pos: number): void {
    this.ask(ProtoId.C2SMPStar_ID, { MPId, Pos }, { repeats: true });
  }

  cIntoBattle(Id: number): void {
    this.ask(ProtoId.C2SAlienIntoBattle_ID, { Id });
  }
}
