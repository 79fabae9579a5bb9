import { BATTLE_TYPE, UNIT_TYPE } from '#m/cfg/battleKinds';
import { HOUR } from '#m/uts/timeUnits';
import { DungeonFn } from '#s/m/fuBen/ids';
import { CpState, FULL_LIFE, OfferState } from '#s/m/fuBen/xlsl/ids';
import { Outcome } from '#s/m/result/kinds';
import { type Outcome as Decided, decideFight, type Fight } from '#sandbox/features/fight';
import { hostedChoices } from '#sandbox/features/hosting';
import { formulas } from '#sandbox/features/pet/pets';
import { creditPrizes } from '#sandbox/features/prize';
import {
  amountsOf,
  attrs,
  CAST,
  dayOf,
  drawApart,
  feature,
  grant,
  grantOrMail,
  isBagFull,
  isFighting,
  isOpen,
  luck,
  type Player,
  pay,
  reportPrize,
  rowsOf,
  SERVERS,
  scaled,
  secondsOf,
  setAttrs,
  slice,
  startFight,
  TAG,
  tables,
} from '#sandbox/services';
import { BLESSINGS, FOREST_TAG, RESET_LIMIT } from '#table/forest';
import { ITEM } from '#table/items';
import { range } from '#table/rows';
import { ProtoId } from '#types/proto';
import { bestTeamOf, healAll, keepTeam, lineUpOf, membersOf, placeUnit } from './forestTeam';
import { buyAttempt, termsOf } from './shared';

const CHECKPOINTS = 15;
const OFFERED = 3;
const GUARDS = 3;
/** The share that one guard has of what the player's best team comes to. */
const GUARD_SHARE = { first: 0.057, perCheckpoint: 0.0038 };
const LEAST_TEAM = 3000;
const RESETS_ON = 1;
const BEIJING = 8 * HOUR;

const settings = tables.Cfg_JungleHuntCfg;
const prizeAt = (CpId: number) => `3:${2000 * CpId}|2010001:${Math.ceil(CpId / 3)}`;
const guardsAt = (CpId: number) => {
  const species = rowsOf(tables.Cfg_Pet2_D);
  return range(GUARDS).map((Pos) => ({ Pos, ...species[(CpId + 2 * Pos) % species.length] }));
};

const newChain = () =>
  range(CHECKPOINTS).map((CpId) => ({
    CpId,
    CpState: CpId === 1 ? CpState.current : CpState.ahead,
    BuffIds: [] as number[],
    PickedBuffId: 0,
    BoxItems: CpId % 3 ? '' : `2:${5 * CpId}|2010002:${CpId / 3}|7:${20 * CpId}`,
    BoxState: OfferState.notYet,
    ElvesGoodsId: CpId % 6 === 2 ? (CpId + 4) / 6 : 0,
    ElvesState: OfferState.notYet,
    AnimId: Number(formulas.figureOf(guardsAt(CpId)[0].PetId, 0)),
  }));

type Checkpoint = ReturnType<typeof newChain>[number];

const hunt = slice(() => ({ chain: newChain(), resets: { used: 0, bought: 0 } }));

const pointOf = (player: Player, id: number) => hunt(player).chain.find(({ CpId }) => CpId === id);
const currentOf = (player: Player) => hunt(player).chain.find((point) => point.CpState === CpState.current);
const blessingsOf = (player: Player) => hunt(player).chain.flatMap(({ PickedBuffId }) => PickedBuffId || []);
const drawBlessings = (player: Player) => drawApart(luck(player, 'forest'), BLESSINGS, OFFERED).map(({ id }) => id);
function guardOf(player: Player, CpId: number) {
  const share = GUARD_SHARE.first + GUARD_SHARE.perCheckpoint * CpId;
  const { Fv, ...strength } = bestTeamOf(player);
  const value = Math.max(LEAST_TEAM, Fv);
  return { ...scaled(strength, (share * value) / Math.max(1, Fv)), Fv: Math.round(share * value) };
}

