import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId, type S2CSignData } from '#types/proto';
import { LoginM } from './LoginM';

/** The requests of the daily sign-in. */
export class LoginN extends NetBse {
  static get I(): LoginN {
    return single(LoginN);
  }

  override init(): void {
    const bus = E.I;
    this.hear(ProtoId.S2CSignData_ID, this.sSignD);
    this.hear(ProtoId.S2CSign_ID, () => bus.onE(EId.On_Sign_Over));
    this.hear(ProtoId.S2CMakeUpSign_ID, ({ Tag }) => bus.onE(EId.On_S2CMakeUpSign, Tag));
    this.hear(ProtoId.S2CTotalSignPrize_ID, ({ Tag }) => bus.onE(EId.On_S2CTotalSignPrize, Tag));
  }

  cSign(): void {
    this.ask(ProtoId.C2SSign_ID, {}, ProtoId.S2CSign_ID);
  }

  c_C2SSignSecond(): void {
    this.ask(ProtoId.C2SSignSecond_ID, {}, ProtoId.S2CSign_ID);
  }

  cMSign(Id: number): void {
    this.ask(ProtoId.C2SMakeUpSign_ID, { Id }, ProtoId.S2CMakeUpSign_ID);
  }

  cTTSP(Id: number): void {
    this.ask(ProtoId.C2STotalSignPrize_ID, { Id }, ProtoId.S2CTotalSignPrize_ID);
  }

  private sSignD(data: S2CSignData): void {
    LoginM.I.uSData(data);
    E.I.onE(EId.On_Sign_Data);
  }
}
