import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import type { Sample, Samples } from '#m/ui/samples';
import { ShenYM } from '../../ShenYM';
import { SYFBM } from '../SYFBM';
import { SYFBMap } from './SYFBMap';

/** Through the domain onto a dungeon's map. */
function enter(): void {
  const listener = {};
  const arrived = () => {
    E.I.remAll(listener);
    SYFBM.I.enterFB();
  };
  E.I.addE(EId.On_SYMap_EnterCompleted, arrived, listener);
  ShenYM.I.enterShenYu();
}

const except: Sample['except'] = [
  { kind: 'small', at: 'nickBox', because: 'people on the map are drawn smaller, with their names' },
  { kind: 'outside', at: '', because: 'the map goes on beyond the screen' },
];

/** A look at the boss, from where the player stands. */
function lookAtBoss(): void {
  const listener = {};
  const look = () => {
    E.I.remAll(listener);
    setTimeout(() => SYFBMap.I.winMoveToByPos(SYFBM.I.sites.getBossCellPos()), 500);
  };
  E.I.addE(EId.On_SYFB_INIT_MAP_DATA, look, listener);
  enter();
}

export default {
  DungeonPass: { query: { veteran: 1, now: '2025-06-13T20:30' }, open: enter, look: ['SceneMap'], except },
  DungeonTemple: { query: { veteran: 1, now: '2025-06-20T20:30' }, open: lookAtBoss, look: ['SceneMap'], except },
} satisfies Samples;
