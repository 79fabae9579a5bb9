import { LOGIN_GIFT } from '#s/m/login/ids';
import { attrs, feature, grantOrMail, type Player, setAttrs, TAG } from '#sandbox/services';

function claim(player: Player): number {
  if (attrs(player).Gift2) return TAG.taken;
  setAttrs(player, { Gift2: 1 });
  grantOrMail(
    player,
    LOGIN_GIFT.map((IId) => ({ IId, N: 1 })),
  );
  return TAG.done;
}

/** The login gift waits for a role that has just been created; a returning player has had it. */
export default feature({
  client: 's/m/login',
  visits: [{ title: 'Login gift: not claimed yet', query: { gift: 1 } }],
  onVisit(player, { gift }) {
    if (gift) setAttrs(player, { Gift2: 0 });
  },
  answers: {
    // This server offers no first gift.
    C2SGetGift1: (_player, _, respond) => respond({ Tag: TAG.closed }),
    C2SGetGift2: (player, _, respond) => respond({ Tag: claim(player) }),
  },
});
