/** The state of a player's marriage, which the features of bond, growth and instance share. */
import {
  appoint,
  attrs,
  daily,
  grant,
  type Held,
  type Player,
  person,
  removeItems,
  rowsOf,
  secondsOf,
  setAttrs,
  slice,
  tables,
  tellItems,
} from '#sandbox/services';
import { WED_TAG } from '#table/marry';
import { ProtoId } from '#types/proto';
import { newRing, ringOf } from './rings';

export const DAY_SECONDS = 86_400;
/** The partner takes so long to answer anything. */
export const PARTNER_SECONDS = 2.5;

type Counts = Partial<Record<number, { My: number; Partner: number }>>;

export const couple = slice(() => ({
  since: 0,
  isPartnerOnline: true,
  ring: newRing(0, 1),
  room: { Gear: 1, Level: 1 },
  intimacy: { Level: 0, Exp: 0, Received: [] as number[] },
  tokens: tables.Cfg_WeddingToken_Data.map(({ Id }) => ({
    Id,
    Gear: 0,
    Level: 0,
    Exp: 0,
    BuffLevel: 0,
    PartnerGear: 0,
    Skills: rowsOf(tables.Cfg_WeddingTokenSkill_Data[Id]).map(([{ SkillId }]) => ({ I: SkillId, L: 0 })),
  })),
  bestStage: 0,
  deeds: {} as Counts,
}));

export const today = daily(() => ({ weddings: 0, runs: 0, deeds: {} as Counts }));

export const isMarried = (player: Player) => couple(player).since > 0;
export const partnerOf = (player: Player) => person(attrs(player).MarryPartner);

/** The couple wears one ring. */
export function ringWornBy(player: Player, userId: number) {
  const { UserId, MarryPartner } = attrs(player);
  return userId === UserId || userId === MarryPartner ? couple(player).ring : ringOf(person(userId));
}

export const daysMarried = (player: Player) => Math.floor((secondsOf(player) - couple(player).since) / DAY_SECONDS);
export const isFreeToPart = (player: Player) => isMarried(player) && daysMarried(player) < 1;

export const gearOfRing = (itemId: number) =>
  rowsOf(tables.Cfg_WeddingRingGear_Data).find(({ ItemId }) => ItemId === itemId);

export function wearRing(player: Player, gear: number): void {
  couple(player).ring.Gear = gear;
  setAttrs(player, { RingGear: gear });
}

/** The ring that was worn comes back into the bag, used. */
export function takeRingOff(player: Player): void {
  const back = grant(player, `${tables.Cfg_WeddingRingGear_Data[couple(player).ring.Gear]?.ItemId}:1`);
  for (const ring of back) ring.State = 1;
  tellItems(player, back);
}

/** A ring from the bag takes the place of the one that is worn. */
export function changeRing(player: Player, held: Held): void {
  takeRingOff(player);
  removeItems(player, [held]);
  wearRing(player, gearOfRing(held.IId)?.Level ?? 0);
}

export function tellState(player: Player): void {
  const { since, isPartnerOnline, bestStage } = couple(player);
  player.send(ProtoId.S2CWeddingState_ID, {
    MarryTime: since,
    IsQH: Number(isFreeToPart(player)),
    PartnerOnline: Number(isMarried(player) && isPartnerOnline),
    MarryTimes: today(player).weddings,
    InsTimes: today(player).runs,
    InsMaxStage: bestStage,
  });
}

export const tellRing = (player: Player) => player.send(ProtoId.S2CWeddingRing_ID, couple(player).ring);
export const tellIntimacy = (player: Player) => player.send(ProtoId.S2CWeddingIntimacy_ID, couple(player).intimacy);
export const tellTokens = (player: Player) =>
  player.send(ProtoId.S2CAllWeddingToken_ID, { Tokens: couple(player).tokens });
export const tellRoom = (player: Player) =>
  player.send(ProtoId.S2CWeddingRoom_ID, isMarried(player) ? couple(player).room : {});

export function tellAll(player: Player): void {
  for (const tell of [tellRing, tellRoom, tellIntimacy, tellTokens, tellState]) tell(player);
}

/** Answers a request that only the married may make. `tell` sends what a success has changed. */
export function asCouple(player: Player, work: () => number, tell?: (player: Player) => void): void {
  const Tag = isMarried(player) ? work() : WED_TAG.single;
  if (!Tag) tell?.(player);
  player.send(ProtoId.S2CWeddingDone_ID, { Tag });
}

/** Runs a little later, if the two are still a couple by then. */
export function partnerSoon(player: Player, act: () => void, seconds = PARTNER_SECONDS): void {
  const { MarryPartner } = attrs(player);
  appoint(player, seconds, () => isMarried(player) && attrs(player).MarryPartner === MarryPartner && act());
}

/** The partner's tokens soon have the grades of the player's own, also those of a new partner. */
export function partnerKeepsPace(player: Player): void {
  partnerSoon(player, () => {
    for (const Token of couple(player).tokens) {
      if (Token.PartnerGear === Token.Gear) continue;
      Token.PartnerGear = Token.Gear;
      player.send(ProtoId.S2CWeddingToken_ID, { Token });
    }
  });
}

/** Counts a deed for the couple's tasks. A partner does as much, and on the same day. */
export function countDeed(player: Player, deed: number, times = 1): void {
  for (const { deeds } of [couple(player), today(player)]) {
    const { My, Partner } = deeds[deed] ?? { My: 0, Partner: 0 };
    deeds[deed] = { My: My + times, Partner: Partner + (isMarried(player) ? times : 0) };
  }
}
