import type { BATTLE_TYPE } from '#m/cfg/battleKinds';
import type { Feature, Player } from '#sandbox/feature';
import type { Amount } from '#sandbox/services/amounts';
import type { Finger } from './Finger';
import type { Photo } from './Photo';

/** A fight that the player has asked for, and how he can ask again. */
export interface Begun {
  kind: BATTLE_TYPE;
  request: string;
  message: object;
  /** Whose fight it is. */
  feature?: Feature;
  /** The moment before, if it was looked at. */
  before?: Photo;
}

/** A moment from which the game can be played on unseen, as often as one likes. */
export interface Moment {
  /** Nothing is answered when the sandbox trips: what only an imagined player meets is no fault. */
  play<T>(play: () => T): T | undefined;
}

/** Two seconds before a period ends. */
export interface Eve extends Moment {
  /** In seconds. */
  end: number;
}

/** A request of a kind that has not been judged before and that has cost or brought something, or a whole fight. */
export interface Deed {
  player: Player;
  /** The request's name, with what tells its kinds apart. */
  name: string;
  feature?: Feature;
  paid: readonly Amount[];
  gained: readonly Amount[];
  fight?: Begun;
  /** Begins the fight in an imagined game. */
  start?(): void;
  /** Does it, or ends the fight, in an imagined game, and answers what it has cost. */
  repeat(): readonly Amount[];
  before: Moment;
  /** Of the day, the week, and what the timetables of the feature hold. */
  eves(): readonly Eve[];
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
  /** It may imagine: see `Deed`. */
  judge?(deed: Deed): Iterable<string>;
  onFall?(fall: Fall): Iterable<string>;
}
