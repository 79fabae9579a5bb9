import { inGreen } from '#m/uts/tints';
import { DailyFn } from '#s/m/daily/ids';
import { SeekDraType } from '#s/m/newAct/fndBao/xldx/ids';
import { RId } from '#s/m/redDot/RId';
import {
  type Amount,
  amountsOf,
  attrs,
  between,
  draw,
  feature,
  grant,
  isOpen,
  luck,
  type Player,
  pay,
  rowsOf,
  secondsOf,
  setAttrs,
  slice,
  TAG,
  tables,
} from '#sandbox/services';
import { DRAGON_ITEM, FLOOR_CELLS } from '#table/dragonBoard';
import { ITEM } from '#table/items';
import { ProtoId, type SeekDragonCell, type SeekDragonEvent, type Sent } from '#types/proto';
import { setBadge } from './badges';

const MOST_FLOORS = 99;
const FARTHEST = 6;
const REACH = 8;
const LOG_LINES = 30;
/** Every so many cells an event waits. */
const EVENT_EVERY = 7;

type Met = SeekDragonEvent & { Prize: string };
const state = slice(() => ({
  cells: [] as Sent<SeekDragonCell>[],
  events: [] as Sent<Met>[],
  bag: [] as Amount[],
  log: [] as string[],
}));

const PRIZES = [
  [ITEM.silver, 5000, 30],
  [ITEM.ingot, 60, 20],
  [ITEM.bluePill, 2, 15],
  [ITEM.book, 2, 12],
  [ITEM.peach, 1, 10],
  [ITEM.shard, 1, 6],
  [ITEM.purplePill, 1, 5],
  [ITEM.pearl, 1, 3],
  [ITEM.trueFire, 1, 1],
];

function layFloor(player: Player, Floor: number): void {
  const dice = luck(player, 'dragon');
  const kinds = rowsOf(tables.Cfg_SeekingDragonEvent_Data);
  state(player).cells = Array.from({ length: FLOOR_CELLS }, (_, at) => {
    const Pos = at + 1;
    const [ItemId, ItemNum] = draw(dice, PRIZES, ([, , weight]) => weight) ?? PRIZES[0];
    const isPlain = Pos > 1 && Pos < FLOOR_CELLS;
    const EventId = isPlain && Pos % EVENT_EVERY === 0 ? kinds[between(dice, 0, kinds.length - 1)].Id : 0;
    const Type = Pos === FLOOR_CELLS ? SeekDraType.Type2 : SeekDraType.Type0;
    return { Floor, Pos, Type, EventId, Prize: isPlain && !EventId ? [{ ItemId, ItemNum }] : [] };
  });
}

function tellBoard(player: Player): void {
  if (!state(player).cells.length) layFloor(player, attrs(player).SeekingDragonFloor);
  player.send(ProtoId.S2CSeekingDragonData_ID, { Items: state(player).cells, MaxFloor: MOST_FLOORS });
}

function eventsOf(player: Player): Sent<SeekDragonEvent>[] {
  const now = secondsOf(player);
  for (const event of state(player).events) event.ReturnRec = Number(event.ReturnTime) <= now;
  return state(player).events.map(({ Prize: _prize, ...event }) => event);
}

/** An event without a delay pays at once and leaves no trace but in the log. */
function meet(player: Player, cell: Sent<SeekDragonCell>): Sent<SeekDragonEvent> | undefined {
  const row = tables.Cfg_SeekingDragonEvent_Data[cell.EventId ?? 0];
  if (!row) return;
  const board = state(player);
  const ReturnTime = row.Minutes ? secondsOf(player) + 60 * row.Minutes : 0;
  const event = { EventId: row.Id, Pos: cell.Pos, EndTime: 0, ReturnTime, ReturnRec: false };
  if (ReturnTime) board.events.push({ ...event, Prize: row.Prize });
  else board.bag = amountsOf([board.bag, row.Prize]);
  const where = inGreen(`${attrs(player).SeekingDragonFloor}层${cell.Pos}穴`);
  board.log = [`<color=#8d4a2c>在${where}遇到【${row.Name}】</c>`, ...board.log].slice(0, LOG_LINES);
  cell.EventId = 0;
  return event;
}

