/*
 * Gives accounts with a bound phone their activities, phone gift and transfer code. A visit's
 * query is read into a per-player record, and the conditions of the activities, the phone gift and
 * the status sent to the client rest on that record. The transfer code needs no stored state, as
 * it is computed from the player's name on each request.
 */
import { ActFn } from '#s/m/activy/ids';
import { AccountAct } from '#s/m/newAct/zhht/ids';
import {
  activity,
  amountsOf,
  feature,
  GROUP,
  grantOrMail,
  isRunning,
  type Player,
  slice,
  TAG,
} from '#sandbox/services';
import { PHONE_PRIZE, TRANSFER_PRIZE } from '#table/accountCare';
import { ProtoId } from '#types/proto';

const { phone, follow, phoneOnly, transfer } = AccountAct;
const BOUND = '{"bindPhoneState":1}';
/**
 * Keeps the number in a transfer code at six digits: the remainder lies in 0 to 899,999, so the
 * sum runs from 100,000 to 999,999. For the name `A` the remainder is 31 * 7 + 65 = 282, which
 * gives `XT100282`.
 */
const FIRST_CODE = 100_000;

const account = slice(() => ({ isBound: false, canFollow: true, hasPhoneGift: false }));

const hasPhone = (player: Player) => account(player).isBound;
const hasBoth = (player: Player) => hasPhone(player) && account(player).canFollow;
const waits = (player: Player) => !account(player).hasPhoneGift;
const entrance = { container: GROUP.more, functionId: ActFn.activities };

function tellPhone(player: Player): void {
  const { isBound, hasPhoneGift } = account(player);
  player.send(ProtoId.S2CGetBindPhoneInfo_ID, {
    Tag: isBound ? TAG.done : TAG.failed,
    State: Number(hasPhoneGift),
    Reward: amountsOf(PHONE_PRIZE).map(({ IId, N }) => ({ ItemId: IId, ItemNum: N })),
  });
}

/** The code by which another channel knows who comes. It is entered among the gift codes there. */
export const transferCodeOf = (player: Player) =>
  `XT${[...player.name].reduce((sum, letter) => (31 * sum + letter.charCodeAt(0)) % 900_000, 7) + FIRST_CODE}`;

/** What an account that has a bound phone gets: for the phone, for following, and for moving to another channel. */
export default feature({
  client: 's/m/newAct/zhht',
  visits: [
    { title: 'Account: phone, following and moving', query: { veteran: 1, kitLogin: BOUND } },
    { title: 'Account: nothing to follow', query: { veteran: 1, kitLogin: BOUND, follow: 0 } },
  ],
  activities: [
    activity({ ...entrance, ActId: phone, Type: phone, Name: '账号有礼', when: hasBoth, lit: waits }),
    activity({ ...entrance, ActId: follow, Type: follow, Name: '关注仙讯', when: hasBoth }),
    activity({
      ...entrance,
      ActId: phoneOnly,
      Type: phoneOnly,
      Name: '手机有礼',
      lit: waits,
      // Excludes `hasBoth`, so this entry never qualifies together with the phone and follow
      // entries.
      when: (player) => hasPhone(player) && !account(player).canFollow,
    }),
    activity({ ...entrance, ActId: transfer, Type: transfer, Name: '转端有礼', when: hasPhone }),
  ],
  onVisit(player, { kitLogin = '', follow: followed }) {
    const isBound = /"bindPhoneState":\s*[1-9]/.test(kitLogin);
    // A missing query leaves the account unbound, but a missing `follow` still lets it follow:
    // only the text `0` turns that off.
    Object.assign(account(player), { isBound, canFollow: followed !== '0' });
  },
  answers: {
    C2SGetBindPhoneInfo: tellPhone,
    C2SBindPhoneReward(player) {
      // The flag is set before the grant, so a repeated request ends here without a second gift.
      if (!hasPhone(player) || account(player).hasPhoneGift) return;
      account(player).hasPhoneGift = true;
      grantOrMail(player, PHONE_PRIZE);
      tellPhone(player);
    },
    C2SGetAccountTransfer(player, _, respond) {
      const Data = { Rewardcode: transferCodeOf(player), ChannelId: 1, Reward: TRANSFER_PRIZE };
      const Tag = isRunning(player, transfer) ? TAG.done : TAG.over;
      // Relies on `TAG.done` being zero: the data goes out while the activity runs, otherwise the
      // tag alone.
      respond(Tag ? { Tag } : { Data });
    },
  },
});
