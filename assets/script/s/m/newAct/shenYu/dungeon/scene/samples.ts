import { MapCfg } from '#m/cfg/MapCfg';
import { E } from '#m/net/E';
import { EId, type EventId } from '#m/net/EId';
import type { Sample, Samples } from '#m/ui/samples';
import { ShenYM } from '../../ShenYM';
import { SYFBM } from '../SYFBM';
import { SYFBMap } from './SYFBMap';

/** Runs once, when that is raised next. */
function once(id: EventId<[]>, run: () => void): void {
  const listener = {};
  const raised = () => {
    E.I.remAll(listener);
    run();
  };
  E.I.addE(id, raised, listener);
}

/** Through the domain onto a dungeon's map, unless the player is there. */
function enter(): void {
  if (MapCfg.I.isEnterSYFBMap) return;
  once(EId.On_SYMap_EnterCompleted, () => SYFBM.I.enterFB());
  ShenYM.I.enterShenYu();
}

const except: Sample['except'] = [
  { kind: 'small', at: 'nickBox', because: 'people on the map are drawn smaller, with their names' },
  { kind: 'overlap', at: 'nickBox', because: 'people stand close together, and talk' },
  { kind: 'leak', at: 'prefabUses', because: 'the fight goes on, and more people come into view' },
  { kind: 'outside', at: '', because: 'the map goes on beyond the screen' },
];

/** A look at the boss, from where the player stands. */
function lookAtBoss(): void {
  const look = () => SYFBMap.I.winMoveToByPos(SYFBM.I.sites.getBossCellPos());
  if (MapCfg.I.isEnterSYFBMap) look();
  else once(EId.On_SYFB_INIT_MAP_DATA, () => setTimeout(look, 500));
  enter();
}

export default {
  DungeonPass: { query: { veteran: 1, now: '2025-06-13T20:30' }, open: enter, look: ['SceneMap'], except },
  DungeonTemple: { query: { veteran: 1, now: '2025-06-20T20:30' }, open: lookAtBoss, look: ['SceneMap'], except },
} satisfies Samples;
