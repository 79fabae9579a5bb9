import { Config } from '#m/cfg/Config';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { EId } from '#m/net/EId';
import { codexRoutes } from '#s/com/sharedRoutes';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { CodexBadge } from './ids';
import { SHSJTM } from './SHSJTM';
import { SHSJTN } from './SHSJTN';

export default {
  packets: () => SHSJTN.I,
  badges: () => [
    { id: RId.SHSJT_Tab_1, parent: RId.SHSJT_Entry },
    ...Config.I.Cfg_ImgViewSub.map(({ Id, FuncID }) => ({
      id: CodexBadge.SHSJT_SHTL_Tab + Id,
      parent: RId.SHSJT_Tab_1,
      when: () =>
        OpenLmtM.isOpen(FuncID) &&
        SHSJTM.I.entriesOf(Id).some((entry) => SHSJTM.I.hasWork(SHSJTM.I.getTJDataById(entry.Id))),
      on: [EId.On_S2CSHSJTDataAllGet, EId.On_S2CSHSJTDataOneGet, EId.On_Role_LevelUp],
    })),
  ],
  routes: codexRoutes(),
} satisfies Feature;
