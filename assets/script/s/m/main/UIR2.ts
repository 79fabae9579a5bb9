import { instantiate, type Node, type Prefab, type ScrollView } from '#engine';
import type { Row } from '#m/cfg/Config';
import { DragonBall, DragonBallId } from '#m/mgr/DragonBall';
import { GmMgr } from '#m/mgr/GmMgr';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { ResMgr } from '#m/mgr/ResMgr';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { stand } from '#m/ui/wishes';
import { ActNoticeM } from '#s/m/actNotice/ActNoticeM';
import { ActNtM } from '#s/m/actNte/ActNtM';
import type { ActShowIt } from '#s/m/actNte/kinds';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { openBig } from '#s/uts/openBig';
import { listedActivities, mayPush } from './activityRules';
import { FUNCTION } from './functionIds';
import { LobbyUIGroup, LobUI } from './LobUI';

declare module '#engine/scene/Node' {
  interface Node {
    /** The function of the activity entry that the node shows. */
    clientId?: number;
    /** The activity of the notice icon that the node shows. */
    actId?: number;
  }
}

const PER_ROW = 3;
const MOST_WITHOUT_SCROLLING = 12;
const ROW_HEIGHT = 150;
const GRID_WIDTH = 375;
const ONE_ROW = { type: 'horizontal', align: 'keep' } as const;
const GRID = { type: 'grid', align: 'center' } as const;

/** The activity column: today's timed activities, the notice icons, and the popup when an activity begins. */
export class UIR2 extends CmpBse {
  declare static readonly I: UIR2 | null;

  nde_Xjzj!: Node;
  nde_Main!: Node;
  nde_Bg!: Node;
  /** Its parent is the fold-out panel. */
  nde_actCnt!: ScrollView;
  nde_actClose!: Node;
  ActNoticeNodes!: Node;
  NodeFucTip!: Node;

  actList: ActShowIt[] = [];
  /** The flying sword race, while it is listed. */
  yjfxAct: ActShowIt | null = null;

  private get rows(): Node {
    return this.nde_actCnt.node.need('view/content');
  }

  override onLoad(): void {
    const refreshes = [
      EId.On_Activity_Show,
      EId.On_ActStartChange,
      EId.On_ActivityKuaFuIconChange,
      EId.On_ServerTime,
      EId.On_SectInfo,
      EId.On_SYLM_UpdateStatus,
      EId.On_Game_ServerAge,
      EId.On_Activity_Update,
    ];
    this.addEach([...refreshes, RoleM.I.getAttrEId('Level')], this.actNtUp);
    this.addE(EId.On_XJZJ_Red, this.xjzjRed);
    this.addE(EId.On_ActNotice_Up, this.onUpActNotice);
    this.addE(EId.On_Activity_Popup, this.onActShow);
    this.addE(EId.On_Activity_Popup_Up, this.releasePopups);
    RedDot.Add(RId.Sect_YJYM, this.nde_Xjzj, { x: 45, y: 35 });
    this.releasePopups();
    DragonBall.I.AddOne(DragonBallId.ActNoticePush, true);
  }

  override start(): void {
    LobUI.I?.AddUIGroup(LobbyUIGroup.entranceTip, this.NodeFucTip);
    this.actNtUp();
    this.onUpActNotice();
    UIMgr.I.clk(this.nde_Xjzj, () => openBig('p/m/newAct/xjzj/XJZJ'), this);
    UIMgr.I.clk(this.nde_actClose, this.hidePanel, this);
  }

