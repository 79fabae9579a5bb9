import { MapCfg } from '#m/cfg/MapCfg';
import { MapData } from '#m/map/MapData';
import { Runs } from './Runs';

/** The role is in a scene of its own. The grid exploration is one too, though the map knows nothing of it. */
export const isInScene = () => Boolean(MapCfg.I.currentMap?.InstanceType) || MapData.I.inMJTX;

/** Nothing that begins by itself may send the role elsewhere: it is in a scene, or in fights that a page goes on with. */
export const isTakenUp = () => isInScene() || Runs.I.isPageOn;
