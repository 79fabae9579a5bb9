/** The dragon: its advent, cultivation, stars, souls and preview fight. */
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { getB, getR } from '#m/uts/packedNumbers';
import { DRAGON_COUNTDOWN } from '#s/m/activy/kinds';
import { DragonFn, FeedMode, NODES, SLOTS, SOUL_BAG_SIZE } from '#s/m/dragon/ids';
import { admitsTo, currentStep, type DragonRecord, isGradeFull, starCost } from '#s/m/dragon/rules';
import type { ActivityEntry } from '#sandbox/activity/activity';
import { decideFight } from '#sandbox/features/fight';
import { isDragon } from '#sandbox/fight/Bout';
import {
  activity,
  attrs,
  CAST,
  countOf,
  feature,
  grant,
  isInGame,
  isOpen,
  ownTeam,
  type Player,
  pay,
  rowsOf,
  secondsOf,
  setAttrs,
  TAG,
  tables,
  teamOf,
} from '#sandbox/services';
import { DRAGON_ITEM, DRAGON_TAG, soulId } from '#table/dragon';
import { type MessageId, ProtoId } from '#types/proto';
import { dataOf, dragon, dragonShare, fighterOf, hasDragon, soulsOf } from './dragons';
import { addExperience, decompose, inlay, merge, settleSouls } from './souls';

const HATCHING_SECONDS = 90;
const COINS_FOR_A_SPARE_EGG = 10;
const PREVIEW_ROUNDS = 5;

const tell = (player: Player) => player.send(ProtoId.S2CSLGetData_ID, { Data: dataOf(player) });

/** The reply to a change, and the new record. */
function answer(player: Player, reply: MessageId<{ Tag: number }>, change: () => number): void {
  // The change runs first and its Tag is sent before the record. Zero means success; any other Tag
  // goes out alone, as there is nothing new to show.
  const Tag = change();
  player.send(reply, { Tag });
  if (!Tag) tell(player);
}

/** A change to a dragon that is there. */
function changing(player: Player, reply: MessageId<{ Tag: number }>, change: () => number): void {
  // The check sits inside the callback, so without a dragon the change never runs and nothing is
  // paid.
  answer(player, reply, () => (hasDragon(player) ? change() : TAG.closed));
}

function summon(player: Player): void {
  setAttrs(player, { SL_Open: 1, SL_Grade: dragon(player).record.Grade });
}

function descend(player: Player): number {
  const { SL_Times } = attrs(player);
  if (hasDragon(player) || !isOpen(player, DragonFn.dragon)) return TAG.closed;
  // SL_Times is the second at which the dragon is due; zero means that no countdown has begun.
  if (!SL_Times || secondsOf(player) < SL_Times) return DRAGON_TAG.notDue;
  summon(player);
  return TAG.done;
}

/**
 * Without a further step the price is infinite, so no amount of experience can buy a level.
 */
const priceOf = (record: DragonRecord) => currentStep(tables, record)?.exp ?? Number.POSITIVE_INFINITY;

/** What is left over at the top of a grade waits for the next. */
function absorb(player: Player, exp: number): void {
  const { record } = dragon(player);
  record.LevExp += exp;
  // One portion can give several levels. With prices of 100 and 120, 250 experience gives two
  // levels and leaves 30. The price depends on the record, so it is subtracted before Lev goes up.
  while (record.Lev < (tables.Cfg_SL_Data[record.Grade]?.MaxLev ?? 0) && record.LevExp >= priceOf(record)) {
    record.LevExp -= priceOf(record);
    record.Lev++;
  }
}

function feed(player: Player, IId: number, mode: FeedMode): number {
  const { record } = dragon(player);
  const food = tables.Cfg_SL_LevItem_Data[IId];
  if (!food) return TAG.failed;
  if (isGradeFull(tables, record)) return TAG.atTop;
  // One-key feeding may use everything the player owns of this food, other modes a single item.
  // With none owned the loop below does not run and the answer is fewItems.
  const most = Math.min(countOf(player, IId), mode === FeedMode.oneKey ? Number.POSITIVE_INFINITY : 1);
  const level = record.Lev;
  let N = 0;
  // Feeding stops as soon as the grade is full, so N is the number really eaten. It never exceeds
  // the owned count, and the payment afterwards takes exactly that many.
  for (; N < most && !isGradeFull(tables, record); N++) absorb(player, food.Exp);
  if (!N) return TAG.fewItems;
  const tag = pay(player, { IId, N });
  // The other kinds, as far as the promised level needs them.
  for (const { Id, Exp } of mode === FeedMode.oneKey ? rowsOf(tables.Cfg_SL_LevItem_Data) : [])
    while (record.Lev === level && !isGradeFull(tables, record) && !pay(player, { IId: Id, N: 1 })) absorb(player, Exp);
  return tag;
}

