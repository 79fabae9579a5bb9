/*
 * Runs the bond from courtship to parting. A player either proposes to someone on the wall or
 * posts a vow and answers the suitor it draws; both ways end in `wed`, which binds the couple,
 * counts the wedding, queues a red bag and tells the client. What belongs to the marriage lives in
 * `couple`, what belongs to the courtship in `courting`. Checks return a tag, where zero means
 * success, and they come before anything is paid or changed. Replies of the partner or a suitor
 * come from timers, which look at the state again when they fire.
 */
import { MarryFn, MOST_GIFTS, WedAnswer } from '#s/m/marry/ids';
import {
  amountsOf,
  appoint,
  attrs,
  CAST,
  feature,
  findItems,
  grant,
  type Held,
  isOpen,
  itemsOf,
  type Person,
  type Player,
  pay,
  person,
  removeItems,
  secondsOf,
  setAttrs,
  slice,
  TAG,
  tables,
} from '#sandbox/services';
import { ITEM } from '#table/items';
import { WED_ITEM, WED_TAG } from '#table/marry';
import { type C2SPostWeddingTie, type C2SPropose, ProtoId } from '#types/proto';
import {
  changeRing,
  couple,
  DAY_SECONDS,
  daysMarried,
  gearOfRing,
  isFreeToPart,
  isMarried,
  PARTNER_SECONDS,
  partnerKeepsPace,
  partnerOf,
  partnerSoon,
  ringWornBy,
  takeRingOff,
  tellAll,
  tellState,
  today,
  wearRing,
} from './couple';
import { newRing, SEEKERS } from './rings';

const PAGE_SIZE = 10;
/** One seeker in so many says no. */
const COY_EVERY = 5;
const SUITOR_SECONDS = 5;
const COMES_ONLINE_SECONDS = 8;
const RED_BAG = amountsOf(`${ITEM.ingot}:188|${WED_ITEM.flower}:9`);
/** By visit, the days since the wedding. */
const DAYS: Partial<Record<string, number>> = { fresh: 0, bound: 8, old: 52 };

/**
 * The fields that a face needs. The player's own attributes fit as well as a `Person`, so either
 * can stand on the wall or in a red bag.
 */
type Who = Pick<
  Person,
  'UserId' | 'WorldName' | 'Nick' | 'Show_Head' | 'Show_HeadFrame' | 'VipLevel' | 'PingBi_SelfVipLevel'
>;

const settings = () => tables.Cfg_Config_Wedding;
const gifts = () => settings().BetrothalGift.split('|');

/**
 * `vow` and `suitor` are null when there is none. `suitors` counts those drawn so far, and
 * `isWaiting` holds back a second proposal while the first is unanswered.
 */
const courting = slice(() => ({
  vow: null as { Vows: string; BetrothalAmount: string } | null,
  suitor: null as Person | null,
  suitors: 0,
  isWaiting: false,
  /** What was said to a proposal while the line was cut. */
  /** The couples whose red bags are not taken yet. They are told of one by one. */
  newlyweds: [] as (readonly [Who, Who])[],
  partnerComesLate: false,
}));

const faceOf = (who: Who) => ({
  UserId: who.UserId,
  World: who.WorldName,
  Nick: who.Nick,
  Head: who.Show_Head,
  HeadFrame: who.Show_HeadFrame,
  Vip: who.VipLevel,
  HideVIP: who.PingBi_SelfVipLevel,
});

/**
 * The player's own vow comes first. Seekers take vows and gifts from the tables in turn, so with 4
 * vows the seeker at 5 gets vow 1. The current partner is left out.
 */
function wallOf(player: Player) {
  const { vow } = courting(player);
  const vows = tables.Cfg_WeddingVows_Data;
  const others = SEEKERS.map((who, at) => ({
    ...faceOf(who),
    Vows: vows[at % vows.length].Vows,
    BetrothalAmount: gifts()[at % gifts().length],
  })).filter(({ UserId }) => UserId !== attrs(player).MarryPartner);
  return vow ? [{ ...faceOf(attrs(player)), ...vow }, ...others] : others;
}

