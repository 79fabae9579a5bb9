import { Config, rowsOf } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { type ItemCount, str2Array } from '#m/uts/itemTexts';
import { type Attribute, AttrModel } from '#s/com/attr/AttrModel';
import { canPay } from '#s/m/bag/costs';
import type { EqDevM } from '../EqDevM';
import { SOULS } from '../kinds';

/** The soul and level that a part is cast to, and the suits that this makes. */
export class SoulCasting {
  /** The soul that the soul-cast page shows, and the equipment popup previews. */
  shownSoul = 1;

  constructor(private readonly forge: EqDevM) {}

  getZHlevel(soul: number, level: number) {
    return Config.I.Cfg_Equip_ZhuHun_Data[soul]?.[level];
  }

  getZHlevelS(soul: number) {
    return rowsOf(Config.I.Cfg_Equip_ZhuHun_Data[soul]);
  }

  getSuitInfoByMid(soul: number) {
    return rowsOf(RoleM.I.dicZhSuitInfo).filter(({ SuitID }) => this.getZHSuit(SuitID, soul));
  }

  getZHSuit(suitId: number, soul: number) {
    return Config.I.Cfg_Equip_ZhuHun_Suit_Data.find((row) => row.SuitId === suitId && row.MingHunID === soul);
  }

  /** A suit's attributes at its level; at the first while it is not active. */
  soulSuitAttr({ SuitId, AttrId }: { SuitId: number; AttrId: string }): Attribute {
    const level = Math.max(RoleM.I.dicZhSuitInfo[SuitId]?.Level ?? 0, 1);
    return AttrModel.GetAttribute(str2Array(AttrId)[level - 1]?.b ?? 0);
  }

  /** The level that casting a soul gives a part, and its cost; null at the top. Another soul starts over. */
  nextCast(part: number, soul: number): { level: number; cost: ItemCount } | null {
    const own = RoleM.I.dicZhLvInfo[part];
    const from = own?.MingHunID === soul ? own.Level : 0;
    const row = this.getZHlevel(soul, from);
    if (!row || !this.getZHlevel(soul, from + 1)) return null;
    return { level: from + 1, cost: { id: row.HunShiItemID, num: row.NeedHunShi } };
  }

  /** The souls whose next cast the bag pays for. One below the part's own is never suggested. */
  castableSouls(part: number): number[] {
    const lowest = RoleM.I.dicZhLvInfo[part]?.MingHunID ?? 1;
    return SOULS.filter((soul) => {
      const next = soul >= lowest && this.forge.isWearPartEqp(part) && this.nextCast(part, soul);
      return next && canPay(next.cost);
    });
  }
}
