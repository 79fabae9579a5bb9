import { Views } from '#m/ui/Views';
import { SkinFn } from '#s/m/skin/ids';
import type { Feature } from '#s/reg/Feature';
import { fayBoyBadges } from './badges';
import { FayBoyN } from './FayBoyN';
import { BOY, FayBoyFn, FayBoyTab, GIRL } from './ids';
import { demandAny, openSkins } from './opening';

export default {
  packets: () => [FayBoyN.I],
  badges: fayBoyBadges,
  routes: {
    [FayBoyFn.level]: () => Views.FayBoy.Show(FayBoyTab.level),
    [FayBoyFn.stage]: () => Views.FayBoy.Show(FayBoyTab.stage),
    [FayBoyFn.drugs]: () => Views.FayBoy.Show(FayBoyTab.drugs),
    [FayBoyFn.toys]: () => Views.FayBoy.Show(FayBoyTab.toys),
    [SkinFn.fairyBoyPotential]: ({ param1 }) =>
      demandAny() && Views.FayBoy.Show(FayBoyTab.potential, Number(param1) || 0),
    [FayBoyFn.boySkins]: ({ param1 }) => openSkins(BOY, Number(param1) || 0),
    [FayBoyFn.girlSkins]: ({ param1 }) => openSkins(GIRL, Number(param1) || 0),
  },
} satisfies Feature;
