import { DomainFn } from '#s/m/newAct/shenYu/ids';
import { SYFBStage, SYStage } from '#s/m/newAct/shenYu/stages';
import {
  amountsOf,
  type Goods,
  isOpen,
  type Moment,
  type Player,
  postMail,
  renewed,
  slice,
  timetable,
} from '#sandbox/services';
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

type Hook = (player: Player, now: Moment<SeasonPhase>, before: Moment<SeasonPhase>) => unknown;
const hooks: Hook[] = [];

/** Runs whenever the season moves on. Call it at the top of a module. */
export function onSeason(hook: Hook): void {
  hooks.push(hook);
}

/** Two weeks from a Monday. */
export const season = timetable<SeasonPhase>({
  title: 'Divine domain',
  repeats: 14,
  phases: PHASES,
  onPhase: (...change) => {
    for (const hook of hooks) hook(...change);
  },
});

export const mayEnter = (player: Player) => isOpen(player, DomainFn.domain);
export const stageOf = (player: Player) => STAGES[season.at(player).phase][0];
export const dungeonOf = (player: Player) => STAGES[season.at(player).phase][1];
export const isFought = (player: Player) => [SYStage.WY, SYStage.NY].includes(stageOf(player) as SYStage);

/** Seasons are counted from 1 and begin anew after the 99th. */
export const termOf = (player: Player) => (season.at(player).round % 99) + 1;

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

type Ending = (player: Player, closedAt: number) => Goods;
const endings: Ending[] = [];

/** Answers what the player has earned in the season and not claimed, which then comes by mail. Call it at the top of a module. */
export function onSeasonEnd(ending: Ending): void {
  endings.push(ending);
}

const present = (player: Player) => {
  const { round, starts } = season.at(player);
  return { round, closesAt: starts.closed, isSettled: false };
};
/** The season to which the player's state belongs. */
const held = slice((player) => ({ ...present(player), isTurning: false }));

function settle(player: Player): void {
  const own = held(player);
  if (own.isSettled) return;
  own.isSettled = true;
  const goods = amountsOf(endings.map((ending) => ending(player, own.closesAt)));
  if (goods.length) postMail(player, { title: '神域赛季奖励', text: '这是你上赛季尚未领取的奖励，请查收。', goods });
}

/** The state turns after the last season is settled, however long the player was away. */
function roundOf(player: Player): number {
  const own = held(player);
  const { round } = season.at(player);
  if (round === own.round || own.isTurning) return own.round;
  own.isTurning = true;
  if (round > own.round) settle(player);
  Object.assign(own, present(player), { isTurning: false });
  return round;
}

onSeason((player, now) => now.phase === 'closed' && mayEnter(player) && settle(player));

/** State that starts anew with each season. */
export const perSeason = <State>(create: (player: Player) => State) => renewed(roundOf, create);
