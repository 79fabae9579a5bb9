import { Views } from '#m/ui/Views';
import { ActKinds } from '#s/m/activy/ActKinds';
import type { Feature } from '#s/reg/Feature';
import { PetMasterKind } from './ids';

/** Pet master (御宠大师). */
export default {
  models: () => ActKinds.I.add(PetMasterKind.window, { open: (actId) => Views.PetMst.Show(actId) }),
} satisfies Feature;
