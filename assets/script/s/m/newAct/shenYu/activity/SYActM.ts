import { Config, type Row } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { NowS } from '#m/uts/serverClock';
import { single } from '#m/uts/single';
import type {
  J2CSZActWishRankInfo,
  J2CSZGetPassCheckPrize,
  J2CSZPassCheckInfo,
  ShenYuActInfo,
  SZActTask,
  SZTask,
} from '#types/proto';
import { runAt } from '../runAt';
import { ShenYM } from '../ShenYM';
import { SYRGIndex } from '../SYRGIndex';
import { PassTaskState, PassTaskType, SYActCfg } from './SYActCfg';
import { SYActN } from './SYActN';

/** The kinds of the season's activities. */
export enum ActKHType {
  Login = 1,
  WishPerson,
  WishCamp,
  Recharge,
  /** The pass. */
  Treasure,
}

/** The tabs of their window. */
export enum ActKHTabId {
  Login,
  Wish,
  Recharge,
  Treasure,
}

export enum ActKHId {
  /** The container of them all. */
  SYKH = 451,
}

export interface RechargeRow {
  taskid: number;
  targetCount: number;
  currentCount: number;
  /** 0 running, 1 done, 2 claimed. */
  state: number;
  prize: string;
}

export interface PassRecord {
  Exp: number;
  Level: number;
  RewardGR: number;
  RewardSR: number;
  isBought: boolean;
  BuyTimes: number;
  tasks: Map<number, SZTask>;
}

type PassTask = Row<'Cfg_SY_PassCheckTask'>;

const STATE_ORDER = [1, 0, 2];

/** The activities of a season: their schedule, their data and their badges. All times are milliseconds. */
export class SYActM extends ModBse {
  static get I(): SYActM {
    return single(SYActM);
  }

  /** The rows of the recharge page. */
  allList: RechargeRow[] = [];

  private readonly infos = new Map<number, ShenYuActInfo>();
  /** The running activity of each kind. */
  private readonly running = new Map<ActKHType, number>();
  private readonly tasks = new Map<number, SZActTask[]>();
  private readonly wishes = new Map<number, J2CSZActWishRankInfo>();
  private readonly pass: PassRecord = {
    Exp: 0,
    Level: 0,
    RewardGR: 0,
    RewardSR: 0,
    isBought: false,
    BuyTimes: 0,
    tasks: new Map(),
  };
  /** The first record after the login tells of no rise. */
  private isPassKnown = false;
  private refreshes: (() => void)[] = [];

  override onDrop(): void {
    for (const callOff of this.refreshes) callOff();
  }

  // The schedule

  setActInfos(infos: readonly ShenYuActInfo[]): void {
    const { times } = ShenYM.I;
    const StartTime = times.getSyStartTimeMs();
    const CloseTime = times.getSyCloseTimeMs();
    const season = { StartTime, EndTime: CloseTime, CloseTime, Open: 1 };
    const pass = { ActId: ActKHType.Treasure, ActType: ActKHType.Treasure, ...season };
    this.infos.clear();
    this.running.clear();
    for (const info of [pass, ...infos]) this.file(info);
    if (!this.infos.has(ActKHId.SYKH)) this.infos.set(ActKHId.SYKH, { ActId: ActKHId.SYKH, ActType: 0, ...season });
    this.planRefreshes();
    E.I.onE(EId.On_SYAct_UpdateActs);
  }

  private file(info: ShenYuActInfo): void {
    const { ActId, ActType, StartTime, EndTime, CloseTime } = info;
    this.infos.set(ActId, info);
    const container = Config.I.Cfg_SY_Activity[ActId]?.ContainerCircle;
    if (!container || !this.isShowActPageBtn(ActId)) return;
    const whole = this.infos.get(container) ?? { ...info, ActId: container, ActType: 0, Open: 1 };
    this.infos.set(container, {
      ...whole,
      StartTime: Math.min(whole.StartTime, StartTime),
      EndTime: Math.max(whole.EndTime, EndTime),
      CloseTime: Math.max(whole.CloseTime, CloseTime),
    });
    this.running.set(ActType, Math.max(ActId, this.running.get(ActType) ?? 0));
  }

  /** A wish ranking is final at its end, and is then asked for again. The domain's clock may be a second behind. */
  private planRefreshes(): void {
    for (const callOff of this.refreshes) callOff();
    const now = ShenYM.I.getSYServerTimeMS();
    this.refreshes = [ActKHType.WishPerson, ActKHType.WishCamp].flatMap((kind) => {
      const actId = this.getActIdByType(kind);
      const end = actId ? this.getActEndTime(actId) : 0;
      return actId && end > now ? runAt(NowS() + end - now + 1000, () => SYActN.I.c_C2JSZActWishRankInfo(actId)) : [];
    });
  }

