/** What altars and the city bring: counted by the second, and kept until the player collects it. */
import { MINUTE } from '#m/uts/timeUnits';
import { DOMAIN_ITEM } from '#s/m/newAct/shenYu/ids';
import { attrs, type Player, secondsOf, tables } from '#sandbox/services';
import { ProtoId } from '#types/proto';
import { type Land, landsOf, type Prayer, prayerAt, sectionOf, typeAt } from './land';
import { ownCamp } from './member';
import { perSeason } from './season';

const CITY = 5101;

/** `rest` is the part of a piece that was left over. */
const income = perSeason((player) => ({ collectedAt: secondsOf(player), rest: 0 }));

const rowOfCity = (player: Player) => tables.Cfg_SectionMap_Data[CITY + ownCamp(player)];

/** A minute's essence of a prayer for the player: everyone of the camp has a share, and whoever prays the yield. */
function yieldOf(player: Player, land: Land, { block, camp, miner, partner }: Prayer): number {
  const row = sectionOf(typeAt(land, block));
  if (!row || camp !== ownCamp(player)) return 0;
  const bonus = partner.type === row.Garrison ? row.OutAddNum / 100 : 0;
  return row.HordeQty + (miner === attrs(player).UserId ? row.PerQty * (1 + bonus) : 0);
}

/** The seconds of a prayer between two moments. */
const overlap = (prayer: Prayer, from: number, until: number) =>
  Math.max(0, Math.min(until, prayer.until) - Math.max(from, prayer.from));

const gainOf = (player: Player, land: Land, prayer: Prayer, from: number, until: number) =>
  prayer.isPaid ? 0 : (yieldOf(player, land, prayer) * overlap(prayer, from, until)) / MINUTE;

function earned(player: Player, from: number, until: number): number {
  if (until <= from) return 0;
  const city = rowOfCity(player);
  const ofCity = ((city?.PerQty ?? 0) * Math.min(until - from, city?.ValidTime ?? 0)) / MINUTE;
  const ofAltars = landsOf(player).flatMap((land) =>
    land.prayers.map((prayer) => gainOf(player, land, prayer, from, until)),
  );
  return ofAltars.reduce((sum, amount) => sum + amount, ofCity);
}

/** The yield of a prayer that is over and has not been collected, which no longer waits from now on. */
export function payOut(player: Player, land: Land, prayer: Prayer): number {
  const own = income(player);
  const gain = own.rest + gainOf(player, land, prayer, own.collectedAt, prayer.until);
  const amount = Math.floor(gain);
  own.rest = gain - amount;
  prayer.isPaid = true;
  return amount;
}

/** A minute's essence. */
export function outputOf(player: Player): { MainCity: number; Mine: number } {
  const now = secondsOf(player);
  const yields = landsOf(player).flatMap((land) =>
    land.prayers
      .filter((prayer) => prayer === prayerAt(land, prayer.block, now))
      .map((each) => yieldOf(player, land, each)),
  );
  return { MainCity: rowOfCity(player)?.PerQty ?? 0, Mine: Math.round(yields.reduce((sum, each) => sum + each, 0)) };
}

const total = (player: Player, until = secondsOf(player)) =>
  income(player).rest + earned(player, income(player).collectedAt, until);

export const waitingIncome = (player: Player) => Math.floor(total(player));
export const collectedAt = (player: Player) => income(player).collectedAt;

export function collect(player: Player, until = secondsOf(player)): number {
  const all = total(player, until);
  const amount = Math.floor(all);
  if (amount) Object.assign(income(player), { rest: all - amount, collectedAt: until });
  return amount;
}

/** Up to the last second, in which the season ends. */
export const lastIncome = (player: Player) => ({
  IId: DOMAIN_ITEM.essence,
  N: collect(player, secondsOf(player) + 1),
});

export function tellOutput(player: Player): void {
  player.send(ProtoId.J2CSZMineInfo_ID, outputOf(player));
}
