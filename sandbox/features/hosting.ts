import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { MapSceneType } from '#m/cfg/mapKinds';
import { MINUTE } from '#m/uts/timeUnits';
import { MailFn } from '#s/m/mail/ids';
import {
  amountsOf,
  attrs,
  dayOf,
  feature,
  isOpen,
  type Player,
  rowsOf,
  secondsOf,
  setAttrs,
  slice,
  startOfDay,
  TAG,
  tables,
} from '#sandbox/services';
import { SET_TAG } from '#table/settings';
import { type GamAstTask, type HelperLogEntry, ProtoId } from '#types/proto';
import { isFighting } from './fight';

/** How long the server takes over a task of its own, so that the player can follow. */
const STEP_MS = 6000;
const FIRST_STEP_MS = 1000;
/** The overlay of a new client asks once more when it stands, and would miss or repeat a step that came sooner. */
const OVERLAY_WITHIN_MS = 10_000;
const LOOK_MS = 1000;
/** The client leaves its scene first, and begins a second later. */
const BEGUN_AFTER_MS = 3000;
/** What has ended in a longer absence first puts the role out, and the task that waited there begins anew. */
const ABSENCE = { seconds: MINUTE, firstStepMs: 12_000 };
/** Whoever lets hosting run puts the phone away, and it sleeps. */
const WAITS_SECONDS = 30 * MINUTE;
/** How long hosting itself waits for what cannot be played yet. */
const PATIENCE_SECONDS = 15 * MINUTE;

const hosting = slice(() => ({
  chosen: [] as GamAstTask[],
  toDo: [] as GamAstTask[],
  log: [] as HelperLogEntry[],
  /** The client's task that is under way. */
  current: undefined as GamAstTask | undefined,
  /** How many runs it had left when it was begun, and when that was. */
  runsBefore: 0,
  begunAt: 0,
  /** The client was through with it during a fight that is not its own: a refusal may be due to that. */
  wasKept: false,
  /** A task that the line has cut short. What it had used by then counts as its own. */
  resumed: undefined as GamAstTask | undefined,
  /** Rises with every start, step and stop, which calls off what was planned before. */
  turn: 0,
  leftAt: 0,
  hasOverlay: false,
  firstStepMs: FIRST_STEP_MS,
}));

/** The function that hosting is playing now. */
export const hostedNow = (player: Player) => hosting(player).current?.FuncId;

/** The extra settings of that function's task, while hosting plays it. */
export const hostedChoices = (player: Player, functionId: number) =>
  hostedNow(player) === functionId ? (hosting(player).current?.CfgParam ?? []) : [];

const stepOf = (player: Player, functionId: number) => player.world.rules('hosted')[functionId];

function runsOf(player: Player, { FuncId, CfgParam }: GamAstTask): number[][] {
  const runs = player.world.rules('hostedRuns')[FuncId];
  return runs?.(player, CfgParam) ?? [];
}

/** How long the task has to wait. What is too far off is tried at once, and the player reads the refusal. */
function waitOf(player: Player, { FuncId, CfgParam }: GamAstTask): number {
  const from = player.world.rules('hostedFrom')[FuncId];
  const seconds = from ? from(player, CfgParam) - secondsOf(player) : 0;
  return seconds > PATIENCE_SECONDS ? 0 : Math.max(0, seconds);
}

function later(player: Player, ms: number, work: () => void): void {
  const turn = ++hosting(player).turn;
  player.after(ms, () => turn === hosting(player).turn && work());
}

/** What has been sent since the client was told its task. */
function framesOfTask({ frames }: Player) {
  const begun = frames.findLastIndex(({ from, id }) => from === 'server' && id === ProtoId.S2CGetHelperNext_ID);
  return frames.slice(begun + 1);
}

/** Behind a hidden page nobody walks up to the boss, whose time runs out. */
function wasMissed(player: Player, task: GamAstTask): boolean {
  const { runsBefore, begunAt } = hosting(player);
  const isUnused = runsBefore > 0 && runsOf(player, task).length === runsBefore;
  const hasFought = () => framesOfTask(player).some(({ id }) => id === ProtoId.C2SEndFight_ID);
  return isUnused && secondsOf(player) - begunAt > MINUTE && !hasFought();
}

