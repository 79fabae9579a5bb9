import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { ActComM } from '#s/com/actCom/ActComM';
import { LobbyPlugs } from '#s/m/main/LobbyPlugs';
import { MatchFn } from '#s/m/match/ids';
import { RId } from '#s/m/redDot/RId';
import { PEAK_FINALS } from '#s/m/result/kinds';
import { ResultPlugs } from '#s/m/result/ResultPlugs';
import type { Feature } from '#s/reg/Feature';
import { MatchTab } from '../hubTabs';
import { NBAActId } from './ids';
import { TopCpM } from './TopCpM';
import { TopCpN } from './TopCpN';

/** Peak contest. */
export default {
  models() {
    ActComM.I.timed.push(NBAActId.Act_NBA_1, NBAActId.Act_NBA_2, NBAActId.Act_NBA_3);
    LobbyPlugs.I.due.Bt_BaoM = () => TopCpM.I.maySignUp();
    LobbyPlugs.I.due.Bt_Sai = () => TopCpM.I.isDue;
    for (const kind of PEAK_FINALS) ResultPlugs.I.captions[kind] = () => ({ caption: TopCpM.I.final_MC, lines: [] });
  },
  packets: () => [TopCpN.I],
  badges: () => [
    {
      id: RId.Arena_NBA_Sign,
      parent: RId.Arena,
      on: [EId.On_NBAState, EId.On_NBASignCount],
      when: () => TopCpM.I.maySignUp() || TopCpM.I.isDue,
    },
  ],
  routes: { [MatchFn.peak]: () => Views.MatchP.Show(MatchTab.peak) },
} satisfies Feature;
