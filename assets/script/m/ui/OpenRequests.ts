import { touches } from '#engine';
import { Config } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { NetMgr } from '#m/net/NetMgr';
import { LONGEST_SILENCE_MS } from '#m/net/Pulse';
import { MsgToast } from '#m/ui/MsgToast';
import { single } from '#m/uts/single';
import { steadyMs } from '#m/uts/steadyClock';
import { TaskQueue, type TimerHandle } from '#m/uts/TaskQueue';
import type { MessageId, Sent } from '#types/proto';
import { MsgBoxBtnType } from './MbBtn';
import { MsgBox } from './MsgBox';
import { Taps } from './Taps';
import { currentWish, goOnWith, type Wish } from './wishes';

export const ANSWER_WITHIN_MS = LONGEST_SILENCE_MS + 500;
/** While the game plays by itself, nobody could ask again: what is given up is lost. */
const UNWATCHED_WITHIN_MS = 30_000;
/** In place of a refusal's tag: nobody knows yet. */
export const NO_ANSWER = Number.NEGATIVE_INFINITY;

/** One of the two runs, when the request may already be made again. */
export interface Outcomes<Reply> {
  /** The reply has `Tag` 0, or no `Tag` at all. It may come late, after `refused(NO_ANSWER)`. */
  done?(reply: Reply): void;
  /** The server refused, or has not answered yet. */
  refused?(tag: number): void;
  /** The caller tells the refusal itself. */
  quiet?: boolean;
  /** It may go out again before its reply has come. */
  repeats?: boolean;
  /** It throws away what is offered now, and that has to be looked at first: a hurried tap does not ask again. */
  rerolls?: boolean;
  /** What asks for the price of the next one. Until that is there to be read, nothing more is bought. */
  terms?: MessageId;
  /** For what a server answers slowly. */
  withinMs?: number;
  /** The player sees what he has asked for, such as a fight, and the answer comes at its end. */
  isUnderWay?(): boolean;
}

interface Waiting {
  request: MessageId;
  /** As it was sent. */
  wish: string;
  reply: MessageId;
  outcomes: Outcomes<unknown>;
  timer: TimerHandle;
  asked: Wish;
  /** The player pays for it, or may have to for the next one. */
  isPriced: boolean;
  /** He has been told that no answer has come yet. */
  isLate: boolean;
}

export function tellRefusal(tag: number): void {
  if (tag === NO_ANSWER) MsgToast.ShowWithColor('尚未收到答复，操作可能已经生效');
  else MsgToast.ShowMsgS(tag);
}

/** Fields that say how many are taken, which differs at each step of a growth line. */
const AMOUNTS = ['N', 'Num', 'Count', 'Times', 'Levels'];

/** What a request is about. */
function meantBy(message: unknown): string {
  return JSON.stringify(message, (field, value) => (AMOUNTS.includes(field) ? undefined : value));
}

/** The parts of one answer arrive apart. */
const ANSWER_MS = 500;

/** The requests that wait for their reply, as a rule one of each kind. Features use it through `NetBse.ask`. */
export class OpenRequests {
  static get I(): OpenRequests {
    return single(OpenRequests);
  }

  /** Whether the game plays by itself. */
  isUnwatched = () => false;
  /** Oldest first, as their replies come. */
  private open: Waiting[] = [];
  /** Wishes of a kind of which one is open. */
  private lined: { request: MessageId; wish: string; ask(): void }[] = [];
  /** By reply id. The bus knows a function that comes back, so a request made by an outcome waits for a new reply. */
  private readonly handlers = new Map<MessageId, (answer: unknown) => void>();

  /** When the last request of a tap was answered. */
  private answeredAt = 0;

  /** What changes now is what the player has just asked for. */
  get isAnsweringTap(): boolean {
    return (
      steadyMs() - this.answeredAt < ANSWER_MS || this.open.some(({ asked, isLate }) => !isLate && asked.clears > 0)
    );
  }

  has(request: MessageId): boolean {
    return this.open.some((waiting) => waiting.request === request && !waiting.isLate);
  }

