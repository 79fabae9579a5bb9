import type { Player } from '#sandbox/feature';
import type { Amount } from '#sandbox/services/amounts';
import type { Finger } from './Finger';

/** A request that has cost something and brought no goods, of a kind that has not been judged before. */
export interface Deed {
  player: Player;
  /** The request's name, with what tells its kinds apart. */
  name: string;
  /** Does it once more, and answers what it has cost. */
  repeat(): readonly Amount[];
}

/** A fall of the role's power that has come of requests, and of no choice of the player's. */
export interface Fall {
  requests: readonly string[];
  from: number;
  to: number;
  /** Something is worn that was not. */
  putsOn: boolean;
  finger: Finger;
}

/** Something that must hold wherever the game is played. Each member says what is wrong. */
export interface Law {
  name: string;
  /** It runs in an imagined game, at the moment before the deed. */
  judge?(deed: Deed): Iterable<string>;
  onFall?(fall: Fall): Iterable<string>;
}
