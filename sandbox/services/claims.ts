import type { Player } from '#sandbox/feature';
import { lookAtClaims } from '#sandbox/features/claims';
import { grantOrMail } from '#sandbox/features/mail';
import { setAttrs } from '#sandbox/features/role';
import type { Goods } from './amounts';
import { renewed } from './days';
import type { ReadGauge } from './gauges';
import { TAG } from './tags';

export interface Prize {
  goods: Goods;
  /** Of the letter in which it comes. */
  text?: string;
}

/** A prize that the player has earned and not claimed. */
export interface Earned {
  Id: number;
  /** His already, but to be claimed only later: the next day of a plan that is paid, a place in a ranking that runs. */
  isLater?: boolean;
  /** Asked for when it goes by mail. */
  prize(): Prize;
  /** What it brings besides goods. */
  alsoBrings?(): void;
}

/**
 * What can be claimed, from when, and until when. The badge of its activity follows from it, and the letter: what is
 * earned and not claimed comes by mail when the period changes, or when the list closes. `prizes` makes one, and so does
 * every list of tasks.
 */
export interface Claims {
  /** Heads the letter; the activity's name when absent. */
  name?: string;
  /** The activity whose badge it lights. */
  actId?: number;
  /** Claims start anew when it changes. */
  period(player: Player): number;
  /** While it does not hold, nothing can be claimed. */
  isOpen(player: Player): boolean;
  /** What it measures is read once for all lists. */
  earned(player: Player, readGauge?: ReadGauge): readonly Earned[];
  isTaken(player: Player, id: number): boolean;
  /** Marks as claimed what has been handed out by mail while the period still runs. */
  take(player: Player, ids: readonly number[]): void;
  /** Also for a period in which he was not there: a place that goes by what a role has. */
  countsAbsent?: boolean;
  /** Set when it is claimed, and taken back with the next day. */
  flag?: Flag;
}

/** Attributes of the role that say whether the day's prize is claimed. */
export type Flag = 'LifeCardDayPrize' | 'SwordSoulTowerDayGetPrize' | 'SectTribute' | 'SectHonorPrizeOpp';

export interface Terms<Row extends { Id: number }>
  extends Pick<Claims, 'name' | 'actId' | 'period' | 'flag' | 'countsAbsent'> {
  isOpen?: Claims['isOpen'];
  /** All that is reached, claimed or not. */
  reached(player: Player): readonly Row[];
  /** Its goods are worked out only when they go by mail. */
  isLater?(player: Player, row: Row): boolean;
  goods(player: Player, row: Row): Goods;
  /** Of the letter, in place of the usual words. */
  text?(player: Player, row: Row): string;
  /** Tells a page that does not ask by itself, also when they have gone by mail. */
  onTaken?(player: Player): void;
  /** Both together, where a feature itself keeps what is claimed. */
  taken?(player: Player): readonly number[];
  take?: Claims['take'];
}

export interface Prizes<Row extends { Id: number } = { Id: number }> extends Claims {
  /** The ids claimed in this period. */
  taken(player: Player): readonly number[];
  /** What waits to be claimed. */
  due(player: Player): Row[];
  /** Grants the one prize, or without an id all that wait. It answers a `TAG`. */
  claim(player: Player, id?: number): number;
}

/** Prizes that are claimed once in a period. List them under `claims` of the feature, or of the activity's plan. */
export function prizes<Row extends { Id: number }>(terms: Terms<Row>): Prizes<Row> {
  const { name, actId, period, flag, isOpen = () => true, reached, isLater = () => false, goods } = terms;
  const kept = renewed(period, (): number[] => []);
  const { taken = kept, take = (player, ids) => void kept(player).push(...ids) } = terms;
  const handOver: typeof take = (player, ids) => {
    take(player, ids);
    if (flag) setAttrs(player, { [flag]: 1 });
    terms.onTaken?.(player);
  };
  const unclaimed = (player: Player) => reached(player).filter(({ Id }) => !taken(player).includes(Id));
  const due = (player: Player) => (isOpen(player) ? unclaimed(player).filter((row) => !isLater(player, row)) : []);
  const list: Prizes<Row> = {
    name,
    actId,
    period,
    flag,
    countsAbsent: terms.countsAbsent,
    isOpen,
    taken,
    due,
    earned: (player) =>
      unclaimed(player).map((row) => {
        const prize = () => ({ goods: goods(player, row), text: terms.text?.(player, row) });
        if (isLater(player, row)) return { Id: row.Id, isLater: true, prize };
        // Now, since what closes the list may also take away the state behind it.
        const ready = prize();
        return { Id: row.Id, prize: () => ready };
      }),
    isTaken: (player, id) => taken(player).includes(id),
    take: handOver,
    claim(player, id) {
      if (!player.world.claims.includes(list))
        throw new Error(`${name ?? actId}: these prizes stand under no "claims"`);
      const rows = due(player).filter(({ Id }) => id === undefined || Id === id);
      if (!isOpen(player)) return TAG.closed;
      if (!rows.length) return id !== undefined && taken(player).includes(id) ? TAG.taken : TAG.failed;
      handOver(
        player,
        rows.map(({ Id }) => Id),
      );
      grantOrMail(
        player,
        rows.map((row) => goods(player, row)),
      );
      lookAtClaims(player);
      return TAG.done;
    },
  };
  return list;
}
