import { Config, type Row } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { GameRecord } from '#m/sdk/GameRecord';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import { gtVpNl } from '#m/uts/gameTexts';
import { num2Word } from '#m/uts/numbers';
import { compareRebornBreak } from '#m/uts/packedNumbers';
import { Now } from '#m/uts/serverClock';

type FunctionRow = Row<'Cfg_Client_Func_Data'>;
type FunctionId = number | string;

const EXPERIENCE_ITEM = 4;
const REBIRTH_ITEM = 73;

/** Decides whether a client function is open for the player, and words the reason when it is not. */
export class OpenLmtM {
  /** Whether the function is open; when it is not, a toast says why. */
  static CalcLimit(id: FunctionId, showMsg = true): boolean {
    const reason = OpenLmtM.getLimitMsg(id);
    if (reason && showMsg) MsgToast.ShowWithColor(reason);
    return !reason;
  }

  /** Empty when the function is open or has no row. */
  static getLimitMsg(id: FunctionId): string {
    return OpenLmtM.getLimitMsg1(id, RoleM.I);
  }

  static getLimitMsg1(id: FunctionId, user: RoleM): string {
    const row = rowOf(id);
    if (!row) return '';
    if (!mergeTooRecent(row) && OpenLmtM.serverOpen1(id, user)) return '';
    const reason = ageAndLevelReason(row, user) || progressReason(row, user) || ascensionReason(row, user);
    return reason && `${reason}开启`;
  }

  /** Unlike `CalcLimit`: a function without a row is closed, and the ascension is not asked for. */
  static isOpen(id: FunctionId): boolean {
    if (!Config.I.inited) return true;
    const row = rowOf(id);
    if (!row || mergeTooRecent(row)) return false;
    return OpenLmtM.serverOpen(id) || !(ageAndLevelReason(row, RoleM.I) || progressReason(row, RoleM.I));
  }

  /** Whether the function's entry may be shown, open or not. */
  static canShow(id: FunctionId): boolean {
    const row = rowOf(id);
    if (!row) return false;
    if (row.ShowLv === -1) return OpenLmtM.isOpen(id);
    return RoleM.I.getSLevel() >= row.ShowLv && RoleM.I.d.CurrStage >= row.ShowStage;
  }

  static LmtLv(id: FunctionId): number {
    return rowOf(id)?.ShowLv ?? 0;
  }

  /** Whether the role has the function's level and rebirth; when not, a popup shows where to gain them. */
  static isMTaskOpen(id: FunctionId): boolean {
    const row = rowOf(id);
    if (!row || OpenLmtM.serverOpen(id)) return true;
    if (levelShort(row, RoleM.I)) showSources(EXPERIENCE_ITEM, '等级不足');
    else if (rebirthShort(row, RoleM.I)) showSources(REBIRTH_ITEM, '转生等级不足');
    else return true;
    return false;
  }

  /** Whether the server has opened the function. A role without any list has them all. */
  static serverOpen(id: FunctionId): boolean {
    return OpenLmtM.serverOpen1(id, RoleM.I);
  }

  static serverOpen1(id: FunctionId, user: RoleM): boolean {
    const list = user.d.OpenFunc;
    return list === undefined || openedFunctions(user, list).has(String(id));
  }

  /** True while the server is too young for the function. */
  static serDayLimit(id: FunctionId, row?: FunctionRow): boolean {
    const limits = Number(id) > 0 ? rowOf(id) : row;
    return !limits || serverAge(limits) < limits.LimitDay;
  }

  static getSerOpenDay(id: FunctionId): number {
    return serverAge(rowOf(id));
  }
}

const splitLists = new WeakMap<RoleM, { text: string; ids: Set<string> }>();

/** Badges ask hundreds of times per change, so each role's list is split only when its text is new. */
function openedFunctions(user: RoleM, text: string): Set<string> {
  let known = splitLists.get(user);
  if (known?.text !== text) {
    known = { text, ids: new Set(text.split('|')) };
    splitLists.set(user, known);
  }
  return known.ids;
}

function rowOf(id: FunctionId): FunctionRow | undefined {
  return Config.I.Cfg_Client_Func_Data[id];
}

function serverAge(row: FunctionRow | undefined): number {
  const merged = row?.LimitUnionDay === 1 && GameRecord.current.MergeServerOpenAge > 0;
  return merged ? GameRecord.current.UnionServerOpenAge : GameRecord.current.ServerOpenAge;
}

function mergeTooRecent(row: FunctionRow): boolean {
  return GameRecord.current.MergeServerOpenAge < row.MergeDay;
}

function levelShort(row: FunctionRow, user: RoleM): boolean {
  return user.getSLevel() < row.LimitLv;
}

function rebirthShort(row: FunctionRow, user: RoleM): boolean {
  return compareRebornBreak(user.getReborn(), user.getBreak(), row.Reborn, row.Break) < 0;
}

/** These shortfalls are named together; of the others only the first. */
function ageAndLevelReason(row: FunctionRow, user: RoleM): string {
  const merge = mergeTooRecent(row) ? `合服${row.MergeDay}天` : '';
  const age = serverAge(row) < row.LimitDay ? `开服${row.LimitDay}天` : '';
  const rebirth = rebirthShort(row, user) ? `${row.Reborn}转${row.Break}重` : '';
  const level = levelShort(row, user) ? `${row.LimitLv}级` : '';
  const role = rebirth || level ? `角色达到${rebirth}${level}` : '';
  return merge + [age, role].filter(Boolean).join('且');
}

function progressReason(row: FunctionRow, { d }: RoleM): string {
  if (d.CurrStage < row.LimitStage) return `通关第${row.LimitStage}关关卡`;
  if (row.LimitTask && d.HistoryTaskId <= row.LimitTask) return `完成${row.LimitTask}个主线任务`;
  if (d.VipLevel < row.LimitVIP) {
    const { N, L } = gtVpNl(row.LimitVIP);
    return N + L;
  }
  if (row.MontyCard && Now() > d.MonthCard) return '激活月卡';
  if (row.LifeCard && !d.LifeCard) return '激活至尊卡';
  if (d.Recharge < row.LimitMoney) return `充值满${row.LimitMoney}元`;
  return '';
}

function ascensionReason(row: FunctionRow, { d }: RoleM): string {
  const needed = row.FeiSheng ? (Config.I.Cfg_King_Suit_Data[row.FeiSheng]?.FeiShengId ?? 0) : 0;
  if (d.FeiShengId >= needed) return '';
  return `需达到飞升${num2Word(Config.I.Cfg_FeiSheng_Data[needed]?.Stage ?? 0)}阶`;
}