function refusalOf(player: Player): number {
  const [from, until] = settings.JungleResetTime.split(':').map(Number);
  const hour = ((secondsOf(player) + BEIJING) / HOUR) % 24;
  if (!isOpen(player, DungeonFn.forest)) return TAG.closed;
  return hour >= from && hour < until ? FOREST_TAG.resting : TAG.done;
}

function tell(player: Player): void {
  player.send(ProtoId.S2CJungleData_ID, { Items: hunt(player).chain, UseBuffIds: blessingsOf(player) });
}

const tellTeam = (player: Player) => player.send(ProtoId.S2CJungleTeam_ID, { Items: lineUpOf(player) });

function countResets(player: Player): void {
  const { resets } = hunt(player);
  const left = termsOf(player, RESET_LIMIT, resets).buysLeft;
  const { JungleHunt_LeftResetTimes, JungleHunt_AlreadyResetTimes } = attrs(player);
  if (JungleHunt_LeftResetTimes === left && JungleHunt_AlreadyResetTimes === resets.bought) return;
  setAttrs(player, { JungleHunt_LeftResetTimes: left, JungleHunt_AlreadyResetTimes: resets.bought });
}

/** Runs a step while the forest is open, and tells what it has changed. */
function act(player: Player, step: () => number): number {
  const tag = refusalOf(player) || step();
  if (tag) return tag;
  tell(player);
  tellTeam(player);
  return tag;
}

/** Boxes that were never opened are not lost. */
function startAnew(player: Player): void {
  const unopened = hunt(player).chain.filter(({ BoxState }) => BoxState === OfferState.open);
  if (unopened.length)
    grantOrMail(
      player,
      unopened.map(({ BoxItems }) => BoxItems),
    );
  hunt(player).chain = newChain();
  healAll(player);
}

const isHurt = (player: Player) => membersOf(player).some(({ seat }) => seat.HpPercent < FULL_LIFE);

function buyReset(player: Player): number {
  if (isFighting(player)) return TAG.fighting;
  if (currentOf(player)?.CpId === 1 && !isHurt(player)) return FOREST_TAG.untouched;
  return buyAttempt(player, RESET_LIMIT, hunt(player).resets);
}

/** Hosting resets a cleared forest, but only in a currency that the player has ticked. */
function resetForHosting(player: Player): void {
  const [resets, withIngots, withJade] = hostedChoices(player, DungeonFn.forest);
  if (resets !== RESETS_ON || currentOf(player)) return;
  const { price } = termsOf(player, RESET_LIMIT, hunt(player).resets);
  const mayPay = !price.N || (price.IId === ITEM.jade ? withJade : withIngots);
  if (mayPay && !buyReset(player)) startAnew(player);
}

function pass(player: Player, point: Checkpoint): void {
  const next = pointOf(player, point.CpId + 1);
  point.CpState = CpState.passed;
  if (point.BoxItems) point.BoxState = OfferState.open;
  if (point.ElvesGoodsId) point.ElvesState = OfferState.open;
  if (!next) return;
  point.BuffIds = drawBlessings(player);
  next.CpState = CpState.current;
}

const standingIn = (player: Player) => membersOf(player).filter(({ seat }) => seat.HpPercent > 0);

/** Nothing while no unit of the team stands. `onEnd` keeps the life that is left, and passes a won checkpoint. */
function fightAt(player: Player, point: Checkpoint): Fight | undefined {
  const { chain } = hunt(player);
  const standing = standingIn(player);
  const chosen = blessingsOf(player).flatMap((id) => BLESSINGS.filter((blessing) => blessing.id === id));
  const gain = (attr: number) => 1 + chosen.reduce((sum, one) => sum + (one.attr === attr ? one.percent : 0), 0) / 100;
  // An empty team is nobody's choice: whoever fights beside the role later still goes along.
  if (!standing.length) return undefined;
  keepTeam(player);
  return {
    kind: BATTLE_TYPE.XLSL_FB,
    allies: standing.map(({ fighter }) => ({
      ...fighter,
      hp: fighter.hp * gain(1),
      atk: fighter.atk * gain(2),
      def: fighter.def * gain(3),
    })),
    enemies: guardsAt(point.CpId).map(({ PetId, Name }) => ({
      ...guardOf(player, point.CpId),
      name: Name,
      kind: UNIT_TYPE.Pet,
      look: Number(formulas.figureOf(PetId, 0)),
    })),
    onEnd({ won, hitPoints, units }: Decided) {
      // Another day, or a reset: this hunt is over.
      if (hunt(player).chain !== chain) return;
      for (const [at, { seat }] of standing.entries())
        seat.HpPercent = Math.ceil((FULL_LIFE * hitPoints[at]) / units[at].MH);
      if (won) pass(player, point);
    },
  };
}