function advance(player: Player): number {
  const { record } = dragon(player);
  const next = tables.Cfg_SL_Data[record.Grade + 1];
  const { Level } = attrs(player);
  if (!next) return TAG.atTop;
  if (!isGradeFull(tables, record)) return TAG.failed;
  // The rebirth requirement is tested first, so a player below it loses no items.
  const tag = admitsTo(next, getR(Level), getB(Level)) ? pay(player, next.RankCostItem) : DRAGON_TAG.lowRebirth;
  if (tag) return tag;
  // The last step is charged at the old grade's price, so this must precede the change of Grade.
  // If that price is infinite, the maximum keeps the experience at 0.
  record.LevExp = Math.max(0, record.LevExp - priceOf(record));
  record.Grade = next.Grade;
  record.Lev = 0;
  setAttrs(player, { SL_Grade: next.Grade });
  // Adds nothing, but spends the experience left over on the first levels of the new grade.
  absorb(player, 0);
  return TAG.done;
}

function light(player: Player, isStar: boolean): number {
  const { record } = dragon(player);
  const cost = starCost(tables, record);
  if (!cost) return TAG.atTop;
  // A star can be lit only when all nodes are, and a node only while some are missing. A request
  // of the wrong kind fails without payment.
  const tag = isStar === (record.Node === NODES) ? pay(player, cost) : TAG.failed;
  // A new star begins with no nodes lit; a new node leaves the star as it is.
  if (!tag) Object.assign(record, isStar ? { Star: record.Star + 1, Node: 0 } : { Node: record.Node + 1 });
  return tag;
}

/** The role and its dragon against their equals. The own dragon shows a soul's skill even before it has a soul. */
function preview(player: Player): string {
  const [role, ...companions] = ownTeam(player);
  const own = companions.find(isDragon);
  // Without a dragon in the team there is no fight to show, and the client gets an empty string.
  if (!own?.skills) return '';
  // Health is derived from the role's own attack, so the fight scales with the player: an attack
  // of 1000 gives the hero 16000 and the stranger 9000.
  const hero = { ...role, hp: role.atk * 16 };
  const shown = { id: tables.Cfg_SL_Soul_Data[soulId(1, 2)]?.SkillId ?? 0, chance: 1 };
  const stranger = { ...teamOf(CAST[0])[0], atk: role.atk, def: role.def, hp: role.atk * 9 };
  // The enemy dragon is a copy of the player's own with another look. It keeps only the skills
  // that have no chance set, so the soul skill added for the ally is missing on its side.
  const { report } = decideFight(player, {
    kind: BATTLE_TYPE.SL_FIGHT_PREVIEW,
    allies: [hero, { ...own, skills: [shown, ...own.skills] }],
    enemies: [stranger, { ...own, look: 50002, skills: own.skills.filter(({ chance }) => chance === undefined) }],
    mostRounds: PREVIEW_ROUNDS,
  });
  return JSON.stringify(structuredClone(report));
}

function bringUp(player: Player): void {
  Object.assign(dragon(player).record, { Grade: 2, Lev: 8, LevExp: 260, Star: 2, Node: 6 });
  summon(player);
  // Grants one soul for each of the kinds 1, 2 and 3, with tiers 2, 1 and 1. The first item of
  // each grant is kept, since its Id is needed for the inlay below.
  const souls = [2, 1, 1].map((tier, at) => grant(player, { IId: soulId(at + 1, tier), N: 1 })[0]);
  settleSouls(player);
  for (const [at, soul] of souls.entries()) addExperience(player, soul, [3100, 900, 260][at]);
  settleSouls(player);
  for (const [at, { Id }] of souls.entries()) inlay(player, at + 1, Id);
}

const STATES: Record<string, (player: Player) => void> = {
  coming: (player) => setAttrs(player, { SL_Times: secondsOf(player) + 3600 }),
  ready: (player) => setAttrs(player, { SL_Times: secondsOf(player) }),
  summoned: summon,
  grown: bringUp,
  gradeFull(player) {
    const { record } = dragon(player);
    record.Lev = tables.Cfg_SL_Data[1]?.MaxLev ?? 0;
    // Lev is set first, because priceOf reads it from the record. The experience then equals the
    // price of the step at that level.
    record.LevExp = priceOf(record);
    summon(player);
  },
  top(player) {
    Object.assign(dragon(player).record, { Grade: 3, Lev: 30, Star: 12 });
    summon(player);
  },
  fullBag(player) {
    summon(player);
    // Souls already held are subtracted, so the bag ends up exactly full: with 3 held,
    // SOUL_BAG_SIZE - 3 are added.
    grant(player, { IId: soulId(2, 0), N: SOUL_BAG_SIZE - soulsOf(player).length });
  },
};

