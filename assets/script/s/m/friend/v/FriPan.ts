/*
 * Shows one of five friend lists in pages, with the labels and buttons that suit the tab. Tab
 * changes, server events and page turns all end in `draw`, which reads the list anew from `FriM`,
 * fills the front page node and then sets the texts. Two page nodes take turns: a page turn swaps
 * them, slides one out and the other in. Deletion mode shows the list in another order and returns
 * to the first page after each change.
 */
import { act, type Label, type Node, type Sprite } from '#engine';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { setSprite } from '#m/uts/sprites';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import type { FriendEntry, S2CFriendList } from '#types/proto';
import { FriM } from '../FriM';
import { FriN } from '../FriN';
import { FriendFn, FriendTab } from '../ids';
import { Friten } from './Friten';

/**
 * Used for slicing the list and for spacing the rows, so a page node needs exactly this many
 * cells.
 */
export const PER_PAGE = 6;
const SLIDE = { width: 652, seconds: 0.2 };
const BADGE_AT = { x: 50, y: 19 };

interface Tab {
  list(): FriendEntry[];
  /** The left, middle and right label. */
  counts(data: S2CFriendList): [string, string, string];
  empty: string;
  banner?: string;
}

/**
 * Typed as a record over `FriendTab`, so a new tab does not compile until it has its entry here.
 */
const TABS: Record<FriendTab, Tab> = {
  [FriendTab.follows]: {
    list: () => FriM.I.GetMyConcern(),
    counts: ({ S, Ts, F, Tf }) => [`赠送次数:${S}/${Ts}`, '', `我的关注:${F}/${Tf}`],
    empty: '还没有关注的道友',
  },
  [FriendTab.fans]: {
    list: () => FriM.I.GetMyFans(),
    counts: ({ A, Ta, R, Tr }) => [`我的粉丝:${A}/${Ta}`, '', `接收次数:${R}/${Tr}`],
    empty: '还没有粉丝',
  },
  [FriendTab.blacklist]: {
    list: () => FriM.I.GetMyBlackList(),
    counts: ({ B, Tb }) => ['', `黑名单:${B}/${Tb}`, ''],
    empty: '黑名单空空如也',
    banner: 'i/m/friend/top-blacklist',
  },
  [FriendTab.recommended]: {
    list: () => FriM.I.GetRecommend(),
    counts: ({ F, Tf }) => ['', `我的关注:${F}/${Tf}`, ''],
    empty: '暂无推荐的道友',
  },
  [FriendTab.enemies]: {
    list: () => FriM.I.GetEnemy(),
    counts: ({ E: enemies, Eb }) => ['', `仇人:${enemies}/${Eb}`, ''],
    empty: '与人为善，并无仇人',
    banner: 'i/m/friend/top-enemies',
  },
};

/**
 * Sorts ascending in deletion mode: the longest absent come first, and those online, whose `O` is
 * 0, come last.
 */
const lastSeen = ({ O }: FriendEntry) => O || Number.MAX_SAFE_INTEGER;

/** The friends window: five lists, six entries to a page. */
export class FriPan extends WinBig {
  declare static readonly I: FriPan | null;

  static Show(wanted = FriendTab.follows): void {
    if (!OpenLmtM.CalcLimit(FriendFn.friends)) return;
    // A player who follows nobody lands on the recommendations instead of an empty list, but only
    // when the window is not open yet; a jump to another tab is left as it is.
    const isAlone = wanted === FriendTab.follows && !FriPan.I && !FriM.I.GetMyConcern().length;
    const tab = isAlone ? FriendTab.recommended : wanted;
    UIMgr.I.showWindowFrameBig<FriPan>({ prefabName: 'p/m/friend/FriUI', selectedIndex: tab }, tab);
  }

  /** The page in sight, and the one that slides in next. */
  pagelist: Node[] = [];
  banner!: Sprite;
  empty!: Label;
  txt_fanye!: Label;
  txt_zuobian!: Label;
  txt_zhongjian!: Label;
  txt_youbian!: Label;
  btn_yijianguanzhu!: Node;
  btn_yijianzengsong!: Node;
  btn_yijianjieshou!: Node;
  btn_shanchu!: Node;
  btn_tuichu!: Node;

  /**
   * Null until the first `changeTab`, so that the first tab counts as a change too and the
   * recommendations are requested if it is theirs.
   */
  private curTabIndex: FriendTab | null = null;
  /** The page, from 1. */
  private curindex = 1;
  private isDeleting = false;
  private FriendList: FriendEntry[] = [];

  private get pageTotalCount(): number {
    // An empty list still has one page, so the label reads 1/1; 14 entries give ceil(14 / 6) = 3.
    return Math.max(1, Math.ceil(this.FriendList.length / PER_PAGE));
  }

  override init([tab]: [FriendTab?]): void {
    this.addEach([EId.On_TJfriend_Chg, EId.On_Guanzhu_Chg], this.updataTJData);
    RedDot.Add(RId.Friend_Ganzhu, this.winframe.btns[FriendTab.follows], BADGE_AT);
    RedDot.Add(RId.Friend_FenSi, this.winframe.btns[FriendTab.fans], BADGE_AT);
    this.changeTab(tab);
    this.pagelist[0].on('size-changed', this.spread, this);
    // The listener hears only later changes of size, so the rows are spaced once by hand.
    this.spread();
  }

