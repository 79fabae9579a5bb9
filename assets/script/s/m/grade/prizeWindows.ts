/** The times in which a break-through gives its prize several times over. */

export interface PrizeWindow {
  /** The line, the level to reach, and the end in server seconds. */
  t: number;
  l: number;
  tm: number;
}

export function readWindows(text: string): PrizeWindow[] {
  return text
    .split('|')
    .map((entry) => entry.split(':').map(Number))
    .filter((fields) => fields.length >= 3)
    .map(([t, l, tm]) => ({ t, l, tm }));
}

export const writeWindows = (windows: readonly PrizeWindow[]) =>
  windows.map(({ t, l, tm }) => `${t}:${l}:${tm}`).join('|');

/** Whether reaching the level now gives its prize several times over. The server pays by this, and the client shows it. */
export const isInTime = (text: string, type: number, level: number, now: number) =>
  readWindows(text).some(({ t, l, tm }) => t === type && l === level && tm > now);

/** Of the line's windows that still run, that of the lowest level. */
export function runningWindow(text: string, type: number, now: number): PrizeWindow | undefined {
  return readWindows(text)
    .filter(({ t, tm }) => t === type && tm > now)
    .sort((a, b) => a.l - b.l)
    .at(0);
}
