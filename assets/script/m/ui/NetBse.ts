import { E } from '#m/net/E';
import type { EventId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { ModBse } from '#m/ui/ModBse';
import { OpenRequests, type Outcomes } from '#m/ui/OpenRequests';
import type { MessageId, RequestId, Sent } from '#types/proto';

/** What a message does: a function, or the event that hands it on. */
type Take<M> = ((message: M) => unknown) | EventId<[M]>;

function functionOf<M>(take: Take<M>): (message: M) => unknown {
  return typeof take === 'string' ? (message) => E.I.onE(take, message) : take;
}

/** Base of every feature network module (suffix N), whose `init` registers its server-message handlers. */
export class NetBse extends ModBse {
  /** The player is told nothing of refusals. */
  protected readonly isQuiet: boolean = false;

  /** Registers what a message does here, in `init`. A refusal is heard too. The answer takes it off again. */
  protected hear<M>(id: MessageId<M>, take: Take<NoInfer<M>>): () => void {
    return E.I.hear(id, functionOf(take), this);
  }

  /** Like `hear`, but for replies that went well. A refusal is told by `ask`. */
  protected hearDone<M>(id: MessageId<M>, take: Take<NoInfer<M>>): void {
    this.hear(id, (reply) => (reply as { Tag?: number }).Tag || functionOf(take).call(this, reply));
  }

  /** Like `hearDone`: stores the reply, and then tells that it has come. */
  protected relay<M>(id: MessageId<M>, event: EventId<[]>, store?: (reply: NoInfer<M>) => unknown): void {
    this.hearDone(id, (reply) => {
      store?.call(this, reply);
      E.I.onE(event);
    });
  }

  /** Sends what waits for nothing. What it brings comes to the handlers of `init`. */
  protected send<M>(id: MessageId<M>, message?: Sent<NoInfer<M>>): void {
    NetMgr.I.sendMessage(id, message);
  }

  /** Whether a request of this kind waits for its reply. */
  isAsking(request: MessageId): boolean {
    return OpenRequests.I.has(request);
  }

  /**
   * Sends a request that spends or claims something, and tells the player a refusal. Until its reply or a time-out no
   * second equal one goes out: the answer is then false, and neither outcome runs.
   *
   * What the reply does to a model belongs in a handler of `init`, which runs before `done` and also hears a late reply.
   */
  protected ask<Q, A>(request: RequestId<Q, A>, message?: Sent<NoInfer<Q>>, outcomes?: Outcomes<NoInfer<A>>): boolean {
    return OpenRequests.I.ask(request, message, { quiet: this.isQuiet, ...outcomes });
  }
}