function roll(player: Player, cost: string, steps: number): void {
  const { SeekingDragonTimes: used, SeekingDragonPos: from, SeekingDragonFloor: floor } = attrs(player);
  const most = Number(tables.Cfg_Config_Data.SeekingDragonMaxTimes);
  const isAllowed = isOpen(player, DailyFn.board) && steps >= 1 && steps <= REACH;
  const Tag = !isAllowed ? TAG.closed : used >= most ? TAG.noTimes : pay(player, cost);
  if (Tag) {
    player.send(ProtoId.S2CSeekingDragonRoll_ID, { Tag });
    return;
  }
  const board = state(player);
  let [Pos, Floor, isNew] = [from, floor, false];
  for (let step = 0; step < steps; step++) {
    Pos++;
    const prizes = (board.cells[Pos - 1].Prize ?? []).map(({ ItemId, ItemNum }) => ({ IId: ItemId, N: ItemNum }));
    board.bag = amountsOf([board.bag, prizes as Amount[]]);
    if (Pos < FLOOR_CELLS) continue;
    [Pos, Floor, isNew] = [1, Math.min(Floor + 1, MOST_FLOORS), true];
    layFloor(player, Floor);
  }
  const before = { SeekingDragonTimes: used + 1, SeekingDragonPos: Pos, SeekingDragonFloor: Floor };
  setAttrs(player, before);
  if (isNew) tellBoard(player);
  player.send(ProtoId.S2CSeekingDragonRoll_ID, { Num: steps, Event: meet(player, board.cells[Pos - 1]) });
}

const costOf = (key: 'SeekingDragonNeedItem' | 'SeekingDragonNeedItemFixed') => String(tables.Cfg_Config_Data[key]);

/** The dragon board: cells with prizes and events, floor above floor. */
export default feature({
  client: 's/m/newAct/fndBao/xldx',
  visits: [{ title: '寻龙点穴：奇遇归来', query: { veteran: 1, dragon: 'returned' } }],
  onVisit(player, { dragon }) {
    if (dragon !== 'returned') return;
    const met = rowsOf(tables.Cfg_SeekingDragonEvent_Data).filter(({ Minutes }) => Minutes);
    state(player).events = met.map(({ Id, Prize }, at) => ({
      EventId: Id,
      Pos: 7,
      EndTime: 0,
      ReturnTime: secondsOf(player) + (at ? 1800 : -60),
      ReturnRec: !at,
      Prize,
    }));
    state(player).log = met.map(({ Name }) => `<color=#8d4a2c>在1层7穴遇到【${Name}】</c>`);
  },
  onVeteran: (player) =>
    grant(player, [
      { IId: DRAGON_ITEM.token, N: 60 },
      { IId: DRAGON_ITEM.needle, N: 10 },
    ]),
  onLogin(player) {
    if (!attrs(player).SeekingDragonPos) setAttrs(player, { SeekingDragonPos: 1, SeekingDragonFloor: 1 });
    tellBoard(player);
    player.send(ProtoId.S2CSeekingDragonGetAllTimeEvent_ID, { List: eventsOf(player) });
  },
  onNewDay: (player) => setAttrs(player, { SeekingDragonTimes: 0 }),
  answers: {
    C2SSeekingDragonRoll: (player) =>
      roll(player, costOf('SeekingDragonNeedItem'), between(luck(player, 'dragon'), 1, FARTHEST)),
    C2SSeekingDragonRollFixed: (player, { Num }) => roll(player, costOf('SeekingDragonNeedItemFixed'), Num),
    C2SSeekingDragonGetAllTimeEvent: (player, _, respond) => respond({ List: eventsOf(player) }),
    C2SSeekingDragonRecEventReward(player, _, respond) {
      eventsOf(player);
      const board = state(player);
      const returned = board.events.filter(({ ReturnRec }) => ReturnRec);
      board.events = board.events.filter(({ ReturnRec }) => !ReturnRec);
      for (const { Prize = '' } of returned) grant(player, Prize);
      respond({ Tag: returned.length ? TAG.done : TAG.failed });
    },
    C2SSeekingDragonGetEventLog: (player, _, respond) => respond({ Log: state(player).log }),
    C2SSeekingDragonPrize(player, { Id }, respond) {
      const row = tables.Cfg_SeekingDragonPrize_Data.find((reward) => reward.Id === Id);
      const { SeekingDragonFloor: floor, SeekingDragonPrize: claimed } = attrs(player);
      const bit = 2 ** (Id - 1);
      const isTaken = Math.floor(claimed / bit) % 2 === 1;
      const Tag = !row || floor < row.Floor ? TAG.failed : isTaken ? TAG.taken : TAG.done;
      if (row && !Tag) {
        setAttrs(player, { SeekingDragonPrize: claimed + bit });
        grant(player, row.Prize);
      }
      respond({ Tag, Id });
    },
    C2SSeekingDragonTemBagList(player, _, respond) {
      const Items = state(player).bag.map(({ IId, N }) => ({ ItemId: IId, ItemNum: N }));
      respond({ Items });
    },
    C2SSeekingDragonTemBag(player, _, respond) {
      const board = state(player);
      const Tag = board.bag.length ? TAG.done : TAG.fewItems;
      grant(player, board.bag.splice(0));
      setBadge(player, RId.Xldx_Btn3, 0);
      respond({ Tag });
    },
    CSSeekDCRed: (player) => setBadge(player, RId.Xldx_Btn3, Number(state(player).bag.length > 0)),
  },
});
