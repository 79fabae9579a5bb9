/*
 * Keeps a set of bosses that grow by stars as the player beats them, and tells the page how they
 * stand. A challenge passes through one gate, which checks the lock and the day's attempts, runs
 * the deed and counts the attempt if the deed was not refused. A fight books its win when it ends,
 * while a sweep pays out at once. Stars and return times last in one map, and attempts are kept by
 * day in another. Hosting and commissions draw on the same attempts, so the deeds compete for
 * them.
 */
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import type { Row } from '#m/cfg/Config';
import { numbersOf } from '#m/uts/itemTexts';
import { BossFn } from '#s/m/boss/ids';
import { Outcome } from '#s/m/result/kinds';
import { type Attempts, buyAttempt, mightAt, monster, termsOf } from '#sandbox/features/dungeon/shared';
import { hostedNow } from '#sandbox/features/hosting';
import {
  type Amount,
  appoint,
  attrs,
  daily,
  feature,
  grant,
  isFighting,
  isOpen,
  type Player,
  reportPrize,
  rowsOf,
  secondsOf,
  setAttrs,
  slice,
  startFight,
  TAG,
  tables,
} from '#sandbox/services';
import { DROP_LISTS, LAND_TAG } from '#table/bossLands';
import { ITEM } from '#table/items';
import { ProtoId } from '#types/proto';
import { islandFrom, islandRuns } from './beastIslands';
import { mayMeet } from './beastLocks';
import { rollPrize } from './bosses';
import { onceADay } from './onceADay';

type Spirit = Row<'Cfg_XSD_Boss_XL'>;

const RETURNS_SECONDS = 30;
const DAILY_COMMISSIONS = 3;
/** The first boss's level, and what each further boss and each star adds. */
const LEVEL = { first: 55, boss: 12, star: 3 };
const DROPS_PER_STAR = 0.1;
const SWEPT_SHARE = 0.3;
/** The price of a commission on the wall, which names no boss. */
const WALL_FEE = `${ITEM.silver}:2000`;

const growths = slice(() => new Map<number, { stars: number; wins: number; backAt: number }>());
const today = daily(() => new Map<number, Attempts>());

/**
 * Stores the fresh entry before returning it. Callers change the result in place, as in `used++`,
 * and the change would be lost if the entry were not in the map.
 */
function entryOf<Entry>(entries: Map<number, Entry>, id: number, fresh: Entry): Entry {
  if (!entries.has(id)) entries.set(id, fresh);
  return entries.get(id) ?? fresh;
}

const growthOf = (player: Player, id: number) => entryOf(growths(player), id, { stars: 0, wins: 0, backAt: 0 });
const attemptsOf = (player: Player, id: number) => entryOf(today(player), id, { used: 0, bought: 0 });
const terms = (player: Player, row: Spirit) => termsOf(player, row.LimitTimesId, attemptsOf(player, row.Id));

function tellBosses(player: Player): void {
  if (!isOpen(player, BossFn.beastLand)) return;
  const open = rowsOf(tables.Cfg_XSD_Boss_XL).filter((row) => mayMeet(player, row));
  // Reading the growth and the terms also creates the entries of a boss seen for the first time,
  // with all counts at 0.
  const Items = open.map((row) => {
    const { stars, wins, backAt } = growthOf(player, row.Id);
    const { left, buysLeft, price } = terms(player, row);
    const isAway = backAt > secondsOf(player);
    // Help is worth asking for against a boss that the role has tried in vain.
    const isStuck = !stars && left > 0 && attemptsOf(player, row.Id).used > 0 && attrs(player).XldDayEntrustTimes > 0;
    return {
      Id: row.Id,
      BossState: Number(!isAway),
      NT: isAway ? backAt : 0,
      S: stars,
      E: wins,
      K: Number(stars > 0),
      L: left,
      LB: buysLeft,
      T: price.IId,
      C: price.N,
      EntrustRedOk: Number(isStuck),
    };
  });
  player.send(ProtoId.S2CXLDBossInfo_ID, { Items });
}

