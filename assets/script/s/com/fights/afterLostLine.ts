import type { Component } from '#engine';
import { MapCfg } from '#m/cfg/MapCfg';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { lasting } from '#m/uts/single';

/** By then the scene knows its foes. */
const SETTLED_SECONDS = 1;

const stayNow = () => `${RoleM.I.userID} on ${MapCfg.I.currentMap?.MapId}`;

/** Whose automatic play a lost line has interrupted, and on which map. */
class Interrupted {
  stay = '';
  /** As the scene's bar has told it. */
  play: unknown;

  init(): void {
    E.I.addE(EId.On_MAP_DATA_COMPLETE, () => this.stay !== stayNow() && this.forget(), this);
  }

  forget(): void {
    this.stay = '';
  }
}

/**
 * What the player had switched on goes on when the same role is back on the same map. `running` tells what that is, or
 * false, and `goOn` gets it back.
 */
export function goOnAfterLostLine<Play>(bar: Component, running: () => Play | false, goOn: (play: Play) => void): void {
  const last = lasting(Interrupted);
  const note = () => {
    const play = running();
    if (play === false) return;
    last.stay = stayNow();
    last.play = play;
  };
  E.I.addE(EId.On_Game_Stop, note, bar);
  if (last.stay !== stayNow()) return;
  // Another cut before that leaves the note as it is.
  bar.scheduleOnce(() => {
    last.forget();
    if (running() === false) goOn(last.play as Play);
  }, SETTLED_SECONDS);
}
