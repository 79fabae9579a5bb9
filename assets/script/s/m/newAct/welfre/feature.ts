import { Views } from '#m/ui/Views';
import { ActKinds } from '#s/m/activy/ActKinds';
import { ActM } from '#s/m/activy/ActM';
import type { Feature } from '#s/reg/Feature';
import { WelfareKind } from './ids';
import { LoginN } from './LoginN';

/** Those of the window can stand elsewhere, too. */
const PAGES = {
  [WelfareKind.signIn]: 'dlyLog/DlyLog',
  [WelfareKind.online]: 'olRwd/OLRwd',
  [WelfareKind.giftCode]: 'cdkey/CdKey',
  [WelfareKind.loginDays]: 'totLog/TotLog',
};

export default {
  models() {
    ActKinds.I.add(WelfareKind.window, {
      open(container, wanted) {
        const member = Number(wanted) || ActM.I().getChildActivitys(container)[0];
        Views.Welfre.ShowAct(member, !wanted);
      },
    });
    for (const [kind, page] of Object.entries(PAGES))
      ActKinds.I.add(Number(kind), { page: `p/m/newAct/welfre/${page}` });
  },
  packets: () => LoginN.I,
} satisfies Feature;
