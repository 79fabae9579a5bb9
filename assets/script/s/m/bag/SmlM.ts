import { Config, type Keyed } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { String2Items } from '#m/uts/itemTexts';
import { single } from '#m/uts/single';
import type { ItemData, S2CMeltEquip } from '#types/proto';
import { BagM, ConstItem, type HeldItem } from './BagM';
import { MeltTab } from './ids';
import { meltTabOf, starFactor, summed } from './meltRules';

/** In a yield: the item may drop. */
export const BY_CHANCE = -1;

const MOST_LISTED = 1201;
/** From this share of its places on, the bag counts as nearly full. */
const NEARLY_FULL = 0.8;

/** Melting: which pieces may go, what they give, and what automatic melting has gained. */
export class SmlM extends ModBse {
  static get I(): SmlM {
    return single(SmlM);
  }

  eqData: S2CMeltEquip | null = null;
  /** Since the game started, by item id. */
  readonly gainData: Keyed<number> = {};

  sGain(items: readonly ItemData[]): void {
    for (const { IId, N } of items) this.gainData[IId] = (this.gainData[IId] ?? 0) + N;
    E.I.onE(EId.On_AutoMeltGain);
  }

  gAutoVip(): number {
    return Number(Config.I.Cfg_Config_Data.AutoMeltVip) || 0;
  }

  isNearlyFull(): boolean {
    const bag = BagM.I;
    return bag.Size > 0 && bag.getBagEquipCount() / bag.Size >= NEARLY_FULL;
  }

  /** The least first. */
  candidates(tab: MeltTab): HeldItem[] {
    const bag = BagM.I;
    return Object.values((tab === MeltTab.grade ? bag.equipedGrade : bag.equipedPlayer).un)
      .filter((piece) => bag.rules.isSel2RongLian(tab, piece))
      .sort((a, b) => a.cfg_Item.Quality - b.cfg_Item.Quality || a.BaseFightValue - b.BaseFightValue)
      .slice(0, MOST_LISTED);
  }

  /** The silver and the strengthening stones of ordinary pieces. */
  gNRewd(instanceIds: readonly string[]): { cNum: number; sNum: number } {
    const gains = this.gRRewd(instanceIds);
    return { cNum: gains.get(ConstItem.Coin1) ?? 0, sNum: gains.get(ConstItem.StroneStone) ?? 0 };
  }

  /** What red pieces give: counts by item id, or `BY_CHANCE`. */
  gRRewd(instanceIds: readonly string[]): Map<number, number> {
    const bag = BagM.I;
    const lots = instanceIds.flatMap((id) => {
      const piece = bag.getItemDataById(id);
      const row = piece && Config.I.Cfg_EquipMelt[`${meltTabOf(piece.cfg_Item)}_${piece.cfg_Item.Quality}`];
      return row ? [{ row, times: starFactor(bag.rules.gStar(piece.itemData)) }] : [];
    });
    const gains = summed(lots.map(({ row, times }) => [String2Items(row.Gain), times]));
    for (const { row } of lots) if (row.LuckyItem && !gains.has(row.LuckyItem)) gains.set(row.LuckyItem, BY_CHANCE);
    return gains;
  }

  /** What the advancement lines' pieces give. */
  GGRewd(instanceIds: readonly string[]): Map<number, number> {
    return this.gRRewd(instanceIds);
  }
}
