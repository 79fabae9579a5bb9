declare const payload: unique symbol;

/** The id of a client event: a text at run time, and for the compiler the list of values that travel with it. */
export type EventId<Payload extends unknown[]> = string & { readonly [payload]: (...values: Payload) => Payload };

/**
 * Every client event with its payload. Each area adds its own lines from a small file of its own: the framework
 * in `events/`, a feature in its folder's `events.ts`. Nothing has to import that file.
 *
 *     declare module '#m/net/EId' {
 *       interface Events {
 *         On_Pet_Rename: [petId: number, name: string];
 *       }
 *     }
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface Events {}

type EventIds = { readonly [Name in keyof Events]: EventId<Events[Name]> };

/** The ids of the client events. An id is its own name, so the table exists only for the compiler. */
export const EId = new Proxy({}, { get: (_, name) => name }) as EventIds;

/** One of a family of events with the same payload, such as the jump to one function: `keyed(EId.On_LinkTo, 12)`. */
export function keyed<Payload extends unknown[]>(id: EventId<Payload>, key: string | number): EventId<Payload> {
  return `${id}:${key}` as EventId<Payload>;
}
