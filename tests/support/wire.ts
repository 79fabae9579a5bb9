/** For view and model tests: what the client sends and says, and a clock to turn. All of it ends with the test. */
import { onTestFinished, vi } from 'vitest';
import { stage } from '#engine';
import { E } from '#m/net/E';
import type { EventId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { MsgToast } from '#m/ui/MsgToast';
import { TaskQueue } from '#m/uts/TaskQueue';
import type { MessageId } from '#types/proto';

const FRAME_MS = 50;

/** Takes the place of the socket. Answers a function that lists the requests of one kind so far. */
export function watchRequests(): <M>(id: MessageId<M>) => M[] {
  const send = vi.spyOn(NetMgr.I, 'sendMessage').mockReturnValue();
  onTestFinished(() => send.mockRestore());
  return <M>(id: MessageId<M>) => send.mock.calls.filter((call) => call[0] === id).map((call) => call[1] as M);
}

/** The texts of the toasts from now on, in place of showing them. */
export function watchToasts(): string[] {
  const texts: string[] = [];
  const spies = (['Show', 'ShowWithColor'] as const).map((name) =>
    vi.spyOn(MsgToast, name).mockImplementation((text: string) => void texts.push(text)),
  );
  onTestFinished(() => {
    for (const spy of spies) spy.mockRestore();
  });
  return texts;
}

/** The payloads of an event from now on. */
export function watchEvent<P extends unknown[]>(id: EventId<P>): P[] {
  const heard: P[] = [];
  E.I.addE(id, (...values) => heard.push(values), heard);
  onTestFinished(() => E.I.remAll(heard));
  return heard;
}

/** Stops the clock on a whole second. Answers a function that lets time, timed tasks and frames go on together. */
export function holdClock(): (ms: number) => void {
  vi.useFakeTimers({
    now: Date.UTC(2030, 0, 1),
    toFake: ['Date', 'setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'],
  });
  onTestFinished(() => void vi.useRealTimers());
  return (ms) => {
    for (let passed = 0; passed < ms; passed += FRAME_MS) {
      vi.advanceTimersByTime(FRAME_MS);
      TaskQueue.I.update();
      stage.advance(FRAME_MS / 1000);
    }
  };
}
