/*
 * Picks the item list of a reward group by the age of the server or its world level. `gReward`
 * takes the first row that `fitsToday` accepts, so the order of rows decides where ranges overlap.
 */
import { Config, type Row } from '#m/cfg/Config';
import { Game } from '#m/sdk/Game';
import { ModBse } from '#m/ui/ModBse';
import { single } from '#m/uts/single';

const OWN_SERVER = 1;
const TODAY = 1;

/** Reward groups: which of a group's alternatives this server gives today. */
export class RewardM extends ModBse {
  static get I(): RewardM {
    return single(RewardM);
  }

  /** An item list. The first row stands in while none fits. */
  gReward(groupId?: number | string | null): string {
    // A missing id, 0 or an unknown group gives no rows, and so an empty string in the end.
    const rows = (groupId && Config.I.Cfg_RewardGroup[groupId]) || [];
    return (rows.find(fitsToday) ?? rows[0])?.ShowItems ?? '';
  }
}

function fitsToday(row: Row<'Cfg_RewardGroup'>): boolean {
  const { worldLevelInfo: world, ServerOpenAge, UnionServerOpenAge } = Game.I;
  // Without world levels no row fits, not even one that goes by days, and the group's first row is
  // used.
  if (!world) return false;
  const [age, today, week] =
    row.ServerType === OWN_SERVER
      ? [ServerOpenAge, world.WorldLevelOfToday, world.WorldLevelOfWeek]
      : [UnionServerOpenAge, world.SWorldLevelOfToday, world.SWorldLevelOfWeek];
  // Days go before levels: with days 1 to 7 and an age of 8 the row is refused, whatever its
  // levels say.
  if (row.MinDay > 0 || row.MaxDay > 0) return row.MinDay <= age && age <= row.MaxDay;
  const level = row.RefType === TODAY ? today : week;
  return row.MinLevel <= level && level <= row.MaxLevel;
}
