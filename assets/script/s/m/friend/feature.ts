/*
 * Registers the friends feature: its packets, its badges and the jumps that open its window. The
 * two gift badges hang under the entry badge and are tied to the event that `FriM.SetData` raises.
 */
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { FriM } from './FriM';
import { FriN } from './FriN';
import { FriendBadge, FriendFn } from './ids';

const parent = FriendBadge.Friend_Entry;

/** Friends. */
export default {
  packets: () => FriN.I(),
  badges: () => [
    { id: parent, when: () => OpenLmtM.isOpen(FriendFn.friends) },
    { id: RId.Friend_FenSi, parent, when: () => FriM.I.FriendCheckRed(), on: [EId.On_Guanzhu_Chg] },
    { id: RId.Friend_Ganzhu, parent, when: () => FriM.I.FriendGiveCheckoutRed(), on: [EId.On_Guanzhu_Chg] },
  ],
  routes: {
    [FriendFn.friends]: () => Views.FriPan.Show(),
    // A missing or non-numeric parameter becomes 0, which is the follows tab.
    [FriendFn.friendsAt]: ({ param1 }) => Views.FriPan.Show(Number(param1) || 0),
  },
} satisfies Feature;