/**
 * Zero when the player may marry now. The order decides which reason is told when several hold.
 */
function refusalToMarry(player: Player): number {
  if (!isOpen(player, MarryFn.marry)) return TAG.closed;
  if (isMarried(player)) return WED_TAG.bound;
  return today(player).weddings < settings().MarryTimes ? TAG.done : TAG.noTimes;
}

/**
 * Makes the marriage itself, without counting it or telling the client of it, so that
 * `prepareCouple` can use it too. Vow and suitor go, since the courtship is over.
 */
function bind(player: Player, partner: Person, gear: number): void {
  Object.assign(couple(player), { since: secondsOf(player), isPartnerOnline: true });
  Object.assign(courting(player), { vow: null, suitor: null });
  const { UserId, Nick, WorldName } = partner;
  setAttrs(player, { MarryPartner: UserId, MarryPartnerName: Nick, MarryPartnerWorldName: WorldName, MateName: Nick });
  wearRing(player, gear);
  // The best ring of a former marriage serves again.
  const gearOf = ({ IId, State }: Held) => (State && gearOfRing(IId)?.Level) || 0;
  // Only used rings score above 0 here, and `toSorted` sorts a copy, so the bag keeps its order.
  const [former] = itemsOf(player).toSorted((a, b) => gearOf(b) - gearOf(a));
  // Must follow `wearRing`, because `changeRing` first puts the worn ring into the bag. With a new
  // ring of gear 1 and a used one of gear 3, the new one lands in the bag as used and gear 3 is
  // worn.
  if (former && gearOf(former) > gear) changeRing(player, former);
  // The day on which they may part for nothing is over.
  appoint(player, DAY_SECONDS, () => tellState(player));
}

/**
 * Shows the first couple in the queue without removing it; the couple leaves the queue when the
 * bag is taken.
 */
function tellRedBag(player: Player): void {
  const [waiting] = courting(player).newlyweds;
  if (!waiting) return;
  const [one, other] = waiting;
  const names = { World1: one.WorldName, Name1: one.Nick, World2: other.WorldName, Name2: other.Nick };
  player.send(ProtoId.S2CWeddingMsg_ID, { ...names, RedBag: RED_BAG });
}

/**
 * The common end of both ways to marry. `bind` has to come first, since `tellAll` and
 * `partnerKeepsPace` read the marriage it makes. The red bag shown at the end may be that of an
 * earlier couple still in the queue.
 */
function wed(player: Player, partner: Person, ringItem: number): void {
  bind(player, partner, gearOfRing(ringItem)?.Level ?? 1);
  today(player).weddings++;
  courting(player).newlyweds.push([attrs(player), partner]);
  courting(player).partnerComesLate = true;
  tellAll(player);
  partnerKeepsPace(player);
  player.send(ProtoId.S2CPropose_ID, { Answer: WedAnswer.yes, Nick: partner.Nick });
  tellRedBag(player);
}

/**
 * Without a vow the suitor offers the first gift of the settings.
 */
const offerTo = (player: Player) => ({
  BetrothalGift: amountsOf(courting(player).vow?.BetrothalAmount ?? gifts()[0]),
  Ring: { IId: WED_ITEM.ring + 1, N: 1 },
  Item1: { IId: WED_ITEM.ring, N: 1 },
});

/**
 * Does nothing without a suitor, so a login may call it freely. This message calls the head frame
 * `HeadBox`, hence the renaming.
 */
function tellProposal(player: Player): void {
  const { suitor } = courting(player);
  if (!suitor) return;
  const { HeadFrame, ...face } = faceOf(suitor);
  player.send(ProtoId.S2CProposeNotify_ID, { ...face, HeadBox: HeadFrame, Sid: suitor.ShowAreaId, ...offerTo(player) });
}

