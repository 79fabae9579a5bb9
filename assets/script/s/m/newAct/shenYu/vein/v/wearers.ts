/** The players whose figures the elites wear. */
import type { Node } from '#engine';
import { showContestant } from '#s/m/match/com/v/contestants';
import type { LMEliteMonster } from '#types/proto';
import { roleOf } from '../../main/v/StandRoles';
import { ShenYN } from '../../ShenYN';
import { SyMapM } from '../../SyMapM';

/** `On_SYMap_UpdatePlayerShow` follows when somebody had to be asked for. */
export function askForWearers(elites: readonly LMEliteMonster[]): void {
  const unknown = elites.map(({ Show }) => Show).filter((userId) => !SyMapM.I.getPlayerShow(userId));
  if (unknown.length) ShenYN.I.c_C2JSZPlayerMapShow(unknown);
}

/** With the server's name; empty while the player is not known. */
export function wearerName({ Show, ServerName }: LMEliteMonster): string {
  const show = SyMapM.I.getPlayerShow(Show);
  return show ? `${ServerName}.${show.Nick}` : '';
}

/** Whose figure a node holds, since the same one again would be built anew. */
const held = new WeakMap<Node, number>();

export function showWearer(holder: Node, { Show }: LMEliteMonster): void {
  const show = SyMapM.I.getPlayerShow(Show);
  if (!show || held.get(holder) === Show) return;
  held.set(holder, Show);
  showContestant(holder, roleOf(show).d, false);
}
