import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { ActKinds } from '#s/m/activy/ActKinds';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { ClhM } from './ClhM';
import { ClhN } from './ClhN';
import { COLLECTION_KIND, CollectAct } from './ids';

const OUTFIT = 0;
const GROUPS = 1;
const SUITS = 2;

/** Collections (痴情归离). */
export default {
  models() {
    const tabOf = (actId: number) => (actId === ClhM.I.suitsId ? SUITS : actId === CollectAct.outfit ? OUTFIT : GROUPS);
    ActKinds.I.add(COLLECTION_KIND, { open: (actId, extra) => Views.ClhClt.Show(tabOf(Number(extra) || actId)) });
    return ClhM.I;
  },
  badges() {
    const parent = RId.ActBase + CollectAct.outfit;
    const on = [EId.On_Sect_CheckRed];
    return [
      { id: RId.CJ_XS, parent, when: () => ClhM.I.RED_XS, on },
      { id: RId.ActBase + 202, parent, when: () => ClhM.I.RED_GL, on },
    ];
  },
  packets: () => ClhN.I,
} satisfies Feature;
