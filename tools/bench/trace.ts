/** The processor time of a page's main thread, which other programs on the machine do not add to. */
import type { Page } from 'playwright-core';
import type { Client } from '../browser/GamePage';

export interface TraceEvent {
  name: string;
  pid: number;
  tid: number;
  ts: number;
  dur?: number;
  /** Microseconds for which the thread really ran. */
  tdur?: number;
  /** Microseconds for which it had run before. */
  tts?: number;
  args?: { data?: { message?: string } };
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

/** Runs in the page: from now on the trace shows where each upload to the graphics card begins and ends. */
export function stampUploads(): void {
  const context = WebGL2RenderingContext.prototype as unknown as Record<string, (...values: unknown[]) => unknown>;
  if ('isStamped' in context) return;
  Object.assign(context, { isStamped: true });
  for (const name of ['texImage2D', 'texSubImage2D', 'bufferData', 'bufferSubData']) {
    const upload = context[name];
    context[name] = function (...values) {
      console.timeStamp('upload');
      upload.apply(this, values);
      console.timeStamp('uploaded');
    };
  }
}

/**
 * Runs in the page: the client does all its work, but nothing is rasterised. An emulated graphics card would need whole
 * cores for that, and a busy machine would show few frames.
 */
export function spareRasteriser(): void {
  const context = WebGL2RenderingContext.prototype;
  context.drawElements = context.clear = () => {};
}

/** Runs in the page: from now on the trace tells the frames in which the game moves from the browser's, of which it skips half. */
export function stampSteps({ stage }: Client): void {
  stage.on('frame-end', () => console.timeStamp('step'));
}

/** The milliseconds of all tasks from one frame to the next: of the game where its steps are stamped, else of the browser. */
export interface FrameCost {
  whole: number;
  /** Uploads, once `stampUploads` has run, and handing the picture over. A graphics card would do most of that. */
  card: number;
}

export function framesOf(events: TraceEvent[]): FrameCost[] {
  const tasks = events.filter(({ name }) => name === 'RunTask');
  const marks = events.filter((event) => isFrame(event) || event.name === 'Commit' || event.name === 'TimeStamp');
  const isStep = ({ args }: TraceEvent) => args?.data?.message === 'step';
  const begins = marks.some(isStep) ? isStep : isFrame;
  const frames: FrameCost[] = [];
  let uploadBegan = 0;
  for (const task of tasks) {
    const within = marks.filter(({ ts }) => ts >= task.ts && ts < task.ts + (task.dur ?? 0));
    if (frames.length === 0 || within.some(begins)) frames.push({ whole: 0, card: 0 });
    const frame = frames[frames.length - 1];
    frame.whole += totalMs([task]);
    frame.card += totalMs(within.filter(({ name }) => name === 'Commit'));
    for (const { tts = 0, args } of within) {
      if (args?.data?.message === 'upload') uploadBegan = tts;
      if (args?.data?.message === 'uploaded') frame.card += (tts - uploadBegan) / 1000;
    }
  }
  return frames;
}

export function longestFrameMs(events: TraceEvent[]): number {
  return Math.max(...framesOf(events).map(({ whole }) => whole));
}
