/** Five mountains of seven seats. A seat pays by the clock, until a rival of another sect takes it. */

import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { WHOLE } from '#m/uts/numbers';
import { Outcome } from '#s/m/result/kinds';
import { SectFn } from '#s/m/sect/ids';
import {
  amountsOf,
  appoint,
  CAST,
  feature,
  grantOrMail,
  isFighting,
  isInGame,
  type Player,
  person,
  reportPrize,
  rowsOf,
  secondsOf,
  slice,
  startFight,
  TAG,
  tables,
  teamOf,
} from '#sandbox/services';
import { ownId, whoIs } from '#sandbox/services/people';
import { SECT_TAG } from '#table/sect';
import { ProtoId } from '#types/proto';
import { isMember, ownSect, refusalOf } from './roster';

const SEATS = 7;
/** A rival comes half a period after this many payouts. */
const PAYOUTS = 6;

const setting = (name: string) => Number(tables.Cfg_Config_Sect_Data[name]);

const state = slice(() => ({
  /** User ids, 0 where it is empty. The higher the mountain, the stronger and fuller. */
  mountains: rowsOf(tables.Cfg_Sect_Mountain_Data).map((_, height) =>
    Array.from({ length: SEATS }, (_, seat) =>
      (seat + height) % 3 === 2 || seat + height > 8 ? 0 : CAST[12 * height + seat + 2].UserId,
    ),
  ),
  own: null as { Mountain: number; Pos: number; since: number; paid: number } | null,
  challengeAt: 0,
}));

function seatOf(player: Player, UserId: number) {
  if (!UserId) return {};
  const { WorldName: World, Nick, SectName, SectId, RealmLevel, RoleId, Level, FightValue, Hp } = whoIs(player, UserId);
  return {
    UserId,
    World,
    Nick,
    SWorld: World,
    SectName,
    SectId,
    Realm: RealmLevel,
    RoleId,
    Level,
    Fv: FightValue,
    Hp,
    HpMax: Hp,
  };
}

function tellMountain(player: Player, Mountain: number): void {
  const { mountains } = state(player);
  const Players = mountains[Mountain - 1]?.map((id) => seatOf(player, id));
  const Held = mountains.map((seats) => seats.filter(Boolean).length);
  player.send(ProtoId.S2CSectIMInfo_ID, { Tag: Players ? TAG.done : TAG.failed, Mountain, Players, Held });
}

function tellOwn(player: Player): void {
  if (!isInGame(player)) return;
  const { own, challengeAt } = state(player);
  const isPaying = own && own.paid < PAYOUTS;
  const Timestamp = isPaying ? own.since + (own.paid + 1) * setting('SendRewardTime') : 0;
  player.send(ProtoId.S2CSectIMOwn_ID, { Mountain: own?.Mountain, Pos: own?.Pos, Timestamp, FightTstamp: challengeAt });
}

function leave(player: Player, successor = 0): void {
  const { own, mountains } = state(player);
  if (own) mountains[own.Mountain - 1][own.Pos - 1] = successor;
  state(player).own = null;
}

/** Whoever changes his seat loses nothing of the running period. */
function periodBegan(player: Player): number {
  const { own } = state(player);
  return own ? own.since + own.paid * setting('SendRewardTime') : secondsOf(player);
}

function sit(player: Player, Mountain: number, Pos: number, since = periodBegan(player)): void {
  leave(player);
  state(player).mountains[Mountain - 1][Pos - 1] = ownId(player);
  state(player).own = { Mountain, Pos, since, paid: 0 };
  for (let half = 2; half <= 2 * PAYOUTS + 1; half++) {
    const left = since + (half * setting('SendRewardTime')) / 2 - secondsOf(player);
    if (left > 0) appoint(player, left, () => followSeat(player));
  }
}

