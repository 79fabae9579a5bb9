import { HOUR } from '#m/uts/timeUnits';
import { ReWardType } from '#s/com/actCom/records';
import { ActFn } from '#s/m/activy/ids';
import { DICE_KIND, DICE_RULES, DIE } from '#s/m/newAct/sggz/ids';
import { runningEntry } from '#sandbox/activity/activity';
import {
  activity,
  actPrizes,
  between,
  feature,
  GROUP,
  grant,
  isRunning,
  luck,
  type Player,
  pay,
  perRound,
  rowsOf,
  secondsOf,
  TAG,
  tables,
} from '#sandbox/services';
import { BOARD, DICE_LAYERS, MARKS } from '#table/boards';
import { ProtoId } from '#types/proto';
import { claimedRewards } from './activityRewards';
import { holdPrizes } from './prize';

const POINTS = 6;
/** What all others score in an hour: the last reward is reached on Sunday. */
const OTHERS_HOURLY = 125;
const SCORE = 10;

const state = perRound(() => ({ Layer: 1, Pos: 0, Marks: [] as number[], throws: 0, cleared: 0 }));
const boardOf = (player: Player) => state(player, BOARD.dice);
const loop = () => tables.Cfg_PlayDice_Item[BOARD.dice] ?? [];

function serverScore(player: Player): number {
  const since = runningEntry(player, BOARD.dice)?.timetable.at(player).from ?? secondsOf(player);
  const hours = Math.floor((secondsOf(player) - since) / HOUR);
  return OTHERS_HOURLY * hours + SCORE * boardOf(player).throws;
}

const isComplete = (player: Player) => MARKS.every((mark) => boardOf(player).Marks.includes(mark));
const layerPrize = actPrizes(BOARD.dice, {
  reached(player) {
    const row = rowsOf(tables.Cfg_PlayDice_Reward[BOARD.dice]).find(({ Layer }) => Layer === boardOf(player).Layer);
    return row && isComplete(player) ? [{ Id: boardOf(player).cleared, prize: row.Reward }] : [];
  },
  goods: (_, { prize }) => prize,
});
const closedUnless = (player: Player, actId: number) =>
  actId === BOARD.dice && isRunning(player, actId) ? TAG.done : TAG.over;

function tell(player: Player, ActId: number): void {
  const { Layer, Pos, Marks } = boardOf(player);
  player.send(ProtoId.S2CPlayDice_ID, { Tag: closedUnless(player, ActId), ActId, Layer, Pos, Marks });
}

/** Every cell passed gives its item; a mark counts only where the figure stops. */
function walk(player: Player, point: number): void {
  const board = boardOf(player);
  const cells = loop();
  for (let step = 0; step < point; step++) {
    board.Pos = (board.Pos + 1) % cells.length;
    const { ItemId, ItemNum, IsImprint } = cells[board.Pos];
    if (!IsImprint) holdPrizes(player, [{ IId: ItemId, N: ItemNum }]);
  }
  const { ItemId, IsImprint } = cells[board.Pos];
  if (IsImprint && !board.Marks.includes(ItemId)) board.Marks = [...board.Marks, ItemId];
}

function refusal(player: Player, actId: number, itemId: number, point: number): number {
  const isChosen = itemId === DIE.chosen;
  const isFair = isChosen ? point >= 1 && point <= POINTS : itemId === DIE.plain && !point;
  if (closedUnless(player, actId) || isComplete(player)) return TAG.closed;
  return isFair ? pay(player, { IId: itemId, N: 1 }) : TAG.failed;
}

/** A loop of prizes on which a die moves the player, with marks to collect on each layer. */
export default feature({
  client: 's/m/newAct/sggz',
  activities: [
    activity({
      ActId: BOARD.dice,
      Type: DICE_KIND,
      Name: '四象仙途',
      container: GROUP.games,
      HelpId: DICE_RULES,
      functionId: ActFn.activities,
      repeats: 7,
      until: '7 23:59:59',
      claims: [layerPrize],
      score: (player, type) => (type === ReWardType.Ty_FullSev ? serverScore(player) : 0),
    }),
  ],
  onVeteran: (player) =>
    grant(player, [
      { IId: DIE.plain, N: 60 },
      { IId: DIE.chosen, N: 30 },
    ]),
  answers: {
    C2SPlayDice: (player, { ActId }) => tell(player, ActId),
    C2SDoPlayDice(player, { ActId, ItemId, Pos }, respond) {
      const Tag = refusal(player, ActId, ItemId, Pos);
      const Point = Tag ? 0 : Pos || between(luck(player, 'dice'), 1, POINTS);
      if (!Tag) {
        walk(player, Point);
        boardOf(player).throws++;
      }
      const { Marks, Pos: At } = boardOf(player);
      respond({ Tag, ActId, Point, Pos: At, Marks });
    },
    C2SReceiveFloorReward(player, { ActId }, respond) {
      const board = boardOf(player);
      const Tag = closedUnless(player, ActId) || layerPrize.claim(player);
      if (!Tag) {
        board.cleared++;
        board.Layer = Math.min(board.Layer + 1, DICE_LAYERS);
        board.Marks = [];
      }
      respond({ Tag, ActId });
    },
    C2SPlayDiceGift(player, { ActId }, respond) {
      const Tag = closedUnless(player, ActId);
      const RewardId = [...claimedRewards(player, ActId)];
      respond({ Tag, ActId, RewardId, Score: serverScore(player) });
    },
  },
});
