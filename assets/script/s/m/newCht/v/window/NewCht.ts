import { clamp, instantiate, Label, type Node, type ScrollView, type Toggle, type Vec2 } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { GuideM } from '#s/m/guide/GuideM';
import { showPlayer } from '#s/m/player/info/showPlayer';
import { GameRunTime } from '#s/reg/GameRunTime';
import { ChtM } from '../../ChtM';
import { contentOf } from '../../chatTexts';
import { ChatFn } from '../../ids';
import { CCType, type ChtRec } from '../../kinds';
import { BLACKLIST } from '../../pages';
import type { ChtInput } from './ChtInput';
import type { ChtLines } from './ChtLines';
import type { Social } from './Social';

const SCROLL_SECONDS = 0.1;
/** A tab's letters stand one below the other, and share this height. */
const TAB_LETTERS = { height: 80, largest: 30 };
const POPUP_REACH = { x: 150, y: 380 };
/** The sect's page, on which the guide has the first line said. */
const GUIDED_PAGE = 1;

function open(then: (window: NewCht) => void): void {
  GmMgr.I.chatUI.active = true;
  UIMgr.I.showPrefab('p/m/newCht/NewCht', GmMgr.I.chatUI, (node) => then(node.need('', NewCht)));
}

/** The last page shown; at first that of the first channel that the role may use, else the system's. */
function usualPage(): number {
  const chat = ChtM.I;
  if (chat.oldSel >= 0) return chat.oldSel;
  const channels = [CCType.CCT_Cross, CCType.CCT_Sect, CCType.CCT_Fam];
  return chat.gPageIdByPdid(channels.find((channel) => chat.getFuncLimit(channel)) ?? CCType.CCT_Sys) ?? 0;
}

/** The chat window: a bar of channels, their lines, the block list and the input. */
export class NewCht extends CmpBse {
  /** Without a page: in the divine domain the camp's, else the usual one. */
  static Show(page?: number): void {
    const chat = ChtM.I;
    open((window) => window.showDD(page ?? chat.gPageIdByName(chat.gPingDaoInSY()) ?? usualPage()));
  }

  static ShowChannel(channel?: number): void {
    NewCht.Show(ChtM.I.gPageIdByPdid(channel ?? 0));
  }

  static ShowBlacklist(): void {
    NewCht.Show(ChtM.I.gPageIdByName(BLACKLIST));
  }

  /** In place of the windows, which would lie over the chat. */
  static ShowMention(userId: number): void {
    const chat = ChtM.I;
    const last = chat.gtCCType(chat.oldSel);
    GameRunTime.I.ClearAll();
    open((window) => {
      window.showDD(last && last !== CCType.CCT_Sys ? chat.oldSel : 0);
      window.input.mention(userId);
    });
  }

  Bt_Signs!: ScrollView;
  /** The tabs' holder, and their model. */
  conent!: Node;
  tabTemplate!: Node;
  /** The lines of a channel, and the system's notices. */
  ScrVew1!: ChtLines;
  ScrVew2!: ChtLines;
  social!: Social;
  input!: ChtInput;
  Tip_Nde!: Label;
  /** The player popup with the ground that closes it, and its panel. */
  b_Item!: Node;
  popup!: Node;
  danmaku!: Toggle;

  /** The page shown. */
  curid = -1;

  private At_userId = 0;
  private oldBtnList: readonly string[] = [];

  private get channel(): CCType | undefined {
    return ChtM.I.gtCCType(this.curid);
  }

  override onLoad(): void {
    this.addE(EId.On_New_Chat, this.msg);
    this.addE(EId.On_Chat_DelData, this.refreshUI);
    this.addE(EId.On_Init_Chat, this.showDD);
    this.addEach([EId.On_CloseChatUI, EId.On_ChtClose], this.colse);
  }

  override start(): void {
    if (GuideM.I.funcId !== ChatFn.firstLine || GuideM.I.getTaskS()) return;
    this.showDD(GUIDED_PAGE);
    this.input.textStr();
  }

  override onDestroy(): void {
    GuideM.I.GuideDestroy([ChatFn.firstLine]);
    this.closeBubbles(ChtM.I.oldSel);
    ChtM.I.Msg_Id = 0;
    ChtM.I.BUserNick = '';
  }

  /** With the window open, an event may begin or end: the pages follow. */
  override uptPerS(): void {
    const { curid, oldBtnList } = this;
    if (ChtM.I.gEqualsList(ChtM.I.gBtnListName(), oldBtnList)) return;
    this.showDD(ChtM.I.gPageIdByName(oldBtnList[curid]) ?? 0);
  }

