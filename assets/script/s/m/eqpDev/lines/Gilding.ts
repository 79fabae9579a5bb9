import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { canPay } from '#s/m/bag/costs';
import type { EqDevM } from '../EqDevM';

/** The levels of gold on the parts. */
export class Gilding {
  constructor(private readonly forge: EqDevM) {}

  gildingOf(part: number): number {
    return RoleM.I.EquipDuJins[part]?.DuJinLevel ?? 0;
  }

  getDjinCost(level: number) {
    return Config.I.Cfg_Equip_DuJin_Cost_Data.at(level);
  }

  getDjinAtt(part: number, level: number) {
    return Config.I.Cfg_Equip_DuJin_Attr_Data[`${part}_${level}`];
  }

  canGild(part: number): boolean {
    const cost = this.getDjinCost(this.gildingOf(part))?.CostItem;
    return this.forge.isWearPartEqp(part) && !!cost && canPay(cost);
  }
}
