/** The rules by which a cell is taken: border, cost, protection, the altars that a position allows, and the fight. */
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { isAltar, isBoss, isGrass } from '#s/m/newAct/shenYu/gridTypes';
import { DOMAIN_ITEM, DOMAIN_TAG } from '#s/m/newAct/shenYu/ids';
import { cellOf } from '#s/m/newAct/shenYu/main/domainMap';
import { GridType } from '#s/m/newAct/shenYu/main/mapTiles';
import { GuideTag } from '#s/m/newAct/shenYu/SYConfig';
import { Outcome } from '#s/m/result/kinds';
import { holdSpoils, reportPrize } from '#sandbox/features/prize';
import {
  type Amount,
  amountsOf,
  attrs,
  between,
  grant,
  isFighting,
  luck,
  type Player,
  person,
  secondsOf,
  startFight,
  TAG,
  teamOf,
} from '#sandbox/services';
import { ProtoId } from '#types/proto';
import { attackBeast, refusesBeast } from './beast';
import { countDeed, Deed } from './deeds';
import { guardFor } from './guards';
import { type Altar, altarAt, borders, campAt, landOf, ownAltars, sectionOf, takeCell, typeAt } from './land';
import { addPoints, costNow, member, ownCamp, positionOf } from './member';
import { prizeOf } from './rewards';
import { isFought } from './season';

type Fought = NonNullable<ReturnType<typeof startFight>>;

/** In seconds. */
const HEALS_AFTER = 300;

export function refusal(player: Player, block: number): number {
  const land = landOf(player);
  const { x, y } = cellOf(block);
  const type = typeAt(land, block);
  if (!isFought(player)) return DOMAIN_TAG.closed;
  if (!type || !land.map.isOpen(x, y) || land.closed.has(block)) return TAG.failed;
  if (isFighting(player)) return TAG.failed;
  if (isBoss(type)) return refusesBeast(player, type) || costRefusal(player, type);
  if (!isGrass(type) && !isAltar(type)) return TAG.failed;
  if (campAt(land, block) === ownCamp(player)) return DOMAIN_TAG.ownLand;
  if (!borders(land, block, ownCamp(player))) return DOMAIN_TAG.notBordering;
  const now = secondsOf(player);
  if ((land.shields.get(block) ?? 0) > now) return DOMAIN_TAG.protected;
  if (isAltar(type)) {
    if (altarAt(land, block).healsAt > now) return DOMAIN_TAG.protected;
    if (ownAltars(player).length >= positionOf(player).AltarNum) return DOMAIN_TAG.altarLimit;
  }
  return costRefusal(player, type);
}

function costRefusal(player: Player, type: number): number {
  const { isFeasible } = costNow(player, sectionOf(type)?.AttackUse ?? 0, isGrass(type));
  return isFeasible ? TAG.done : DOMAIN_TAG.fewPoints;
}

function spend(player: Player, type: number): void {
  const { cost } = costNow(player, sectionOf(type)?.AttackUse ?? 0, isGrass(type));
  if (cost) addPoints(player, -cost);
}

/** Merit for the deed, and what the table offers beside it. */
function winnings(player: Player, type: number): Amount[] {
  const row = sectionOf(type);
  const extra = isAltar(type) ? amountsOf(row?.ShowPrize) : [];
  const random = luck(player, 'domain prizes');
  return [{ IId: DOMAIN_ITEM.merit, N: row?.Military ?? 0 }, ...extra.filter(() => between(random, 0, 2) > 0)].filter(
    ({ N }) => N > 0,
  );
}

function win(player: Player, block: number): void {
  const land = landOf(player);
  takeCell(player, block, ownCamp(player), attrs(player).UserId);
  land.at = block;
  countDeed(player, isAltar(typeAt(land, block)) ? Deed.altar : Deed.land);
}

const tell = (player: Player, Tag: number, Block: number, hasWon = false) =>
  player.send(ProtoId.J2CSZOccupyBlock_ID, { Tag, Block, Win: Number(hasWon) });

/** On a first visit's small map nothing is the server's: its one fight is only played. */
function playLesson(player: Player, block: number): void {
  const kind = BATTLE_TYPE.SY_PVE;
  const outcome = startFight(player, {
    kind,
    enemies: [guardFor(player, GridType.Altar_1)],
    onEnd: () => tell(player, TAG.done, block),
  });
  if (outcome) tellFight(player, kind, outcome, []);
}

/** The outcome, with a prize that the client claims when it has shown it. Of a vein's fight it makes the report itself. */
export function tellFight(player: Player, kind: BATTLE_TYPE, outcome: Fought, prize: Amount[]): void {
  const { won, report } = outcome;
  const { Idx } = report;
  const MyDamage = Math.round(outcome.damage);
  player.send(ProtoId.J2CSZFight_ID, { Report: { T: kind, Win: Number(won), Idx }, Prize: prizeOf(prize), MyDamage });
  if (kind === BATTLE_TYPE.SY_LM_Nomrall || (kind === BATTLE_TYPE.SY_LM_Elite && !prize.length))
    holdSpoils(player, prize);
  else reportPrize(player, { FBType: kind, Type: won ? Outcome.win : Outcome.loss, Idx, Data: [MyDamage] }, prize);
}

export function occupy(player: Player, block: number): void {
  if (!member(player).guides.includes(GuideTag.SY)) {
    playLesson(player, block);
    return;
  }
  const Tag = refusal(player, block);
  if (Tag) {
    tell(player, Tag, block);
    return;
  }
  const type = typeAt(landOf(player), block);
  spend(player, type);
  if (isGrass(type)) {
    win(player, block);
    grant(player, winnings(player, type));
    tell(player, TAG.done, block, true);
  } else if (isBoss(type)) attackBeast(player, () => tell(player, TAG.done, block));
  else attackAltar(player, block);
}

/** Until the guard is whole again, nobody may try. */
function wound(player: Player, altar: Altar, share: number): void {
  altar.wound = Math.min(0.99, share);
  altar.healsAt = secondsOf(player) + HEALS_AFTER;
}

function attackAltar(player: Player, block: number): void {
  const type = typeAt(landOf(player), block);
  const altar = altarAt(landOf(player), block);
  const enemies = altar.holder ? teamOf(person(altar.holder)) : [guardFor(player, type)];
  const kind = altar.holder ? BATTLE_TYPE.SY_PVP : BATTLE_TYPE.SY_PVE;
  const outcome = startFight(player, {
    kind,
    enemies,
    onEnd({ won, damage }) {
      if (won) win(player, block);
      else if (!altar.holder) wound(player, altar, damage / enemies[0].hp);
      tell(player, TAG.done, block, won);
    },
  });
  if (outcome) tellFight(player, kind, outcome, outcome.won ? winnings(player, type) : []);
}
