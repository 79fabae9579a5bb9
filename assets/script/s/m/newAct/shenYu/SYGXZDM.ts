import { Config, type Row } from '#m/cfg/Config';
import { rowsOf } from '#m/cfg/table';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { single } from '#m/uts/single';
import { ScrRwdState, type ScrRwdtemData } from '#s/com/actCom/records';
import type { J2CSZZoneRank, SZZoneAch } from '#types/proto';
import { SYACT_TYPE } from './dungeon/kinds';
import { SYFBN } from './dungeon/SYFBN';
import { ShenYM } from './ShenYM';
import { SYRGIndex } from './SYRGIndex';
import { SYFB_TYPE, SYFBStage } from './stages';

const OPEN: Record<SYFB_TYPE, SYFBStage[]> = {
  [SYFB_TYPE.GQ]: [SYFBStage.GQ_PREPARE, SYFBStage.GQ],
  [SYFB_TYPE.TG]: [SYFBStage.TG_PREPARE, SYFBStage.TG],
};
/** The rankings of a dungeon: of its sides, and of single players. */
export const ranksOf = (dungeon: SYFB_TYPE): [sides: SYACT_TYPE, players: SYACT_TYPE] =>
  dungeon === SYFB_TYPE.GQ ? [SYACT_TYPE.GQ_SIDE, SYACT_TYPE.GQ_SELF] : [SYACT_TYPE.TG_SIDE, SYACT_TYPE.TG_SELF];

/** The two dungeons as seen from outside: whether they are open, and what was achieved and won there. */
export class SYGXZDM {
  static get I(): SYGXZDM {
    return single(SYGXZDM);
  }

  private readonly achievements = new Map<number, SZZoneAch>();
  private readonly ranks = new Map<SYACT_TYPE, J2CSZZoneRank>();

  init(): void {}

  /** The dungeon's entrance on the map can be used. */
  isShowGoBtn = (kind: SYFB_TYPE) => OPEN[kind].includes(ShenYM.I.getSYFBStage());
  isShowGoBtnRed = (kind: SYFB_TYPE) => this.isShowGoBtn(kind);

  /** Something of that dungeon asks for a tap. */
  isDue = (kind: SYFB_TYPE) => this.isCanAchReceive(kind) || this.isRankReceive(kind) || this.isShowGoBtnRed(kind);

  // Achievements

  setAchievements(achievements: readonly SZZoneAch[]): void {
    for (const each of achievements) this.achievements.set(each.Id, each);
    E.I.onE(EId.On_SYHD_AchInfo);
  }

  private rowsOf = (kind: SYFB_TYPE) => rowsOf(Config.I.Cfg_GodActivityAch_Data).filter(({ Type }) => Type === kind);

  private stateOf({ Id, TargetCount }: Row<'Cfg_GodActivityAch_Data'>): ScrRwdState {
    const { Count = 0, IsClaimed = false } = this.achievements.get(Id) ?? {};
    if (IsClaimed) return ScrRwdState.Claimed;
    return Count >= TargetCount ? ScrRwdState.Claimable : ScrRwdState.NotAchieved;
  }

  isCanAchReceive = (kind: SYFB_TYPE) => this.rowsOf(kind).some((row) => this.stateOf(row) === ScrRwdState.Claimable);

  getAchRenders(kind: SYFB_TYPE): ScrRwdtemData[] {
    return this.rowsOf(kind).map((row) => ({
      id: row.Id,
      type: kind,
      title: `${row.Title.replace('%s', '{0}')}（{1}）`,
      itemList: row.Prize,
      param1: row.TargetCount,
      param2: `${Math.min(this.achievements.get(row.Id)?.Count ?? 0, row.TargetCount)}/${row.TargetCount}`,
      state: this.stateOf(row),
      rewardCall: (id: number) => SYFBN.I.c_C2JSZZoneAchPrize(id),
      rewardCallParam: row.Id,
    }));
  }

  // Rankings

  sendRankInfo = (kind: SYACT_TYPE) => SYFBN.I.c_C2JSZZoneRank(kind);

  setRank(rank: J2CSZZoneRank): void {
    this.ranks.set(rank.Kind, rank);
    E.I.onE(EId.On_SYHD_RankInfo);
  }

  getRanInfo = (kind: SYACT_TYPE): J2CSZZoneRank | undefined => this.ranks.get(kind);

  getRankRewards(kind: SYACT_TYPE, place: number): { ShowItems: string } | undefined {
    const id = Config.I.Cfg_GodTGRankPrize_AwardId[`${kind}_${place}`];
    const group = Config.I.Cfg_GodTGRankPrize_Data[id ?? 0]?.FuirstRewards;
    return group ? { ShowItems: SYRGIndex.I.itemsOf(group) } : undefined;
  }

  getActMaxRank = (kind: SYACT_TYPE): number => Config.I._Cfg_GodTGRankPrize_MaxRank[kind] ?? 0;

  /** The dungeon is over, and the own place in this ranking wins something. */
  isPrizeDue(kind: SYACT_TYPE): boolean {
    const { IsOver, IsClaimed, Index = 0 } = this.ranks.get(kind) ?? {};
    return Boolean(IsOver && !IsClaimed && Index > 0 && this.getRankRewards(kind, Index));
  }

  isRankReceive = (dungeon: SYFB_TYPE) => ranksOf(dungeon).some((kind) => this.isPrizeDue(kind));
}

/** Says why nobody can go there now, by the dungeon's own times. */
export function sayWhyShut(kind: SYFB_TYPE): void {
  const { times } = ShenYM.I;
  const end = kind === SYFB_TYPE.GQ ? times.ms('WyFbEnd') : times.ms('NyFbEnd');
  MsgToast.Show(ShenYM.I.getSYServerTimeMS() < end ? '活动未开启' : '活动已结束');
}
