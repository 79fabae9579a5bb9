/*
 * Keeps the VIP level and experience of a player in step and hands out the gifts that depend on
 * the level. After each change, `followExperience` first adds what the stages bring and then
 * raises level or experience, whichever lags behind. Prizes of a level are claimed once each, and
 * a daily gift once per day.
 */
import {
  attrs,
  dayOf,
  feature,
  grant,
  type Player,
  prizes,
  rowsOf,
  secondsOf,
  setAttrs,
  slice,
  TAG,
  tables,
  userData,
} from '#sandbox/services';

/** The experience that stages have brought so far. */
const given = slice(() => ({ exp: 0 }));

/** What the stages bring comes on top of what was paid, whichever came first: nobody pays for what he then gets anyway. */
function addForStages(player: Player): void {
  const { VipExp, CurrStage } = attrs(player);
  const exp = rowsOf(tables.Cfg_VIP_Data).findLast(({ Stage }) => Stage > 0 && Stage <= CurrStage)?.Exp ?? 0;
  // Only the difference is added: if the stages are worth 300 and 100 was given before, 200
  // follow. This makes repeated runs harmless.
  if (exp <= given(player).exp) return;
  setAttrs(player, { VipExp: VipExp + exp - given(player).exp });
  given(player).exp = exp;
}

/** The level follows the experience, and never falls. */
function followExperience(player: Player): void {
  addForStages(player);
  const { VipLevel, VipExp } = attrs(player);
  // The last row reached by level or by experience. A level set directly thus pulls the experience
  // up, and the reverse.
  const reached = rowsOf(tables.Cfg_VIP_Data).findLast(({ VIPLevel, Exp }) => VIPLevel <= VipLevel || Exp <= VipExp);
  // Stops when neither value would rise, so the attributes are not written again after every
  // change.
  if (!reached || (reached.VIPLevel <= VipLevel && reached.Exp <= VipExp)) return;
  setAttrs(player, { VipLevel: Math.max(VipLevel, reached.VIPLevel), VipExp: Math.max(VipExp, reached.Exp) });
  if (reached.VIPLevel > VipLevel) player.runHooks('onVip');
}

function claimPrize(player: Player, level: number): number {
  const row = tables.Cfg_VIP_Data[level];
  const taken = userData(player).VIPPrize ?? [];
  if (!row || level > attrs(player).VipLevel) return TAG.lowLevel;
  if (taken.includes(level)) return TAG.taken;
  // Stored as a new array, and before the grant, so the level already counts as taken when the
  // goods arrive.
  userData(player).VIPPrize = [...taken, level];
  grant(player, row.Prize);
  return TAG.done;
}

const dayGift = prizes({
  name: 'SVIP每日',
  period: dayOf,
  reached(player) {
    const gift = tables.Cfg_VIP_Data[attrs(player).VipLevel]?.DayPrize;
    return gift ? [{ Id: 1, gift }] : [];
  },
  goods: (_, { gift }) => gift,
  onTaken: (player) => setAttrs(player, { VipDayGiftTime: secondsOf(player) }),
});

export default feature({
  step: 'first',
  client: 's/m/vip',
  claims: [dayGift],
  visits: [{ title: 'VIP: SVIP 1, with every prize and the daily gift waiting', query: { veteran: 1, vip: 11 } }],
  onVisit(player, { vip }) {
    // Sets the level alone; `followExperience` brings the experience up to it.
    if (tables.Cfg_VIP_Data[vip]) setAttrs(player, { VipLevel: Number(vip) });
  },
  afterChange: followExperience,
  answers: {
    C2SGetVipPrize: (player, { VIPLevel }, respond) => respond({ Tag: claimPrize(player, VIPLevel), VIPLevel }),
    C2SGetVipDayGift: (player, _, respond) => respond({ Tag: dayGift.claim(player, 1) }),
  },
});
