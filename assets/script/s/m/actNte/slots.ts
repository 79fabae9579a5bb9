/** Today's slots of one row of the calendar: by the table, or by a feature that sets its own times. */

import { Config, type Row, rowsOf } from '#m/cfg/Config';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { dateFormat, getTodayT, gWeekDay, isToday, TodayTimestamp_bj } from '#m/uts/calendar';
import { Now } from '#m/uts/serverClock';
import { MINUTE } from '#m/uts/timeUnits';
import { RewardM } from '#s/com/model/RewardM';
import { FUNCTION } from '#s/m/main/functionIds';
import { ShenYM } from '#s/m/newAct/shenYu/ShenYM';
import { DragM } from '#s/m/newAct/shenYu/vein/DragM';
import { Stage } from '#s/m/newAct/zszz/ids';
import { ZszzM } from '#s/m/newAct/zszz/ZszzM';
import { YMBatM } from '#s/m/sect/yjym/YMBatM';
import { ActNtN } from './ActNtN';
import { existsOn, getActTime, type Span } from './hours';
import { type ActSlot, ActState, TimeActId, ZszzPhase } from './kinds';

export type ActRow = Row<'Cfg_Active_Data'>;

/** The tournament's phases in their order, each with its row. */
export const PHASE_ROWS = [
  [ZszzPhase.BaoMing, TimeActId.ZSZZ_Baoming],
  [ZszzPhase.Jifen1, TimeActId.Zszz_Jifen],
  [ZszzPhase.Jifen2, TimeActId.Zszz_Jifen2],
  [ZszzPhase.Jifen3, TimeActId.Zszz_Jifen3],
  [ZszzPhase.Taotai, TimeActId.Zszz_Taotai],
  [ZszzPhase.Taotai2, TimeActId.Zszz_Taotai],
] as const;

export const isSectShow = (row: ActRow) => !row.NeedSect || RoleM.I.d.SectId > 0;
export const isOnServer = (row: ActRow) => existsOn(row, OpenLmtM.getSerOpenDay(row.ClientFuncId));
export const getIsRunning = (row: ActRow) => ActNtN.I.isRunning(row.ActId);

/** The calendar's row of a function; of several, the one that runs. */
export function rowOfFunction(functionId: number): ActRow | undefined {
  const rows = rowsOf(Config.I.Cfg_Active_Data).filter((row) => row.ClientFuncId === functionId && isOnServer(row));
  return rows.find(getIsRunning) ?? rows[0];
}

export function isListed(row: ActRow): boolean {
  return isSectShow(row) && isOnServer(row) && (row.ActId !== TimeActId.LM || ShenYM.I.isOpenSy());
}

export function pictureOf(row: ActRow) {
  return { namePic: row.NamePic, reward: RewardM.I.gReward(row.Prize), showDesc: row.ShowDesc };
}

export function entryOf(row: ActRow) {
  return { name: row.ActName, priority: row.Priority, clientId: row.ClientFuncId, icon: row.EntranceIcon };
}

function slotOf(row: ActRow, { start, end }: Span, shown: Span & { text: string }, readyMin: number): ActSlot {
  const now = Now();
  const state = now < start ? ActState.NotOpen : now < end ? ActState.On : ActState.Closed;
  return {
    ...pictureOf(row),
    ...entryOf(row),
    openLmt: OpenLmtM.getLimitMsg(row.ClientFuncId),
    readyMin,
    state,
    cdTime: Math.max(0, (now < start ? start : end) - now),
    actTime: `${gWeekDay(shown.start)}：${shown.text}`,
    openTime: shown.text,
    startNum: Math.floor((shown.start - TodayTimestamp_bj(shown.start)) / MINUTE),
  };
}

export function tableSlots(row: ActRow): ActSlot[] {
  if (!isListed(row)) return [];
  return getActTime(row, Now()).map((span) => {
    const slot = { ...slotOf(row, span, span, row.ReadyMin), openTime: span.text.split('-')[0] };
    const isVein = row.ActId === TimeActId.LM;
    if (isVein) slot.actTime = row.OpenTimeDesc;
    if (slot.state !== ActState.On) return slot;
    if (!getIsRunning(row)) return { ...slot, state: ActState.Closed, cdTime: 0 };
    if (slot.openLmt) return { ...slot, state: ActState.Limit, cdTime: 0 };
    if (isVein && DragM.I.isOpen()) slot.cdTime = DragM.I.getLmEndLeftTime();
    return slot;
  });
}

/** Here a closed function counts before the clock. */
function ownSlot(row: ActRow, span: Span, [start, end]: readonly [number, number], readyMin: number): ActSlot {
  const text = `${dateFormat(start, 'H:i')}-${dateFormat(end, 'H:i')}`;
  const slot = slotOf(row, span, { start, end, text }, readyMin);
  return slot.openLmt ? { ...slot, state: ActState.Limit, cdTime: 0 } : slot;
}

/** The sect instance's times, when it begins today. */
export function sectInstanceSpan(): (Span & { readyMin: number }) | null {
  const info = YMBatM.I.YJYMBaseInfo;
  if (!info?.StartTime || !info.EndTime || !isToday(info.StartTime)) return null;
  return { start: info.StartTime, end: info.EndTime, readyMin: (info.PrepareEndTime - info.PrepareStartTime) / MINUTE };
}

export function sectInstanceSlot(row: ActRow): ActSlot | null {
  const span = isOnServer(row) ? sectInstanceSpan() : null;
  return span && ownSlot(row, span, [span.start, span.end], span.readyMin);
}

/** The phase that the tournament is in or heads for; until the day on which that begins, the one before. */
export function shownPhase(): (typeof PHASE_ROWS)[number] | null {
  const { stage } = ZszzM.I;
  const times = ZszzM.I.isRoleOpen() && ZszzM.I.getStateInfo();
  if (!times) return null;
  const reached = [Stage.Join, Stage.Jifen1, Stage.Jifen2, Stage.Jifen3, Stage.Taotai].filter(
    (last) => stage > last,
  ).length;
  return PHASE_ROWS[reached > 0 && !isToday(times[`${PHASE_ROWS[reached][0]}Start`]) ? reached - 1 : reached];
}

export function tournamentSlot(row: ActRow, phase: ZszzPhase): ActSlot | null {
  const times = ZszzM.I.getStateInfo();
  if (!times?.SignUpStart || OpenLmtM.getSerOpenDay(FUNCTION.godsWar) < row.StartDay) return null;
  const start = times[`${phase}Start`];
  const end = times[`${phase}End`];
  if ((Now() < start && !isToday(start)) || (Now() > end && !isToday(end))) return null;
  return ownSlot(row, { start, end }, getTodayT(start, end), 0);
}
