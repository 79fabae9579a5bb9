import { Config, type Row, rowsOf } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import type { LiveTask } from '#m/sdk/host';
import { ModBse } from '#m/ui/ModBse';
import { numbersOf } from '#m/uts/itemTexts';
import { Now } from '#m/uts/serverClock';
import { single } from '#m/uts/single';
import type { ActTabData } from '#s/com/actCom/records';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import { type Activity, type ActivityIcon, Msg, type S2CLimitTimeFight, type TaskChoice } from '#types/proto';
import { ActKinds } from './ActKinds';
import { addCustomerIcon, addTopActIcon } from './extraIcons';
import { hangBadge } from './hangBadge';
import { Enum_ActivityType, LEAD_CLAIMABLE } from './kinds';
import { ShowActNode } from './ShowActNode';
import { setAniByType } from './setAniByType';

export { ActivityId, Enum_ActivityType } from './kinds';

type LeadRow = Row<'Cfg_LeadTo'>;

/** An entry that names both a container and an area counts for neither. */
const placesOf = ({ Icon }: Activity) => Icon.filter(({ Container, Pos }) => !Container !== !Pos);
const idsOf = (activities: Activity[]) => activities.map(({ ActId }) => ActId);

/** The activities that the server runs for the player. Every list is in the order of arrival. */
export class ActM extends ModBse {
  static I(): ActM {
    return single(ActM);
  }

  readonly areaArray: readonly number[] = [2, 3, 4, 5, 6, 7, 8, 9];
  readonly activityMap = new Map<number, Activity>();
  readonly LimitTimeFight = new Map<number, S2CLimitTimeFight>();
  TaskChoosePrize: TaskChoice[] = [];
  liveStreamingTaskArg: LiveTask[] = [];
  /** The container whose window was opened last. */
  SActId = 0;
  /** The app-rating popup has been shown. */
  isAppScore = false;
  /** Whose entrances the player has tapped today. */
  readonly tapped = new Set<number>();
  _LeadToDataList: LeadRow[] = [];

  readonly setAniByType = setAniByType;
  readonly addTopActIcon = addTopActIcon;
  readonly addCustomerIcon = addCustomerIcon;

  private readonly leadStates = new Map<number, 'claimed' | 'claimable'>();

  override init(): void {
    this.addE(EId.On_RedDot_Activity, this.onBadgeState);
    this.addE(EId.On_Game_ServerAge, () => this.tapped.clear());
    this.addE(EId.On_LiveStreaming_TaskBack, this.setLiveStreamingTaskArg);
    this.addE(EId.On_LiveStreaming_ReceiveRewards, this.changeLiveStreamingTask);
  }

  override onDrop(): void {
    this.clear();
  }

  clear(): void {
    for (const held of [this.activityMap, this.LimitTimeFight, this.leadStates, this.tapped]) held.clear();
    this.TaskChoosePrize = [];
    this.liveStreamingTaskArg = [];
    this._LeadToDataList = [];
    this.SActId = 0;
    this.isAppScore = false;
  }

  // The store

  setActiveData(activities: readonly Activity[]): void {
    const begun = idsOf(activities.filter(({ ActId }) => !this.activityMap.has(ActId)));
    for (const activity of activities) {
      this.activityMap.set(activity.ActId, activity);
      this.addBadge(activity);
    }
    for (const activity of activities) ActKinds.I.of(activity.ActId, activity.Type).arrived?.(activity);
    for (const id of begun) E.I.onE(EId.On_OpenNewActivity, id);
    if (begun.length < activities.length) E.I.onE(EId.On_ActivityIconChange);
    this.tellChange([]);
  }

  removeActivities(actIds: readonly number[]): void {
    const ended = actIds.filter((id) => this.activityMap.delete(id));
    for (const id of ended) {
      this.tapped.delete(id);
      RDM.I.ChgSta(RId.ActBase + id, false);
      E.I.onE(EId.On_ActivityClosed, id, ended);
    }
    if (ended.length) this.tellChange(ended);
  }

