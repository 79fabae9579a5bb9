import { act, instantiate, Node, type Prefab, Sprite } from '#engine';
import { ResMgr } from '#m/mgr/ResMgr';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Game } from '#m/sdk/Game';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { setSprite } from '#m/uts/sprites';
import { page } from '#page/page';
import { GuideM } from '#s/m/guide/GuideM';
import { ThmGM } from '#s/m/newAct/thmGft/ThmGM';
import { ThmGN } from '#s/m/newAct/thmGft/ThmGN';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import type { Activity } from '#types/proto';
import { ActKinds } from './ActKinds';
import { ActM } from './ActM';
import { ActivityId, Area, CONTAINER_KIND } from './kinds';

const FOLD_SECONDS = 0.2;
const FOLDED_X = -1000;
/** Where the top area rests. */
export const TOP_AREA_X = 36 - 360;
const HELD_BACK = [
  ActivityId.SyFirstId,
  ActivityId.SyActKH,
  ActivityId.DrgWsh,
  ActivityId.ZszzAct,
  ActivityId.TianTiAct,
];
/** The places of the top area that stay empty for the side area's sake. */
const KEPT_FREE = [18, 24];
const PLACEHOLDER = '_ActPlaceholder_';
const THEME_BUTTON = 'ThmBtn';
const PLATFORM_ICON = 'platformIcon1';
const PUSH_DELAY_MS = 500;

const isOffered = (state: number) => state === 1 || state === 3 || state > 10;

/** One area of the lobby: an entrance for each of its activities, and the button that folds them away. */
export class LobActArea extends CmpBse {
  static override readonly settings: readonly string[] = ['areaId'];

  areaId: number = Area.top;
  btnOC!: Node;
  /** It slides, and holds `content`. */
  row!: Node;
  content!: Node;

  readonly ActivityAreaMap = new Map<number, Node>();
  readonly ThemAreaMap = new Map<number, Node>();
  readonly black_ids = new Set<number>();
  curareaArray: Activity[] = [];
  /** It is unfolded. */
  anikey = true;
  hideActNum = 0;

  private curbtnRotate = 0;
  private themeLayouts = 0;

  override start(): void {
    this.curbtnRotate = this.btnOC.need('Sprite').angle;
    this.addE(EId.On_ActivityTimeChange, this.sAreaAct);
    this.addE(EId.On_Telcop, this.Telcop);
    if (this.areaId === Area.second) this.startSecond();
    else this.addE(EId.On_LobAreaSwitch, this.aniUp);
    if (this.areaId === Area.top) this.startTop();
    this.sAreaAct();
    ThmGN.I.CGiftList();
  }

  sAreaAct(): void {
    const store = ActM.I();
    const order = ({ Order, ActId }: Activity) => 1_000_000 * Order + ActId;
    const records = store
      .getAreaActivitys(this.areaId)
      .map((id) => store.getAcvitityData(id))
      .filter(({ ActId, Type }) => (Type !== CONTAINER_KIND || store.haveChild(ActId)) && !store.isMoreChild(ActId))
      .sort((a, b) => order(a) - order(b));
    this.curareaArray = records;
    if (this.areaId === Area.top) E.I.onE(records.length ? EId.On_TopActAreaShow : EId.On_TopActAreaHide);
    // Of two layouts that wait for the prefab only the later counts.
    const fill = (prefab?: Prefab) => records === this.curareaArray && this.layOut(prefab);
    if (records.length) ResMgr.I.getPrefab('p/m/newAct/com/ActBtn', fill, this);
    else fill();
  }

  sAreaThm(): void {
    const gifts = ThmGM.I.gList().filter(({ State }) => isOffered(State));
    const layout = ++this.themeLayouts;
    destroyAll(this.ThemAreaMap);
    const fill = (prefab: Prefab) => {
      if (layout !== this.themeLayouts) return;
      const pushes = gifts.flatMap((gift) => {
        if (this.ThemAreaMap.has(gift.GoodID)) return [];
        const node = instantiate(prefab);
        node.name = THEME_BUTTON;
        this.content.insertChild(node, this.ThemAreaMap.size);
        this.ThemAreaMap.set(gift.GoodID, node);
        Views.ThmBtn.of(node)?.setData(gift, true);
        const data = gift.State === 1 && ThmGM.I.gPhDt(gift.GoodID);
        return data ? [{ data, node }] : [];
      });
      pushes.sort((a, b) => a.data.GroupOrder - b.data.GroupOrder);
      this.after(PUSH_DELAY_MS, () => {
        const standing = pushes.filter(({ node }) => node.isValid);
        if (standing.length) E.I.onE(EId.On_AddPushData, standing);
      });
      this.uptOpnBtn();
    };
    if (gifts.length) ResMgr.I.getPrefab('p/m/newAct/com/ThmBtn', fill, this);
  }

  /** Entrances also come and go by themselves, and other features add their medallions. */
  override uptPerS(): void {
    this.uptOpnBtn();
  }

