import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { LobbyPlugs } from '#s/m/main/LobbyPlugs';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import type { PushGift } from '#types/proto';
import { JADE_GIFT, MONEY_GIFT, PushBadge } from './ids';
import { isPaid, PuhGM } from './PuhGM';
import { PuhGN } from './PuhGN';

/** Each kind of gifts has an entry of its own, from the first gift on. */
function addEntry({ GiftType }: Pick<PushGift, 'GiftType'>): void {
  const entries = LobbyPlugs.I.activityEntries;
  const name = `push${GiftType}`;
  if (entries.some((entry) => entry.name === name)) return;
  const isForJade = GiftType === JADE_GIFT;
  entries.push({
    name,
    text: isForJade ? '仙玉特惠' : '限时礼包',
    icon: `i/m/actIcn/${isForJade ? 'push-jade' : 'push-money'}`,
    on: [EId.On_AutoPushGfInfo],
    badge: isForJade ? undefined : PushBadge.Push_Paid,
    when: () => PuhGM.I.offered(GiftType).length > 0,
    open: () => Views.PuhILi.Show(PuhGM.I.offered(GiftType)),
  });
}

/** Pushed gifts. */
export default {
  models() {
    // The row hears of new gifts through these, also of those of further kinds.
    for (const GiftType of [MONEY_GIFT, JADE_GIFT]) addEntry({ GiftType });
    E.I.addE(EId.On_Login_Success, () => RoleM.I._pushGiftList.forEach(addEntry), PuhGM.I);
    E.I.addE(EId.On_AutoPushGfInfo, addEntry, PuhGM.I);
  },
  packets: () => PuhGN.I,
  badges: () => [
    {
      id: PushBadge.Push_Paid,
      parent: RId.ActArea_3,
      on: [EId.On_AutoPushGfInfo, EId.On_Activity_Update],
      when: () => PuhGM.I.offers.some(isPaid),
    },
  ],
} satisfies Feature;
