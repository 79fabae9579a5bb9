import { Views } from '#m/ui/Views';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { ClanFn } from './ids';

/** Clan teams. */
export default {
  // The server lights it while applications wait.
  badges: () => [{ id: RId.FT_Tab_Red }],
  routes: { [ClanFn.clan]: () => Views.ClaPan.Show() },
} satisfies Feature;
