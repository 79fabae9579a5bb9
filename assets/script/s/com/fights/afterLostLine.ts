import type { Component } from '#engine';
import { MapCfg } from '#m/cfg/MapCfg';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { lasting } from '#m/uts/single';

/** By then the scene knows its foes. */
const SETTLED_SECONDS = 1;

const stayNow = () => `${RoleM.I.userID} on ${MapCfg.I.currentMap?.MapId}`;

/** Whose automatic fight a lost line has interrupted, and on which map. */
class Interrupted {
  stay = '';

  init(): void {
    E.I.addE(EId.On_MAP_DATA_COMPLETE, () => this.stay !== stayNow() && this.forget(), this);
  }

  forget(): void {
    this.stay = '';
  }
}

/** What the player had switched on goes on when the same role is back on the same map. */
export function goOnAfterLostLine(bar: Component, isOn: () => boolean, switchOn: () => void): void {
  const last = lasting(Interrupted);
  const note = () => {
    if (isOn()) last.stay = stayNow();
  };
  E.I.addE(EId.On_Game_Stop, note, bar);
  if (last.stay !== stayNow()) return;
  // Another cut before that leaves the note as it is.
  bar.scheduleOnce(() => {
    last.forget();
    if (!isOn()) switchOn();
  }, SETTLED_SECONDS);
}
