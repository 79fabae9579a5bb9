/*
 * Fights the spar between two of the cast when it is first asked for and keeps the report, so that
 * the chat history and whoever else asks get the same winner.
 */
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { MOST_ROUNDS } from '#sandbox/features/fight';
import { Bout } from '#sandbox/fight/Bout';
import { CAST, randomFor, teamOf } from '#sandbox/services';
import { Msg, type S2CBattlefieldReport } from '#types/proto';

/** The two whose spar stands in everybody's chat history. */
export const RIVALS = [CAST[4], CAST[5]] as const;

/**
 * Shared by all players, not kept per player.
 */
let report: S2CBattlefieldReport | undefined;

export function rivalsReport(): S2CBattlefieldReport {
  if (report) return report;
  const { units, steps, won } = new Bout(teamOf(RIVALS[0]), teamOf(RIVALS[1]), randomFor('rivals')).decide(MOST_ROUNDS);
  report = new Msg.S2CBattlefieldReport({
    T: BATTLE_TYPE.QieCuo,
    U: units,
    S: steps,
    Win: Number(won),
    M: MOST_ROUNDS,
  });
  return report;
}