/** Its entrance counts down to the moment when the dragon can come. */
function advent(): ActivityEntry {
  const entry = activity({
    ActId: DRAGON_COUNTDOWN,
    Type: DRAGON_COUNTDOWN,
    Name: '神龙降临',
    area: 2,
    functionId: DragonFn.dragon,
    // The entry shows only between the start of the countdown and the dragon's arrival. It remains
    // after the time has run out, until the dragon is summoned.
    when: (player) => attrs(player).SL_Times > 0 && !hasDragon(player),
  });
  const recordFor = (player: Player) => {
    // The end differs from player to player, so the shared entry's EndTime is replaced by the
    // player's own. A missing record is passed on as it is.
    const record = entry.recordFor(player);
    return record && { ...record, EndTime: attrs(player).SL_Times };
  };
  return { ...entry, recordFor };
}

export default feature({
  client: 's/m/dragon',
  strength: dragonShare,
  takes(player, { IId, N }) {
    if (IId !== DRAGON_ITEM.omen) return false;
    // Only the first omen starts a countdown. It is settled here, before SL_Times changes, because
    // the coins below depend on it too.
    const hatches = !hasDragon(player) && !attrs(player).SL_Times;
    if (hatches) setAttrs(player, { SL_Times: secondsOf(player) + HATCHING_SECONDS });
    // Each omen that does not hatch becomes 10 coins: three at once give 20 if one of them
    // hatches, otherwise 30.
    grant(player, { IId: DRAGON_ITEM.coin, N: (N - Number(hatches)) * COINS_FOR_A_SPARE_EGG });
    return true;
  },
  activities: [advent()],
  onVeteran(player) {
    const { egg, pill, scale, starDust, starCore, coin, essence, expSoul } = DRAGON_ITEM;
    grant(player, `${egg}:1|${pill}:99|${pill + 1}:60|${pill + 2}:40|${scale}:30|${starDust}:500|${starCore}:10`);
    grant(player, `${coin}:12|${essence}:500|${expSoul}:30|${expSoul + 1}:40|${expSoul + 2}:20`);
    // For every slot's kind there are two souls of tier 0 and one of tier 1.
    for (const kind of SLOTS) grant(player, `${soulId(kind, 0)}:2|${soulId(kind, 1)}:1`);
    grant(player, `${soulId(1, 2)}:1`);
  },
  visits: Object.keys(STATES).map((state) => ({ title: `Dragon: ${state}`, query: { veteran: 1, dragon: state } })),
  onVisit(player, { dragon: state }) {
    // A state is set up only for a player with neither dragon nor countdown, so a repeated visit
    // does not overwrite later progress.
    const isUntouched = !hasDragon(player) && !attrs(player).SL_Times;
    // Object.hasOwn admits only the names listed in STATES; an inherited name such as toString
    // would pass a plain lookup.
    if (isUntouched && Object.hasOwn(STATES, state)) player.quietly(() => STATES[state](player));
  },
  afterChange(player) {
    // settleSouls stands first so that it runs after every change, even without a dragon. Only the
    // message depends on the other conditions.
    if (settleSouls(player) && hasDragon(player) && isInGame(player)) tell(player);
  },
  companions: fighterOf,
  answers: {
    C2SSLGetData: tell,
    C2SSLFall: (player) => answer(player, ProtoId.S2CSLFallOK_ID, () => descend(player)),
    C2SSLLevelUp: (player, { ItemId, Type }) =>
      changing(player, ProtoId.S2CSLLevelUp_ID, () => feed(player, ItemId, Type)),
    C2SSLGradeUp: (player) => changing(player, ProtoId.S2CSLGradeUp_ID, () => advance(player)),
    C2SSLLightUp: (player) => changing(player, ProtoId.S2CSLLightUp_ID, () => light(player, false)),
    C2SSLStarUp: (player) => changing(player, ProtoId.S2CSLStarUp_ID, () => light(player, true)),
    C2SSLFightReport: (player, _, respond) => respond({ Value: preview(player) }),
    C2SSLMosaic: (player, { Id, Pos }) => changing(player, ProtoId.S2CSLMosaic_ID, () => inlay(player, Pos, Id)),
    // Souls can be decomposed without a dragon, as this does not go through changing.
    C2SSLSoulResolve: (player, { ItemIds }, respond) => respond({ Tag: decompose(player, ItemIds) }),
    C2SSLSoulHeCheng(player, request, respond) {
      const { ItemId } = request;
      // Looks the soul up anew at each call, because the merge between the two calls may change
      // it. A soul that is not found counts as level 0, so one used up in the merge reports no
      // level gain.
      const level = () => soulsOf(player).find(({ Id }) => Id === ItemId)?.Lev ?? 0;
      const before = level();
      const Tag = merge(player, request);
      respond({ Tag, ItemId, LevelUp: Number(level() > before) });
    },
  },
});
