import type { Sample } from '#m/cfg/tables/index';

/** By music index: the role's creation, the idle maps, the battles, then the maps that have a track of their own. */
const TRACKS: [name: string, volume: number][] = [
  // The first map's, so that a first visit loads one.
  ['BJ_shenyu_01', 0.2],
  ['tiangong', 0.5],
  ['BJ_daiji_01', 0.5],
  ['yijie1', 0.5],
  ['long_gong', 0.5],
  ['BJ_zhandou_02', 0.2],
  ['jingji1', 0.3],
  ['BJ_zhandou_02', 0.2],
  ['jingji1', 0.3],
  ['BJ_zhandou_02', 0.2],
  ['BJ_shenyu_01', 0.2],
  ['BJ_daiji_Boss', 0.5],
  ['tian_ting', 0.5],
  ['long_gong', 0.5],
  ['jingji1', 0.5],
  ['yijie1', 0.5],
];

export const Cfg_MapBgm: Sample<'Cfg_MapBgm_Data'> = TRACKS.map(([Name, Vol], Id) => ({ Id, Name, Vol }));
