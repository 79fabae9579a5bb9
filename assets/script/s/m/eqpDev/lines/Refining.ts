import { Config } from '#m/cfg/Config';
import { WHOLE } from '#m/uts/numbers';
import { Attribute } from '#s/com/attr/AttrModel';
import type { ItemData_C } from '#s/m/bag/BagM';
import type { WornItems } from '#s/m/bag/BagRules';
import type { EqDevM } from '../EqDevM';
import { PARTS } from '../kinds';

/** The tiers of the parts, each a share of the worn piece. */
export class Refining {
  constructor(private readonly forge: EqDevM) {}

  gSteelLv(part: number): number {
    return this.forge.posOf(part).SteelLevel;
  }

  gMaxSt(reborn: number): number {
    return Config.I.Cfg_EquipReborn_Data[reborn]?.MaxSteel ?? 0;
  }

  /** What a tier adds to a piece's base attributes. */
  steelAttr({ attr, additionAttrEx }: ItemData_C, tier: number): Attribute {
    const set = Attribute.add1(attr, additionAttrEx);
    const share = Config.I.Cfg_Equip_Steel_Data[tier]?.AttrAdd ?? 0;
    for (const line of set.attrs) line.value = Math.floor((line.value * share) / WHOLE);
    return set.mul(1);
  }

  gStarFV(record: ItemData_C, worn?: WornItems): number {
    if (!this.forge.isDeveloped(record)) return 0;
    return this.steelAttr(record, this.forge.posOf(record.cfg_Item?.EquipPart ?? 0, worn).SteelLevel).fightValue;
  }

  /** The tier of the refining suit that all ten worn pieces reach, and its row; without one, 0 and the first row. */
  starSuit(worn?: WornItems) {
    const tierOf = (part: number) =>
      (worn ? worn[part] : this.forge.wornOn(part)) ? this.forge.posOf(part, worn).SteelLevel : 0;
    const lowest = Math.min(...PARTS.map(tierOf));
    const steps = Config.I.Cfg_Equip_SteelSuit_Data;
    const reached = steps.findLast(({ Level }) => Level <= lowest);
    return [reached?.Level ?? 0, reached ?? steps[0] ?? { Level: 0, Attr: 0 }] as const;
  }
}