function challenge(player: Player, point: Checkpoint | undefined) {
  if (point?.CpState !== CpState.current) return { Tag: currentOf(player) ? TAG.failed : FOREST_TAG.allPassed };
  creditPrizes(player);
  const fight = fightAt(player, point);
  if (!fight) return { Tag: FOREST_TAG.noTeam };
  const onEnd = (outcome: Decided) => {
    const { won, report } = outcome;
    fight.onEnd?.(outcome);
    resetForHosting(player);
    tell(player);
    tellTeam(player);
    const result = { Type: won ? Outcome.win : Outcome.loss, FBType: report.T, Idx: report.Idx };
    reportPrize(player, result, won ? amountsOf(prizeAt(point.CpId)) : []);
  };
  return { CpId: point.CpId, Win: startFight(player, { ...fight, onEnd })?.won };
}

/** Fights on with the first blessing on offer, and stops short of a fight that would be lost. */
function sweep(player: Player, prizes: string[]): number {
  if (attrs(player).VipLevel < settings.JungleSweepVip) return TAG.closed;
  if (!currentOf(player)) return FOREST_TAG.allPassed;
  for (const point of hunt(player).chain.filter((one) => one.CpState !== CpState.passed)) {
    const fight = fightAt(player, point);
    const outcome = fight && decideFight(player, fight);
    if (!outcome?.won) break;
    fight?.onEnd?.(outcome);
    point.PickedBuffId = point.BuffIds[0] ?? 0;
    prizes.push(prizeAt(point.CpId));
  }
  grantOrMail(player, prizes);
  if (prizes.length) return TAG.done;
  return standingIn(player).length ? FOREST_TAG.tooStrong : FOREST_TAG.noTeam;
}

function openBoxes(player: Player, id: number): number {
  const boxes = hunt(player).chain.filter(
    ({ CpId, BoxState }) => BoxState === OfferState.open && [0, CpId].includes(id),
  );
  const items = boxes.map(({ BoxItems }) => BoxItems);
  if (!boxes.length) return TAG.taken;
  if (isBagFull(player, items)) return TAG.bagFull;
  for (const box of boxes) box.BoxState = OfferState.had;
  grant(player, items);
  return TAG.done;
}

function buy(player: Player, point: Checkpoint | undefined, goodsId: number): number {
  const row = tables.Cfg_JungleElves[goodsId];
  if (!row || point?.ElvesGoodsId !== goodsId || point.ElvesState !== OfferState.open) return TAG.failed;
  const tag = pay(player, { IId: row.CostItemId, N: row.CostItemNum2 });
  if (tag) return tag;
  point.ElvesState = OfferState.had;
  grantOrMail(player, tables.Cfg_RewardGroup[row.GroupId]?.[0].ShowItems ?? '');
  return TAG.done;
}

