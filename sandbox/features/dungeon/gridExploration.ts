import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { DungeonFn } from '#s/m/fuBen/ids';
import { cellKey, GridEventType, NO_POWER, STAGES, STOP, StageState } from '#s/m/fuBen/mjtx/ids';
import { dailyPower } from '#sandbox/features/boss/dailyPower';
import { decideFight } from '#sandbox/features/fight';
import {
  amountsOf,
  attrs,
  dayOf,
  draw,
  drawApart,
  feature,
  grant,
  grantOrMail,
  isOpen,
  luck,
  type Player,
  pay,
  randomFor,
  setAttrs,
  slice,
  store,
  storedIn,
  TAG,
  tables,
} from '#sandbox/services';
import { GRID_TAG, GRID_WAREHOUSE, POWER_PILL } from '#table/gridExploration';
import { ProtoId } from '#types/proto';
import { mightAt, monster } from './shared';

interface Cell {
  X: number;
  Y: number;
}

interface Ids {
  FuBenId: number;
  GuanQiaId: number;
}

/** The events of each stage by id, and what a mystery turns into. */
const EVENTS = [
  [1, 2, 3, 4, 5, 1],
  [1, 2, 3, 4, 5, 1, 2, 4, 5, 6],
];
const SURPRISES = [1, 2];
const SIDES = [
  [1, 0],
  [0, 1],
  [-1, 0],
  [0, -1],
];

const ALL = tables.Cfg_YanJiaFuBen_Data.flatMap(({ Id }) => STAGES.map((GuanQiaId) => ({ FuBenId: Id, GuanQiaId })));
const settings = tables.Cfg_YJFB_Cfg_Data;
const { refill, addPill } = dailyPower('YJFBPower', settings.YJFBPowerMax);
const keyOf = ({ X, Y }: Cell) => cellKey(X, Y);
const rowOf = ({ FuBenId, GuanQiaId }: Ids) => tables.Cfg_YJFB_GuanQia_Data[FuBenId]?.[GuanQiaId];
const prizeOf = (ids: Ids) => tables.Cfg_RewardGroup[rowOf(ids)?.ExplorePrize ?? 0]?.[0].ShowItems ?? '';
const apart = (a: Cell, b: Cell) => Math.max(Math.abs(a.X - b.X), Math.abs(a.Y - b.Y));

function cellsOf(ids: Ids): Cell[] {
  const { MapX = 0, MapY = 0 } = rowOf(ids) ?? {};
  return Array.from({ length: MapX * MapY }, (_, at) => ({ X: 1 + (at % MapX), Y: 1 + Math.floor(at / MapX) }));
}

/** Events stand on even cells only, so that they never wall anything in. */
function newStage(player: Player, ids: Ids, FirstPass: boolean) {
  const eventIds = EVENTS[ids.GuanQiaId - 1];
  const spots = cellsOf(ids).filter(({ X, Y }) => X % 2 === 0 && Y % 2 === 0);
  const chosen = drawApart(randomFor(`grid ${dayOf(player)} ${ids.FuBenId} ${ids.GuanQiaId}`), spots, eventIds.length);
  return {
    ...ids,
    FirstPass,
    GuanQiaState: FirstPass ? StageState.sweepable : StageState.fresh,
    TriEventNum: 0,
    AllEventNum: eventIds.length,
    PlayerGrid: { X: 1, Y: 1 } as Cell,
    events: new Map(chosen.map((cell, at) => [keyOf(cell), eventIds[at]])),
    seen: new Set<string>(),
    failed: new Set<string>(),
  };
}

type Stage = ReturnType<typeof newStage>;

const state = slice((player) => ({ stages: ALL.map((ids) => newStage(player, ids, false)), isInside: false }));

const stageOf = (player: Player, ids: Ids) =>
  state(player).stages.find(({ FuBenId, GuanQiaId }) => FuBenId === ids.FuBenId && GuanQiaId === ids.GuanQiaId);

function recordOf(stage: Stage, cell: Cell) {
  const EventId = stage.events.get(keyOf(cell)) ?? 0;
  return { X: cell.X, Y: cell.Y, EventId, Kind: tables.Cfg_YJFB_Event_Data[EventId]?.EventType };
}

/** The cells around the role; and when it knows of no event that it can do, the nearest hidden one as a lead. */
function reveal(stage: Stage) {
  const hidden = cellsOf(stage).filter((cell) => !stage.seen.has(keyOf(cell)));
  const found = hidden.filter((cell) => apart(cell, stage.PlayerGrid) <= 1);
  for (const cell of found) stage.seen.add(keyOf(cell));
  if (![...stage.events.keys()].some((key) => stage.seen.has(key) && !stage.failed.has(key))) {
    const leads = hidden.filter((cell) => stage.events.has(keyOf(cell)));
    found.push(...leads.sort((a, b) => apart(a, stage.PlayerGrid) - apart(b, stage.PlayerGrid)).slice(0, 1));
    for (const cell of found) stage.seen.add(keyOf(cell));
  }
  return found.map((cell) => recordOf(stage, cell));
}