function dropsOf(player: Player, row: Spirit): Amount[] {
  // At 2 stars the share is 1.2, so an amount of 7 becomes 8.4 and is rounded down to 8.
  const share = 1 + DROPS_PER_STAR * growthOf(player, row.Id).stars;
  return rollPrize(player, DROP_LISTS.get(row.DropId) ?? '').map(({ IId, N }) => ({ IId, N: Math.floor(N * share) }));
}

/** Takes one of the day's challenges for a deed that answers a tag. */
function withChallenge(player: Player, id: number, deed: (row: Spirit) => number): number {
  const row = tables.Cfg_XSD_Boss_XL[id];
  if (!row || !mayMeet(player, row)) return LAND_TAG.locked;
  if (terms(player, row).left <= 0) return TAG.noTimes;
  // The deed runs before the attempt is counted, so a refusal costs nothing. The list is sent
  // after a refused deed too, but not when the lock or the lack of challenges ends the call
  // earlier.
  const Tag = deed(row);
  if (!Tag) attemptsOf(player, id).used++;
  tellBosses(player);
  return Tag;
}

/** Towards the next star, by a fight or a sweep. */
function countWin(player: Player, row: Spirit): void {
  const growth = growthOf(player, row.Id);
  // StartUp lists the wins needed for each star in turn, read at the index of the stars held. With
  // 3 needed, the third win gives the star and sets the wins back to 0. Past the end of the list
  // nothing is needed, so the wins stop counting.
  const needed = numbersOf(row.StartUp)[growth.stars];
  if (!needed || ++growth.wins < needed) return;
  growth.stars++;
  growth.wins = 0;
}

/**
 * Only a won fight sends the boss away, for 30 seconds; a sweep does not come here. The list goes
 * out twice: now with the boss away, and once more when it is due back.
 */
function win(player: Player, row: Spirit): void {
  const growth = growthOf(player, row.Id);
  growth.backAt = secondsOf(player) + RETURNS_SECONDS;
  countWin(player, row);
  tellBosses(player);
  appoint(player, growth.backAt - secondsOf(player), () => tellBosses(player));
}

const isHosted = (player: Player) => hostedNow(player) === BossFn.beastLand;

function fightRefusal(player: Player, { Id }: Spirit): number {
  if (isFighting(player)) return TAG.fighting;
  // Hosting may have nothing else to do meanwhile.
  return growthOf(player, Id).backAt > secondsOf(player) && !isHosted(player) ? LAND_TAG.bossAway : TAG.done;
}

function fight(player: Player, row: Spirit): void {
  const { stars } = growthOf(player, row.Id);
  // Boss 3 with 2 stars fights at level 55 + 12 * 2 + 3 * 2 = 85. The formula relies on row ids
  // that count from 1.
  const might = mightAt(LEVEL.first + LEVEL.boss * (row.Id - 1) + LEVEL.star * stars);
  startFight(player, {
    kind: BATTLE_TYPE.Boss_XLD,
    // By hand a boss with a star is swept. Hosting can only fight, and must not lose a challenge by that.
    enemies: [monster(row.BossId, isHosted(player) && stars ? might * SWEPT_SHARE : might)],
    onEnd({ won, report }) {
      const result = { Type: won ? Outcome.win : Outcome.loss, FBType: BATTLE_TYPE.Boss_XLD, Idx: report.Idx };
      // The drops are worked out before the win is counted, so a star earned by this fight raises
      // the next drops and not these.
      reportPrize(player, result, won ? dropsOf(player, row) : []);
      if (won) win(player, row);
    },
  });
}

/**
 * Needs at least one star and a boss that is present. As in a fight, the drops come before the
 * count, at the stars held so far.
 */
function sweep(player: Player, row: Spirit): number {
  const { stars, backAt } = growthOf(player, row.Id);
  if (!stars) return LAND_TAG.locked;
  if (backAt > secondsOf(player)) return LAND_TAG.bossAway;
  grant(player, dropsOf(player, row));
  countWin(player, row);
  return TAG.done;
}

