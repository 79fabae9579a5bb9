import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { ActFn } from '#s/m/activy/ids';
import { CHALLENGE_KIND } from '#s/m/newAct/timChl/ids';
import { Outcome } from '#s/m/result/kinds';
import { TIMED } from '#sandbox/activity/timedDays';
import { monster } from '#sandbox/features/dungeon/shared';
import {
  activity,
  amountsOf,
  feature,
  GROUP,
  isInGame,
  isRunning,
  type Player,
  perRound,
  reportPrize,
  slice,
  startFight,
  TAG,
} from '#sandbox/services';
import { BOSS_IDS, FIGHT_VALUE_A_MIGHT } from '#table/monsters';
import { CHALLENGE, CHALLENGE_FLOORS } from '#table/serverChallenge';
import { ProtoId } from '#types/proto';

const climb = perRound(() => ({ passed: 0 }));
/** How many passed floors the client knows of; below 0 while it has no list. */
const session = slice(() => ({ told: -1 }));

const nextFloor = (player: Player) => CHALLENGE_FLOORS[climb(player, CHALLENGE).passed];

function tellChanges(player: Player): void {
  const passed = isRunning(player, CHALLENGE) ? climb(player, CHALLENGE).passed : -1;
  if (passed === session(player).told || !isInGame(player)) return;
  session(player).told = passed;
  if (passed < 0) return;
  player.send(ProtoId.S2CLimitTimeFight_ID, {
    ActId: CHALLENGE,
    CurrIdx: passed,
    Items: CHALLENGE_FLOORS.map(({ Idx, might, prize, look }) => ({
      Idx,
      FinalPrizeShow: look,
      FightValue: 100 * Math.round((FIGHT_VALUE_A_MIGHT * might) / 100),
      Prize: amountsOf(prize).map(({ IId, N }) => ({ ItemId: IId, ItemNum: N })),
    })),
  });
}

function fight(player: Player, actId: number): number {
  const floor = nextFloor(player);
  if (actId !== CHALLENGE || !isRunning(player, actId)) return TAG.over;
  if (!floor) return TAG.atTop;
  const { Idx, might, prize } = floor;
  const outcome = startFight(player, {
    kind: BATTLE_TYPE.Act_Challenge,
    enemies: [monster(BOSS_IDS[Idx % BOSS_IDS.length], might)],
    onEnd({ won, report }) {
      if (won) climb(player, CHALLENGE).passed = Idx;
      tellChanges(player);
      const result = { Type: won ? Outcome.win : Outcome.loss, FBType: report.T, Idx: report.Idx };
      reportPrize(player, result, won ? amountsOf(prize) : []);
    },
  });
  return outcome ? TAG.done : TAG.failed;
}

/** The challenge of new servers: ten floors, one after another. `?challenge=8` has passed so many. */
export default feature({
  client: 's/m/activy',
  activities: [
    activity({
      ...TIMED.challenge,
      functionId: ActFn.activities,
      container: GROUP.more,
      ActId: CHALLENGE,
      Type: CHALLENGE_KIND,
      Name: '新服挑战',
      lit: (player) => !!nextFloor(player),
    }),
  ],
  visits: [{ title: 'Challenge of new servers: the last floors', query: { veteran: 1, day: 85, challenge: 8 } }],
  onVisit(player, { challenge }) {
    if (challenge) climb(player, CHALLENGE).passed = Number(challenge) || 0;
  },
  onEnter: tellChanges,
  afterChange: tellChanges,
  onLeave(player) {
    session(player).told = -1;
  },
  answers: {
    C2SGetActPrize: (player, { ActId }, respond) => respond({ Tag: fight(player, ActId), ActId }),
  },
});
