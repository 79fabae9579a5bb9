import { Config, type Row } from '#m/cfg/Config';
import { rowsOf } from '#m/cfg/table';
import { single } from '#m/uts/single';
import { rewardIn } from './rules';
import { ShenYM } from './ShenYM';

/** Picks the row of a reward group that holds in a season. */
export class SYRGIndex {
  static get I(): SYRGIndex {
    return single(SYRGIndex);
  }

  private readonly byGroup = new Map<number, Row<'Cfg_SY_RewardGroup_Data'>[]>();

  init(): void {
    for (const row of rowsOf(Config.I.Cfg_SY_RewardGroup_Data)) {
      const group = this.byGroup.get(row.GroupId);
      if (group) group.push(row);
      else this.byGroup.set(row.GroupId, [row]);
    }
  }

  getIdByGroupIdAndTimesPaly(groupId: number, term: number, plays = 0): number | undefined {
    return this.rowFor(groupId, term, plays)?.Id;
  }

  /** The items of a group in the present season, as text. */
  itemsOf(groupId: number): string {
    return this.rowFor(groupId, ShenYM.I.getTermId())?.ShowItems ?? '';
  }

  private rowFor(groupId: number, term: number, plays = 0): Row<'Cfg_SY_RewardGroup_Data'> | undefined {
    return rewardIn(this.byGroup.get(groupId) ?? [], term, plays || ShenYM.I.getMaxOpenNum());
  }
}
