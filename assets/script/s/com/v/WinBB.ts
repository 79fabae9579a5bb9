import { guarded, instantiate, isValid, Label, loader, Node, type Prefab, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { rowsOf } from '#m/cfg/table';
import { GmMgr } from '#m/mgr/GmMgr';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { loadPrefab, maxTry } from '#m/ui/createUi';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFrm } from '#m/ui/WinFrm';
import { currentWish, isCalledOff, stand } from '#m/ui/wishes';
import { setSprite } from '#m/uts/sprites';
import type { ActTabData } from '#s/com/actCom/records';
import { ActM } from '#s/m/activy/ActM';
import { BOARD_TAB } from '#s/m/newAct/fndBao/xldx/ids';
import { RDM } from '#s/m/redDot/RDM';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { sayClosed } from '#s/uts/sayClosed';

interface Tab {
  button: Node;
  content: Node;
}

const TAB_PICTURES = 'i/m/newAct/tabImg/';
const BADGE_AT = { x: 58, y: 30 };
const SCROLL_SECONDS = 0.2;

/** The window that holds several activities, a tab for each. Their pages are `BigPage`s. */
export class WinBB extends CmpBse {
  /** The one that was opened last. */
  static override get I(): WinBB | null {
    return ([...UIMgr.I.winBBMap.values()].findLast(isValid) as WinBB | undefined) ?? null;
  }

  /** `actId` names the first tab, else `index` does; with `isOpenRedPage` an unlit one gives way to the first lit one. */
  static Show(winId: number, records: readonly ActTabData[] = [], index = 0, actId = 0, isOpenRedPage = false): void {
    const ui = UIMgr.I;
    const open = ui.winBBMap.get(winId);
    if (open instanceof WinBB && open.isValid) {
      stand(open.node, GmMgr.I.defaultUI);
      if (actId) open.onTabId(actId);
      else open.onTab(index);
      return;
    }
    const key = String(winId);
    if (ui.isPrefabLoading(key)) return;
    ui.addPrefabLoading(key);
    const arrived = (prefab: Prefab) => {
      ui.clearPrefabLoading(key);
      if (isCalledOff(currentWish())) return;
      const view = instantiate(prefab).need('', WinBB);
      view.setData(records, winId, actId ? WinBB.tabId2Index(actId, records) : index, isOpenRedPage);
      ui.winBBMap.set(winId, view);
      stand(view.node, GmMgr.I.defaultUI);
      ui.sceneCondition(1);
    };
    loadPrefab('p/com/WinBB', maxTry, arrived, () => ui.clearPrefabLoading(key));
  }

  /** Opens the window that holds the activity, on its tab. */
  static ShowAct(actId: number): void {
    const holds = (records: readonly ActTabData[]) => records.some(({ ActId }) => ActId === actId);
    const open = [...UIMgr.I.winBBMap.values()].find(
      (view) => view instanceof WinBB && view.isValid && holds(view.tabData),
    );
    const rows = rowsOf(Config.I.Cfg_WinAct_Data).flat();
    const winId =
      open instanceof WinBB
        ? open.winId
        : (rows.find((row) => row.ActivityId === actId)?.WinId ?? ActM.I().containersOf(actId).at(0));
    const records = winId === undefined ? [] : configuredTabs(winId);
    if (winId !== undefined && (open || holds(records))) WinBB.Show(winId, records, 0, actId);
    else sayClosed();
  }

  /** The first tab's, for an activity that has none. */
  static tabId2Index(actId: number, records: readonly ActTabData[]): number {
    return Math.max(
      0,
      records.findIndex(({ ActId }) => ActId === actId),
    );
  }

  /** Lends its bars, its paper and its fitting to the screen. */
  frame!: WinFrm;
  prefTab!: Node;
  TitleImg!: Sprite;
  bClose1!: Node;

  winId = 0;
  tabData: ActTabData[] = [];
  defaultTab = 0;
  isOpenRedPage = false;
  /** -1 while no tab is chosen. */
  currActId = -1;

  /** By activity id. */
  private readonly tabs = new Map<number, Tab>();

  get actIdArray(): number[] {
    return this.tabData.map(({ ActId }) => ActId);
  }

  get currIndex(): number {
    return this.actIdArray.indexOf(this.currActId);
  }

  setData(records: readonly ActTabData[], winId: number, defaultTab = 0, isOpenRedPage = false): void {
    this.tabData = [...records];
    this.winId = winId;
    this.defaultTab = defaultTab;
    this.isOpenRedPage = isOpenRedPage;
  }

  override start(): void {
    const { frame } = this;
    frame.init(() => this.closeSelf(), []);
    frame.onGone = () => this.unregister();
    this.TitleImg.node.parent = frame.title.node.parent;
    this.bClose1.parent = frame.head.children[0];
    this.updateUI();
    this.onTab(this.firstTab(), true);
    frame.node_SV.on('size-changed', () => this.scrollToTab(this.currIndex, true), this);
    this.addE(EId.On_ActivityClosed, this.remTab);
    this.addE(EId.On_OpenNewActivity, this.addTab);
    this.addE(EId.On_ActivityTimeChange, this.updateUI);
  }

  closeSelf(): void {
    this.frame.colse();
  }