function payout(player: Player, mountain: number, seat: number, times: number) {
  const allies = state(player).mountains[mountain - 1].filter(
    (id) => id && whoIs(player, id).SectId === ownSect(player).Id,
  );
  const added =
    (tables.Cfg_Sect_Seat_Data[seat]?.Addition ?? 0) + (tables.Cfg_Sect_OccupyNum_Data[allies.length]?.Addition ?? 0);
  return amountsOf(tables.Cfg_Sect_Mountain_Data[mountain]?.Prize ?? '').map(({ IId, N }) => ({
    IId,
    N: times * Math.floor((N * (WHOLE + added)) / WHOLE),
  }));
}

function followSeat(player: Player): void {
  const all = state(player);
  const { own } = all;
  if (!own) return;
  const { Mountain, Pos } = own;
  const periods = (secondsOf(player) - own.since) / setting('SendRewardTime');
  const due = Math.min(Math.floor(periods), PAYOUTS) - own.paid;
  if (due > 0) {
    own.paid += due;
    grantOrMail(player, payout(player, Mountain, Pos, due));
    tellOwn(player);
  }
  const rival =
    periods >= PAYOUTS + 0.5 &&
    CAST.find(({ UserId, SectId }) => SectId !== ownSect(player).Id && !all.mountains.flat().includes(UserId));
  if (!rival) return;
  leave(player, rival.UserId);
  tellOwn(player);
  tellMountain(player, Mountain);
  player.send(ProtoId.S2CSectIMRobbed_ID, { Mountain, Pos, By: seatOf(player, rival.UserId) });
}

function challenge(player: Player, Mountain: number, Pos: number, holder: number): void {
  startFight(player, {
    kind: BATTLE_TYPE.sect_PVP,
    enemies: teamOf(person(holder)),
    onEnd({ won, report }) {
      if (won) sit(player, Mountain, Pos);
      tellOwn(player);
      reportPrize(player, { Type: won ? Outcome.win : Outcome.loss, FBType: BATTLE_TYPE.sect_PVP, Idx: report.Idx });
    },
  });
}

function refusalOfSeat(player: Player, holder: number | undefined): number {
  if (holder === undefined || holder === ownId(player)) return TAG.failed;
  if (!holder) return TAG.done;
  if (isFighting(player)) return SECT_TAG.fighting;
  return secondsOf(player) < state(player).challengeAt ? SECT_TAG.coolingDown : TAG.done;
}

export default feature({
  client: 's/m/sect',
  visits: [
    { title: 'Mountain guard: the own seat pays in ten seconds', query: { veteran: 1, seated: 590 } },
    { title: 'Mountain guard: driven off in ten seconds', query: { veteran: 1, seated: 3890 } },
  ],
  onVisit(player, { seated }) {
    if (!seated || state(player).own) return;
    sit(player, 1, 3, secondsOf(player) - Number(seated));
  },
  beforeRequest: followSeat,
  onEnter: (player) => isMember(player) && tellOwn(player),
  onSectJoined: tellOwn,
  answers: {
    C2SSectIMInfo: (player, { Mountain }) => tellMountain(player, Mountain),
    C2SSectIMSeize(player, { Mountain, Pos }, respond) {
      const holder = state(player).mountains[Mountain - 1]?.[Pos - 1];
      const Tag = refusalOf(player, SectFn.mountains) || refusalOfSeat(player, holder);
      respond({ Tag });
      if (!Tag && holder) state(player).challengeAt = secondsOf(player) + setting('SeizeCD');
      else if (!Tag) sit(player, Mountain, Pos);
      tellOwn(player);
      tellMountain(player, Mountain);
      if (!Tag && holder) challenge(player, Mountain, Pos, holder);
    },
    C2SSectIMGiveUp(player, { Mountain, Pos }, respond) {
      const { own } = state(player);
      const Tag = own?.Mountain === Mountain && own.Pos === Pos ? TAG.done : SECT_TAG.notSeated;
      if (!Tag) leave(player);
      respond({ Tag });
      tellOwn(player);
      tellMountain(player, Mountain);
    },
  },
});
