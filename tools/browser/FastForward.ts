import type { Client, GamePage } from './GamePage';
import type { Target } from './probe';

interface Wait {
  /** Ends the wait; none lets all the seconds pass. */
  targets: Target[];
  seconds: number;
  /** Taps the target, once nothing is in front of it. */
  taps?: boolean;
}

const PATIENCE_SECONDS = 180;

/** Runs in the page. `found` is the index of the target that ended the wait, or -1. */
async function turnFrames(
  { stage, loader, touches, viewSource }: Client<typeof import('#m/ui/Views')>,
  { targets, seconds, taps }: Wait,
) {
  const framesBetweenLooks = 6;
  const isReady = (target: Target) => (taps ? typeof __probe.tapPoint(target) !== 'string' : __probe.shows(target));
  let passed = 0;
  for (; passed < seconds; passed += framesBetweenLooks / stage.frameRate) {
    const found = targets.findIndex(isReady);
    const node = found < 0 ? undefined : __probe.find(targets[found]);
    if (node && taps) touches.tap(node);
    if (node) return { found, passed };
    // Loads and replies take real time, and must not seem to take minutes.
    do await new Promise((resolve) => setTimeout(resolve));
    while (loader.pending + viewSource.pending > 0);
    for (let frame = 0; frame < framesBetweenLooks; frame++) stage.step(1 / stage.frameRate);
  }
  return { found: -1, passed };
}

/** Plays a page faster than its clock: every frame runs, but none is waited for. Seconds are the game's. */
export class FastForward {
  /** All that has been played so far. */
  seconds = 0;

  constructor(private readonly game: GamePage) {}

  async pass(seconds: number): Promise<void> {
    await this.turn({ targets: [], seconds });
  }

  /** Gives the first of the targets that is shown. */
  until<Wanted extends Target>(...targets: Wanted[]): Promise<Wanted> {
    return this.wait(targets, false);
  }

  /** Taps the first of the targets that can be tapped, and gives it. */
  tap<Wanted extends Target>(...targets: Wanted[]): Promise<Wanted> {
    return this.wait(targets, true);
  }

  private async turn(wait: Wait): Promise<number> {
    const { found, passed } = await this.game.evaluate(turnFrames, wait);
    this.seconds += passed;
    return found;
  }

  private async wait<Wanted extends Target>(targets: Wanted[], taps: boolean): Promise<Wanted> {
    const found = await this.turn({ targets, seconds: PATIENCE_SECONDS, taps });
    if (found >= 0) return targets[found];
    const reasons = await Promise.all(targets.map((target) => this.game.ask('tapPoint', target)));
    const trouble = [...this.game.errors, ...this.game.player.problems].slice(0, 5);
    throw new Error(
      [`Played in vain for ${JSON.stringify(targets)}: ${JSON.stringify(reasons)}`, ...trouble].join('\n'),
    );
  }
}
