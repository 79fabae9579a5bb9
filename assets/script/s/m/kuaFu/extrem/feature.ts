import { leavePrices, OwnExit, sceneExits } from '#s/com/SceQut';
import type { Feature } from '#s/reg/Feature';
import { JXSCN } from './JXSCN';

/** Extreme survival. */
export default {
  models() {
    leavePrices[OwnExit.ExtremeSurvival] = () => '是否退出当前活动场景？\n(退出后进入次数-1)';
    sceneExits[OwnExit.ExtremeSurvival] = () => JXSCN.I.leaveScene();
  },
  packets: () => [JXSCN.I],
} satisfies Feature;
