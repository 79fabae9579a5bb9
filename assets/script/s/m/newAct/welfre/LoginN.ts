import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId } from '#types/proto';
import { LoginM } from './LoginM';

/** The requests of the daily sign-in. */
export class LoginN extends NetBse {
  static get I(): LoginN {
    return single(LoginN);
  }

  override init(): void {
    const bus = E.I;
    this.relay(ProtoId.S2CSignData_ID, EId.On_Sign_Data, (data) => LoginM.I.uSData(data));
    this.hear(ProtoId.S2CSign_ID, () => bus.onE(EId.On_Sign_Over));
    this.hear(ProtoId.S2CMakeUpSign_ID, ({ Tag }) => bus.onE(EId.On_S2CMakeUpSign, Tag));
    this.hear(ProtoId.S2CTotalSignPrize_ID, ({ Tag }) => bus.onE(EId.On_S2CTotalSignPrize, Tag));
  }

  cSign(): void {
    this.ask(ProtoId.C2SSign_ID);
  }

  c_C2SSignSecond(): void {
    this.ask(ProtoId.C2SSignSecond_ID);
  }

  cMSign(Id: number): void {
    this.ask(ProtoId.C2SMakeUpSign_ID, { Id });
  }

  cTTSP(Id: number): void {
    this.ask(ProtoId.C2STotalSignPrize_ID, { Id });
  }
}