/** The forest trial. `?forest=3` has passed so many checkpoints. */
export default feature({
  client: 's/m/fuBen/xlsl',
  visits: [
    { title: 'Forest: a blessing, an elf and a box wait', query: { veteran: 1, forest: 3 } },
    { title: 'Forest: all passed', query: { veteran: 1, forest: CHECKPOINTS } },
    { title: 'Forest: resting', query: { veteran: 1, now: '2025-06-11T02:00' } },
  ],
  onVisit(player, { forest }) {
    for (const point of hunt(player).chain.slice(0, Number(forest) || 0)) {
      pass(player, point);
      if (point.CpId < Number(forest)) point.PickedBuffId = point.BuffIds[0];
    }
  },
  onLogin: (player) => isOpen(player, DungeonFn.forest) && tell(player),
  onOpened(player, functionId) {
    if (functionId !== DungeonFn.forest || !player.isOnline) return;
    tell(player);
    tellTeam(player);
  },
  afterChange: countResets,
  onNewDay(player) {
    hunt(player).resets = { used: 0, bought: 0 };
    startAnew(player);
    if (isOpen(player, DungeonFn.forest)) tell(player);
  },
  answers: {
    C2SJungleData: tell,
    C2SJungleTeam(player, { CpId }, respond) {
      if (!pointOf(player, CpId)) return tellTeam(player);
      const who = CAST[(dayOf(player) + 7 * CpId) % CAST.length];
      const { Fv } = guardOf(player, CpId);
      const User = {
        ...who,
        ShowHead: who.Show_Head,
        ShowHeadFrame: who.Show_HeadFrame,
        World: SERVERS[0].world,
        Param: who.Level,
        Fv: Fv * GUARDS,
      };
      const Items = guardsAt(CpId).map(({ Pos, PetId }) => ({
        UnitType: UNIT_TYPE.Pet,
        Pos,
        Id: PetId,
        HpPercent: FULL_LIFE,
        Fv,
        Quality: 1 + Math.ceil(CpId / 3),
      }));
      respond({ CpId, User, Items });
    },
    C2SJungleFight(player, { CpId, Hosted }, respond) {
      const Tag = refusalOf(player) || (isFighting(player) ? TAG.fighting : TAG.done);
      if (!Tag) resetForHosting(player);
      respond(Tag ? { Tag } : challenge(player, Hosted ? currentOf(player) : pointOf(player, CpId)));
    },
    C2SJungleCure(player, _, respond) {
      const Tag = act(player, () => {
        // The end of a fight writes the life that is left over whatever was bought meanwhile.
        if (isFighting(player)) return TAG.fighting;
        const tag = isHurt(player) ? pay(player, settings.JungleCureCostItemInfo) : TAG.failed;
        if (!tag) healAll(player);
        return tag;
      });
      respond({ Tag });
    },
    C2SJungleRefreshBuff(player, { CpId }, respond) {
      const point = pointOf(player, CpId);
      const Tag = act(player, () => {
        if (!point?.BuffIds.length || point.PickedBuffId) return TAG.failed;
        const tag = pay(player, settings.JungleRefreshCostItemInfo);
        if (!tag) point.BuffIds = drawBlessings(player);
        return tag;
      });
      respond({ Tag, CpId, BuffIds: point?.BuffIds });
    },
    C2SJunglePickBuff(player, { CpId, BuffId }, respond) {
      const point = pointOf(player, CpId);
      const Tag = act(player, () => {
        if (!point?.BuffIds.includes(BuffId) || point.PickedBuffId) return TAG.failed;
        point.PickedBuffId = BuffId;
        return TAG.done;
      });
      respond({ Tag, CpId, BuffId });
    },
    C2SJungleOpenBox: (player, { CpId }, respond) => respond({ Tag: act(player, () => openBoxes(player, CpId)) }),
    C2SJungleBuy(player, { CpId, ElvesGoodsId }, respond) {
      const Tag = act(player, () => buy(player, pointOf(player, CpId), ElvesGoodsId));
      respond({ Tag, CpId, ElvesGoodsId });
    },
    C2SJungleReset(player, _, respond) {
      const Tag = act(player, () => {
        const tag = buyReset(player);
        if (!tag) startAnew(player);
        return tag;
      });
      respond({ Tag });
    },
    C2SJungleSweep(player, _, respond) {
      const prizes: string[] = [];
      const Tag = act(player, () => sweep(player, prizes));
      respond({ Tag, Items: amountsOf(prizes) });
    },
    C2SJunglePlace: (player, unit, respond) => respond({ Tag: act(player, () => placeUnit(player, unit)) }),
  },
});
