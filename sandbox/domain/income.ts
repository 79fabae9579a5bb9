/** What altars and the city bring: counted by the minute, and kept until the player collects it. */
import { type Player, secondsOf, tables } from '#sandbox/services';
import { ProtoId } from '#types/proto';
import { type Altar, altarAt, campAt, landOf, prayersOf, sectionOf, typeAt } from './land';
import { ownCamp } from './member';
import { perSeason } from './season';

const MINUTE = 60;
const CITY = 5101;

const income = perSeason((player) => ({ waiting: 0, countedTo: secondsOf(player), collectedAt: secondsOf(player) }));

function yieldOf(player: Player, { block, partner }: Altar): number {
  const row = sectionOf(typeAt(landOf(player), block));
  if (!row) return 0;
  // The bonus is a percentage and the result is rounded down: PerQty 55 with OutAddNum 25 gives 68
  // for a matching partner.
  return Math.floor(row.PerQty * (partner.type === row.Garrison ? 1 + row.OutAddNum / 100 : 1));
}

/** A minute's essence. */
export function outputOf(player: Player): { MainCity: number; Mine: number } {
  const land = landOf(player);
  const now = secondsOf(player);
  const own = prayersOf(player).filter(({ prayerUntil }) => prayerUntil > now);
  const shared = [...land.altars.values()].filter(
    ({ block, miner }) => miner && campAt(land, block) === ownCamp(player),
  );
  // Every mined altar of the camp adds its HordeQty, whoever mines it; the player's own running
  // prayers come on top.
  const ofCamp = shared.reduce((sum, { block }) => sum + (sectionOf(typeAt(land, block))?.HordeQty ?? 0), 0);
  return {
    MainCity: rowOfCity(player)?.PerQty ?? 0,
    Mine: own.reduce((sum, altar) => sum + yieldOf(player, altar), ofCamp),
  };
}

/**
 * Camp 3 reads row 5104. Without a row the city yields 0 and the limit in settle is 0 too.
 */
const rowOfCity = (player: Player) => tables.Cfg_SectionMap_Data[CITY + ownCamp(player)];

/** Counts up to now. Call it before anything changes the output. */
export function settle(player: Player): void {
  const own = income(player);
  const now = secondsOf(player);
  // Only whole minutes count. After 150 seconds two are paid and countedTo moves on by 120, which
  // leaves 30 seconds for the next call.
  const minutes = Math.floor((now - own.countedTo) / MINUTE);
  const { MainCity, Mine } = outputOf(player);
  const most = ((rowOfCity(player)?.ValidTime ?? 0) / MINUTE) * (MainCity + Mine);
  // ValidTime caps the store: 7200 seconds at 10 a minute allow 1200. The outer max keeps what is
  // already waiting when a lower output shrinks that limit.
  own.waiting = Math.max(own.waiting, Math.min(most, own.waiting + minutes * (MainCity + Mine)));
  own.countedTo += minutes * MINUTE;
  // Ended prayers give up their altars only after the counting, because outputOf looks at the
  // miner for the camp's share.
  for (const altar of prayersOf(player)) if (altar.prayerUntil <= now) altarAt(landOf(player), altar.block).miner = 0;
}

export function waitingIncome(player: Player): number {
  settle(player);
  return income(player).waiting;
}

export const collectedAt = (player: Player) => income(player).collectedAt;

export function collect(player: Player): number {
  const amount = waitingIncome(player);
  // With nothing waiting, collectedAt keeps its old time. countedTo is left alone, so a begun
  // minute is not lost.
  if (amount) Object.assign(income(player), { waiting: 0, collectedAt: secondsOf(player) });
  return amount;
}

export function tellOutput(player: Player, Asked = false): void {
  player.send(ProtoId.J2CSZMineInfo_ID, { ...outputOf(player), Asked });
}
