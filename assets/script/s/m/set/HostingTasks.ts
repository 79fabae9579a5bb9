import { escapeRichText } from '#engine';
import { Config, type Row } from '#m/cfg/Config';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { dateFormat } from '#m/uts/calendar';
import { String2Items, str2Array } from '#m/uts/itemTexts';
import { Now } from '#m/uts/serverClock';
import { stringOutput } from '#m/uts/texts';
import { openHomes } from '#s/m/boss/openHomes';
import type { GamAstTask, HelperLogEntry } from '#types/proto';
import { defaultParams, extraSettings, type GamAstAddSet, type Option } from './extraSettings';

type TaskRow = Row<'Cfg_GameAssistant'>;

/** A task as the assistant's panel lists it. */
export type ListedTask = TaskRow & {
  Status: number;
  /** Seconds until it may be hosted. */
  LimitTime: number;
  AddTogLi?: GamAstAddSet;
};

export interface GamAstGroup {
  id: number;
  name: string;
  /** It has tasks to list. */
  state: boolean;
  List: ListedTask[];
}

const CHOSEN = 1;
const MOST_PARAMS = 3;
const LOG_GREEN = '#12a710';

/** What the player has chosen for hosting, merged with the table of what can be hosted. */
export class HostingTasks {
  /** By task id. Absent until the player has stored choices or the table was built once. */
  SevGamAstcfg: Record<number, GamAstTask> | undefined;
  /** The tasks with extra settings that can be hosted now, in the order of the table. */
  addGamAstList: ListedTask[] = [];

  /** By kind. Made on each use, because the boss tiers grow with the role. */
  get _addGamAsInfo(): Map<number, GamAstAddSet> {
    return extraSettings(this.setBossTier());
  }

  /** The server keeps only the chosen tasks; none at all means that the player has never chosen. */
  setSevGamAstcfg(stored: readonly GamAstTask[]): void {
    if (!stored.length) return;
    this.SevGamAstcfg = Object.fromEntries(stored.map((task) => [task.Id, { ...task, Status: CHOSEN }]));
  }

  /** The chosen tasks, for a start request. */
  fmSevGamData(): GamAstTask[] {
    return Object.values(this.SevGamAstcfg ?? {}).filter((task) => task.Status === CHOSEN);
  }

  /** The groups of the assistant's panel. The first time everything is chosen; what opens later starts unchosen. */
  GamAstCfg(): GamAstGroup[] {
    const firstTime = !this.SevGamAstcfg;
    const stored = this.SevGamAstcfg ?? {};
    this.SevGamAstcfg = stored;
    this.addGamAstList = [];
    return Object.values(Config.I.Cfg_GameAssistant).flatMap(([heading, ...rows] = []) => {
      if (!heading || heading.isClose) return [];
      rows.sort((a, b) => a.Order - b.Order || a.FunId - b.FunId);
      const List = rows.flatMap((row) => {
        stored[row.Id] ??= { Id: row.Id, FuncId: row.FunId, Name: '', CfgParam: [], Status: Number(firstTime) };
        return this.listed(row, stored[row.Id]) ?? [];
      });
      return { id: heading.Id, name: heading.Name, state: List.length > 0, List };
    });
  }

  gCfgParamById(row: TaskRow): number[] {
    const template = this._addGamAsInfo.get(row.AddSetState);
    return template ? defaultParams(template) : [];
  }

  /** From the server time at which a function opens for hosting, the seconds still to wait. */
  gHelperLimitTime(opensAt: number): number {
    return Math.max(0, opensAt - Now());
  }

  setBossTier(): Option[] {
    return openHomes()
      .map(({ HomeId, ShowLabel }) => ({ n: ShowLabel, q: HomeId }))
      .reverse();
  }

  gLogStr({ Time, Name, Prize }: HelperLogEntry): string {
    const gains = String2Items(Prize).map(({ id, num }) => `${Config.I.GetCfgItemName(id)}x${num}`);
    const gained = gains.length ? `，获得${stringOutput(gains.join('、'), LOG_GREEN)}` : '';
    return `${dateFormat(Time, 'm-d H:i')} 完成${stringOutput(escapeRichText(Name), LOG_GREEN)}${gained}`;
  }

  /** Brings the stored choice in line with the row. A task that the player cannot see or do is never left chosen. */
  private listed(row: TaskRow, choice: GamAstTask): ListedTask | null {
    choice.Name = row.Name;
    const template = this._addGamAsInfo.get(row.AddSetState);
    if (template && (choice.Status !== CHOSEN || !choice.CfgParam.length)) choice.CfgParam = defaultParams(template);

    // The boss home has nothing to choose before its first floor opens.
    const canChoose = !template || template.selList.length > 0;
    const shown = !row.isClose && canChoose && OpenLmtM.canShow(row.FunId);
    const wait = this.waitFor(row.FunId);
    const possible = shown && wait === 0;
    if (!possible) choice.Status = 0;

    const AddTogLi = template && { ...template, Params: choice.CfgParam.slice(0, MOST_PARAMS) };
    const task = { ...row, Status: choice.Status, LimitTime: wait ?? 0, AddTogLi };
    if (possible && template) this.addGamAstList.push(task);
    return shown ? task : null;
  }

  /** Null for a function that the server leaves out of its list of opening times. */
  private waitFor(functionId: number): number | null {
    const times = str2Array(RoleM.I.d.FuncOpenTime);
    if (!times.length) return 0;
    const entry = times.find(({ a }) => a === functionId);
    return entry ? this.gHelperLimitTime(entry.b) : null;
  }
}
