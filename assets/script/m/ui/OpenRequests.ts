import { Config } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { NetMgr } from '#m/net/NetMgr';
import { LONGEST_SILENCE_MS } from '#m/net/Pulse';
import { MsgToast } from '#m/ui/MsgToast';
import { single } from '#m/uts/single';
import { TaskQueue, type TimerHandle } from '#m/uts/TaskQueue';
import { replyTo } from '#types/descriptor';
import { type MessageId, ProtoId, type RequestId, type Sent } from '#types/proto';
import { currentWish, goOnWith, type Wish } from './wishes';

export const ANSWER_WITHIN_MS = LONGEST_SILENCE_MS + 500;
/** In place of a refusal's tag: nobody knows yet. */
export const NO_ANSWER = Number.NEGATIVE_INFINITY;

/** One of the two runs, when the request may already be made again. */
export interface Outcomes<Reply> {
  /** The reply has `Tag` 0, or no `Tag` at all. It may come late, after `refused(NO_ANSWER)`. */
  done?(reply: Reply): void;
  /** The server refused, or has not answered yet. */
  refused?(tag: number): void;
  /** The player is told nothing of a refusal, or the caller tells it. */
  quiet?: boolean;
  /** Every tap counts: a step, a synthesis. What is bought, drawn, claimed or entered goes out once until its reply. */
  repeats?: boolean;
  /** Other messages that tell of success, too: the first to come ends the wait. `done` then reads nothing of its reply. */
  alsoBy?: readonly MessageId[];
  /** For what a server answers slowly. */
  withinMs?: number;
}

interface Waiting {
  request: MessageId;
  /** What was sent. */
  wish: string;
  reply: MessageId;
  outcomes: Outcomes<unknown>;
  asked: Wish;
  timer: TimerHandle;
  isLate: boolean;
  /** Another message has told the outcome. Its own reply may still come. */
  isTold: boolean;
}

const isAwaited = ({ isLate, isTold }: Waiting) => !isLate && !isTold;
const endsWith = ({ reply, outcomes }: Waiting, message: MessageId) =>
  reply === message || outcomes.alsoBy?.includes(message);

/** What answers a request. */
export function replyOf(request: MessageId): MessageId {
  const ids: Record<string, MessageId> = ProtoId;
  return ids[replyTo(`${Config.I.msgIds[request]}_ID`)];
}

export const tellRefusal = (tag: number) => MsgToast.ShowMsgS(tag);

/** The requests that wait for their reply. Features use it through `NetBse.ask`. */
export class OpenRequests {
  static get I(): OpenRequests {
    return single(OpenRequests);
  }

  /** Oldest first, as their replies come. */
  private open: Waiting[] = [];
  /** By reply id. The bus knows a function that comes back, so a request made by an outcome waits for a new reply. */
  private readonly handlers = new Map<MessageId, (answer: unknown) => void>();

  has(request: MessageId): boolean {
    return this.open.some((waiting) => waiting.request === request && isAwaited(waiting));
  }

  ask<Q, A>(request: RequestId<Q, A>, message?: Sent<NoInfer<Q>>, outcomes: Outcomes<NoInfer<A>> = {}): boolean {
    const reply = replyOf(request);
    const wish = JSON.stringify(message ?? {});
    const ofKind = this.open.filter((waiting) => waiting.request === request);
    if (!outcomes.repeats && ofKind.some((waiting) => waiting.wish === wish && isAwaited(waiting))) return false;
    // The next reply is not for one that was given up.
    for (const waiting of ofKind) if (waiting.isLate) this.remove(waiting);
    for (const each of [reply, ...(outcomes.alsoBy ?? [])]) {
      if (!this.isHeard(each)) E.I.addNE(each, this.handlerOf(each), this);
    }
    const timer = TaskQueue.I.setTimeout(() => this.giveUp(waiting), outcomes.withinMs ?? ANSWER_WITHIN_MS);
    const waiting: Waiting = {
      request,
      wish,
      reply,
      outcomes,
      asked: currentWish(),
      timer,
      isLate: false,
      isTold: false,
    };
    this.open.push(waiting);
    NetMgr.I.sendMessage(request, message);
    return true;
  }

  onDrop(): void {
    for (const { timer } of this.open) TaskQueue.I.clearTimeout(timer);
  }

  private isHeard(message: MessageId): boolean {
    return this.open.some((waiting) => endsWith(waiting, message));
  }

  private handlerOf(reply: MessageId): (answer: unknown) => void {
    const handler = this.handlers.get(reply) ?? ((answer) => this.settle(reply, answer as object));
    this.handlers.set(reply, handler);
    return handler;
  }

  private remove(waiting: Waiting): void {
    const { reply, outcomes, timer } = waiting;
    TaskQueue.I.clearTimeout(timer);
    this.open = this.open.filter((other) => other !== waiting);
    for (const each of [reply, ...(outcomes.alsoBy ?? [])]) {
      if (!this.isHeard(each)) E.I.remNE(each, this.handlerOf(each));
    }
  }

  private giveUp(waiting: Waiting): void {
    if (waiting.isTold) {
      this.remove(waiting);
      return;
    }
    waiting.isLate = true;
    this.conclude(waiting, { Tag: NO_ANSWER });
  }

  private settle(message: MessageId, answer: { Tag?: number }): void {
    // A refusal is never about what has succeeded.
    const isMeant = (other: Waiting) =>
      other.isTold ? other.reply === message && !answer.Tag : endsWith(other, message);
    const waiting = this.open.find(isMeant);
    if (!waiting) return;
    const { isTold } = waiting;
    if (waiting.reply === message) this.remove(waiting);
    else waiting.isTold = true;
    if (isTold) return;
    if (answer.Tag && !waiting.outcomes.quiet) tellRefusal(answer.Tag);
    this.conclude(waiting, answer);
  }

  private conclude({ reply, outcomes, asked }: Waiting, answer: { Tag?: number }): void {
    try {
      goOnWith(asked, () => (answer.Tag ? outcomes.refused?.(answer.Tag) : outcomes.done?.(answer)));
    } catch (error) {
      // The reply has other listeners.
      console.error(`${Config.I.msgIds[reply]}:`, error);
    }
  }
}
