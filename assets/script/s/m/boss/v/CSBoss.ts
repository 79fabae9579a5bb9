import { BossBadge, BossFn, SoloKind } from '../ids';
import { SubTabs } from './SubTabs';

/** The tab of the own server's bosses. */
export class CSBoss extends SubTabs {
  protected readonly subTabs = [
    { gate: BossFn.personal, page: 'PBoss', badge: BossBadge.Boss_Personal, param: SoloKind.personal },
    { gate: BossFn.vip, page: 'PBoss', badge: BossBadge.Boss_Vip, param: SoloKind.vip },
    { gate: BossFn.multi, page: 'BosMul', badge: BossBadge.Boss_Multi },
    { gate: BossFn.bounty, page: 'pstBos/PstBos', badge: BossBadge.Boss_Bounty },
  ];
}
