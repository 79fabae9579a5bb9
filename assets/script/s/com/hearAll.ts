import { E } from '#m/net/E';
import type { EventId } from '#m/net/EId';

/** One listener for several events, whatever they carry. */
export function hearAll(ids: readonly string[], listener: () => unknown, context: object): void {
  for (const id of ids) E.I.addE(id as EventId<[]>, listener, context);
}