  /** A blank record, whose `ActId` is 0, for one that is not listed. */
  getAcvitityData(actId: number): Activity {
    return this.activityMap.get(Number(actId)) ?? new Msg.Activity();
  }

  isOpenById(actId: number): boolean {
    const { ActId, StartTime, EndTime, ActIsClosed } = this.getAcvitityData(actId);
    return ActId > 0 && !ActIsClosed && Now() >= StartTime && (EndTime <= 0 || Now() < EndTime);
  }

  gActTypeById(actId: number): number {
    return this.getAcvitityData(actId).Type;
  }

  getHelpIdByActId(actId: number): number {
    return this.getAcvitityData(actId).HelpId;
  }

  getActUnionStartDay(actId: number): number {
    return this.getAcvitityData(actId).UnionStartDay;
  }

  getActWorldLevel(actId: number): number {
    return this.getAcvitityData(actId).WorldLevel;
  }

  get hadZSRSActOpen(): boolean {
    return this.getTypeActivitys(Enum_ActivityType.ZSRS).length > 0;
  }

  // Where they are listed

  getTypeActivitys(kind: number): number[] {
    return idsOf([...this.activityMap.values()].filter(({ Type }) => Type === kind));
  }

  getAreaActivitys(area: number): number[] {
    return this.areaArray.includes(area) ? idsOf(this.listedAt('Pos', area)) : [];
  }

  getChildActivitys(containerId: number): number[] {
    return idsOf(this.moreChild(containerId));
  }

  moreChild(containerId: number): Activity[] {
    return containerId ? this.listedAt('Container', containerId) : [];
  }

  containersOf(actId: number): number[] {
    return placesOf(this.getAcvitityData(actId)).flatMap(({ Container }) => Container || []);
  }

  /** All activities of its containers, itself included. */
  getChildActivitysByChild(actId: number): number[] {
    return [...new Set(this.containersOf(actId).flatMap((id) => this.getChildActivitys(id)))];
  }

  /** The first of that kind that runs, or else the first that is listed, or 0. */
  getChildActIdByType(containerId: number, kind: number): number {
    const ids = idsOf(this.moreChild(containerId).filter(({ Type }) => Type === kind));
    return ids.find((id) => this.isOpenById(id)) ?? ids[0] ?? 0;
  }

  haveChild(actId: number): boolean {
    return this.moreChild(actId).length > 0;
  }

  isMoreChild(actId: number): boolean {
    return this.containersOf(actId).some((id) => this.gActTypeById(id) === Enum_ActivityType.ActMore);
  }

  getIconByPosAct(areaOrContainer: number, actId: number): number | undefined {
    return this.placeOf(areaOrContainer, actId)?.Icon;
  }

  getOrderByPosAct(areaOrContainer: number, actId: number): number | undefined {
    return this.placeOf(areaOrContainer, actId)?.Order;
  }

  /** The tabs of an activity window: its feature pages, and those of its activities that are listed. */
  gActTabData(windowId: number, extra?: unknown): ActTabData[] {
    const rows = Config.I.Cfg_WinAct_Data[windowId];
    if (!rows) console.error('活动容器id不存在:', windowId);
    return (rows ?? [])
      .filter(({ IsFuncCls, ActivityId }) => IsFuncCls || this.activityMap.has(ActivityId))
      .map((row) => ({
        ActId: row.ActivityId,
        isFuncClass: row.IsFuncCls,
        title: row.Title,
        img: row.Image,
        mark: row.Mark,
        titleImg: row.TitleImg,
        onFunc: (tab, window) => ShowActNode(row.ActivityId, tab, window, row.IsFuncCls, extra),
      }));
  }

