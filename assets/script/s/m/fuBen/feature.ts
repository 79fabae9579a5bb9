import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { OwnExit, sceneExits } from '#s/com/SceQut';
import { BagInf } from '#s/m/bag/BagInf';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { DIG_SCENES, DungeonBadge, DungeonFn } from './ids';
import { MatM } from './material/MatM';
import { MatN } from './material/MatN';
import { DUNGEON_PAGES } from './pages';
import { TeamM } from './team/TeamM';
import { TeamN } from './team/TeamN';
import { TEAM_TABS } from './team/tabs';
import { TestM } from './test/TestM';
import { TestN } from './test/TestN';
import { TreaM } from './treasu/TreaM';
import { TreaN } from './treasu/TreaN';

const isOpen = (functionId: number) => OpenLmtM.isOpen(functionId);

export default {
  models() {
    sceneExits[OwnExit.TreasureDig] = () => TreaN.I.CSTreaLeave(TreaM.I.TreaId);
    return TestM.I;
  },
  // The chain of reports must hear of a fight's end after the results have.
  packets: () => [MatN.I, TeamM.I, TeamN.I, TestN.I, TreaN.I],
  badges: () => [
    { id: RId.FuBen, when: () => isOpen(DungeonFn.window) },
    {
      id: DungeonBadge.FuBen_Material,
      parent: RId.FuBen,
      when: () => MatM.I.bkDat.some(({ FightN }) => FightN > 0),
      on: [EId.ON_MAT_ALL_DAT],
    },
    {
      id: DungeonBadge.FuBen_Trial,
      parent: RId.FuBen,
      when: () => TestM.I.entries.some((entry) => TestM.I.hasChallenge(entry)),
      on: [EId.On_TEST_ALL_DATA, EId.On_Role_CurrStage_Change],
    },
    {
      id: DungeonBadge.FuBen_Dig,
      parent: RId.FuBen,
      when: () => isOpen(DungeonFn.dig) && DIG_SCENES.some((id) => TreaM.I.canDig(id)),
    },
    { id: DungeonBadge.FuBen_Team, parent: RId.FuBen, when: () => isOpen(DungeonFn.team) },
    ...TEAM_TABS.map(({ kind, badge, opensWith }) => ({
      id: badge,
      parent: DungeonBadge.FuBen_Team,
      when: () => isOpen(opensWith) && TeamM.I.timesLeft(kind) > 0,
      on: [EId.On_S2CTeamInstanceData],
    })),
  ],
  routes: {
    [DungeonFn.itemInfo]: ({ param1, param2 }) => BagInf.Show({ IId: Number(param1), N: Number(param2) }),
    [DungeonFn.window]: () => Views.FuBen.Show(),
    ...Object.fromEntries(DUNGEON_PAGES.map(({ opensWith }) => [opensWith, () => Views.FuBen.Show(opensWith)])),
    ...Object.fromEntries(
      TEAM_TABS.slice(1).map(({ opensWith, kind }) => [
        opensWith,
        () => {
          TeamM.I.wantedKind = kind;
          Views.FuBen.Show(DungeonFn.team);
          Views.TeamUI.I?.follow();
        },
      ]),
    ),
  },
} satisfies Feature;
