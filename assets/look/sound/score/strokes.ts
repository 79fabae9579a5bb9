/*
 * Ties an instrument's settings to a stroke ahead of time and leaves the dice and the force to the
 * moment of playing. One stroke can therefore serve many notes, with the sound made anew for each.
 */
import type { Dice } from '../dsp/Dice';
import { type Signal, shape } from '../dsp/signal';
import { sweptNoise } from '../dsp/sources';
import { cymbals, type Drum, drum, type Gong, gong, wood } from '../instruments/struck';

/** What a percussionist plays. */
export interface Stroke {
  sound(dice: Dice, force: number): Signal;
  /** Added to the player's own. */
  pan?: number;
}

export const onDrum = (kind: Drum, tuning = 0): Stroke => ({ sound: (dice, force) => drum(dice, kind, force, tuning) });
export const onWood = (frequency: number, hollow = 0): Stroke => ({
  sound: (dice, force) => wood(dice, frequency, force, hollow),
});
export const onGong = (kind: Gong): Stroke => ({ sound: (dice, force) => gong(dice, kind, force) });
export const clash = (seconds?: number): Stroke => ({ sound: (dice, force) => cymbals(dice, force, seconds) });

/** Wind that rises and dies away, howling round a frequency. */
export function gust(seconds: number, frequency: number, pan: number): Stroke {
  const sound = (dice: Dice, force: number) => {
    // Rolled once per gust, outside `howl`, so that the pitch curve stays smooth while gusts
    // differ from each other.
    const [slow, fast] = [dice.roll() * 6, dice.roll() * 6];
    // The two swings together stay within 375 of the given frequency.
    const howl = (time: number) => frequency + 250 * Math.sin(time * 0.9 + slow) + 125 * Math.sin(time * 2.3 + fast);
    // The squared sine is zero at both ends, so a gust cannot click. One of 4 s has half its force
    // after 1 s and all of it after 2 s.
    return shape(sweptNoise(dice, seconds, howl, 2.2), (time) => force * Math.sin((Math.PI * time) / seconds) ** 2);
  };
  return { sound, pan };
}
