import { Config } from '#m/cfg/Config';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { EId } from '#m/net/EId';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { DungeonBadge, DungeonFn } from '../ids';
import { gridBadge, STAGES } from './ids';
import { MJTXM } from './MJTXM';
import { MJTXN } from './MJTXN';

/** Grid exploration. */
export default {
  packets: () => [MJTXN.I],
  badges: () => [
    { id: DungeonBadge.FuBen_Grid, parent: RId.FuBen, when: () => OpenLmtM.isOpen(DungeonFn.grid) },
    {
      id: DungeonBadge.FuBen_GridBag,
      parent: DungeonBadge.FuBen_Grid,
      when: () => MJTXM.I.hasIncome,
      on: [EId.On_TempBag_AddItem, EId.On_TempBag_Data, EId.On_TempBag_GetAll],
    },
    ...Config.I.Cfg_YanJiaFuBen_Data.flatMap(({ Id }) => [
      { id: gridBadge(Id), parent: DungeonBadge.FuBen_Grid, when: () => !MJTXM.I.lockOf(Id) },
      ...STAGES.map((stage) => ({
        id: gridBadge(Id, stage),
        parent: gridBadge(Id),
        when: () => MJTXM.I.isDue(Id, stage),
        on: [EId.On_YJFB_AllData],
      })),
    ]),
  ],
} satisfies Feature;
