import { OwnExit, sceneExits } from '#s/com/SceQut';
import { CTeamM } from '#s/m/com/createTeam/CTeamM';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { BossFn } from '../ids';
import { BosAreM } from './BosAreM';
import { BosAreN } from './BosAreN';
import { TYPE_BADGES } from './ids';

/** Boss area. */
export default {
  models() {
    sceneExits[OwnExit.BossArea] = () => BosAreM.I.outFB(false);
    CTeamM.I.scenes[BossFn.area] = {
      name: 'Zorvan天界',
      joinShouted: (teamId, type, layerId, key) => BosAreM.I.joinTm(type, layerId, key, teamId),
    };
    return BosAreM.I;
  },
  packets: () => BosAreN.I,
  badges: () => [
    { id: RId.Boss_ZVTJ, parent: RId.Boss_CrLabel },
    ...[BosAreM.I.warehouse?.RedId ?? 0, ...TYPE_BADGES].map((id) => ({ id, parent: RId.Boss_ZVTJ })),
  ],
} satisfies Feature;
