/** Bends a share of the time (0 to 1) into a share of the way. */
export type Ease = (time: number) => number;

/**
 * Turns the curve around, so that a slow start becomes a slow end: `quadOut` at 0.5 gives 1 - 0.5
 * ** 2 = 0.75.
 */
const reversed =
  (curve: Ease): Ease =>
  (time) =>
    1 - curve(1 - time);
/**
 * Each half runs the whole curve at half height. The halves meet at 0.5 only if the curve ends at
 * 1.
 */
const bothEnds =
  (curve: Ease): Ease =>
  (time) =>
    time < 0.5 ? curve(time * 2) / 2 : 1 - curve(2 - time * 2) / 2;

export const powerIn =
  (rate: number): Ease =>
  (time) =>
    time ** rate;
export const powerOut =
  (rate: number): Ease =>
  (time) =>
    time ** (1 / rate);

const OVERSHOOT = 1.70158;
const sine: Ease = (time) => 1 - Math.cos((time * Math.PI) / 2);
/**
 * Without the case for 0 the curve would start at 2 ** -10.
 */
const expo: Ease = (time) => (time === 0 ? 0 : 2 ** (10 * (time - 1)));
const circle: Ease = (time) => 1 - Math.sqrt(1 - time * time);
/**
 * Dips below 0 first, to about -0.088 at 0.5, so the animated value briefly moves away from its
 * target.
 */
const back: Ease = (time) => time * time * ((OVERSHOOT + 1) * time - OVERSHOOT);

export const eases = {
  linear: (time) => time,
  /** Holds the old value until the time is up. */
  step: (time) => (time < 1 ? 0 : 1),
  sineIn: sine,
  sineOut: reversed(sine),
  sineInOut: bothEnds(sine),
  quadIn: powerIn(2),
  quadOut: reversed(powerIn(2)),
  quadInOut: bothEnds(powerIn(2)),
  cubicIn: powerIn(3),
  cubicOut: reversed(powerIn(3)),
  quartInOut: bothEnds(powerIn(4)),
  quintIn: powerIn(5),
  quintInOut: bothEnds(powerIn(5)),
  expoInOut: bothEnds(expo),
  circleOut: reversed(circle),
  backIn: back,
  backOut: reversed(back),
} satisfies Record<string, Ease>;

export type EaseName = keyof typeof eases;
