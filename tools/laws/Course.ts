import type { Player } from '#sandbox/feature';
import { Swaps } from '../headless/Swaps';

interface Due {
  at: number;
  act(): void;
}

/** How an imagined game goes on by itself, its timers among it: while the player looks on, or without him. */
export class Course {
  private waiting: Due[];
  private readonly swaps = new Swaps();

  constructor(private readonly player: Player) {
    const ahead = player.clock() - Date.now();
    this.waiting = player.awaited.map(({ due, action }) => ({ at: due + ahead, act: action }));
    const after = (ms: number, act: () => void) => void this.waiting.push({ at: player.clock() + ms, act });
    this.swaps.set(player, { after });
  }

  end(): void {
    this.swaps.restore();
  }

  /** The player does nothing. What falls due within a `step` comes together at its end. */
  stayTill(time: number, step: number): void {
    const { player } = this;
    while (player.clock() < time) {
      player.pass(Math.min(step, time - player.clock()));
      const now = player.clock();
      const due = this.waiting.filter(({ at }) => at <= now).sort((a, b) => a.at - b.at);
      this.waiting = this.waiting.filter(({ at }) => at > now);
      for (const { act } of due) act();
    }
    player.runHooks('beforeRequest');
    player.runHooks('afterChange');
  }

  leave(): void {
    this.swaps.set(this.player, { isOnline: false });
    this.player.runHooks('onLeave');
    this.waiting = [];
  }

  comeBackAt(time: number): void {
    const { player } = this;
    player.pass(time - player.clock());
    this.swaps.set(player, { isOnline: true });
    player.runHooks('beforeRequest');
    player.world.answers.get('C2SLoginStart')?.(player, {});
    player.runHooks('afterChange');
  }
}
