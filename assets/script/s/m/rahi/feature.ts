import { Views } from '#m/ui/Views';
import { skillRecoveryRoutes } from '#s/com/sharedRoutes';
import { FuncType } from '#s/m/grade/FuncType';
import type { Feature } from '#s/reg/Feature';
import { rahiBadges } from './badges';
import { HSN } from './huanshou/HSN';
import { RahiFn, RahiTab } from './ids';
import { RahiN } from './RahiN';

type Jump = Partial<Record<'param1' | 'param2' | 'param3', unknown>>;

const follow = ({ param1, param2, param3 }: Jump) =>
  Views.RahiMn.Show(Number(param1) || 0, Number(param2) || 0, Number(param3) || 0);

export default {
  packets: () => [RahiN.I, HSN.I],
  badges: rahiBadges,
  routes: {
    [FuncType.YIShow]: follow,
    [FuncType.YIShowLevel]: follow,
    [RahiFn.illusion]: ({ param1 }) => Views.RahiMn.Show(RahiTab.illusion, Number(param1) || 0),
    [RahiFn.eggs]: () => Views.RahiMn.Show(RahiTab.eggs),
    [RahiFn.codex]: () => Views.RahiMn.Show(RahiTab.codex),
    ...skillRecoveryRoutes(() => Views.HSSKHui.Show()),
  },
} satisfies Feature;
