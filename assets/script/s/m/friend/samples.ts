import type { Samples } from '#m/ui/samples';
import { FriM } from './FriM';
import { FriendTab } from './ids';
import { DFTipe } from './v/DFTipe';
import { FriPan } from './v/FriPan';

const query = { veteran: 1 };

export default {
  FriUI: { query, open: () => FriPan.Show() },
  FriFans: { query, open: () => FriPan.Show(FriendTab.fans) },
  FriBlacklist: { query, open: () => FriPan.Show(FriendTab.blacklist) },
  DFTipe: { query, open: () => DFTipe.Show(FriM.I.GetEnemy()[0]) },
} satisfies Samples;