/** The shortest way round all events but the target, without the cell that it starts from. */
function pathTo(stage: Stage, target: Cell): Cell[] | undefined {
  const free = new Set(
    cellsOf(stage)
      .map(keyOf)
      .filter((key) => !stage.events.has(key) || key === keyOf(target)),
  );
  const queue = [{ cell: stage.PlayerGrid, path: [] as Cell[] }];
  for (const { cell, path } of queue) {
    if (keyOf(cell) === keyOf(target)) return path;
    for (const [dx, dy] of SIDES) {
      const next = { X: cell.X + dx, Y: cell.Y + dy };
      if (free.delete(keyOf(next))) queue.push({ cell: next, path: [...path, next] });
    }
  }
  return undefined;
}

function takePill(player: Player): number {
  const tag = pay(player, { IId: POWER_PILL, N: 1 });
  if (!tag) addPill(player, settings.YJFBPowerExchangeAddPower);
  return tag;
}

function spendPower(player: Player, amount: number): number {
  if (attrs(player).YJFBPower < amount && attrs(player).YJFBAutoUseJuShenDan) takePill(player);
  if (attrs(player).YJFBPower < amount) return NO_POWER;
  setAttrs(player, { YJFBPower: attrs(player).YJFBPower - amount });
  return TAG.done;
}

function refusalOf(player: Player, stage: Stage | undefined): number {
  const chapter = tables.Cfg_YanJiaFuBen_Data.find(({ Id }) => Id === stage?.FuBenId);
  if (!stage || !chapter || !isOpen(player, DungeonFn.grid)) return TAG.closed;
  const isUnpassed = (GuanQiaId: number) =>
    stageOf(player, { FuBenId: chapter.LimitFBId, GuanQiaId })?.FirstPass === false;
  if (attrs(player).CurrStage < chapter.LimitStage || STAGES.some(isUnpassed)) return GRID_TAG.locked;
  return stage.TriEventNum >= stage.AllEventNum ? GRID_TAG.doneToday : TAG.done;
}

const tellStages = (player: Player) => player.send(ProtoId.S2CGetYJFBData_ID, { Fb: state(player).stages });

function move(player: Player, stage: Stage, target: Cell) {
  const path = pathTo(stage, target);
  if (!path) return { Tag: TAG.failed };
  const MovePath = [];
  for (const cell of path) {
    if (stage.events.has(keyOf(cell))) {
      MovePath.push({ MoveGrid: { ...recordOf(stage, cell), State: STOP } });
    } else if (spendPower(player, 1)) {
      return MovePath.length ? { MovePath } : { Tag: NO_POWER };
    } else {
      stage.PlayerGrid = cell;
      MovePath.push({ MoveGrid: cell, NewVisibleGrid: reveal(stage) });
    }
  }
  return { MovePath };
}

function trigger(player: Player, stage: Stage, cell: Cell) {
  const key = keyOf(cell);
  const event = tables.Cfg_YJFB_Event_Data[stage.events.get(key) ?? 0];
  const Tag = event && apart(cell, stage.PlayerGrid) <= 1 ? spendPower(player, event.Power) : TAG.failed;
  if (Tag || !event) return { Tag };
  if (event.EventType === GridEventType.mystery) {
    stage.events.set(key, draw(luck(player, 'grid'), SURPRISES));
    return { TriggerGrid: { ...recordOf(stage, cell), Param: 1 }, YJFBHelper: 1 };
  }
  if (event.EventType === GridEventType.monster) {
    const enemies = [monster(event.AnimId, mightAt(25 + 15 * stage.FuBenId + 2 * event.Power))];
    if (!decideFight(player, { kind: BATTLE_TYPE.FB_Treasure, enemies }).won) {
      stage.failed.add(key);
      return { TriggerGrid: recordOf(stage, cell) };
    }
  }
  stage.events.delete(key);
  stage.TriEventNum++;
  store(player, GRID_WAREHOUSE, event.Prize);
  return {
    TriggerGrid: recordOf(stage, cell),
    Items: amountsOf(event.Prize),
    YJFBHelper: Number(stage.events.size === 0),
  };
}

function finish(player: Player, stage: Stage): void {
  const firstPrize = stage.FirstPass ? '' : rowOf(stage)?.FirstPrize;
  if (firstPrize) grantOrMail(player, firstPrize);
  else store(player, GRID_WAREHOUSE, prizeOf(stage));
  stage.FirstPass = true;
  stage.GuanQiaState = StageState.explored;
  tellStages(player);
  player.send(ProtoId.S2CYJFBFirstPass_ID, { Prize: firstPrize || prizeOf(stage) });
}

