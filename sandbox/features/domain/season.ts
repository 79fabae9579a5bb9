import { DomainFn } from '#s/m/newAct/shenYu/ids';
import { SYFBStage, SYStage } from '#s/m/newAct/shenYu/stages';
import { isOpen, type Player, renewed, timetable } from '#sandbox/services';
import type { Claims } from '#sandbox/services/claims';
import { SEASON } from '#table/domain';

/** The season opens on the second day of its cycle; the table counts from there. */
const onDay = (text: string) => text.replace(/^\d+/, (day) => String(Number(day) + 1));

const PHASES = {
  preparation: '1 00:00',
  outer: '2 10:00',
  passOpens: onDay(SEASON.WyFbStart),
  pass: onDay(SEASON.WyFbReadyEnd),
  outerRest: onDay(SEASON.WyFbEnd),
  inner: onDay(SEASON.NyStart),
  templeOpens: onDay(SEASON.NyFbStart),
  temple: onDay(SEASON.NyFbReadyEnd),
  innerRest: onDay(SEASON.NyFbEnd),
  truce: onDay(SEASON.NyEnd),
  closed: '14 22:00',
};
export type SeasonPhase = keyof typeof PHASES;

const F = SYFBStage;
const STAGES: Record<SeasonPhase, [SYStage | 0, SYFBStage]> = {
  preparation: [0, F.Normall],
  outer: [SYStage.WY, F.Normall],
  passOpens: [SYStage.WY, F.GQ_PREPARE],
  pass: [SYStage.WY, F.GQ],
  outerRest: [SYStage.WY, F.GQ_OVER],
  inner: [SYStage.NY, F.Normall],
  templeOpens: [SYStage.NY, F.TG_PREPARE],
  temple: [SYStage.NY, F.TG],
  innerRest: [SYStage.NY, F.TG_OVER],
  truce: [SYStage.SY_OVER, F.TG_OVER],
  closed: [SYStage.SY_CLOSE, F.Normall],
};

/** Two weeks from a Monday. */
export const season = timetable<SeasonPhase>({
  title: 'Divine domain',
  repeats: 14,
  phases: PHASES,
  onPhase(player, ...change) {
    for (const { onSeason } of player.world.features) onSeason?.(player, ...change);
  },
});

export const seasonOf = (player: Player) => season.at(player).round;
export const mayEnter = (player: Player) => isOpen(player, DomainFn.domain);
export const stageOf = (player: Player) => STAGES[season.at(player).phase][0];
/** State that starts anew with each season. */
export const perSeason = <State>(create: (player: Player) => State) => renewed(seasonOf, create);

/** A dungeon whose last boss has fallen is over before its time. */
const cleared = perSeason(() => ({ fights: new Set<SYFBStage>() }));
export function dungeonOf(player: Player): SYFBStage {
  const stage = STAGES[season.at(player).phase][1];
  if (!cleared(player).fights.has(stage)) return stage;
  return stage === F.GQ ? F.GQ_OVER : F.TG_OVER;
}
export const endDungeon = (player: Player) => void cleared(player).fights.add(dungeonOf(player));
/** From its opening until it closes, for whoever may enter. */
export const isSeasonOpen = (player: Player) =>
  mayEnter(player) && stageOf(player) > 0 && stageOf(player) !== SYStage.SY_CLOSE;
export const isFought = (player: Player) => [SYStage.WY, SYStage.NY].includes(stageOf(player) as SYStage);

/** The cycle of the first season, in February 2023. */
const FIRST_ROUND = 1386;
/** Seasons are counted from 1. */
export const termOf = (player: Player) => Math.max(1, season.at(player).round - FIRST_ROUND + 1);

export function datesOf(player: Player) {
  const { starts } = season.at(player);
  return {
    Term: termOf(player),
    PrepareStartTime: starts.preparation,
    PrepareEndTime: starts.outer,
    StartTime: starts.outer,
    EndTime: starts.closed,
  };
}

/** The season closes two hours before its last midnight. */
export const seasonClaims: Claims = {
  name: '神域赛季',
  period: seasonOf,
  isOpen: (player) => mayEnter(player) && season.at(player).phase !== 'closed',
  // Whatever has been paid is not owed again.
  earned(player) {
    const goods = () => player.world.features.map(({ seasonPrizes }) => seasonPrizes?.(player) ?? '');
    return [{ Id: 0, isLater: true, prize: () => ({ goods: goods() }) }];
  },
  isTaken: () => false,
  take() {},
};

const part = perSeason(() => ({ isTaken: false }));
export function joinSeason(player: Player): void {
  part(player).isTaken = true;
}

/** Some prizes are everybody's. They are owed to whoever has been in the domain in this season. */
export const hasTakenPart = (player: Player) => part(player).isTaken;
