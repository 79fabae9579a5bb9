/** The processor time of a page's main thread, which other programs on the machine do not add to. */
import type { Page } from 'playwright-core';

export interface TraceEvent {
  name: string;
  pid: number;
  tid: number;
  ts: number;
  dur?: number;
  /** Microseconds for which the thread really ran. */
  tdur?: number;
}

export const LONGEST_FRAME_MS = 100;

const CATEGORIES = ['devtools.timeline', 'disabled-by-default-devtools.timeline'];

const isFrame = ({ name }: TraceEvent) => name === 'FireAnimationFrame';

/** What the page's main thread did while `act` ran, in order. */
export async function trace(page: Page, act: () => Promise<unknown>): Promise<TraceEvent[]> {
  const browser = page.context().browser()!;
  await browser.startTracing(page, { categories: CATEGORIES });
  let recorded: Buffer;
  try {
    await act();
  } finally {
    recorded = await browser.stopTracing();
  }
  const events: TraceEvent[] = JSON.parse(String(recorded)).traceEvents;
  const main = events.find(isFrame);
  if (!main) throw new Error('the page has run no frame');
  return events.filter(({ pid, tid }) => pid === main.pid && tid === main.tid).sort((a, b) => a.ts - b.ts);
}

export function totalMs(events: TraceEvent[]): number {
  return events.reduce((sum, { tdur = 0 }) => sum + tdur / 1000, 0);
}

/** All tasks from one animation frame to the next. */
export function longestFrameMs(events: TraceEvent[]): number {
  const frames: TraceEvent[][] = [[]];
  for (const event of events) {
    if (isFrame(event)) frames.push([]);
    else if (event.name === 'RunTask') frames.at(-1)?.push(event);
  }
  return Math.max(...frames.map(totalMs));
}
