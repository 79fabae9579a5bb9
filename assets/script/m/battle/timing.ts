import { AiaCfg } from '#m/cfg/AiaCfg';

/** The times, in milliseconds, that follow the playback speed. */
const PACED = {
  attackTargetTime: 2000,
  attackMoveToTime: 100,
  /** From the start of an attack to the frame in which the blow lands. */
  blowTime: 330,
  /** From the start of an effect on a target to its contact, which is the moment of the blow. */
  contactTime: 150,
  /** Between two hits of one step on the same target. */
  buffInvterTime: 300,
  attackStayTime: 1000,
  /** The stay of a step without a blow, such as the tick of a burn. */
  quietStayTime: 450,
  attackOverSleepTime: 160,
  attackOverMoveBackTime: 100,
};

/** The times, in seconds, that are the same at every speed. */
export const FIXED = {
  recoilDelay: 0.2,
  recoil: 0.4,
  deathCheck: 1,
  fall: 0.8,
  reserveAside: 0.1,
  reserveIn: 0.3,
  summons: 0.3,
  handOn: 0.1,
  banner: 1,
  effect: 1,
} as const;

/** In seconds, at the present speed. */
export const paced = (name: keyof typeof PACED) => (PACED[name] * AiaCfg.I.SPEED) / 1000;

/** Runs work later, unless the fight is over by then. */
export type Later = (seconds: number, work: () => void) => void;
