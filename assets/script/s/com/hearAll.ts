import { E } from '#m/net/E';
import type { EventId } from '#m/net/EId';
import type { Badge } from '#s/m/redDot/RedLgc';

export type AnyEvents = NonNullable<Badge['on']>;

/** One listener for several events, whatever they carry. */
export function hearAll(ids: AnyEvents, listener: () => unknown, context: object): void {
  for (const id of ids) E.I.addE(id as EventId<[]>, listener, context);
}
