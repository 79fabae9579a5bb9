/*
 * Registers the first recharge: two lobby entries, the packets, a badge and the jump to its
 * window. Gift and investment have an entry each with its own condition, so one can leave the
 * lobby while the other stays.
 */
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { ifPayable } from '#s/m/exChag/payFor';
import { LobbyPlugs } from '#s/m/main/LobbyPlugs';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { dueDay, FstPM } from './FstPM';
import { FstPN } from './FstPN';
import { FirstPayBadge, FirstPayFn } from './ids';

const functionId = FirstPayFn.firstRecharge;

/** First recharge. */
export default {
  models() {
    LobbyPlugs.I.activityEntries.push(
      {
        name: 'firstPay',
        text: '首充',
        icon: 'i/m/actIcn/first-pay',
        functionId,
        badge: FirstPayBadge.FirstPay_Prize,
        // Turns false once all the prizes are claimed, so the entry then goes.
        when: () => FstPM.I.canShow(),
      },
      {
        name: 'firstInvest',
        text: '',
        icon: '',
        functionId,
        view: 'p/m/fstPay/XYFXBn',
        when: () => FstPM.I.hasInvestment(),
      },
    );
  },
  packets: () => FstPN.I,
  badges: () => [
    {
      id: FirstPayBadge.FirstPay_Prize,
      parent: RId.ActArea_3,
      on: [EId.On_S2CRechargeInvestGiftRed, RoleM.I.getAttrEId('FirstRechargeGiftStateNew')],
      // Gives the day itself or `undefined`, and is used as a truth value: with days 1 to 3, `Day`
      // 2 and day 1 claimed, it is 2 and the badge shows. The attribute event is needed beside the
      // other because `giftClaims` falls back on the state while no days are known.
      when: () => dueDay(FstPM.I.giftClaims(), FstPM.I.giftDays()),
    },
  ],
  routes: { [functionId]: () => ifPayable(() => Views.FstPay.Show()) },
} satisfies Feature;
