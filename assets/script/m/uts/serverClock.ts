import { steadyMs } from './steadyClock';

/** Server time less device time; 0 until the server has told its time. */
let offsetMs = 0;
/** The device's time when a heartbeat last told the server's. 0 where none does: then nothing casts doubt on the clock. */
let toldAt = 0;
/** The server tells its time every few seconds. A device that has moved further since then has slept, or its clock was set. */
const SURE_FOR_MS = 60_000;
/** Less than this an answer may have been on its way longer than the one by which the clock was set. */
const TOLERANCE_MS = 8000;

/** Called with the time in the login's reply, in milliseconds. */
export function setServerTime(serverMs: number): void {
  // biome-ignore lint/plugin: every heartbeat tells it anew.
  if (serverMs > 0) offsetMs = Math.round(serverMs - Date.now());
}

/** Called with the time in a heartbeat's reply. */
export function followServerTime(serverMs: number): void {
  if (serverMs <= 0) return;
  // No answer comes from the future, so a later time is nearer to the truth.
  const aheadMs = NowS() - serverMs;
  if (aheadMs < 0 || aheadMs > TOLERANCE_MS) setServerTime(serverMs);
  toldAt = steadyMs();
}

/** Whether the server stands behind `Now`. What happens once and at its hour waits for that. */
export function isClockSure(): boolean {
  return toldAt === 0 || steadyMs() - toldAt < SURE_FOR_MS;
}

/** Server time in milliseconds. */
export function NowS(): number {
  // biome-ignore lint/plugin: as above.
  return Date.now() + offsetMs;
}

/** Server time in whole seconds. */
export function Now(): number {
  return Math.floor(NowS() / 1000);
}

export const timestamp = Now;
