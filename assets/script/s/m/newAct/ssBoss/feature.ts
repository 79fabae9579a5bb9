import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { ActKinds } from '#s/m/activy/ActKinds';
import { showDamageRank } from '#s/m/boss/damageRank';
import { ResultPlugs } from '#s/m/result/ResultPlugs';
import type { Feature } from '#s/reg/Feature';
import { SSBOSS_KIND } from './ids';

/** Beast boss. */
export default {
  models() {
    ResultPlugs.I.lastPanels[BATTLE_TYPE.SSBOSS] = showDamageRank;
    ActKinds.I.add(SSBOSS_KIND, { page: 'p/m/newAct/ssBoss/SSBOSS' });
  },
} satisfies Feature;
