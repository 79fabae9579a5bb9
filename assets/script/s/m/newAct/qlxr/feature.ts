import { Views } from '#m/ui/Views';
import { ActKinds } from '#s/m/activy/ActKinds';
import { OpeningKind } from '#s/m/newAct/opnAct/kinds';
import type { Feature } from '#s/reg/Feature';
import { QlxrN } from './QlxrN';

/** Search for immortals (千里寻仙). */
export default {
  models: () => ActKinds.I.add(OpeningKind.theme, { open: (actId) => Views.Qlxr.Show(actId) }),
  packets: () => QlxrN.I,
} satisfies Feature;