  getActIdByType = (kind: ActKHType) => this.running.get(kind);
  getActStartTime = (actId: number) => this.infos.get(actId)?.StartTime ?? 0;
  /** When the ranking ends, or the time for claims. */
  getActEndTime = (actId: number) => this.infos.get(actId)?.EndTime ?? 0;
  /** When the activity disappears. */
  getActCloseTime = (actId: number) => this.infos.get(actId)?.CloseTime ?? 0;

  /** In seconds; undefined for an activity of the ordinary world. */
  timesOf(actId: number): { start: number; end: number; now: number } | undefined {
    const info = this.infos.get(actId);
    return info && { start: info.StartTime / 1000, end: info.EndTime / 1000, now: ShenYM.I.getSYServerTime() };
  }

  /** Seconds until the season closes; undefined while it is not known. */
  get secondsLeft(): number | undefined {
    const close = ShenYM.I.times.getSyCloseTimeMs();
    return close ? Math.max(0, Math.ceil((close - ShenYM.I.getSYServerTimeMS()) / 1000)) : undefined;
  }

  /** It runs, and so has its tab. */
  isShowActPageBtn(actId: number): boolean {
    const info = this.infos.get(actId);
    const now = ShenYM.I.getSYServerTimeMS();
    return info !== undefined && info.Open === 1 && info.StartTime <= now && now < info.CloseTime;
  }

  // Tasks of the sign-in and of the recharges

  getActData = (actId: number): readonly SZActTask[] => this.tasks.get(actId) ?? [];

  /** Each record replaces that of the same task. */
  setActData(actId: number, changed: readonly SZActTask[]): void {
    const others = this.getActData(actId).filter(({ TaskId }) => !changed.some((task) => task.TaskId === TaskId));
    this.tasks.set(
      actId,
      [...others, ...changed].sort((a, b) => a.TaskId - b.TaskId),
    );
    this.tellUpdate(actId);
  }

  /** A task of that activity can be claimed. */
  hasActPrize(kind: ActKHType): boolean {
    const actId = this.getActIdByType(kind) ?? 0;
    return this.getActData(actId).some((task) => !task.State && task.Count >= targetOf(task));
  }

  sPnTRInfo(): void {
    const actId = this.getActIdByType(ActKHType.Recharge);
    if (!actId) return;
    const tasks = this.getActData(actId);
    const rows = Config.I.Cfg_SY_ActTask[actId] ?? {};
    // The row after a task that still runs may be hidden, and then all that follow are.
    const hiddenFrom = tasks.findIndex(({ TaskId }, at) => {
      const before = tasks[at - 1];
      return (rows[TaskId]?.ShowCond ?? 0) > 0 && !(before && (before.State || before.Count >= targetOf(before)));
    });
    const shown = tasks.slice(0, hiddenFrom < 0 ? undefined : hiddenFrom).map((task): RechargeRow => {
      const targetCount = targetOf(task);
      const state = task.State ? 2 : Number(task.Count >= targetCount);
      const prize = SYRGIndex.I.itemsOf(rows[task.TaskId]?.GroupPrize ?? 0);
      return { taskid: task.TaskId, targetCount, currentCount: task.Count, state, prize };
    });
    this.allList = STATE_ORDER.flatMap((state) => shown.filter((row) => row.state === state));
  }

  // The wish rankings

  getWishData = (actId: number) => this.wishes.get(actId);
  /** 0 when not ranked. */
  getMyActRank = (actId: number) => this.wishes.get(actId)?.MyRank ?? 0;
  getMyActScore = (actId: number) => this.wishes.get(actId)?.MyScore ?? 0;
  getActRewardState = (actId: number) => this.wishes.get(actId)?.ReceiveAward === 1;

  setWishData(ranking: J2CSZActWishRankInfo): void {
    this.wishes.set(ranking.ActId, ranking);
    this.tellUpdate(ranking.ActId);
  }

  updateWishRank({ ActId }: { ActId: number }): void {
    const ranking = this.wishes.get(ActId);
    if (ranking) ranking.ReceiveAward = 1;
    this.tellUpdate(ActId);
  }