/**
 * Goes round the seekers of the other sex: with 3 of them, the counts 0, 1, 2, 3 pick 0, 1, 2, 0.
 * The counter also tells `onVisit` that courting has begun.
 */
function nextSuitor(player: Player): Person {
  const others = SEEKERS.filter(({ Sex }) => Sex !== attrs(player).Sex);
  return others[courting(player).suitors++ % others.length];
}

function postVow(player: Player, { VowsId, Vows, BetrothalAmount }: C2SPostWeddingTie): number {
  const { VowsMin, VowsMax, VowsVip } = settings();
  // A preset needs a positive id and a text that equals one of the table's vows; the row's own id
  // is not compared.
  const isPreset = VowsId > 0 && tables.Cfg_WeddingVows_Data.some((row) => row.Vows === Vows);
  // An own text needs the VIP level, and both length limits are included.
  const mayWrite = attrs(player).VipLevel >= VowsVip && Vows.length >= VowsMin && Vows.length <= VowsMax;
  const isSound = (isPreset || mayWrite) && gifts().includes(BetrothalAmount);
  const refusal = refusalToMarry(player) || (isSound ? TAG.done : WED_TAG.badVow);
  if (refusal) return refusal;
  const own = courting(player);
  own.vow = { Vows, BetrothalAmount };
  // A vow posted twice starts two timers. The second finds a suitor and stops, and a wedding in
  // the meantime has cleared the vow, which stops it too.
  appoint(player, SUITOR_SECONDS, () => {
    if (!own.vow || own.suitor) return;
    own.suitor = nextSuitor(player);
    tellProposal(player);
  });
  return TAG.done;
}

/** Ring and gifts are taken at once, and come back with a no. */
function propose(player: Player, { UserId, RingId, GiftIds }: C2SPropose): number {
  const own = courting(player);
  // The wall includes the player's own vow, so the player's id is ruled out before the search.
  const seeker = UserId === attrs(player).UserId ? undefined : wallOf(player).find((each) => each.UserId === UserId);
  const rings = findItems(player, [RingId, ...GiftIds]);
  const ring = rings?.find(({ Id }) => Id === RingId);
  // While an answer is due, a second proposal would take payment for another one.
  const refusal = refusalToMarry(player) || (own.isWaiting ? WED_TAG.waiting : TAG.done);
  if (refusal || !seeker) return refusal || WED_TAG.gone;
  // The ring and each gift must be a wedding ring that was not worn before.
  if (!ring || !rings?.every(({ IId, State }) => gearOfRing(IId) && !State) || GiftIds.length > MOST_GIFTS)
    return TAG.fewItems;
  // The last step that can refuse. The rings go only after it, so a failed payment costs none of
  // them.
  const unpaid = pay(player, seeker.BetrothalAmount);
  if (unpaid) return unpaid;
  // Noted as plain amounts, because a refusal grants new rings in place of the removed ones.
  const given = rings.map(({ IId }) => ({ IId, N: 1 }));
  removeItems(player, rings);
  own.isWaiting = true;
  appoint(player, PARTNER_SECONDS, () => {
    own.isWaiting = false;
    // Id 1005 leaves no remainder by 5 and says no; 1006 says yes. A player who accepted a suitor
    // in the meantime also gets everything back, since a second wedding would overwrite the first.
    if (UserId % COY_EVERY && !isMarried(player)) return wed(player, person(UserId), ring.IId);
    grant(player, [seeker.BetrothalAmount, given]);
    player.send(ProtoId.S2CPropose_ID, { Answer: WedAnswer.no, Nick: seeker.Nick });
  });
  return TAG.done;
}

