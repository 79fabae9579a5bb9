/*
 * Takes a role through the stages, one boss fight at a time. A request is checked, the enemies of
 * the next stage are fought, and the callback at the end stores the progress, adds draws for the
 * wheel and reports the prizes. Visits and veterans skip ahead by raising the same progress count,
 * which also decides how far into the stage maps the role may go.
 */
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { Outcome } from '#s/m/result/kinds';
import { CounterType } from '#s/m/task/TaskType';
import { raiseLevel } from '#sandbox/features/level';
import { sendToMap, whereIs } from '#sandbox/features/map';
import { creditPrizes, reportPrize } from '#sandbox/features/prize';
import { highestLimit } from '#sandbox/features/veteran';
import {
  attrs,
  count,
  feature,
  isBagFull,
  isFighting,
  levelOf,
  luck,
  type Player,
  setAttrs,
  startFight,
  TAG,
  tables,
} from '#sandbox/services';
import { STAGE_MAP_IDS } from '#table/map';
import { DRAWS } from '#table/stage';
import type { S2CBattlefieldReport } from '#types/proto';
import { enemiesOf, LAST_STAGE, levelNeeded, prizeOf, stageAt } from './stages';

/** A role that starts further on has no equipment, and makes up for it with levels. */
const LEVELS_PER_SKIPPED_STAGE = 1.9;

/** A veteran has some maps left to clear. */
const VETERAN_STAGE = 42;

function skipTo(player: Player, stage: number): void {
  const CurrStage = Math.min(Math.floor(stage), LAST_STAGE);
  // Written as a negation so that NaN stops here too, which is what a visit without `stage` gives.
  // Progress never goes down.
  if (!(CurrStage > attrs(player).CurrStage)) return;
  // Gives the draws that winning all these stages would have brought.
  setAttrs(player, { CurrStage, StageDrawTimes: Math.floor(CurrStage / DRAWS.StageDrawTImeGive) });
  // Stage 42 asks for level 80, from 79.8 rounded up; a higher level stays.
  raiseLevel(player, Math.max(levelOf(player), Math.ceil(CurrStage * LEVELS_PER_SKIPPED_STAGE)));
  if (!player.isOnline) sendToMap(player, stageAt(CurrStage + 1).row.MapId);
}

function refusal(player: Player): number {
  const { CurrStage } = attrs(player);
  if (tables.Cfg_Map_Data[whereIs(player).mapId]?.InstanceType) return TAG.failed;
  // The stage boss fight is asked for separately from the default kind, so either of them blocks a
  // new one.
  if (isFighting(player) || isFighting(player, BATTLE_TYPE.STAGE_BOSS) || CurrStage >= LAST_STAGE) return TAG.failed;
  if (levelOf(player) < levelNeeded(CurrStage + 1)) return TAG.lowLevel;
  return isBagFull(player) ? TAG.bagFull : TAG.done;
}

function settle(player: Player, stage: number, { T, Idx, Win }: S2CBattlefieldReport): void {
  if (Win) {
    // One draw for each stage number that divides evenly, otherwise 0.
    const draws = Number(stage % DRAWS.StageDrawTImeGive === 0);
    setAttrs(player, { CurrStage: stage, StageDrawTimes: attrs(player).StageDrawTimes + draws });
    count(player, CounterType.StageWins);
  }
  // A loss is reported as well, with no prizes.
  reportPrize(
    player,
    { Type: Win ? Outcome.win : Outcome.loss, FBType: T, Idx },
    Win ? prizeOf(stage, luck(player, 'stage drops')) : [],
  );
}

/** Stage fights. The page's `?stage=29` starts with that many cleared, and strong enough. */
export default feature({
  client: 's/m/stage',
  // Before `?level=` and `?map=`, which then have the last word.
  step: 'first',
  onVisit: (player, { stage }) => skipTo(player, Number(stage)),
  onVeteran: (player) => skipTo(player, Math.max(VETERAN_STAGE, highestLimit('LimitStage'))),
  visits: [
    { title: 'Stages: the last boss of the first map', query: { stage: 9 } },
    { title: 'Stages: the wheel has draws, and automatic fighting is open', query: { stage: 30 } },
    { title: 'Stages: all are cleared', query: { stage: LAST_STAGE } },
    { title: 'Idle gain: a minute before midnight', query: { stage: 5, now: '2025-06-01T23:59' } },
  ],
  // No stage is left to win behind the last, but tasks go on asking for one: any other victory counts for them.
  onFightEnd(player, { kind }, { won }) {
    const isThrough = attrs(player).CurrStage >= LAST_STAGE;
    // A stage boss is left out because `settle` counts that win itself, including the one that
    // completes the last stage.
    if (won && isThrough && kind !== BATTLE_TYPE.STAGE_BOSS) count(player, CounterType.StageWins);
  },
  refusesMap(player, { MapId }) {
    // A map that isn't in the list has index -1, so it is never ahead and isn't refused here.
    const isAhead = STAGE_MAP_IDS.indexOf(MapId) > stageAt(attrs(player).CurrStage + 1).map;
    return isAhead ? TAG.failed : TAG.done;
  },
  answers: {
    C2SStageFight(player, _, respond) {
      // Comes before the check, so that prizes credited now count when `refusal` looks for a full
      // bag.
      creditPrizes(player);
      const Tag = refusal(player);
      respond({ Tag });
      if (Tag) return;
      // Read once and handed on, so enemies and settlement agree on the stage.
      const stage = attrs(player).CurrStage + 1;
      startFight(player, {
        kind: BATTLE_TYPE.STAGE_BOSS,
        enemies: enemiesOf(stage),
        onEnd: ({ report }) => settle(player, stage, report),
      });
    },
  },
});
