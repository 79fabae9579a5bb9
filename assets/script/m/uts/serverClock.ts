/** Server time less device time; 0 until the server has told its time. */
let offsetMs = 0;

/** Called with the time in the login and heartbeat replies, in milliseconds. */
export function setServerTime(serverMs: number): void {
  // biome-ignore lint/plugin: every heartbeat tells it anew.
  if (serverMs > 0) offsetMs = Math.round(serverMs - Date.now());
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
