/*
 * Lists the states in which the friends window and its question are opened as samples. All start
 * from the same veteran query, which has to supply at least one enemy, since `DFTipe` takes the
 * first.
 */
import type { Samples } from '#m/ui/samples';
import { FriM } from './FriM';
import { FriendTab } from './ids';
import { DFTipe } from './v/DFTipe';
import { FriPan } from './v/FriPan';

const query = { veteran: 1 };
/**
 * With a single page `scrollToTarget` returns early, so taps on the two arrows change nothing.
 */
const except = ['btn_left', 'btn_right'].map((at) => ({ kind: 'dead', at, because: 'There is one page.' }) as const);

export default {
  FriUI: { query, open: () => FriPan.Show() },
  FriFans: { query, open: () => FriPan.Show(FriendTab.fans) },
  FriBlacklist: { query, open: () => FriPan.Show(FriendTab.blacklist), except },
  FriEnemies: { query, open: () => FriPan.Show(FriendTab.enemies), except },
  DFTipe: { query, open: () => DFTipe.Show(FriM.I.GetEnemy()[0]) },
} satisfies Samples;
