import { reportError } from '../core/guard';
import { visitEach } from '../core/visitEach';
import type { Component } from '../scene/Component';

export interface Player extends Component {
  advance(dt: number): void;
}

const players = new Set<Player>();

function advance(player: Player, dt: number): void {
  if (player.destroyed || !players.has(player)) return;
  try {
    player.advance(dt);
  } catch (error) {
    players.delete(player);
    reportError(`animation on "${player.node.path}"`, error);
  }
}

/** The clips and skeletons that are playing on shown nodes. They move after all updates and before the late ones. */
export const Playback = {
  set(player: Player, playing: boolean): void {
    if (playing && player.running) players.add(player);
    else players.delete(player);
  },

  tickAll(dt: number): void {
    // A clip that is restarted when it ends joins the list anew, and waits for the next frame.
    visitEach(players, advance, dt);
  },
};
