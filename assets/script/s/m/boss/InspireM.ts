import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { String2Item } from '#m/uts/itemTexts';
import { Now } from '#m/uts/serverClock';
import { single } from '#m/uts/single';
import type { S2CBossInspire } from '#types/proto';
import { BossN } from './BossN';
import { InspirePay } from './ids';

/** The attack bonus that can be bought in a boss scene. */
export class InspireM {
  static get I(): InspireM {
    return single(InspireM);
  }

  /** A bonus that has run out is bought again, for ingots. */
  isAuto = false;
  /** The instance in which a bonus has run since the role came. */
  private ranIn = 0;
  private readonly inspMap = new Map<number, S2CBossInspire>();

  set(record: S2CBossInspire): void {
    this.inspMap.set(record.InstanceId, record);
    E.I.onE(EId.On_MultiBossInspireChange);
  }

  getIpe(instanceId = RoleM.I.d.InstanceId): S2CBossInspire | undefined {
    return this.inspMap.get(instanceId);
  }

  getBuf(record = this.getIpe()): number {
    return record?.Buff ?? 0;
  }

  priceOf(pay: InspirePay) {
    const { InspireIngot, InspireJade } = Config.I.Cfg_Boss_CfgCfg_Data;
    return String2Item(pay === InspirePay.jade ? InspireJade : InspireIngot);
  }

  /** Another scene, or the same again: its first bonus is the player's to buy. */
  enter(): void {
    this.ranIn = 0;
  }

  autoIpe(record = this.getIpe()): void {
    if (!record) return;
    if (record.InspireTimestamp >= Now()) this.ranIn = record.InstanceId;
    else if (this.isAuto && this.ranIn === record.InstanceId) this.renew();
  }

  private renew(): void {
    // Only once: a server may tell the new bonus some time after its purchase.
    this.ranIn = 0;
    BossN.I.c2SIpe(InspirePay.ingot, () => {
      this.isAuto = false;
      E.I.onE(EId.On_MultiBossInspireChange);
    });
  }
}