  /** A container that the window table does not know has a tab for each child with a page. */
  tabsOfContainer(containerId: number): ActTabData[] {
    if (Config.I.Cfg_WinAct_Data[containerId]) return this.gActTabData(containerId);
    const order = ({ ActId, Order }: Activity) => this.getOrderByPosAct(containerId, ActId) || Order;
    return this.moreChild(containerId)
      .filter(({ ActId, Type }) => ActKinds.I.of(ActId, Type).page)
      .sort((a, b) => order(a) - order(b))
      .map(({ ActId, Name }) => ({ ActId, title: Name, onFunc: (tab, window) => ShowActNode(ActId, tab, window) }));
  }

  // Extras of single activities

  gTaskChoosePrize(taskId: number, order: number): TaskChoice | undefined {
    return this.TaskChoosePrize.find(({ TaskId, Order }) => TaskId === taskId && Order === order);
  }

  setTaskChoice(choice: TaskChoice): void {
    const former = this.gTaskChoosePrize(choice.TaskId, choice.Order);
    this.TaskChoosePrize = [...this.TaskChoosePrize.filter((other) => other !== former), choice];
  }

  getLimitTimeFight(actId: number): S2CLimitTimeFight | undefined {
    return this.LimitTimeFight.get(actId);
  }

  setLiveStreamingTaskArg(tasks: LiveTask[]): void {
    this.liveStreamingTaskArg = tasks;
  }

  changeLiveStreamingTask(task: LiveTask): void {
    this.liveStreamingTaskArg = this.liveStreamingTaskArg.map((held) => (held.id === task.id ? task : held));
    E.I.onE(EId.On_LiveStreaming_TaskChange, task);
  }

  // The lobby's lead-to row

  /** Both are ids joined by "|". A claimed row goes for good. */
  updateCurLeadData(claimed: string, claimable = ''): void {
    const states = this.leadStates;
    for (const id of numbersOf(claimed)) states.set(id, 'claimed');
    for (const id of numbersOf(claimable)) if (!states.has(id)) states.set(id, 'claimable');
    this._LeadToDataList = rowsOf(Config.I.Cfg_LeadTo)
      .filter(({ Id }) => states.get(Id) !== 'claimed')
      .map((row) => (states.has(row.Id) ? { ...row, GetType: LEAD_CLAIMABLE } : row))
      .sort((a, b) => a.Order - b.Order);
  }

  /** The first whose reward waits, or else the first. */
  getShowLeadToItem(claimed: string, claimable = ''): LeadRow | undefined {
    this.updateCurLeadData(claimed, claimable);
    return this._LeadToDataList.find(({ GetType }) => GetType === LEAD_CLAIMABLE) ?? this._LeadToDataList[0];
  }

  private listedAt(field: 'Pos' | 'Container', place: number): Activity[] {
    return [...this.activityMap.values()].filter((activity) => placesOf(activity).some((at) => at[field] === place));
  }

  private placeOf(place: number, actId: number): ActivityIcon | undefined {
    return placesOf(this.getAcvitityData(actId)).findLast(({ Container, Pos }) => (Container || Pos) === place);
  }

  /** The server's badge list may have come before the activity. One without a parent lights its container's. */
  private addBadge(activity: Activity): void {
    const id = RId.ActBase + activity.ActId;
    activity.RedInitState = Math.max(RDM.I.getRedState(id), 0);
    if (!RDM.I.checkOwnById(id)) RDM.I.addMap(id);
    const [container] = this.containersOf(activity.ActId);
    if (container && !RDM.I.getDataById(id).parentId) hangBadge(id, RId.ActBase + container);
    if (activity.RedInitState === 1) RDM.I.ChgSta(id, true);
  }

  private onBadgeState(actId: number, state: number): void {
    this.getAcvitityData(actId).RedInitState = state;
  }

  private tellChange(endedIds: number[]): void {
    E.I.onE(EId.On_ActivityTimeChange, endedIds);
    E.I.onE(EId.On_Activity_Update);
    E.I.onE(EId.On_RedDot_State_Change);
  }
}
