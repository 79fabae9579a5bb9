import { OwnExit, sceneExits } from '#s/com/SceQut';
import type { Feature } from '#s/reg/Feature';
import { JXSCN } from './JXSCN';

/** Extreme survival. */
export default {
  models() {
    sceneExits[OwnExit.ExtremeSurvival] = () => JXSCN.I.leaveScene();
  },
  packets: () => [JXSCN.I],
} satisfies Feature;
