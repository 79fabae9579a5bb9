import { Views } from '#m/ui/Views';
import { GKM } from '#s/m/stage/GKM';
import type { Feature } from '#s/reg/Feature';
import { sayClosed } from '#s/uts/sayClosed';
import { ActivityNet } from './ActivityNet';
import { ActKinds } from './ActKinds';
import { ActM } from './ActM';
import { CountActTaskN } from './CountActTaskN';
import { openActivity } from './EntranceByType';
import { ACTIVITY_ROUTE, CONTAINER_KIND, Enum_ActivityType, HOMECOMING_KIND } from './kinds';

function openContainer(containerId: number, firstTab: unknown): void {
  const tabs = ActM.I().tabsOfContainer(containerId);
  if (tabs.length) Views.WinBB.Show(containerId, tabs, 0, Number(firstTab) || 0);
  else sayClosed();
}

export default {
  models() {
    ActM.I();
    ActKinds.I.add([CONTAINER_KIND, Enum_ActivityType.ActWinContainer], { open: openContainer });
    ActKinds.I.add(Enum_ActivityType.ActMore, { open: (actId) => Views.ActMore.Show(actId) });
    ActKinds.I.add(HOMECOMING_KIND, {
      arrived() {
        GKM.I.isHomecoming = true;
      },
    });
  },
  routes: {
    [ACTIVITY_ROUTE]: ({ Cfg, param1 }) => openActivity(Number(Cfg?.Param1), param1),
  },
  packets: () => [ActivityNet.I(), CountActTaskN.I],
} satisfies Feature;
