import { Views } from '#m/ui/Views';
import { ActKinds } from '#s/m/activy/ActKinds';
import { ActM } from '#s/m/activy/ActM';
import type { Feature } from '#s/reg/Feature';
import { WelfareKind } from './ids';
import { LoginN } from './LoginN';

export default {
  models() {
    ActKinds.I.add(WelfareKind.window, {
      open(container, wanted) {
        const member = Number(wanted) || ActM.I().getChildActivitys(container)[0];
        Views.Welfre.ShowAct(member, !wanted);
      },
    });
    ActKinds.I.add(WelfareKind.loginDays, { page: 'p/m/newAct/welfre/totLog/TotLog' });
  },
  packets: () => LoginN.I,
} satisfies Feature;
