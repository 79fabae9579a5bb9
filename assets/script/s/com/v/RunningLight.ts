import type { Node } from '#engine';
import { AudEng, AudioEffectUri } from '#m/mgr/AudEng';
import type { CmpBse } from '#m/ui/CmpBse';
import type { TimerHandle } from '#m/uts/TaskQueue';

/** The slots that the light visits on its way to the target, each with the time that it stays there. */
export type Pace = (from: number, target: number, slots: number) => IterableIterator<[slot: number, ms: number], void>;

const LAP = { first: 300, faster: 100, fastest: 30, slower: 30, atSpeed: 3 };
/** The length of a step by the number of passes over the target, and the rest on it. */
const PASS_MS = [100, 100, 100, 200, 300];
const REST_MS = 500;

/** From the first slot: speeds up, runs three laps, and slows down for one more. */
export const byLaps: Pace = function* (_from, target, slots) {
  let ms = LAP.first;
  const slowsAt = LAP.atSpeed * slots + target;
  for (let step = 0; step < slowsAt + slots; step++) {
    if (step >= slowsAt) ms += LAP.slower;
    else if (step) ms = Math.max(ms - LAP.faster, LAP.fastest);
    yield [step % slots, ms];
  }
};

/** From where it stands: slows down with the third pass over the target, and rests on it at the fifth. */
export const byPasses: Pace = function* (from, target, slots) {
  for (let [slot, passes] = [from, 0]; passes < PASS_MS.length; slot = (slot + 1) % slots) {
    if (slot === target) passes++;
    yield [slot, PASS_MS[passes] ?? REST_MS];
  }
};

const MOST_LAPS = 10;

/**
 * From where it stands, over the slots that are free: as `byLaps`, but a short ring, whose light never comes to full
 * speed, ends without the slow lap. A target that is not free is reached when the laps are over.
 */
export const overFree = (isWon: (slot: number) => boolean): Pace =>
  function* (from, target, slots) {
    let [slot, laps, ms, isSlowing] = [from, 0, LAP.first, false];
    while (true) {
      yield [slot, ms];
      const start = slot;
      do {
        slot = (slot + 1) % slots;
        if (slot === 0) laps++;
      } while (isWon(slot) && slot !== start);
      if (laps === 0) ms = Math.max(ms - LAP.faster, LAP.fastest);
      const hasArrived = slot === target && laps >= LAP.atSpeed;
      if (slot === start || laps > MOST_LAPS || (hasArrived && ms > LAP.fastest)) return;
      isSlowing ||= hasArrived;
      if (isSlowing) ms += LAP.slower;
    }
  };

/** A light that runs over a ring of slots and stops on the prize. It ends with its owner. */
export class RunningLight {
  private at = 0;
  private timer: TimerHandle | undefined;

  /** `marks` are the highlights of the slots, in the order of the ring. */
  constructor(
    private readonly owner: CmpBse,
    public marks: readonly Node[] = [],
  ) {}

  /** A target that is not on the ring is `done` at once. */
  run(target: number, done: () => void, pace = byLaps): void {
    this.clear();
    const steps = target in this.marks ? pace(this.at % this.marks.length, target, this.marks.length) : [].values();
    const advance = () => {
      const step = steps.next();
      this.stopAt(step.done ? target : step.value[0]);
      AudEng.I.playEffectMusic(step.done ? AudioEffectUri.effect28 : AudioEffectUri.effect53);
      if (step.done) done();
      else this.timer = this.owner.after(step.value[1], advance);
    };
    advance();
  }

  stopAt(slot: number): void {
    this.owner.cancel(this.timer);
    if (slot in this.marks) this.at = slot;
    for (const [index, mark] of this.marks.entries()) mark.active = index === slot;
  }

  clear(): void {
    this.stopAt(-1);
  }
}