  uptOpnBtn(): void {
    this.btnOC.active = !this.anikey || this.content.children.some(({ active }) => active);
  }

  onFoldTap(): void {
    if (this.btnOC.need('NoInput').active) return;
    this.aniUp(!this.anikey);
    GuideM.I.actCb_K = !GuideM.I.actCb_K;
    if (this.areaId === Area.top) E.I.onE(EId.On_aniUp);
    else E.I.onE(EId.On_Hide_Push, this.anikey);
  }

  aniUp(unfold: boolean): void {
    const { row, btnOC } = this;
    const isSecond = this.areaId === Area.second;
    const arrow = btnOC.need('Sprite');
    const blocker = btnOC.need('NoInput');
    this.anikey = unfold;
    if (unfold) row.x = FOLDED_X;
    row.active = blocker.active = true;
    const restX = isSecond ? 0 : TOP_AREA_X;
    const arrived = () => {
      row.active = unfold;
    };
    row.stopAllActions();
    row.runAction(
      act.sequence(act.moveTo(FOLD_SECONDS, unfold ? restX : FOLDED_X, row.y, 'quadInOut'), act.call(arrived)),
    );
    arrow.stopAllActions();
    arrow.runAction(act.rotateTo(FOLD_SECONDS, this.curbtnRotate + (unfold ? 0 : 180)));
    this.after(FOLD_SECONDS * 1000, () => {
      blocker.active = false;
    });
    const state = btnOC.getChildByName('SpriteState')?.getComponent(Sprite);
    if (state) setSprite(state, `i/m/main/city/${unfold ? 'font_shouqi' : 'font_zhankai'}`);
    const badge = this.areaId === Area.top ? RId.ActArea_2 : RId.ActArea_3;
    RedDot.Add(unfold ? RId.False : badge, btnOC, { x: 15, y: 15 });
    if (isSecond) E.I.onE(EId.On_LobAreaSwitch, unfold);
  }

  Telcop(fold: boolean): void {
    this.node.active = !fold;
  }

  onAddBlackActId(actId: number): void {
    this.black_ids.add(actId);
    this.blackListHandler();
  }

  onRemoveBlackActId(actId: number): void {
    this.black_ids.delete(actId);
    this.blackListHandler();
  }

  /** A place is kept free once the entrances reach beyond it. */
  addPhr(): void {
    for (const child of this.content.children.filter(({ name }) => name === PLACEHOLDER)) child.destroy();
    for (const place of KEPT_FREE) {
      if (this.content.childrenCount - this.hideActNum <= place) return;
      const placeholder = new Node(PLACEHOLDER);
      placeholder.setContentSize(this.content.children[0].width, 80);
      this.content.insertChild(placeholder, place + this.hideActNum);
    }
  }

  private startTop(): void {
    this.addE(EId.On_Act_AddBlackActId, this.onAddBlackActId);
    this.addE(EId.On_Act_RemoveBlackActId, this.onRemoveBlackActId);
    for (const id of HELD_BACK) this.black_ids.add(id);
    for (const id of HELD_BACK) ActKinds.I.byId[id]?.blackActEvent?.();
    if (RoleM.I.d.SL_Open === 1) this.black_ids.delete(ActivityId.DrgWsh);
  }

  private startSecond(): void {
    this.addE(EId.On_ThemeGift_List, this.sAreaThm);
    this.addEach([EId.On_LobFstActTimeOut, EId.On_FirstBtn_Over], this.uptOpnBtn);
    this.sAreaThm();
  }

  private layOut(prefab: Prefab | undefined): void {
    const { content } = this;
    destroyAll(this.ActivityAreaMap);
    if (prefab) for (const record of this.curareaArray) this.addActivityBtn(prefab, record);
    if (this.areaId === Area.top) {
      if (page.sdk_ActBtnIconLink) ActM.I().addTopActIcon(content, page.sdk_ActBtnIconLink, PLATFORM_ICON);
      if (Game.I.customerService) ActM.I().addCustomerIcon(content);
      // They outlast a layout, and stay behind the new entrances.
      for (const name of [PLATFORM_ICON, 'customer'])
        content.getChildByName(name)?.setSiblingIndex(content.childrenCount - 1);
      this.blackListHandler();
    }
    this.uptOpnBtn();
  }

  private addActivityBtn(prefab: Prefab, record: Activity): void {
    const node = instantiate(prefab);
    this.content.addChild(node, 0, `act${record.ActId}`);
    this.ActivityAreaMap.set(record.ActId, node);
    Views.ActBtn.of(node)?.setData(record, this.areaId, record.HideTimestamp !== 1);
  }

  private blackListHandler(): void {
    const entrances = [...this.ActivityAreaMap].filter(([, node]) => node.isValid);
    for (const [actId, node] of entrances) node.active = !this.black_ids.has(actId);
    this.hideActNum = entrances.filter(([, node]) => !node.active).length;
    this.addPhr();
  }
}

function destroyAll(buttons: Map<number, Node>): void {
  for (const node of buttons.values()) if (node.isValid) node.destroy();
  buttons.clear();
}
