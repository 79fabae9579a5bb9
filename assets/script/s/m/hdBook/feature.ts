import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { classBadge } from './classBadge';
import { HdBoN } from './HdBoN';
import { CardBadge, CardFn, PICTURE_CLASSES } from './ids';

export default {
  packets: () => [HdBoN.I],
  badges: () => [
    { id: RId.Hb_Bk_Btn, parent: RId.Hb_Bk_Btn_Ye },
    ...PICTURE_CLASSES.map((cardClass) =>
      classBadge(CardBadge.Hb_Bk_Class + cardClass, RId.Hb_Bk_Btn, CardFn.handbook, cardClass),
    ),
  ],
  routes: { [CardFn.handbook]: () => UIMgr.I.showWindowFrameBig({ prefabName: UI_PH.HdBook }, 0) },
} satisfies Feature;