/** Who may not marry today keeps the proposal. */
function answerSuitor(player: Player, userId: number, answer: WedAnswer): number {
  const { suitor } = courting(player);
  // Also catches an answer that arrives when there is no suitor, or a different one.
  if (suitor?.UserId !== userId) return WED_TAG.gone;
  const refusal = answer === WedAnswer.yes ? refusalToMarry(player) : TAG.done;
  if (refusal) return refusal;
  courting(player).suitor = null;
  if (answer !== WedAnswer.yes) return TAG.done;
  // Must be read before `wed`, which clears the vow: afterwards the offer would fall back to the
  // first gift. The ring is not granted, because `wed` puts it on directly.
  const { BetrothalGift, Item1, Ring } = offerTo(player);
  grant(player, [BetrothalGift, Item1]);
  player.send(ProtoId.S2CProposeGift_ID, { Nick: suitor.Nick });
  wed(player, suitor, Ring.IId);
  return TAG.done;
}

/**
 * Zero when the player may part, with the price already paid. Free within the first day and after
 * `ReliveMax` days, paid for above `ReliveMin`, refused from day 1 up to and including
 * `ReliveMin`.
 */
function payToPart(player: Player): number {
  const { ReliveMin, ReliveMax, RelivePay } = settings();
  if (!isMarried(player)) return WED_TAG.single;
  if (isFreeToPart(player) || daysMarried(player) > ReliveMax) return TAG.done;
  return daysMarried(player) > ReliveMin ? pay(player, RelivePay) : WED_TAG.unmet;
}

/**
 * The ring comes off first, while its gear is still known; `wearRing` with 0 then clears it.
 * House, best stage, received rewards and the player's own token grades stay, and only the
 * partner's grades fall to 0.
 */
function part(player: Player): void {
  const own = couple(player);
  takeRingOff(player);
  own.since = 0;
  own.intimacy.Level = 0;
  own.intimacy.Exp = 0;
  for (const token of own.tokens) token.PartnerGear = 0;
  setAttrs(player, { MarryPartner: 0, MarryPartnerName: '', MarryPartnerWorldName: '', MateName: '' });
  wearRing(player, 0);
  tellAll(player);
}

/**
 * Sets up a marriage of the given age for a visit. Moving `since` back by 8 days makes
 * `daysMarried` give 8. With 0 days the couple stays as `bind` leaves it; older ones get some
 * progress.
 */
function prepareCouple(player: Player, days: number): void {
  const own = couple(player);
  bind(player, nextSuitor(player), 2);
  own.since -= days * DAY_SECONDS;
  if (!days) return;
  own.ring = { ...newRing(2, 12, 0, 2), Exp: 60 };
  own.room = { Gear: 2, Level: 8 };
  own.bestStage = 6;
  own.intimacy.Level = 6;
  own.intimacy.Exp = 80;
  own.intimacy.Received = [2];
  Object.assign(own.tokens[0], { Gear: 2, Level: 5, Exp: 40, BuffLevel: 1, PartnerGear: 2 });
  own.tokens[0].Skills[0].L = 1;
}

const visit = (title: string, query: object) => ({ title: `Marriage: ${title}`, query: { veteran: 1, ...query } });

