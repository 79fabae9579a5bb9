/*
 * Runs a board game of covered cells over successive floors: the player chooses a grand prize,
 * pays to open cells, and the winnings go to a store. The round's state holds the floor, the board
 * and the choice; lay shuffles the board, hold works out what a cell contains, and open charges
 * for a cell and records it. A prize must be chosen before a cell can be opened. The step to the
 * next floor is taken in tell, when the client is sent its data, so opening or collecting does not
 * advance the floor by itself.
 */
import { String2Item, String2Items } from '#m/uts/itemTexts';
import { ActFn } from '#s/m/activy/ids';
import { GRAND_PRIZE, RUINS_KIND, RUINS_RULES, RUINS_STORE, RuinsBadge } from '#s/m/newAct/bhtm/ids';
import { floorRow } from '#s/m/newAct/bhtm/rules';
import {
  activity,
  between,
  drawApart,
  feature,
  GROUP,
  grant,
  isRunning,
  luck,
  type Player,
  pay,
  perRound,
  store,
  storedIn,
  TAG,
  tables,
} from '#sandbox/services';
import { BOARD, BOARD_ITEM, RUINS_CELLS } from '#table/boards';
import { ProtoId, type RuinsGrid } from '#types/proto';
import { setBadges } from './badges';

const PER_PRIZE = 2;
const MOST_TIMES = 3;

interface Floor {
  floor: number;
  /** The cells in the order of the board, the one with the grand prize, and what those that are open hold. */
  order: number[];
  /**
   * 0 until a board is laid; cells count from 1, so it matches none of them.
   */
  grandCell: number;
  opened: RuinsGrid[];
  chosen: number;
}

/**
 * Wins are keyed by floor and item, as in `2:501`, and are kept when lay replaces the board.
 */
const dig = perRound((): Floor & { won: Map<string, number> } => ({
  floor: 1,
  order: [],
  grandCell: 0,
  opened: [],
  chosen: 0,
  won: new Map(),
}));

const stateOf = (player: Player) => dig(player, BOARD.ruins);

function lay(player: Player): void {
  const cells = Array.from({ length: RUINS_CELLS }, (_, at) => at + 1);
  // Equal weights and a draw of the full count amount to a shuffle of the cells 1 to RUINS_CELLS.
  const order = drawApart(luck(player, 'ruins'), cells, cells.length, () => 1);
  Object.assign(stateOf(player), { order, opened: [], grandCell: between(luck(player, 'ruins'), 1, RUINS_CELLS) });
}

/** The first prize of a floor is the rarest. */
function offers(player: Player) {
  const { floor, won } = stateOf(player);
  return String2Items(floorRow(tables, floor, BOARD.ruins)?.Rewards).map(({ id, num }) => ({
    Id: id,
    ItemNum: num,
    MaxNum: PER_PRIZE,
    Num: won.get(`${floor}:${id}`) ?? 0,
  }));
}

/**
 * Derived from the opened cells, so laying a new board also resets it.
 */
const isFound = (player: Player) => stateOf(player).opened.some(({ Effect }) => Effect === GRAND_PRIZE);

/**
 * Works out a cell without changing any state, so a cell reads the same before and after it is
 * opened. An ordinary cell depends on its number alone; the grand cell takes the chosen prize and
 * its amount.
 */
function hold(player: Player, cellId: number): RuinsGrid {
  const { grandCell, chosen } = stateOf(player);
  if (cellId === grandCell) {
    const num = offers(player).find(({ Id }) => Id === chosen)?.ItemNum ?? 1;
    return { Id: cellId, Effect: GRAND_PRIZE, ItemId: chosen, ItemNum: num };
  }
  const { id, num } = String2Item(tables.Cfg_Ruins_Grid_Data[cellId]?.Item);
  // Cells 7, 14 and so on multiply their item by 3; cell 15 gets 0, meaning no multiplier.
  const times = cellId % 7 === 0 ? MOST_TIMES : 0;
  return { Id: cellId, Effect: times, ItemId: id, ItemNum: num };
}

