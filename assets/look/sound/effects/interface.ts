/** Wood, silk and small plucks: quiet, dry, never tiring. */
import { burst } from '../dsp/sources';
import { chime, wood } from '../instruments/struck';
import type { Effect } from './Effect';
import { pipa, step, thump, whoosh, zheng } from './kit';

/**
 * An entry's `layers` gets the dice and returns its sounds; in a layer the signal comes first,
 * then its start in seconds, then its level. `satisfies` checks the entries against `Effect` yet
 * keeps their exact names as keys.
 */
export const INTERFACE = {
  tap: {
    loudness: -27,
    volume: 0.6,
    seconds: 0.16,
    layers: (dice) => [[wood(dice, 1150, 0.5, 0.6)], [pipa(dice, step(5), 0.25, 0.14), 0, 0.35]],
  },
  close: {
    loudness: -27,
    volume: 0.55,
    seconds: 0.24,
    // The second knock is lower, 610 after 820, so the pair falls; `toggle` does the reverse.
    layers: (dice) => [[wood(dice, 820, 0.5, 0.8)], [wood(dice, 610, 0.45, 0.8), 0.06, 0.9]],
  },
  tab: {
    loudness: -28,
    volume: 0.55,
    seconds: 0.2,
    // The wood enters at 0.018, just behind the noise, so the two fuse into one click.
    layers: (dice) => [
      [burst(dice, 0.05, ['bandPass', 3200, 0.8], 3, 0.008), 0, 0.3],
      [wood(dice, 980, 0.45, 0.4), 0.018, 0.9],
    ],
  },
  toggle: {
    loudness: -28,
    volume: 0.55,
    seconds: 0.18,
    // The second knock is half as high again, 1350 over 900.
    layers: (dice) => [[wood(dice, 900, 0.35, 0.3)], [wood(dice, 1350, 0.45, 0.3), 0.045]],
  },
  windowOpen: {
    loudness: -24,
    volume: 0.55,
    seconds: 0.7,
    room: { wet: 0.22, ring: 0.7 },
    // The whoosh lasts 0.3 seconds, the time of its last point, and peaks at 0.3 * 0.35 = 0.105.
    // The last string starts at 0.14 and is 0.55 long, so it ends at 0.69, just within `seconds`.
    layers: (dice) => [
      [
        whoosh(
          dice,
          [
            [0, 700],
            [0.3, 3600],
          ],
          0.9,
          0.35,
        ),
        0,
        0.25,
      ],
      [zheng(dice, step(2), 0.45, 0.5), 0.02, 0.8],
      [zheng(dice, step(4), 0.4, 0.5), 0.08, 0.75],
      [zheng(dice, step(7), 0.45, 0.55), 0.14, 0.8],
    ],
  },
  error: {
    loudness: -24,
    volume: 0.6,
    seconds: 0.42,
    // Two blows 0.12 apart, each of wood and thump together. The second is lower in both parts, so
    // a thump that moves must take its wood along.
    layers: (dice) => [
      [wood(dice, 420, 0.7, 1)],
      [wood(dice, 360, 0.7, 1), 0.12],
      [thump(120, 0.2), 0, 0.2],
      [thump(105, 0.22), 0.12, 0.25],
    ],
  },
  countdownTick: {
    loudness: -24,
    volume: 0.65,
    seconds: 0.3,
    layers: (dice) => [[wood(dice, 760, 0.8, 0.4)], [thump(150, 0.16), 0, 0.35]],
  },
  wheelTick: {
    loudness: -27,
    volume: 0.6,
    seconds: 0.09,
    layers: (dice) => [[wood(dice, 1700, 0.6)], [burst(dice, 0.01, ['bandPass', 5000, 1], 2), 0, 0.25]],
  },
  wheelStop: {
    loudness: -20,
    volume: 0.7,
    seconds: 1,
    room: { wet: 0.25, ring: 0.8 },
    // The wood and thump mark the stop, and the two chimes climb after it.
    layers: (dice) => [
      [wood(dice, 900, 0.9, 0.4)],
      [thump(110, 0.3), 0, 0.5],
      [chime(dice, step(10), 0.5, 0.9), 0.05, 0.7],
      [chime(dice, step(13), 0.5, 0.9), 0.13, 0.7],
    ],
  },
  mail: {
    loudness: -22,
    volume: 0.65,
    seconds: 0.8,
    room: { wet: 0.25, ring: 0.8 },
    layers: (dice) => [
      [burst(dice, 0.12, ['bandPass', 4200, 0.6], 1.5, 0.05), 0, 0.16],
      [burst(dice, 0.09, ['bandPass', 3000, 0.6], 1.5, 0.03), 0.1, 0.14],
      [chime(dice, step(8), 0.5, 0.7), 0.1, 0.8],
      [chime(dice, step(10), 0.55, 0.7), 0.23, 0.9],
    ],
  },
} satisfies Record<string, Effect>;