  ask<Q, A>(request: MessageId<Q>, message: Sent<Q>, reply: MessageId<A>, outcomes: Outcomes<A>): boolean {
    const wish = JSON.stringify(message);
    if (outcomes.terms && this.has(outcomes.terms)) return false;
    if (this.has(request) && !outcomes.repeats) {
      return this.lineUp(request, wish, () => this.ask(request, message, reply, outcomes));
    }
    const late = this.open.find((waiting) => waiting.request === request && waiting.isLate);
    if (late?.isPriced) {
      this.offerAgain(late, () => this.ask(request, message, reply, outcomes));
      return false;
    }
    if (late) this.remove(late);
    if (!Taps.I.mayAsk(`${request} ${meantBy(message)}`, outcomes.rerolls)) return false;
    if (!this.oldestFor(reply)) E.I.addNE(reply, this.handlerOf(reply), this);
    const timer = this.deadlineOf(outcomes, () => this.giveUp(waiting));
    const isPriced = Taps.I.isPriced || Boolean(outcomes.rerolls);
    const asked = currentWish();
    const waiting: Waiting = { request, wish, reply, outcomes, timer, asked, isPriced, isLate: false };
    this.open.push(waiting);
    NetMgr.I.sendMessage(request, message);
    return true;
  }

  onDrop(): void {
    for (const { timer } of this.open) TaskQueue.I.clearTimeout(timer);
  }

  /** The player has tapped for something else of that kind, which costs nothing: it waits for its turn. */
  private lineUp(request: MessageId, wish: string, ask: () => void): boolean {
    const isSame = (other: { request: MessageId; wish: string }) => other.request === request && other.wish === wish;
    if (!touches.heard || Taps.I.isPaying || this.open.some(isSame) || this.lined.some(isSame)) return false;
    this.lined.push({ request, wish, ask });
    return true;
  }

  private oldestFor(reply: MessageId): Waiting | undefined {
    return this.open.find((waiting) => waiting.reply === reply);
  }

  private handlerOf(reply: MessageId): (answer: unknown) => void {
    const handler = this.handlers.get(reply) ?? ((answer) => this.settle(this.oldestFor(reply)!, answer as object));
    this.handlers.set(reply, handler);
    return handler;
  }

  private deadlineOf({ withinMs = ANSWER_WITHIN_MS }: Outcomes<never>, passed: () => void): TimerHandle {
    return TaskQueue.I.setTimeout(passed, this.isUnwatched() ? Math.max(withinMs, UNWATCHED_WITHIN_MS) : withinMs);
  }

  /** The answer still counts when it comes. */
  private giveUp(waiting: Waiting): void {
    const { request, reply, outcomes } = waiting;
    if (outcomes.isUnderWay?.()) {
      waiting.timer = this.deadlineOf(outcomes, () => this.giveUp(waiting));
      return;
    }
    const { msgIds } = Config.I;
    console.warn(`${msgIds[request]}: no ${msgIds[reply]} has come in time`);
    waiting.isLate = true;
    this.conclude(waiting, { Tag: NO_ANSWER });
  }

  /** What may have worked is not paid for again unasked, nor the free try that was the last. The question goes as soon as the answer comes. */
  private offerAgain(late: Waiting, ask: () => void): void {
    if (!touches.heard) return;
    const func = () => {
      this.remove(late);
      ask();
    };
    const question = '上一次操作还没有收到答复，可能已经生效。\n是否仍要再来一次？';
    MsgBox.ShowWithColor(() => this.open.includes(late) && question, {
      btnType: MsgBoxBtnType.Cancel_Confirm,
      btnConfirm: { text: '确定', func },
    });
  }

  private remove(waiting: Waiting): void {
    const { reply, timer } = waiting;
    TaskQueue.I.clearTimeout(timer);
    this.open = this.open.filter((other) => other !== waiting);
    if (!this.oldestFor(reply)) E.I.remNE(reply, this.handlerOf(reply));
  }

  private settle(waiting: Waiting, answer: { Tag?: number }): void {
    this.remove(waiting);
    this.conclude(waiting, answer);
  }

  private conclude({ request, reply, outcomes, asked }: Waiting, answer: { Tag?: number }): void {
    if (asked.clears > 0) this.answeredAt = steadyMs();
    // Nobody wonders about what the game has tried by itself.
    const isOwnTry = asked.clears === 0 && this.isUnwatched();
    if (answer.Tag && !outcomes.quiet && !isOwnTry) tellRefusal(answer.Tag);
    try {
      goOnWith(asked, () => (answer.Tag ? outcomes.refused?.(answer.Tag) : outcomes.done?.(answer)));
    } catch (error) {
      // The reply has other listeners.
      console.error(`${Config.I.msgIds[reply]}:`, error);
    }
    const next = this.lined.find((other) => other.request === request);
    if (!next || this.has(request)) return;
    this.lined = this.lined.filter((other) => other !== next);
    next.ask();
  }
}