/** A floor is over once its grand prize is found and its winnings are collected. */
function tell(player: Player, ActId: number): void {
  if (ActId !== BOARD.ruins || !isRunning(player, ActId)) {
    player.send(ProtoId.S2CRuinsPlayerData_ID, { Tag: TAG.closed });
    return;
  }
  const state = stateOf(player);
  // Emptying `order` makes the check below lay a board, which also empties `opened`. If the old
  // board stayed, its found prize would push the floor up again at the next call.
  if (isFound(player) && !storedIn(player, RUINS_STORE).length) {
    state.floor = state.floor + 1;
    state.chosen = 0;
    state.order = [];
  }
  if (!state.order.length) lay(player);
  const { floor: Floor, chosen, order: DefaultGrids, opened } = state;
  const choice = offers(player).find(({ Id }) => Id === chosen);
  player.send(ProtoId.S2CRuinsPlayerData_ID, {
    Floor,
    DefaultGrids,
    RuinsGrid: opened,
    RuinsFloorReward: offers(player),
    ...(choice && { SelectItemInfo: { ItemId: choice.Id, ItemNum: choice.ItemNum } }),
  });
}

function open(player: Player, cellId: number): { Tag: number; RuinsGrid?: RuinsGrid } {
  const state = stateOf(player);
  const isCovered = state.order.includes(cellId) && !state.opened.some(({ Id }) => Id === cellId);
  // These refusals come before the payment, so a cell that cannot be opened costs nothing.
  if (!state.chosen || !isCovered || isFound(player)) return { Tag: TAG.failed };
  const Tag = pay(player, floorRow(tables, state.floor, BOARD.ruins)?.Item ?? '');
  if (Tag) return { Tag };
  const cell = hold(player, cellId);
  state.opened.push(cell);
  const key = `${state.floor}:${cell.ItemId}`;
  if (cell.Effect === GRAND_PRIZE) state.won.set(key, (state.won.get(key) ?? 0) + 1);
  // An Effect of 3 on 2 items stores 6; an Effect of 0 is raised to 1, or the item would be
  // multiplied away.
  store(player, RUINS_STORE, { IId: cell.ItemId, N: cell.ItemNum * Math.max(cell.Effect, 1) });
  return { Tag, RuinsGrid: cell };
}

/** A board of covered cells for each floor, one of which hides the grand prize that the player has chosen. */
export default feature({
  client: 's/m/newAct/bhtm',
  activities: [
    activity({
      ActId: BOARD.ruins,
      Type: RUINS_KIND,
      Name: '上古遗迹',
      container: GROUP.games,
      HelpId: RUINS_RULES,
      functionId: ActFn.activities,
      repeats: 7,
      until: '7 23:59:59',
      lit: (player) => storedIn(player, RUINS_STORE).length > 0,
    }),
  ],
  onVeteran: (player) => grant(player, { IId: BOARD_ITEM.pick, N: 200 }),
  afterChange: (player) => setBadges(player, [[RuinsBadge.Ruins_Store, storedIn(player, RUINS_STORE).length > 0]]),
  answers: {
    C2SRuinsPlayerData: (player, { ActId }) => tell(player, ActId),
    C2SSelectReward(player, { ActId, Floor, ItemId }, respond) {
      const state = stateOf(player);
      const isOffered = offers(player).some(({ Id, Num, MaxNum }) => Id === ItemId && Num < MaxNum);
      const isAllowed = ActId === BOARD.ruins && Floor === state.floor && isOffered && !isFound(player);
      respond({ Tag: isAllowed ? TAG.done : TAG.failed });
      if (!isAllowed) return;
      state.chosen = ItemId;
      // A choice starts the board over: new order, new grand cell, no opened cells.
      lay(player);
      tell(player, ActId);
    },
    C2SSelectGrid: (player, { GridId }, respond) => respond(open(player, GridId)),
    C2SGetLeftGird(player, { ActId }, respond) {
      const { order, opened } = stateOf(player);
      const left = order.filter((cell) => !opened.some(({ Id }) => Id === cell)).map((cell) => hold(player, cell));
      respond({ ActId, Tag: isFound(player) ? TAG.done : TAG.failed, RuinsGrid: left });
    },
    C2SFilterRewards: (player, _, respond) => respond({ RuinsFloorReward: offers(player).filter(({ Num }) => !Num) }),
  },
});