  override changeTab(wanted = 0): void {
    // An index without a tab, such as 9, falls back to the follows.
    const tab = wanted in TABS ? wanted : FriendTab.follows;
    super.changeTab(tab);
    // Must come before `curTabIndex` is set, as it compares the old tab with the new. Choosing the
    // same tab again neither asks the server nor resets the page.
    if (tab !== this.curTabIndex && tab === FriendTab.recommended) FriN.I().C2SGetSuggest();
    if (tab !== this.curTabIndex) this.curindex = 1;
    this.curTabIndex = tab;
    this.isDeleting = false;
    this.updataTJData();
  }

  updataTJData(): void {
    // Entries leave this list as they are followed, so it is shown from the top after each change.
    if (this.curTabIndex === FriendTab.recommended) this.curindex = 1;
    if (this.isDeleting) this.showFirst();
    else this.draw();
  }

  private draw(): void {
    const tab = this.curTabIndex ?? FriendTab.follows;
    const list = TABS[tab].list();
    // `toSorted` copies, because the list may be the very array that `FriM` stores.
    this.FriendList = this.isDeleting ? list.toSorted((a, b) => lastSeen(a) - lastSeen(b)) : list;
    // The list may have shrunk since the last draw: on page 3, a drop from 13 entries to 12 leads
    // to page 2.
    this.curindex = Math.min(this.curindex, this.pageTotalCount);
    // Page 3 of 14 entries takes slice(12, 18), which yields two; the cells from index 2 on are
    // hidden below.
    const entries = this.FriendList.slice((this.curindex - 1) * PER_PAGE, this.curindex * PER_PAGE);
    for (const [index, cell] of this.pagelist[0].children.entries()) {
      cell.active = index < entries.length;
      if (cell.active) cell.need('', Friten).SetData(entries[index], tab, this.isDeleting);
    }
    setSprite(this.banner, TABS[tab].banner ?? 'i/m/friend/top');
    this.SetTxtInfor(tab);
  }

  deleteStage(): void {
    this.setDeleting(true);
  }

  normalStage(): void {
    this.setDeleting(false);
  }

  turnBack(): void {
    this.scrollToTarget(-1);
  }

  turnOn(): void {
    this.scrollToTarget(1);
  }

  followAll(): void {
    FriN.I().C2SOneKeyFocus();
  }

  giveAll(): void {
    FriN.I().C2SOneKeyGiveCoin();
  }

  receiveAll(): void {
    FriN.I().C2SOneKeyGetCoin();
  }

  /** The rows share the height of a tall screen. */
  private spread(): void {
    for (const { $Layout, height, children } of this.pagelist)
      if ($Layout) $Layout.spacingY = (height - PER_PAGE * children[0].height) / (PER_PAGE - 1);
  }

  private setDeleting(isDeleting: boolean): void {
    this.isDeleting = isDeleting;
    this.showFirst();
  }

  private showFirst(): void {
    // From page 3 this asks for -2 pages, one slide straight to page 1. On page 1 nothing slides,
    // so the list is drawn in place.
    if (this.curindex > 1) this.scrollToTarget(1 - this.curindex);
    else this.draw();
  }

  private scrollToTarget(pages: number): void {
    const target = this.curindex + pages;
    // Past either end nothing moves and nothing is drawn; the total is that of the last drawn
    // list.
    if (target < 1 || target > this.pageTotalCount) return;
    this.curindex = target;
    // `reverse` works in place, so the incoming node is now `pagelist[0]`, the one that `draw`
    // fills.
    const [coming, going] = this.pagelist.reverse();
    const side = Math.sign(pages) * SLIDE.width;
    // A slide still under way would otherwise run its last step and hide a node that is now coming
    // in.
    for (const page of this.pagelist) page.stopAllActions();
    coming.active = true;
    // Turning on starts at 652 and moves to 0 while the other goes to -652; turning back mirrors
    // this.
    coming.x = side;
    coming.runAction(act.moveTo(SLIDE.seconds, 0, coming.y));
    going.runAction(
      act.sequence(
        act.moveTo(SLIDE.seconds, -side, going.y),
        act.call(() => (going.active = false)),
      ),
    );
    // Only after the swap, or the new entries would land on the outgoing page.
    this.draw();
  }

  private SetTxtInfor(tab: FriendTab): void {
    const model = FriM.I;
    // Relies on `draw` having set `FriendList` just before.
    const hasAny = this.FriendList.length > 0;
    const data = model.GetData();
    const isFollows = tab === FriendTab.follows && !this.isDeleting;
    this.txt_fanye.string = `${this.curindex}/${this.pageTotalCount}`;
    [this.txt_zuobian.string, this.txt_zhongjian.string, this.txt_youbian.string] = data
      ? TABS[tab].counts(data)
      : ['', '', ''];
    this.empty.node.active = !hasAny;
    this.empty.string = TABS[tab].empty;
    this.btn_shanchu.active = isFollows;
    this.btn_tuichu.active = this.isDeleting;
    // Shares its condition with the badge, so the button goes when the day's gifts are used up or
    // no follow is open.
    this.btn_yijianzengsong.active = isFollows && model.FriendGiveCheckoutRed();
    this.btn_yijianjieshou.active = tab === FriendTab.fans && model.FriendCheckRed();
    this.btn_yijianguanzhu.active = tab === FriendTab.recommended && hasAny;
  }
}