  /** Sizes the fold-out list for its entries. */
  showAct(list: readonly ActShowIt[]): void {
    const { nde_actCnt: scroller, nde_Bg: ground, rows } = this;
    const inOneRow = list.length <= PER_ROW;
    const scrolls = list.length > MOST_WITHOUT_SCROLLING;
    Object.assign(rows.$Layout ?? {}, inOneRow ? ONE_ROW : GRID);
    if (inOneRow) for (const row of rows.children) row.y = 0;
    else rows.width = GRID_WIDTH;
    scroller.node.x = inOneRow ? -20 : -30;
    const height = ROW_HEIGHT * Math.ceil(Math.min(list.length, MOST_WITHOUT_SCROLLING) / PER_ROW) + 20;
    for (const port of [scroller.node, scroller.node.need('view')])
      port.setContentSize(scrolls ? 370 : port.width, height);
    ground.setContentSize(scrolls ? 400 : ground.width, height + 20);
    rows.y = inOneRow ? 0 : height / 2;
    scroller.enabled = scrolls;
  }

  private actNtUp(): void {
    this.nde_Xjzj.active = OpenLmtM.isOpen(FUNCTION.crossRealm);
    this.nde_Main.active = OpenLmtM.isOpen(FUNCTION.calendar);
    if (!this.nde_Main.active) return;
    hideChildren(this.rows);
    hideChildren(this.nde_Main);
    this.actList = listedActivities(ActNtM.I.showAct());
    this.yjfxAct = this.actList.findLast(({ clientId }) => clientId === FUNCTION.swordRace) ?? null;
    if (this.actList.length <= 1) this.hidePanel();
    if (this.actList.length === 0) this.showAct([]);
    else ResMgr.I.getPrefab('p/m/actNte/com/ActNIn', (cell) => this.fillEntries(cell), this);
  }

  private fillEntries(cell: Prefab): void {
    const fill = (node: Node, entry: ActShowIt) => {
      node.clientId = entry.clientId;
      Views.ActNIn.of(node)?.upUi(entry);
    };
    for (const [index, entry] of this.actList.entries()) {
      if (index === 0) fill(shownChild(this.nde_Main, 0, cell), entry);
      fill(shownChild(this.rows, index, cell), entry);
    }
    this.showAct(this.actList);
  }

  hidePanel(): void {
    const panel = this.nde_actCnt.node.parent;
    if (panel) panel.active = false;
  }

  private xjzjRed(): void {
    const isListed = this.actList.some(({ clientId }) => clientId === FUNCTION.swordRace);
    this.nde_Xjzj.need('SpriteRed').active = isListed && Boolean(ActNtM.I.yjRed);
  }

  private onUpActNotice(): void {
    const openNotices = () => ActNoticeM.I.getOpenNoticeInfo();
    hideChildren(this.ActNoticeNodes);
    this.ActNoticeNodes.active = openNotices().length > 0;
    if (!this.ActNoticeNodes.active) return;
    const fill = (cell: Prefab) => {
      for (const [index, notice] of openNotices().entries()) {
        const icon = shownChild(this.ActNoticeNodes, index, cell);
        icon.actId = notice.ActiveId;
        Views.ActNIcon.of(icon)?.upUi(notice);
      }
    };
    ResMgr.I.getPrefab(UI_PH.ActNIcon, fill, this);
  }

  private onActShow(activity: Row<'Cfg_Active_Data'>): void {
    if (!mayPush(activity)) return;
    const push = (prefab: Prefab) => {
      const { topUI } = GmMgr.I;
      const name = `ActPsh${activity.ActId}`;
      if (!topUI.getChildByName(name)) stand(Object.assign(instantiate(prefab), { name }), topUI);
      Views.ActPsh.of(topUI.need(name))?.upUi(activity);
    };
    ResMgr.I.getPrefab('p/m/actNte/ActPsh', push, this);
  }

  /** Activities that were already running at the login wait for this mark. */
  private releasePopups(): void {
    DragonBall.I.AddOne(DragonBallId.ActPrePopup, true);
  }
}

function hideChildren(holder: Node): void {
  for (const child of holder.children) child.active = false;
}

function shownChild(holder: Node, index: number, prefab: Prefab): Node {
  if (index >= holder.childrenCount) holder.addChild(instantiate(prefab));
  const child = holder.children[index];
  child.active = true;
  return child;
}
