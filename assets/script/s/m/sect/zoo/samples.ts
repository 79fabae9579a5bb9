import { MapID } from '#m/cfg/mapKinds';
import { GmMgr } from '#m/mgr/GmMgr';
import { Link } from '#m/mgr/Link';
import type { Samples, Unopened } from '#m/ui/samples';
import { UIMgr } from '#m/ui/UIMgr';
import { Now } from '#m/uts/serverClock';
import { AMONG_RIVALS } from '#s/m/boss/v/field/amongRivals';
import { Msg } from '#types/proto';
import { SectM } from '../SectM';
import { RankTab, SCORE_ITEM, TipKind, ZooFn } from './ids';
import { AuoCth } from './v/pop/AuoCth';
import { BatZoo } from './v/pop/BatZoo';
import { CBfTip } from './v/pop/CBfTip';
import { recordWindow } from './v/pop/GodPTp';
import { HvPtSl } from './v/pop/HvPtSl';
import { MsAgrT } from './v/pop/MsAgrT';
import { ZooRnk } from './v/pop/ZooRnk';
import { ZooTip } from './v/pop/ZooTip';
import { EventRules, ZSBOSS } from './v/pop/ZSBOSS';

const query = { veteran: 1, now: '2025-06-11T12:00' };
const at = (map: MapID, time = '12:00') => ({ veteran: 1, now: `2025-06-11T${time}`, map });
const onPasture = { query: at(MapID.zooKFBat, '15:01'), except: AMONG_RIVALS };
const onPark = { query: at(MapID.zooBat), except: AMONG_RIVALS };
const seizable = [
  { PetId: 116_240, X: 20, Y: 70 },
  { PetId: 116_245, X: 24, Y: 74 },
];

export default {
  Zoo: { query, open: () => Link.I.To(ZooFn.park) },
  ZooCross: { query, open: () => Link.I.To(ZooFn.pasture) },
  ZooPev: { query, open: () => UIMgr.I.showWindowFrameBig({ prefabName: 'p/m/sect/zoo/ZooPev' }) },
  ZooBat: { ...onPark, look: ['ZooBat'], open: () => {} },
  ZooBeast: {
    query: at(MapID.zooBat, '21:31'),
    except: [
      ...AMONG_RIVALS,
      { kind: 'stuck', at: 'C2SAniParkFightBoss', because: 'every second tap switches the automatic fight off' },
    ],
    look: ['ZooBat'],
    open: () => {},
  },
  CrsZoo: { ...onPasture, query: at(MapID.zooKFBat), look: ['CrsZoo'], open: () => {} },
  CrsSeizing: { ...onPasture, query: at(MapID.zooKFBat, '14:01'), look: ['CrsZoo'], open: () => {} },
  CrsBeast: { ...onPasture, look: ['CrsZoo'], open: () => {} },
  AuoCth: { ...onPark, open: AuoCth.Show },
  GodPTp: { query, open: () => UIMgr.I.showWindowFrameSmall(recordWindow('捕获播报')) },
  HvPtSl: {
    ...onPasture,
    open() {
      SectM.I.pasture.CanChoicePet = seizable.map((pet) => new Msg.SeizablePet(pet));
      HvPtSl.Show();
    },
  },
  CBfTip: { ...onPark, open: () => CBfTip.Show({ BuffId: 1, Timestamp: Now() + 600 }) },
  MsAgrT: { ...onPark, open: MsAgrT.Show },
  ZooRdV: {
    ...onPark,
    open: () => UIMgr.I.showWinFSmall1({ prefabName: 'p/m/sect/zoo/ZooRdV', title: '神兽奖励' }),
  },
  ZSBOSS: { ...onPasture, open: () => ZSBOSS.Show(EventRules.rareBeast, GmMgr.I.topUI) },
  ZooRnk: { ...onPasture, open: () => ZooRnk.Show(RankTab.personal) },
  ZooTip: { ...onPark, open: () => ZooTip.Show(GmMgr.I.topUI, TipKind.allGain, 1) },
  BatZoo: {
    ...onPark,
    open() {
      const Items = [new Msg.ItemData({ IId: SCORE_ITEM, N: 25 })];
      BatZoo.Show(new Msg.S2CPrizeReport({ Type: 1, FBType: 206, Items, Data: [7003, 4, 6] }));
    },
  },
} satisfies Samples;

export const unopened: Unopened = { 'p/m/player/CrsTime': 'hangs over a trap; road.test.ts sets one' };
