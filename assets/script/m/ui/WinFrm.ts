import {
  clamp,
  DESIGN_SIZE,
  instantiate,
  Label,
  type Node,
  Pin,
  type Size,
  Sprite,
  type SpriteFrame,
  stage,
} from '#engine';
import type { ScrollView_LR } from '#m/com/ScrollView_LR';
import { EId } from '#m/net/EId';
import { Game } from '#m/sdk/Game';
import { Utils } from '#m/uts/Utils';
import { CmpBse } from './CmpBse';
import { isDotted } from './dotOf';
import type { TallPage } from './TallPage';
import { CLOSE_SOUND, Taps } from './Taps';
import { WinCnt } from './WinCnt';
import { destroyFading, fadeIn, slideIn } from './windowMotion';

export interface TabRecord {
  text: string;
  value: number;
  func(value: number): void;
  selected: boolean;
  redDot: boolean;
  selSprite?: SpriteFrame;
  noSelSprite?: SpriteFrame;
  selImgPath?: string;
  noSelImgPath?: string;
}

const BAR_SLIDE = 70;
const PAGE_SLIDE = 28;
/** The backdrop ends there. */
const MOST_EXTRA_HEIGHT = 320;
const TAB_SCROLL_SECONDS = 0.2;
const BADGE_CHECK_SECONDS = 0.3;

/** The frame of a big window: title bar, paper, and a foot with the back button and the tabs. */
export class WinFrm extends CmpBse {
  /** Takes the view. Its origin is the centre of the screen. */
  content!: Node;
  title!: Label;
  btn_back!: Node;
  node_SV!: Node;
  tabBar!: ScrollView_LR;
  tabRow!: Node;
  tabTemplate!: Node;
  /** Stand for the badges of the tabs that are scrolled out of sight. */
  badgeBefore!: Node;
  badgeBeyond!: Node;
  /** The two bars stand at the edges of the screen; their one child slides in. */
  head!: Node;
  foot!: Node;
  /** Paper and content. */
  page!: Node;
  paper!: Sprite;
  bareRim!: Node;
  crest!: Node;

  /** The tab buttons by index, the hidden ones included. */
  btns: Node[] = [];
  currIndex = 0;
  dontChangeTitleByBtn = false;
  btnDisplayFunc: (index: number) => boolean = () => true;
  btnClickFunc: (index: number) => boolean = () => true;
  isLocked: (index: number) => boolean = () => false;
  /** Tells the window manager, whoever has destroyed the frame. */
  onGone: (() => void) | null = null;

  /** The pages that are shown in it. */
  readonly pages = new Set<TallPage>();

  /** The height between the bars beyond that of the design size, and how much of it the paper has taken. */
  private room = 0;
  private extra = 0;
  private hasOwnSize = false;
  private tabs: readonly TabRecord[] = [];
  /** Kept, because after a soft restart `WinCnt.I` is a counter that never counted this frame. */
  private counter?: WinCnt;

  override onLoad(): void {
    this.counter = WinCnt.I;
    this.counter.openNumPlus();
    stage.on('resize', this.keepClearOfNotch, this);
    this.keepClearOfNotch();
    // The backdrop is there at once: what lay behind it is no longer drawn.
    slideIn(this.head.children[0], BAR_SLIDE);
    slideIn(this.foot.children[0], -BAR_SLIDE);
    slideIn(this.page, -PAGE_SLIDE);
    fadeIn(this.page);
  }

  override start(): void {
    for (const node of [this.node_SV, this.tabRow]) node.on('size-changed', this.fitTabs, this);
    this.fitTabs();
    this.schedule(this.markArrows, BADGE_CHECK_SECONDS);
    // A tab may open while the window stands.
    this.addEach([EId.On_RoleAttr_Change, EId.On_Game_ServerAge], this.markLocks);
  }

  override onDestroy(): void {
    this.counter?.openNumLess();
    this.tellGone();
  }

  /**
   * @param showSui puts the crest on the foot
   * @param usebg1 leaves the paper out, for a view that brings its own ground
   * @param size of the paper
   */
  init(closedFunc: () => void, data: readonly TabRecord[], showSui = false, usebg1 = false, size?: Size): void {
    Taps.I.clk(this.btn_back, () => closedFunc(), this, null, false, CLOSE_SOUND);
    this.crest.active = showSui;
    this.paper.enabled = !usebg1;
    this.bareRim.active = usebg1;
    this.hasOwnSize = Boolean(size);
    if (size) {
      this.paper.node.setContentSize(size.width, size.height);
      this.extra = 0;
    }
    this.tabs = data;
    this.btns = data.map((tab, index) => this.buildTab(tab, index));
    const selected = data.findIndex((tab) => tab.selected);
    this.setCurrentByIndex(selected >= 0 ? selected : this.btns.findIndex((button) => button.active));
  }

