import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Game } from '#m/sdk/Game';
import { ModBse } from '#m/ui/ModBse';
import { single } from '#m/uts/single';
import { ProtoId, type S2CRedBag } from '#types/proto';

/** The red-packet tiers that are on offer. */
export class RedPkgM extends ModBse {
  static get I(): RedPkgM {
    return single(RedPkgM);
  }

  redBagDt: readonly number[] = [];

  override init(): void {
    E.I.hear(ProtoId.S2CRedBag_ID, this.onTiers, this);
  }

  isOffered(): boolean {
    if (!this.redBagDt.length || !Game.I.redBagShow) return false;
    return RoleM.I.getSLevel() >= Number.parseInt(String(Config.I.Cfg_Config_Data.QQRedPkgLimitLv), 10);
  }

  private onTiers({ Ids }: S2CRedBag): void {
    this.redBagDt = Ids;
    E.I.onE(EId.On_S2CRedBag);
  }
}