  /** A page that may not be shown gives way to the first. */
  showDD(wanted: number): void {
    this.syBtn();
    const page = this.chcBtnClk(wanted) ? wanted : 0;
    if (page > 4) this.Bt_Signs.scrollToBottom(SCROLL_SECONDS);
    else if (page < 2) this.Bt_Signs.scrollToTop(SCROLL_SECONDS);
    for (const [index, tab] of this.conent.children.entries()) {
      tab.need('on').active = index === page;
      tab.need('off').active = index !== page;
    }
    this.changeTab(page);
  }

  /** Opens the player popup beside that point of the window; user 0 closes it. */
  showAt(userId: number, at?: Vec2): void {
    this.At_userId = userId;
    this.b_Item.active = userId > 0;
    if (at) this.popup.position = { x: at.x + POPUP_REACH.x, y: clamp(at.y, -POPUP_REACH.y, POPUP_REACH.y) };
  }

  closePopup(): void {
    this.showAt(0);
  }

  viewPlayer(): void {
    showPlayer(this.At_userId, ChtM.I.gIsPingb(this.curid));
    this.closePopup();
  }

  mentionPlayer(): void {
    this.input.mention(this.At_userId);
    this.closePopup();
  }

  switchDanmaku({ isChecked }: Toggle): void {
    ChtM.I.isDM = isChecked;
  }

  private chcBtnClk(page: number): boolean {
    const channel = ChtM.I.gtCCType(page);
    if (channel) return ChtM.I.getFuncLimit(channel, true);
    return ChtM.I.gNameByPageId(page) === BLACKLIST && OpenLmtM.CalcLimit(ChatFn.blacklist);
  }

  private syBtn(): void {
    const chat = ChtM.I;
    const names = chat.gBtnListName();
    this.danmaku.node.active = chat.isInDomain || chat.isGateOpen;
    this.danmaku.isChecked = chat.isDM;
    if (chat.gEqualsList(names, this.oldBtnList)) return;
    this.oldBtnList = names;
    this.curid = -1;
    this.conent.clearChildren();
    for (const [page, name] of names.entries()) {
      const tab = instantiate(this.tabTemplate);
      const fontSize = Math.min(TAB_LETTERS.largest, Math.floor(TAB_LETTERS.height / name.length));
      tab.name = `Btn${page + 1}`;
      tab.active = true;
      for (const face of ['on', 'off'])
        Object.assign(tab.need(`${face}/Label`, Label), {
          string: [...name].join('\n'),
          fontSize,
          lineHeight: fontSize,
        });
      UIMgr.I.clk(tab, () => this.chcBtnClk(page) && this.showDD(page), this);
      this.conent.addChild(tab);
    }
  }

  private changeTab(page: number): void {
    const isNew = page !== this.curid;
    ChtM.I.oldSel = this.curid = page;
    const { channel } = this;
    const isTalk = channel !== undefined && channel !== CCType.CCT_Sys;
    this.closeBubbles(page);
    this.input.channel = channel ?? CCType.CCT_Sys;
    this.input.closeEmoji();
    this.input.node.active = this.ScrVew1.node.active = isTalk;
    this.ScrVew2.node.active = channel === CCType.CCT_Sys;
    this.social.node.active = !channel;
    this.Tip_Nde.node.active = !isTalk;
    this.Tip_Nde.string = channel ? '系统频道不能发言' : '被屏蔽玩家的发言不会显示';
    if (isNew && channel) (isTalk ? this.ScrVew1 : this.ScrVew2).open(ChtM.I.listOf(channel));
    else if (isNew) this.social.getInfos();
    if (channel === CCType.CCT_MiYu) E.I.onE(EId.On_New_MiYu, 0);
    this.redShow();
  }

  private msg(record: ChtRec, range?: number): void {
    const channel = range ?? contentOf(record).channel;
    if (channel === this.channel) this.refreshUI();
    // The open window tells of a whisper by its tab, in place of the lobby's button.
    E.I.onE(EId.On_New_MiYu, 0);
    this.redShow();
  }

  private refreshUI(): void {
    const { channel } = this;
    if (channel) (channel === CCType.CCT_Sys ? this.ScrVew2 : this.ScrVew1).refresh(ChtM.I.listOf(channel));
  }

  private redShow(): void {
    const chat = ChtM.I;
    if (this.channel) chat.markRead(this.channel);
    for (const [page, tab] of this.conent.children.entries()) {
      tab.need('red').active = chat.NoLook_CId.includes(chat.gtCCType(page) ?? 0);
    }
  }

  private closeBubbles(page: number): void {
    const { isInDomain, isAtDemonGate } = ChtM.I;
    const elsewhere = isAtDemonGate ? EId.On_New_YM_Msg_QP_CLOSE : EId.On_New_Msg_QP_CLOSE;
    E.I.onE(isInDomain ? EId.On_New_SY_Msg_QP_CLOSE : elsewhere, page);
  }
}
