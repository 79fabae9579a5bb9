import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { type LobbyEntry, LobbyPlugs } from '#s/m/main/LobbyPlugs';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { PushBadge, PushFn, PushState } from './ids';
import { PuhGM } from './PuhGM';
import { PuhGN } from './PuhGN';

function entry(name: string, text: string, forJade: boolean): LobbyEntry {
  return {
    name,
    text,
    icon: `i/m/actIcn/${name}`,
    functionId: PushFn.pushedGifts,
    on: [EId.On_AutoPushGfInfo],
    badge: forJade ? undefined : PushBadge.Push_Paid,
    when: () => PuhGM.I.offered(forJade).length > 0,
    open: () => Views.PuhILi.Show(PuhGM.I.offered(forJade)),
  };
}

/** Pushed gifts. */
export default {
  models: () =>
    LobbyPlugs.I.activityEntries.push(entry('push-money', '限时礼包', false), entry('push-jade', '仙玉特惠', true)),
  packets: () => PuhGN.I,
  badges: () => [
    {
      id: PushBadge.Push_Paid,
      parent: RId.ActArea_3,
      on: [EId.On_AutoPushGfInfo, EId.On_Activity_Update],
      when: () => PuhGM.I.offered(false).some(({ status }) => status === PushState.paid),
    },
  ],
} satisfies Feature;
