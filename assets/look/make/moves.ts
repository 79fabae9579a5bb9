import type { SkeletonAnimation, SkeletonKey } from '#engine/skeleton/SkeletonData';

/** How far a part is from its rest: design pixels with y up, degrees against the clock, and factors. */
interface Offset {
  x?: number;
  y?: number;
  angle?: number;
  wide?: number;
  tall?: number;
  opacity?: number;
}

const wave = (t: number) => Math.sin(t * 2 * Math.PI);
const grown = (by: number): Offset => ({ wide: by, tall: by });

/** At the moment `t`, from 0 to 1. Those down to `twinkle` end as they began; the others are for playing once. */
const MOVES = {
  bob: (t) => ({ y: 8 * wave(t) }),
  drift: (t) => ({ x: 14 * wave(t) }),
  sway: (t) => ({ angle: 7 * wave(t) }),
  spin: (t) => ({ angle: -360 * t }),
  unspin: (t) => ({ angle: 360 * t }),
  pulse: (t) => grown(1 + 0.07 * wave(t)),
  breathe: (t) => ({ tall: 1 + 0.025 * wave(t) }),
  flap: (t) => ({ wide: 0.85 + 0.15 * wave(2 * t) }),
  shake: (t) => ({ angle: 10 * wave(6 * t) * Math.max(0, wave(t)) }),
  twinkle: (t) => ({ opacity: 0.65 + 0.35 * wave(2 * t) }),
  pop: (t) => grown(1 + 2.7 * (t - 1) ** 3 + 1.7 * (t - 1) ** 2),
  burst: (t) => ({ ...grown(0.3 + 1.4 * t), opacity: 1 - t * t }),
  rise: (t) => ({ y: 90 * t }),
  open: (t) => ({ angle: 70 * Math.min(1, 2 * t) }),
  appear: (t) => ({ opacity: t }),
  vanish: (t) => ({ opacity: 1 - t }),
} satisfies Record<string, (t: number) => Offset>;

export type Move = keyof typeof MOVES;

/** Keys are joined by straight lines, so a curve needs many. */
const STEPS = 24;
const rounded = (value: number) => Number(value.toFixed(3));

/** The keys of one part that makes these moves at once. */
export function tracksOf(moves: readonly Move[], seconds: number) {
  const track = (fields: (keyof Offset)[], key: (all: Offset[]) => SkeletonKey) => {
    const at = (t: number) => moves.map((move): Offset => MOVES[move](t));
    if (!at(0).some((offset) => fields.some((field) => field in offset))) return undefined;
    return Array.from({ length: STEPS + 1 }, (_, step) => ({
      time: rounded((step / STEPS) * seconds),
      ...key(at(step / STEPS)),
    }));
  };
  const sum = (all: Offset[], field: keyof Offset) => rounded(all.reduce((total, one) => total + (one[field] ?? 0), 0));
  const product = (all: Offset[], field: keyof Offset) =>
    rounded(all.reduce((total, one) => total * (one[field] ?? 1), 1));
  const bone: NonNullable<SkeletonAnimation['bones']>[string] = {
    translate: track(['x', 'y'], (all) => ({ x: sum(all, 'x'), y: sum(all, 'y') })),
    rotate: track(['angle'], (all) => ({ angle: sum(all, 'angle') })),
    scale: track(['wide', 'tall'], (all) => ({ x: product(all, 'wide'), y: product(all, 'tall') })),
  };
  const color = track(['opacity'], (all) => ({
    color: `ffffff${Math.round(255 * product(all, 'opacity'))
      .toString(16)
      .padStart(2, '0')}`,
  }));
  return { bone, slot: { color } };
}
