import { type EditBox, type Node, Sprite, type Toggle } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Game } from '#m/sdk/Game';
import { host } from '#m/sdk/host';
import { CmpBse } from '#m/ui/CmpBse';
import { setTap } from '#m/ui/cells';
import { MsgToast } from '#m/ui/MsgToast';
import { canClick } from '#m/uts/callGuards';
import { setSprite } from '#m/uts/sprites';
import { GuideM } from '#s/m/guide/GuideM';
import { ChtM } from '../../ChtM';
import { ChtN } from '../../ChtN';
import { ChatFn } from '../../ids';
import { CCType } from '../../kinds';
import { type Emoji, emojiPicture } from './emoji';

/** Its pictures are wide, and have a grid of their own. */
const STICKERS = 2;

/** What the box begins with while a mention is armed; else nothing. */
const mentionPrefix = () => (ChtM.I.AtUserId ? `@[${ChtM.I.AtUserId}]` : '');

/** The foot of the chat window: edit box, emoji panel and mention, and the checks before a line goes out. */
export class ChtInput extends CmpBse {
  EdiBox!: EditBox;
  Bt_Send!: Node;
  BQnde!: Node;
  /** By group. */
  groups: Toggle[] = [];
  Scr1!: List;
  Scr2!: List;

  channel: CCType = CCType.CCT_Cross;

  private emojis: Emoji[] = [];

  override onLoad(): void {
    this.write(ChtM.I.cacheMsg, ChtM.I.AtUserId);
    this.EdiBox.node.on('text-changed', this.onEdit, this);
    this.EdiBox.node.on('editing-return', this.send, this);
  }

  send(): void {
    this.sendLJ(this.channel, this.EdiBox.string);
  }

  sendLJ(channel: CCType, text: string, isEmoji = false): void {
    const chat = ChtM.I;
    if (!OpenLmtM.isOpen(ChatFn.cross)) {
      this.write('', 0);
      return;
    }
    if (!this.maySend(channel, text)) return;
    const [atUserId, body] = isEmoji ? [0, text] : [chat.AtUserId, text.slice(mentionPrefix().length) || ' '];
    if (!isEmoji || chat.AtUserId) this.write('', 0);
    const giveBack = () => isEmoji || chat.cacheMsg || this.write(text, atUserId);
    const post = () => ChtN.I.C2SSendCMsg(channel, body, atUserId, giveBack);
    const refuse = () => MsgToast.ShowWithColor('您的聊天含有违法违规内容，请重新输入');
    const kit = host.Wx_PingTai_Sdk;
    if (channel === CCType.CCT_Sys) MsgToast.ShowWithColor('系统频道不能发言');
    else if (kit?.msgCheckFun) kit.msgCheckFun(text, ({ errcode }) => (errcode ? refuse() : post()));
    else post();
  }

  /** Takes the place of an earlier mention, and keeps what was typed. */
  mention(userId: number): void {
    E.I.onE(EId.On_CloseChatAt, true);
    const typed = ChtM.I.cacheMsg.slice(mentionPrefix().length);
    this.write(`@[${userId}]${typed}`, userId);
  }

  /** Suggests a line to a player whom the guide has led here. */
  textStr(): void {
    const rows = Config.I.Cfg_Shouting_Data.filter(
      ({ TalkId, WxGame }) => TalkId === GuideM.I.getZT()?.GuideType && (WxGame || !Game.I.paymentsAreOff),
    );
    const row = rows[Math.floor(Math.random() * rows.length)];
    if (!row) return;
    this.write(row.Description, 0);
    E.I.onE(EId.On_XSYD, [{ Node: this.Bt_Send, tips: '点击发送', ren: 1, NCom: true }]);
  }

  switchEmoji(): void {
    this.BQnde.active = !this.BQnde.active;
    if (!this.BQnde.active) return;
    this.groups[ChtM.I.selectBQIdx].isChecked = true;
    this.EjShow(ChtM.I.selectBQIdx);
  }

  closeEmoji(): void {
    this.BQnde.active = false;
  }

  chooseGroup({ node }: Toggle): void {
    this.EjShow(Number(node.name));
  }

  renderEmoji(cell: Node, index: number): void {
    const emoji = this.emojis[index];
    setSprite(cell.need('SpriteIcon', Sprite), emojiPicture(emoji));
    setTap(cell, () => this.sendEmoji(emoji));
  }

  private EjShow(group: number): void {
    const [shown, hidden] = group === STICKERS ? [this.Scr2, this.Scr1] : [this.Scr1, this.Scr2];
    ChtM.I.selectBQIdx = group;
    hidden.numItems = 0;
    hidden.node.active = false;
    this.emojis = ChtM.I.gtEBGp(group);
    shown.node.active = true;
    shown.numItems = this.emojis.length;
  }

  private sendEmoji({ Group, Code }: Emoji): void {
    if (!ChtM.I.getEmoLimit(Group)) return;
    this.sendLJ(this.channel, Code, true);
    this.closeEmoji();
  }

  /** Tells the player why not. A line that passes starts the channel's cool-down. */
  private maySend(channel: CCType, text: string): boolean {
    const chat = ChtM.I;
    if (!chat.getEmoLimit(chat.gtAEBGp().find(({ Code }) => Code === text)?.Group ?? 0)) return false;
    if (!text.trim()) {
      MsgToast.ShowWithColor('不能发送空消息');
      return false;
    }
    const left = canClick(`Chat${channel}`, chat.getMsgCD(channel));
    if (left) MsgToast.ShowWithColor(`您的发言过快，请${left}秒后再发`);
    return !left;
  }

  private onEdit(): void {
    const { EdiBox } = this;
    ChtM.I.cacheMsg = EdiBox.string;
    if (EdiBox.string.startsWith(mentionPrefix())) return;
    // The browser's field keeps its own copy of the text while it has the focus.
    EdiBox.blur();
    this.write('', 0);
    EdiBox.focus();
  }

  /** A mention takes nothing from the room for the text. */
  private write(text: string, atUserId: number): void {
    ChtM.I.cacheMsg = text;
    ChtM.I.AtUserId = atUserId;
    if (!this.isValid) return;
    this.EdiBox.maxLength = ChtM.I.getMsgLen() + mentionPrefix().length;
    this.EdiBox.string = text;
  }
}
