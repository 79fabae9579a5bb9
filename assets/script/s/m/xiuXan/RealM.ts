import { isValid, Node } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { Config, type Row, rowsOf } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { String2Item } from '#m/uts/itemTexts';
import { single } from '#m/uts/single';
import { TaskState } from '#s/m/task/TaskType';
import type { RealmPrize, RealmTask, S2CGetRealmPrizeInfo, S2CPlayerRealm, S2CRealmTask } from '#types/proto';
import { PrizeState } from './ids';
import { baseAttrsOf, fontOfTier } from './lines';

export interface RealmTaskRecord {
  cfg_D: Row<'Cfg_RealmTask_Data'>;
  sev_D?: RealmTask;
}

const TASK_ORDER = [TaskState.Done, TaskState.Running, TaskState.Claimed];
/** Later orders sit like the last one that is drawn. */
const DRAWN_ORDERS = 3;
const FIRST_COLOURED_QUALITY = 2;

/** The role's realm: its level, its tasks and its prizes. */
export class RealM extends ModBse {
  static get I(): RealM {
    return single(RealM);
  }

  /** Null until the realm has been opened. */
  RMInfo: Pick<S2CPlayerRealm, 'Level' | 'CurExp'> | null = null;
  DayPrizeState = PrizeState.Locked;
  prizes: readonly RealmPrize[] = [];

  private taskStates: readonly RealmTask[] = [];

  getLevMax(): number {
    return rowsOf(Config.I.Cfg_RealmLevel_Data).at(-1)?.Level ?? 0;
  }

  getLevInfo(level: number) {
    return Config.I.Cfg_RealmLevel_Data[level];
  }

  getOrderInfo(order: number) {
    return Config.I.Cfg_RealmOrder_Data[order];
  }

  getAttrInfo(attrId: number) {
    return baseAttrsOf(attrId);
  }

  getFontPath(quality: number): string {
    return fontOfTier(quality - FIRST_COLOURED_QUALITY);
  }

  /** Makes the meditating figure of a level the node's only child. */
  addRoleAni(node: Node, level: number, onShown?: ((figure: Node) => void) | null, roleId = RoleM.I.d.RoleId): void {
    const order = Math.min(this.getLevInfo(level)?.RealmLevel ?? 1, DRAWN_ORDERS);
    const sex = Config.I.Cfg_Job_Data.find(({ RoleID }) => RoleID === roleId)?.Sex ?? 1;
    const name = `figure_${order}_${sex}`;
    const shown = node.getChildByName(name);
    if (isValid(shown)) return void onShown?.(shown);
    // It stands before the sheet is in, so that the next call takes a late sheet away with it.
    const slot = new Node(name);
    node.clearChildren();
    node.addChild(slot);
    AiaCfg.I.showEffect(`e/realm/${name}`, slot, 'loop', () => onShown?.(slot));
  }

  /** What can be claimed comes first, what has been claimed last. */
  get tasks(): RealmTaskRecord[] {
    return this.taskStates
      .toSorted((a, b) => TASK_ORDER.indexOf(a.S) - TASK_ORDER.indexOf(b.S) || a.Id - b.Id)
      .flatMap((sev_D) => {
        const cfg_D = Config.I.Cfg_RealmTask_Data[sev_D.Id];
        return cfg_D ? { cfg_D, sev_D } : [];
      });
  }

  get canBreak(): boolean {
    const { Level = 0, CurExp = 0 } = this.RMInfo ?? {};
    const row = this.getLevInfo(Level);
    return row !== undefined && Level < this.getLevMax() && CurExp >= String2Item(row.Exp).num;
  }

  get hasTaskPrize(): boolean {
    return this.taskStates.some(({ S }) => S === TaskState.Done);
  }

  get hasOrderPrize(): boolean {
    return this.prizes.some((prize) => prize.PrizeState === PrizeState.Claimable);
  }

  setOpenRS(): void {
    E.I.onE(EId.On_RM_Open);
  }

  setCurLevel({ Level, CurExp, DayPrizeState }: S2CPlayerRealm): void {
    this.RMInfo = Level > 0 ? { Level, CurExp } : null;
    // 0 tells nothing, and must not offer a claimed prize again.
    if (DayPrizeState) this.DayPrizeState = DayPrizeState;
    if (this.RMInfo) E.I.onE(EId.On_RM_LevelChange);
  }

  setRMPrizeInfo({ Data }: S2CGetRealmPrizeInfo): void {
    this.prizes = Data;
    E.I.onE(EId.On_RM_PrizeChange);
  }

  setGetPrizeInfo(data: RealmPrize | null | undefined): void {
    this.prizes = this.prizes.map((prize) => (prize.RealmLevel === data?.RealmLevel ? data : prize));
    E.I.onE(EId.On_RM_PrizeChange);
  }

  setRealmTask({ Tasks }: S2CRealmTask): void {
    this.taskStates = Tasks;
    E.I.onE(EId.On_RM_TaskChange);
  }
}
