import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ActKinds } from '#s/m/activy/ActKinds';
import { Enum_ActivityType } from '#s/m/activy/kinds';
import { XBActM } from '#s/m/newAct/fndBao/XBActM';
import { XBActN } from '#s/m/newAct/fndBao/XBActN';
import type { Feature } from '#s/reg/Feature';

const THIEVES = 2;

/** Sword hunt. */
export default {
  models() {
    ActKinds.I.add(Enum_ActivityType.ZSRS, {
      page: 'p/m/newAct/zscs/ZSRSPan',
      arrived: ({ ActId }) => XBActN.I.c_xbData(ActId),
      entranceShown(entrance, { ActId }) {
        const draw = () => entrance.showTip(XBActM.I.getZSRSState(ActId) === THIEVES ? '小妖出现' : '');
        E.I.addE(EId.On_S2CGetScoreXunBaoData, draw, entrance);
        draw();
      },
    });
  },
} satisfies Feature;
