import { Config } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { single } from '#m/uts/single';
import { steadyMs } from '#m/uts/steadyClock';
import { TaskQueue } from '#m/uts/TaskQueue';
import { AmeM } from '#s/m/ameTip/AmeM';
import { BagM } from '#s/m/bag/BagM';
import { type ItemRow, ItemType } from '#s/m/bag/itemKinds';
import { FuncType } from '#s/m/grade/FuncType';
import { EfcMgr } from '#s/uts/EfcMgr';
import { type ItemData, Msg } from '#types/proto';
import { EquipToastData } from './EquipToastData';

type Gain = Pick<ItemData, 'IId' | 'N'>;

/** Of one gain: a night's idle loot would otherwise rise for a minute. */
const MOST_EQUIPMENT_TOASTS = 5;
/** A reward's panel comes this soon after the goods. */
const PANEL_WAIT_SECONDS = 0.5;
/** Goods that are claimed with a panel's end come this soon after it. */
const CLAIM_MS = 3000;

const rowOf = ({ IId }: Gain): ItemRow | undefined => Config.I.GetCfgItem(IId) ?? undefined;
const isPiece = (gain: Gain) => rowOf(gain)?.Type === ItemType.Equipment;

/** What a panel tells of. */
interface Listing {
  goods: Gain[];
  until: number;
  /** When the goods were claimed; 0 where they may have come before their panel. */
  claimedAt: number;
}

/** The goods of a claim come together, and other ingots that come meanwhile come without them. */
function mayBring({ goods, claimedAt }: Listing, gains: readonly Gain[], cameAt: number): boolean {
  const shared = goods.filter(({ IId }) => gains.some((gain) => gain.IId === IId));
  return !claimedAt || (cameAt >= claimedAt && shared.length >= Math.min(2, goods.length));
}

/**
 * Tells of gains, each in one way only: a panel that lists it, a banner for the best goods, the tip that offers to wear
 * a better piece, a card for any other piece, or a line of text.
 */
export class GainNews {
  static get I(): GainNews {
    return single(GainNews);
  }

  private claimedAt = 0;
  private listings: Listing[] = [];

  /**
   * For a panel that shows what has just been gained, or what is claimed now. One that its player may read for long calls
   * the result when it ends, since some goods come only then.
   */
  list(gains: readonly Gain[], isClaimedNow = false): () => void {
    const now = steadyMs();
    const goods = gains.map(({ IId, N }) => ({ IId, N }));
    const listing: Listing = { goods, until: now + CLAIM_MS, claimedAt: isClaimedNow ? now : 0 };
    this.listings.push(listing);
    return () => {
      listing.until = steadyMs() + CLAIM_MS;
      if (!this.listings.includes(listing)) this.listings.push(listing);
    };
  }

  /** For a page that lists the gains of its rows and says itself that one has been claimed. */
  claimed(): void {
    this.claimedAt = steadyMs();
  }

  tell(gains: readonly ItemData[]): void {
    if (gains.length === 0) return;
    const cameAt = steadyMs();
    TaskQueue.I.addTask(() => {
      if (Math.abs(this.claimedAt - cameAt) > PANEL_WAIT_SECONDS * 1000) this.announce(this.unlisted(gains, cameAt));
    }, PANEL_WAIT_SECONDS);
  }

  private unlisted(gains: readonly ItemData[], cameAt: number): ItemData[] {
    this.listings = this.listings.filter(({ until }) => until > steadyMs());
    const listings = this.listings.filter((listing) => mayBring(listing, gains, cameAt));
    return gains.flatMap((gain) => {
      let left = gain.N;
      for (const { goods } of listings) {
        for (const each of goods.filter(({ IId, N }) => IId === gain.IId && N > 0)) {
          const known = Math.min(left, each.N);
          each.N -= known;
          left -= known;
        }
      }
      return left > 0 ? [new Msg.ItemData({ ...gain, N: left })] : [];
    });
  }

  private announce(gains: readonly ItemData[]): void {
    const isBest = (gain: Gain) => rowOf(gain)?.BestQuality === 1;
    const best = gains.filter(isBest);
    if (best.length > 0 && GmMgr.current)
      EfcMgr.I.goosFly(
        GmMgr.current.tipsUI,
        best.map(({ Id }) => Id),
      );

    const offered = new Set(AmeM.I._eqpPool);
    const others = gains.filter((gain) => !isBest(gain) && !offered.has(gain.Id));
    const pieces = others.filter(isPiece).flatMap((gain) => rowOf(gain) ?? []);
    for (const row of pieces.sort((a, b) => b.Quality - a.Quality).slice(0, MOST_EQUIPMENT_TOASTS)) {
      EquipToastData.I.EquipToastDataList(row);
    }

    const bag = BagM.I;
    // Pet equipment carries its maker's name, which only its instance knows.
    const isNamedByInstance = (gain: Gain) => rowOf(gain)?.ObjType === FuncType.PetEquip;
    const texts = others.filter((gain) => !isPiece(gain) || isNamedByInstance(gain));
    bag.flyItems.push(
      ...texts.map((gain) => (isNamedByInstance(gain) ? gain : new Msg.ItemData({ IId: gain.IId, N: gain.N }))),
    );
    if (!bag._isFly) bag.actFly();
  }
}
