import type { Label, Node, RichText, Toggle } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { showEach } from '#m/ui/cells';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { Now } from '#m/uts/serverClock';
import type { TimeDw } from '#s/com/TimeDw';
import { RedDot } from '#s/m/redDot/RedDot';
import { TaskState } from '#s/m/task/TaskType';
import type { PrefectWarItem, PrefectWarTab, S2CGetPrefectWarData } from '#types/proto';
import { HubPage } from '../../v/HubPage';
import { JZM } from '../JZM';
import { JZN } from '../JZN';
import { ZJZFIT } from './ZJZFIT';
import { ZZJZBx } from './ZZJZBx';
import { ZZJZCp } from './ZZJZCp';

const TIP_SECONDS = 3;
const AFTER_RESET_MS = 500;

/** The page of the nine provinces: regions, their checkpoints and their star chests. */
export class ZZJZ extends HubPage {
  tabs: Toggle[] = [];
  locks: Node[] = [];
  list!: List;
  resetPanel!: Node;
  resetTime!: TimeDw;
  lockTip!: Node;
  lockLab!: RichText;
  freshTip!: Node;
  freshLab!: Label;
  starLab!: Label;
  passLab!: Label;
  /** A chest for each task of the region. */
  chests!: Node;

  private regions: PrefectWarTab[] = [];
  private checkPoints: PrefectWarItem[] = [];

  private get region(): PrefectWarTab | undefined {
    return this.regions[JZM.I.curTabId];
  }

  override onLoad(): void {
    this.addE(EId.On_GetPrefectWarData, this.initPData);
    this.addE(EId.On_Task_Change, this.initPrice);
    this.addEach([EId.On_S2CCreateTeam, EId.On_S2CJoinTeam], this.joinTeam);
  }

  override stData(): void {
    JZN.I.gPWarData();
  }

  onTab(toggle: Toggle): void {
    JZM.I.curTabId = this.tabs.indexOf(toggle);
    this.initWarList();
  }

  renderRow(item: Node, index: number): void {
    if (this.region) item.need('', ZZJZCp).upUi(this.region, this.checkPoints[index], index);
  }

  private initPData({ TabItems }: S2CGetPrefectWarData): void {
    if (TabItems.length < this.tabs.length) {
      MsgToast.ShowWithColor('数据数量不够');
      return;
    }
    this.regions = TabItems.toSorted((a, b) => a.TabId - b.TabId);
    const highest = this.regions.findLastIndex(({ UnlockState }) => UnlockState);
    const ofTeam = JZM.I.team?.Key4 ?? -1;
    JZM.I.curTabId = this.regions[ofTeam] ? ofTeam : Math.max(0, highest);
    for (const [index, lock] of this.locks.entries()) lock.active = !this.regions[index].UnlockState;
    this.initWarList();
  }

  private initWarList(): void {
    const { region } = this;
    if (!region) {
      MsgToast.ShowWithColor('当前数据有问题');
      return;
    }
    for (const [index, toggle] of this.tabs.entries()) toggle.setSilently(index === JZM.I.curTabId);
    this.checkPoints = region.Items.toSorted((a, b) => a.CpId - b.CpId);
    this.list.numItems = this.checkPoints.length;
    const stars = region.Items.reduce((sum, { Star }) => sum + Star, 0);
    this.starLab.string = String(stars);
    this.passLab.string = `已通关${region.PassTimes}次`;
    this.initState(region);
    const team = JZM.I.team?.Key4 === region.TabId ? JZM.I.team : undefined;
    if (team) this.joinTeam();
    const stage = team?.Key1 ?? region.CurCpId + 1;
    this.list.scrollTo(stage > this.checkPoints.length ? 0 : stage - 1, 0);
    this.initPrice();
  }

  private initState({ TabId, State, UnlockState, CurCpId, StateResetTimestamp }: PrefectWarTab): void {
    this.resetPanel.active = State > 0;
    this.lockTip.active = !State && !UnlockState;
    this.freshTip.active = !State && UnlockState > 0 && !CurCpId && !JZM.I.ResetWarState;
    this.lockLab.string = JZM.I.gLockTips(TabId);
    if (State) this.resetTime.stTime(Now(), StateResetTimestamp, () => this.after(AFTER_RESET_MS, this.startAnew));
    if (!this.freshTip.active) return;
    JZM.I.ResetWarState = true;
    this.countTipDown(TIP_SECONDS);
  }

  private startAnew(): void {
    JZM.I.ResetWarState = false;
    JZN.I.gPWarData();
  }

  private countTipDown(seconds: number): void {
    this.freshLab.string = `关闭倒计时（${seconds}）`;
    if (seconds) this.after(1000, () => this.countTipDown(seconds - 1));
    else this.freshTip.active = false;
  }

  private initPrice(): void {
    const model = JZM.I;
    const rows = model.getJZTaskCfg().filter(({ Param }) => Param === model.curTabId);
    showEach(this.chests, rows, (node, row, at) => {
      const state = model.chestState(row);
      const task = { param1: row.Id, param2: row.Type, state, reddot: state === TaskState.Done };
      node.name = `chest${at + 1}`;
      node.need('', ZZJZBx).initBox({ ...task, title: row.Name, itemList: row.Prize, target: row.TargetCount });
    });
    for (const [tab, { node }] of this.tabs.entries()) RedDot.add1(node, null, model.hasChest(tab));
  }

  private joinTeam(): void {
    const { team } = JZM.I;
    if (!team || !this.node.activeInHierarchy) return;
    const isElsewhere = team.Key4 !== JZM.I.curTabId;
    JZM.I.curTabId = team.Key4;
    // The region's list comes back here.
    if (isElsewhere && this.region) return void this.initWarList();
    Views.CTMain.I?.colse();
    if (!ZJZFIT.I) ZJZFIT.Show(team.Key1, team.Key3);
  }
}
