import type { PrizeTier } from '#s/m/activy/rankPrizes';
import type { SimpleRank } from '#types/proto';
import type { ChaseAnswer } from './records';

type Entry = Pick<SimpleRank, 'Id' | 'R' | 'SortValue'>;

/** A rush as the player sees it now. */
export interface Standing {
  actId: number;
  entries: readonly Entry[];
  ownId: number;
  /** 0 when not ranked. */
  place: number;
  /** The value that the ranking asks for. */
  threshold: number;
  rankType: number;
  /** The bubble returns with each such gain, and stays hidden at 0. */
  step: number;
}

interface Target {
  value: number;
  tier: PrizeTier;
  place?: number;
}

const HIDE = 1;
/** One threshold for all places, or one for each tier. */
const ONE_THRESHOLD = 1;
const TIER_THRESHOLDS = 2;

const nextAbove = (entries: readonly Entry[], value: number) => entries.findLast(({ SortValue }) => SortValue > value);
const bubble = ({ value, tier, place }: Target, own: number) => ({ selfData: tier, disFv: value - own, R: place });

/** Decides what the lobby's bubble tells a player who climbs a rush. It remembers, so as to tell only news. */
export class RushChase {
  /** Best first. */
  _BasicsAbList: readonly PrizeTier[] = [];
  /** The player's tier; the lowest for the unranked, and none for the first. */
  _BasicsAbilityData: PrizeTier | undefined;

  private _curQipaoActid = 0;
  private _LastBaseFv: number | undefined;
  private _curQipaoRKNum: number | undefined;
  private _curQipaoShowStatus: number | undefined;

  setTiers(tiers: readonly PrizeTier[], place: number): void {
    if (place !== 1) this._BasicsAbList = tiers;
    this._BasicsAbilityData = place === 1 ? undefined : place ? this.gBaseDataBility(place) : tiers.at(-1);
  }

  gBaseDataBility(place: number): PrizeTier | undefined {
    return this._BasicsAbList.find(({ RankMax }) => place <= RankMax);
  }

  check(standing: Standing, value: number): ChaseAnswer {
    const { actId, entries, threshold, rankType, step } = standing;
    const isNew = value !== this._LastBaseFv;
    const place = isNew ? projectedPlace(standing, value) : standing.place;
    if (!isNew && (this._curQipaoRKNum === place || (rankType === ONE_THRESHOLD && threshold > value))) return false;
    const former = this._curQipaoActid || actId;
    this._curQipaoActid = actId;
    if (former !== actId) {
      this._curQipaoShowStatus = this._curQipaoRKNum = undefined;
      return HIDE;
    }
    // A leader who has been overtaken has somebody to chase again.
    if (!this._curQipaoRKNum || this._curQipaoRKNum === 1) this._curQipaoRKNum = place;
    if (place === 1 || !step) return HIDE;

    const steps = Math.floor(value / step);
    const tier = this._BasicsAbilityData;
    const shown = this._curQipaoShowStatus;
    if (!tier || (!entries.length && rankType === TIER_THRESHOLDS) || (threshold > value && shown === steps)) return;
    const isRanked = this._curQipaoRKNum > 0;
    if (isRanked && this._curQipaoRKNum === place && shown !== undefined && shown >= steps) return false;
    this._curQipaoShowStatus = steps;
    if (!isRanked) return this.toEnter(standing, value, tier);
    this._curQipaoRKNum = place;
    return this.toClimb(standing, value, tier);
  }

  private toEnter({ entries, threshold, rankType }: Standing, value: number, tier: PrizeTier): ChaseAnswer {
    this._LastBaseFv = value;
    const last = entries.at(-1);
    let target: Target = { value: threshold, tier };
    if (last && rankType === TIER_THRESHOLDS) target = this.withTierLimit(this.holder(last, tier), entries, value);
    else if (threshold <= value) {
      const rival = nextAbove(entries, value) ?? entries.findLast(({ SortValue }) => SortValue === value);
      if (rival) target = this.holder(rival, tier);
    }
    return target.value < value ? HIDE : bubble(target, value);
  }

  private toClimb({ entries, ownId, rankType }: Standing, value: number, tier: PrizeTier): ChaseAnswer {
    const [first] = entries;
    if (first?.R === 1 && first.SortValue < value) return HIDE;
    if (first?.R === 1 && first.SortValue === value) return bubble(this.holder(first, tier), value);
    const rival = nextAbove(entries, value);
    let target: Target = rival ? this.holder(rival, tier) : { value: 0, tier };
    if (rankType === TIER_THRESHOLDS) {
      const leadsTheList = first && first.SortValue <= value && first.Id !== ownId;
      target = leadsTheList ? { value: tier.RankLimit, tier } : this.withTierLimit(target, entries, value);
    }
    this._LastBaseFv = value;
    return target.value <= value ? HIDE : bubble(target, value);
  }

  private holder({ R, SortValue }: Entry, otherwise: PrizeTier): Target {
    return { value: SortValue, place: R, tier: this.gBaseDataBility(R) ?? otherwise };
  }

  /** The next tier may be nearer than the next player, while its last place is free. */
  private withTierLimit(target: Target, entries: readonly Entry[], value: number): Target {
    const tier = this._BasicsAbList.findLast(({ RankLimit }) => RankLimit > value);
    if (!tier || entries.some(({ R }) => R === tier.RankMax)) return target;
    const aim = tier.RankMax > (target.place ?? 0) ? { tier, place: tier.RankMax } : target;
    return { ...aim, value: Math.min(target.value || tier.RankLimit, tier.RankLimit) };
  }
}

/** Where the value would put a ranked player, before the next ranking comes. */
function projectedPlace({ entries, place }: Standing, value: number): number {
  const above = entries.findLastIndex(({ SortValue }) => SortValue > value);
  return entries.length > 1 && place && above >= 0 ? (entries[above + 1] ?? entries[above]).R : place;
}