/** Whether the client's task came to anything: its scene was entered, or at least nothing was refused. */
function wasPlayed(player: Player, task: GamAstTask): boolean {
  if (wasMissed(player, task)) return false;
  const replies = framesOfTask(player).filter(({ from }) => from === 'server');
  const hasEntered = replies.some(({ id, message }) => {
    const { MapId = 0 } = message as { MapId?: number };
    return id === ProtoId.S2CChangeMap_ID && tables.Cfg_Map_Data[MapId]?.MapType === MapSceneType.FB;
  });
  return hasEntered || !replies.some(({ message }) => Number((message as { Tag?: number }).Tag) > 0);
}

/** Logs what was done, and nothing that brought nothing. */
function finish(player: Player, task: GamAstTask): void {
  const { Name, FuncId, CfgParam } = task;
  const step = stepOf(player, FuncId);
  const gained = amountsOf(step?.(player, CfgParam));
  if (step ? gained.length === 0 : !wasPlayed(player, task)) return;
  hosting(player).log.push({
    Time: secondsOf(player),
    Name,
    Prize: gained.map(({ IId, N }) => `${IId}:${N}`).join('|'),
  });
}

function halt(player: Player): void {
  Object.assign(hosting(player), { toDo: [], current: undefined, turn: hosting(player).turn + 1 });
}

function stop(player: Player): void {
  halt(player);
  player.send(ProtoId.S2CStopHelper_ID, { Tag: TAG.done });
}

/** A run waits for somebody whose connection has dropped: the overlay of the next login asks for the task that was under way. */
function comeBack(player: Player): void {
  const state = hosting(player);
  if (!state.toDo.length && !state.current) return;
  const away = secondsOf(player) - state.leftAt;
  const isLate = away > WAITS_SECONDS;
  if (isLate) halt(player);
  else if (away > ABSENCE.seconds) state.firstStepMs = ABSENCE.firstStepMs;
  player.send(ProtoId.S2CStartHelper_ID, { Tag: isLate ? SET_TAG.awayTooLong : TAG.done });
}

/** Tries that are left are gone at midnight, so their task comes round again. A refusal has used none, unless the day has turned. */
function comeRound(player: Player, task: GamAstTask): void {
  const { toDo, runsBefore, begunAt, wasKept } = hosting(player);
  const left = runsOf(player, task).length;
  const isNewDay = begunAt < startOfDay(dayOf(player));
  const isOwed = wasMissed(player, task) || (wasKept && !wasPlayed(player, task));
  if (left > 0 && (left < runsBefore || isNewDay || isOwed)) toDo.push(task);
}

/** For a task of the client's that came to nothing: it begins anew behind the fight that has kept it. */
export function repeatHosted(player: Player): void {
  const state = hosting(player);
  if (!state.current) return;
  state.toDo.unshift(state.current);
  state.current = undefined;
  next(player);
}

/** After the last task hosting stops by itself. A step that came during a fight would be dropped, so it waits for the end. */
function next(player: Player): void {
  const state = hosting(player);
  if (isFighting(player) || isFighting(player, BATTLE_TYPE.STAGE_BOSS)) {
    state.wasKept ||= isFighting(player);
    later(player, LOOK_MS, () => next(player));
    return;
  }
  if (state.current) {
    finish(player, state.current);
    comeRound(player, state.current);
  }
  state.turn++;
  state.current = undefined;
  state.wasKept = false;
  const waits = state.toDo.map((task) => waitOf(player, task));
  const shortest = Math.min(...waits);
  if (!waits.length) {
    stop(player);
    return;
  }
  if (shortest > 0) {
    // A step without a function: until the next one comes, the role goes on with its stage.
    player.send(ProtoId.S2CGetHelperNext_ID, { Tag: TAG.done, Cfg: {} });
    later(player, shortest * 1000, () => next(player));
    return;
  }
  [state.current] = state.toDo.splice(waits.indexOf(0), 1);
  const runs = runsOf(player, state.current);
  if (state.current !== state.resumed) Object.assign(state, { runsBefore: runs.length, begunAt: secondsOf(player) });
  state.resumed = undefined;
  player.send(ProtoId.S2CGetHelperNext_ID, {
    Tag: TAG.done,
    Cfg: { ...state.current, CfgParam: runs[0] ?? state.current.CfgParam },
  });
  if (!stepOf(player, state.current.FuncId)) {
    // A step that meets a fight of the stage, which has begun at the same moment, is dropped.
    later(player, BEGUN_AFTER_MS, () => isFighting(player, BATTLE_TYPE.STAGE_BOSS) && repeatHosted(player));
    return;
  }
  later(player, STEP_MS, () => next(player));
}

