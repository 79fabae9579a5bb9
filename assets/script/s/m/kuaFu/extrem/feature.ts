import { OwnExit, sceneExits } from '#s/com/SceQut';
import { TimeActId } from '#s/m/actNte/kinds';
import { LobbyPlugs } from '#s/m/main/LobbyPlugs';
import type { Feature } from '#s/reg/Feature';
import { JXSCM } from './JXSCM';
import { JXSCN } from './JXSCN';

/** Extreme survival. */
export default {
  models() {
    LobbyPlugs.I.announces[TimeActId.survival] = () => JXSCM.I.isOpen();
    sceneExits[OwnExit.ExtremeSurvival] = () => JXSCN.I.leaveScene();
  },
  packets: () => [JXSCN.I],
} satisfies Feature;
