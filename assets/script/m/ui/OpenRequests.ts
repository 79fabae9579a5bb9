import { Config } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { NetMgr } from '#m/net/NetMgr';
import { GENERAL_REFUSAL, MsgToast } from '#m/ui/MsgToast';
import { single } from '#m/uts/single';
import { TaskQueue, type TimerHandle } from '#m/uts/TaskQueue';
import type { MessageId, Sent } from '#types/proto';
import { Taps } from './Taps';
import { currentWish, goOnWith, type Wish } from './wishes';

export const ANSWER_WITHIN_MS = 8000;

/** Exactly one of the two runs, when the request may already be made again. */
export interface Outcomes<Reply> {
  /** The reply has `Tag` 0, or no `Tag` at all. */
  done?(reply: Reply): void;
  /** The server refused, or did not answer in time. */
  refused?(tag: number): void;
  /** The caller tells the refusal itself. */
  quiet?: boolean;
  /** It may go out again before its reply has come. */
  repeats?: boolean;
  /** It throws away what is offered now, and that has to be looked at first: a hurried tap does not ask again. */
  rerolls?: boolean;
  /** For what a server answers slowly. */
  withinMs?: number;
}

interface Waiting {
  request: MessageId;
  reply: MessageId;
  outcomes: Outcomes<unknown>;
  timer: TimerHandle;
  asked: Wish;
}

export function tellRefusal(tag: number): void {
  MsgToast.ShowMsgS(tag);
}

/** The parts of one answer arrive apart. */
const ANSWER_MS = 500;

/** The requests that wait for their reply, as a rule one of each kind. Features use it through `NetBse.ask`. */
export class OpenRequests {
  static get I(): OpenRequests {
    return single(OpenRequests);
  }

  /** Oldest first, as their replies come. */
  private open: Waiting[] = [];
  /** By reply id. The bus knows a function that comes back, so a request made by an outcome waits for a new reply. */
  private readonly handlers = new Map<MessageId, (answer: unknown) => void>();

  /** When the last request of a tap was answered. */
  private answeredAt = 0;

  /** What changes now is what the player has just asked for. */
  get isAnsweringTap(): boolean {
    return Date.now() - this.answeredAt < ANSWER_MS || this.open.some(({ asked }) => asked.clears > 0);
  }

  has(request: MessageId): boolean {
    return this.open.some((waiting) => waiting.request === request);
  }

  ask<Q, A>(request: MessageId<Q>, message: Sent<Q>, reply: MessageId<A>, outcomes: Outcomes<A>): boolean {
    if (this.has(request) && !outcomes.repeats) return false;
    if (!Taps.I.mayAsk(`${request} ${JSON.stringify(message)}`, outcomes.rerolls)) return false;
    if (!this.oldestFor(reply)) E.I.addNE(reply, this.handlerOf(reply), this);
    const timer = TaskQueue.I.setTimeout(() => this.giveUp(waiting), outcomes.withinMs ?? ANSWER_WITHIN_MS);
    const waiting: Waiting = { request, reply, outcomes, timer, asked: currentWish() };
    this.open.push(waiting);
    NetMgr.I.sendMessage(request, message);
    return true;
  }

  onDrop(): void {
    for (const { timer } of this.open) TaskQueue.I.clearTimeout(timer);
  }

  private oldestFor(reply: MessageId): Waiting | undefined {
    return this.open.find((waiting) => waiting.reply === reply);
  }

  private handlerOf(reply: MessageId): (answer: unknown) => void {
    const handler = this.handlers.get(reply) ?? ((answer) => this.settle(this.oldestFor(reply)!, answer as object));
    this.handlers.set(reply, handler);
    return handler;
  }

  private giveUp(waiting: Waiting): void {
    const { msgIds } = Config.I;
    const seconds = (waiting.outcomes.withinMs ?? ANSWER_WITHIN_MS) / 1000;
    console.warn(`${msgIds[waiting.request]}: no ${msgIds[waiting.reply]} has come within ${seconds} s`);
    this.settle(waiting, { Tag: GENERAL_REFUSAL });
  }

  private settle(waiting: Waiting, answer: { Tag?: number }): void {
    const { reply, outcomes, timer, asked } = waiting;
    TaskQueue.I.clearTimeout(timer);
    this.open = this.open.filter((other) => other !== waiting);
    if (!this.oldestFor(reply)) E.I.remNE(reply, this.handlerOf(reply));
    if (asked.clears > 0) this.answeredAt = Date.now();
    if (answer.Tag && !outcomes.quiet) tellRefusal(answer.Tag);
    try {
      goOnWith(asked, () => (answer.Tag ? outcomes.refused?.(answer.Tag) : outcomes.done?.(answer)));
    } catch (error) {
      // The reply has other listeners.
      console.error(`${Config.I.msgIds[reply]}:`, error);
    }
  }
}
