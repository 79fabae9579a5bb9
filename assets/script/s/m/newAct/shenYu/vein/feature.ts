/*
 * Plugs the vein into the lobby and the network; the lobby gets a function, so openness is judged
 * at the call.
 */
import { TimeActId } from '#s/m/actNte/kinds';
import { LobbyPlugs } from '#s/m/main/LobbyPlugs';
import type { Feature } from '#s/reg/Feature';
import { DragM } from './DragM';
import { DragN } from './DragN';

/** Dragon veins of the divine domain. */
export default {
  models() {
    LobbyPlugs.I.announces[TimeActId.LM] = () => DragM.I.isOpen();
  },
  packets: () => [DragN.I],
} satisfies Feature;
