import { reportError } from '../core/guard';
import type { Component } from '../scene/Component';

export interface Player extends Component {
  advance(dt: number): void;
}

const players = new Set<Player>();

/** The clips and skeletons that are playing on shown nodes. They move after all updates and before the late ones. */
export const Playback = {
  set(player: Player, playing: boolean): void {
    if (playing && player.running) players.add(player);
    else players.delete(player);
  },

  tickAll(dt: number): void {
    for (const player of players) {
      if (player.destroyed) continue;
      try {
        player.advance(dt);
      } catch (error) {
        players.delete(player);
        reportError(`animation on "${player.node.path}"`, error);
      }
    }
  },
};
