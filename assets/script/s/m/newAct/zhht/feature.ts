import { Views } from '#m/ui/Views';
import { ActKinds } from '#s/m/activy/ActKinds';
import type { Feature } from '#s/reg/Feature';
import { AccountAct } from './ids';

/** Account: phone, following and moving. */
export default {
  models() {
    const kinds = ActKinds.I;
    kinds.add(AccountAct.phone, { open: () => Views.ZHHT.Show() });
    kinds.add(AccountAct.follow, { open: () => Views.ZHHT.Show(1) });
    kinds.add(AccountAct.phoneOnly, { open: () => Views.ZHHT1.Show() });
    kinds.add(AccountAct.transfer, { open: () => Views.SwhPlf.Show() });
  },
} satisfies Feature;