/**
 * The sum is capped at 3, so a refill with 2 left gives 3 and not 5. There is no lower bound here:
 * whoever passes a negative count must first check that something is left.
 */
const addCommissions = (player: Player, count: number) =>
  setAttrs(player, { XldDayEntrustTimes: Math.min(DAILY_COMMISSIONS, attrs(player).XldDayEntrustTimes + count) });

const refill = onceADay((player) => addCommissions(player, DAILY_COMMISSIONS));

function beginDay(player: Player): void {
  refill(player);
  tellBosses(player);
}

/** Without a choice, all bosses one after the other. Whoever has lost to one may rather want it to be beaten for him. */
function hostedRuns(player: Player, params: number[]): number[][] {
  // Calls itself once per boss with island 0, so the rules below hold for a chosen boss and for
  // the whole round alike.
  if (!params.length) return rowsOf(tables.Cfg_XSD_Boss_XL).flatMap(({ Id }) => hostedRuns(player, [0, Id]));
  const [island, id] = params;
  if (island) return islandRuns(player, params);
  const row = tables.Cfg_XSD_Boss_XL[id];
  // A boss without a star that was already tried today is left out, so hosting does not spend
  // further challenges on it.
  if (!row || (!growthOf(player, id).stars && attemptsOf(player, id).used > 0)) return [];
  // One run per challenge left: with 2 left the result is [[0, id], [0, id]]. Both places hold the
  // same array, so a run must not be changed in place.
  return Array(terms(player, row).left).fill([island, id]);
}

/** Beast land's island 0, whose bosses are fought from the page. */
export default feature({
  client: 's/m/boss/bstLnd',
  hostedRuns: { [BossFn.beastLand]: hostedRuns },
  hostedFrom: { [BossFn.beastLand]: (player, [island]) => (island ? islandFrom(player, island) : 0) },
  onNewDay: beginDay,
  onVip: tellBosses,
  onLogin: beginDay,
  entrusted: {
    [BossFn.beastLand]: {
      // Takes a challenge and a commission together or neither. The gate checks the challenge
      // first, and an empty stock of commissions makes the deed answer a tag, which keeps the
      // challenge uncounted.
      take: (player, id) =>
        withChallenge(player, id, () => {
          if (attrs(player).XldDayEntrustTimes <= 0) return TAG.noTimes;
          addCommissions(player, -1);
          return TAG.done;
        }),
      giveBack(player, id) {
        const attempts = attemptsOf(player, id);
        // The floor matters when the entry is a fresh one with nothing used: at -1 it would amount
        // to an extra challenge.
        attempts.used = Math.max(0, attempts.used - 1);
        addCommissions(player, 1);
        tellBosses(player);
      },
      prize(player, id) {
        const row = tables.Cfg_XSD_Boss_XL[id];
        return row ? dropsOf(player, row) : WALL_FEE;
      },
    },
  },
  answers: {
    C2SXLDBossInfo: tellBosses,
    // The challenge is used up here, before the outcome is known, so a lost fight costs one as
    // well. The answer goes out before the fight starts.
    C2SXLDFight(player, { Id }, respond) {
      const row = tables.Cfg_XSD_Boss_XL[Id];
      const Tag = withChallenge(player, Id, (spirit) => fightRefusal(player, spirit));
      respond({ Tag });
      if (row && !Tag) fight(player, row);
    },
    C2SXLDSweep: (player, { Id }, respond) => respond({ Tag: withChallenge(player, Id, (row) => sweep(player, row)) }),
    C2SXLDBuyTimes(player, { Id }, respond) {
      const row = tables.Cfg_XSD_Boss_XL[Id];
      const isMet = row && mayMeet(player, row);
      // The stored entry itself is handed over, the same one from which the terms are read. A boss
      // that may not be met is answered as locked, without trying to buy.
      const Tag = isMet ? buyAttempt(player, row.LimitTimesId, attemptsOf(player, Id)) : LAND_TAG.locked;
      tellBosses(player);
      respond({ Tag });
    },
    C2SXsdSettings: (player, { Marks }) => setAttrs(player, { XsdBoss_Cfg: Marks }),
  },
});
