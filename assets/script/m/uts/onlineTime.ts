import { TodayTimestamp_bj } from '#m/uts/calendar';
import { storage } from '#m/uts/storage';
import { HOUR } from '#m/uts/timeUnits';

/** A pause this long starts the count anew. */
const RESTING_TIME = 5 * HOUR;

/** Keeps the daily online-time record of the real-name rules, and answers the seconds that count today. */
export function onLineTime(): number {
  const now = Math.floor(Date.now() / 1000);
  const today = TodayTimestamp_bj(now);
  const online = Number(storage.get('shiMingTime')) || 0;
  const lastCheck = Number(storage.get('timestamp')) || 0;
  const playEnded = lastCheck && lastCheck + online;
  storage.set('timestamp', now);
  if (Number(storage.get('sameDayTime')) === today && now - playEnded < RESTING_TIME) return online;
  storage.set('sameDayTime', today);
  storage.set('shiMingTime', 0);
  return 0;
}