/** The bond: the wall of seekers, proposals either way, the red bag, and parting. */
export default feature({
  client: 's/m/marry',
  visits: [
    visit('single', { marry: 'single' }),
    visit('proposed to', { marry: 'proposed' }),
    visit("the red bag of another's wedding", { marry: 'guest' }),
    visit('just married, free to part', { marry: 'fresh' }),
    visit('between the day limits', { marry: 'bound' }),
    visit('past the day limits', { marry: 'old' }),
    visit('the partner comes online', { marry: 'bound', partner: 'comes' }),
  ],
  onVeteran(player) {
    const { flower, ringStone, ringBook, timber, plan, thread, tokenBook, ring, token } = WED_ITEM;
    grant(player, `${flower}:60|${ringStone}:200|${ringBook}:20|${timber}:120|${plan}:4|${thread}:80|${tokenBook}:12`);
    grant(player, `${ring}:3|${ring + 1}:1|${token}:3|${token + 1}:2`);
  },
  onVisit(player, { marry, partner }) {
    // A marriage or a drawn suitor means that play has begun, and a visit must not overwrite it.
    if (!marry || isMarried(player) || courting(player).suitors) return;
    // Takes own keys only, so that a name such as `toString` in the query finds no inherited
    // member.
    const days = Object.hasOwn(DAYS, marry) ? DAYS[marry] : undefined;
    // Compared with undefined because `fresh` is 0 days and would fail a plain test.
    if (days !== undefined) player.quietly(() => prepareCouple(player, days));
    if (marry === 'proposed') courting(player).suitor = nextSuitor(player);
    if (marry === 'guest') courting(player).newlyweds.push([CAST[0], CAST[2]]);
    courting(player).partnerComesLate = partner === 'comes';
  },
  onLogin(player) {
    // The partner starts offline here, before `tellAll` reports it; `onEnter` then brings the
    // partner online.
    const isLate = isMarried(player) && courting(player).partnerComesLate;
    if (isLate) couple(player).isPartnerOnline = false;
    if (isMarried(player)) tellAll(player);
    else if (today(player).weddings) tellState(player);
    tellProposal(player);
  },
  onEnter(player) {
    // `after` takes milliseconds, unlike `appoint` and `partnerSoon`, which are given seconds.
    if (courting(player).newlyweds.length) player.after(SUITOR_SECONDS * 1000, () => tellRedBag(player));
    if (!isMarried(player) || couple(player).isPartnerOnline) return;
    const comeOnline = () => {
      // Entering again before the time is up starts another timer; the first to fire sets the flag
      // and the others stop here.
      if (couple(player).isPartnerOnline) return;
      couple(player).isPartnerOnline = true;
      const { UserId: _, ...face } = faceOf(partnerOf(player));
      player.send(ProtoId.S2CPartnerOnline_ID, { Online: 1, ...face });
    };
    partnerSoon(player, comeOnline, COMES_ONLINE_SECONDS);
  },
  onNewDay: (player) => void (isOpen(player, MarryFn.marry) && tellState(player)),
  answers: {
    // A search looks in `World.Nick` and returns every match at once, while plain browsing cuts
    // pages that count from 0: page 1 holds entries 10 to 19. `Total` counts what was found before
    // the cut.
    C2SWeddingSeeking(player, { Page, Name }, respond) {
      const found = wallOf(player).filter(({ World, Nick }) => `${World}.${Nick}`.includes(Name));
      const WeddingSeekers = Name ? found : found.slice(Page * PAGE_SIZE, (Page + 1) * PAGE_SIZE);
      respond({ Total: found.length, WeddingSeekers, Page, Name });
    },
    C2SPostWeddingTie: (player, vow, respond) => respond({ Tag: postVow(player, vow) }),
    C2SPropose: (player, request, respond) => respond({ Tag: propose(player, request) }),
    C2SProposeAck: (player, { UserId, Answer }, respond) => respond({ Tag: answerSuitor(player, UserId, Answer) }),
    // Takes the first couple off the queue, then tells of the next one, so bags show up one after
    // another.
    C2SGetWeddingRedBag(player, _, respond) {
      const taken = courting(player).newlyweds.shift();
      if (taken) grant(player, RED_BAG);
      respond({ Tag: taken ? TAG.done : TAG.taken });
      tellRedBag(player);
    },
    // `payToPart` has taken the price by the time it returns zero, so `part` must follow at once.
    // A refusal sends the state again.
    C2SDivorce(player, _, respond) {
      const Tag = payToPart(player);
      if (Tag) tellState(player);
      else part(player);
      respond({ Tag });
    },
    C2STargetWeddingRing: (player, { UserId }, respond) => respond({ UserId, ...ringWornBy(player, UserId) }),
  },
});
