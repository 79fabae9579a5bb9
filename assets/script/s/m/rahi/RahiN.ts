import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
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
    const bus = E.I;
    this.addE(EId.On_Login_Success, this.cGetData);
    this.hear(ProtoId.S2CGetAlienData_ID, ({ PlayerAlien }) => {
      RahiM.I.setData(PlayerAlien);
      bus.onE(EId.On_Rahi_Data);
    });
    this.hearDone(ProtoId.S2CAlienActive_ID, ({ Id }) => Views.RAward.Show(Id));
    this.hearDone(ProtoId.S2CMPStrengthMaster_ID, () => bus.onE(EId.On_Rahi_Sth_Master));
    this.hearDone(ProtoId.S2CAlienIntoBattle_ID, ({ Id }) => {
      MsgToast.Show('出战成功');
      RahiM.I.sfightMpId(Id);
      bus.onE(EId.On_Rahi_Fight);
    });
  }

  cGetData(): void {
    NetMgr.I.sendMessage(ProtoId.C2SGetAlienData_ID, {});
  }

  cActive(Id: number): void {
    this.ask(ProtoId.C2SAlienActive_ID, { Id }, ProtoId.S2CAlienActive_ID);
  }

  cLv(Id: number, ItemId: number, Type: FeedType): void {
    this.ask(ProtoId.C2SAlienLev_ID, { Id, ItemId, Type }, ProtoId.S2CAlienLev_ID, { repeats: true });
  }

  cOKWear(MPId: number): void {
    this.ask(ProtoId.C2SMPOneKeyWear_ID, { MPId }, ProtoId.S2CMPOneKeyWear_ID);
  }

  cOKSth(MPId: number): void {
    this.ask(ProtoId.C2SMPOneKeyStrength_ID, { MPId }, ProtoId.S2CMPOneKeyStrength_ID, { repeats: true });
  }

  cSthMst(MPId: number): void {
    this.ask(ProtoId.C2SMPStrengthMaster_ID, { MPId }, ProtoId.S2CMPStrengthMaster_ID, { repeats: true });
  }

  cMPStar(MPId: number, Pos: number): void {
    this.ask(ProtoId.C2SMPStar_ID, { MPId, Pos }, ProtoId.S2CMPStar_ID, { repeats: true });
  }

  cIntoBattle(Id: number): void {
    this.ask(ProtoId.C2SAlienIntoBattle_ID, { Id }, ProtoId.S2CAlienIntoBattle_ID);
  }
}
