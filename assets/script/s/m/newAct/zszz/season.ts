/** The season's calendar, worked out from the state record. */
import { dateFormat, TodayTimestamp_bj } from '#m/uts/calendar';
import { DAY } from '#m/uts/timeUnits';
import type { ZSStateCfg } from '#types/proto';
import { Stage } from './ids';

/** A card of the season calendar. Times are server seconds. */
export interface SeasonEntry {
  startT: number;
  endT: number;
  /** 0 a day of the sign-up, 1 the allocation, 2 a day of the score race, 3 one of the knock-out, 4 the championship. */
  jieduan: number;
  /** 0 not begun, 1 running, 2 over. */
  state: number;
}

/** Each begins the stage whose number is its place, counted from 1. */
const STAMPS = [
  ...(['SignUpStart', 'SignUpEnd', 'AllocationTime', 'Pre1Start', 'Pre1End', 'Pre2Start', 'Pre2End'] as const),
  ...(['Pre3Start', 'Pre3End', 'Final1Start', 'Final1End', 'Final2Start', 'Final2End'] as const),
];
const BEFORE_RACE = 3;
/** By stage, in parts of the first phase: the race fills the second, and the knock-out ends it. */
const RACE_PROGRESS: Partial<Record<Stage, number>> = {
  [Stage.Jifen1]: 1,
  [Stage.JifenPre2]: 1.16,
  [Stage.Jifen2]: 1.33,
  [Stage.JifenPre3]: 1.5,
  [Stage.Jifen3]: 1.66,
  [Stage.TaotaiPre]: 1.83,
  [Stage.Taotai]: 2,
  [Stage.TaotaiPre2]: 2,
  [Stage.Taotai2]: 2,
};

export function stageAt(info: ZSStateCfg, now: number): Stage {
  if (!info.SignUpStart) return Stage.Unopen;
  const next = STAMPS.findIndex((stamp) => now < info[stamp]);
  return next < 0 ? Stage.Over : next;
}

/** When the next stage begins; undefined after the last. */
export function nextStamp(info: ZSStateCfg, now: number): number | undefined {
  const next = info.SignUpStart ? STAMPS.find((stamp) => now < info[stamp]) : undefined;
  return next && info[next];
}

/** The day of the season on which a moment lies, from 1. */
export function getDays(info: ZSStateCfg, time: number): number {
  return (TodayTimestamp_bj(time) - TodayTimestamp_bj(info.SignUpStart)) / DAY + 1;
}

export function getState(start: number, end: number, now: number): number {
  if (now < start) return 0;
  return now <= end ? 1 : 2;
}

export function seasonEntries(info: ZSStateCfg, now: number): SeasonEntry[] {
  const firstEnd = TodayTimestamp_bj(info.SignUpStart) + DAY - 1;
  const signUpDays = Array.from({ length: getDays(info, info.SignUpEnd) }, (_, at) => ({
    jieduan: 0,
    startT: at ? firstEnd + 1 + DAY * (at - 1) : info.SignUpStart,
    endT: Math.min(firstEnd + DAY * at, info.SignUpEnd),
  }));
  return [
    ...signUpDays,
    { jieduan: 1, startT: info.SignUpEnd, endT: info.AllocationTime },
    { jieduan: 2, startT: info.Pre1Start, endT: info.Pre1End },
    { jieduan: 2, startT: info.Pre2Start, endT: info.Pre2End },
    { jieduan: 2, startT: info.Pre3Start, endT: info.Pre3End },
    { jieduan: 3, startT: info.Final1Start, endT: info.Final1End },
    { jieduan: 3, startT: info.Final2Start, endT: info.Final2End },
  ].map((entry) => ({ ...entry, state: getState(entry.startT, entry.endT, now) }));
}

/** From 0 to 1. `share` is what the sign-up takes of the bar. */
export function seasonProgress(stage: Stage, share: number, joinDays: number, joinCur: number): number {
  const days = joinDays + BEFORE_RACE;
  if (stage === Stage.Over) return 1;
  if (stage === Stage.Join) return Math.min(joinCur / days, 0.86) * share;
  if (stage === Stage.Allocate) return Math.min((joinDays + 1) / days, 0.87) * share;
  if (stage === Stage.JifenPre1) return Math.min((joinDays + 2) / days, 0.88) * share;
  return (RACE_PROGRESS[stage] ?? 0) * share;
}

export const sessionTitle = ({ Session, SessionName }: { Session: number; SessionName: string }) =>
  SessionName || (Session > 0 ? `S${Session}赛季` : '');

export const monthDay = (time: number) => `${Number(dateFormat(time, 'm'))}月${Number(dateFormat(time, 'd'))}日`;
