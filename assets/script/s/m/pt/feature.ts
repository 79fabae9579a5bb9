import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { Game } from '#m/sdk/Game';
import { Views } from '#m/ui/Views';
import { ActKinds } from '#s/m/activy/ActKinds';
import { ActM } from '#s/m/activy/ActM';
import { hangBadge } from '#s/m/activy/hangBadge';
import { ENTRANCE_KIND } from '#s/m/activy/kinds';
import { LobbyPlugs } from '#s/m/main/LobbyPlugs';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { CASH_KIND, LiveStatus } from './ids';
import { LHBN } from './LHBN';
import { RedPkgM } from './RedPkgM';
import { VeskM } from './VeskM';

const button = { text: '', icon: '' };

/** Platform offers: cash packets, subscription. */
export default {
  models() {
    const subscription = VeskM.I;
    const packets = RedPkgM.I;
    LobbyPlugs.I.activityEntries.push(
      {
        ...button,
        name: 'subscribe',
        view: 'p/m/pt/vesk/DYXXBtn',
        when: () => subscription.isOffered(),
        on: [EId.On_Vesk_State],
      },
      {
        ...button,
        name: 'redBag',
        view: 'p/m/pt/redBag/RedPkgBtn',
        when: () => packets.isOffered(),
        on: [EId.On_S2CRedBag],
      },
    );
    ActKinds.I.add(CASH_KIND, { open: () => Views.Lhb.Show() });
    ActKinds.I.add(ENTRANCE_KIND.liveTasks, { open: () => Views.LiveTasks.Show() });
    ActKinds.I.add(ENTRANCE_KIND.follow, {
      open: (actId) => Views.Gzhl1.show(actId),
      arrived: ({ ActId }) => hangBadge(RId.FocusMp, RId.ActBase + ActId),
    });
  },
  packets: () => LHBN.I,
  badges: () => [
    { id: RId.FocusMp, when: () => Game.I.focus && !RoleM.I.d.MpFocusReward },
    {
      id: RId.ActLiveStreaming,
      parent: RId.ActArea_3,
      on: [EId.On_LiveStreaming_TaskBack, EId.On_LiveStreaming_TaskChange],
      when: () => ActM.I().liveStreamingTaskArg.some(({ status }) => status === LiveStatus.claimable),
    },
  ],
} satisfies Feature;
