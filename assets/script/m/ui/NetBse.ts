import { OpenRequests, type Outcomes } from '#m/ui/OpenRequests';
import type { Singleton } from '#m/uts/single';
import type { MessageId, Sent } from '#types/proto';

/** Base of every feature network module (suffix N), whose `init` registers its server-message handlers. */
export class NetBse implements Singleton {
  init(): void {}

  onDrop(): void {}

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
    return OpenRequests.I.ask(request, message, reply, outcomes);
  }
}