  /** Marks a tab as the current one without calling its function. */
  setCurrentByIndex(index: number): void {
    if (!this.tabs[index]) return;
    this.currIndex = Number(index);
    this.btns.forEach((button, other) => {
      button.need('on').active = other === this.currIndex;
      button.need('off').active = other !== this.currIndex;
    });
    this.markLocks();
    if (!this.dontChangeTitleByBtn) this.setTitle(this.tabs[index].text);
    this.revealTab(TAB_SCROLL_SECONDS);
  }

  setTitle(text: string): void {
    this.title.string = text;
  }

  showTab(index: number, shown: boolean): void {
    if (this.btns[index]) this.btns[index].active = shown;
  }

  srlBtn(index: number): void {
    this.tabRow.$Layout?.updateLayout();
    this.tabBar.ScrollTo(index, TAB_SCROLL_SECONDS);
  }

  /** The paper takes the height of a tall screen before its first page has come, or it would jump under the player's eyes. */
  fitPages(): void {
    if (!this.node.activeInHierarchy) return;
    const extra = this.hasOwnSize ? 0 : this.room;
    this.paper.node.height += extra - this.extra;
    this.extra = extra;
    for (const page of this.pages) page.stretch(extra);
  }

  /** Draws the content over the title bar. */
  changeZIndex(): void {
    this.page.zIndex = this.head.zIndex + 1;
  }

  override colse(): void {
    destroyFading(this.node);
    this.tellGone();
  }

  private markLocks(): void {
    this.btns.forEach((button, index) => {
      button.need('lock').active = index !== this.currIndex && this.isLocked(index);
    });
  }

  private tellGone(): void {
    const { onGone } = this;
    this.onGone = null;
    onGone?.();
  }

  private buildTab(tab: TabRecord, index: number): Node {
    const button = instantiate(this.tabTemplate);
    button.active = this.btnDisplayFunc(index);
    dressTab(button.need('on'), tab.text, tab.selSprite, tab.selImgPath);
    dressTab(button.need('off'), tab.text, tab.noSelSprite, tab.noSelImgPath);
    this.tabRow.addChild(button, 0, String(index));
    Taps.I.clk(button, () => this.pressTab(index), this);
    return button;
  }

  private pressTab(index: number): void {
    if (!this.btnClickFunc(index)) return;
    this.setCurrentByIndex(index);
    this.tabs[index].func(this.tabs[index].value);
  }

  /** An arrow tells only of more than half a tab, so a row that is longer by less shrinks into the bar. */
  private fitTabs(): void {
    const { width } = this.node_SV;
    const isLonger = this.tabRow.width > width + this.tabBar.itemWidth / 2;
    this.tabRow.scale = isLonger ? 1 : Math.min(1, width / this.tabRow.width);
    this.revealTab(0);
  }

  /** Scrolls the bar just enough to show the current tab and a piece of its neighbours. */
  private revealTab(seconds: number): void {
    const tab = this.btns[this.currIndex];
    const bar = this.node_SV.$ScrollView;
    if (!tab?.active || !bar) return;
    this.tabRow.$Layout?.updateLayout();
    const x = clamp(-bar.getScrollOffset().x, tab.x + tab.width - this.node_SV.width, tab.x - tab.width);
    bar.scrollToOffset({ x, y: 0 }, seconds);
  }

  private markArrows(): void {
    const from = -(this.node_SV.$ScrollView?.getScrollOffset().x ?? 0);
    const marked = this.tabRow.children.filter((tab) => tab.active && isDotted(tab));
    this.badgeBefore.active = marked.some((tab) => tab.x < from);
    this.badgeBeyond.active = marked.some((tab) => tab.x > from + this.node_SV.width);
  }

  /** The bars move in only as far as a tall screen leaves room, so that they never cover the paper. */
  private keepClearOfNotch(): void {
    const spare = Math.max(0, (stage.size.height - DESIGN_SIZE.height) / 2);
    const head = this.head.need('', Pin);
    const foot = this.foot.need('', Pin);
    head.top = Math.min(Game.I.notchHight, spare);
    foot.bottom = Math.min(Game.I.bottomHight, spare);
    head.apply();
    foot.apply();
    this.room = Math.min(2 * Math.floor(spare - Math.max(head.top, foot.bottom)), MOST_EXTRA_HEIGHT);
    this.fitPages();
  }
}

function dressTab(face: Node, text: string, frame?: SpriteFrame, path?: string): void {
  const icon = face.need('icon', Sprite);
  if (path) Utils.I.setSprite(icon, path);
  else if (frame) icon.spriteFrame = frame;
  else face.need('Label', Label).string = text;
}
