import { Config, rowsOf } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ActM } from '#s/m/activy/ActM';
import { CountActTaskN } from '#s/m/activy/CountActTaskN';
import { ProtoId, type RandomGoods } from '#types/proto';
import { MYSTERY_ACTIVITY } from './ids';
import type { RandomShop } from './RandomShop';

/** The mall's mystery shop: its stock and its requests. */
export class SecretMall extends NetBse implements RandomShop {
  static get I(): SecretMall {
    return single(SecretMall);
  }

  nextTime = 0;
  /** It keeps the list, and must hear the reply first. */
  private readonly keeper = CountActTaskN.I;

  get stock(): RandomGoods[] {
    return this.keeper.SecretMallList;
  }

  get isOpen(): boolean {
    return Boolean(ActM.I().getAcvitityData(MYSTERY_ACTIVITY)?.ActId);
  }

  get rules() {
    return rowsOf(Config.I.Cfg_SecretMallCfg_Data).at(0);
  }

  get rows() {
    return Config.I.Cfg_SecretMall_Data;
  }

  get refreshes(): number {
    return RoleM.I.d.SecretMallRe;
  }

  override init(): void {
    this.relay(ProtoId.S2CSecretMallOpen_ID, EId.On_RandomShop_Change, ({ NextTime }) => (this.nextTime = NextTime));
  }

  open(): void {
    this.send(ProtoId.C2SSecretMallOpen_ID);
  }

  buy(Id: number): void {
    this.ask(ProtoId.C2SSecretMallBuy_ID, { Id });
  }

  refresh(): void {
    this.ask(ProtoId.C2SSecretMallRefresh_ID);
  }
}