/** The grid exploration. `?grid=1` to `3` puts the first chapter into that state; `?power=3` leaves so much power. */
export default feature({
  client: 's/m/fuBen/mjtx',
  hostedRuns: {
    [DungeonFn.grid]: (player, [fuBenId = 0, guanQiaId]) =>
      state(player)
        .stages.filter(({ FuBenId, GuanQiaId }) => !fuBenId || (FuBenId === fuBenId && GuanQiaId === guanQiaId))
        .filter((stage) => !refusalOf(player, stage))
        .map(({ FuBenId, GuanQiaId }) => [FuBenId, GuanQiaId]),
  },
  visits: [1, 2, 3].map((grid) => ({ title: `Grid exploration: ${StageState[grid]}`, query: { veteran: 1, grid } })),
  onOpened: (player, functionId) => functionId === DungeonFn.grid && refill(player),
  onVeteran(player) {
    refill(player);
    grant(player, { IId: POWER_PILL, N: 10 });
  },
  onVisit(player, { grid, power }) {
    if (power) setAttrs(player, { YJFBPower: Number(power) });
    for (const stage of Number(grid) ? state(player).stages.slice(0, STAGES.length) : []) {
      const GuanQiaState =
        stage.GuanQiaId === 2 && Number(grid) === StageState.swept ? StageState.explored : Number(grid);
      const TriEventNum = GuanQiaState === StageState.sweepable ? 0 : stage.AllEventNum;
      stage.FirstPass = true;
      stage.GuanQiaState = GuanQiaState;
      stage.TriEventNum = TriEventNum;
    }
  },
  onLogin(player) {
    tellStages(player);
    const Items = storedIn(player, GRID_WAREHOUSE);
    if (Items.length) player.send(ProtoId.S2CWareHouseGetInfo_ID, { WhId: GRID_WAREHOUSE, Items });
  },
  onNewDay(player) {
    const own = state(player);
    own.stages = own.stages.map(({ FuBenId, GuanQiaId, FirstPass }) =>
      newStage(player, { FuBenId, GuanQiaId }, FirstPass),
    );
    if (!isOpen(player, DungeonFn.grid)) return;
    refill(player);
    if (own.isInside) player.send(ProtoId.S2CYJFBOutQuanQia_ID, {});
    else tellStages(player);
    own.isInside = false;
  },
  answers: {
    C2SGetYJFBData: tellStages,
    C2SGetYJFBGuanQiaData(player, ids, respond) {
      const stage = stageOf(player, ids);
      const Tag = refusalOf(player, stage);
      if (Tag || !stage) return respond({ Tag });
      state(player).isInside = true;
      stage.failed.clear();
      reveal(stage);
      const Grids = cellsOf(stage).flatMap((cell) => (stage.seen.has(keyOf(cell)) ? recordOf(stage, cell) : []));
      respond({ ...stage, Grids });
    },
    C2SYJFBGuanQiaMove(player, { TargetGrid, ...ids }, respond) {
      const stage = stageOf(player, ids);
      const Tag = TargetGrid ? refusalOf(player, stage) : TAG.failed;
      const result = !Tag && stage && TargetGrid ? move(player, stage, TargetGrid) : { Tag };
      respond({ ...ids, ...result });
    },
    C2SYJFBGuanQiaTriggerEvent(player, { TriggerGrid, ...ids }, respond) {
      const stage = stageOf(player, ids);
      const Tag = TriggerGrid ? refusalOf(player, stage) : TAG.failed;
      const result = !Tag && stage && TriggerGrid ? trigger(player, stage, TriggerGrid) : { Tag };
      respond({ ...ids, ...result, TriEventNum: stage?.TriEventNum });
      if (!Tag && stage?.events.size === 0) finish(player, stage);
    },
    C2SYJFBSweep(player, { FuBenId }, respond) {
      const due = state(player).stages.filter(
        (stage) =>
          stage.GuanQiaId === 1 && stage.GuanQiaState === StageState.sweepable && [0, stage.FuBenId].includes(FuBenId),
      );
      for (const stage of due) {
        stage.GuanQiaState = StageState.swept;
        stage.TriEventNum = stage.AllEventNum;
        store(player, GRID_WAREHOUSE, prizeOf(stage));
      }
      tellStages(player);
      respond({ Tag: due.length ? TAG.done : GRID_TAG.nothingToSweep });
    },
    C2SYJFBExchangeTiLi: (player, _, respond) => respond({ Tag: takePill(player) }),
    C2SYJFBAutoUseJuShenDan(player, { Use }, respond) {
      setAttrs(player, { YJFBAutoUseJuShenDan: Use ? 1 : 0 });
      respond({ Tag: TAG.done });
    },
  },
});
