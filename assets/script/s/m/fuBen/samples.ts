import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import type { Samples } from '#m/ui/samples';
import { Msg } from '#types/proto';
import { DungeonFn, TEAM_KINDS, TrialKind } from './ids';
import { TeamM } from './team/TeamM';
import { TeamN } from './team/TeamN';
import { TMatch } from './team/v/TMatch';
import { Trank } from './team/v/Trank';
import { TestN } from './test/TestN';
import { THmAdd } from './test/v/scene/THmAdd';
import { TstRst } from './test/v/scene/TstRst';
import { TreaN } from './treasu/TreaN';
import { QukTre } from './treasu/v/QukTre';
import { TreRcd } from './treasu/v/TreRcd';
import { FuBen } from './v/FuBen';
import { OpnTip } from './v/tip/OpnTip';

const query = { veteran: 1 };
const enterTrial = (Id = TrialKind.experience) => TestN.I.challenge({ Id, L: 1 });

function match(): void {
  const listener = {};
  E.I.addE(
    EId.On_S2CTeamInstanceMatching,
    (matching) => {
      E.I.remAll(listener);
      TMatch.Show(matching);
    },
    listener,
  );
  TeamN.I.C2STeamInstanceMatching();
}

function ranking(): void {
  TeamM.I.rankType = TEAM_KINDS[0];
  Trank.Show();
}

const result = () => new Msg.S2CInstanceSLOver({ Id: 1, Kills: 225, Items: [new Msg.ItemData({ IId: 4, N: 36_000 })] });

export default {
  MatUI: { query, open: () => FuBen.Show(DungeonFn.material) },
  MatUILocked: { query: { level: 20 }, open: () => FuBen.Show() },
  TestUI: { query, open: () => FuBen.Show(DungeonFn.trial) },
  TstBat: { query, open: () => enterTrial(), look: ['TstBat'] },
  TstBatGold: { query, open: () => enterTrial(TrialKind.gold), look: ['TstBat'] },
  THmAdd: { query, open: THmAdd.Show },
  TstRst: { query, open: () => TstRst.Show(result()) },
  TreaUI: { query, open: () => FuBen.Show(DungeonFn.dig) },
  TreSce: {
    query,
    open: () => TreaN.I.CSTreaEnter(1),
    look: ['TreSce'],
  },
  TreRcd: { query, open: TreRcd.Show },
  QukTre: { query, open: QukTre.Show },
  TeamUI: { query, open: () => FuBen.Show(DungeonFn.team) },
  TMatch: { query, open: match },
  Trank: { query, open: ranking },
  OpnTip: { query, open: OpnTip.Show },
} satisfies Samples;
