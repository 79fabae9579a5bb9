import { WHOLE } from '#m/uts/numbers';
import { countTo, LUCK_BONUS } from '../../kinds';

const MOST_MOONS = 10;
const TARGETS = [5, 10, 15, 20];

/** One moon for each tier: brown to come, blue reached, purple reached a second time round. */
export function moonsOf(tier: number, tiers: number): string[] {
  const count = tiers > 0 ? Math.min(MOST_MOONS, Math.max(tier, tiers)) : 0;
  const colorOf = (place: number) => (place <= tier - MOST_MOONS ? 'ziyue' : place <= tier ? 'lanyue' : 'zongyue');
  return countTo(count).map((place) => `i/com/g/img_equip_${colorOf(place)}`);
}

/** The tiers to which an automatic run can go. */
export function targetsOf(tier: number, cap: number): number[] {
  return [...new Set(TARGETS.map((target) => Math.min(cap, target)))].filter((target) => target > tier);
}

export function chanceOf(rate: number, withLuck: boolean, withRune: boolean): string {
  return `${(withRune ? WHOLE : Math.min(rate + (withLuck ? LUCK_BONUS : 0), WHOLE)) / 100}%`;
}
