import { Config } from '#m/cfg/Config';
import { rowsOf } from '#m/cfg/table';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { type J2CSZRanking, Msg, type SZRanking } from '#types/proto';
import { ShenYM } from './ShenYM';

/** The rankings that show no empty row under their last. */
const CAMP_RANKS = [4, 8];

export interface OwnRank {
  /** 0 for none. */
  selfpos: number;
  selfgong: number;
  /** The reward was claimed. */
  isget: boolean;
}

/** The season's rankings, by type: war merit from 1, relic essence from 5. */
export class Ranks {
  private readonly all = new Map<number, SZRanking[]>();
  private readonly own = new Map<number, OwnRank>();
  /** The own row where it lies beyond those that are held. */
  private readonly beyond = new Map<number, OwnRank>();

  get rankCount(): number {
    return rowsOf(Config.I.Cfg_GodRank_Data).length;
  }

  getRanking = (type: number): readonly SZRanking[] => this.all.get(type) ?? [];
  getRankingCount = (type: number) => this.getRanking(type).length;
  /** How many rows are listed and asked for. */
  newgetRankingCount = (type: number) => Config.I.Cfg_GodRank_Data[type]?.RankAll ?? 0;
  getSelfDataIndex = (type: number) => this.own.get(type);
  getnewSelfDataIndex = (type: number) => this.beyond.get(type);

  /** A page from the first place replaces the list, a later one goes on from it; the own row alone is kept apart. */
  updateRanking({ Type, Start, Ranks, SelfPos, IsGet }: J2CSZRanking): void {
    const length = Config.I.Cfg_GodRank_Data[Type]?.RankAll;
    if (!length) return;
    // Who has no place shares that of the empty rows, and their value.
    const ownValue = (rows: readonly SZRanking[]) => rows.find(({ Sort }) => Sort === SelfPos)?.RankValue;
    if (Start >= length) {
      // By now the place that was asked for may be another's.
      if (Start !== SelfPos - 1) return;
      this.beyond.set(Type, { selfpos: SelfPos, selfgong: ownValue(Ranks) ?? 0, isget: IsGet === 1 });
      E.I.onE(EId.On_SYMap_UpdateSelfPos, Type);
      return;
    }
    if (SelfPos <= length) this.beyond.delete(Type);
    const pageLength = CAMP_RANKS.includes(Type) ? length : length + 1;
    const page = Array.from({ length: pageLength }, (_, at) => Ranks[at] ?? new Msg.SZRanking());
    this.all.set(Type, [...(Start ? this.getRanking(Type) : []), ...page]);
    const selfgong = ownValue(this.getRanking(Type)) ?? this.own.get(Type)?.selfgong ?? 0;
    this.own.set(Type, { selfpos: SelfPos, selfgong, isget: IsGet === 1 });
    E.I.onE(EId.On_SYMap_UpdateRank, Type);
  }

  /** The season is settled, and the player's reward of that ranking waits. */
  hasPrize = (type: number): boolean => {
    const own = this.own.get(type);
    return own !== undefined && own.selfpos > 0 && !own.isget && ShenYM.I.isEndSJ();
  };

  /** The reward of a ranking was claimed. */
  claimed(type: number): void {
    for (const record of [this.own.get(type), this.beyond.get(type)]) if (record) record.isget = true;
    E.I.onE(EId.On_SYRank_UpdateRewardState, type);
  }
}
