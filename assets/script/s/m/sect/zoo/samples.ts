import { MapID } from '#m/cfg/mapKinds';
import { Link } from '#m/mgr/Link';
import type { Samples } from '#m/ui/samples';
import { UIMgr } from '#m/ui/UIMgr';
import { AMONG_RIVALS } from '#s/m/boss/v/field/amongRivals';
import { ZooFn } from './ids';

const query = { veteran: 1, now: '2025-06-11T12:00' };
const at = (map: MapID, time = '12:00') => ({ veteran: 1, now: `2025-06-11T${time}`, map });

export default {
  Zoo: { query, open: () => Link.I.To(ZooFn.park) },
  ZooCross: { query, open: () => Link.I.To(ZooFn.pasture) },
  ZooPev: { query, open: () => UIMgr.I.showWindowFrameBig({ prefabName: 'p/m/sect/zoo/ZooPev' }) },
  ZooBat: { query: at(MapID.zooBat), except: AMONG_RIVALS, look: ['ZooBat'], open: () => {} },
  ZooBeast: { query: at(MapID.zooBat, '21:31'), except: AMONG_RIVALS, look: ['ZooBat'], open: () => {} },
  CrsZoo: { query: at(MapID.zooKFBat), except: AMONG_RIVALS, look: ['CrsZoo'], open: () => {} },
  CrsSeizing: { query: at(MapID.zooKFBat, '14:01'), except: AMONG_RIVALS, look: ['CrsZoo'], open: () => {} },
  CrsBeast: { query: at(MapID.zooKFBat, '15:01'), except: AMONG_RIVALS, look: ['CrsZoo'], open: () => {} },
} satisfies Samples;
