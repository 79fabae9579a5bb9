import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { QieCuoFn, SPAR_TAG } from '#s/m/qiecuo/ids';
import { Outcome } from '#s/m/result/kinds';
import { RIVALS, rivalsReport } from '#sandbox/features/chat/bouts';
import {
  attrs,
  feature,
  isFighting,
  isOpen,
  type Player,
  person,
  reportPrize,
  secondsOf,
  slice,
  startFight,
  TAG,
  teamOf,
} from '#sandbox/services';
import type { QieCuoLog, S2CBattlefieldReport } from '#types/proto';

const KEPT = 20;

const own = slice(() => ({ spars: [] as { log: QieCuoLog; report: S2CBattlefieldReport }[] }));

function refusal(player: Player, userId: number): number {
  if (!isOpen(player, QieCuoFn.sparring)) return TAG.closed;
  if (userId <= 0 || userId === attrs(player).UserId) return TAG.failed;
  return isFighting(player) ? SPAR_TAG.busy : TAG.done;
}

function spar(player: Player, UserId2: number): void {
  const other = person(UserId2);
  const outcome = startFight(player, {
    kind: BATTLE_TYPE.QieCuo,
    enemies: teamOf(other),
    onEnd: ({ won, report }) =>
      reportPrize(player, { Type: won ? Outcome.win : Outcome.loss, FBType: report.T, Idx: report.Idx }),
  });
  if (!outcome) return;
  const keys = { UserId1: attrs(player).UserId, UserId2, FightTimestamp: secondsOf(player) };
  const log = { ...keys, User2Nick: other.Nick, Win: outcome.won };
  own(player).spars = [{ log, report: outcome.report }, ...own(player).spars].slice(0, KEPT);
}

/** Friendly fights, which cost and bring nothing, and the latest of their reports. */
export default feature({
  client: 's/m/qiecuo',
  answers: {
    C2SQieCuo(player, { UserId }, respond) {
      const Tag = refusal(player, UserId);
      respond({ Tag });
      if (!Tag) spar(player, UserId);
    },
    C2SGetQieCuoLog: (player, _, respond) => respond({ Logs: own(player).spars.map(({ log }) => log) }),
    C2SGetQieCuoReport(player, { UserId1, UserId2, FightTimestamp }, respond) {
      const areRivals = UserId1 === RIVALS[0].UserId && UserId2 === RIVALS[1].UserId;
      const kept = own(player).spars.find(
        ({ log }) => log.UserId1 === UserId1 && log.UserId2 === UserId2 && log.FightTimestamp === FightTimestamp,
      );
      const Report = areRivals ? rivalsReport() : kept?.report;
      respond({ Tag: Report ? TAG.done : SPAR_TAG.noReport, Report });
    },
  },
});
