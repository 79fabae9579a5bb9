import { RId } from '#s/m/redDot/RId';
import { BossFn } from '../ids';
import { SubTabs } from './SubTabs';

/** The tab of the bosses that several servers share. */
export class CrSBos extends SubTabs {
  protected readonly subTabs = [
    { gate: BossFn.world, page: 'WrdBos', badge: RId.Boss_WrdLabel },
    { gate: BossFn.home, page: 'BosHme', badge: RId.Boss_HmeLabel },
    { gate: BossFn.beastLand, page: 'bstLnd/BstLand', badge: RId.Boss_XSD },
    { gate: BossFn.area, page: 'bosAre/BosAre', badge: RId.Boss_ZVTJ },
    { gate: BossFn.realm, page: 'bosFbn/BosFbn', badge: RId.Red_BOSS_MJ },
  ];
}
