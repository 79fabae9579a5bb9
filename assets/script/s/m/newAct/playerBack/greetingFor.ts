import type { Row } from '#m/cfg/Config';

/** The greeting for someone who was away so many days, and the gift that comes with it. */
export function greetingFor(
  rows: readonly Row<'Cfg_BackMeetGift'>[],
  { actId, days, level }: { actId: number; days: number; level: number },
): Row<'Cfg_BackMeetGift'> | undefined {
  return rows.find(
    ({ ActId, MinDay, MaxDay, MinLevel, MaxLevel }) =>
      ActId === actId && MinDay <= days && days <= MaxDay && MinLevel <= level && level <= MaxLevel,
  );
}
