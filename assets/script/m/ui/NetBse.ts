import { E } from '#m/net/E';
import { ModBse } from '#m/ui/ModBse';
import { OpenRequests, type Outcomes } from '#m/ui/OpenRequests';
import type { MessageId, Sent } from '#types/proto';

/** Base of every feature network module (suffix N), whose `init` registers its server-message handlers. */
export class NetBse extends ModBse {
  /** The player is told nothing of refusals. */
  protected readonly isQuiet: boolean = false;

  /** Registers what a message does here, in `init`. A refusal is heard too. The answer takes it off again. */
  protected hear<M>(id: MessageId<M>, take: (message: NoInfer<M>) => unknown): () => void {
    return E.I.hear(id, take, this);
  }

  /** Like `hear`, but for replies that went well. A refusal is told by `ask`. */
  protected hearDone<M>(id: MessageId<M>, take: (reply: NoInfer<M>) => unknown): void {
    this.hear(id, (reply) => (reply as { Tag?: number }).Tag || take.call(this, reply));
  }

  /** Whether a request of this kind waits for its reply. */
  isAsking(request: MessageId): boolean {
    return OpenRequests.I.has(request);
  }

  /**
   * Sends a request that spends or claims something, and tells the player a refusal. Until its reply or a time-out no
   * second one of its kind goes out: the answer is then false, and neither outcome runs.
   *
   * What the reply does to a model belongs in a handler of `init`, which runs before `done` and also hears a late reply.
   */
  protected ask<Q, A>(
    request: MessageId<Q>,
    message: Sent<NoInfer<Q>>,
    reply: MessageId<A>,
    outcomes: Outcomes<NoInfer<A>> = {},
  ): boolean {
    return OpenRequests.I.ask(request, message, reply, { quiet: this.isQuiet, ...outcomes });
  }
}
