/*
 * Gives a one-time gift to players of a platform channel and asks winning players to rate the app;
 * both keep their state in one slice per player. onVisit reads the login query into that slice,
 * and onEnter notes the stage reached so far, so the visit has to come first. From then on
 * askForRating runs after changes and compares the current stage with the noted one. The answers
 * check the same flags again before they grant the gift or book a rating.
 */
import { ActFn } from '#s/m/activy/ids';
import { RatingOp } from '#s/m/newAct/yypf/ids';
import { CHANNEL_GIFT_KIND } from '#s/m/newAct/zsfl/kinds';
import {
  activity,
  amountsOf,
  attrs,
  feature,
  GROUP,
  grant,
  isFighting,
  isInGame,
  type Player,
  slice,
  TAG,
} from '#sandbox/services';
import { ITEM } from '#table/items';
import { ProtoId } from '#types/proto';

const PRIZE = `${ITEM.jade}:188|${ITEM.goldChest}:1|${ITEM.pearl}:2|${ITEM.silver}:100000`;
const STAGES_BEFORE = 3;
const FROM_LEVEL = 40;
const LONGEST_FEEDBACK = 200;
/** When he has seen what the win has brought. */
const AFTER_WIN_MS = 8000;

const own = slice(() => ({
  hasChannel: false,
  hasClaimed: false,
  isQuiet: false,
  /** The stage at the login; 0 once the player has been asked. */
  stageBefore: 0,
  hasRated: false,
  asksAtOnce: false,
  feedback: [] as string[],
}));

const canClaim = (player: Player) => own(player).hasChannel && !own(player).hasClaimed;

/** After a few stages in a row, and never again once there is an answer. */
function askForRating(player: Player): void {
  const { stageBefore, hasRated, isQuiet, asksAtOnce } = own(player);
  // Logged in at stage 20, a player is due from stage 23 on. The check for 0 matters, as otherwise
  // a player who was just asked would count as a winner again.
  const hasWon = stageBefore > 0 && attrs(player).CurrStage >= stageBefore + STAGES_BEFORE;
  // A visit that asks at once skips the level, the stages and the quiet flag, but not the
  // conditions of the next line.
  const isDue = asksAtOnce || (hasWon && !isQuiet && attrs(player).Level >= FROM_LEVEL);
  if (hasRated || !isDue || !isInGame(player) || isFighting(player)) return;
  // Cleared before the delay starts, or a change within those eight seconds would queue a second
  // question. The next onEnter notes a new stage, so a postponed rating can come up again.
  Object.assign(own(player), { stageBefore: 0, asksAtOnce: false });
  const ask = () => player.send(ProtoId.S2CAskAppRating_ID, { Title: '连战连捷！道友觉得这方仙界如何？' });
  player.after(AFTER_WIN_MS, ask);
}

/** The gift of a platform channel, and the rating of the app. */
export default feature({
  client: 's/m/newAct/yypf',
  visits: [
    { title: 'Channel: its gift', query: { veteran: 1, kitLogin: '{"channel_id":9}' } },
    { title: 'Rating: the game asks at once', query: { veteran: 1, rating: 1 } },
  ],
  activities: [
    activity({
      ActId: CHANNEL_GIFT_KIND,
      Type: CHANNEL_GIFT_KIND,
      Name: '专属福利',
      container: GROUP.more,
      functionId: ActFn.activities,
      when: canClaim,
      lit: canClaim,
    }),
  ],
  onVisit(player, { kitLogin = '', heralds, rating }) {
    // The id has to begin with a digit from 1 to 9: 9 counts as a channel, 0 does not.
    Object.assign(own(player), {
      hasChannel: /"channel_id":\s*[1-9]/.test(kitLogin),
      isQuiet: heralds === '0',
      asksAtOnce: Boolean(rating),
    });
  },
  onEnter(player) {
    own(player).stageBefore = attrs(player).CurrStage;
    askForRating(player);
  },
  afterChange: askForRating,
  answers: {
    C2SGetChannelGiftInfo(player, _, respond) {
      const Prize = amountsOf(PRIZE).map(({ IId: ItemId, N: ItemNum }) => ({ ItemId, ItemNum }));
      respond(canClaim(player) ? { Prize } : { Tag: TAG.closed });
    },
    C2SGetChannelGiftPrize(player, _, respond) {
      const Tag = canClaim(player) ? TAG.done : TAG.taken;
      // TAG.done is the falsy tag, so this branch is the successful claim.
      if (!Tag) {
        own(player).hasClaimed = true;
        grant(player, PRIZE);
      }
      respond({ Tag });
    },
    C2SAppRatingOp(player, { Op, Msg }, respond) {
      // Feedback needs a text of 1 to 200 characters. A refused one leaves hasRated unset, so the
      // player may try again.
      const isBad = Op === RatingOp.feedback && (!Msg || Msg.length > LONGEST_FEEDBACK);
      if (!isBad && Op === RatingOp.feedback) own(player).feedback.push(Msg);
      if (!isBad && Op !== RatingOp.later) own(player).hasRated = true;
      respond({ Tag: isBad ? TAG.failed : TAG.done, Op });
    },
  },
});
