import { Views } from '#m/ui/Views';
import { SmlN } from '#s/m/bag/SmlN';
import type { Feature } from '#s/reg/Feature';
import { forgeBadges } from './badges';
import { EqDevM } from './EqDevM';
import { EqDevN } from './EqDevN';
import { ForgeFn } from './ids';
import { FORGE_TABS } from './kinds';

export default {
  models: () => EqDevM.I,
  packets: () => [EqDevN.I, SmlN.I],
  badges: forgeBadges,
  routes: {
    [ForgeFn.forge]: () => Views.EqpDev.Show(),
    [ForgeFn.runes]: () => Views.GodRne.Show(),
    ...Object.fromEntries(FORGE_TABS.map(({ fn }, tab) => [fn, () => Views.EqpDev.Show(tab)])),
  },
} satisfies Feature;