  /** Its reward waits: the ranking is final, and has not gone. */
  checkWishRankRed(kind: ActKHType): boolean {
    const actId = this.getActIdByType(kind) ?? 0;
    const now = ShenYM.I.getSYServerTimeMS();
    const end = this.getActEndTime(actId);
    if (end <= 0 || now < end || now >= this.getActCloseTime(actId)) return false;
    return this.getMyActRank(actId) > 0 && !this.getActRewardState(actId);
  }

  // The pass

  getActDataTrea = (): Readonly<PassRecord> => this.pass;
  getPassLevel = () => this.pass.Level;
  /** The levels up to which the free and the bought rewards were claimed. */
  getPassLevelRewardGR = () => this.pass.RewardGR;
  getPassLevelRewardSR = () => this.pass.RewardSR;
  isPassBuyPrize = () => this.pass.isBought;
  getPassBuyTimes = () => this.pass.BuyTimes;
  getPassTaskStateByTaskId = (taskId: number) => this.pass.tasks.get(taskId);

  setPassInfo({ Exp, Level, RewardGR, RewardSR, Buy, BuyTimes, Tasks }: J2CSZPassCheckInfo): void {
    const before = { ...this.pass };
    this.pass.Exp = Exp;
    this.pass.Level = Level;
    this.pass.RewardGR = RewardGR;
    this.pass.RewardSR = RewardSR;
    this.pass.isBought = Buy === 1;
    this.pass.BuyTimes = BuyTimes;
    if (Tasks.length) this.updatePassCheckTask(Tasks);
    if (Exp !== before.Exp) E.I.onE(EId.On_SYAct_Pass_UpdateExp);
    if (this.isPassKnown && Level > before.Level) E.I.onE(EId.On_SYAct_Pass_LevelChange);
    const isBought = BuyTimes > before.BuyTimes || (Buy === 1 && !before.isBought);
    if (this.isPassKnown && isBought) E.I.onE(EId.On_SYAct_Pass_BuyTimesResult);
    this.isPassKnown = true;
    this.tellUpdate(ActKHType.Treasure);
  }

  setPassRewards({ RewardGR, RewardSR }: J2CSZGetPassCheckPrize): void {
    this.pass.RewardGR = RewardGR;
    this.pass.RewardSR = RewardSR;
    E.I.onE(EId.On_SYAct_Pass_UpdateReward);
    E.I.onE(EId.On_RedDot_State_Change);
  }

  updatePassCheckTask(tasks: readonly SZTask[]): void {
    for (const task of tasks) this.pass.tasks.set(task.TaskId, task);
    E.I.onE(EId.On_SYAct_Pass_UpdateTask);
    E.I.onE(EId.On_RedDot_State_Change);
  }

  passTaskClaimed(taskId: number): void {
    const task = this.pass.tasks.get(taskId);
    if (task) task.S = PassTaskState.Ywc;
    E.I.onE(EId.On_SYAct_Pass_UpdateOneTask, taskId);
    E.I.onE(EId.On_RedDot_State_Change);
  }

  /** A level's reward waits. */
  checkTreaRedLevel(): boolean {
    const waits = (claimed: number, prize: 'Prize1' | 'Prize2') => {
      for (let level = claimed + 1; level <= this.pass.Level; level++) {
        if (Config.I.Cfg_SY_PassCheckLevel[SYActCfg.getPassIndexByLevel(level)]?.[prize]) return true;
      }
      return false;
    };
    return waits(this.pass.RewardGR, 'Prize1') || (this.pass.isBought && waits(this.pass.RewardSR, 'Prize2'));
  }

  checkTreaRedTaskByTypes(types: readonly number[]): boolean {
    return types.flatMap(SYActCfg.passTasks).some((row) => this.isPassTaskDue(row));
  }

  isPassTaskDue({ Id, TargetCount, TaskLock }: PassTask): boolean {
    const task = this.pass.tasks.get(Id);
    if (!task || task.S === PassTaskState.Ywc || (TaskLock === 1 && !this.pass.isBought)) return false;
    return task.I >= TargetCount;
  }

  checkTreaRedQmfl = () => this.checkTreaRedTaskByTypes([PassTaskType.Qmfl]);
  checkTreaRedTask = () =>
    this.checkTreaRedTaskByTypes(SYActCfg.passTaskTypes().filter((type) => type !== PassTaskType.Qmfl));

  private tellUpdate(actId: number): void {
    E.I.onE(EId.On_RedDot_State_Change);
    E.I.onE(EId.On_SYAct_Update, actId);
  }
}

const targetOf = ({ ActId, TaskId }: SZActTask) => Config.I.Cfg_SY_ActTask[ActId]?.[TaskId]?.TargetCount ?? 0;
