import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId } from '#types/proto';

/** The messages of the two login gifts. */
export class LoginGainNet extends NetBse {
  static I(): LoginGainNet {
    return single(LoginGainNet);
  }

  override init(): void {
    this.hear(ProtoId.S2CGetGift1_ID, EId.On_S2CGetGift1_ID);
    this.hear(ProtoId.S2CGetGift2_ID, EId.On_S2CGetGift2_ID);
  }

  send_gainZZK(): void {
    this.ask(ProtoId.C2SGetGift1_ID);
  }

  send_gainVIP(): void {
    this.ask(ProtoId.C2SGetGift2_ID);
  }
}