  override colse(): void {
    this.closeSelf();
  }

  /** Gives every record its button and its content node, in the records' order, and takes away those of no record. */
  updateUI(): void {
    for (const [actId, { button, content }] of this.tabs) {
      if (this.actIdArray.includes(actId)) continue;
      button.destroy();
      content.destroy();
      this.tabs.delete(actId);
    }
    this.tabData.forEach((record, index) => {
      const { button } = this.tabs.get(record.ActId) ?? this.buildTab(record.ActId);
      button.setSiblingIndex(index);
      this.addRed(button, record);
    });
  }

  /** For activities that have begun while the window is open. */
  addTab(): void {
    const records = configuredTabs(this.winId);
    if (records.length) this.takeTabs(records);
  }

  /** Those that end together go together, so that none of them is opened on the way. */
  remTab(actId: number, ended: readonly number[]): void {
    if (!this.tabs.has(actId)) return;
    this.takeTabs(this.tabData.filter(({ ActId, isFuncClass }) => isFuncClass || !ended.includes(ActId)));
  }

  onTabId(actId: number): void {
    this.onTab(this.actIdArray.indexOf(actId));
  }

  onTab(index: number, force = false): void {
    const record = this.tabData[index];
    const tab = record && this.tabs.get(record.ActId);
    if (record && !tab) this.defaultTab = index;
    if (!tab || (!force && index === this.currIndex)) return;
    this.currActId = record.ActId;
    this.frame.setTitle(record.title);
    this.frame.title.node.active = !record.titleImg;
    this.TitleImg.node.active = Boolean(record.titleImg);
    if (record.titleImg) setSprite(this.TitleImg, `i/m/newAct/titleImg/${record.titleImg}`);
    for (const other of this.tabData) {
      const { button, content } = this.tabs.get(other.ActId) as Tab;
      content.active = other === record;
      dress(button, other, other === record);
    }
    this.scrollToTab(index, force);
    // Last, because a page may close the window or choose another tab.
    guarded(`activity ${record.ActId}`, () => record.onFunc(tab.content, this));
  }

  /** Every type above 0 is the mark of double rewards. */
  showTag(button: Node, type: number): void {
    button.need('Tag').active = type > 0;
  }

  private takeTabs(records: ActTabData[]): void {
    if (records.length === 0) {
      this.closeSelf();
      return;
    }
    this.tabData = records;
    this.updateUI();
    this.onTab(Math.max(0, this.currIndex), true);
  }

  private firstTab(): number {
    const isLit = ({ redId }: ActTabData) => Boolean(redId && RDM.I.isRed(redId));
    const usual = this.tabData[this.defaultTab];
    const lit = this.isOpenRedPage && usual?.redId && !isLit(usual) ? this.tabData.findIndex(isLit) : -1;
    if (lit >= 0) return lit;
    return usual ? this.defaultTab : 0;
  }

  private buildTab(actId: number): Tab {
    const tab = { button: instantiate(this.prefTab), content: new Node(`page${actId}`) };
    tab.button.active = true;
    tab.content.active = false;
    this.frame.tabRow.addChild(tab.button, 0, `tab${actId}`);
    this.frame.content.addChild(tab.content);
    UIMgr.I.clk(tab.button, () => this.onTabId(actId), this);
    this.tabs.set(actId, tab);
    return tab;
  }

  private addRed(button: Node, record: ActTabData): void {
    const { ActId, isFuncClass } = record;
    if (!isFuncClass) {
      record.redId = RId.ActBase + ActId;
      this.showTag(button, ActM.I().getAcvitityData(ActId).ShowTagType);
    } else if (ActId === BOARD_TAB) record.redId = RId.Xldx_Btn;
    if (record.redId) RedDot.Add(record.redId, button, BADGE_AT);
  }

  private scrollToTab(index: number, atOnce: boolean): void {
    this.frame.tabRow.$Layout?.updateLayout();
    this.frame.tabBar.ScrollTo(Math.max(0, index - 1), atOnce ? 0 : SCROLL_SECONDS);
  }

  private unregister(): void {
    const { winBBMap } = UIMgr.I;
    if (winBBMap.get(this.winId) === this) winBBMap.delete(this.winId);
    UIMgr.I.sceneCondition(2);
  }
}

const configuredTabs = (winId: number): ActTabData[] => ActM.I().tabsOfContainer(winId);

function dress(button: Node, { title, img, mark }: ActTabData, chosen: boolean): void {
  setSprite(button.need('imgBg', Sprite), `i/com/b/${chosen ? 'btn_01' : 'btn_02'}`);
  const caption = `${TAB_PICTURES}${img}_${chosen ? 'on' : 'off'}`;
  const isDrawn = Boolean(img) && loader.has('spriteFrame', caption);
  button.need('imgTitle').active = isDrawn;
  if (isDrawn) setSprite(button.need('imgTitle', Sprite), caption);
  button.need('on', Label).string = chosen && !isDrawn ? title : '';
  button.need('off', Label).string = chosen || isDrawn ? '' : title;
  button.need('SpriteMark').active = Boolean(mark);
  if (mark) setSprite(button.need('SpriteMark', Sprite), TAB_PICTURES + mark);
}
