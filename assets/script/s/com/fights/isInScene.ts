import { MapCfg } from '#m/cfg/MapCfg';
import { MapData } from '#m/map/MapData';

/** The role is in a scene of its own. The grid exploration is one too, though the map knows nothing of it. */
export const isInScene = () => Boolean(MapCfg.I.currentMap?.InstanceType) || MapData.I.inMJTX;
