import type { FastifyReply, FastifyRequest } from 'fastify';
import type { MessagesById } from '#types/proto';
import type { Player } from './core/Player';

export type { Player } from './core/Player';

/** One function for each request that a feature answers, under the request's name. */
export type Answers = {
  [Member in keyof MessagesById as Member extends `${infer Name}_ID` ? Name : never]?: (
    player: Player,
    request: MessagesById[Member],
  ) => void;
};

export interface WebRequest {
  /** The query and the form or JSON body, in one record. */
  fields: Record<string, string>;
  /** The player's game-server addresses, plain and secure, joined by "|". */
  socketAddresses: string;
  request: FastifyRequest;
  reply: FastifyReply;
}

export interface Feature {
  answers?: Answers;
  /** Endpoints of the web service and the platform host by path, for GET and POST. A returned record goes out as JSON. */
  web?: Record<`/${string}`, (player: Player, request: WebRequest) => unknown>;
  /** The player has asked for the hosting page with this query. */
  onVisit?(player: Player, query: Record<string, string>): void;
  /** Send here what belongs to the login data. */
  onLogin?(player: Player): void;
  /** All login data is sent. */
  onEnter?(player: Player): void;
  /** The player's socket has closed. */
  onLeave?(player: Player): void;
  /** False lets the request of that name go unanswered. */
  admits?(player: Player, request: string): boolean;
  /** Hooks run by rising order, then by file name; 0 when absent. */
  order?: number;
}

/** The default export of every file in `sandbox/features`. */
export function feature(definition: Feature): Feature {
  return definition;
}

/** A feature's share of every player's state: `const bag = slice(() => ({ coins: 0 }))`, then `bag(player).coins`. */
export function slice<State>(create: (player: Player) => State): (player: Player) => State {
  const states = new WeakMap<Player, State>();
  return (player) => {
    if (!states.has(player)) states.set(player, create(player));
    return states.get(player) as State;
  };
}
