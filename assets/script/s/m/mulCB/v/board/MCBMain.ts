import { type Label, type Node, type RichText, type Sprite, v2 } from '#engine';
import type { List } from '#m/cmp/List';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { setSprite } from '#m/uts/sprites';
import { ShowItems } from '#s/com/item/itemLists';
import { BagM } from '#s/m/bag/BagM';
import { CTeamM } from '#s/m/com/createTeam/CTeamM';
import { ChtN } from '#s/m/newCht/ChtN';
import { RushN } from '#s/m/xinFCB/RushN';
import { leaderFigure } from '#s/m/xinFCB/showcase';
import { MUL_PICTURES, MUL_TEXT, MulRankT } from '../../ids';
import { MulM } from '../../MulM';
import type { GiftRank, Supporter, Theme } from '../../records';
import { GiftPage } from './GiftPage';
import type { GiftSlot } from './GiftSlot';

/** In the order of the panels and the lists. */
const BOARDS = [MulRankT.MainRk, MulRankT.PRank, MulRankT.SubMRk];
const CHANNELS_AT = v2(60, -250);

/** A board of a gift ranking: the receivers, the senders or the prizes, with the first place at large. */
export class MCBMain extends GiftPage {
  static ShowPrizes(actId: number): void {
    const callFunc = (page: Node) => page.need('', MCBMain).Show(actId);
    const onFunc = (parent: Node) => {
      if (!parent.childrenCount) UIMgr.I.createUi({ prefabName: 'p/m/mulCB/MCBMain', parent, callFunc });
    };
    // Not the activity's own id, which the window that holds the board may have.
    Views.WinBB.Show(-actId, [{ ActId: actId, title: '排行奖励', onFunc }]);
  }

  panels: Node[] = [];
  lists: List[] = [];
  prizeBtn!: Node;
  shoutBtn!: Node;
  upBtn!: Node;
  red!: Node;

  receiver!: GiftSlot;
  supporters: GiftSlot[] = [];
  sendLink!: RichText;
  helpTitle!: Label;
  giverIcon!: Sprite;
  giverCount!: Label;
  mainPrize!: Node;
  supportPrize!: Node;
  supportCaption!: Label;
  sender!: GiftSlot;
  senderTip!: Label;
  senderPrize!: Node;

  private first: GiftRank | undefined;

  private get board() {
    return MulM.I.gType(this.actId, this.host !== null);
  }

  override Show(actId: number): void {
    super.Show(actId);
    this.addE(EId.On_Act_Rank, this.initData);
    this.addE(EId.On_Bag_Item_Change, this.showRed);
    this.resetData();
  }

  resetData(): void {
    const { type } = this.board;
    this.theme = MulM.I.gThemeCfg(this.actId);
    for (const [at, board] of BOARDS.entries()) this.panels[at].active = this.lists[at].node.active = board === type;
    this.prizeBtn.active = this.shoutBtn.active = type === MulRankT.MainRk;
    this.upBtn.active = type === MulRankT.SubMRk;
    this.showRed();
    this.initData();
    this.sendNet();
  }

  sendNet(): void {
    RushN.I.CActRank(this.actId);
  }

  initData(news?: { ActId: number }): void {
    if (news && news.ActId !== this.actId) return;
    const { type } = this.board;
    [this.first, ...this.listed] = MulM.I.gCurD(this.actId, type);
    this.showOwn(this.actId, type === MulRankT.SubMRk ? '我送出的' : '我收到的');
    if (this.first && this.theme) this.firstUD(this.first, this.theme);
    this.lists[BOARDS.indexOf(type)].numItems = this.listed.length;
  }

  firstUD(first: GiftRank, theme: Theme): void {
    const { type } = this.board;
    if (first.role && type !== MulRankT.PRank) {
      this.figure.clearChildren();
      this.figure.addChild(leaderFigure(first.role, 1));
    } else this.showPrize(first);
    if (type === MulRankT.MainRk) this.showReceiver(first, theme);
    else if (type === MulRankT.SubMRk) this.showSender(first);
    else {
      ShowItems(this.mainPrize, first.bPrize);
      ShowItems(this.supportPrize, first.aPrize);
      this.supportCaption.string = `${theme.HelpDesc}奖励`;
    }
  }

  /** With an `owner`, the player is one of that place's supporters. */
  showUserInfo(slot: GiftSlot, player: (Supporter & { RankLimit?: number }) | undefined, owner?: GiftRank): void {
    if (owner) slot.show(player, `赠送${this.itemName}`, `赠送${owner.AssistsLimit}可上榜`);
    else slot.show(player, `收到${this.itemName}`, `达到${player?.RankLimit ?? 0}可上榜`);
  }

  opnRecPan(): void {
    if (this.first && this.theme)
      MulM.I.opnRecPan(MulM.I.forMatRushD(this.first), this.theme.ThemeItemID, this.theme.ActId);
  }

  upFvAction(): void {
    if (this.theme) MulM.I.opnRecPan(null, this.theme.ThemeItemID, this.theme.ActId);
  }

  openPrizePan(): void {
    MCBMain.ShowPrizes(this.actId);
  }

  callShout(): void {
    Views.PrbShw.choose({
      at: CHANNELS_AT,
      send: (channel) => this.shoutAction(channel),
      title: '发送到',
    });
  }

  shoutAction(channel: number): void {
    const wait = MulM.I.takeTurn(`${channel}_${this.actId}`, CTeamM.I.setting('HJ_ShoutCD'));
    if (wait) MsgToast.Show(`${wait}秒后可喊话`);
    else ChtN.I.Shout(MUL_TEXT.shout, channel, this.board.name, `${this.theme?.ActId}|${RoleM.I.userID}`);
  }

  private showReceiver(first: GiftRank, theme: Theme): void {
    this.sendLink.node.active = first.uId > 0;
    this.sendLink.string = `<color=#46ff69><u>赠送${this.itemName}</u></color>`;
    this.helpTitle.string = theme.HelpDesc;
    this.giverCount.string = `赠送者: ${first.GiveUserCount}`;
    setSprite(this.giverIcon, MUL_PICTURES + theme.BannerIcon);
    this.showUserInfo(this.receiver, first);
    for (const [at, slot] of this.supporters.entries()) this.showUserInfo(slot, first.rrUserInfo[at], first);
  }

  private showSender(first: GiftRank): void {
    this.senderTip.string = `送出${this.itemName}可参与排行`;
    ShowItems(this.senderPrize, first.bPrize);
    this.showUserInfo(this.sender, first);
    this.sender.caption.string = first.role ? `送出${this.itemName}` : `积分达${first.RankLimit}可上榜`;
    this.sender.value.string = String(first.role ? first.fv : first.RankLimit);
  }

  private showRed(): void {
    this.red.active = BagM.I.getNumByIId(this.theme?.ThemeItemID ?? 0) > 0;
  }
}