/** For a task whose end the server sees first. */
export const goOnHosting = next;

const allTasks = () =>
  rowsOf(tables.Cfg_GameAssistant)
    .flat()
    .filter(({ FunId }) => FunId);

/** What takes seconds comes before the fights, for whoever has ten minutes. The letters bring what all others have earned. */
function inOrder(player: Player, tasks: GamAstTask[]): GamAstTask[] {
  const isQuick = ({ FuncId }: GamAstTask) => FuncId !== MailFn.mail && stepOf(player, FuncId) !== undefined;
  return [...tasks.filter(isQuick), ...tasks.filter((task) => !isQuick(task))];
}

/** An empty list goes on with the stored choices. */
function start(player: Player, tasks: GamAstTask[]): number {
  const state = hosting(player);
  if (attrs(player).Guard < secondsOf(player)) return SET_TAG.noGuard;
  if (tasks.length) {
    state.chosen = tasks;
    state.toDo = [];
    state.current = undefined;
  }
  if (!state.chosen.length) return TAG.failed;
  // A task that is under way is sent again: whoever asks has missed it.
  if (state.current) state.toDo.unshift(state.current);
  state.resumed = state.current;
  if (!state.toDo.length) state.toDo = inOrder(player, state.chosen);
  state.current = undefined;
  state.hasOverlay ||= !tasks.length;
  later(player, state.hasOverlay ? state.firstStepMs : OVERLAY_WITHIN_MS, () => next(player));
  if (state.hasOverlay) state.firstStepMs = FIRST_STEP_MS;
  return TAG.done;
}

/** What is left out here, the client lists but leaves unchosen. */
function offerOpen(player: Player): void {
  const opensAt = Math.min(attrs(player).CreateTime, secondsOf(player));
  const open = allTasks().filter(({ FunId }) => isOpen(player, FunId));
  setAttrs(player, { FuncOpenTime: open.map(({ FunId }) => `${FunId}:${opensAt}`).join('|') });
}

/** Hosting: sends the chosen tasks one after the other, and does those that features offer as `hosted`. */
export default feature({
  client: 's/m/set',
  visits: [{ title: 'Hosting: a log of one run', query: { veteran: 1, hosted: 1 } }],
  step: 'last',
  onOpened(player, functionId) {
    if (allTasks().some(({ FunId }) => FunId === functionId)) offerOpen(player);
  },
  onVisit(player, { hosted }) {
    offerOpen(player);
    if (!hosted) return;
    for (const { Id, Name, FunId } of allTasks().filter(({ FunId }) => stepOf(player, FunId))) {
      player.quietly(() => finish(player, { Id, Name, FuncId: FunId, CfgParam: [], Status: 1 }));
    }
  },
  onLeave(player) {
    Object.assign(hosting(player), { leftAt: secondsOf(player), hasOverlay: false });
  },
  onEnter: comeBack,
  answers: {
    C2SGetHelperCfg: (player, _, respond) => respond({ Cfg: hosting(player).chosen }),
    C2SStartHelper: (player, { Cfg }, respond) => respond({ Tag: start(player, Cfg) }),
    C2SStopHelper: stop,
    C2SGetHelperNext: next,
    C2SGetHelperLog: (player, _, respond) => respond({ Tag: TAG.done, HelperLog: hosting(player).log }),
  },
});
