import { isValid, type Node, type Toggle } from '#engine';
import { isStageFight } from '#m/cfg/battleKinds';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { Now } from '#m/uts/serverClock';
import { CTeamM } from '../CTeamM';
import { CTeamN } from '../CTeamN';
import { TeamTab, type TeamTarget } from '../ids';
import { CTMyTm } from './CTMyTm';
import { CTTmIt } from './CTTmIt';

const REFRESH_SECONDS = 3;

/** The team window of a feature: the open teams, and the player's own. */
export class CTMain extends WinSm<WinFS1> {
  private static shownLast: CTMain | null = null;

  static override get I(): CTMain | null {
    return isValid(CTMain.shownLast) ? CTMain.shownLast : null;
  }

  static Show(...target: TeamTarget): void {
    UIMgr.I.showWinFSmall1<CTMain>({ prefabName: 'p/m/com/createTeam/CTMain', title: '队伍列表' }, ...target);
  }

  tabs: Toggle[] = [];
  listPage!: Node;
  ownHolder!: Node;
  list!: List;
  noTeams!: Node;

  private target: TeamTarget = [0, 0, 0];
  private isOwnAsked = false;

  private get functionId(): number {
    return this.target[0];
  }

  override onShow(target: TeamTarget): void {
    CTMain.I?.colse();
    CTMain.shownLast = this;
    this.target = target;
    this.addE(EId.On_S2CGetTeams, this.showTeams);
    this.addEach([EId.On_S2CCreateTeam, EId.On_S2CJoinTeam, EId.On_S2CLeaveTeamOut], this.follow);
    this.addE(EId.On_CTeamFgt, this.colse);
    this.addE(EId.On_FIGHT_STAR, ({ T }) => !isStageFight(T) && CTeamM.I.haveTm(this.functionId) && this.colse());
    this.follow();
  }

  onTab(toggle: Toggle): void {
    const tab = Number(toggle.node.name);
    const lacksTeam = tab === TeamTab.own && !CTeamM.I.haveTm(this.functionId);
    if (lacksTeam) MsgToast.ShowWithColor('请先创建或加入队伍');
    this.sltTab(lacksTeam ? TeamTab.list : tab);
  }

  sltTab(tab: TeamTab): void {
    for (const [index, toggle] of this.tabs.entries()) toggle.setSilently(index === tab);
    this.listPage.active = tab === TeamTab.list;
    this.ownHolder.active = tab === TeamTab.own;
    this.setTit(tab === TeamTab.own ? '我的队伍' : '队伍列表');
    if (tab === TeamTab.list) CTeamN.I.c_Teams(...this.target);
    else if (!this.isOwnAsked) this.loadOwnPage();
  }

  refresh(): void {
    const wait = REFRESH_SECONDS - (Now() - (CTeamM.I.refTime[this.functionId] ?? 0));
    if (wait > 0) MsgToast.ShowWithColor(`${wait}秒后可刷新`);
    else CTeamN.I.c_Teams(...this.target);
  }

  create(): void {
    const [functionId, key1, key2, key3, , key4] = this.target;
    const model = CTeamM.I;
    if (model.haveTm(functionId)) MsgToast.ShowWithColor('离队后可创建');
    else model.checkInTeam(functionId, (may) => may && model.createTm(functionId, key1, key2, key3, null, key4));
  }

  renderRow(item: Node, index: number): void {
    const [functionId, key1, key2, key3 = 0, isCross = 0] = this.target;
    const team = CTeamM.I.FBTeams[functionId]?.[index];
    if (team) item.need('', CTTmIt).uptDt(functionId, key1, key2, key3, isCross, team);
  }

  /** The page of the own team closes itself with the team. */
  private follow(): void {
    const hasTeam = CTeamM.I.haveTm(this.functionId);
    if (!hasTeam) this.isOwnAsked = false;
    this.sltTab(hasTeam ? TeamTab.own : TeamTab.list);
  }

  private loadOwnPage(): void {
    this.isOwnAsked = true;
    const callFunc = (node: Node) => node.need('', CTMyTm).refresh(...this.target);
    UIMgr.I.createUi({ prefabName: 'p/m/com/createTeam/CTMyTm', parent: this.ownHolder, callFunc });
  }

  private showTeams(): void {
    const count = CTeamM.I.FBTeams[this.functionId]?.length ?? 0;
    this.list.numItems = count;
    this.noTeams.active = count === 0;
  }
}
