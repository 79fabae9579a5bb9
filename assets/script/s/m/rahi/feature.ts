import { Config, rowsOf } from '#m/cfg/Config';
import { Link } from '#m/mgr/Link';
import { Views } from '#m/ui/Views';
import { skillRecoveryRoutes } from '#s/com/sharedRoutes';
import { ItemType } from '#s/m/bag/itemKinds';
import { FuncType } from '#s/m/grade/FuncType';
import { FUNCTION } from '#s/m/main/functionIds';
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
    [RahiFn.bookShop]() {
      const book = rowsOf(Config.I.Cfg_Item_Data).find(({ Type }) => Type === ItemType.BeastBook);
      Link.I.To(FUNCTION.shop, 0, 0, book?.Id);
    },
    ...skillRecoveryRoutes(() => Views.HSSKHui.Show()),
  },
} satisfies Feature;
